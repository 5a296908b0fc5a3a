import type { OpenGame } from '../../../tools/bed/open-game.ts';

type Spot = [x: number, y: number];

/** Taps from the home screen through the setup screen into a game, and waits until each screen is ready. */
export async function tapIntoGame(game: OpenGame, players: Spot, play: Spot): Promise<void> {
  await game.tap(...players);
  await game.until('((menu) => menu.playClick && menu.slide === 0)(Main.current.openMenus.slice(-1)[0])');
  await game.tap(...play);
  await game.until('!Main.current.paused');
  await game.wait(1);
}
