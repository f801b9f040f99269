/*
 * Defines the finished personal result and bounds its total size. The field schema limits each
 * text and list by itself, then a refinement adds up quotes and characters over the whole result.
 */
import * as z from 'zod';
import { zId } from '../../base-calls/base-types.ts';
import { integer, list, text } from '../../validation/vocabulary.ts';
import { httpsAddress } from '../https-address.ts';
import { zSurveyLocale } from '../locales.ts';
import { answerText } from '../speech.ts';

/** The most characters in all texts and addresses of a personal result together. */
export const surveyPersonalResultTextLimit = 2_000_000;

/**
 * Applies twice: to each section's list and to all sections together.
 */
const MAX_QUOTES = 500;

const section = z.object({
  question_id: text(),
  question: answerText,
  /** Shown when the respondent gave no answer. */
  missing_answer: answerText.nullable(),
  quotes: list(z.object({ turn_id: zId, receipt_id: zId, text: answerText }), 0, MAX_QUOTES),
});

const snapshotFields = z.object({
  session_id: zId,
  version_id: zId,
  locale: zSurveyLocale,
  revision: integer(1),
  title: answerText,
  introduction: answerText,
  sections: list(section, 1, 20),
  conclusion: answerText,
  disclaimer: answerText,
  materials: list(z.object({ title: answerText, url: httpsAddress }), 2, 3),
});

/**
 * Needed because the field limits alone allow far more: 20 sections of 500 quotes would make
 * 10,000 quotes.
 */
function fitsAggregateSize(snapshot: z.infer<typeof snapshotFields>): boolean {
  const quotes = snapshot.sections.flatMap((section) => section.quotes);
  // A text field added to the snapshot must be added here too, or it escapes the limit. A null
  // missing answer counts as 0, and ids are left out.
  const texts = [
    snapshot.title,
    snapshot.introduction,
    snapshot.conclusion,
    snapshot.disclaimer,
    ...snapshot.sections.flatMap((section) => [section.question, section.missing_answer ?? '']),
    ...quotes.map((quote) => quote.text),
    ...snapshot.materials.flatMap((material) => [material.title, material.url]),
  ];
  // Length is in UTF-16 units, so an emoji counts as two or more.
  const characters = texts.reduce((sum, { length }) => sum + length, 0);
  return quotes.length <= MAX_QUOTES && characters <= surveyPersonalResultTextLimit;
}

/** The finished personal result that a respondent receives, with quotes from their own answers. */
export const zSurveyPersonalSnapshot = snapshotFields.refine(
  fitsAggregateSize,
  'Personal result exceeds aggregate size limit',
);
export type SurveyPersonalSnapshot = z.infer<typeof zSurveyPersonalSnapshot>;
