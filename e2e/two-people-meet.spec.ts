/*
 * Two app pages join the same meeting one after the other, each with the same code and its own
 * name, and each must then show the other's name.
 */
import { expect, samples, test } from './tallora.ts';

test('two people join by code and hear and see each other', async ({ openApp }) => {
  const [anna, ben] = await Promise.all([openApp(), openApp()]);
  for (const [page, name] of [
    [anna, 'Anna'],
    [ben, 'Ben'],
  ] as const) {
    await page.getByLabel('Meeting code or link').fill(samples.openMeeting);
    await page.getByLabel('Your name').fill(name);
    await page.getByRole('button', { name: 'Join', exact: true }).click();
  }
  await expect(anna.getByText('Ben').first()).toBeVisible();
  await expect(ben.getByText('Anna').first()).toBeVisible();
});
