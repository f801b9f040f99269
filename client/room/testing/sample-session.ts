import type { ActiveRoom } from '../../core/state/types';

/** A meeting of the user's, for tests that need some room or other. */
export const sampleMeeting: ActiveRoom = {
  kind: 'meeting',
  codeOrSlug: 'k7m-9p2',
  meetingId: 'b1c8f0de-0d0e-4c56-9a3b-0a9f1c2d3e4f',
  title: 'Community health plan',
  speakerName: 'Ines Valdera',
  speakerLang: 'es',
  livekitUrl: 'ws://media.example',
  livekitToken: 'token',
  roomName: 'meeting:1',
  sceneLayout: 'speaker',
  isDemo: false,
};

export const sampleWebinar: ActiveRoom = {
  ...sampleMeeting,
  kind: 'webinar',
  meetingId: undefined,
  webinarId: 'web-1',
  roomName: 'webinar:1',
  passToken: 'pass',
};
