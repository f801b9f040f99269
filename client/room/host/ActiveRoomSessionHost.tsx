import { router } from 'expo-router';
import { Room } from 'livekit-client';
import { useEffect, useState } from 'react';
import { Keyboard, Platform, StyleSheet, View } from 'react-native';
import { getMeetLocale } from '../../core/language/ui-language';
import { toggleExternalMeetingCaptions } from '../../core/service/meetings';
import {
  getMeetStore,
  setActiveRoom,
  setRoomMinimized,
  subscribeMeetStore,
  useMeetStore,
} from '../../core/state/meet-store';
import { useObservable } from '../../core/state/observable';
import type { ActiveRoom } from '../../core/state/types';
import { studio } from '../../core/theme';
import { callDevice } from '../../platform/call-device';
import { bringCameraBack } from '../../platform/camera-return';
import { askBeforeLeavingPage } from '../../platform/page-leave';
import { playRemoteAudio } from '../../platform/remote-audio';
import { keepDevicesRunning } from '../../platform/running-devices';
import { followMeetingCaptions } from '../session/meeting-captions';
import { MEET_ROOM_OPTIONS } from '../session/room-options';
import { createRoomSession } from '../session/room-session';
import { leaveTakenPlace } from '../session/taken-place';
import { LiveRoomStage } from '../stage/LiveRoomStage';
import { MiniRoomBarBridge } from './MiniRoomBarBridge';

const store = { get: getMeetStore, subscribe: subscribeMeetStore };
const minimize = () => setRoomMinimized(true);
const expand = () => setRoomMinimized(false);

/** Holds the connection to one room. A minimised stage is only hidden, so that everything on it goes on. */
export function ActiveRoomSessionHost({ session }: { session: ActiveRoom }) {
  const minimized = useMeetStore(({ roomMinimized }) => roomMinimized);
  const [room] = useState(() => new Room(MEET_ROOM_OPTIONS));
  const [roomSession] = useState(() =>
    createRoomSession({
      session,
      room,
      device: callDevice,
      store,
      closeRoom: () => setActiveRoom(null, getMeetLocale()),
      // expo-router 57.0: from a tab that has replaced another, Android's Back leads out of the app.
      openOutcomes: () => (Platform.OS === 'web' ? router.replace : router.navigate)('/outcomes'),
    }),
  );
  const { roomState, elapsedSec } = useObservable(roomSession.state);

  useEffect(() => {
    // A field of the screen below keeps its keyboard, which would cover the controls.
    if (!minimized) Keyboard.dismiss();
  }, [minimized]);
  // Before the room connects, and so before the media client listens for the same event.
  useEffect(askBeforeLeavingPage, []);
  useEffect(() => playRemoteAudio(room), [room]);
  useEffect(() => bringCameraBack(room), [room]);
  useEffect(() => keepDevicesRunning(room), [room]);
  useEffect(() => leaveTakenPlace(room), [room]);
  useEffect(() => roomSession.start(), [roomSession]);
  useEffect(() => {
    return followMeetingCaptions({
      session,
      room,
      sessionState: roomSession.state,
      store,
      toggleCaptions: toggleExternalMeetingCaptions,
    });
  }, [session, room, roomSession]);

  return (
    <>
      <View style={[styles.layer, minimized && styles.hidden]}>
        <LiveRoomStage
          session={session}
          room={room}
          roomState={roomState}
          elapsedSec={elapsedSec}
          minimized={minimized}
          onMinimize={minimize}
          onLeave={roomSession.leave}
          onRetry={roomSession.retry}
          onFinishEnded={roomSession.finishEnded}
          onRemoteEnded={roomSession.remoteEnded}
        />
      </View>
      {minimized && (
        <MiniRoomBarBridge
          session={session}
          room={room}
          roomState={roomState}
          elapsedSec={elapsedSec}
          onExpand={expand}
          onLeave={roomSession.leave}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 50, backgroundColor: studio.canvas },
  hidden: { display: 'none' },
});
