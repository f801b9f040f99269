import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

// One after the other: a browser can't release a lock that it is still granting, and would keep it for good.
let last: Promise<void> = Promise.resolve();

function enqueue(step: () => Promise<void>): void {
  last = last.then(step).catch(() => {});
}

export const keepAwake = (tag: string) => enqueue(() => activateKeepAwakeAsync(tag));

export const letSleep = (tag: string) => enqueue(() => deactivateKeepAwake(tag));
