/** Has the browser ask before Back, a reload or a closed tab takes the page away. Returns the release. */
export function askBeforeLeavingPage(): () => void {
  const ask = (event: BeforeUnloadEvent) => {
    event.preventDefault();
    // For Chrome and Edge before 119.
    event.returnValue = true;
    // livekit-client 2.23: it would hang up now, whatever the answer. It still does when the page really goes.
    event.stopImmediatePropagation();
  };
  window.addEventListener('beforeunload', ask, { capture: true });
  return () => window.removeEventListener('beforeunload', ask, { capture: true });
}
