import { openCollection } from './bed/collection.ts';
import { wayInto } from './bed/way.ts';

// npm run bench [-- game132 …]: what each game loads and how hard it works, on a processor slowed four times.

const SLOWED = 4;
const SECONDS = 5;

/** Runs in the page before the game: notes how long the script of each frame takes, and when the first screen is there. */
function timeFrames(isReady: () => boolean): void {
  const timed = { frames: [] as number[], notReady: 0, ready: false };
  const request = window.requestAnimationFrame;
  // An event's time is finer than the clock that pages may read.
  const now = () => new Event('now').timeStamp;
  window.requestAnimationFrame = (callback) =>
    request.call(window, (time) => {
      const from = now();
      callback(time);
      timed.frames.push(now() - from);
      timed.ready ||= isReady();
      if (!timed.ready) timed.notReady = now();
    });
  Object.assign(window, { timed });
}

const asked = process.argv.slice(2);
const collection = await openCollection((game) => asked.length === 0 || asked.includes(game.folder));
const rows: Record<string, Record<string, string>> = {};

for (const game of collection.games) {
  const { way, width, height } = await wayInto(game);
  const before = new Function(`(${timeFrames})(() => !!(${way.ready}))`) as () => void;
  const from = Date.now();
  const open = await collection.open(game.folder, { width, height, card: true, query: 'ads=none', before });
  const session = await open.page.context().newCDPSession(open.page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  await open.until(way.ready, 60);
  const seconds = (Date.now() - from) / 1000;
  // What is asked for later loads behind the first screen.
  const bytes = await open.read<number>(
    `performance.getEntriesByType("resource").filter((r) => r.startTime < timed.notReady)
      .reduce((sum, r) => sum + (r.decodedBodySize || 0), 0)`,
  );
  await way.toPlay(open);

  await open.read('timed.frames.length = 0');
  if (way.play) await way.play(open);
  else await open.wait(SECONDS);
  const times = await open.read<number[]>('timed.frames.sort((a, b) => a - b)');
  const part = (share: number) => `${times[Math.floor(times.length * share)]!.toFixed(1)} ms`;
  rows[`${game.folder} ${game.name}`] = {
    'until the first screen': `${Math.round(bytes / 1000)} kB, ${seconds.toFixed(1)} s`,
    'script a frame': `${(times.reduce((sum, time) => sum + time, 0) / times.length).toFixed(1)} ms`,
    'one in twenty takes': part(0.95),
    'the longest': part(0.999),
    frames: String(times.length),
  };
  await open.close();
}
console.table(rows);
await collection.close();
