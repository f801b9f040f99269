/*
 * Checks how a listener's sound changes while an interpreter speaks over somebody. Anna speaks and
 * Ben listens in another language; what he hears is measured by the volume of each player, where 1
 * is full and 0 is silent. The languages are changed in the app itself, and the tests wait for the
 * volumes to follow.
 */
import type { Page } from '@playwright/test';
import { script } from '../local/interpreter/script.ts';
import { expect, join, samples, test } from './tallora.ts';

async function sayWhatOneSpeaks(page: Page, language: string) {
  await page.getByRole('button', { name: /^Translate/ }).click();
  await page.getByRole('tab', { name: 'Captions' }).click();
  await page.getByRole('button', { name: /^I speak/ }).click();
  await page.getByRole('radio', { name: language }).click();
  await page.getByRole('button', { name: 'Close' }).click();
}

test('a listener hears the interpreter over a lowered speaker, and reads the translation', async ({
  openApp,
  media,
  services,
}) => {
  const [anna, ben] = await Promise.all([openApp(), openApp()]);
  await join(ben, { code: samples.openMeeting, name: 'Ben' });
  // Only Anna speaks, so that the interpreter always speaks for her.
  await ben.getByRole('button', { name: 'Mic on' }).click();
  await join(anna, { code: samples.openMeeting, name: 'Anna' });
  await sayWhatOneSpeaks(anna, 'Español');

  await ben.getByRole('button', { name: /^Translate/ }).click();
  await ben.getByRole('radio', { name: 'Deutsch' }).click();
  await ben.getByRole('button', { name: 'Close' }).click();
  await media.expectToHear(ben, 'Interpreter', 'audio_lang:de');
  expect(await media.volume(ben, 'Interpreter', 'audio_lang:de')).toBe(1);
  // The speaker goes down to half while the interpreter stays at 1, so she can still be heard
  // beneath.
  await expect.poll(() => media.volume(ben, 'Anna')).toBe(0.5);
  await media.expectToHear(ben, 'Anna');
  // Which sentence is being spoken at this moment can't be foreseen, so any English line of the
  // script counts. The lines are joined into one pattern of alternatives.
  await expect(ben.getByText(new RegExp(script.map(({ en }) => en).join('|'))).first()).toBeVisible();

  // Nothing is left to interpret: once the interpreter has finished, her own voice comes back.
  await sayWhatOneSpeaks(anna, 'Deutsch');
  // Anna now speaks the language Ben listens in, so her volume goes from 0.5 back to 1.
  await expect.poll(() => media.volume(ben, 'Anna')).toBe(1);

  // Whatever comes next may get the player of the interpreter, who is silenced.
  await ben.getByRole('button', { name: /^Translate/ }).click();
  await ben.getByRole('switch', { name: 'Live interpretation' }).press('Space');
  await expect.poll(() => media.volume(ben, 'Interpreter', 'audio_lang:de')).toBe(0);
  const [room = ''] = services.mediaServer.rooms();
  services.mediaServer.addAgent(room, { identity: 'film', name: 'Film' }).publishAudio('film');
  // A player that kept the interpreter's 0 would leave the film without sound.
  await expect.poll(() => media.volume(ben, 'Film')).toBe(1);
});
