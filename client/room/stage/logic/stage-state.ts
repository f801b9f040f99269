import type { WebinarLang } from '@tallora/contracts/base-calls/languages';
import type { HostWaitingLists } from '../../../core/service/meetings';
import type { Fields } from '../../../core/state/fields';
import type { ActiveRoom, StaffHost, StageStatus } from '../../../core/state/types';
import type { SlideChange } from '../../events/deck-packets';
import type { MediaRoom } from '../../media-room';
import type { LiveRoomState } from '../../session/room-session';
import type { StageApp } from './stage-app';

export type StageSheet = 'translation' | 'chat' | 'participants';
export type TranslationTab = 'ear' | 'cc' | 'audio';

/** What the stage remembers for as long as its room is open, minimised or not. */
export interface StageState {
  readonly sheet: StageSheet | null;
  /** The choice of the audio output may lie over another sheet. */
  readonly routesOpen: boolean;
  readonly translationTab: TranslationTab;
  readonly emojisOpen: boolean;
  readonly chatDraft: string;
  /** The connection is back, but may not carry a packet yet. */
  readonly justReconnected: boolean;
  /** The id of the newest message when the user last saw the chat. */
  readonly seenMessage: string | undefined;
  /** All of the room's sound, in percent. */
  readonly outputVolume: number;
  /** The speakers' own voices under interpretation, in percent. */
  readonly originalVolume: number;
  /** Whether the user wants to be seen when he goes on stage. */
  readonly stageCamera: boolean;
  /** An interpreter was asked for and may take a moment. */
  readonly interpreting: boolean;
  /** Whether somebody on stage has his hand up. A viewer's raised hand is his stage status. */
  readonly handUp: boolean;
  /** Null until the service has told who waits. */
  readonly waitingLists: HostWaitingLists | null;
  readonly slide: SlideChange;
  /** The language of somebody whom the user may want to have interpreted. */
  readonly promptLang: WebinarLang | null;
}

/** What the stage is given and can't change. */
export interface StageInputs {
  readonly session: ActiveRoom;
  readonly roomState: LiveRoomState;
}

/** What the parts of the stage's logic share. */
export interface StageContext {
  readonly room: MediaRoom;
  readonly app: StageApp;
  readonly state: Fields<StageState>;
  /** The newest inputs. */
  readonly read: () => StageInputs;
}

/** Whether the user's hand is up, as his button says and as everybody has to see it. */
export const isHandUp = (stageStatus: StageStatus, { handUp }: Pick<StageState, 'handUp'>): boolean =>
  stageStatus === 'on_stage' ? handUp : stageStatus === 'raised' || stageStatus === 'invited';

/** The token of a host who may admit, decline and lock here: others who hold the host's place have none. */
export function hostToken({ isHost, isDemo, kind }: ActiveRoom, staffHost: StaffHost | null): string | null {
  return (isHost && !isDemo && kind === 'meeting' && staffHost?.accessToken) || null;
}
