import type { OpenGame } from '../../tools/bed/open-game.ts';
import type { Way } from '../../tools/bed/way.ts';

/** Presses the middle of an element of the level. */
export async function press(game: OpenGame, name: string): Promise<void> {
  const place = `(({ x, y, width, height }) => [x + width / 2, y + height / 2])(Desk.current.getElementByName('${name}').getBounds())`;
  await game.tap(...(await game.read<[number, number]>(place)));
}

/** Throws the ball: presses `aside` pixels beside the middle and flicks ahead. */
export async function bowl(game: OpenGame, aside = 0): Promise<void> {
  const { width, height } = game.page.viewportSize()!;
  const x = width / 2 + aside;
  await game.drag([x, height * 0.7], [x, height * 0.35], 130);
}

/** True if a human player can throw or the match is over. */
export const HUMAN_READY =
  '(({ gameFinished, isHuman, isBusy, ballBody }) => gameFinished || (isHuman && !isBusy && ballBody.isStatic))(BowlingMode.current)';

export default {
  ready: 'window.Game3D && Game3D.current && !Desk.current.isBusy',
  /** Starts a short match without an opponent. */
  async toPlay(game) {
    await press(game, 'solo');
    await game.until('Desk.current.curLevel === 2');
    await game.wait(0.1);
    await press(game, 'start');
    await game.until('Desk.current.curLevel === 3');
    await game.until(HUMAN_READY);
  },
  async play(game) {
    await bowl(game, 20);
    await game.wait(5);
  },
  async save(game) {
    await game.read('BowlingMode.selectedDifficulty = 2');
  },
} satisfies Way;
