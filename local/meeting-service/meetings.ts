import { randomBytes, randomInt, randomUUID } from 'node:crypto';
import { normalizeWebinarLocale, type WebinarLang } from '@tallora/contracts/base-calls/languages';
import { meetingRoom } from '@tallora/contracts/base-calls/meetings/join-window';
import { filledText } from '@tallora/contracts/base-calls/wire';
import type { HostAccounts } from './host-accounts.ts';
import { type Call, json, Refusal, type Routes } from './http.ts';
import type { LiveRooms } from './live-rooms.ts';
import type { Programmes } from './programmes.ts';

export interface NewMeeting {
  code?: string;
  title: string;
  primarySpokenLang: WebinarLang;
  hostId: string;
  waitingRoom?: boolean;
  ended?: boolean;
}

interface Visitor {
  /** The pass of a guest, or the account of a colleague of the host. */
  id: string;
  isStaff: boolean;
  identity: string;
  displayName: string;
  preferredLang: WebinarLang;
  /** "asking" has not been let in, and is not waiting either. */
  admission: 'asking' | 'waiting' | 'admitted' | 'denied';
  lastSeenAt: number;
}

interface Meeting extends Required<NewMeeting> {
  id: string;
  room: string;
  locked: boolean;
  /** By pass token, colleagues by their account. */
  visitors: Map<string, Visitor>;
}

/** A guest who waits asks every 3 seconds, and gives a slow answer 8; whoever is silent for longer has left. */
const waitingPatience = 20_000;

// Without the letters and digits that are taken for each other when read aloud or copied by hand.
const codeCharacters = 'abcdefghjkmnpqrstuvwxyz23456789';
const newCodePart = () => Array.from({ length: 3 }, () => codeCharacters[randomInt(codeCharacters.length)]).join('');

export function createMeetings(rooms: LiveRooms, hosts: HostAccounts, programmes: Programmes) {
  const meetings = new Map<string, Meeting>();

  function add(wanted: NewMeeting): Meeting {
    const id = randomUUID();
    const code = wanted.code ?? `${newCodePart()}-${newCodePart()}`;
    if (meetings.has(code)) return add(wanted);
    const meeting: Meeting = {
      waitingRoom: false,
      ended: false,
      ...wanted,
      code,
      id,
      room: meetingRoom(id),
      locked: false,
      visitors: new Map(),
    };
    meetings.set(code, meeting);
    return meeting;
  }

  function find(code: string): Meeting {
    const meeting = meetings.get(code.toLowerCase());
    if (!meeting) throw new Refusal(404, 'not_found');
    return meeting;
  }

  function requireHost({ key, bearer }: Call): Meeting {
    const account = hosts.requireAccount(bearer);
    const meeting = find(key);
    if (meeting.hostId !== account.id) throw new Refusal(403, 'forbidden');
    return meeting;
  }

  /** Who asks, and the token to know them by next time. */
  function receive(meeting: Meeting, { body, bearer }: Call): { visitor: Visitor; passToken?: string } {
    // Hosts send their token with every join; one that has expired lets them in as guests.
    const account = hosts.accountOf(bearer);
    const givenToken = account ? '' : filledText(body.passToken);
    if (givenToken && !meeting.visitors.has(givenToken)) throw new Refusal(401, 'invalid_pass');

    const key = account?.id ?? (givenToken || randomBytes(18).toString('base64url'));
    const id = account?.id ?? randomUUID();
    const known = meeting.visitors.get(key) ?? {
      id,
      isStaff: account !== undefined,
      identity: account ? `staff_${id}` : `ext_pass_${id}`,
      admission: 'asking',
    };
    const visitor: Visitor = {
      ...known,
      displayName: filledText(body.displayName, account?.displayName, 'Guest').slice(0, 120),
      preferredLang: normalizeWebinarLocale(filledText(body.preferredLang)),
      lastSeenAt: Date.now(),
    };
    meeting.visitors.set(key, visitor);
    return { visitor, ...(!account && { passToken: key }) };
  }

  function admit(meeting: Meeting, visitor: Visitor): void {
    if (visitor.id === meeting.hostId || visitor.admission === 'admitted') return;
    if (visitor.admission === 'denied') {
      // Told once: whoever tries again asks the host anew.
      visitor.admission = 'asking';
      throw new Refusal(403, 'denied');
    }
    visitor.admission = 'asking';
    if (meeting.locked) throw new Refusal(423, 'locked');
    visitor.admission = meeting.waitingRoom ? 'waiting' : 'admitted';
  }

  async function join(call: Call) {
    const meeting = find(call.key);
    if (meeting.ended) throw new Refusal(410, 'ended');
    const { visitor, passToken } = receive(meeting, call);
    admit(meeting, visitor);
    const known = { ok: true, meetingId: meeting.id, passToken };
    if (visitor.admission === 'waiting') return json({ ...known, status: 'waiting' }, 202);
    const { identity, displayName: name } = visitor;
    return json({
      ...known,
      status: 'ready',
      url: rooms.url,
      token: await rooms.letIn({ room: meeting.room, identity, name }),
      roomName: meeting.room,
      title: meeting.title,
      primarySpokenLang: meeting.primarySpokenLang,
      isHost: visitor.id === meeting.hostId,
      waitingRoom: meeting.waitingRoom,
    });
  }

  function waitingLists(meeting: Meeting) {
    const waiting = [...meeting.visitors.values()].filter(
      ({ admission, lastSeenAt }) => admission === 'waiting' && lastSeenAt > Date.now() - waitingPatience,
    );
    return json({
      ok: true,
      waitingRoom: meeting.waitingRoom,
      locked: meeting.locked,
      externalWaiting: waiting
        .filter(({ isStaff }) => !isStaff)
        .map(({ id, displayName, preferredLang }) => ({ id, displayName, preferredLang })),
      internalWaiting: waiting
        .filter(({ isStaff }) => isStaff)
        .map(({ id, displayName }) => ({ userId: id, displayName })),
    });
  }

  function decide(meeting: Meeting, id: unknown, isStaff: boolean, admitted: boolean): void {
    const visitor = [...meeting.visitors.values()].find((one) => one.id === id && one.isStaff === isStaff);
    if (visitor?.admission !== 'waiting') throw new Refusal(404, 'not_found');
    visitor.admission = admitted ? 'admitted' : 'denied';
  }

  const routes: Routes = {
    'POST /api/v1/meetings/*/join': join,

    'GET /api/v1/meetings/*/waiting': (call) => waitingLists(requireHost(call)),

    'POST /api/v1/meetings/*/waiting': (call) => {
      const meeting = requireHost(call);
      const { op, passId, userId, admit, enabled } = call.body;
      if (op === 'admitExternal' && typeof admit === 'boolean') decide(meeting, passId, false, admit);
      else if (op === 'admit' && typeof admit === 'boolean') decide(meeting, userId, true, admit);
      else if (op === 'waiting' && typeof enabled === 'boolean') meeting.waitingRoom = enabled;
      else if (op === 'lock' && typeof enabled === 'boolean') meeting.locked = enabled;
      else throw new Refusal(400, 'bad_request');
      return json({ ok: true });
    },

    'POST /api/v1/meetings/*/captions': ({ key, body, bearer }) => {
      const { visitors } = find(key);
      const visitor = visitors.get(hosts.accountOf(bearer)?.id ?? filledText(body.passToken));
      if (!visitor) throw new Refusal(401, 'invalid_pass');
      // Nothing to switch: the interpreter is in every room and hears from each participant what to caption.
      return json({ ok: true });
    },

    'POST /api/v1/meetings/create': ({ body, bearer }) => {
      const { hostId, displayName: hostDisplayName } = bearer
        ? hosts.requireMember(bearer, filledText(body.tenantId))
        : programmes.requireSeat(filledText(body.seriesSlug), filledText(body.passToken));
      const primarySpokenLang = normalizeWebinarLocale(filledText(body.primarySpokenLang));
      const waitingRoom = body.waitingRoom === true;
      // Without a title the app shows the code, which is what people want to pass on.
      const { id, code } = add({ title: '', primarySpokenLang, waitingRoom, hostId });
      // The app puts its own service address before the path.
      const publicUrl = `/m/${code}`;
      return json({ ok: true, id, externalCode: code, publicUrl, waitingRoom, hostDisplayName });
    },
  };

  // The app sends a meeting's chat as a packet that other apps ignore: an agent of the service passes it on.
  const stopRelay = rooms.onPlainText((room, identity, text) => {
    const meeting = [...meetings.values()].find((one) => one.room === room);
    const author = [...(meeting?.visitors.values() ?? [])].find((visitor) => visitor.identity === identity);
    if (author && text.trim()) rooms.sendChat(room, author, author.preferredLang, text.trim());
  });

  return { routes, add, close: stopRelay };
}
