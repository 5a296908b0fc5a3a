import { openCollection } from './bed/collection.ts';
import { wayInto } from './bed/way.ts';
import { isFinished } from './games.ts';

// npm run bench [-- game132 …]: what each game loads and how hard it works. Measured is the time that the page's thread
// computes, so a busy machine gives the same figures; a phone may need four times as long.

const SLOWER = 4;
const SECONDS = 5;

/** Runs in the page before the game: notes when the first screen is there. */
function timeStart(isReady: () => boolean): void {
  const look = () => (isReady() ? Object.assign(window, { readyAt: performance.now() }) : requestAnimationFrame(look));
  look();
}

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** Microseconds that the thread computed. */
  tdur?: number;
}

const asked = process.argv.slice(2);
const collection = await openCollection((game) => (asked.length ? asked.includes(game.folder) : isFinished(game)));

/** Milliseconds of each frame's script while `work` goes on, and of all that the page did. */
async function measure(work: () => Promise<void>): Promise<{ frames: number[]; all: number }> {
  const categories = ['devtools.timeline', 'disabled-by-default-devtools.timeline'];
  await collection.browser.startTracing(undefined, { categories });
  await work();
  const trace = JSON.parse(String(await collection.browser.stopTracing())) as { traceEvents: TraceEvent[] };
  const frames = trace.traceEvents.filter(({ name }) => name === 'FireAnimationFrame');
  const tasks = trace.traceEvents.filter(({ name, tid, pid }) => {
    return name === 'RunTask' && tid === frames[0]?.tid && pid === frames[0]?.pid;
  });
  const times = (events: TraceEvent[]) => events.map(({ tdur = 0 }) => (tdur / 1000) * SLOWER);
  return {
    frames: times(frames).sort((a, b) => a - b),
    all: times(tasks).reduce((sum, time) => sum + time, 0),
  };
}

const rows: Record<string, Record<string, string>> = {};
for (const game of collection.games) {
  const { way, width, height } = await wayInto(game);
  const before = new Function(`(${timeStart})(() => !!(${way.ready}))`) as () => void;
  let open!: Awaited<ReturnType<typeof collection.open>>;
  const start = await measure(async () => {
    open = await collection.open(game.folder, { width, height, card: true, query: 'ads=none', before });
    await open.until('window.readyAt', 60);
  });
  // What is asked for later loads behind the first screen.
  const bytes = await open.read<number>(
    `performance.getEntriesByType("resource").filter((r) => r.startTime < readyAt)
      .reduce((sum, r) => sum + (r.decodedBodySize || 0), 0)`,
  );
  await way.toPlay(open);
  const { frames } = await measure(() => (way.play ? way.play(open) : open.wait(SECONDS)));
  const part = (share: number) => `${frames[Math.floor(frames.length * share)]!.toFixed(1)} ms`;
  rows[`${game.folder} ${game.name}`] = {
    'until the first screen': `${Math.round(bytes / 1000)} kB, ${(start.all / 1000).toFixed(1)} s of work`,
    'script a frame': `${(frames.reduce((sum, time) => sum + time, 0) / frames.length).toFixed(1)} ms`,
    'one in twenty takes': part(0.95),
    'the longest': part(0.999),
    frames: String(frames.length),
  };
  await open.close();
}
console.table(rows);
await collection.close();
