import { isLost } from '../../../kits/canvas-studio/race/race-progress.ts';
import { shouldUpgrade } from '../rules/garage.ts';
import type { MonsterTrucks } from '../world.ts';

/** Whether the result advises better parts: after a defeat, if the player can pay for them. */
export const showsUpgradeTip = (game: MonsterTrucks): boolean =>
  game.scene !== null && isLost(game.scene.oRaceProgress) && shouldUpgrade(game);
