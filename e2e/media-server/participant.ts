// What a test page holds: one participant of a room, through the same client library as the app.
import { type RemoteTrackPublication, Room, RoomEvent, VideoPresets } from 'livekit-client';

/**
 * Video goes out in two simulcast layers: the h540 capture, capped at 900,000 bits per second, and
 * a small h180 one. With dynacast the client pauses a layer that nobody subscribes to.
 */
const room = new Room({
  dynacast: true,
  videoCaptureDefaults: { resolution: VideoPresets.h540.resolution },
  publishDefaults: { videoSimulcastLayers: [VideoPresets.h180], videoEncoding: { maxBitrate: 900_000 } },
});
const data: { text: string; topic: string | undefined; from: string | undefined }[] = [];
const captions: { id: string; text: string; language: string; speaker: string | undefined }[] = [];
const states: string[] = [];

// The listeners are set while the script loads, before a test can reach the room through the
// window, so the arrays hold its events from the first connection on.
room.on(RoomEvent.ConnectionStateChanged, (state) => states.push(state));
room.on(RoomEvent.DataReceived, (payload, sender, _kind, topic) => {
  data.push({ text: new TextDecoder().decode(payload), topic, from: sender?.identity });
});
room.on(RoomEvent.TranscriptionReceived, (segments, speaker) => {
  for (const { id, text, language } of segments) captions.push({ id, text, language, speaker: speaker?.identity });
});
room.on(RoomEvent.TrackSubscribed, (track) => document.body.append(track.attach()));

function publication(identity: string, name: string) {
  // For an identity that isn't in the room the list is empty and the result undefined, which
  // `received` turns into zeros.
  const all = room.remoteParticipants.get(identity)?.trackPublications.values() ?? [];
  return [...all].find(
    (candidate): candidate is RemoteTrackPublication => candidate.trackName === name || candidate.source === name,
  );
}

const participant = {
  room,
  data,
  captions,
  states,
  publication,

  async send(text: string, topic?: string, destinationIdentities?: string[]) {
    const bytes = new TextEncoder().encode(text);
    await room.localParticipant.publishData(bytes, { reliable: true, topic, destinationIdentities });
  },

  /** How much of somebody's track has come in so far: sound as its energy, a picture in whole frames. */
  async received(identity: string, name: string) {
    const report = await publication(identity, name)?.track?.getRTCStatsReport();
    // The report of a subscribed track has one of the two figures, energy for sound or decoded
    // frames for a picture; the other one falls back to 0.
    const stats = [...(report?.values() ?? [])].find(({ type }) => type === 'inbound-rtp');
    return { sound: Number(stats?.totalAudioEnergy ?? 0), frames: Number(stats?.framesDecoded ?? 0) };
  },
};

declare global {
  interface Window {
    participant: typeof participant;
  }
}

window.participant = participant;
