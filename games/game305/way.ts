import type { OpenGame } from '../../tools/bed/open-game.ts';
import type { Way } from '../../tools/bed/way.ts';

/** Where a place of the canvas is seen in the window. */
export async function seenAt(game: OpenGame, x: number, y: number): Promise<[number, number]> {
  const [scale, left, top] = await game.read<[number, number, number]>(
    '[1 / s_fInverseScaling, s_iCanvasOffsetWidth, s_iCanvasOffsetHeight]',
  );
  return [x * scale + left, y * scale + top];
}

const tapAt = async (game: OpenGame, x: number, y: number) => game.tap(...(await seenAt(game, x, y)));

/** Swipes from the ball's first place. */
const swipeTo = async (game: OpenGame, x: number, y: number) =>
  game.drag(await seenAt(game, 384, 1050), await seenAt(game, x, y));

export default {
  ready: 'window.s_oMenu',
  async toPlay(game) {
    await tapAt(game, 384, 1091);
    await game.until('s_oGame');
    // Away with the help panel.
    await tapAt(game, 384, 300);
    await game.wait(0.6);
  },
  async play(game) {
    for (let i = 0; i < 2; i++) {
      await swipeTo(game, 384, 700);
      await game.wait(2);
    }
  },
} satisfies Way;
