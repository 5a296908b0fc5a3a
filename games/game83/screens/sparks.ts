import type { Point } from '../../../kits/event-sheet/geometry/angles.ts';
import { Burst, type BurstOptions } from '../../../kits/event-sheet/scene/burst.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Side } from '../rules/globals.ts';
import type { World } from '../world.ts';

/** Sparks of the four corners: top left, top right, bottom left, bottom right. */
export const CORNER_SPARKS = ['paqua', 'pblue', 'pgreen', 'pmagenta'] as const;
export const PADDLE_SPARKS = { player: 'pplayer', cpu: 'pcpu' } as const satisfies Record<Side, string>;
type Sparks = (typeof CORNER_SPARKS)[number] | (typeof PADDLE_SPARKS)[Side];

const BURST: BurstOptions = {
  count: 30,
  speed: 150,
  speedSpread: 150,
  // Length of a spark in pixels. Most of it is the tail.
  size: 30,
  sizeSpread: 30,
  acceleration: -150,
  accelerationSpread: 800,
  life: 0.6,
};

/** Throws sparks, unless the player has turned them off. */
export function throwSparks(
  { globals, random }: World,
  layer: Layer,
  name: Sparks,
  { x, y }: Point,
  options: Partial<BurstOptions> = {},
): void {
  if (globals.sParticle === 'on') layer.add(new Burst(name, x, y, { ...BURST, ...options }, random));
}

/** Many fast sparks, for a goal or a victory. */
export const FOUNTAIN: Partial<BurstOptions> = {
  count: 70,
  speed: 650,
  speedSpread: 900,
  size: 44,
  acceleration: -600,
  spray: 80,
  life: 0.9,
};
