/*
 * Checks the schema of a whole version content, the looser one of the editor's draft, and the list
 * of unfinished personal results. The samples build one small valid content in two locales;
 * helpers return partial contents that are spread over it, so a row shows only what it changes.
 * Messages are compared as whole lists, which fixes their order and number as well as their words.
 * Changing a shared sample therefore shifts the expectations of many rows.
 */
import { describe, expect, test } from 'vitest';
import { issuesOf, testChanges } from '../../testing/issues.ts';
import { hash, id } from '../../testing/samples.ts';
import { zSurveyEditorDraft } from '../editor/draft.ts';
import { surveyMisuseClipTargets } from './misuse.ts';
import { surveyPersonalResultIssues } from './personal-result-issues.ts';
import { zSurveyVersionContent } from './version-content.ts';

const both = { ru: 'да', en: 'yes' };
const worded = { text: 'Why?', alternate: null };
const options = [
  { id: 'yes', labels: both },
  { id: 'no', labels: both },
];
/**
 * An open question must have no options, so this one keeps the list empty and `choice` adds them.
 */
const open = {
  id: 'why',
  kind: 'open',
  wording: { ru: worded, en: worded },
  collect_until_exhausted: false,
  options: [],
};
const choice = { ...open, id: 'pick', kind: 'multiple_choice', options };
const field = { id: 'client', prompt: both, options };
/**
 * Without conditions, and eligible: "client" therefore counts as a segment that may get personal
 * results, beside the default "everyone".
 */
const rule = { id: 'clients', priority: 1, conditions: [], segment: 'client', eligible: true };
/**
 * The 21 minutes are what the `{minutes}` row expects to read as "twenty one minutes".
 */
const participant = { introduction: both, estimated_minutes: 21, completion_text: both, material_url: null };
const consents = { participation: both, voice_recording: both, adult: both };

/**
 * Its two questions are what `{questions}` spells out as "two questions". The optional parts, such
 * as participant, idle and misuse, are absent until a row adds them.
 */
const content = {
  locales: ['ru', 'en'],
  questions: [open, choice],
  qualification: [rule],
  default_segment: 'everyone',
  consent_texts: consents,
};

/**
 * A manual translation, so profile and request are both null; setting just one of them breaks the
 * origin rule.
 */
const target = {
  source_fingerprint: hash,
  target_fingerprint: hash,
  origin: 'manual',
  profile: null,
  mode: 'faithful',
  qa_state: 'ready',
  notes: [],
  request_id: null,
};
const localized = (source_locale: string, targets: object) => ({
  localization: { schema_version: 1, source_locale, targets },
});

const material = { title: 'Guide', url: 'https://example.org/guide' };
/**
 * Complete with the fewest materials allowed, two; taking one away makes it unfinished.
 */
const result = {
  title: 't',
  introduction: 'i',
  conclusion: 'c',
  disclaimer: 'd',
  missing_answer: 'm',
  materials: [material, material],
};
const template = { segment: 'everyone', question_ids: ['why'], wording: { ru: result, en: result } };
/**
 * One template for each change: `results()` gives an empty list, `results({})` the plain template,
 * `results({}, {})` two for the same segment. A changed `wording` replaces both locales.
 */
const results = (...changes: object[]) => ({
  personal_result: { templates: changes.map((change) => ({ ...template, ...change })) },
});

/**
 * Words a single locale, which is enough, since the wording need not cover them all. The mail
 * texts may be empty, but the spoken text may not be blank.
 */
const idle = (locale: string, text = 'Still there?') => ({
  idle: {
    warning_seconds: 20,
    pause_seconds: 40,
    resume_after_seconds: 60,
    resume_ttl_seconds: 600,
    wording: { [locale]: { text, mail_subject: '', mail_body: '', mail_link_label: '' } },
  },
});

/**
 * The whole numbers are the lowest that the schema takes, so lowering any of them makes the sample
 * invalid.
 */
const misuse = (locale: string, text = 'Back to the question.') => ({
  misuse: {
    off_topic_questions: 2,
    repeated_questions: 3,
    soft_per_strike: 1,
    strikes_to_stop: 2,
    cooldown_seconds: 60,
    repeated_cooldown_seconds: 60,
    repeat_window_seconds: 60,
    segment_padding_ms: 0,
    max_no_speech_prob: 0.6,
    min_avg_logprob: -1,
    normal_review_percent: 0,
    wording: { [locale]: Object.fromEntries(surveyMisuseClipTargets.map((key) => [key, { text }])) },
  },
});

/**
 * Without a placeholder the text has to equal its template.
 */
const fixed = { template: 'Ok', text: 'Ok' };
const fourReplies = { greeting: fixed, farewell: fixed, ack1: fixed, ack2: fixed };
const replies = (wording: object, brand = 'Tallora') => ({ service_replies: { brand, wording } });
/**
 * Alters the English greeting alone. The other seven replies stay correct, so a message can only
 * come from this one.
 */
const greeting = (template: string, text: string) =>
  replies({ ru: fourReplies, en: { ...fourReplies, greeting: { template, text } } });

/**
 * Keeps the one rule and gives it these conditions, each written as field, operator and value.
 */
const conditions = (...list: [field: string, operator: string, value: string | null][]) => ({
  qualification: [{ ...rule, conditions: list.map(([field, operator, value]) => ({ field, operator, value })) }],
});

/**
 * Expected for a text that differs from its filled-in template and for each reply of a locale that
 * has none: leaving out English gives it four times.
 */
const STALE = 'Service wording must match its template';

// Each row is a change and the messages it must lead to. Repeats are told once: three equal
// question ids give one message. A missing translation names the question and locale but not the
// text, so a prompt without Russian and an option without English give "client/ru" and
// "client/en". An absent list of qualification questions leaves the conditions unchecked, while an
// empty one makes every field unknown. An "exists" condition may have a null value; "equals" may
// not.
describe('the rules between the fields', () => {
  // biome-ignore format: a table
  testChanges('a content', zSurveyVersionContent, content, [
    [{ locales: ['ru', 'en', 'ru'] }, ['Duplicate locale']],
    [localized('ru', { en: target }), []],
    [localized('de', {}), ['Invalid localization locale']],
    [localized('ru', { 'en-GB': target }), ['Invalid localization locale']],
    [localized('ru', { ru: target }), ['Invalid localization locale']],
    [{ questions: [open, open, open] }, ['Duplicate question id']],
    [{ qualification: [rule, rule] }, ['Duplicate qualification rule id']],

    [results({}, { segment: 'client' }), []],
    [results({}, {}), ['Duplicate personal result segment']],
    [{ ...results({ segment: 'client' }), qualification: [{ ...rule, eligible: false }] }, ['Unknown personal result segment']],
    [results({ question_ids: ['why', 'why'] }), ['Duplicate personal result question']],
    [results({ question_ids: ['how', 'when'] }), ['Unknown personal result question']],
    [results({ wording: { de: result } }), ['Undeclared personal result locale']],

    [{ ...idle('en'), ...misuse('ru') }, []],
    [idle('de'), ['Undeclared idle locale']],
    [misuse('de'), ['Undeclared misuse locale']],

    [replies({ ru: fourReplies, en: fourReplies, de: fourReplies }), ['Undeclared service locale']],
    [replies({ ru: fourReplies }), [STALE, STALE, STALE, STALE]],
    [greeting('{brand}: {questions}, {m}', 'Tallora: two questions, 10'), []],
    [{ ...greeting('{minutes}', 'twenty one minutes'), participant }, []],
    [greeting('{questions}', 'two questions.'), [STALE]],
    [greeting('{Brand}', '{Brand}'), ['Invalid service template']],

    [{ qualification_questions: [field, field] }, ['Duplicate qualification field']],
    [{ qualification_questions: [{ ...field, options: [...options, ...options] }] }, ['Duplicate qualification option']],
    [
      { qualification_questions: [{ ...field, prompt: { en: 'Are you?' }, options: [...options, { id: 'maybe', labels: { ru: 'может' } }] }] },
      ['Missing qualification translation: client/ru', 'Missing qualification translation: client/en'],
    ],
    [conditions(['age', 'equals', 'old']), []],
    [{ ...conditions(['age', 'equals', 'old']), qualification_questions: [] }, ['Qualification rule references unknown field']],
    [{ ...conditions(['client', 'exists', null], ['client', 'equals', 'yes']), qualification_questions: [field] }, []],
    [
      { ...conditions(['client', 'includes', 'maybe'], ['client', 'equals', null]), qualification_questions: [field] },
      ['Qualification rule references unknown option', 'Qualification rule references unknown option'],
    ],

    [{ participant: { ...participant, title: { de: 'Umfrage' } } }, ['Unknown participant title locale']],
    [
      { participant: { ...participant, introduction: { en: 'Hello' }, completion_text: { ru: 'Спасибо' } } },
      ['Missing participant translation: ru', 'Missing participant translation: en'],
    ],

    [{ questions: [{ ...choice, collect_until_exhausted: true }] }, []],
    [{ questions: [{ ...choice, kind: 'single_choice', collect_until_exhausted: true }] }, ['A single-choice question cannot collect multiple answers']],
    [{ questions: [{ ...open, options: options.slice(1) }] }, ['Open questions cannot suggest answer options']],
    [{ questions: [{ ...choice, options: options.slice(1) }] }, ['Choice questions need options']],
    [{ questions: [{ ...choice, options: [...options, ...options] }] }, ['Duplicate option id']],
    [{ questions: [{ ...open, wording: { ...open.wording, 'ru-RU': worded } }] }, ['Undeclared question locale']],
    [
      { prepared_more: true, questions: [open, { ...choice, collect_until_exhausted: true, wording: { ru: { ...worded, more: worded } } }] },
      ['Missing prepared more: pick/en', 'Missing wording: pick/en'],
    ],
    [
      { questions: [{ ...choice, options: options.map(({ id }) => ({ id, labels: { en: id } })) }] },
      ['Missing option translation: pick/ru'],
    ],
    [{ consent_texts: { ...consents, adult: { ru: 'да' }, marketing: {} } }, ['Missing consent: adult/en']],
  ]);

  test('a content that is wrong in many places tells them all, the fields first and the rules in their order', () => {
    // The locale "ru" stands first and third, so what is missing in it has to be told twice,
    // around the message for "en". The template asks for question "why", which is no longer among
    // the questions.
    const broken = {
      locales: ['ru', 'en', 'ru'],
      ...localized('de', {}),
      ...idle('de'),
      ...misuse('de'),
      ...replies({
        ru: { ...fourReplies, ack2: { template: '}', text: '}' } },
        en: { ...fourReplies, ack1: { ...fixed, text: 'No' } },
      }),
      ...results({ segment: 'nobody' }),
      questions: [
        { ...choice, wording: { en: { text: ' ' } }, options: [{ id: 'only', labels: { ru: 'да' } }] },
        choice,
      ],
      qualification: [...conditions(['age', 'exists', null]).qualification, rule],
      qualification_questions: [{ ...field, prompt: { ru: 'Вы клиент?' } }],
      participant: { ...participant, introduction: { ru: 'Привет', en: '' } },
      default_segment: 'everyone',
      consent_texts: { voice_recording: both, adult: { ru: 'да' } },
    };
    // The two field errors come first. After them each rule tells its findings before the next
    // begins, and within a rule the locales keep their order: the broken Russian reply, the stale
    // English one, then the Russian one again. The empty English introduction appears twice, as a
    // field that is too small and as a missing translation. Reordering the rules changes this
    // list.
    expect(issuesOf(zSurveyVersionContent, broken)).toEqual([
      'questions.0.wording.en.text: Question text cannot be blank',
      'participant.introduction.en: too_small',
      'Duplicate locale',
      'Invalid localization locale',
      'Duplicate question id',
      'Duplicate qualification rule id',
      'Unknown personal result segment',
      'Unknown personal result question',
      'Undeclared idle locale',
      'Undeclared misuse locale',
      'Invalid service template',
      STALE,
      'Invalid service template',
      'Missing qualification translation: client/en',
      'Qualification rule references unknown field',
      'Missing participant translation: en',
      'Choice questions need options',
      'Missing wording: pick/ru',
      'Missing option translation: pick/en',
      'Missing wording: pick/ru',
      'Missing consent: participation/ru',
      'Missing consent: participation/en',
      'Missing consent: participation/ru',
      'Missing consent: adult/en',
    ]);
  });

  // Each row breaks a field or a nested record. That must not stop the rules between the fields,
  // or an editor would see the remaining problems only after mending the first.
  test.each([
    ['a locale of a broken form as a key', idle('DE')],
    ['a field too many in a strict record', localized('ru', { en: { ...target, extra: 1 } })],
    ['a broken rule of a nested record', localized('ru', { en: { ...target, request_id: id } })],
    [
      'an address that is neither empty nor https',
      results({ wording: { ru: { ...result, materials: [{ title: '', url: 'ftp://a.b' }] } } }),
    ],
    [
      'no questions and no minutes to count',
      { ...greeting('', ''), questions: [], participant: { ...participant, estimated_minutes: 0 } },
    ],
  ])('they still run beside %s', (_, change) => {
    // The missing English consent is the marker: the consent rule is the last to speak, so its
    // message shows that the rules ran to their end.
    const issues = issuesOf(zSurveyVersionContent, {
      ...content,
      ...change,
      consent_texts: { ...consents, adult: { ru: 'да' } },
    });
    // More than the marker alone, so the row's own change was refused too and the case is a real
    // one.
    expect(issues.length).toBeGreaterThan(1);
    expect(issues.at(-1)).toBe('Missing consent: adult/en');
  });

  // Every plain object inherits `constructor`, so an ordinary lookup would find a function and
  // take it for a text. Only own entries may count.
  test('a locale named like a property of every object has no texts', () => {
    const issues = issuesOf(zSurveyVersionContent, {
      ...content,
      locales: ['ru', 'en', 'constructor'],
      questions: [open],
    });
    // The second and third messages are enough: one from the questions, one from the consents. The
    // first is left open.
    expect(issues.slice(1, 3)).toEqual([
      'Missing wording: why/constructor',
      'Missing consent: participation/constructor',
    ]);
  });

  // Going through every pair would mean about 750 million checks. Checking each distinct locale
  // once, as `declaredLocales` does, leaves 10,000.
  test('they take no time that grows with locales times questions', () => {
    const locales = [...Array(150_000).fill('ru'), 'en'];
    const questions = Array.from({ length: 5000 }, (_, number) => ({ ...open, id: `q${number}` }));
    // The content is otherwise complete, so the repeated locale gives this one message and not one
    // for each repeat.
    expect(issuesOf(zSurveyVersionContent, { ...content, locales, questions })).toEqual(['Duplicate locale']);
  });

  test('an id or a locale of a megabyte is not repeated whole in every message', () => {
    // The id and the locale have half a million characters each, and a message about a missing
    // wording names both.
    const hostile = {
      ...content,
      locales: ['ru', 'en', 'x'.repeat(500_000)],
      questions: [{ ...open, id: 'q'.repeat(500_000) }],
    };
    // Both names are cut to 200 characters, which keeps the message at 418.
    expect(issuesOf(zSurveyVersionContent, hostile)[2]).toBe(`Missing wording: ${'q'.repeat(200)}/${'x'.repeat(200)}`);
  });
});

// Here the messages start with the path of the field. The emoji rows show that a title is measured
// in code points. A material address may have a query but neither a port nor a user part. The
// blank idle text is told as "custom" because its schema sets no message of its own, unlike the
// question texts.
describe('the rules of single fields', () => {
  const titled = (ru: string) => ({ participant: { ...participant, title: { ru } } });
  const linked = (material_url: string) => ({ participant: { ...participant, material_url } });
  const TITLE = 'participant.title.ru: Participant title must contain 1–500 characters';
  const ORIGIN = 'localization.targets.en: Invalid translation origin';
  // The counterpart of `target`: a machine's translation needs both profile and request, so
  // clearing either one is an error.
  const machine = { ...target, origin: 'translation', profile: 'survey_neutral_v1', request_id: id };

  // biome-ignore format: a table
  testChanges('a content', zSurveyVersionContent, content, [
    [titled('🙂'.repeat(500)), []],
    [titled('🙂'.repeat(501)), [TITLE]],
    [titled(' '), [TITLE]],
    [linked('https://docs.example.org?page=2'), []],
    [linked('https://example.org:8443/'), ['participant.material_url: invalid_format']],
    [linked('https://example.org@evil.example/'), ['participant.material_url: invalid_format']],
    [localized('ru', { en: machine }), []],
    [localized('ru', { en: { ...machine, request_id: null } }), [ORIGIN]],
    [localized('ru', { en: { ...machine, profile: null } }), [ORIGIN]],
    [localized('ru', { en: { ...target, profile: machine.profile } }), [ORIGIN]],
    [idle('en', ' '), ['idle.wording.en.text: custom']],
    [
      { questions: [{ ...open, wording: { ru: worded, en: { text: 'Why?', alternate: '', alternate_second: ' ', more: { text: '' } } } }] },
      [
        'questions.0.wording.en.alternate: Alternate text cannot be blank',
        'questions.0.wording.en.alternate_second: Alternate text cannot be blank',
        'questions.0.wording.en.more.text: Question text cannot be blank',
      ],
    ],
  ]);
});

// A draft may be saved long before it is a valid version. The rows show what is refused even then:
// an `alternate` that is absent instead of null or empty, a blank second alternate, a remark over
// 1,000 characters and an empty list of questions.
describe("the editor's draft", () => {
  const empty = { ru: '' };
  // Breaks many version rules at once: a repeated locale, wordings in an undeclared one, empty
  // texts, equal qualification questions, half a minute and an address cut short. Each row expects
  // a single message, so none of this may add one.
  const unfinished = {
    locales: ['ru', 'ru'],
    ...idle('de', ''),
    ...misuse('de', ''),
    ...greeting('', ''),
    questions: [
      {
        ...open,
        wording: { ru: { text: '', alternate: '', more: { text: '' } } },
        options: [{ id: '', labels: empty }],
      },
    ],
    qualification: [{ ...rule, segment: '', conditions: [{ field: '', operator: 'equals', value: null }] }],
    qualification_questions: Array(9).fill({
      id: 'client',
      prompt: empty,
      options: [{ id: 'Not yet', labels: empty }],
    }),
    participant: {
      title: empty,
      introduction: empty,
      estimated_minutes: 0.5,
      completion_text: empty,
      material_url: 'htt',
    },
    default_segment: '',
    consent_texts: { adult: empty },
  };
  // Replaces the whole list of questions, so only this one wording is under test.
  const wordedAs = (ru: object) => ({ questions: [{ ...open, wording: { ru } }] });

  testChanges('unfinished work', zSurveyEditorDraft, unfinished, [
    [wordedAs({ text: '' }), ['questions.0.wording.ru.alternate: invalid_type']],
    [
      wordedAs({ ...worded, alternate_second: '' }),
      ['questions.0.wording.ru.alternate_second: Alternate text cannot be blank'],
    ],
    [idle('ru', 'a'.repeat(1001)), ['idle.wording.ru.text: too_big']],
    [{ questions: [] }, ['questions: too_small']],
  ]);
});

describe('what personal results still lack', () => {
  // Parses first, so a change has to be a valid content. Without rules only the default segment is
  // left, which makes two pairs, one for each locale.
  const missing = (change: object) =>
    surveyPersonalResultIssues(zSurveyVersionContent.parse({ ...content, qualification: [], ...change }));

  test('nothing in a content without them', () => expect(missing({})).toEqual([]));

  test('no more than a thousand codes', () => {
    // With the default segment that is 601 segments in two locales, 1,202 pairs, and no template
    // for any of them.
    const qualification = Array.from({ length: 600 }, (_, at) => ({ ...rule, id: `r${at}`, segment: `s${at}` }));
    expect(missing({ ...results(), qualification })).toHaveLength(1000);
  });

  test('each eligible segment is named once, with its locales in their order', () => {
    // "client" is refused by the first rule but admitted by two others: one eligible rule is
    // enough, and the second adds no repeat. "rival" has no eligible rule and must not appear.
    const qualification = [
      { ...rule, id: 'a', eligible: false },
      { ...rule, id: 'b', segment: 'rival', eligible: false },
      { ...rule, id: 'c' },
      rule,
    ];
    expect(missing({ ...results(), qualification })).toEqual([
      'personal_result_required:everyone:ru',
      'personal_result_required:everyone:en',
      'personal_result_required:client:ru',
      'personal_result_required:client:en',
    ]);
  });

  // All four pass the schema, which lets texts and addresses be empty. The last row has two good
  // materials and still fails, because each one listed must be complete.
  test.each([
    ['a blank text', { ...result, disclaimer: ' ' }],
    ['a single material', { ...result, materials: [material] }],
    ['a material without a title', { ...result, materials: [material, { ...material, title: ' ' }] }],
    ['a material without an address', { ...result, materials: [material, material, { ...material, url: '' }] }],
  ])('a locale with %s is unfinished', (_, en) => {
    // Russian stays complete, so the single code shows that locales are judged separately.
    expect(missing(results({ wording: { ru: result, en } }))).toEqual(['personal_result_required:everyone:en']);
  });

  test('a template without questions is unfinished in every locale', () => {
    // One code for each of the two locales, although both wordings are complete.
    expect(missing(results({ question_ids: [] }))).toHaveLength(2);
  });
});
