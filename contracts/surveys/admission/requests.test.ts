/*
 * Sends one request after another through the union of public requests and compares the issues
 * found. The action picks the member that reads the rest, so each row needs only the fields that
 * matter to it.
 */
import { expect, test } from 'vitest';
import { issuesOf } from '../../testing/issues.ts';
import { at, id } from '../../testing/samples.ts';
import { zSurveyPublicRequest } from './requests.ts';

/**
 * Spread under every request. Members drop keys they don't know, so surplus ids raise no issue.
 */
const ids = {
  admission_id: id,
  challenge_id: id,
  request_id: id,
  session_id: id,
  version_id: id,
  version_updated_at: at,
};
/**
 * The first three must be true; the last two may be false.
 */
const consents = { participation: true, voice_recording: true, adult: true, marketing: false, analytics: false };
const input = { ...ids, locale: 'en', answers: { client: ['yes'] }, touch: {} };

// The e-mail address has 243 + 12 = 255 characters, one over the limit. Both tokens have 43
// characters, so only the "=" fails the second. "voice_failed" passes without a reason because
// this union takes the step fields without their pairing rule.
test.each([
  [{ action: 'open', entry: {} }, []],
  [{ action: 'qualify', input }, []],
  [{ action: 'start', input: { ...input, locale: undefined } }, ['input.locale: invalid_type']],
  [{ action: 'start', input: { ...input, answers: { client: [] } } }, ['input.answers.client: too_small']],
  [{ action: 'request_code', email: `${'a'.repeat(243)}@example.org` }, ['email: too_big']],
  [{ action: 'verify_code', code: '007007' }, []],
  [{ action: 'verify_code', code: '١٢٣٤٥٦' }, ['code: invalid_format']],
  [{ action: 'consent', locale: 'en', consents }, []],
  [{ action: 'consent', locale: 'en', consents: { ...consents, adult: false } }, ['consents.adult: invalid_value']],
  [{ action: 'step', source_code: 'spring-26', step: 'voice_failed' }, []],
  [{ action: 'resume', token: `${'a'.repeat(41)}-_` }, []],
  [{ action: 'resume', token: `${'a'.repeat(42)}=` }, ['token: invalid_format']],
])('the request %j gives %j', (request, issues) => {
  expect(issuesOf(zSurveyPublicRequest, { ...ids, ...request })).toEqual(issues);
});
