/*
 * Checks that the room takes the speaker from its session, by giving the sessions a speaker other
 * than the built-in presenter.
 */
import { expect, test } from 'vitest';
import { buildDemoProgram, buildDemoRoom } from './demo-experience';

test("the demo room has its session's speaker", () => {
  const program = buildDemoProgram('en');
  const speaker = { speakerName: 'Ines Valdera', speakerLang: 'es' };
  const sessions = program.sessions.map((session) => ({ ...session, ...speaker }));
  expect(buildDemoRoom({ ...program, sessions }, 'en')).toMatchObject(speaker);
});
