import { device, type ValueStore } from '../device';

type Storage = 'values' | 'secrets';

/** The saved text, null when there is none, undefined when the storage can't be read. */
export async function readValue(storage: Storage, key: string): Promise<string | null | undefined> {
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
 * Saves a text, or removes it for null. Writes of one key follow each other, so that what was set last stays: without
 * that, signing out could be undone by the slower write of the sign-in. A failed write loses only the next start's
 * value, so nobody hears of it.
 */
export function saveValue(storage: Storage, key: string, value: string | null): Promise<void> {
  const before = lastWrites.get(key) ?? Promise.resolve();
  const done = before.then(() => write(device()[storage], key, value)).catch(() => {});
  lastWrites.set(key, done);
  return done;
}
