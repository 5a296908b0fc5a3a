import { fingersOn } from '../../kits/event-sheet/window.fixture.ts';
import type { OpenGame } from '../../tools/bed/open-game.ts';
import type { Way } from '../../tools/bed/way.ts';

export const { seenAt, tapAt } = fingersOn(450, 800);

/** Waits until a button with this action is visible, and taps it. */
export async function tapButton(game: OpenGame, action: string, index = 0): Promise<void> {
  const shown = `button.find((one) => one.buttonAction === '${action}' && one.index === ${index})`;
  await game.until(shown);
  const { x, y } = await game.read<{ x: number; y: number }>(`(({ x, y }) => ({ x, y }))(${shown})`);
  await tapAt(game, x, y);
}

/** Holds until the shot is at full strength, and releases it. */
export async function shoot(game: OpenGame, x: number, y: number): Promise<void> {
  const { mouse } = game.page;
  await mouse.move(...seenAt(game, x, y));
  await mouse.down();
  await game.wait(1.1);
  await mouse.up();
  await game.wait(0.3);
}

export default {
  ready: 'window.LayoutName === "main_menu"',
  async toPlay(game) {
    // The fifth level has crowds of monsters.
    await tapButton(game, 'level', 4);
    await game.until('LayoutName === "level" && timeLeft < 90');
  },
  async play(game) {
    for (const x of [120, 330, 225]) await shoot(game, x, 300);
  },
} satisfies Way;
