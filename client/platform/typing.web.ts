import { DOUBLE_PRESS_MS } from './double-press-time';

/** No browser tells whether there is a keyboard, but nearly every mouse has one beside it. */
export const isAtComputer = (): boolean => matchMedia('(pointer: fine)').matches;

/** Puts the cursor into a text field, behind what is written there. Only at a computer. */
export function startTyping(field: unknown): void {
  if (!(field instanceof HTMLElement) || field === document.activeElement || !isAtComputer()) return;
  // A sheet that opens first has to note where the focus was.
  setTimeout(() => {
    field.focus();
    if (field instanceof HTMLTextAreaElement) field.setSelectionRange(field.value.length, field.value.length);
  });
}

/** What Enter went down on, for as long as it is held. A button's stays for the second half of a double press. */
let enterDownOn: EventTarget | null = null;
let pause: ReturnType<typeof setTimeout>;

function noteRelease() {
  enterDownOn = null;
}

window.addEventListener(
  'keydown',
  ({ key, target }) => {
    clearTimeout(pause);
    if (key === 'Enter') enterDownOn ??= target;
    else noteRelease();
  },
  { capture: true },
);
// Of any key: pressed with Command, a Mac tells only of Command's release.
window.addEventListener(
  'keyup',
  () => {
    if (enterDownOn instanceof HTMLButtonElement) pause = setTimeout(noteRelease, DOUBLE_PRESS_MS);
    else noteRelease();
  },
  { capture: true },
);
// Another window gets the release.
window.addEventListener('blur', noteRelease);

/**
 * Whether an Enter belongs to a press that began elsewhere, often on the button that opened the field: it is still held,
 * which doesn't always come as a repetition, or the second half of a double press.
 */
export const isHeldEnter = (press: unknown): boolean =>
  press instanceof KeyboardEvent &&
  press.key === 'Enter' &&
  // A phone's keyboard may go before it tells that the key is up.
  isAtComputer() &&
  (press.repeat || press.target !== enterDownOn);

const isEnterAtComputer = (press: unknown): press is KeyboardEvent =>
  press instanceof KeyboardEvent &&
  press.key === 'Enter' &&
  isAtComputer() &&
  // Then it ends a composition, which Safari tells only by the code.
  !press.isComposing &&
  press.keyCode !== 229;

/** For the keys of a text field with several lines: at a computer Enter sends, and with Shift it begins a line. */
export function sendOnEnter(press: unknown, send: () => void): void {
  if (!isEnterAtComputer(press) || press.shiftKey) return;
  press.preventDefault();
  if (!isHeldEnter(press)) send();
}

/** For the keys of a text field that wraps one line: at a computer Enter types a blank, unless the text would begin with it. */
export function typeBlankOnEnter(press: unknown): void {
  if (!isEnterAtComputer(press)) return;
  press.preventDefault();
  const { target } = press;
  if (isHeldEnter(press) || !(target instanceof HTMLTextAreaElement) || target.selectionStart === 0) return;
  // A new value would take the cursor to its end.
  document.execCommand('insertText', false, ' ');
}

let composition = Promise.resolve();
let endComposition: (() => void) | undefined;
window.addEventListener('compositionstart', () => {
  composition = new Promise((resolve) => {
    endComposition = resolve;
  });
});

/** Also for whoever empties a field: that ends a composition, but without a word. */
export function noteComposed(): void {
  endComposition?.();
  endComposition = undefined;
}

// A field that is taken away ends it without a word, but then the focus goes elsewhere.
for (const end of ['compositionend', 'focusin']) window.addEventListener(end, noteComposed);

/** Resolves when a field may be changed under somebody's hands: what he is just composing would stand there twice. */
export const whenComposed = (): Promise<void> => composition;

/** For a press that sends what is typed: a phone's browser would put its keyboard away if that took the focus. */
export function keepTyping(press: { preventDefault(): void }): void {
  // On iPhones a field that is emptied within a composition takes no more letters, unless it has lost the focus first.
  if (!endComposition || !CSS.supports('-webkit-touch-callout', 'none')) press.preventDefault();
}
