import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { openCollection } from './bed/collection.ts';
import type { Way } from './bed/way.ts';

// npm run bench [-- game132 …]: what each game loads and how hard it works, on a processor slowed four times.

const SLOWED = 4;
const SECONDS = 5;

const asked = process.argv.slice(2);
const collection = await openCollection((game) => asked.length === 0 || asked.includes(game.folder));
const rows: Record<string, Record<string, string>> = {};

for (const game of collection.games) {
  if (!existsSync(join(game.path, 'way.ts'))) continue;
  const { default: way } = (await import(join(game.path, 'way.ts'))) as { default: Way };
  const upright = game.orientation === 'portrait';
  const size = upright ? { width: 390, height: 844 } : { width: 844, height: 390 };
  const from = Date.now();
  const open = await collection.open(game.folder, { ...size, query: 'ads=none' });
  const session = await open.page.context().newCDPSession(open.page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  await open.until(way.ready, 60);
  const seconds = (Date.now() - from) / 1000;
  const bytes = await open.read<number>(
    'performance.getEntriesByType("resource").reduce((sum, r) => sum + (r.decodedBodySize || 0), 0)',
  );
  await way.toPlay(open);

  // The processor time of the main thread, so that other work on this machine doesn't count; then as if slowed.
  await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  const measure = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return Object.fromEntries(metrics.map(({ name, value }) => [name, value]));
  };
  await open.read('window.benchFrames = 0; (function next() { window.benchFrames++; requestAnimationFrame(next); })()');
  const before = await measure();
  if (way.play) await way.play(open);
  else await open.wait(SECONDS);
  const after = await measure();
  const frames = await open.read<number>('benchFrames');
  const each = (name: string) => `${(((after[name]! - before[name]!) * 1000 * SLOWED) / frames).toFixed(2)} ms`;
  rows[`${game.folder} ${game.name}`] = {
    'until the first screen': `${Math.round(bytes / 1000)} kB, ${seconds.toFixed(1)} s`,
    'script a frame': each('ScriptDuration'),
    'all work a frame': each('TaskDuration'),
    frames: String(frames),
  };
  await open.close();
}
console.table(rows);
await collection.close();
