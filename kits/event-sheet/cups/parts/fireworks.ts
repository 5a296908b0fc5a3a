/*
 * Bursts of sparks at random points in an area, each in one random colour and removed by its
 * layer's timer.
 */
import type { Random } from '../../../../platform/random.ts';
import type { Point } from '../../geometry/angles.ts';
import { Burst } from '../../scene/burst.ts';
import type { Layer } from '../../scene/layer.ts';

const COLOURS = [0xffd23c, 0xff7a5c, 0x7be0ff, 0x9cf07a, 0xff9ae8];
/**
 * Also the wait before a burst is removed, so both stay equal.
 */
const LIFE = 1.3;
const SPARKS = { speed: 210, speedSpread: 120, size: 22, sizeSpread: 12, acceleration: -130, gravity: 90, life: LIFE };

/** Sparks that fly from a place, in one colour. */
export function sparks(layer: Layer, random: Random, { x, y }: Point, count = 26): void {
  const burst = layer.add(new Burst('spark', x, y, { ...SPARKS, count }, random));
  // Needs `random()` below 1: 0.5 gives index 2, but 1 would give 5, past the end.
  burst.tint = COLOURS[Math.floor(random() * COLOURS.length)]!;
  layer.wait(LIFE, () => burst.remove());
}

/** Repeats fireworks in this area until the screen ends. */
export function fireworks(layer: Layer, random: Random, [x, y, w, h]: readonly [number, number, number, number]): void {
  // `x` and `y` are the area's lowest coordinates, not its middle.
  const next = () => sparks(layer, random, { x: x + random() * w, y: y + random() * h });
  next();
  // Shorter than `LIFE`, so up to three bursts overlap.
  layer.time.every(0.55, next);
}
