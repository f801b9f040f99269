/*
 * Reads the saved programme and display name from the meet store, joins the session through the
 * webinar room's opener and turns its error code into a text key. Null comes back both when the
 * room opened and when no programme is saved.
 */
import { filledText } from '@tallora/contracts/base-calls/wire';
import type { TextKey } from '../../core/language/translate';
import { getMeetStore, type MeetState } from '../../core/state/meet-store';
import type { ProgramSession } from '../../core/state/types';
import { joinErrorTexts, openWebinarRoom, programSeat } from '../webinar-room';

/**
 * The override must follow the spread, or the shared not_found text would win.
 */
const errorTexts = { ...joinErrorTexts, not_found: 'schedule.connectionRetryError' } as const;

interface App {
  store(): Pick<MeetState, 'savedProgram' | 'displayName'>;
  openWebinarRoom: typeof openWebinarRoom;
}

/** Opens the room of a live session of the saved programme; gives the reason when that fails. */
export async function openSessionRoom(
  session: ProgramSession,
  preferredLang: string,
  app: App = { store: getMeetStore, openWebinarRoom },
): Promise<TextKey | null> {
  const { savedProgram, displayName } = app.store();
  const name = filledText(displayName);
  if (!savedProgram) return null;
  if (!name) return 'home.errorEmptyName';
  const error = await app.openWebinarRoom({
    ...programSeat(savedProgram, session),
    displayName: name,
    preferredLang,
  });
  // A null error passes through `&&` as null, so a lookup happens just for real codes.
  return error && errorTexts[error];
}
