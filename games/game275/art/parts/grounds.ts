import type { Canvas } from '../../../../art/base/canvas.ts';
import { around, blendOut, type Frame, onCanvas, type Surroundings } from '../../../../art/world/places/around.ts';
import { behindPlate, type Drawing, fromAbove } from '../../../../art/world/places/ballpark.ts';
import type { Place } from '../../../../art/world/places/place.ts';

// The two views of the game. They fit the positions in the rules. Tall phones and wide windows show more than the
// canvas.

export const CANVAS = { w: 790, h: 960 };
const BEYOND = { beyondX: 720, beyondY: 200 };

/** The view of the batter. A ball above the plate at y 550 is at the height of the bat. */
const batting = (drawing: Drawing): Place =>
  behindPlate({ plate: { x: 395, y: 724 }, metre: 168, hill: 226, horizon: 16 }, drawing);

/** The view from above, with home plate at 395, 730. */
export const stadium = (drawing: Drawing): Place =>
  fromAbove({ plate: { x: 395, y: 730 }, horizon: 120, metre: 9.38, away: 98 }, drawing);

const frameOf = ({ beyondX: x, beyondY: y, k }: Frame): Drawing => ({
  area: { x: -x, y: -y, w: CANVAS.w + 2 * x, h: CANVAS.h + 2 * y },
  density: k,
});

const view = (see: (drawing: Drawing) => Place): Surroundings => ({
  ...CANVAS,
  ...BEYOND,
  draw: (frame) => see(frameOf(frame)).canvas,
});
export const BATTING = view(batting);
export const STADIUM = view(stadium);

export const ground = (plan: Surroundings): Canvas => blendOut(onCanvas(plan), around(plan), { sides: 40, ends: 40 });
