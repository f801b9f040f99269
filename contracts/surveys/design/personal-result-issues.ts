/*
 * Tells which personal results are unfinished, one code for each pair of segment and locale. The
 * segments come from the default and the eligible rules, the locales from the content; each pair
 * is looked up among the templates.
 */
import { MAX_ISSUES } from '../../validation/collections.ts';
import { ownEntry } from '../../validation/constants.ts';
import { isBlank } from '../../validation/plain-text.ts';
import type { SurveyPersonalResultConfig } from './personal-result.ts';
import { eligibleSegments } from './qualification.ts';
import type { SurveyVersionContent } from './version-fields.ts';

type Template = SurveyPersonalResultConfig['templates'][number];

function isComplete(template: Template, locale: string): boolean {
  // An own entry only, so a locale named "constructor" finds no wording.
  const wording = ownEntry(template.wording, locale);
  if (!wording || template.question_ids.length === 0) return false;
  const { title, introduction, conclusion, disclaimer, missing_answer, materials } = wording;
  return (
    ![title, introduction, conclusion, disclaimer, missing_answer].some(isBlank) &&
    materials.length >= 2 &&
    materials.every((material) => !isBlank(material.title) && material.url !== '')
  );
}

/**
 * A code for each eligible segment and locale whose personal result is unfinished, if the content has such results.
 * Like the rules it stops at the 1,000th.
 */
export function surveyPersonalResultIssues(content: SurveyVersionContent): string[] {
  const templates = content.personal_result?.templates;
  // An empty list passes on and leaves every pair unfinished; only an absent one means that there
  // is nothing to finish.
  if (!templates) return [];
  const codes: string[] = [];
  for (const segment of eligibleSegments(content.default_segment, content.qualification)) {
    const template = templates.find((candidate) => candidate.segment === segment);
    for (const locale of content.locales) {
      if (!template || !isComplete(template, locale)) codes.push(`personal_result_required:${segment}:${locale}`);
      // Tested after each pair, so 601 segments in two locales stop at 1,000 codes, not 1,202.
      if (codes.length === MAX_ISSUES) return codes;
    }
  }
  return codes;
}
