import { fingersOn } from '../../kits/event-sheet/window.fixture.ts';
import type { OpenGame } from '../../tools/bed/open-game.ts';
import type { Way } from '../../tools/bed/way.ts';

export const { seenAt, tapAt } = fingersOn(800, 450);

/** Taps a menu button, once it stands where it belongs. */
export async function tapButton(game: OpenGame, id: number, kind = 'menubutton'): Promise<void> {
  const shown = `${kind}.find((one) => one.buttonId === ${id})`;
  await game.until(`${shown} && Math.abs(${shown}.went.x) + Math.abs(${shown}.went.y) < 0.01`);
  const { x, y } = await game.read<{ x: number; y: number }>(`(({ x, y }) => ({ x, y }))(${shown})`);
  await tapAt(game, x, y);
}

export default {
  ready: 'window.LayoutName === "pickLeague"',
  async toPlay(game) {
    await tapButton(game, 0);
    await game.until('LayoutName === "mainMenu"');
  },
} satisfies Way;
