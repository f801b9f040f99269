/*
 * Ties one redraw callback to a list of room events; it passes on no data, so a component has to
 * read the room itself when it draws.
 */
import { RoomEvent } from 'livekit-client';
import { useEffect, useReducer } from 'react';
import { followRoom, type MediaRoom } from './media-room';

/** Draws a component again when the people in the room, their devices or who speaks have changed. */
export function useRoomChanges(room: MediaRoom): void {
  // Nobody reads the count. It only differs after each event, which makes React draw again
  // although `room` is still the same object.
  const [, countChange] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    const redraw = () => countChange();
    return followRoom(room, {
      [RoomEvent.ConnectionStateChanged]: redraw,
      [RoomEvent.ParticipantConnected]: redraw,
      [RoomEvent.ParticipantDisconnected]: redraw,
      [RoomEvent.ParticipantNameChanged]: redraw,
      [RoomEvent.ParticipantMetadataChanged]: redraw,
      [RoomEvent.ActiveSpeakersChanged]: redraw,
      [RoomEvent.TrackPublished]: redraw,
      [RoomEvent.TrackUnpublished]: redraw,
      [RoomEvent.TrackMuted]: redraw,
      [RoomEvent.TrackUnmuted]: redraw,
      [RoomEvent.LocalTrackPublished]: redraw,
      [RoomEvent.LocalTrackUnpublished]: redraw,
      ownDeviceSwitched: redraw,
    });
  }, [room]);
}
