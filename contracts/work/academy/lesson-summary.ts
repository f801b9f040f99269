// A lesson's summary has one bound, whether it is stored, stands in a course document or is suggested by the authoring.

export const MAX_SUMMARY_LENGTH = 200;
export const SUMMARY_TOO_LONG = `Summary over ${MAX_SUMMARY_LENGTH}`;
