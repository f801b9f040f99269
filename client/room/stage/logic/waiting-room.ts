import { type AccessRenewal, callWithAccess } from '../../../core/service/access-renewal';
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
  /** Without the commands that the service hasn't taken. */
  let listsOfService: HostWaitingLists | null = null;
  /** The access that was renewed last, until the service has taken the new one. */
  let renewedAccess: string | null = null;

  const address = () => {
    const { session } = read();
    const accessToken = hostToken(session, app.getMeetStore().staffHost);
    return accessToken && { code: session.codeOrSlug, accessToken };
  };

  async function renewAccess(expired: string): Promise<AccessRenewal> {
    // New access starts the poll anew, which would never end where the service refuses that too.
    if (renewedAccess !== null && renewedAccess !== expired) return { status: 'refused' };
    renewedAccess = expired;
    const access = await app.renewHostAccess(expired);
    // The service may prolong the same access, which then counts as new.
    if (access.status === 'granted' && access.host.accessToken === expired) renewedAccess = '';
    return access;
  }

  /** Who waits, or waited when the service last told a host whom it now refuses. */
  async function askWhoWaits(meeting: { code: string; accessToken: string }): Promise<HostWaitingLists | null> {
    const answer = await app.fetchExternalMeetingWaiting(meeting);
    if (answer.status === 'listed') {
      renewedAccess = null;
      return answer.lists;
    }
    if (answer.status !== 'unauthorized') return null;
    const access = await renewAccess(meeting.accessToken);
    return access.status === 'refused' ? listsOfService : null;
  }

  async function refreshWaitingLists() {
    const meeting = address();
    if (!meeting) return;
    const answeredBefore = commands.answered;
    const waitingLists = await askWhoWaits(meeting);
    // Lists that were asked for before the service had answered every command would bring back whoever was let in.
    if (!waitingLists || commands.begun !== answeredBefore) return;
    listsOfService = waitingLists;
    state.change({ waitingLists });
  }

  async function command(payload: WaitingCommand, changed: (lists: HostWaitingLists) => Partial<HostWaitingLists>) {
    const meeting = address();
    if (!meeting) return;
    commands.begun += 1;
    const { waitingLists } = state.get();
    if (waitingLists) state.change({ waitingLists: { ...waitingLists, ...changed(waitingLists) } });
    await callWithAccess(renewAccess, meeting.accessToken, (accessToken) =>
      app.mutateExternalMeetingWaiting({ ...meeting, accessToken, payload }),
    );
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
