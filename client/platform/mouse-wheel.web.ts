/** Lets a mouse's wheel, which only knows up and down, move a row until that is at its end. Returns the release. */
export function turnWheelSideways(row: unknown): () => void {
  if (!(row instanceof HTMLElement)) return () => {};
  const move = (event: WheelEvent) => {
    if (event.ctrlKey || Math.abs(event.deltaX) >= Math.abs(event.deltaY)) return;
    const before = row.scrollLeft;
    row.scrollLeft += event.deltaY;
    if (row.scrollLeft !== before) event.preventDefault();
  };
  row.addEventListener('wheel', move, { passive: false });
  return () => row.removeEventListener('wheel', move);
}
