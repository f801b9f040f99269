/*
 * Follows a programme through schedule, live session and steps, with tests for reminders, several
 * open tabs, focus and the way Back. `openProgramme` builds a variant of the sample programme and
 * plants it as the service's next answer, while `planNextAnswer` also makes single calls fail or
 * hang. Tabs opened in one browser context share their storage, which is how the tests check that
 * one tab learns of another's changes. Reminder tests replace `Notification` and, where time
 * matters, the clock; the replacement works in documents loaded after it, so it has to be set up
 * before the page is opened.
 */
import type { BrowserContext, Page } from '@playwright/test';
import type { MeetingService } from '../local/meeting-service/index.ts';
import { chooseLanguage, expect, join, samples, test, textsIn } from './tallora.ts';

/** Where Shift and the Tab key lead from the focus to the top of the page. */
async function stopsBefore(page: Page): Promise<string[]> {
  // Each call takes one step back and recurses until the focus leaves the page's elements. With A
  // and B above the focus, the first step lands on B, the second on A and the third on nothing,
  // which gives [A, B]: the order from top to bottom. The focus is gone afterwards.
  await page.keyboard.press('Shift+Tab');
  const stop = await page.evaluate(() => {
    const element = document.activeElement;
    if (!element || element === document.body) return null;
    const { left, right, top, bottom } = element.getBoundingClientRect();
    // Looks one pixel inside the upper and the lower edge, in the middle of the width. If
    // something covers the element there, or the point is outside the window, the name gets a
    // suffix and the caller's comparison fails.
    const isSeen = [top + 1, bottom - 1].every((y) =>
      element.contains(document.elementFromPoint((left + right) / 2, y)),
    );
    return isSeen ? element.textContent : `${element.textContent}, out of sight`;
  });
  return stop === null ? [] : [...(await stopsBefore(page)), stop];
}

interface SessionChange {
  /** Of the sample session; the last one if left out. */
  sessionNumber?: number;
  /**
   * Any other field replaces the sample's one, also when it is given as undefined.
   */
  [field: string]: unknown;
}

/** Opens the programme's link while it has only these sessions. */
async function openProgramme(page: Page, meetingService: MeetingService, ...changes: SessionChange[]) {
  // The sample is fetched before the answer is planned. Later, this request itself would use the
  // planned answer up.
  const programme = await (await page.request.get(`/api/v1/series/${samples.programme}`)).json();
  // Session 1 becomes index 0; without a number the index is -1, the last session. Without any
  // changes the programme has no sessions at all.
  const sessions = changes.map((change) => ({ ...programme.sessions.at((change.sessionNumber ?? 0) - 1), ...change }));
  meetingService.planNextAnswer({ call: 'GET /api/v1/series', body: { ...programme, sessions } });
  await page.goto(`/p/${samples.programme}`);
  // Beside a saved programme the button has another name.
  const name = page.getByLabel(textsIn('en').home.nameLabel);
  await name.fill('Anna');
  await name.press('Enter');
  const schedule = page.getByRole('heading', { name: textsIn('en').schedule.title });
  // A link to a programme with a live session leads straight into the room, where there is no
  // schedule heading but a button to leave.
  await expect(schedule.or(page.getByRole('button', { name: 'Leave' }))).toBeVisible();
}

/** The titles of the notifications that pages opened from now on show, and that bring their page to the front at a click. */
async function watchNotifications(context: BrowserContext): Promise<string[]> {
  // The array fills up while the pages run, so a test keeps it and polls it.
  const shown: string[] = [];
  await context.exposeFunction('noteNotification', (title: string) => shown.push(title));
  await context.addInitScript(`Notification = class {
    static permission = 'granted';
    constructor(title, { data }) {
      // Browsers refuse what they can't copy.
      structuredClone(data);
      window.focus = () => noteNotification(title);
      queueMicrotask(() => this.onclick());
    }
  }`);
  return shown;
}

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

    // Two joins fail: the one that follows from entering the name, and the one from the button
    // that opens the room. The retry is the third and gets through.
    meetingService.planNextAnswer({ call: '/join', disconnect: true, times: 2 });
    await join(page, { name: 'Anna', t });
    await expect(page.getByText(t.schedule.liveJoinUnavailable)).toBeVisible();
    await press(t.schedule.openRoom);
    await expect(page.getByText(t.home.errorNetwork)).toBeVisible();
    await press(t.common.retry);
    // The text has placeholders in braces, and each becomes `.+`, so the pattern fits whatever
    // number or name is filled in.
    await expect(page.getByText(new RegExp(t.room.liveStatus.replace(/\{\w+}/g, '.+')))).toBeVisible();
    await press(t.room.minimize);
    await expect(page.getByRole('heading', { name: t.schedule.title })).toBeVisible();
    await expect(page.getByText(t.schedule.liveJoinUnavailable)).toBeHidden();
    const { openRoom, subscribeCalendar, filterUpcoming, remind15m } = t.schedule;
    // From the tab the walk goes upwards through everything before it. Two upcoming sessions give
    // the count in the filter and the two reminder buttons.
    await page.getByRole('tab', { name: t.tabs.schedule }).focus();
    expect(await stopsBefore(page)).toEqual([
      openRoom,
      subscribeCalendar,
      filterUpcoming.replace('{count}', '2'),
      remind15m,
      remind15m,
    ]);

    // The end of the session turns the tab, and the sheet doesn't come along.
    await press(t.schedule.subscribeCalendar);
    await expect(page.getByRole('dialog')).toBeVisible();
    meetingService.endWebinar(samples.webinar);
    await expect(page.getByRole('heading', { name: t.outcomes.title })).toBeVisible();
    await expect(page.getByRole('dialog')).toBeHidden();
    meetingService.planNextAnswer({ call: '/checkin', disconnect: true });
    // The repeated word makes 72 letters without a space. Unless it is broken into lines, it
    // sticks out and the check for full visibility further down fails.
    const note = `Šaljem cenovnik: https://docs.example/${'cenovnik'.repeat(9)}`;
    await page.getByPlaceholder(t.outcomes.notePlaceholder).fill(note);
    await press(t.outcomes.checkinButton);
    await expect(page.getByText(t.outcomes.syncPendingError)).toBeVisible();
    await expect(page.getByRole('button', { name: t.outcomes.retrySyncButton })).toBeFocused();
    // The step that couldn't be sent has to survive the reload, with its button to try again.
    await page.reload();
    await press(t.outcomes.retrySyncButton);
    await expect(page.getByRole('button', { name: t.outcomes.checkinDone })).toBeVisible();
    await page.getByText(note).scrollIntoViewIfNeeded();
    await expect(page.getByText(note)).toBeInViewport({ ratio: 1 });
    await press(t.outcomes.editNoteButton);
    await press(t.common.save);
    await expect(page.getByRole('button', { name: t.outcomes.checkinDone })).toBeFocused();
  });
}

test('an English step with a list reads from the left in the Arabic app', async ({
  openApp,
  services: { meetingService },
}) => {
  const page = await openApp();
  const lines = ['1. Write to three shops.', '2. Visit the others.'];
  // The step exists in English alone, so the Arabic app has to show English text inside a page
  // that runs from right to left.
  const actionStep = { en: lines.join('\n') };
  await openProgramme(page, meetingService, { sessionNumber: 1, outcome: { actionStep } });
  await page.getByRole('tab', { name: 'Join' }).click();
  await chooseLanguage(page, 'العربية');
  await page.getByRole('tab', { name: textsIn('ar').tabs.outcomes }).click();
  // Measures, for each line, how far its number stands from the line's left edge. Laid out from
  // right to left, "1." would move to the other end and the difference would be more than 0.
  const lefts = await page.getByText('Write to three shops').evaluate(({ firstChild }, lines) => {
    // Both lines are in one text node, so a range can be set by character offsets.
    const text = firstChild as Text;
    const leftOf = (part: string) => {
      const range = document.createRange();
      range.setStart(text, text.data.indexOf(part));
      range.setEnd(text, text.data.indexOf(part) + part.length);
      return range.getBoundingClientRect().left;
    };
    return lines.map((line) => leftOf(line.slice(0, 2)) - leftOf(line));
  }, lines);
  expect(lefts).toEqual([0, 0]);
});

test('a note about an earlier session outlives a change of language', async ({ openApp }) => {
  const page = await openApp({ at: `/p/${samples.programme}`, hasTouch: false });
  await join(page, { name: 'Anna' });
  await page.getByRole('button', { name: 'Leave' }).click();
  await page.getByRole('tab', { name: 'Steps' }).click();
  // Zoomed in, the earlier session lies out of sight.
  await page.setViewportSize({ width: 195, height: 422 });
  const earlier = page.getByRole('radio', { name: 'Session 1' });
  // Hovering puts the mouse over the list, as the wheel turns whatever lies under the pointer.
  await page.getByRole('radio', { name: 'Session 2' }).hover();
  await page.mouse.wheel(0, -600);
  await expect(earlier).toBeInViewport({ ratio: 1 });
  await earlier.click();
  const note = page.getByPlaceholder(textsIn('en').outcomes.notePlaceholder);
  // The field wraps, and yet holds one line.
  await note.press('Enter');
  await page.keyboard.type('have answered');
  // Selecting everything and pressing the left arrow puts the caret at the start. "Two", Enter and
  // "shops " then land before "have answered". The result expected below is "Two shops have
  // answered", so Enter inside the text counts as a space and the one in the empty field leaves
  // nothing.
  for (const key of ['ControlOrMeta+A', 'ArrowLeft']) await page.keyboard.press(key);
  await page.keyboard.type('Two');
  await page.keyboard.press('Enter');
  await page.keyboard.type('shops ');
  await page.getByRole('tab', { name: 'Join' }).click();
  await chooseLanguage(page, 'Deutsch');
  await page.getByRole('tab', { name: 'Schritte' }).click();
  // The chosen session is remembered too; the note belongs to it and would be missing under
  // another one.
  await expect(page.getByRole('radio', { name: 'Sitzung 1' })).toBeChecked();
  const t = textsIn('de').outcomes;
  const germanNote = page.getByPlaceholder(t.notePlaceholder);
  await expect(germanNote).toHaveValue('Two shops have answered');
  await page.getByRole('button', { name: t.checkinButton }).click();
  await page.getByRole('button', { name: t.editNoteButton }).click();
  await expect(germanNote).toBeFocused();
});

test('a note stays while another tab brings the awaited summary, and through Back to the schedule', async ({
  openApp,
  services: { meetingService },
}) => {
  const t = textsIn('en');
  const page = await openApp();
  // Session 2 has lost its outcome here, so its summary is still awaited. The second tab below
  // opens the same programme with the outcome in place.
  await openProgramme(page, meetingService, { sessionNumber: 1 }, { sessionNumber: 2, outcome: undefined });
  await page.getByRole('tab', { name: t.schedule.filterPast.replace('{count}', '2') }).click();
  const summaries = page.getByRole('button', { name: t.schedule.openSummary });
  await summaries.last().click();
  const note = page.getByPlaceholder(t.outcomes.notePlaceholder);
  await note.fill('Two shops');
  await openProgramme(await page.context().newPage(), meetingService, { sessionNumber: 1 }, { sessionNumber: 2 });
  await expect(page.getByRole('radio', { name: 'Session 2' })).toBeVisible();
  await expect(note).toHaveValue('Two shops');

  // The newly opened tab had come to the front.
  await page.bringToFront();
  // Going through both summaries puts several visits into the history before the note is changed
  // and Back is pressed.
  for (const summary of [summaries.last(), summaries.first()]) {
    await page.getByRole('tab', { name: t.tabs.schedule }).click();
    await summary.click();
  }
  await note.fill('Three shops');
  await page.goBack();
  await page.getByRole('tab', { name: t.tabs.outcomes }).click();
  await expect(note).toHaveValue('Three shops');
});

test('of two open tabs each keeps its step, also when one is closed while it saves', async ({
  openApp,
  services: { meetingService },
}) => {
  const t = textsIn('en').outcomes;
  const one = await openApp({ at: `/p/${samples.programme}` });
  // The failed join keeps this tab out of the room, so the steps can be reached without leaving a
  // call.
  meetingService.planNextAnswer({ call: '/join', disconnect: true });
  await join(one, { name: 'Anna' });
  await expect(one.getByText(textsIn('en').schedule.liveJoinUnavailable)).toBeVisible();
  await one.getByRole('tab', { name: 'Steps' }).click();
  // A page of the same context, so it finds the programme that the first tab has saved.
  const other = await one.context().newPage();
  await other.goto('/outcomes');
  const complete = async (page: Page, session: string, note: string) => {
    await page.getByRole('radio', { name: session }).click();
    await page.getByPlaceholder(t.notePlaceholder).fill(note);
    await page.getByRole('button', { name: t.checkinButton }).click();
  };

  // A draft in this tab, which must not be lost when the other tab's step appears.
  await other.getByPlaceholder(t.notePlaceholder).fill('Still writing');
  // Five minutes, so the answer is still outstanding when the tab is closed.
  meetingService.planNextAnswer({ call: '/checkin', delay: 300_000 });
  await complete(one, 'Session 2', 'Two shops have answered');
  await expect(one.getByRole('button', { name: t.savingButton })).toBeVisible();
  await expect(one.getByPlaceholder(t.notePlaceholder)).not.toBeEditable();
  await one.close();
  // The closed tab never got its answer, yet its step shows up here as one still to be sent.
  await expect(other.getByText(t.syncPendingBadge)).toBeVisible();
  await expect(other.getByPlaceholder(t.notePlaceholder)).toHaveValue('Still writing');
  // This check-in gets an ordinary answer, as the planned one was used up by the first tab. After
  // it one step is done and one still pending.
  await complete(other, 'Session 1', 'Sent on Friday');
  await expect(other.getByRole('button', { name: t.checkinDone })).toBeVisible();
  await other.reload();
  await expect(other.getByText('Two shops have answered')).toBeVisible();
  await expect(other.getByText(t.syncPendingBadge)).toBeVisible();

  // Nobody is told that the step failing now is completed, though the one shown is.
  let fail = () => {};
  // The request is held instead of refused at once. That leaves time to turn to session 1 before
  // `fail` lets it break off.
  await other.route('**/checkin', (route) => {
    fail = () => void route.abort();
  });
  await other.getByRole('button', { name: t.retrySyncButton }).click();
  await other.getByRole('radio', { name: 'Session 1' }).click();
  await expect(other.getByText('Sent on Friday')).toBeVisible();
  fail();
  await expect(other.getByRole('button', { name: t.checkinDone })).toBeVisible();
  expect(await other.evaluate(() => window.news)).not.toContain(t.checkinDone);
});

test('a reminder comes once after a sleep, though the tab that set it is closed and two others are open', async ({
  openApp,
}) => {
  const t = textsIn('en').schedule;
  const first = await openApp({ at: `/p/${samples.programme}` });
  await join(first, { name: 'Anna' });
  await first.getByRole('button', { name: 'Leave' }).click();
  const programme = await first.request.get(`/api/v1/series/${samples.programme}`);
  const { sessions } = await programme.json();
  // The last two sessions in their order: the first of them will have begun by the time the clock
  // gets there, the second is still ahead.
  const [missed, next] = sessions.slice(-2).map(({ startsAt }: { startsAt: string }) => Date.parse(startsAt));

  const context = first.context();
  const shown = await watchNotifications(context);
  // Installed before the three tabs are opened, so their timers depend on the test's clock from
  // the start.
  await context.clock.install();
  const openSchedule = async () => {
    const page = await context.newPage();
    await page.goto('/schedule');
    return page;
  };
  const [closed, other, third] = [await openSchedule(), await openSchedule(), await openSchedule()];
  // This tab was loaded before the notifications were replaced, so it mustn't be there when a
  // reminder falls due.
  await first.close();
  const remind = (page: Page) => page.getByRole('button', { name: t.remind15m }).first().click();
  const reminders = (page: Page) => page.getByRole('button', { name: t.reminded15m });
  // The same call twice sets two reminders: the first button changes its name when pressed, so the
  // next search finds the other session's.
  await remind(closed);
  await remind(closed);
  await expect(reminders(other)).toHaveCount(2);
  // One that is set anew must not come for the old one as well.
  await reminders(other).last().click();
  await expect(reminders(closed)).toHaveCount(1);
  await remind(closed);
  await expect(reminders(third)).toHaveCount(2);
  await closed.close();

  const minute = 60_000;
  // The clock moves on, timers don't. A session that has begun needs no reminder.
  for (const wakingAt of [missed, next - 10 * minute]) {
    // Jumps without firing timers, as a sleeping computer would. The minute after it lets the
    // timers run: at the earlier session's very start nothing may come, ten minutes before the
    // later one its reminder is already due.
    await context.clock.setSystemTime(wakingAt);
    await context.clock.runFor(minute);
  }
  // One title, although two tabs were awake to show it.
  await expect.poll(() => shown).toEqual(['Your plan for the first ninety days']);
  await third.reload();
  // A reload must not bring the reminder a second time, even though the button still shows it as
  // set.
  await expect(reminders(third)).toHaveCount(2);
  expect(shown).toHaveLength(1);
});

test('an open tab hears of a session that a link elsewhere has moved, and reminds at the new time only', async ({
  openApp,
  services: { meetingService },
}) => {
  const t = textsIn('en').schedule;
  const open = await openApp();
  const context = open.context();
  const shown = await watchNotifications(context);
  await context.clock.install();
  const [start, newStart] = ['2040-03-01T10:00:00Z', '2040-03-01T11:00:00Z'];
  const openLink = (page: Page, startsAt: string) =>
    openProgramme(page, meetingService, { startsAt, title: { en: startsAt } });
  const button = (page: Page, name: string) => page.getByRole('button', { name });

  await openLink(open, start);
  await button(open, t.remind15m).click();
  await expect(button(open, t.reminded15m)).toBeVisible();
  const other = await context.newPage();
  await openLink(other, newStart);
  // The first tab isn't touched here: the moved session takes its reminder away by itself, and the
  // next one is set from the other tab.
  await expect(button(open, t.remind15m)).toBeVisible();
  await button(other, t.remind15m).click();
  await expect(button(open, t.reminded15m)).toBeVisible();

  const minute = 60_000;
  // The clock stops at 09:50 and at 10:50. A reminder left over from the old time would come at
  // the first stop and stand before the expected title.
  for (const time of [start, newStart]) {
    await context.clock.setSystemTime(Date.parse(time) - 10 * minute);
    await context.clock.runFor(minute);
  }
  await expect.poll(() => shown).toEqual([newStart]);
});

test('a moved session loses its reminder, also by a link that leads straight into a live one', async ({
  openApp,
  services: { meetingService },
}) => {
  const t = textsIn('en');
  const page = await openApp();
  // Needed for its granted permission; the titles it collects don't matter here.
  await watchNotifications(page.context());
  await openProgramme(page, meetingService, { startsAt: '2040-03-01T10:00:00Z' });
  await page.getByRole('button', { name: t.schedule.remind15m }).click();
  await expect(page.getByRole('button', { name: t.schedule.reminded15m })).toBeVisible();
  // Whatever is opened in between.
  await openProgramme(page, meetingService);
  // Session 3 takes this link into the room, past the schedule. The move from ten to eleven
  // o'clock has to be noticed all the same.
  await openProgramme(page, meetingService, { sessionNumber: 3 }, { startsAt: '2040-03-01T11:00:00Z' });
  await page.getByRole('button', { name: 'Leave' }).click();
  await page.getByRole('tab', { name: t.tabs.schedule }).click();
  await expect(page.getByRole('button', { name: t.schedule.remind15m })).toBeVisible();
});

test('no reminder is promised where a browser takes no notifications from pages', async ({
  openApp,
  services: { meetingService },
}) => {
  const t = textsIn('en').schedule;
  const page = await openApp();
  // Permission is granted, and yet creating a notification throws, as in browsers that take them
  // from service workers only. The app can't rely on the permission; it has to say that reminders
  // don't work.
  await page.addInitScript(`Notification = class {
    static permission = 'granted';
    constructor() { throw new TypeError('Illegal constructor'); }
  }`);
  await openProgramme(page, meetingService, { startsAt: '2040-03-01T10:00:00Z' });
  await page.getByRole('button', { name: t.remind15m }).click();
  await expect(page.getByText(t.permissionDenied)).toBeVisible();
});

test('the live session counts as closed only until it is joined, from whichever screen', async ({
  openApp,
  services: { meetingService },
}) => {
  const t = textsIn('en');
  const page = await openApp({ at: `/p/${samples.programme}` });
  meetingService.planNextAnswer({ call: '/join', disconnect: true });
  await join(page, { name: 'Anna' });
  await expect(page.getByText(t.schedule.liveJoinUnavailable)).toBeVisible();
  await page.getByRole('tab', { name: t.tabs.home }).click();
  // This second join comes from the home screen and succeeds. The schedule, reached again by Back,
  // must have dropped its notice about the first one.
  await page.getByRole('button', { name: t.home.savedSeriesJoinLive }).click();
  await page.getByRole('button', { name: 'Leave' }).click();
  await page.goBack();
  await expect(page.getByRole('heading', { name: t.schedule.title })).toBeVisible();
  await expect(page.getByText(t.schedule.liveJoinUnavailable)).toBeHidden();
});

test('a programme announces its next session, and none after the last', async ({
  openApp,
  services: { meetingService },
}) => {
  const t = textsIn('en');
  const page = await openApp();
  for (const status of ['upcoming', 'completed']) {
    await openProgramme(page, meetingService, { status });
    await page.getByRole('tab', { name: t.tabs.home }).click();
    // Waits for the saved programme to be drawn. Before that, the missing announcement of the
    // second round would prove nothing.
    await expect(page.getByRole('button', { name: t.home.savedSeriesOpenSchedule })).toBeVisible();
    await expect(page.getByText(t.home.savedSeriesNext)).toBeVisible({ visible: status === 'upcoming' });
  }
});

test('Back gives a button the focus again that another tab has taken from it', async ({
  openApp,
  services: { meetingService },
}) => {
  const t = textsIn('en');
  const page = await openApp();
  await openProgramme(page, meetingService, { status: 'upcoming' });
  await page.getByRole('tab', { name: t.tabs.home }).click();
  // A locator searches anew at each use, so it also finds a button that has been drawn again after
  // Back.
  const openSchedule = page.getByRole('button', { name: t.home.savedSeriesOpenSchedule });
  await openSchedule.press('Enter');
  await expect(page.getByRole('heading', { name: t.schedule.title })).toBeVisible();
  await page.goBack();
  await expect(openSchedule).toBeFocused();
});

test('no button has the focus after a call, or the next key would press it', async ({
  openApp,
  services: { meetingService },
}) => {
  const t = textsIn('en');
  const page = await openApp({ at: `/p/${samples.programme}` });
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  // Matches nothing while the focus rests on the page as a whole, so a count of 0 means that no
  // key press reaches a button.
  const focus = page.locator(':focus');
  await join(page, { name: 'Anna' });
  await button(t.room.leave).press('Enter');
  await expect(button(t.room.leave)).toBeHidden();
  await expect(focus).toHaveCount(0);

  await page.getByRole('tab', { name: t.tabs.outcomes }).click();
  // Leaves a focus behind on the steps screen. Back may restore such a focus, but the end of the
  // call, which leads to the same screen, may not.
  await button(t.outcomes.checkinButton).focus();
  await page.goBack();
  await button(t.home.savedSeriesJoinLive).click();
  await button(t.room.chatTitle).click();
  // Somebody is still typing when the session ends. The next Enter or space would otherwise press
  // whatever button had received the focus.
  await page.getByRole('dialog').getByRole('textbox').fill('Thank you!');
  meetingService.endWebinar(samples.webinar);
  await expect(page.getByRole('heading', { name: t.outcomes.title })).toBeVisible();
  await expect(focus).toHaveCount(0);
});
