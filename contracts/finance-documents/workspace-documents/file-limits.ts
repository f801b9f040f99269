// What a file must keep to, whether it is stored here or written to the document provider.
import { fileName, trimmedText } from '../../validation/vocabulary.ts';

export const WORKSPACE_DOCUMENT_MAX_BYTES = 25 * 1024 * 1024;

const DELETE_CHARACTER = '\u007f';

/** A trimmed name that is no path and holds no control character of ASCII. */
export const documentFileName = (maxLength: number) =>
  fileName(trimmedText(1, maxLength)).refine((name) => !name.includes(DELETE_CHARACTER));
