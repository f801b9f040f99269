// What keeps a version from going into the field. The rules also meet content that broke its bounds and patterns.
import { cutText } from '../../base-calls/cut-text.ts';
import { ownEntry } from '../../validation/constants.ts';
import { areDistinct, distinctBy } from '../../validation/vocabulary.ts';
import { surveyServiceClipTargets } from '../service-replies/replies.ts';
import { renderedReply } from '../service-replies/rerender.ts';
import { requiredConsentPurposes } from './consents.ts';
import { type DeclaredLocales, declaredLocales } from './declared-locales.ts';
import { eligibleSegments } from './qualification.ts';
import type { SurveyVersionContent } from './version-fields.ts';

type Texts = Record<string, string>;

/**
 * Ids are compared only within the list passed in, so two questions may each have an option with
 * the same id.
 */
const haveDistinctIds = distinctBy(({ id }: { id: string }) => id);

/**
 * An empty text counts as lacking, just like an absent one, since both are falsy.
 */
const lacks = (texts: Texts, locale: string) => !ownEntry(texts, locale);

/**
 * One unlabelled option is enough. An empty list lacks nothing, so an open question without
 * options passes.
 */
const lackLabel = (options: readonly { labels: Texts }[], locale: string) =>
  options.some(({ labels }) => lacks(labels, locale));

// No real id or locale is so long. One of a megabyte, named in a thousand messages, would make a gigabyte.
const cut = (name: string) => cutText(name, 200);

/** The faults of a content as messages, in the order in which the editor shows them. Only the first 1,000 are told. */
export function* contentFaults(content: SurveyVersionContent): Generator<string> {
  // The body runs only as far as its consumer pulls, so the order of the yields decides which
  // faults are told when the consumer stops early. Every helper but `conditionFaults` shares this
  // one view of the declared locales.
  const locales = declaredLocales(content.locales);
  if (!areDistinct(content.locales)) yield 'Duplicate locale';
  yield* localizationFaults(content, locales);
  if (!haveDistinctIds(content.questions)) yield 'Duplicate question id';
  if (!haveDistinctIds(content.qualification)) yield 'Duplicate qualification rule id';
  yield* personalResultFaults(content, locales);
  // Unlike the gaps in question wording, a declared locale without idle or misuse wording has no
  // message of its own.
  if (content.idle && !locales.cover(content.idle.wording)) yield 'Undeclared idle locale';
  if (content.misuse && !locales.cover(content.misuse.wording)) yield 'Undeclared misuse locale';
  yield* serviceReplyFaults(content, locales);
  yield* qualificationQuestionFaults(content, locales);
  yield* conditionFaults(content);
  yield* participantFaults(content, locales);
  yield* questionFaults(content, locales);
  yield* consentFaults(content, locales);
}

function* localizationFaults({ localization }: SurveyVersionContent, locales: DeclaredLocales) {
  if (!localization) return;
  const { source_locale, targets } = localization;
  // The source must be declared and must not be its own target. With locales en and de, source en
  // and targets {de} pass, while targets {de, en} fail. The three conditions share one message, so
  // at most one fault comes from here.
  if (!locales.has(source_locale) || !locales.cover(targets) || Object.hasOwn(targets, source_locale))
    yield 'Invalid localization locale';
}

function* personalResultFaults(content: SurveyVersionContent, locales: DeclaredLocales) {
  if (!content.personal_result) return;
  const { templates } = content.personal_result;
  if (!areDistinct(templates.map(({ segment }) => segment))) yield 'Duplicate personal result segment';

  const segments = eligibleSegments(content.default_segment, content.qualification);
  // Repeated question ids collapse in the set. They are already told as duplicates, so they raise
  // no second fault here.
  const questionIds = new Set(content.questions.map(({ id }) => id));
  for (const { segment, question_ids, wording } of templates) {
    if (!segments.has(segment)) yield 'Unknown personal result segment';
    if (!areDistinct(question_ids)) yield 'Duplicate personal result question';
    // `every` is true of an empty list, so a template that names no questions passes. Several
    // unknown ids in one template give a single message.
    if (!question_ids.every((id) => questionIds.has(id))) yield 'Unknown personal result question';
    if (!locales.cover(wording)) yield 'Undeclared personal result locale';
  }
}

function* serviceReplyFaults(content: SurveyVersionContent, locales: DeclaredLocales) {
  const replies = content.service_replies;
  if (!replies) return;
  if (!locales.cover(replies.wording)) yield 'Undeclared service locale';

  yield* locales.each(function* (locale) {
    for (const target of surveyServiceClipTargets) {
      const reply = ownEntry(replies.wording, locale)?.[target];
      // `rendered` has three outcomes: undefined without a reply, null for a template that cannot
      // be rendered, otherwise the expected text. Null must be tested first, or a broken template
      // would be told as a mismatch. The stored text has to equal the rendering exactly, so
      // whoever changes a template must store the new text with it.
      const rendered = reply && renderedReply(reply.template, locale, replies, content);
      if (rendered === null) yield 'Invalid service template';
      else if (!reply || reply.text !== rendered) yield 'Service wording must match its template';
    }
  });
}

function* qualificationQuestionFaults(content: SurveyVersionContent, locales: DeclaredLocales) {
  const questions = content.qualification_questions ?? [];
  if (!haveDistinctIds(questions)) yield 'Duplicate qualification field';

  for (const { id, prompt, options } of questions) {
    if (!haveDistinctIds(options)) yield 'Duplicate qualification option';
    yield* locales.each(function* (locale) {
      // One message covers a question in one locale, however much is missing: a prompt and two
      // labels absent in de still give one.
      if (lacks(prompt, locale) || lackLabel(options, locale))
        yield `Missing qualification translation: ${cut(id)}/${cut(locale)}`;
    });
  }
}

function* conditionFaults({ qualification, qualification_questions }: SurveyVersionContent) {
  // An empty list is examined, only an absent one is not.
  if (!qualification_questions) return;
  // The first question with an id wins. If two share the id age, with options a and b
  // respectively, a condition on age with value b names an unknown option. From an empty list the
  // map stays empty, and each condition of each rule is told as an unknown field.
  const optionsByField = new Map<string, Set<string>>();
  for (const { id, options } of qualification_questions)
    if (!optionsByField.has(id)) optionsByField.set(id, new Set(options.map((option) => option.id)));

  for (const { field, operator, value } of qualification.flatMap(({ conditions }) => conditions)) {
    const options = optionsByField.get(field);
    // The field must be known whatever the operator. Only `exists` does without a value; for the
    // others null is a fault, as is an id that is not among the field's options.
    if (!options) yield 'Qualification rule references unknown field';
    else if (operator !== 'exists' && (value === null || !options.has(value)))
      yield 'Qualification rule references unknown option';
  }
}

function* participantFaults({ participant }: SurveyVersionContent, locales: DeclaredLocales) {
  if (!participant) return;
  // The title is optional and is checked only for locales that are not declared. The introduction
  // and the completion text must instead be there for the declared ones.
  if (participant.title && !locales.cover(participant.title)) yield 'Unknown participant title locale';

  yield* locales.each(function* (locale) {
    if (lacks(participant.introduction, locale) || lacks(participant.completion_text, locale))
      yield `Missing participant translation: ${cut(locale)}`;
  });
}

function* questionFaults({ questions, prepared_more }: SurveyVersionContent, locales: DeclaredLocales) {
  for (const { id, kind, wording, collect_until_exhausted, options } of questions) {
    if (kind === 'single_choice' && collect_until_exhausted)
      yield 'A single-choice question cannot collect multiple answers';
    if (kind === 'open' && options.length > 0) yield 'Open questions cannot suggest answer options';
    // Together with the line above, this leaves open questions exactly zero options and the other
    // kinds at least two, so a single option is wrong for every kind.
    if (kind !== 'open' && options.length < 2) yield 'Choice questions need options';
    if (!haveDistinctIds(options)) yield 'Duplicate option id';
    if (!locales.cover(wording)) yield 'Undeclared question locale';

    yield* locales.each(function* (locale) {
      const worded = ownEntry(wording, locale);
      // A locale without any wording also lacks `more`, so an exhaustive question then gives two
      // messages for the same locale, this one and the next.
      if (prepared_more && collect_until_exhausted && !worded?.more)
        yield `Missing prepared more: ${cut(id)}/${cut(locale)}`;
      // Only the entry's presence counts here. An entry whose text is empty is still an object and
      // passes.
      if (!worded) yield `Missing wording: ${cut(id)}/${cut(locale)}`;
      if (lackLabel(options, locale)) yield `Missing option translation: ${cut(id)}/${cut(locale)}`;
    });
  }
}

function* consentFaults({ consent_texts }: SurveyVersionContent, locales: DeclaredLocales) {
  for (const purpose of requiredConsentPurposes)
    yield* locales.each(function* (locale) {
      // A purpose without any texts falls back to an empty record and so is told as missing in
      // each locale. The purpose needs no cutting, because it comes from the constant list and not
      // from the content.
      if (lacks(consent_texts[purpose] ?? {}, locale)) yield `Missing consent: ${purpose}/${cut(locale)}`;
    });
}
