import { tapArea } from '../../kits/canvas-studio/areas.fixture.ts';
import { raceWay } from '../../kits/canvas-studio/race/page-driver.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

/** From the title into the first open race of the map; a screen hears nothing before its pictures are there. */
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
