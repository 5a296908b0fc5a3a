import { join } from 'node:path';
import { seeded } from '../../platform/random.ts';
import { ROOT } from '../games.ts';
import { Hands } from './hands.ts';
import { picturePath, type Trial, type Tried } from './trial.ts';

/** Seconds of game time after which random input must have changed the picture. */
const STANDS = 120;
const LOOK_EVERY = 15;
/** Megabytes by which memory must grow to count as a leak; less is noise. */
const GROWTH = 8;
const MOST_FAULTS = 8;

async function storm(tried: Tried, seed: number, minutes: number): Promise<string[]> {
  const { game, way } = tried;
  const random = seeded(seed);
  const faults = new Set<string>();
  const done: string[] = [];
  const note = (fault: string) => faults.add(`${fault}\n      after ${done.slice(-6).join('; ')}`);

  for (let time = 0, visit = 0; time < minutes * 60 && faults.size < MOST_FAULTS; visit++) {
    const open = await tried.open({ touch: true, frame: 0.1 });
    const session = await open.page.context().newCDPSession(open.page);
    const memory = async () => {
      await session.send('HeapProfiler.collectGarbage');
      return (await session.send('Runtime.getHeapUsage')).usedSize / 1e6;
    };
    // Close pages that the game opens, such as shops.
    open.page.context().on('page', (other) => void (other !== open.page && other.close()));
    const hands = new Hands(open, session, random);
    let known = 0;
    /** The last screenshot in portrait and in landscape, by width: turning the phone doesn't count as a change. */
    const seen = new Map<number, string>();
    let since = time;
    let looked = time;
    let early: number | undefined;
    const address = open.page.url();
    try {
      await open.until(way.ready, 60);
      // The first visit begins in the menu. Later ones begin in play, where players spend most of their time.
      if (visit > 0) await way.toPlay(open);
      const from = time;
      // A game may leave its page: its exit button does that.
      while (time < minutes * 60 && time - since < STANDS && faults.size < MOST_FAULTS && open.page.url() === address) {
        done.push(await hands.act());
        const pause = random() ** 3 * 2;
        await open.wait(pause);
        time += pause + 0.15;
        for (const fault of open.faults.slice(known)) note(fault);
        known = open.faults.length;
        if (time - looked < LOOK_EVERY) continue;
        looked = time;
        const now = (await open.shot()).toString('base64');
        const shape = open.page.viewportSize()!.width;
        if (now !== seen.get(shape)) since = time;
        seen.set(shape, now);
        if (time - from > 60) early ??= await memory();
      }
      if (time - since >= STANDS) {
        const file = picturePath(game.folder, `stands-${seed}-${visit}`);
        await open.shot(join(ROOT, file));
        note(`nothing has changed for ${STANDS} s (${file})`);
      }
      const late = early && (await memory());
      if (early && late && late - early > GROWTH && late > early * 1.3)
        note(
          `memory grows from ${early.toFixed(0)} to ${late.toFixed(0)} MB in ${((time - from) / 60).toFixed(1)} min`,
        );
    } catch (error) {
      // When a game leaves its page, calls fail a moment before the address changes.
      await open.page.waitForURL((url) => url.href !== address, { timeout: 10_000 }).catch(() => undefined);
      if (open.page.url() === address) note(String(error).split('\n')[0]!);
    }
    await open.close();
    // Count some time for each visit, or the loop might never end.
    time += 5;
  }
  return [...faults];
}

export const storms = (seed: number, minutes: number): Trial[] =>
  [seed, seed + 1].map((seed) => ({
    name: `${minutes} minutes of random fingers and keys, seed ${seed}`,
    run: (tried) => storm(tried, seed, minutes),
  }));
