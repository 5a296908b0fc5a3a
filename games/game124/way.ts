import { tapArea } from '../../kits/canvas-studio/areas.fixture.ts';
import { raceWay } from '../../kits/canvas-studio/race/page-driver.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

export default {
  ...raceWay,
  async toPlay(game) {
    await tapArea(game, 'gotoRaceSelectFromStart');
    // The screen ignores taps until its pictures are loaded.
    await game.until('assetLib.has("uiElements")', 60);
    await tapArea(game, 'gotoRaceStart');
    await game.until('gameState === "race" && assetLib.has("road")', 60);
  },
} satisfies Way;
