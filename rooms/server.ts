import { createServer as createHttpServer } from 'node:http';
import { type AddressInfo, createServer } from 'node:net';
import { Server } from '@colyseus/core';
import { RedisDriver } from '@colyseus/redis-driver';
import { RedisPresence } from '@colyseus/redis-presence';
import { WebSocketTransport } from '@colyseus/ws-transport';
import { MatchRoom } from './match-room.ts';

export interface RoomServer {
  /** Where games find it. */
  address: string;
  close(): Promise<void>;
}

interface RoomServerOptions {
  /** 0 for any free one. */
  port?: number;
  host?: string;
  /** Several processes and machines share their rooms through a Redis at this address. */
  redis?: string;
  /** Where players of the other processes find this one, without `ws://`: its host and port, if nothing else is told. */
  publicAddress?: string;
}

/** A device that doesn't answer within about so many seconds has gone. */
const GONE = { pingInterval: 3000, pingMaxRetries: 2 };
const LARGEST = 16 * 1024;

export async function openRoomServer({
  port = 0,
  host = 'localhost',
  redis,
  publicAddress,
}: RoomServerOptions = {}): Promise<RoomServer> {
  // Whoever watches over the server gets an answer.
  const http = createHttpServer((_, answer) => answer.end('rooms'));
  const transport = new WebSocketTransport({ ...GONE, maxPayload: LARGEST, server: http });
  // Others must know the port before it is open.
  if (redis && port === 0) port = await freePort();
  const server = new Server({
    transport,
    greet: false,
    gracefullyShutdown: false,
    ...(redis
      ? {
          driver: new RedisDriver(redis),
          presence: new RedisPresence(redis),
          publicAddress: publicAddress ?? `${host}:${port}`,
        }
      : {}),
  });
  // The library would keep a request of any length.
  http.prependListener('request', (request) => {
    let length = 0;
    request.on('data', (part: Buffer) => {
      length += part.length;
      if (length > LARGEST) request.destroy();
    });
  });
  server.define('match', MatchRoom).filterBy(['game', 'size', 'called']);
  await server.listen(port);
  const { port: own } = http.address() as AddressInfo;
  return { address: `ws://${host}:${own}`, close: () => server.gracefullyShutdown(false) };
}

function freePort(): Promise<number> {
  return new Promise((found, fail) => {
    const probe = createServer();
    probe.once('error', fail);
    probe.listen(0, () => {
      const { port } = probe.address() as AddressInfo;
      probe.close(() => found(port));
    });
  });
}
