import { readFile } from 'node:fs/promises';
import type { MediaKeys } from '../media-server/access-token.ts';
import type { MediaServer } from '../media-server/index.ts';
import { createHostAccounts, type SignInCode } from './host-accounts.ts';
import { answerByRoute, listen, type Routes } from './http.ts';
import { createLiveRooms } from './live-rooms.ts';
import { createMeetings } from './meetings.ts';
import { createNextAnswers, type NextAnswer } from './next-answer.ts';
import { createProgrammes } from './programmes.ts';
import { sampleAccounts, sampleMeetings, sampleProgramme } from './sample-content.ts';
import { answerFromWebApp } from './web-app.ts';
import { createWebinars, type WebinarPace } from './webinars.ts';

export type { SignInCode } from './host-accounts.ts';
export type { NextAnswer } from './next-answer.ts';
export { samples } from './sample-content.ts';

export interface MeetingServiceOptions {
  mediaServer: MediaServer;
  /** The keys that the media server was started with. */
  mediaKeys: MediaKeys;
  /** 0, the default, takes a free port. */
  port?: number;
  /** Gets the code that a real service would send by e-mail. */
  onSignInCode?: (sent: SignInCode) => void;
  pace?: Partial<WebinarPace>;
  /** Folder of the app's web build, to serve it and the links into it from the same address. */
  webApp?: string;
}

export interface MeetingService {
  /** "http://127.0.0.1:PORT", the app's `webUrl`. */
  readonly url: string;
  /** Makes the next calls slow, failing or wrong; "POST /local/next-answer" with the same fields does so from outside. */
  planNextAnswer(next: NextAnswer): void;
  /** Forgets what was planned; so does "DELETE /local/next-answer". */
  clearNextAnswers(): void;
  /** Shows the next slide of every live webinar that somebody watches. */
  nextSlide(): void;
  /** Sends all viewers off a webinar's stage. */
  clearStage(idOrSlug: string): void;
  endWebinar(idOrSlug: string): void;
  close(): Promise<void>;
}

/**
 * Starts a small meeting service for running and testing on this machine. It listens on the loopback address only, keeps
 * everything in memory and begins with the sample content.
 */
export async function startMeetingService(options: MeetingServiceOptions): Promise<MeetingService> {
  const { mediaServer, mediaKeys, port = 0, onSignInCode = () => {}, pace, webApp } = options;
  const rooms = createLiveRooms(mediaServer, mediaKeys);
  const content = [sampleProgramme()];
  const hosts = createHostAccounts(sampleAccounts, onSignInCode);
  const webinars = createWebinars(rooms, content, { slideMs: 25_000, inviteMs: 3_000, ...pace });
  const programmes = createProgrammes(content, webinars);
  const meetings = createMeetings(rooms, hosts, programmes);
  for (const meeting of sampleMeetings) meetings.add(meeting);
  const nextAnswers = createNextAnswers();

  const routes: Routes = {
    ...hosts.routes,
    ...meetings.routes,
    ...programmes.routes,
    ...webinars.routes,
    ...nextAnswers.routes,
    'GET /pictures/three-messages.png': async () => ({
      status: 200,
      body: await readFile(new URL('./pictures/three-messages.png', import.meta.url)),
      type: 'image/png',
    }),
  };

  function stop(): void {
    nextAnswers.close();
    webinars.close();
    meetings.close();
  }

  const readPage = webApp ? (path: string) => answerFromWebApp(webApp, path) : undefined;
  const { server, url } = await listen(port, (request) =>
    nextAnswers.answer(request, () => answerByRoute(routes, request, readPage)),
  ).catch((error) => {
    stop();
    throw error;
  });

  return {
    url,
    planNextAnswer: nextAnswers.plan,
    clearNextAnswers: nextAnswers.clear,
    nextSlide: webinars.nextSlide,
    clearStage: webinars.clearStage,
    endWebinar: webinars.end,
    close: () => {
      stop();
      return new Promise((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      });
    },
  };
}
