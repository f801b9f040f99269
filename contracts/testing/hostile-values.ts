// Values that have the shape a schema asks for and contents that nobody expects. They break bounds and patterns
// only, so the rules around them still run, and must cope.
import * as z from 'zod';
import { at, hash, id } from './samples.ts';

const texts = [
  ...['', ' ', 'a', 'constructor', '__proto__', 'toString', '\ud83d', '\n', '$&', '-1', 'en'],
  ...['2024-13-45', '2024-02-30', '0000-00-00', '9999-12-31', '2024-01-01T00:00:00+99:99', '2024-13', at],
  ...['https://', 'https://[', 'javascript:alert(1)', 'https://a.example/b', '@', id, hash],
];
const numbers = [0, 1, -1, 0.5, 2, 1000, 2 ** 53, 1e308, -1e308];
const deeplyNested: unknown = JSON.parse(`${'['.repeat(50_000)}${']'.repeat(50_000)}`);
const anyValues = [null, 'constructor', 1, [], {}, { toString: 1, valueOf: 1 }, deeplyNested];

/** Texts of a megabyte, on which a careless pattern runs out of stack or takes minutes. */
export const hugeTexts = [
  ...['a', '1', ' ', '@', 'a.', 'a-', '/', '<', 'я'].map((piece) => `${piece.repeat(1e6 / piece.length)}\u2603`),
  `https://${Array.from({ length: 300_000 }, (_, place) => String.fromCharCode(0x4e00 + (place % 20_000))).join('')}`,
];

type Pick = <Choice>(choices: readonly Choice[]) => Choice;

const defOf = (schema: z.core.$ZodType) => (schema as z.core.$ZodTypes)._zod.def;

/** The schemas directly inside a schema. */
function partsOf(schema: z.core.$ZodType): z.core.$ZodType[] {
  const def = defOf(schema);
  if (def.type === 'object') return Object.values(def.shape);
  if (def.type === 'lazy') return [(schema as z.core.$ZodLazy)._zod.innerType];
  const { checks: _, ...parts } = def;
  return Object.values(parts)
    .flat()
    .filter((part) => part instanceof z.ZodType);
}

/** Every schema that the given ones are made of, each once. */
export function schemasWithin(schemas: Iterable<z.core.$ZodType>): Set<z.core.$ZodType> {
  const found = new Set(schemas);
  for (const schema of found) for (const part of partsOf(schema)) found.add(part);
  return found;
}

function shapedLike(schema: z.core.$ZodType, pick: Pick, pickText: () => string, depth: number): unknown {
  const inner = (part: z.core.$ZodType) => shapedLike(part, pick, pickText, depth + 1);
  const some = <Entry>(make: () => Entry) => Array.from({ length: depth > 8 ? 0 : pick([0, 1, 2]) }, make);
  const def = defOf(schema);
  switch (def.type) {
    case 'string':
      return pickText();
    case 'number':
      return pick(numbers);
    case 'boolean':
      return pick([true, false]);
    case 'null':
      return null;
    case 'enum':
      return pick(Object.values(def.entries));
    case 'literal':
      return pick(def.values);
    case 'object':
      return Object.fromEntries(Object.entries(def.shape).map(([name, field]) => [name, inner(field)]));
    case 'array':
      return some(() => inner(def.element));
    case 'tuple':
      return def.items.map(inner);
    case 'record':
      return Object.fromEntries(some(() => [inner(def.keyType), inner(def.valueType)]));
    case 'union':
      return inner(pick(def.options));
    case 'intersection':
      return Object.assign({}, inner(def.left), inner(def.right));
    case 'pipe':
      return inner(defOf(def.in).type === 'transform' ? def.out : def.in);
    case 'nullable':
      return pick([true, true, false]) ? inner(def.innerType) : null;
    case 'optional':
    case 'default':
    case 'prefault':
      return pick([true, true, false]) ? inner(def.innerType) : undefined;
    default: {
      const [wrapped] = partsOf(schema);
      return wrapped ? inner(wrapped) : pick(anyValues);
    }
  }
}

/** One value for each hostile text in all places, then mixtures. The same ones in every run. */
export function hostileValues(schema: z.core.$ZodType): unknown[] {
  let seed = 1;
  const pick: Pick = (choices) => {
    seed = (seed * 48_271) % 2_147_483_647;
    return choices[seed % choices.length] as (typeof choices)[number];
  };
  const alike = [...texts, 'a'.repeat(50_000)].map((text) => shapedLike(schema, pick, () => text, 0));
  return [...alike, ...texts.map(() => shapedLike(schema, pick, () => pick(texts), 0))];
}
