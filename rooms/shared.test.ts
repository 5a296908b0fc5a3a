import { type ChildProcess, spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { tmpdir } from 'node:os';
import { fileURLToPath } from 'node:url';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { ServerRooms } from '../platform/rooms/room-server.ts';
import { freePort } from './server.ts';

// Two room servers that share a Redis, as on two machines.

const hasRedis = spawnSync('redis-server', ['--version']).status === 0;
const running = new Set<ChildProcess>();

function start(command: string, args: readonly string[], env: Record<string, string> = {}): ChildProcess {
  const cwd = fileURLToPath(new URL('..', import.meta.url));
  const child = spawn(command, args, { cwd, env: { ...process.env, ...env }, stdio: ['ignore', 'pipe', 'inherit'] });
  running.add(child);
  return child;
}

async function end(child: ChildProcess, signal: NodeJS.Signals): Promise<void> {
  running.delete(child);
  child.kill(signal);
  await once(child, 'exit');
}

let redisPort = 0;
async function startRedis(): Promise<ChildProcess> {
  const options = { port: redisPort, bind: '127.0.0.1', save: '', appendonly: 'no', dir: tmpdir() };
  const redis = start(
    'redis-server',
    Object.entries(options).flatMap(([name, value]) => [`--${name}`, String(value)]),
  );
  await once(redis.stdout!, 'data');
  return redis;
}

async function startRooms(port: number): Promise<ChildProcess> {
  const settings = { HOST: 'localhost', PORT: String(port), REDIS_URL: `redis://127.0.0.1:${redisPort}` };
  const server = start(process.execPath, ['--import', 'tsx', 'tools/rooms.ts'], settings);
  await once(server.stdout!, 'data');
  return server;
}

let redis: ChildProcess;
let ports: number[];
let servers: ChildProcess[];
beforeAll(async () => {
  if (!hasRedis) return;
  redisPort = await freePort();
  ports = [await freePort(), await freePort()];
  redis = await startRedis();
  servers = await Promise.all(ports.map(startRooms));
}, 60_000);
afterAll(() => {
  for (const child of running) child.kill('SIGKILL');
});

/** Joins a room over one of the two servers. */
const enter = (server: number, alone?: number) =>
  new ServerRooms(`ws://localhost:${ports[server]}`, alone).join({ game: 'pixel-football', size: 2 }, {});

async function meet(first: number, second: number): Promise<void> {
  const [ana, ben] = [await enter(first), await enter(second)];
  await expect.poll(() => ana.players.length, { timeout: 5000 }).toBe(2);
  expect([ana.me, ben.me]).toEqual([1, 2]);
  for (const room of [ana, ben]) room.leave();
}

test.runIf(hasRedis)('players on two servers get into one room, also after a server crash or restart', async () => {
  await meet(0, 1);
  await meet(1, 0);
  for (const signal of ['SIGTERM', 'SIGKILL'] as const) {
    await end(servers[0]!, signal);
    await meet(1, 1);
    servers[0] = await startRooms(ports[0]!);
    await meet(0, 1);
    await meet(1, 0);
  }
});

test.runIf(hasRedis)('nobody can join while Redis is down, but a waiting player is found afterwards', async () => {
  const waiting = await enter(0, 4);
  await end(redis, 'SIGKILL');
  await expect(enter(1)).rejects.toThrow();
  // Wait until the server has given up its request to Redis.
  await new Promise((go) => setTimeout(go, 8000));
  redis = await startRedis();
  // A player who joins in the first seconds may have to try again.
  const newcomer = await enter(1).catch(() => enter(1));
  await expect.poll(() => waiting.players.length, { timeout: 25_000 }).toBe(2);
  for (const room of [waiting, newcomer]) room.leave();
});
