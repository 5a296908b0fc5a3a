import type { Chance } from '../../base/chance.ts';
import { band, filter, sweep } from '../synth/filter.ts';
import { grains, white } from '../synth/noise.ts';
import { inRoom } from '../synth/room.ts';
import { burst, hit, thump } from '../synth/strike.ts';
import { add, decay, drive, mix, shape, toPeak } from '../synth/time.ts';

/** Muzzle blast: a sharp front, a falling roar, and the valley answers. */
export function shotgun(r: Chance) {
  const blast = filter(
    sweep(white(0.8, r), 'low', (t) => 6000 * Math.exp(-t * 15) + 650, 0.6),
    'high',
    170,
  );
  let x = mix(
    0.85,
    [toPeak(decay(blast, 0.5, 0.0004)), 0, 1.1],
    [burst(r, 1300, 9000, 0.016, 0.0001), 0, 0.6],
    [thump(190, 66, 0.03, 0.22), 0, 1],
    [burst(r, 260, 950, 0.4), 0, 1.7],
  );
  x = drive(x, 2.6);
  const far = filter(filter(x, 'low', 1500), 'high', 160);
  return inRoom(mix(1.7, [x, 0, 1], [far, 0.21, 0.11], [far, 0.37, 0.075], [far, 0.52, 0.05]), 'open', 0.22);
}

/** A clay disc bursts: many small hard pieces, dust, a few bits landing. */
export function clay(r: Chance) {
  const out = mix(0.75, [burst(r, 1200, 5200, 0.07, 0.0004), 0, 1.2]);
  const shard = () => {
    const f = r.range(1300, 3700);
    return hit(
      r,
      [
        [f, 1, r.range(0.025, 0.06)],
        [f * 1.58, 0.7, 0.035],
        [f * 2.31, 0.4, 0.02],
      ],
      0.00022,
      { fill: 0.4, tick: 0.1 },
    );
  };
  for (let k = 0; k < 26; k++) add(out, shard(), r() ** 2.2 * 0.08, r.range(0.2, 0.7));
  for (let k = 0; k < 14; k++) add(out, shard(), r.range(0.15, 0.58), r.range(0.03, 0.12));
  return inRoom(out, 'open', 0.05);
}

/** A rocket bursts high up: a soft boom, then its stars crackle and sink. */
export function firework(r: Chance) {
  const boom = shape(
    sweep(white(0.7, r), 'low', (t) => 2600 * Math.exp(-t * 12) + 420, 0.6),
    [
      [0, 0],
      [0.003, 1],
      [0.1, 0.5],
      [0.7, 0],
    ],
  );
  const stars = shape(
    band(
      grains(1.2, (t) => 900 * Math.exp(-t * 2.6), r, 1.5),
      1500,
      7000,
    ),
    [
      [0, 0],
      [0.12, 0.4],
      [0.3, 1],
      [1.2, 0.1],
    ],
  );
  return inRoom(
    mix(1.3, [toPeak(boom), 0, 1], [thump(150, 58, 0.05, 0.3), 0, 0.6], [toPeak(stars), 0.05, 0.7]),
    'open',
    0.2,
  );
}
