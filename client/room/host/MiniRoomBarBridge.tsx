/*
 * Joins a live room and the meet store to the small bar: the store's values come in through
 * selectors, and a press of the microphone button goes back to the room.
 */
import { TAB_BAR_HEIGHT, useMeetStore } from '../../core/state/meet-store';
import type { MediaRoom } from '../media-room';
import { isMicrophoneOn, toggleMicrophone } from '../session/own-devices';
import { useRoomChanges } from '../use-room-changes';
import { MiniRoomBar, type MiniRoomBarProps } from './MiniRoomBar';

type MiniRoomBarBridgeProps = Pick<
  MiniRoomBarProps,
  'session' | 'roomState' | 'elapsedSec' | 'onExpand' | 'onLeave'
> & { room: MediaRoom };

/** Gives the bar what it shows of the room and of the store. */
export function MiniRoomBarBridge({ room, ...props }: MiniRoomBarBridgeProps) {
  const earLang = useMeetStore((state) => state.earLang);
  const stageStatus = useMeetStore((state) => state.stageStatus);
  // isMicrophoneOn below is a plain read at render time and subscribes to nothing itself.
  useRoomChanges(room);
  return (
    <MiniRoomBar
      {...props}
      earLang={earLang}
      stageStatus={stageStatus}
      isMicrophoneEnabled={isMicrophoneOn(room)}
      tabBarHeight={TAB_BAR_HEIGHT}
      onToggleMic={() => toggleMicrophone(room)}
    />
  );
}
