import type { Collection } from '../../tools/bed/collection.ts';
import type { OpenOptions } from '../../tools/bed/open-game.ts';
import way, { seenAt } from './way.ts';

/** Long enough for the busiest machine; a test that passes never comes near it. */
const PATIENCE = 60;
/** Game time between two pictures: as much as the game takes without dropping any. */
const FRAME = 0.1;

/** Runs in the page before the game: its frames come only when they are dealt. */
function holdFrames(): void {
  let now = performance.now();
  let waiting: FrameRequestCallback[] = [];
  performance.now = () => now;
  window.requestAnimationFrame = (callback) => waiting.push(callback);
  window.cancelAnimationFrame = (id) => {
    waiting[id - 1] = () => {};
  };
  Object.assign(window, {
    dealFrame(seconds: number) {
      now += seconds * 1000;
      const due = waiting;
      waiting = [];
      for (const callback of due) callback(now);
    },
  });
}

/** A game in the browser whose time passes only as the test says, so that no machine is too slow to play it. */
export async function openPlayed(games: Collection, options: OpenOptions) {
  const game = await games.open('game305', { ...options, before: holdFrames });

  const play = async (seconds: number) => {
    for (let time = 0; time < seconds; time += FRAME) await game.read(`dealFrame(${FRAME})`);
  };
  /** Plays on until something is true on the page. */
  const until = async (expression: string) => {
    for (const end = Date.now() + PATIENCE * 1000; !(await game.read(`!!(${expression})`)); ) {
      if (Date.now() > end) throw new Error(`never true: ${expression}`);
      await play(FRAME);
    }
  };
  const tap = async (x: number, y: number) => game.page.mouse.click(...(await seenAt(game, x, y)));
  const swipe = async (dx: number, dy: number) => {
    const { mouse } = game.page;
    await mouse.move(...(await seenAt(game, 384, 1050)));
    await mouse.down();
    await mouse.move(...(await seenAt(game, 384 + dx, 1050 + dy)));
    await mouse.up();
  };

  await until(way.ready);
  return { game, play, until, tap, swipe };
}

export type Played = Awaited<ReturnType<typeof openPlayed>>;
