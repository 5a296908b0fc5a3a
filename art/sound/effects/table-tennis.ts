import type { Chance } from '../../base/chance.ts';
import { lerp } from '../../base/maths.ts';
import { band, filter } from '../synth/filter.ts';
import { white } from '../synth/noise.ts';
import { inRoom } from '../synth/room.ts';
import { burst, hit, thump } from '../synth/strike.ts';
import { add, dense, mix, shape, toPeak } from '../synth/time.ts';

/** The typical snap of a table tennis ball: its shell vibrates at 8.5 to 12 kHz for two milliseconds. */
const snap = (r: Chance) =>
  mix(
    0.012,
    [burst(r, 8300, 12500, 0.005, 0.0001), 0, 1],
    [
      hit(
        r,
        [
          [8700, 1, 0.005],
          [9900, 0.8, 0.004],
          [11600, 0.6, 0.003],
        ],
        0.00008,
        { tick: 0, pitch: 0.03 },
      ),
      0,
      0.8,
    ],
  );

/** The ball bounces on the table: a bright, dry sound of about ten milliseconds. */
export function pingTable(r: Chance, { power = 0.5 } = {}) {
  const wood = hit(
    r,
    [
      [430, 0.3, 0.04],
      [815, 0.5, 0.034],
      [1420, 0.9, 0.03],
      [2130, 1, 0.026],
      [3150, 0.75, 0.018],
      [4500, 0.5, 0.012],
      [6200, 0.35, 0.008],
    ],
    lerp(0.00034, 0.0002, power),
    { fill: 0.6, tick: 0.1, level: 0.2 },
  );
  return inRoom(dense(mix(0.08, [wood, 0, 1], [snap(r), 0, lerp(0.2, 0.42, power)]), 0.7 + power), 'hall', 0.035);
}

/** The bat hits the ball: a lower, softer and hollower sound than on the table, with the same snap. */
export function pingBat(r: Chance, { power = 0.5 } = {}) {
  const blade = hit(
    r,
    [
      [330, 0.35, 0.034],
      [590, 0.7, 0.034],
      [905, 1, 0.032],
      [1240, 0.9, 0.026],
      [1730, 0.65, 0.02],
      [2500, lerp(0.35, 0.6, power), 0.014],
      [3600, lerp(0.15, 0.4, power), 0.01],
    ],
    lerp(0.0007, 0.00038, power),
    { fill: 0.7, tick: 0.05, level: 0.2 },
  );
  return inRoom(
    dense(
      mix(
        0.09,
        [blade, 0, 1],
        [burst(r, 700, lerp(2600, 4600, power), 0.011, 0.0003), 0, lerp(0.3, 0.6, power)],
        [thump(260, 170, 0.008, 0.03), 0, 0.12],
        [snap(r), 0.0002, lerp(0.16, 0.42, power)],
      ),
      0.7 + 1.6 * power ** 2,
    ),
    'hall',
    0.035,
  );
}

/** The ball hits the net, drops, and bounces on the table until it lies still. */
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
