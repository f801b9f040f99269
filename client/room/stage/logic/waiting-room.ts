import type { HostWaitingLists, WaitingCommand } from '../../../core/service/meetings';
import { hostToken, type StageContext } from './stage-state';

export interface WaitingRoom {
  refreshWaitingLists(): Promise<void>;
  handleAdmitExternal(passId: string, admit: boolean): Promise<void>;
  handleAdmitInternal(userId: string, admit: boolean): Promise<void>;
  handleToggleWaitingRoom(enabled: boolean): Promise<void>;
  handleToggleLock(locked: boolean): Promise<void>;
}

/** What a host does about those who wait to be let in. Each command shows at once; the service's next answer corrects it. */
export function createWaitingRoom({ app, state, read }: StageContext): WaitingRoom {
  const commands = { begun: 0, answered: 0 };

  const address = () => {
    const { session } = read();
    const accessToken = hostToken(session, app.getMeetStore().staffHost);
    return accessToken && { code: session.codeOrSlug, accessToken };
  };

  async function refreshWaitingLists() {
    const meeting = address();
    if (!meeting) return;
    const answeredBefore = commands.answered;
    const waitingLists = await app.fetchExternalMeetingWaiting(meeting);
    // Lists that were asked for before the service had answered every command would bring back whoever was let in.
    if (waitingLists && commands.begun === answeredBefore) state.change({ waitingLists });
  }

  async function command(payload: WaitingCommand, changed: (lists: HostWaitingLists) => Partial<HostWaitingLists>) {
    const meeting = address();
    if (!meeting) return;
    commands.begun += 1;
    const { waitingLists } = state.get();
    if (waitingLists) state.change({ waitingLists: { ...waitingLists, ...changed(waitingLists) } });
    await app.mutateExternalMeetingWaiting({ ...meeting, payload });
    commands.answered += 1;
    await refreshWaitingLists();
  }

  return {
    refreshWaitingLists,
    handleAdmitExternal: (passId, admit) =>
      command({ op: 'admitExternal', passId, admit }, ({ externalWaiting }) => ({
        externalWaiting: externalWaiting.filter(({ id }) => id !== passId),
      })),
    handleAdmitInternal: (userId, admit) =>
      command({ op: 'admit', userId, admit }, ({ internalWaiting }) => ({
        internalWaiting: internalWaiting.filter((colleague) => colleague.userId !== userId),
      })),
    handleToggleWaitingRoom: (enabled) => command({ op: 'waiting', enabled }, () => ({ waitingRoom: enabled })),
    handleToggleLock: (enabled) => command({ op: 'lock', enabled }, () => ({ locked: enabled })),
  };
}
