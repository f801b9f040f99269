/** Escape leads back in browsers. An open sheet keeps the key for itself. Returns the release. */
export function onBackKey(handle: () => void): () => void {
  const follow = ({ key }: KeyboardEvent) => {
    if (key === 'Escape') handle();
  };
  window.addEventListener('keyup', follow);
  return () => window.removeEventListener('keyup', follow);
}
