import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { HoopsCup } from '../world.ts';

/** Shows the player's coins beside an icon. The number always follows the purse. */
export function showCoins(screen: CupScreen, cup: HoopsCup, layer: Layer, x: number, y: number): void {
  layer.picture('purse', x + 40, y, 112, 36);
  layer.picture('coin', x, y - 1, 32, 32);
  screen.write(layer, 'bigtext', x + 52, y, () => cup.functions.thsndSeparator(cup.hoops.coins), {
    scale: 0.72,
    most: 70,
  });
}
