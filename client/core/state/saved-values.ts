import { device, type ValueStore } from '../device';

type Storage = 'values' | 'secrets';

/** Null when nothing is saved, undefined when the storage can't be read. */
export type SavedText = string | null | undefined;

export async function readValue(storage: Storage, key: string): Promise<SavedText> {
  try {
    return await device()[storage].getItem(key);
  } catch {
    return undefined;
  }
}

const lastWrites = new Map<string, Promise<void>>();

const write = (store: ValueStore, key: string, value: string | null) =>
  value === null ? store.removeItem(key) : store.setItem(key, value);

/**
 * Writes of one key follow each other, so that what was set last stays: without that, signing out could be undone by the
 * slower write of the sign-in. A failed write loses only the next start's value, so nobody hears of it.
 */
function inTurn(key: string, action: () => Promise<void>): Promise<void> {
  const before = lastWrites.get(key) ?? Promise.resolve();
  const done = before.then(action).catch(() => {});
  lastWrites.set(key, done);
  return done;
}

/** Saves a text, or removes it for null. */
export const saveValue = (storage: Storage, key: string, value: string | null): Promise<void> =>
  inTurn(key, () => write(device()[storage], key, value));

/**
 * Saves what `change` makes of the text that is there by then, for another page may have written it last. Undefined
 * leaves it.
 */
export const changeValue = (key: string, change: (saved: SavedText) => string | undefined): Promise<void> =>
  inTurn(key, async () => {
    const saved = await readValue('values', key);
    const next = change(saved);
    if (next !== undefined && next !== saved) await write(device().values, key, next);
  });
