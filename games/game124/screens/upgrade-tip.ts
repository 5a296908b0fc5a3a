import { isLost } from '../../../kits/canvas-studio/race/race-progress.ts';
import { shouldUpgrade } from '../rules/garage.ts';
import type { DragRacing } from '../world.ts';

/** After a defeat that better parts would have prevented. */
export const showsUpgradeTip = (game: DragRacing): boolean =>
  game.scene !== null && isLost(game.scene.oRaceProgress) && shouldUpgrade(game);
