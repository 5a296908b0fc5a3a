import type { Chance } from '../../base/chance.ts';
import { lerp } from '../../base/maths.ts';
import { band, filter, sweep } from '../synth/filter.ts';
import { grains, white } from '../synth/noise.ts';
import { inRoom } from '../synth/room.ts';
import { burst, hit, type Mode, thump } from '../synth/strike.ts';
import { add, drive, mix, type Points, shape } from '../synth/time.ts';

export function kick(r: Chance, { power = 0.5 } = {}) {
  const skin = hit(
    r,
    [
      [216, 0.9, 0.1],
      [338, 1, 0.09],
      [512, 1, 0.085],
      [724, 0.85, 0.075],
      [1033, 0.7, 0.08],
      [1659, 0.4, 0.05],
    ],
    lerp(0.0017, 0.0006, power),
    { fill: 0.45, pitch: 0.04, tick: 0.05 + 0.12 * power },
  );
  const hull = mix(
    0.45,
    [thump(lerp(230, 320, power), lerp(95, 112, power), 0.018, lerp(0.13, 0.19, power)), 0, lerp(0.26, 0.17, power)],
    [skin, 0, 1],
    [
      burst(r, lerp(420, 620, power), lerp(1500, 4000, power), lerp(0.035, 0.06, power), 0.001),
      0.001,
      lerp(0.35, 0.9, power),
    ],
  );
  if (power > 0.6) {
    const flight = shape(
      sweep(white(0.3, r), 'band', (t) => 1500 - 2600 * t, 1.2),
      [
        [0, 0],
        [0.05, 1],
        [0.3, 0],
      ],
    );
    add(hull, flight, 0.03, 0.08);
  }
  return inRoom(drive(hull, lerp(0.9, 2.2, power)), 'stadium', 0.05);
}

export function post(r: Chance, { power = 0.7 } = {}) {
  // A hollow aluminium tube: bending modes below, wall modes above, each wall mode a close pair.
  const tube: Mode[] = [
    [311, 0.5, 0.6],
    [468, 0.8, 0.8],
    [662, 1, 0.85],
    [905, 1, 0.75],
    [1196, 0.8, 0.7],
    [1211, 0.5, 0.7],
    [1610, 0.6, 0.5],
    [1634, 0.4, 0.5],
    [2085, 0.5, 0.42],
    [2630, 0.35, 0.33],
    [3320, 0.25, 0.25],
    [4150, 0.16, 0.18],
  ];
  const metal = hit(r, tube, lerp(0.001, 0.0005, power), { fill: 0.12, tick: 0.1 });
  return inRoom(mix(1.1, [metal, 0, 1], [kick(r, { power: power * 0.55 }), 0, 0.6]), 'stadium', 0.08);
}

export function net(r: Chance, { power = 0.6 } = {}) {
  const rush = filter(filter(filter(white(0.6, r), 'high', 700), 'low', 2300), 'low', 5500);
  const cords = filter(
    band(
      grains(0.6, (t) => 5200 * Math.exp(-t * 7), r, 1.5),
      1100,
      3600,
    ),
    'low',
    6000,
  );
  // In, stretch, spring back.
  const env: Points = [
    [0, 0],
    [0.012, 1],
    [0.09, 0.5],
    [0.15, 0.8],
    [0.28, 0.2],
    [0.6, 0],
  ];
  return mix(
    0.6,
    [shape(rush, env), 0, 0.7],
    [shape(cords, env), 0, 2],
    [burst(r, 180, 620, 0.17, 0.02), 0, 0.35 * power],
  );
}
