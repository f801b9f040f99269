/*
 * Speaks to the service about a single meeting: joining it, switching its captions, reading and
 * ruling its waiting room, and creating it. Requests go out through callService, and the JSON that
 * comes back is turned into a named status or a plain yes or no. Nothing is stored here, so a pass
 * that one answer brings has to come back from the caller with the next request. Where an answer
 * could mean several things, the first check that fits decides.
 */
import { normalizeWebinarLocale } from '@tallora/contracts/base-calls/languages';
import { meetingRoom } from '@tallora/contracts/base-calls/meetings/join-window';
import { asList, asRecord, asText } from '../json';
import { resolveBaseUrl } from '../links/base-url';
import { encodeUriPart } from '../links/uri';
import type { ActiveRoom } from '../state/types';
import { callService, textField } from './call-service';

/**
 * "not_found" is also what remains when an answer is neither a wait nor a known refusal and brings
 * no usable room.
 */
export type MeetingJoinResult =
  | { readonly status: 'ready'; readonly passToken?: string; readonly room: ActiveRoom }
  | { readonly status: 'waiting'; readonly passToken?: string; readonly meetingId?: string }
  | { readonly status: 'denied' | 'locked' | 'ended' | 'invalid_pass' | 'not_found' | 'network_error' };

// The first that fits decides. A reason counts whatever the HTTP status is.
const refusals = [
  { httpStatus: 403, reason: 'denied' },
  { httpStatus: 423, reason: 'locked' },
  { httpStatus: 410, reason: 'ended' },
  { httpStatus: 401, reason: 'invalid_pass' },
] as const;

const meetingPath = (code: string) => `/api/v1/meetings/${encodeUriPart(code)}`;

export interface MeetingJoinRequest {
  readonly code: string;
  readonly displayName: string;
  /** The language listened to. */
  readonly preferredLang: string;
  readonly spokenLang?: string;
  readonly passToken?: string;
  readonly accessToken?: string;
  readonly signal?: AbortSignal;
}

export async function joinExternalMeeting(request: MeetingJoinRequest): Promise<MeetingJoinResult> {
  const { code, displayName, preferredLang, spokenLang, accessToken, signal } = request;
  // Empty texts turn into undefined, which JSON.stringify leaves out, so an empty pass is not sent
  // at all.
  const { ok, status, data } = await callService(`${meetingPath(code)}/join`, {
    body: {
      displayName,
      preferredLang,
      spokenLang: spokenLang || undefined,
      passToken: request.passToken || undefined,
    },
    accessToken,
    signal,
  });
  // Whoever is told that he asks too often goes on waiting.
  if (status === 0 || status === 429) return { status: 'network_error' };

  // Read before the branches because both "waiting" and "ready" hand it on. A pass in the answer
  // replaces the one sent; without one, the caller keeps its own.
  const passToken = textField(data, 'passToken', 'pass_token') ?? request.passToken;
  const meetingId = textField(data, 'meetingId', 'meeting_id');
  // Stands before the refusals: a 202 that also names the reason "locked" still means waiting.
  if (status === 202 || data?.status === 'waiting' || data?.admission_status === 'waiting') {
    return { status: 'waiting', passToken, meetingId };
  }
  // A 200 with the reason "ended" gives "ended", but a 403 with the reason "locked" gives
  // "denied", since that entry comes first and fits by its status.
  const refusal = refusals.find(({ httpStatus, reason }) => status === httpStatus || data?.reason === reason);
  if (refusal) return { status: refusal.reason };

  const livekitUrl = textField(data, 'url', 'livekitUrl', 'livekit_url');
  const livekitToken = textField(data, 'token', 'livekitToken', 'livekit_token');
  // Without both address and token there is no room to connect to, so even a 200 that lacks one of
  // them ends here, as does a 500.
  if (!ok || !livekitUrl || !livekitToken) return { status: 'not_found' };
  const title = textField(data, 'title') || code.toUpperCase();
  // A missing room name is worked out by meetingRoom from the meeting's id, or from the typed code
  // where the answer has no id either.
  return {
    status: 'ready',
    passToken,
    room: {
      kind: 'meeting',
      codeOrSlug: code,
      meetingId,
      title,
      speakerName: title,
      speakerLang: normalizeWebinarLocale(textField(data, 'primarySpokenLang', 'primary_spoken_lang')),
      livekitUrl,
      livekitToken,
      roomName: textField(data, 'roomName', 'room_name') ?? meetingRoom(meetingId ?? code),
      passToken,
      isHost: Boolean(data?.isHost),
      waitingRoom: Boolean(data?.waitingRoom),
      sceneLayout: 'speaker',
      isDemo: false,
    },
  };
}

export async function toggleExternalMeetingCaptions(request: {
  readonly code: string;
  readonly meetingId?: string;
  readonly on: boolean;
  readonly passToken?: string;
  readonly accessToken?: string;
}): Promise<boolean> {
  const { code, meetingId, on, passToken, accessToken } = request;
  const { ok, data } = await callService(`${meetingPath(code)}/captions`, {
    body: { meetingId, on, passToken: passToken || undefined },
    accessToken,
  });
  // Both the HTTP status and the body have to agree. False covers a refusal and a lost network
  // alike, so the caller cannot tell them apart.
  return ok && Boolean(data?.ok);
}

/** A guest who waits with a pass. */
export interface WaitingGuest {
  readonly id: string;
  readonly displayName: string;
  readonly preferredLang?: string;
}

/** A signed-in colleague who waits. */
export interface WaitingColleague {
  readonly userId: string;
  readonly displayName: string;
}

export interface HostWaitingLists {
  readonly waitingRoom: boolean;
  readonly locked: boolean;
  readonly externalWaiting: readonly WaitingGuest[];
  readonly internalWaiting: readonly WaitingColleague[];
}

/**
 * The checked fields come after the spread and so replace the raw ones of the same name. A missing
 * name becomes an empty text, but a guest without an id gives undefined.
 */
function readGuest(value: unknown): WaitingGuest | undefined {
  const guest = asRecord(value);
  const id = asText(guest?.id);
  if (id === undefined) return undefined;
  return { ...guest, id, displayName: asText(guest?.displayName) ?? '', preferredLang: asText(guest?.preferredLang) };
}

/**
 * Works like readGuest, except that userId is the field an entry cannot do without.
 */
function readColleague(value: unknown): WaitingColleague | undefined {
  const colleague = asRecord(value);
  const userId = asText(colleague?.userId);
  return userId === undefined ? undefined : { ...colleague, userId, displayName: asText(colleague?.displayName) ?? '' };
}

/** "unauthorized" when the access has run out. */
export type WaitingListsResult =
  | { readonly status: 'listed'; readonly lists: HostWaitingLists }
  | { readonly status: 'unauthorized' | 'network_error' | 'error' };

/**
 * The word "unauthorized" is the one on which callWithAccess renews the access and calls again, so
 * the two have to stay the same.
 */
export async function fetchExternalMeetingWaiting(request: {
  readonly code: string;
  readonly accessToken: string;
  readonly signal?: AbortSignal;
}): Promise<WaitingListsResult> {
  const { code, accessToken, signal } = request;
  // Without a body this is a GET. The same path with a body is the POST by which
  // mutateExternalMeetingWaiting changes the lists.
  const { ok, status, data } = await callService(`${meetingPath(code)}/waiting`, { accessToken, signal });
  if (status === 0) return { status: 'network_error' };
  if (status === 401) return { status: 'unauthorized' };
  if (!ok || !data?.ok) return { status: 'error' };
  return {
    status: 'listed',
    lists: {
      waitingRoom: Boolean(data.waitingRoom),
      locked: Boolean(data.locked),
      externalWaiting: asList(data.externalWaiting, readGuest),
      internalWaiting: asList(data.internalWaiting, readColleague),
    },
  };
}

/** What a host does with the waiting room. */
export type WaitingCommand =
  | { readonly op: 'admitExternal'; readonly passId: string; readonly admit: boolean }
  | { readonly op: 'admit'; readonly userId: string; readonly admit: boolean }
  | { readonly op: 'waiting' | 'lock'; readonly enabled: boolean };

/** "refused" where the meeting is over or somebody else's, "unauthorized" when the access has run out. */
export async function mutateExternalMeetingWaiting(request: {
  readonly code: string;
  readonly accessToken: string;
  readonly payload: WaitingCommand;
}): Promise<{ readonly status: 'done' | 'unauthorized' | 'refused' | 'error' }> {
  const { code, accessToken, payload } = request;
  // The command is the request body as it stands, so renaming a field of WaitingCommand changes
  // what the service receives.
  const { ok, status, data } = await callService(`${meetingPath(code)}/waiting`, { body: payload, accessToken });
  if (status === 401) return { status: 'unauthorized' };
  if ([403, 404, 410].includes(status)) return { status: 'refused' };
  // A lost answer, status 0, also ends as "error", and the service may have carried out the
  // command all the same.
  return { status: ok && data?.ok ? 'done' : 'error' };
}

export type RoomCreateResult =
  | {
      readonly status: 'created';
      readonly id: string;
      readonly externalCode: string;
      readonly publicUrl: string;
      readonly waitingRoom: boolean;
      readonly hostDisplayName?: string;
    }
  | { readonly status: 'unauthorized' | 'rate_limited' | 'network_error' | 'error' };

export interface RoomCreateRequest {
  readonly primarySpokenLang: string;
  readonly waitingRoom?: boolean;
  /** A signed-in host creates with a token and a workspace, a participant with a programme's slug and pass. */
  readonly accessToken?: string;
  readonly tenantId?: string;
  readonly seriesSlug?: string;
  readonly passToken?: string;
}

export async function createTalloraRoom(request: RoomCreateRequest): Promise<RoomCreateResult> {
  const { ok, status, data } = await callService('/api/v1/meetings/create', {
    body: {
      primarySpokenLang: request.primarySpokenLang,
      waitingRoom: request.waitingRoom ?? false,
      tenantId: request.tenantId || undefined,
      seriesSlug: request.seriesSlug || undefined,
      passToken: request.passToken || undefined,
    },
    accessToken: request.accessToken,
  });
  if (status === 0) return { status: 'network_error' };
  // Here a 403 counts as "unauthorized", whereas for a waiting room command it means "refused".
  if (status === 401 || status === 403) return { status: 'unauthorized' };
  if (status === 429 || data?.error === 'rate_limited') return { status: 'rate_limited' };
  const id = textField(data, 'id');
  const externalCode = textField(data, 'externalCode');
  // A success without an id or a code is an error, since the result promises both and the fallback
  // link is built from the code.
  if (!ok || !data?.ok || !id || !externalCode) return { status: 'error' };
  // With the code "abc" and no publicUrl, the path "/m/abc" is put behind the base address.
  return {
    status: 'created',
    id,
    externalCode,
    publicUrl: absoluteUrl(textField(data, 'publicUrl') || `/m/${externalCode}`),
    waitingRoom: Boolean(data.waitingRoom),
    hostDisplayName: textField(data, 'hostDisplayName'),
  };
}

/**
 * A full address passes unchanged. Otherwise one slash joins the parts: "m/abc" and "/m/abc" give
 * the same result, provided that the base address does not end in a slash itself.
 */
function absoluteUrl(url: string): string {
  if (url.startsWith('http')) return url;
  return `${resolveBaseUrl()}${url.startsWith('/') ? '' : '/'}${url}`;
}
