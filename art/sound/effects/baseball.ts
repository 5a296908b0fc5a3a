import type { Chance } from '../../base/chance.ts';
import { lerp } from '../../base/maths.ts';
import { filter } from '../synth/filter.ts';
import { inRoom } from '../synth/room.ts';
import { burst, hit, type Mode, thump } from '../synth/strike.ts';
import { drive, mix } from '../synth/time.ts';

/** A wooden bat hits the ball: a sharp crack with hardly any pitch, and its echo from the stands. */
export function batCrack(r: Chance, { power = 0.8 } = {}) {
  const ash: Mode[] = [
    [172, 0.25, 0.08],
    [565, 0.7, 0.08],
    [1130, 1, 0.075],
    [1790, 1, 0.06],
    [2560, 0.95, 0.045],
    [3480, 0.8, 0.032],
    [4900, 0.6, 0.02],
    [7000, 0.4, 0.012],
  ];
  const out = mix(
    0.3,
    [hit(r, ash, lerp(0.0004, 0.00018, power), { fill: 0.8, tick: 0.2, level: 0.35 }), 0, 1],
    [burst(r, 900, 7000, 0.055, 0.0002), 0, 1.2 * power],
    [thump(260, 130, 0.012, 0.06), 0, 0.16],
  );
  const cracked = drive(out, 1.8);
  const stands = filter(cracked, 'low', 1800);
  return inRoom(
    mix(0.5, [cracked, 0, 1], [stands, r.range(0.12, 0.15), 0.06], [stands, r.range(0.2, 0.25), 0.04]),
    'open',
    0.16,
  );
}

/** The ball lands in a leather glove: a pop with a slightly hollow tone. */
export function gloveCatch(r: Chance, { power = 0.6 } = {}) {
  const hollow = hit(
    r,
    [
      [285, 0.6, 0.05],
      [492, 1, 0.05],
      [860, 1, 0.042],
      [1390, 0.8, 0.03],
      [2100, 0.55, 0.02],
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
  return inRoom(drive(out, 1.5), 'open', 0.04);
}
