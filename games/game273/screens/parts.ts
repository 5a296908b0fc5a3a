/*
 * Defines the constants 720 and 1280, and a helper that adds a picture to a layer, makes it react
 * to a press and calls `touched` when a touch starts on it.
 */
import { Press } from '../../../kits/event-sheet/behaviours/press.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing, ThingOptions } from '../../../kits/event-sheet/scene/thing.ts';

export const WIDTH = 720;
export const HEIGHT = 1280;

type Place = [layer: Layer, name: string, x: number, y: number, width: number, height: number, options?: ThingOptions];

/** Acts as soon as a finger comes down on it. */
export function button(screen: GameScreen, place: Place, touched: () => void): Thing {
  // The rest of the tuple must stay in the order of `picture`'s parameters.
  const [layer, ...rest] = place;
  const thing = layer.picture(...rest);
  thing.does(new Press(screen, thing));
  screen.touches.onStart(thing, touched);
  return thing;
}
