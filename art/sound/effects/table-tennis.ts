import type { Chance } from '../../base/chance.ts';
import { lerp } from '../../base/maths.ts';
import { band, filter } from '../synth/filter.ts';
import { white } from '../synth/noise.ts';
import { inRoom } from '../synth/room.ts';
import { burst, hit } from '../synth/strike.ts';
import { add, dense, mix, shape, toPeak } from '../synth/time.ts';

/** Celluloid on the table: bright and short. */
export function pingTable(r: Chance, { power = 0.5 } = {}) {
  const wood = hit(
    r,
    [
      [430, 0.25, 0.06],
      [815, 0.45, 0.065],
      [1420, 0.9, 0.065],
      [2130, 1, 0.055],
      [3150, 0.7, 0.04],
      [4300, 0.4, 0.025],
    ],
    lerp(0.0004, 0.00026, power),
    { fill: 0.4, tick: 0.2 },
  );
  const shell = hit(
    r,
    [
      [5900, 1, 0.022],
      [7600, 0.7, 0.015],
      [8350, 0.5, 0.012],
    ],
    0.0002,
    { tick: 0, pitch: 0.008 },
  );
  return inRoom(dense(mix(0.12, [wood, 0, 1], [shell, 0, lerp(0.12, 0.3, power)]), 1 + power), 'hall', 0.03);
}

/** Celluloid on rubber and blade: lower, hollow, softer edge. */
export function pingBat(r: Chance, { power = 0.5 } = {}) {
  const blade = hit(
    r,
    [
      [395, 0.45, 0.075],
      [640, 1, 0.085],
      [985, 1, 0.075],
      [1480, 0.6, 0.055],
      [2260, lerp(0.25, 0.55, power), 0.035],
    ],
    lerp(0.0008, 0.00045, power),
    { fill: 0.35, tick: 0.06 },
  );
  return inRoom(
    dense(
      mix(0.15, [blade, 0, 1], [burst(r, 700, lerp(1900, 3600, power), 0.02), 0, lerp(0.12, 0.4, power)]),
      0.8 + 2 * power ** 2,
    ),
    'hall',
    0.03,
  );
}

/** The cord takes the speed out of the ball; it drops and dribbles away on the table. */
export function pingNet(r: Chance) {
  const mesh = shape(filter(band(white(0.3, r), 700, 3200), 'low', 4500), [
    [0, 0],
    [0.006, 1],
    [0.05, 0.35],
    [0.09, 0.55],
    [0.3, 0],
  ]);
  const cord = hit(
    r,
    [
      [240, 0.7, 0.12],
      [385, 1, 0.1],
      [620, 0.7, 0.07],
      [1010, 0.4, 0.04],
    ],
    0.0014,
    { fill: 0.6, tick: 0 },
  );
  const out = mix(1.2, [toPeak(mesh), 0, 0.9], [cord, 0, 0.7]);
  for (let k = 0, t = 0.2, gap = 0.19; gap > 0.012; k++, t += gap, gap *= 0.74)
    add(out, pingTable(r, { power: 0.2 }), t, 0.5 * 0.72 ** k);
  return out;
}
