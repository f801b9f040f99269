import type { submitStepCheckin } from '../../core/service/programmes';
import { createFields } from '../../core/state/fields';
import type { MeetState, recordStepCheckin } from '../../core/state/meet-store';
import type { SavedProgram, StepCheckin } from '../../core/state/types';

/** What the card of the shown session's action step holds beside the saved check-in. */
export interface CheckinState {
  readonly sessionId: string | null;
  /** What was written and isn't saved yet. Null while the field shows the saved note, whichever tab saved it. */
  readonly note: string | null;
  /** The note of a finished step is being changed. */
  readonly isEditing: boolean;
  /** The one that is being sent, whichever session is shown. Until the answer its session looks as before. */
  readonly saving: { readonly sessionId: string; readonly before: StepCheckin | undefined } | null;
  /** The service didn't take the last one, which is kept on the phone. */
  readonly hasFailed: boolean;
}

export interface CheckinTools {
  store(): Pick<MeetState, 'savedProgram' | 'checkins'>;
  submitStepCheckin: typeof submitStepCheckin;
  recordStepCheckin: typeof recordStepCheckin;
}

const untouched = { note: null, isEditing: false, hasFailed: false };

export function createCheckin({ store, submitStepCheckin, recordStepCheckin }: CheckinTools) {
  const { get, subscribe, change } = createFields<CheckinState>({ sessionId: null, saving: null, ...untouched });

  /** Sends the saved note. False when the service doesn't take it, which leaves it pending. */
  async function send(program: SavedProgram, sessionId: string): Promise<boolean> {
    const newestNote = () => store().checkins[sessionId]?.note ?? '';
    const { slug, passToken, isDemo } = program;
    const note = newestNote();
    const request = { slug, webinarId: sessionId, passToken, note };
    if (!isDemo && !(await submitStepCheckin(request).catch(() => false))) return false;
    if (newestNote() === note) await recordStepCheckin(sessionId, note, 'synced');
    // Asked again, for what another tab has saved may only come to light with the recording.
    if (newestNote() === note) return true;
    // Nobody knows which of the two notes the service got last.
    await recordStepCheckin(sessionId, newestNote(), 'pending');
    return send(program, sessionId);
  }

  return {
    get,
    subscribe,
    show(sessionId: string | null) {
      if (sessionId !== get().sessionId) change({ sessionId, ...untouched });
    },
    write(typed: string) {
      // The field wraps, but a note is one line: what is pasted keeps no breaks.
      const note = typed.replace(/\s*[\r\n]\s*/g, (_break, place) => (place > 0 ? ' ' : ''));
      const saved = store().checkins[get().sessionId ?? ''];
      change({ note: note || (saved ? note : null) });
    },
    edit: () => change({ isEditing: true, hasFailed: false }),
    cancelEdit: () => change(untouched),

    /** Checks in, sends again what only the phone has, or saves a changed note. */
    async handleCheckin(): Promise<void> {
      const { savedProgram, checkins } = store();
      const { sessionId, saving, note } = get();
      if (!savedProgram || sessionId === null || saving) return;
      const before = checkins[sessionId];
      change({ saving: { sessionId, before }, hasFailed: false });
      // Saved first, for the app may be closed before the answer.
      if (note !== null || before?.syncStatus !== 'pending') {
        await recordStepCheckin(sessionId, (note ?? before?.note ?? '').trim(), 'pending');
      }
      const isSent = await send(savedProgram, sessionId);
      // Another session may be shown by now.
      const isShown = get().sessionId === sessionId;
      change({ saving: null, ...(isShown && (isSent ? untouched : { note: null, hasFailed: true })) });
    },
  };
}
