import { tapArea } from '../../kits/canvas-studio/areas.fixture.ts';
import { raceWay } from '../../kits/canvas-studio/race/page-driver.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

/**
 * The buttons from the title to the first open race. A screen ignores presses until the picture named here is loaded.
 */
const AREAS = [
  ['gotoMapFromStart', 'title'],
  ['pinSelect', 'mapBg'],
  ['gotoRaceStart', 'truckElements'],
] as const;

export default {
  ...raceWay,
  async toPlay(game) {
    for (const [area, picture] of AREAS) {
      await game.until(`assetLib.has("${picture}")`, 60);
      await tapArea(game, area);
    }
    await game.until('gameState === "race" && assetLib.has("hudElements")', 60);
  },
} satisfies Way;
