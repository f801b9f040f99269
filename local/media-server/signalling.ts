import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { gunzipSync } from 'node:zlib';
import { JoinRequest, WrappedJoinRequest, WrappedJoinRequest_Compression } from '@livekit/protocol';
import { type WebSocket, WebSocketServer } from 'ws';
import { type AccessGrant, type MediaKeys, verifyAccessToken } from './access-token.ts';

/** Somebody at the door with a valid token. */
export interface Visitor {
  socket: WebSocket;
  grant: AccessGrant;
  request: JoinRequest;
}

const requestLimit = 1024 * 1024;
/** How long a client may take to close its side. */
const goodbyeMs = 500;

/** Listens for clients on the loopback address and hands over those whose token is valid. */
export async function receiveVisitors(port: number, keys: MediaKeys, onVisitor: (visitor: Visitor) => void) {
  const paramsOf = ({ url = '' }: IncomingMessage) => new URLSearchParams(url.split('?')[1]);
  const grantOf = (request: IncomingMessage) => verifyAccessToken(keys, paramsOf(request).get('access_token') ?? '');

  // A client whose websocket was refused asks here why: only a 401 tells it that trying again is no use.
  const server = createServer(async (request, response) => {
    const status = (await grantOf(request)) ? 200 : 401;
    response
      .writeHead(status, { 'access-control-allow-origin': '*' })
      .end(status === 401 ? 'invalid token' : 'success');
  });
  const sockets = new WebSocketServer({ noServer: true, maxPayload: requestLimit });
  server.on('upgrade', async (request, socket, head) => {
    socket.on('error', () => socket.destroy());
    const refuse = (status: string) => socket.end(`HTTP/1.1 ${status}\r\n\r\n`, () => socket.destroy());
    const grant = await grantOf(request);
    if (!grant) return refuse('401 Unauthorized');
    const joinRequest = readJoinRequest(paramsOf(request).get('join_request') ?? '');
    if (!joinRequest) return refuse('400 Bad Request');
    sockets.handleUpgrade(request, socket, head, (ws) => onVisitor({ socket: ws, grant, request: joinRequest }));
  });
  await new Promise<void>((resolve, reject) => server.once('error', reject).listen(port, '127.0.0.1', resolve));

  return {
    port: (server.address() as AddressInfo).port,
    async close() {
      sockets.close(); // refuses those whose token is still being read
      for (const socket of sockets.clients) {
        socket.close();
        setTimeout(() => socket.terminate(), goodbyeMs).unref();
      }
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
    },
  };
}

function readJoinRequest(encoded: string) {
  try {
    const { joinRequest, compression } = WrappedJoinRequest.fromBinary(Buffer.from(encoded, 'base64url'));
    const isPacked = compression === WrappedJoinRequest_Compression.GZIP;
    return JoinRequest.fromBinary(isPacked ? gunzipSync(joinRequest, { maxOutputLength: requestLimit }) : joinRequest);
  } catch {
    return undefined;
  }
}
