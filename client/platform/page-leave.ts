/** A phone has no page to leave: its way back only puts the app out of sight. */
export function askBeforeLeavingPage(): () => void {
  return () => {};
}
