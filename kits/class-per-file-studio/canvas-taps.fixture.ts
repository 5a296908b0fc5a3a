import type { OpenGame } from '../../tools/bed/open-game.ts';

/** Converts canvas coordinates to window coordinates. */
async function seenAt(game: OpenGame, x: number, y: number): Promise<[number, number]> {
  const [scale, left, top] = await game.read<[number, number, number]>(
    '[1 / s_fInverseScaling, s_iCanvasOffsetWidth, s_iCanvasOffsetHeight]',
  );
  return [x * scale + left, y * scale + top];
}

type Place = readonly [x: number, y: number];

/** Taps at a place of the canvas, whichever part of it the window shows. */
export const tapCanvas = async (game: OpenGame, x: number, y: number): Promise<void> =>
  game.tap(...(await seenAt(game, x, y)));

export const dragCanvas = async (game: OpenGame, from: Place, to: Place): Promise<void> =>
  game.drag(await seenAt(game, ...from), await seenAt(game, ...to));
