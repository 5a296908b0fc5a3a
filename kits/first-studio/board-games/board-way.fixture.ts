import type { OpenGame } from '../../../tools/bed/open-game.ts';

type Spot = [x: number, y: number];

/** From the home screen over the setup screen into a game, however long its pictures take. */
export async function tapIntoGame(game: OpenGame, players: Spot, play: Spot): Promise<void> {
  await game.tap(...players);
  await game.until('((menu) => menu.playClick && menu.slide === 0)(Main.current.openMenus.slice(-1)[0])');
  await game.tap(...play);
  await game.until('!Main.current.paused');
  await game.wait(1);
}
