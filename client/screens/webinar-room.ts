import type { TextKey } from '../core/language/translate';
import {
  classifyJoinError,
  type JoinErrorCode,
  joinWebinarSession,
  type WebinarJoinRequest,
} from '../core/service/webinars';
import { setActiveRoom, setDisplayName } from '../core/state/meet-store';
import type { ProgramSession, SavedProgram } from '../core/state/types';

export const joinErrorTexts: Readonly<Record<JoinErrorCode, TextKey>> = {
  network: 'home.errorNetwork',
  ended: 'home.errorEnded',
  invalid_pass: 'home.errorInvalidPass',
  not_found: 'home.errorNotFound',
};

/** What the service asks of somebody who joins a programme's session. */
export const programSeat = (program: SavedProgram, session: ProgramSession) => ({
  seriesSlug: program.slug,
  webinarIdOrSlug: session.id || session.slug,
  passToken: program.passToken,
});

/** Joins a webinar or a programme's session and opens its room under that name; gives the reason when that fails. */
export async function openWebinarRoom(
  request: WebinarJoinRequest,
  app = { joinWebinarSession, setActiveRoom, setDisplayName },
): Promise<JoinErrorCode | null> {
  try {
    const room = await app.joinWebinarSession(request);
    app.setDisplayName(request.displayName);
    app.setActiveRoom(room, request.preferredLang);
    return null;
  } catch (error) {
    return classifyJoinError(error);
  }
}
