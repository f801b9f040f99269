import { useEffect, useMemo, useRef } from 'react';
import type { MeetState } from '../../core/state/meet-store';
import {
  getMeetStore,
  mergeIncomingChatMessage,
  setStageStatus,
  subscribeMeetStore,
} from '../../core/state/meet-store';
import type { MediaRoom } from '../media-room';
import { createLiveRoomEvents, type LiveRoomInputs } from './live-room-events';

/** The rest comes from the meet store. */
type GivenByStage = Omit<LiveRoomInputs, keyof MeetState | 'setStageStatus' | 'mergeIncomingChatMessage'>;

/** Follows the room's events while the stage is mounted, minimised or not. */
export function useLiveRoomEvents(room: MediaRoom, inputs: GivenByStage): void {
  const newest = useRef(inputs);
  const events = useMemo(() => {
    const read = () => ({ ...getMeetStore(), ...newest.current, setStageStatus, mergeIncomingChatMessage });
    return createLiveRoomEvents(room, read);
  }, [room]);

  useEffect(() => {
    newest.current = inputs;
    events.update();
  });
  useEffect(() => events.start(), [events]);
  useEffect(() => subscribeMeetStore(events.update), [events]);
}
