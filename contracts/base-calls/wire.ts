// How messages from outside are read. No schema library here: the phone client reads its packets with this.
import { isJsonObject, type JsonObject } from '../validation/json-object.ts';

// Clients can't import from `validation/`.
export { isJsonObject, type JsonObject };

/** Spelt out, for a service compiles without the browser's `BufferSource`. */
export type Bytes = ArrayBuffer | ArrayBufferView;

/** The object that a message holds as JSON, or nothing: anybody in the room can send anything. */
export function readJsonObject(message: string | Bytes): JsonObject | null {
  try {
    const value: unknown = JSON.parse(typeof message === 'string' ? message : new TextDecoder().decode(message));
    return isJsonObject(value) ? value : null;
  } catch {
    return null;
  }
}

/** The first of the values that is text and not blank, trimmed; else the empty text. */
export function filledText(...values: unknown[]): string {
  for (const value of values) {
    const text = typeof value === 'string' ? value.trim() : '';
    if (text) return text;
  }
  return '';
}
