import { CalmLog, tellLost } from '../rooms/log.ts';
import { openRoomServer } from '../rooms/server.ts';

// Runs the room server alone: on the port in PORT (0 for any free one), with the Redis in REDIS_URL if there is one.

const { PORT = '2567', HOST = 'localhost', REDIS_URL, PUBLIC_ADDRESS } = process.env;
const log = new CalmLog();
tellLost(log);
const server = await openRoomServer({
  port: Number(PORT),
  host: HOST,
  redis: REDIS_URL,
  publicAddress: PUBLIC_ADDRESS,
  log,
}).catch((error: NodeJS.ErrnoException) => {
  console.error(error.code === 'EADDRINUSE' ? `Port ${PORT} is in use: name another one in PORT.` : error);
  process.exit(1);
});
// The first address is for players, the second for a proxy.
console.log(PUBLIC_ADDRESS ? `${PUBLIC_ADDRESS}, here ${server.address}` : server.address);
for (const signal of ['SIGTERM', 'SIGINT'] as const)
  process.once(signal, () => void server.close().finally(() => process.exit(0)));
