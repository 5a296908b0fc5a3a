import { RedisDriver } from '@colyseus/redis-driver';
import { RedisPresence } from '@colyseus/redis-presence';
import type { CalmLog } from './log.ts';

/** Can tell that it has lost its Redis; it looks for it again by itself. */
interface Connection {
  on(event: 'error', hear: (error: Error) => void): void;
}

/** Lets several servers share their rooms, through the Redis at an address. */
export function shareRooms(address: string, log: CalmLog): { driver: RedisDriver; presence: RedisPresence } {
  const driver = new RedisDriver(address);
  const presence = new RedisPresence(address);
  const { _client } = driver as unknown as { _client: Connection };
  const { pub, sub } = presence as unknown as { pub: Connection; sub: Connection };
  for (const connection of [_client, pub, sub]) connection.on('error', ({ message }) => log.error(`Redis: ${message}`));
  return { driver, presence };
}
