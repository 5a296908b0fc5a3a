import type { OpenGame } from '../../tools/bed/open-game.ts';
import type { Way } from '../../tools/bed/way.ts';

/** Converts a point of the 800 × 500 stage to a point of the window. */
export function seenAt(game: OpenGame, x: number, y: number): [number, number] {
  const { width, height } = game.page.viewportSize()!;
  const scale = Math.min(width / 800, height / 500);
  return [(width - 800 * scale) / 2 + x * scale, (height - 500 * scale) / 2 + y * scale];
}

export const tapAt = (game: OpenGame, x: number, y: number) => game.tap(...seenAt(game, x, y));

export default {
  ready: 'window.Main && Main.instance && Main.instance.myTitleScreen',
  async toPlay(game) {
    await game.wait(0.5);
    await tapAt(game, 400, 235);
    await game.until('Main.instance.displayWorld.castList.length > 60');
    // A tap does nothing while the files of the screen are loading.
    await game.wait(0.2);
    await game.until('!document.getElementById("waiting-sign")');
    // If a season was saved while the title was open, it continues without a choice of club.
    if (!(await game.read('Main.instance.myLeague.teamChosen'))) {
      await tapAt(game, 40, 160);
      await game.until('Main.instance.myLeague.teamChosen');
      await game.wait(0.5);
      await tapAt(game, 400, 420);
    }
    await game.until('Main.instance.player1 >= 0');
    await game.wait(0.6);
    await tapAt(game, 400, 420);
    await game.until('Main.instance.myTileWorld');
  },
  /** Runs left and right, jumps and kicks. */
  async play(game) {
    for (let i = 0; i < 8; i++) {
      const keys = [i % 2 ? 'ArrowRight' : 'ArrowLeft', i % 3 ? 'KeyM' : 'ArrowUp'];
      for (const key of keys) await game.page.keyboard.down(key);
      await game.wait(0.6);
      for (const key of keys) await game.page.keyboard.up(key);
    }
  },
} satisfies Way;
