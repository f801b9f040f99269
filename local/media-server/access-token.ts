import { randomBytes } from 'node:crypto';
import { jwtVerify, SignJWT } from 'jose';

/** What the media server and whoever lets people in have in common. */
export interface MediaKeys {
  apiKey: string;
  apiSecret: string;
}

/** Who may enter which room, and what they may do there. What is left out is allowed. */
export interface AccessGrant {
  room: string;
  identity: string;
  name?: string;
  metadata?: string;
  canPublish?: boolean;
  canPublishData?: boolean;
  canSubscribe?: boolean;
}

/** Keys for one run on this machine, for when the settings name none. */
export const newMediaKeys = (): MediaKeys => ({
  apiKey: `key_${randomBytes(6).toString('hex')}`,
  apiSecret: randomBytes(32).toString('base64url'),
});

const secretOf = (keys: MediaKeys) => new TextEncoder().encode(keys.apiSecret);

/** Signs a grant in LiveKit's own form, so that a real LiveKit server takes it as well. */
export function signAccessToken(keys: MediaKeys, grant: AccessGrant, lifetimeSeconds = 6 * 60 * 60): Promise<string> {
  const { room, identity, name, metadata, ...rights } = grant;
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
  return {
    room: textOf(video.room),
    identity: payload.sub,
    name: textOf(payload.name),
    metadata: textOf(payload.metadata),
    canPublish: video.canPublish !== false,
    canPublishData: video.canPublishData !== false,
    canSubscribe: video.canSubscribe !== false,
  };
}

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;
const textOf = (value: unknown) => (typeof value === 'string' ? value : '');
