/*
 * Runs the sessions of the programmes as live webinars on top of the rooms. Entering gives a
 * viewer a pass token, and the chat and stage routes look the viewer up again by that token.
 * Viewers and slide numbers are kept in memory and shared by the routes, the slide timer and the
 * arrival listener. The timer moves slides on where somebody is present, and each arrival of a
 * known viewer brings rights and slide up to date. Call close at the end, or the timer, the
 * listener and waiting invitations go on.
 */
import { randomBytes, randomUUID } from 'node:crypto';
import { normalizeWebinarLocale, type WebinarLang } from '@tallora/contracts/base-calls/languages';
import { filledText } from '@tallora/contracts/base-calls/wire';
import { type Call, json, Refusal, type Routes } from './http.ts';
import type { LiveRooms } from './live-rooms.ts';
import { inLanguage, type Programme, type ProgrammeSession, seatOf } from './programme.ts';

interface Viewer {
  session: ProgrammeSession;
  identity: string;
  displayName: string;
  preferredLang: WebinarLang;
  /** The address under which the viewer reaches the service. */
  origin: string;
  /**
   * Goes from idle to raised to invited, and leaveStage brings it back to idle from either.
   */
  stage: 'idle' | 'raised' | 'invited';
  invitation?: NodeJS.Timeout;
}

export interface WebinarPace {
  /** How long a slide stays, while somebody watches. */
  slideMs: number;
  /** How long a raised hand waits for the invitation on stage. */
  inviteMs: number;
}

const roomOf = ({ id }: ProgrammeSession) => `webinar:${id}`;

/** The sessions of all programmes as live webinars, with a presenter who turns the slides and invites on stage. */
export function createWebinars(rooms: LiveRooms, programmes: Programme[], pace: WebinarPace) {
  /** By pass token. */
  const viewers = new Map<string, Viewer>();
  // A session has no entry until its first turn, and readers take that as slide 0. The key is the
  // session object itself, so a copy of a session would start from the beginning again.
  const slideNumbers = new Map<ProgrammeSession, number>();

  const picture = (origin: string, path?: string) => (path ? `${origin}${path}` : null);

  async function enter(session: ProgrammeSession, { body, origin }: Call) {
    if (session.status === 'completed') throw new Refusal(410, 'session_ended');
    if (session.status === 'upcoming') throw new Refusal(404, 'not_open_yet');
    const passToken = randomBytes(18).toString('base64url');
    const viewer: Viewer = {
      session,
      identity: `viewer:${randomUUID()}`,
      displayName: filledText(body.display_name, 'Guest').slice(0, 120),
      preferredLang: normalizeWebinarLocale(filledText(body.preferred_lang)),
      origin,
      stage: 'idle',
    };
    // Stored before the room lets the viewer in, so that the arrival listener finds the identity
    // however soon the viewer connects.
    viewers.set(passToken, viewer);
    const { id, slug, title, speakerLang, speakerName, slides = [] } = session;
    const room = roomOf(session);
    // Who may not speak can still raise a hand, react and write.
    const rights = { canPublish: false, canPublishData: true };
    return json({
      ok: true,
      webinar_id: id,
      pass_token: passToken,
      livekit_url: rooms.url,
      livekit_token: await rooms.letIn({ room, identity: viewer.identity, name: viewer.displayName, ...rights }),
      room_name: room,
      speaker_name: speakerName,
      snapshot: {
        webinar: { id, slug, title, primary_spoken_lang: speakerLang },
        slides: slides.map((slide) => ({ ...slide, media_url: picture(origin, slide.media_url) })),
        activeSlideId: slides[slideNumbers.get(session) ?? 0]?.id ?? null,
        sceneLayout: 'slide_speaker',
      },
    });
  }

  function find(idOrSlug: string): { session: ProgrammeSession; programme: Programme } {
    for (const programme of programmes) {
      const session = programme.sessions.find(({ id, slug }) => id === idOrSlug || slug === idOrSlug);
      if (session) return { session, programme };
    }
    throw new Refusal(404, 'not_found');
  }

  // An unknown token leaves the viewer undefined, which equals no session, so it gets the same 401
  // as a pass for another webinar. An unknown webinar gets 404 from find instead.
  function requireViewer({ key, body }: Call): Viewer {
    const viewer = viewers.get(filledText(body.pass_token));
    if (viewer?.session !== find(key).session) throw new Refusal(401, 'invalid_pass');
    return viewer;
  }

  // Sends the current slide to this one viewer, in the viewer's own language. A session without
  // slides sends nothing.
  function showSlide({ session, identity, preferredLang, origin }: Viewer): void {
    const slide = session.slides?.[slideNumbers.get(session) ?? 0];
    if (!slide) return;
    const packet = {
      type: 'slide_changed' as const,
      slideTitle: inLanguage(slide.title, preferredLang),
      slideBullets: inLanguage(slide.body, preferredLang).split('\n').filter(Boolean),
      slideImageUrl: picture(origin, slide.media_url),
    };
    rooms.send(roomOf(session), packet, [identity]);
  }

  // Runs on the timer and also by hand through nextSlide, which doesn't restart the timer: the
  // next automatic turn may follow a manual one at once.
  function turnSlides(): void {
    for (const session of programmes.flatMap(({ sessions }) => sessions)) {
      if (session.status !== 'live' || !session.slides?.length) continue;
      const present = new Set(rooms.identities(roomOf(session)));
      // With nobody in the room the slide stays where it is, so the next viewer continues there.
      if (present.size === 0) continue;
      // Wraps around: with three slides the numbers go 0, 1, 2 and then 0 again. The number is
      // stored first, because showSlide reads it from the map.
      slideNumbers.set(session, ((slideNumbers.get(session) ?? 0) + 1) % session.slides.length);
      for (const viewer of viewers.values()) if (present.has(viewer.identity)) showSlide(viewer);
    }
  }

  const presenter = setInterval(turnSlides, pace.slideMs);

  function invite(viewer: Viewer): void {
    const room = roomOf(viewer.session);
    // A viewer who is away keeps the raised hand, and the arrival listener starts the wait again
    // on return.
    if (!rooms.identities(room).includes(viewer.identity)) return;
    viewer.stage = 'invited';
    rooms.allowPublishing(room, viewer.identity, true);
    rooms.send(room, { type: 'stage_invited', targetIdentity: viewer.identity }, [viewer.identity]);
  }

  // Clearing the earlier timer leaves one wait per viewer. Someone who reconnects with a raised
  // hand waits the full time again.
  function inviteSoon(viewer: Viewer): void {
    clearTimeout(viewer.invitation);
    viewer.invitation = setTimeout(invite, pace.inviteMs, viewer);
  }

  // What was sent, allowed and forbidden while a viewer was away or still connecting has reached nobody.
  const stopWaitingForViewers = rooms.onArrival((room, identity, canPublish) => {
    // The map is keyed by pass token, so an identity has to be searched for. Arrivals that aren't
    // viewers are left alone.
    const viewer = [...viewers.values()].find((one) => one.identity === identity);
    if (!viewer) return;
    const isInvited = viewer.stage === 'invited';
    // Corrects the right in both directions: granted to those invited, withdrawn from those sent
    // off the stage while away.
    if (canPublish !== isInvited) rooms.allowPublishing(room, identity, isInvited);
    // Comes before the slide and the raised hand, so a completed session brings neither a slide
    // nor an invitation.
    if (viewer.session.status === 'completed') return rooms.send(room, { type: 'webinar_ended' }, [identity]);
    showSlide(viewer);
    if (viewer.stage === 'raised') inviteSoon(viewer);
  });

  function leaveStage(viewer: Viewer): void {
    // The invite function doesn't look at the stage, so a hand taken down would still be invited
    // if its timer went on.
    clearTimeout(viewer.invitation);
    if (viewer.stage === 'invited') rooms.allowPublishing(roomOf(viewer.session), viewer.identity, false);
    viewer.stage = 'idle';
  }

  const routes: Routes = {
    'POST /api/v1/webinars/*/tickets/verify': (call) => {
      const { session, programme } = find(call.key);
      seatOf(programme, filledText(call.body.pass_token, call.body.ticket));
      return enter(session, call);
    },

    'POST /api/v1/webinars/*/chat': (call) => {
      const viewer = requireViewer(call);
      const text = filledText(call.body.body);
      if (!text) throw new Refusal(400, 'bad_request');
      rooms.sendChat(roomOf(viewer.session), viewer, normalizeWebinarLocale(filledText(call.body.lang)), text);
      return json({ ok: true, pending: false });
    },

    'POST /api/v1/webinars/*/stage-request': (call) => {
      const viewer = requireViewer(call);
      if (call.body.action === 'cancel') {
        leaveStage(viewer);
        return json({ ok: true, status: 'cancelled' });
      }
      if (call.body.action !== 'raise') throw new Refusal(400, 'bad_request');
      // Raising twice neither restarts the wait nor loses an invitation: the answer just reports
      // the present stage, raised or invited.
      if (viewer.stage === 'idle') {
        viewer.stage = 'raised';
        inviteSoon(viewer);
      }
      return json({ ok: true, status: viewer.stage });
    },
  };

  return {
    routes,
    enter,
    nextSlide: turnSlides,
    /** Sends everybody off the stage of a session. */
    clearStage: (idOrSlug: string) => {
      const { session } = find(idOrSlug);
      for (const viewer of viewers.values()) {
        // Hands that are only raised keep waiting, and their invitation can still come after the
        // stage is cleared.
        if (viewer.session !== session || viewer.stage !== 'invited') continue;
        leaveStage(viewer);
        rooms.send(roomOf(session), { type: 'stage_ended', targetIdentity: viewer.identity }, [viewer.identity]);
      }
    },
    /** Ends a live session for everybody who watches. */
    end: (idOrSlug: string) => {
      const { session } = find(idOrSlug);
      // From here on turnSlides passes over the session and enter refuses it with 410. Viewers who
      // are away now hear of the end from the arrival listener.
      session.status = 'completed';
      rooms.send(roomOf(session), { type: 'webinar_ended' }, rooms.identities(roomOf(session)));
    },
    close: () => {
      clearInterval(presenter);
      stopWaitingForViewers();
      for (const { invitation } of viewers.values()) clearTimeout(invitation);
    },
  };
}

export type Webinars = ReturnType<typeof createWebinars>;
