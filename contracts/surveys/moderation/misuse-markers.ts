// Without imports, so that the interview protocol and the domain events can take these lists and nothing else.

/** The kinds of suspected misuse. What each one means is for the services and their models to say. */
export const surveyMisuseMarkers = ['m1', 'm2', 'm3', 'm4', 'm5', 'm5_advice', 'm6', 'm7', 'm8', 'm11', 'j1'] as const;

export const surveyMisuseVerdicts = ['confirmed', 'not_misuse', 'uncertain', 'low_quality'] as const;

/** What moderation does to the interview once it has a verdict. */
export const surveyMisuseActions = [
  'none',
  'redirect',
  'warning',
  'terminate',
  'repeat_audio',
  'review',
  'identity',
] as const;
