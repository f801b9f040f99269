import type { JsonObject } from '../../validation/json-object.ts';
import { replaceTagPairs } from '../tag-pairs.ts';

// The fullest real answer has five levels and some 5,000 lists and objects. The JSON reader takes any number of them,
// and needs more than 100 ms for a megabyte of brackets, whether they stand in one nest or in many.
const MAX_DEPTH = 1000;
const MAX_LISTS_AND_OBJECTS = 50_000;

function isAbsurdlyNested(json: string): boolean {
  let opened = 0;
  let closed = 0;
  let isInText = false;
  for (let at = 0; at < json.length; at += 1) {
    const character = json[at];
    if (isInText) {
      if (character === '\\') at += 1;
      else if (character === '"') isInText = false;
    } else if (character === '"') isInText = true;
    else if (character === ']' || character === '}') closed += 1;
    else if (character === '[' || character === '{') {
      opened += 1;
      if (opened - closed > MAX_DEPTH || opened > MAX_LISTS_AND_OBJECTS) return true;
    }
  }
  return false;
}

/**
 * The JSON object in a language model's answer, whatever the model thought or wrote around it.
 * Throws `failureCode` when no braces enclose anything or what they enclose is absurdly nested,
 * and the JSON reader's error when it is no JSON.
 */
export function answerObject(answer: string, failureCode: string): JsonObject {
  const spoken = replaceTagPairs(answer, ['think'], { bare: true });
  const start = spoken.indexOf('{');
  const end = spoken.lastIndexOf('}');
  if (start < 0 || end < start) throw new Error(failureCode);
  const json = spoken.slice(start, end + 1);
  if (isAbsurdlyNested(json)) throw new Error(failureCode);
  return JSON.parse(json);
}
