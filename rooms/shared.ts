import { RedisDriver } from '@colyseus/redis-driver';
import { RedisPresence } from '@colyseus/redis-presence';
import type { CalmLog } from './log.ts';

/** A connection to Redis, which reconnects by itself. */
interface Connection {
  on(event: 'error', hear: (error: Error) => void): void;
  on(event: 'ready', hear: () => void): void;
}

/** Lets several servers share their rooms, through the Redis at an address. */
export function shareRooms(address: string, log: CalmLog): { driver: RedisDriver; presence: RedisPresence } {
  const driver = new RedisDriver(address);
  const presence = new RedisPresence(address);
  const { _client } = driver as unknown as { _client: Connection };
  const { pub, sub } = presence as unknown as { pub: Connection; sub: Connection };
  for (const connection of [_client, pub, sub]) connection.on('error', ({ message }) => log.error(`Redis: ${message}`));
  // The driver reuses a search that is still waiting for Redis. If Redis was away, that answer never comes, and all
  // later searches would wait for it too.
  _client.on('ready', () => {
    Object.assign(driver, { _concurrentRoomCacheRequest: undefined, _roomCacheRequestByName: {} });
  });
  return { driver, presence };
}
