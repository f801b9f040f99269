import { randomBytes } from 'node:crypto';
import { jwtVerify, SignJWT } from 'jose';

/** What the media server and whoever lets people in have in common. */
export interface MediaKeys {
  apiKey: string;
  apiSecret: string;
}

/** What a participant may do in a room. */
export interface Rights {
  canPublish: boolean;
  canPublishData: boolean;
  canSubscribe: boolean;
  /** To change its own name, metadata and attributes. */
  canUpdateMetadata: boolean;
}

/**
 * Who may enter which room. Rights that are left out are given, except that to change one's own metadata, and that to
 * send data where publishing is forbidden.
 */
export interface AccessGrant extends Partial<Rights> {
  room: string;
  identity: string;
  name?: string;
  metadata?: string;
}

/** Keys for one run on this machine, for when the settings name none. */
export const newMediaKeys = (): MediaKeys => ({
  apiKey: `key_${randomBytes(6).toString('hex')}`,
  apiSecret: randomBytes(32).toString('base64url'),
});

const secretOf = (keys: MediaKeys) => new TextEncoder().encode(keys.apiSecret);

/** Signs a grant in LiveKit's own form, so that a real LiveKit server takes it as well. */
export function signAccessToken(keys: MediaKeys, grant: AccessGrant, lifetimeSeconds = 6 * 60 * 60): Promise<string> {
  const { room, identity, name, metadata, canPublish, canPublishData, canSubscribe, canUpdateMetadata } = grant;
  const rights = { canPublish, canPublishData, canSubscribe, canUpdateOwnMetadata: canUpdateMetadata };
  return new SignJWT({ name, metadata, video: { roomJoin: true, room, ...rights } })
    .setProtectedHeader({ alg: 'HS256' })
    .setIssuer(keys.apiKey)
    .setSubject(identity)
    .setNotBefore('0s')
    .setExpirationTime(`${lifetimeSeconds}s`)
    .sign(secretOf(keys));
}

/** The grant in a token, or nothing if it was not signed with these keys, has expired or names no room to join. */
export async function verifyAccessToken(keys: MediaKeys, token: string): Promise<AccessGrant | undefined> {
  const options = { issuer: keys.apiKey, algorithms: ['HS256'] };
  const { payload } = await jwtVerify(token, secretOf(keys), options).catch(() => ({ payload: undefined }));
  const video = payload?.video;
  if (!payload?.sub || !isRecord(video) || video.roomJoin !== true || !textOf(video.room)) return undefined;
  const canPublish = video.canPublish !== false;
  return {
    room: textOf(video.room),
    identity: payload.sub,
    name: textOf(payload.name),
    metadata: textOf(payload.metadata),
    canPublish,
    canPublishData: (video.canPublishData ?? canPublish) !== false,
    canSubscribe: video.canSubscribe !== false,
    canUpdateMetadata: video.canUpdateOwnMetadata === true,
  };
}

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;
const textOf = (value: unknown) => (typeof value === 'string' ? value : '');
