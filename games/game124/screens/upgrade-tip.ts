import { isLost } from '../../../kits/canvas-studio/race/race-progress.ts';
import { shouldUpgrade } from '../rules/garage.ts';
import type { DragRacing } from '../world.ts';

/** The tip appears after a defeat, if the player has enough money for better parts. */
export const showsUpgradeTip = (game: DragRacing): boolean =>
  game.scene !== null && isLost(game.scene.oRaceProgress) && shouldUpgrade(game);
