import { chooseLanguage, expect, join, samples, test, textsIn } from './tallora.ts';

// With the service down whenever somebody needs it: everything can be tried again.
for (const [language, locale] of [
  ['English', 'en'],
  ['Arabic', 'ar'],
] as const) {
  test(`a programme leads from its schedule through the live session to the next step, in ${language}`, async ({
    openApp,
    services: { meetingService },
  }) => {
    const t = textsIn(locale);
    const page = await openApp({ locale, at: `/p/${samples.programme}?t=${samples.programmePass}` });
    const press = (name: string) => page.getByRole('button', { name, exact: true }).click();

    meetingService.planNextAnswer({ call: '/join', disconnect: true, times: 2 });
    await join(page, { name: 'Anna', t });
    await expect(page.getByText(t.schedule.liveJoinUnavailable)).toBeVisible();
    await press(t.schedule.openRoom);
    await expect(page.getByText(t.home.errorNetwork)).toBeVisible();
    await press(t.common.retry);
    await expect(page.getByText(new RegExp(t.room.liveStatus.replace(/\{\w+}/g, '.+')))).toBeVisible();
    await press(t.room.minimize);
    await expect(page.getByRole('heading', { name: t.schedule.title })).toBeVisible();
    await expect(page.getByText(t.schedule.liveJoinUnavailable)).toBeHidden();

    // The end of the session turns the tab, and the sheet doesn't come along.
    await press(t.schedule.subscribeCalendar);
    await expect(page.getByRole('dialog')).toBeVisible();
    meetingService.endWebinar(samples.webinar);
    await expect(page.getByRole('heading', { name: t.outcomes.title })).toBeVisible();
    await expect(page.getByRole('dialog')).toBeHidden();
    meetingService.planNextAnswer({ call: '/checkin', disconnect: true });
    await page.getByPlaceholder(t.outcomes.notePlaceholder).fill('Šaljem cenovnik u petak');
    await press(t.outcomes.checkinButton);
    await expect(page.getByText(t.outcomes.syncPendingError)).toBeVisible();
    await page.reload();
    await press(t.outcomes.retrySyncButton);
    await expect(page.getByRole('button', { name: t.outcomes.checkinDone })).toBeVisible();
    await expect(page.getByText('Šaljem cenovnik u petak')).toBeVisible();
  });
}

test('a note about an earlier session outlives a change of language', async ({ openApp }) => {
  const page = await openApp({ at: `/p/${samples.programme}` });
  await join(page, { name: 'Anna' });
  await page.getByRole('button', { name: 'Leave' }).click();
  await page.getByRole('tab', { name: 'Steps' }).click();
  await page.getByRole('radio', { name: 'Session 1' }).click();
  const note = page.getByPlaceholder(textsIn('en').outcomes.notePlaceholder);
  await note.fill('Two shops\nhave answered');
  // The field wraps, and yet holds one line.
  await note.press('Enter');
  await page.getByRole('tab', { name: 'Join' }).click();
  await chooseLanguage(page, 'Deutsch');
  await page.getByRole('tab', { name: 'Schritte' }).click();
  await expect(page.getByRole('radio', { name: 'Sitzung 1' })).toBeChecked();
  await expect(page.getByPlaceholder(textsIn('de').outcomes.notePlaceholder)).toHaveValue('Two shops have answered');
});
