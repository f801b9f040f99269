/** How far a personal result or a resume link has come. "dispatching" ends in one of the next three. */
export const surveyPersonalDeliveryStates = [
  'pending',
  'leased',
  'dispatching',
  'accepted',
  'rejected',
  'unknown',
  'test_skipped',
  'cancelled',
] as const;
