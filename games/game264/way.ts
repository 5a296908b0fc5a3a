import { fingersOn } from '../../kits/event-sheet/window.fixture.ts';
import type { OpenGame } from '../../tools/bed/open-game.ts';
import type { Way } from '../../tools/bed/way.ts';

const { tapAt } = fingersOn(800, 450);

/** Taps buttons by number as soon as they have stopped moving. Waits each time for the screen that the button opens. */
export async function go(game: OpenGame, ...steps: [id: number, screen: string][]): Promise<void> {
  for (const [id, screen] of steps) {
    const shown = `menubutton.find((one) => one.buttonId === ${id})`;
    await game.until(`${shown} && Math.abs(${shown}.went.x) + Math.abs(${shown}.went.y) < 0.01`);
    const { x, y } = await game.read<{ x: number; y: number }>(`(({ x, y }) => ({ x, y }))(${shown})`);
    await tapAt(game, x, y);
    await game.until(`LayoutName === "${screen}"`, 60);
  }
}

/** Chooses the first unlocked team. */
export async function chooseTeam(game: OpenGame): Promise<void> {
  const { x, y } = await game.read<{ x: number; y: number }>(
    '(({ x, y, screen }) => ({ x: x + 400 - screen.view.x, y }))(teambutton.find((one) => teamsArray.at(one.buttonId, 12) === 0))',
  );
  await tapAt(game, x, y);
}

export default {
  ready: 'window.LayoutName === "mainMenu"',
  async toPlay(game) {
    await go(game, [0, 'teamPick']);
    await chooseTeam(game);
    await go(game, [2, 'beforeMatchGroups'], [2, 'matchIntroBasket'], [2, 'matchBasket']);
    await game.wait(2);
  },
} satisfies Way;
