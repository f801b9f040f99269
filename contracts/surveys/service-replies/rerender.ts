// A reply names the brand, the number of questions and the minutes, so it goes stale when one of them is edited.
import type { SurveyVersionContent } from '../design/version-fields.ts';
import { type SurveyServiceReplies, type SurveyServiceWording, surveyServiceClipTargets } from './replies.ts';
import { LOCALIZED_COUNTS, surveyServiceText } from './reply-text.ts';

const MINUTES_WITHOUT_ESTIMATE = 10;

/** The text that a template must have in a content, or null where it can't be rendered. */
export function renderedReply(
  template: string,
  locale: string,
  { brand, count_renderer }: SurveyServiceReplies,
  { questions, participant }: SurveyVersionContent,
): string | null {
  const minutes = participant?.estimated_minutes ?? MINUTES_WITHOUT_ESTIMATE;
  try {
    return surveyServiceText(template, brand, questions.length, minutes, locale, count_renderer);
  } catch {
    return null;
  }
}

/** A clip speaks the old text, so it goes with it. */
const withText = (reply: SurveyServiceWording, text: string): SurveyServiceWording =>
  text === reply.text ? reply : { ...reply, text, clip_path: null, clip_verified_at: null, clip_text_hash: null };

/** The content with every service reply rendered anew. A template that can't be rendered becomes the text as it is. */
export function renderSurveyServiceReplies(content: SurveyVersionContent): SurveyVersionContent {
  const replies = content.service_replies;
  if (!replies) return content;

  const wording = Object.entries(replies.wording).map(([locale, stored]) => {
    const fresh = { ...stored };
    for (const target of surveyServiceClipTargets) {
      const { template } = stored[target];
      fresh[target] = withText(stored[target], renderedReply(template, locale, replies, content) ?? template);
    }
    return [locale, fresh] as const;
  });
  return { ...content, service_replies: { ...replies, wording: Object.fromEntries(wording) } };
}

/**
 * The content with its replies counting in each locale's own words. Validate it before storing it:
 * a locale without count words ("sr-Latn", "en-DE") comes back with bare templates for texts, and without their clips.
 */
export function upgradeSurveyServiceCounts(content: SurveyVersionContent): SurveyVersionContent {
  if (!content.service_replies) return content;
  return renderSurveyServiceReplies({
    ...content,
    service_replies: { ...content.service_replies, count_renderer: LOCALIZED_COUNTS },
  });
}
