import type { submitStepCheckin } from '../../core/service/programmes';
import type { MeetState, recordStepCheckin } from '../../core/state/meet-store';
import { createObservable } from '../../core/state/observable';

/** What the card of the shown session's action step holds beside the saved check-in. */
export interface CheckinState {
  readonly sessionId: string | null;
  readonly note: string;
  /** The note of a finished step is being changed. */
  readonly isEditing: boolean;
  /** One check-in is sent at a time, whichever session is shown. */
  readonly isSaving: boolean;
  /** The service didn't take the last one, which is kept on the phone. */
  readonly hasFailed: boolean;
}

export interface CheckinTools {
  store(): Pick<MeetState, 'savedProgram' | 'checkins'>;
  submitStepCheckin: typeof submitStepCheckin;
  recordStepCheckin: typeof recordStepCheckin;
}

const untouched = { note: '', isEditing: false, hasFailed: false };

export function createCheckin({ store, submitStepCheckin, recordStepCheckin }: CheckinTools) {
  const { get, set, subscribe } = createObservable<CheckinState>({ sessionId: null, isSaving: false, ...untouched });
  const change = (fields: Partial<CheckinState>) => set({ ...get(), ...fields });

  return {
    get,
    subscribe,
    show(sessionId: string | null) {
      if (sessionId !== get().sessionId) change({ sessionId, ...untouched });
    },
    /** The field wraps, but a note is one line: what is pasted keeps no breaks. */
    write: (note: string) => change({ note: note.replace(/\s*[\r\n]\s*/g, ' ') }),
    edit: (savedNote: string) => change({ note: savedNote, isEditing: true, hasFailed: false }),
    cancelEdit: () => change({ isEditing: false, hasFailed: false }),

    /** Checks in, sends again what only the phone has, or saves a changed note. */
    async handleCheckin(): Promise<void> {
      const { savedProgram, checkins } = store();
      const { sessionId, isSaving, isEditing, note: typed } = get();
      if (!savedProgram || sessionId === null || isSaving) return;
      const saved = checkins[sessionId];
      const note = saved?.syncStatus === 'pending' && !isEditing ? saved.note : typed.trim();
      change({ isSaving: true, hasFailed: false });
      const { slug, passToken, isDemo } = savedProgram;
      const isSent =
        isDemo || (await submitStepCheckin({ slug, webinarId: sessionId, passToken, note }).catch(() => false));
      await recordStepCheckin(sessionId, note, isSent ? 'synced' : 'pending');
      change({ isSaving: false });
      // Another session may be shown by now.
      if (get().sessionId === sessionId) change(isSent ? { isEditing: false } : { hasFailed: true });
    },
  };
}
