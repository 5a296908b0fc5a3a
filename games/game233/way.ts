import { fingersOn } from '../../kits/event-sheet/window.fixture.ts';
import type { OpenGame } from '../../tools/bed/open-game.ts';
import type { Way } from '../../tools/bed/way.ts';
import { HEIGHT, WIDTH } from './screens/stage.ts';

export const { tapAt, seenAt } = fingersOn(WIDTH, HEIGHT);

/** Flicks a disc towards a place: drags the other way and releases the mouse. */
export async function flick(game: OpenGame, disc: number, to: { x: number; y: number }): Promise<void> {
  const { x, y } = await game.read<{ x: number; y: number }>(`({ x: discs[${disc}].x, y: discs[${disc}].y })`);
  const far = Math.hypot(to.x - x, to.y - y) || 1;
  const { mouse } = game.page;
  await mouse.move(...seenAt(game, x, y));
  await mouse.down();
  await game.wait(0.1);
  await mouse.move(...seenAt(game, x - ((to.x - x) / far) * 110, y - ((to.y - y) / far) * 110), { steps: 3 });
  await game.wait(0.1);
  await mouse.up();
}

export default {
  ready: 'window.LayoutName === "Login"',
  async toPlay(game) {
    await game.wait(0.5);
    await tapAt(game, 640, 510);
    await game.until('LayoutName === "GameOFF" && Turno >= 0');
  },
  async play(game) {
    const turn = await game.read<number>('Turno');
    await flick(game, turn === 1 ? 3 : 2, { x: 640, y: 360 });
    await game.wait(6);
  },
} satisfies Way;
