/*
 * Joins webinars and sends chat messages and stage requests, all through `callService`. For a
 * join, `requestSeat` picks the address and body, and `webinarRoom` builds the room from the
 * answer, filling gaps from its snapshot and then from the request. A refusal travels as a
 * `JoinRequestError`, from which `classifyJoinError` reads the reason again. Nothing is kept
 * between calls.
 */
import { normalizeWebinarLocale } from '@tallora/contracts/base-calls/languages';
import { asList, asMap, asRecord, asText, type JsonRecord } from '../json';
import { encodeUriPart } from '../links/uri';
import type { ActiveRoom } from '../state/types';
import { callService, type ServiceAnswer, textField } from './call-service';
import { seriesPath } from './programmes';

export type JoinErrorCode = 'network' | 'ended' | 'invalid_pass' | 'not_found';

/**
 * Carries the reason as a code to branch on, next to a message that may come straight from the
 * service.
 */
export class JoinRequestError extends Error {
  override readonly name = 'JoinRequestError';
  readonly code: JoinErrorCode;

  constructor(code: JoinErrorCode, message: string) {
    super(message);
    this.code = code;
  }
}

/**
 * Other errors count as "not_found" too, including the plain ones thrown below for a missing
 * identifier or missing LiveKit credentials.
 */
export const classifyJoinError = (error: unknown): JoinErrorCode =>
  error instanceof JoinRequestError ? error.code : 'not_found';

/**
 * Expects `error` in lower case. The order matters: a 403 with the error "ended" is "ended",
 * because that check comes before the one for 401 and 403.
 */
function joinErrorCode(status: number, error: string): JoinErrorCode {
  if (status === 0) return 'network';
  if (status === 410 || error === 'ended' || error === 'session_ended') return 'ended';
  if (status === 401 || status === 403 || error === 'invalid_pass') return 'invalid_pass';
  return 'not_found';
}

const webinarPath = (idOrSlug: string) => `/api/v1/webinars/${encodeUriPart(idOrSlug)}`;

export interface WebinarJoinRequest {
  /** With a programme, the pass is the programme's; without one, it is a ticket of the webinar. */
  readonly seriesSlug?: string;
  /**
   * May be missing only with a `seriesSlug`; otherwise `requestSeat` throws before anything is
   * sent.
   */
  readonly webinarIdOrSlug?: string;
  readonly passToken?: string;
  readonly displayName: string;
  readonly preferredLang: string;
  readonly signal?: AbortSignal;
}

/** Throws a `JoinRequestError` with the reason when the service refuses. */
export async function joinWebinarSession(request: WebinarJoinRequest): Promise<ActiveRoom> {
  const { ok, status, data } = await requestSeat(request);
  // A success without data goes on to the error below, as "not_found" with the message "Webinar
  // join failed (200)".
  if (ok && data) return webinarRoom(data, request);
  const error = textField(data, 'error') ?? '';
  // `||` instead of `??` lets an empty message give way to the error, and an empty error to the
  // text with the status.
  const message = textField(data, 'message') || error || `Webinar join failed (${status})`;
  throw new JoinRequestError(joinErrorCode(status, error.toLowerCase()), message);
}

async function requestSeat(request: WebinarJoinRequest): Promise<ServiceAnswer> {
  const { seriesSlug, webinarIdOrSlug, passToken, displayName, preferredLang, signal } = request;
  const participant = { pass_token: passToken, display_name: displayName, preferred_lang: preferredLang };
  // An empty slug counts as no programme and leads to the ticket path.
  if (seriesSlug) {
    const body = { webinar_id: webinarIdOrSlug, ...participant };
    return callService(`${seriesPath(seriesSlug)}/join`, { body, signal });
  }
  if (!webinarIdOrSlug) throw new Error('Missing series slug or webinar identifier');
  // The pass goes out under two names. `ticket` is there even without a pass, as '', whereas
  // `pass_token` is then undefined. The device id comes from the clock, so it changes from one
  // join to the next and can't identify a device over time.
  const body = { ticket: passToken ?? '', ...participant, device_id: `mobile_${Date.now()}` };
  return callService(`${webinarPath(webinarIdOrSlug)}/tickets/verify`, { body, signal });
}

function webinarRoom(data: JsonRecord, request: WebinarJoinRequest): ActiveRoom {
  const livekitUrl = textField(data, 'livekit_url', 'livekitUrl');
  const livekitToken = textField(data, 'livekit_token', 'livekitToken');
  // A plain error, not a `JoinRequestError`: the service has accepted the join, but there is no
  // room to connect to.
  if (!livekitUrl || !livekitToken) throw new Error('LiveKit credentials missing from webinar session response');

  const { seriesSlug, webinarIdOrSlug, preferredLang } = request;
  // Turns '' into undefined, because the `??` chains below would stop at an empty string.
  const requested = webinarIdOrSlug || undefined;
  const snapshot = asRecord(data.snapshot);
  const webinar = asRecord(snapshot?.webinar);
  const slides = asList(snapshot?.slides, asRecord);
  // Falls back to the first slide when the active one isn't in the list. With no slides it is
  // undefined, and the slide's fields below stay empty unless the answer itself has them.
  const slide = slides.find(({ id }) => id === snapshot?.activeSlideId) ?? slides[0];
  // The requested value comes last because it may be a slug instead of an id.
  const webinarId = textField(data, 'webinarId', 'webinar_id') ?? textField(webinar, 'id') ?? requested;
  const title =
    textField(data, 'title') ?? pickLocalizedText(webinar?.title, preferredLang) ?? requested ?? seriesSlug ?? '';
  // Values at the top of the answer win over those of the snapshot. Without a room name, the id
  // "w1" gives "webinar:w1"; without an id, the programme's slug takes its place.
  return {
    kind: 'webinar',
    codeOrSlug: requested ?? textField(webinar, 'slug') ?? seriesSlug ?? '',
    webinarId,
    title,
    speakerName: textField(data, 'speakerName', 'speaker_name') ?? title,
    speakerLang: normalizeWebinarLocale(
      textField(data, 'speakerLang', 'primary_spoken_lang') ?? textField(webinar, 'primary_spoken_lang'),
    ),
    livekitUrl,
    livekitToken,
    roomName: textField(data, 'roomName', 'room_name', 'livekit_room') ?? `webinar:${webinarId ?? seriesSlug}`,
    passToken: textField(data, 'passToken', 'pass_token') ?? request.passToken,
    sceneLayout:
      textField(data, 'sceneLayout', 'scene_layout') ?? textField(snapshot, 'sceneLayout') ?? 'slide_speaker',
    slideTitle: textField(data, 'slideTitle', 'slide_title') ?? pickLocalizedText(slide?.title, preferredLang),
    slideBullets: slideLines(data.slideBullets ?? data.slide_bullets, pickLocalizedText(slide?.body, preferredLang)),
    slideImageUrl: textField(data, 'slideImageUrl', 'slide_image_url') ?? textField(slide, 'media_url'),
    isDemo: false,
  };
}

/**
 * An array of bullets wins over the slide's text even when it is empty. Otherwise "Eins\n\nZwei"
 * gives two lines: a run of line breaks splits once, and the filter removes lines of blanks and
 * the empty pieces at either end.
 */
const slideLines = (bullets: unknown, body: string | undefined): string[] | undefined =>
  Array.isArray(bullets) ? asList(bullets, asText) : body?.split(/[\r\n]+/).filter((line) => line.trim() !== '');

/** A text as it is, or a map's entry for the language, else English, else Russian, else whatever comes first. */
function pickLocalizedText(value: unknown, language: string): string | undefined {
  // With { ru: 'Рост', en: 'Growth' } and "de" the result is "Growth". A map without texts gives
  // undefined, so callers can go on to their next fallback.
  const texts = asMap(value, asText);
  return asText(value) ?? texts[language] ?? texts.en ?? texts.ru ?? Object.values(texts)[0];
}

/** Throws when the message was not taken. */
export async function sendWebinarChatMessage(request: {
  readonly webinarId: string;
  readonly passToken?: string;
  readonly body: string;
  /** The language written in. */
  readonly lang: string;
  readonly signal?: AbortSignal;
}): Promise<{ readonly ok: true; readonly pending?: boolean }> {
  const { webinarId, passToken, body, lang, signal } = request;
  const { ok, status, data } = await callService(`${webinarPath(webinarId)}/chat`, {
    body: { ticket: passToken ?? '', pass_token: passToken, body, lang },
    signal,
  });
  if (!ok) throw new Error(textField(data, 'error') || `Chat send failed (${status})`);
  // A `pending` that is no boolean is reported as undefined, not as false.
  return { ok: true, pending: typeof data?.pending === 'boolean' ? data.pending : undefined };
}

/** Raises or lowers the hand, and gives the place on the stage that follows. Throws when the service refuses. */
export async function submitStageHandRequest(request: {
  readonly webinarId: string;
  readonly passToken?: string;
  readonly raised: boolean;
  readonly spokenLang: string;
  readonly signal?: AbortSignal;
}): Promise<{ readonly status: string }> {
  const { webinarId, passToken, raised, spokenLang, signal } = request;
  const answer = await callService(`${webinarPath(webinarId)}/stage-request`, {
    body: { pass_token: passToken, action: raised ? 'raise' : 'cancel', spoken_lang: spokenLang },
    signal,
  });
  const status = textField(answer.data, 'status');
  // The caller needs the resulting place, so a success without a status throws as well.
  if (!answer.ok || !status)
    throw new Error(textField(answer.data, 'error') || `Stage request failed (${answer.status})`);
  return { status };
}
