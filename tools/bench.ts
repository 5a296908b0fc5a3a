import { openCollection } from './bed/collection.ts';
import { wayInto } from './bed/way.ts';
import { isFinished } from './games.ts';

// npm run bench [-- game132 …] [--start]
// Measures what each game loads before its first screen, how long that takes on a slow connection, and how much time
// its scripts take in play (not with --start). Only the processor time of the page's thread counts, so a busy machine
// gives nearly the same figures. They are multiplied by 4, because a phone may be that much slower.

const SLOWER = 4;
const SECONDS = 5;
/** Upper limits: what is loaded before the first screen, and milliseconds of script per frame on the slow device. */
const GOAL = { kB: 900, files: 15, seconds: 6, script: 3.5 };
/**
 * Files requested in the last milliseconds before the first screen don't count: it doesn't need them. Some games fade
 * to their menu while they load more.
 */
const BEHIND = 400;

/** Runs in the page before the game: notes when the first screen is there. */
function timeStart(isReady: () => boolean): void {
  const look = () => (isReady() ? Object.assign(window, { readyAt: performance.now() }) : requestAnimationFrame(look));
  look();
}

interface TraceEvent {
  name: string;
  /** Processor time of the thread, in microseconds. */
  tdur?: number;
}

const asked = process.argv.slice(2).filter((word) => !word.startsWith('--'));
const onlyStart = process.argv.includes('--start');
const collection = await openCollection((game) => (asked.length ? asked.includes(game.folder) : isFinished(game)));

/** Milliseconds of script in each frame while `work` runs, the shortest first. */
async function framesDuring(work: () => Promise<void>): Promise<number[]> {
  const categories = ['devtools.timeline', 'disabled-by-default-devtools.timeline'];
  await collection.browser.startTracing(undefined, { categories });
  await work();
  const trace = JSON.parse(String(await collection.browser.stopTracing())) as { traceEvents: TraceEvent[] };
  return trace.traceEvents
    .filter(({ name }) => name === 'FireAnimationFrame')
    .map(({ tdur = 0 }) => (tdur / 1000) * SLOWER)
    .sort((a, b) => a - b);
}

type Game = (typeof collection.games)[number];

/** What a browser loads before the first screen, with texts compressed. The host's own scripts don't count. */
async function measureStart(game: Game): Promise<{ kB: number; files: number; seconds: number }> {
  const { way, width, height } = await wayInto(game);
  const before = new Function(`(${timeStart})(() => !!(${way.ready}))`) as () => void;
  const open = await collection.open(game.folder, { width, height, query: 'ads=none', before, slowLine: true });
  await open.until('window.readyAt', 90);
  const [sizes, readyAt] = await open.read<[number[], number]>(
    `[[...performance.getEntriesByType('navigation'), ...performance.getEntriesByType('resource')]
      .filter(({ name, startTime }) => startTime < readyAt - ${BEHIND} && !/host\\.js|gameapi/.test(name))
      .map(({ encodedBodySize }) => encodedBodySize || 0), readyAt]`,
  );
  await open.close();
  return { kB: sizes.reduce((sum, size) => sum + size, 0) / 1000, files: sizes.length, seconds: readyAt / 1000 };
}

async function measurePlay(game: Game): Promise<number[]> {
  const { way, width, height } = await wayInto(game);
  const open = await collection.open(game.folder, { width, height, card: true, query: 'ads=none' });
  await open.until(way.ready, 60);
  await way.toPlay(open);
  const frames = await framesDuring(() => (way.play ? way.play(open) : open.wait(SECONDS)));
  await open.close();
  return frames;
}

const rows: Record<string, Record<string, string>> = {};
const missed: string[] = [];
for (const game of collection.games) {
  const { kB, files, seconds } = await measureStart(game);
  const row: Record<string, string> = {
    'kB before the first screen': kB.toFixed(0),
    files: String(files),
    'seconds on a slow line': seconds.toFixed(1),
  };
  let isMissed = kB > GOAL.kB || files > GOAL.files || seconds > GOAL.seconds;
  if (!onlyStart) {
    const frames = await measurePlay(game);
    const script = frames.reduce((sum, time) => sum + time, 0) / frames.length;
    const part = (share: number) => frames[Math.floor(frames.length * share)]!.toFixed(1);
    Object.assign(row, {
      'ms of script a frame': script.toFixed(1),
      'one in twenty': part(0.95),
      longest: part(0.999),
    });
    isMissed ||= script > GOAL.script;
  }
  rows[`${game.folder} ${game.name}`] = row;
  if (isMissed) missed.push(game.folder);
}
console.table(rows);
const goal = `${GOAL.kB} kB, ${GOAL.files} files, ${GOAL.seconds} s, ${GOAL.script} ms`;
console.log(missed.length ? `beyond the goal (${goal}): ${missed.join(', ')}` : `all within the goal: ${goal}`);
await collection.close();
