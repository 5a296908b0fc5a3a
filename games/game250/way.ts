import type { OpenGame } from '../../tools/bed/open-game.ts';
import type { Way } from '../../tools/bed/way.ts';

const sizeOf = (game: OpenGame) => game.page.viewportSize()!;

/**
 * Flicks the ball, and waits for the next one. `aside`: how far the finger moves sideways, as a share of its way up.
 */
export async function flick(game: OpenGame, aside: number): Promise<void> {
  const { width, height } = sizeOf(game);
  const up = height * 0.3;
  await game.until('!ballGestartet && input_erlaubt');
  await game.drag([width / 2, height * 0.86], [width / 2 + aside * up, height * 0.86 - up], 150);
  await game.until('!ballGestartet');
}

/** Lets the round's clock run out. */
export const endRound = (game: OpenGame) => game.read('zahlenSafe[0] = "0"');

export default {
  ready: 'window.input_erlaubt',
  async toPlay(game) {
    const { width, height } = sizeOf(game);
    await game.tap(width / 2, height * 0.66);
    await game.until('spielAktiv');
  },
  async play(game) {
    for (const aside of [-0.4, 0.45, 0.1]) await flick(game, aside);
  },
  async save(game) {
    for (let i = 0; i < 12 && !(await game.read('punkteZiel')); i++) await flick(game, i % 2 ? 0.4 : -0.35);
    await endRound(game);
    await game.until('!spielAktiv && input_erlaubt');
  },
} satisfies Way;
