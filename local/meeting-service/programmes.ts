/*
 * Answers calls about programmes of several sessions: their details, joining a session, check-ins
 * and a calendar file. Each handler finds the programme by its slug and then checks the caller's
 * pass token or, for the calendar, the calendar token; a look-up that fails throws a Refusal.
 * Joining is handed on to webinars once the pass is accepted. Check-ins are held in memory by seat
 * and appear in the next read of the programme, while requireSeat() gives meetings.ts the seat and
 * host for a new meeting.
 */
import { filledText } from '@tallora/contracts/base-calls/wire';
import { calendarFile } from './calendar-file.ts';
import { json, Refusal, type Routes } from './http.ts';
import { type Programme, type Seat, seatOf } from './programme.ts';
import type { Webinars } from './webinars.ts';

interface StepCheckin {
  note: string;
  completedAt: string;
}

export function createProgrammes(programmes: Programme[], webinars: Webinars) {
  /** By session id. */
  const checkins = new Map<Seat, Record<string, StepCheckin>>();

  function find(slug: string): Programme {
    const programme = programmes.find((one) => one.slug === slug);
    if (!programme) throw new Refusal(404, 'not_found');
    return programme;
  }

  function findSession({ sessions }: Programme, idOrSlug: unknown) {
    const session = sessions.find(({ id, slug }) => id === idOrSlug || slug === idOrSlug);
    if (!session) throw new Refusal(404, 'not_found');
    return session;
  }

  const routes: Routes = {
    'GET /api/v1/series/*': ({ key, query }) => {
      const programme = find(key);
      const { slug, title, primarySpokenLang, sessions } = programme;
      const seat = seatOf(programme, filledText(query.get('t')));
      const { passToken, calendarToken, referralCode, invitedCount } = seat;
      return json({
        slug,
        title,
        primarySpokenLang,
        passToken,
        calendarToken,
        referralCode,
        invitedCount,
        sessions: sessions.map(({ slides, ...session }) => session),
        checkins: checkins.get(seat) ?? {},
      });
    },

    'POST /api/v1/series/*/join': (call) => {
      const programme = find(call.key);
      // Called only for its refusal: an unknown pass ends the call with 401 before the session is
      // looked up. An empty pass stands for the shared first seat and goes through.
      seatOf(programme, filledText(call.body.pass_token));
      return webinars.enter(findSession(programme, call.body.webinar_id), call);
    },

    'POST /api/v1/series/*/checkin': ({ key, body }) => {
      const programme = find(key);
      const seat = seatOf(programme, filledText(body.t));
      const { id, outcome } = findSession(programme, body.webinarId);
      if (!outcome) throw new Refusal(409, 'no_action_step');
      const checkin = { note: filledText(body.note), completedAt: new Date().toISOString() };
      // The key is the Seat object itself, which seatOf() returns from the programme without
      // copying, so the next read finds it. A second check-in for the same session replaces the
      // first; those for other sessions stay.
      checkins.set(seat, { ...checkins.get(seat), [id]: checkin });
      return json({ ok: true });
    },

    'GET /api/v1/series/*/calendar.ics': ({ key, query, origin }) => {
      const { slug, title, sessions, seats } = find(key);
      if (!seats.some(({ calendarToken }) => calendarToken === query.get('ct'))) throw new Refusal(403, 'forbidden');
      const events = sessions.map((session) => ({
        id: session.id,
        title: session.title.en,
        description: `${title.en}\n${session.speakerName}`,
        link: `${origin}/p/${slug}`,
        start: new Date(session.startsAt),
        minutes: session.durationMin,
        revision: session.rescheduledFrom ? 1 : 0,
      }));
      return { status: 200, body: calendarFile(title.en, events), type: 'text/calendar; charset=utf-8' };
    },
  };

  /** For a participant who creates a meeting with the programme's pass. */
  function requireSeat(slug: string, passToken: string): Seat & { hostId: string } {
    // seatOf() would give an empty pass the shared first seat, so it has to be refused here,
    // before that call.
    if (!passToken) throw new Refusal(401, 'unauthorized');
    const programme = find(slug);
    return { ...seatOf(programme, passToken), hostId: programme.hostId };
  }

  return { routes, requireSeat };
}

export type Programmes = ReturnType<typeof createProgrammes>;
