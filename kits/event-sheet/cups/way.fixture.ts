import type { OpenGame } from '../../../tools/bed/open-game.ts';
import { fingersOn } from '../window.fixture.ts';
import { HEIGHT, WIDTH } from './parts/cup-screen.ts';

// Steps that take a browser test through a cup.

export const { seenAt, tapAt } = fingersOn(WIDTH, HEIGHT);

/** Taps the button with this number, as soon as it has stopped moving. */
export async function tapButton(game: OpenGame, id: number, kind = 'menubutton'): Promise<void> {
  const shown = `${kind}.find((one) => one.buttonId === ${id})`;
  await game.until(`${shown} && Math.abs(${shown}.went.x) + Math.abs(${shown}.went.y) < 0.01`);
  const { x, y } = await game.read<{ x: number; y: number }>(`(({ seenAt: { x, y } }) => ({ x, y }))(${shown})`);
  await tapAt(game, x, y);
}

/** Taps these buttons one after the other, and waits each time for the screen that the button opens. */
export async function go(game: OpenGame, ...steps: [id: number, screen: string][]): Promise<void> {
  for (const [id, screen] of steps) {
    await tapButton(game, id);
    await game.until(`LayoutName === "${screen}"`, 60);
  }
}

/** Chooses the first league and its first team, and stops at the group table. */
export async function toGroups(game: OpenGame): Promise<void> {
  await go(game, [0, 'mainMenu']);
  await fromMenu(game);
}

/** The same, but starts at the main menu. */
export async function fromMenu(game: OpenGame): Promise<void> {
  await go(game, [0, 'teamPick']);
  // The row of teams needs a moment to move to its place in the window.
  await game.wait(0.3);
  const { x, y } = await game.read<{ x: number; y: number }>('(({ x, y }) => ({ x, y }))(teambutton[0].seenAt)');
  await tapAt(game, x, y);
  await go(game, [2, 'beforeMatchGroups']);
}

/** Holds the mouse button down at a place for some seconds. */
async function hold(game: OpenGame, x: number, y: number, seconds: number): Promise<void> {
  const { mouse } = game.page;
  await mouse.move(...seenAt(game, x, y));
  await mouse.down();
  await game.wait(seconds);
  await mouse.up();
}

/** Plays one kick of a shoot-out. It is a shot, or a dive to the ball `dives` seconds after the kick has begun. */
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
