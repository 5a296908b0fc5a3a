import type { Chance } from '../../base/chance.ts';
import { lerp } from '../../base/maths.ts';
import { inRoom } from '../synth/room.ts';
import { hit, thump } from '../synth/strike.ts';
import { dense, mix } from '../synth/time.ts';

/** The mallet hits the puck: a hollow clack. */
export function paddle(r: Chance, { power = 0.6 } = {}) {
  const puck = hit(
    r,
    [
      [1180, 0.9, 0.065],
      [1790, 0.9, 0.06],
      [2650, 1, 0.045],
      [3900, 0.7, 0.032],
      [5600, 0.4, 0.02],
    ],
    lerp(0.0005, 0.00025, power),
    { fill: 0.4, tick: 0.2, pitch: 0.03 },
  );
  const mallet = hit(
    r,
    [
      [520, 0.8, 0.07],
      [860, 1, 0.065],
      [1320, 0.7, 0.045],
    ],
    0.0007,
    { fill: 0.5, tick: 0 },
  );
  return inRoom(
    dense(mix(0.15, [puck, 0, 0.9], [mallet, 0, 0.7], [thump(240, 150, 0.01, 0.05), 0, 0.1]), 1 + power),
    'room',
    0.05,
  );
}

/**
 * The puck hits the side of the table. The whole table resonates, so the sound is lower and longer than that of a
 * mallet.
 */
export function rail(r: Chance, { power = 0.6 } = {}) {
  const box = hit(
    r,
    [
      [164, 0.3, 0.15],
      [258, 0.6, 0.15],
      [402, 0.9, 0.14],
      [645, 1, 0.12],
      [1010, 0.9, 0.09],
      [1570, 0.7, 0.065],
    ],
    lerp(0.0009, 0.0005, power),
    { fill: 0.6, tick: 0 },
  );
  const edge = hit(
    r,
    [
      [2380, 1, 0.06],
      [3420, 0.7, 0.045],
      [4900, 0.4, 0.03],
    ],
    0.0003,
    { fill: 0.3, tick: 0.2 },
  );
  return inRoom(dense(mix(0.25, [box, 0, 1], [edge, 0, lerp(0.2, 0.45, power)]), 1 + power), 'room', 0.05);
}
