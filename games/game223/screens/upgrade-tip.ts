import { isLost } from '../../../kits/canvas-studio/race/race-progress.ts';
import { shouldUpgrade } from '../rules/garage.ts';
import type { MonsterTrucks } from '../world.ts';

/** After a defeat that better parts would have prevented. */
export const showsUpgradeTip = (game: MonsterTrucks): boolean =>
  game.scene !== null && isLost(game.scene.oRaceProgress) && shouldUpgrade(game);
