// What rules and functions ask of a text, and do to it, whatever it is about.

/** Whether a text is empty or white space only. */
export const isBlank = (text: string) => text.trim() === '';

/** A text without white space around it and with one blank for every run inside. */
export const collapseWhiteSpace = (text: string) => text.trim().replace(/\s+/g, ' ');

/** A text as it is compared: white space collapsed, in lower case. */
export const comparableText = (text: string) => collapseWhiteSpace(text).toLowerCase();

/** The length of a text in which an emoji is one character. All bounds of the vocabulary count it as two. */
export const countCodePoints = (text: string) => [...text].length;
