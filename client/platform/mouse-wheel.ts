/** Fingers move a row by themselves. */
export function turnWheelSideways(_row: unknown): () => void {
  return () => {};
}
