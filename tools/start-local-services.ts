/*
 * Starts the media server, then the interpreter that works on it, then the meeting service, and
 * returns both servers with one close for everything. The media server and the meeting service
 * receive the same keys, made anew on each call.
 */
import { startInterpreter } from '../local/interpreter/index.ts';
import { newMediaKeys } from '../local/media-server/access-token.ts';
import { startMediaServer } from '../local/media-server/index.ts';
import { type MeetingServiceOptions, startMeetingService } from '../local/meeting-service/index.ts';

export interface LocalServicesOptions extends Omit<MeetingServiceOptions, 'mediaServer' | 'mediaKeys' | 'port'> {
  /** A free port is taken where none is named. */
  meetingPort?: number;
  mediaPort?: number;
}

/** Starts everything outside the app that it talks to, on this machine only. */
export async function startLocalServices({ meetingPort, mediaPort, ...options }: LocalServicesOptions = {}) {
  const mediaKeys = newMediaKeys();
  const mediaServer = await startMediaServer({ ...mediaKeys, port: mediaPort });
  const interpreter = startInterpreter(mediaServer);
  // Both a normal close and a failed start come through here; the interpreter goes before the
  // media server it was given.
  const closeMedia = () => {
    interpreter.close();
    return mediaServer.close();
  };
  try {
    const meetingService = await startMeetingService({ ...options, mediaServer, mediaKeys, port: meetingPort });
    return {
      mediaServer,
      meetingService,
      async close() {
        await meetingService.close();
        await closeMedia();
      },
    };
  } catch (error) {
    // The caller gets no handle when the meeting service fails to start, so what already runs must
    // be closed here.
    await closeMedia();
    throw error;
  }
}

export type LocalServices = Awaited<ReturnType<typeof startLocalServices>>;
