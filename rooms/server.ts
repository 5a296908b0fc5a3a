import type { AddressInfo } from 'node:net';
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
}

/** A device that doesn't answer within about so many seconds has gone. */
const GONE = { pingInterval: 3000, pingMaxRetries: 2 };
const LARGEST = 16 * 1024;

export async function openRoomServer({
  port = 0,
  host = 'localhost',
  redis,
}: RoomServerOptions = {}): Promise<RoomServer> {
  const transport = new WebSocketTransport({ ...GONE, maxPayload: LARGEST });
  const server = new Server({
    transport,
    greet: false,
    gracefullyShutdown: false,
    ...(redis ? { driver: new RedisDriver(redis), presence: new RedisPresence(redis) } : {}),
  });
  server.define('match', MatchRoom).filterBy(['game', 'size', 'called']);
  await server.listen(port);
  const { port: own } = transport.server!.address() as AddressInfo;
  return { address: `ws://${host}:${own}`, close: () => server.gracefullyShutdown(false) };
}
