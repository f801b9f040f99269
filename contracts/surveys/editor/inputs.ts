/*
 * Checks what the survey editor sends to create, save, launch and recruit for a survey. The two
 * ways of saving share their identifying fields but differ in strictness: one takes only content
 * that passes the rules between fields, the other takes a draft. The schemas do not compare the
 * ids in a request with each other, so whether a version or wave belongs to the named study has to
 * be settled by the handler.
 */
import * as z from 'zod';
import { zId, zLocalized } from '../../base-calls/base-types.ts';
import { flag, text, trimmedText } from '../../validation/vocabulary.ts';
import { zSurveyStudy } from '../design/study.ts';
import { zSurveyVersionContent } from '../design/version-content.ts';
import { zSurveyEditorDraft } from './draft.ts';

export const zSurveyCreate = z.object({ title: zLocalized });
export type SurveyCreate = z.infer<typeof zSurveyCreate>;

export const zSurveyCopy = z.object({ study_id: zId });
export type SurveyCopy = z.infer<typeof zSurveyCopy>;

/**
 * The fields are picked from the study's schema, so a change to their bounds there also changes
 * what this input accepts.
 */
export const zSurveyStudyUpdate = zSurveyStudy.pick({
  id: true,
  updated_at: true,
  title: true,
  product_scope: true,
  research_type: true,
  status: true,
});
export type SurveyStudyUpdate = z.infer<typeof zSurveyStudyUpdate>;

/**
 * Null must be sent explicitly where there is no version or update time; leaving the key out
 * fails.
 */
const savedVersionFields = {
  questionnaire_id: zId,
  version_id: zId.nullable(),
  /** The version's update time as the client read it. */
  updated_at: text().nullable(),
};

/** Saves finished content, which must pass every rule. */
export const zSurveySaveVersion = z.object({
  ...savedVersionFields,
  content: zSurveyVersionContent,
});
export type SurveySaveVersion = z.infer<typeof zSurveySaveVersion>;

/** Saves a draft. */
export const zSurveyEditorSave = z.object({
  study_id: zId,
  ...savedVersionFields,
  title: zLocalized.optional(),
  content: zSurveyEditorDraft,
});
export type SurveyEditorSave = z.infer<typeof zSurveyEditorSave>;

export const zSurveySelfTest = z.object({ study_id: zId, version_id: zId });
export type SurveySelfTest = z.infer<typeof zSurveySelfTest>;

/**
 * The bounds equal those of `voice` in `zSurveySettingsSave`; change both together.
 */
export const zSurveyVoiceChoice = z.object({ study_id: zId, voice: trimmedText(1, 200) });
export type SurveyVoiceChoice = z.infer<typeof zSurveyVoiceChoice>;

export const zSurveyLaunch = z.object({
  study_id: zId,
  version_id: zId,
  /** The version's update time as the client read it. */
  updated_at: text(),
});
export type SurveyLaunch = z.infer<typeof zSurveyLaunch>;

export const zSurveyOpenWave = z.object({ study_id: zId, version_id: zId, wave_id: zId });
export type SurveyOpenWave = z.infer<typeof zSurveyOpenWave>;

export const zSurveyAddSource = z.object({
  study_id: zId,
  /** The id of a `zSurveyChannelOption`. */
  channel_id: zId,
  campaign: trimmedText(0, 100).optional(),
});
export type SurveyAddSource = z.infer<typeof zSurveyAddSource>;

/**
 * The flag gives the wanted state and is no toggle, so sending the same request twice asks for the
 * same result.
 */
export const zSurveySourceClosed = z.object({ source_id: zId, closed: flag });
export type SurveySourceClosed = z.infer<typeof zSurveySourceClosed>;

/** Switches the recruitment of respondents on or off. */
export const zSurveyRecruitment = z.object({ study_id: zId, enabled: flag });
export type SurveyRecruitment = z.infer<typeof zSurveyRecruitment>;

export const zSurveyArchive = z.object({ study_id: zId, archived: flag, force: flag.optional() });
export type SurveyArchive = z.infer<typeof zSurveyArchive>;
