import type { Server as HttpServer, RequestListener } from 'node:http';
import { type AddressInfo, createServer } from 'node:net';
import { Server } from '@colyseus/core';
import { WebSocketTransport } from '@colyseus/ws-transport';
import { CalmLog } from './log.ts';
import { MatchRoom } from './match-room.ts';
import { shareRooms } from './shared.ts';

export interface RoomServer {
  /** The address at which games find it. */
  address: string;
  close(): Promise<void>;
}

interface RoomServerOptions {
  /** The port to open; 0 for any free one. */
  port?: number;
  host?: string;
  /** Several processes and machines share their rooms through a Redis at this address. */
  redis?: string;
  /** Address at which players of the other processes find this one, without `ws://`. By default its host and port. */
  publicAddress?: string;
  log?: CalmLog;
}

/** A device that doesn't answer within a few seconds has gone. */
const GONE = { pingInterval: 3000, pingMaxRetries: 2 };
const LARGEST = 16 * 1024;

/** Answers health checks at `/`, and refuses requests that are too long. The library does neither. */
function answerShortly(http: HttpServer): void {
  const [answer] = http.listeners('request') as RequestListener[];
  http.removeAllListeners('request');
  http.on('request', (request, response) => {
    const { url = '', method, headers } = request;
    const length = Number(headers['content-length'] ?? (method === 'POST' ? Infinity : 0));
    if (url === '/') response.end('rooms');
    else if (!url.startsWith('/matchmake/')) response.writeHead(404).end();
    else if (length > LARGEST) response.writeHead(413, { connection: 'close' }).end();
    else answer?.(request, response);
  });
}

export async function openRoomServer({
  port = 0,
  host = 'localhost',
  redis,
  publicAddress,
  log = new CalmLog(),
}: RoomServerOptions = {}): Promise<RoomServer> {
  const transport = new WebSocketTransport({ ...GONE, maxPayload: LARGEST });
  // The other processes must know the port before it is open.
  if (redis && port === 0) port = await freePort();
  const server = new Server({
    transport,
    logger: log,
    greet: false,
    gracefullyShutdown: false,
    ...(redis ? { ...shareRooms(redis, log), publicAddress: publicAddress ?? `${host}:${port}` } : {}),
  });
  server.define('match', MatchRoom).filterBy(['game', 'size', 'called']);
  await server.listen(port);
  answerShortly(transport.server as HttpServer);
  const { port: own } = transport.server!.address() as AddressInfo;
  return { address: `ws://${host}:${own}`, close: () => server.gracefullyShutdown(false) };
}

export function freePort(): Promise<number> {
  return new Promise((found, fail) => {
    const probe = createServer();
    probe.once('error', fail);
    probe.listen(0, () => {
      const { port } = probe.address() as AddressInfo;
      probe.close(() => found(port));
    });
  });
}
