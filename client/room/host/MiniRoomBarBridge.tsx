import { TAB_BAR_HEIGHT, useMeetStore } from '../../core/state/meet-store';
import { isConnected, type MediaRoom } from '../media-room';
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
  const { localParticipant } = room;
  const { isMicrophoneEnabled } = localParticipant;
  useRoomChanges(room);
  // Without a connection it would record for nobody, even for a while after the user has left.
  const canSwitch = isMicrophoneEnabled || isConnected(room);
  return (
    <MiniRoomBar
      {...props}
      earLang={earLang}
      stageStatus={stageStatus}
      isMicrophoneEnabled={isMicrophoneEnabled}
      tabBarHeight={TAB_BAR_HEIGHT}
      onToggleMic={() => canSwitch && localParticipant.setMicrophoneEnabled(!isMicrophoneEnabled).catch(() => {})}
    />
  );
}
