import type { OpenGame } from '../../../tools/bed/open-game.ts';
import { fingersOn } from '../window.fixture.ts';
import { HEIGHT, WIDTH } from './parts/cup-screen.ts';

// How a test in the browser finds its way through a cup.

export const { seenAt, tapAt } = fingersOn(WIDTH, HEIGHT);

/** Taps a button by its number, once it stands still. */
export async function tapButton(game: OpenGame, id: number, kind = 'menubutton'): Promise<void> {
  const shown = `${kind}.find((one) => one.buttonId === ${id})`;
  await game.until(`${shown} && Math.abs(${shown}.went.x) + Math.abs(${shown}.went.y) < 0.01`);
  const { x, y } = await game.read<{ x: number; y: number }>(`(({ seenAt: { x, y } }) => ({ x, y }))(${shown})`);
  await tapAt(game, x, y);
}

/** Taps buttons in turn, and waits for the screen to which each leads. */
export async function go(game: OpenGame, ...steps: [id: number, screen: string][]): Promise<void> {
  for (const [id, screen] of steps) {
    await tapButton(game, id);
    await game.until(`LayoutName === "${screen}"`, 60);
  }
}

/** From the first league to the table of the first team's group. */
export async function toGroups(game: OpenGame): Promise<void> {
  await go(game, [0, 'mainMenu']);
  await fromMenu(game);
}

/** The same from the main menu on. */
export async function fromMenu(game: OpenGame): Promise<void> {
  await go(game, [0, 'teamPick']);
  // The row of teams finds its place in the window.
  await game.wait(0.3);
  const { x, y } = await game.read<{ x: number; y: number }>('(({ x, y }) => ({ x, y }))(teambutton[0].seenAt)');
  await tapAt(game, x, y);
  await go(game, [2, 'beforeMatchGroups']);
}

/** Holds a place for some seconds. */
async function hold(game: OpenGame, x: number, y: number, seconds: number): Promise<void> {
  const { mouse } = game.page;
  await mouse.move(...seenAt(game, x, y));
  await mouse.down();
  await game.wait(seconds);
  await mouse.up();
}

/** One kick of a shoot-out: a shot, or a dive to where the ball goes, this many seconds after the kick has begun. */
export async function kick(game: OpenGame, dives = 2.5): Promise<void> {
  const shot = await game.read<number>('shotNumber');
  if (await game.read('whoShoots === "player"')) await hold(game, 400, 300, 0.7);
  else {
    await game.wait(dives);
    const [x, y] = await game.read<[number, number]>('[cpuShootX, cpuShootY]');
    await hold(game, x, y, 0.1);
  }
  await game.until(`LayoutName !== "ballFlight3" || shotNumber > ${shot}`, 60);
}
