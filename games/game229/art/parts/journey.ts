import type { Journey } from '../../../../art/world/places/country/map.ts';
import { aLevelData, LEVELS } from '../../rules/levels.ts';
import { SCENES } from './scenes.ts';

/** The map. Its road leads from level to level, through the scenes in their order. */
export const JOURNEY: Journey = {
  stops: aLevelData.slice(0, LEVELS).map(({ mapX, mapY }) => [mapX, mapY]),
  lands: SCENES.map(({ land }) => land),
  peaks: [26, 90, 42, 34, 60],
  cones: [
    [212, 108, 64, 78],
    [352, 128, 56, 66],
    [476, 92, 52, 62],
    [606, 96, 50, 58],
    [716, 118, 58, 74],
    [150, 898, 58, 66],
    [560, 1068, 66, 64],
  ],
};
