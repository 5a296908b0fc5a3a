import { fromMenu, go, tapAt, tapButton } from '../../kits/event-sheet/cups/way.fixture.ts';
import type { OpenGame } from '../../tools/bed/open-game.ts';
import type { Way } from '../../tools/bed/way.ts';

const TARGET = 'menubutton[0]?.screen.layers.find(({ name }) => name === "target")?.things[0]';

/** Saves one shot: taps the target when it appears, and again if a defender has changed the ball's direction. */
export async function keep(game: OpenGame): Promise<void> {
  await game.until(`menubutton.some(({ buttonId }) => buttonId === 2) || ${TARGET}?.visible`, 60);
  for (let i = 0; i < 5; i++) {
    const at = await game.read<{ x: number; y: number } | null>(
      `((target) => target?.visible ? { x: target.x, y: target.y } : null)(${TARGET})`,
    );
    if (!at) return;
    await tapAt(game, at.x, at.y);
    await game.wait(0.2);
  }
}

export default {
  ready: 'window.LayoutName === "mainMenu"',
  async toPlay(game) {
    await fromMenu(game);
    await go(game, [2, 'matchIntroV2'], [2, 'goalkeeperAction']);
    await tapButton(game, 0);
  },
  play: keep,
} satisfies Way;
