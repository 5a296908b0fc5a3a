import type { Chance } from '../../base/chance.ts';
import { lerp } from '../../base/maths.ts';
import { inRoom } from '../synth/room.ts';
import { burst, hit, type Mode, thump } from '../synth/strike.ts';
import { drive, mix } from '../synth/time.ts';

/** Wooden bat meets ball: the crack. */
export function batCrack(r: Chance, { power = 0.8 } = {}) {
  const ash: Mode[] = [
    [172, 0.4, 0.12],
    [565, 0.8, 0.11],
    [1130, 1, 0.1],
    [1790, 0.95, 0.08],
    [2560, 0.7, 0.055],
    [3480, 0.5, 0.04],
    [4700, 0.35, 0.03],
  ];
  const out = mix(
    0.3,
    [hit(r, ash, lerp(0.0006, 0.0003, power), { fill: 0.4, tick: 0.25 }), 0, 1],
    [burst(r, 900, 6500, 0.03, 0.0003), 0, 0.7 * power],
    [thump(260, 130, 0.015, 0.09), 0, 0.16],
  );
  return inRoom(drive(out, 1.6), 'stadium', 0.1);
}

/** Ball into a leather glove: a pop with a small hollow. */
export function gloveCatch(r: Chance, { power = 0.6 } = {}) {
  const hollow = hit(
    r,
    [
      [285, 0.6, 0.07],
      [492, 1, 0.07],
      [860, 1, 0.06],
      [1390, 0.7, 0.045],
      [2100, 0.45, 0.03],
    ],
    0.0006,
    { fill: 0.6, pitch: 0.05, tick: 0.08 },
  );
  const out = mix(
    0.25,
    [burst(r, 420, lerp(1900, 3400, power), 0.045, 0.0007), 0, 0.7],
    [hollow, 0, 0.9],
    [thump(230, 110, 0.014, 0.08), 0, 0.16],
  );
  return inRoom(drive(out, 1.5), 'stadium', 0.05);
}
