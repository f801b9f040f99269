export const isAtComputer = (): boolean => false;

/** A phone's keyboard would cover half of the screen, so it waits until somebody wants to write. */
export function startTyping(_field: unknown): void {}

/** Phones tell a key only once. */
export const isHeldEnter = (_press: unknown): boolean => false;

/** On a phone's keyboard Enter is the only way to a new line. */
export function sendOnEnter(_press: unknown, _send: () => void): void {}

/** A phone's keyboard goes at Enter. */
export function typeBlankOnEnter(_press: unknown): void {}

/** Resolves when a field may be changed under somebody's hands. */
export const whenComposed = (): Promise<void> => Promise.resolve();

/** Nothing waits for that on phones. */
export function noteComposed(): void {}

/** A press leaves a phone's keyboard up. */
export function keepTyping(_press: unknown): void {}
