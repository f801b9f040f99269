/** Has `clean` go over each text that is copied or dragged out of the page, unless it comes from a text field. */
export function cleanCopiedText(clean: (text: string) => string): void {
  document.addEventListener('copy', (event) => {
    const text = markedText();
    const cleaned = clean(text);
    if (cleaned === text || isTextField(event.target)) return;
    event.preventDefault();
    event.clipboardData?.setData('text/plain', cleaned);
  });
  document.addEventListener('dragstart', ({ target, dataTransfer }) => {
    if (!dataTransfer || isTextField(target)) return;
    for (const type of ['text/plain', 'text/html']) {
      const text = dataTransfer.getData(type);
      if (text) dataTransfer.setData(type, clean(text));
    }
  });
}

const isTextField = (target: unknown) => target instanceof Element && target.matches('input, textarea');

/** Chrome 143: a selection's text also holds the words between that can't be marked, unless they are out of sight. */
function markedText(): string {
  const selection = getSelection();
  const unmarkable = [...document.querySelectorAll<HTMLElement>('*')].filter(
    // The only name that Safari knows, and all others know it too.
    (element) => selection?.containsNode(element, true) && getComputedStyle(element).webkitUserSelect === 'none',
  );
  for (const { style } of unmarkable) style.visibility = 'hidden';
  const text = String(selection);
  for (const { style } of unmarkable) style.visibility = '';
  return text;
}
