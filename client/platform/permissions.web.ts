export { requestCamera, requestMicrophone } from './permissions.ts';

/**
 * Waits for an answer only while somebody looks at the page. On any other, browsers put the question off until he comes
 * back, and some do so even if all is allowed.
 */
export async function whileLookedAt(answer: Promise<unknown>): Promise<void> {
  if (!document.hasFocus()) return;
  // The question itself takes the focus away, so from here on only a hidden page tells that he has gone.
  const hidden = new Promise((resolve) => document.addEventListener('visibilitychange', resolve, { once: true }));
  await Promise.race([answer, hidden]);
}
