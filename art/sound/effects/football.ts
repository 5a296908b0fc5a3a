import type { Chance } from '../../base/chance.ts';
import { lerp } from '../../base/maths.ts';
import { band, filter } from '../synth/filter.ts';
import { grains, white } from '../synth/noise.ts';
import { inRoom, type Room } from '../synth/room.ts';
import { airInside, burst, hit, type Mode, thump } from '../synth/strike.ts';
import { drive, mix, type Points, shape } from '../synth/time.ts';

interface Kick {
  power?: number;
  /** Where the ball is kicked. Games that show no stadium use 'open'. */
  room?: Room;
}
/** A boot kicks the ball: a deep thump, the resonance of the air inside, and a slap on the skin of the ball. */
export function kick(r: Chance, { power = 0.5, room = 'open' }: Kick = {}) {
  const [air, second] = airInside(0.11); // 1033 and 1659 Hz
  const skin = hit(
    r,
    [
      [216, 0.5, 0.08],
      [338, 0.8, 0.1],
      [512, 1, 0.1],
      [724, 1, 0.09],
      [air, 1, 0.08],
      [second, 0.7, 0.05],
      [2450, 0.4, 0.03],
    ],
    lerp(0.0015, 0.0005, power),
    { fill: 0.7, pitch: 0.05, tick: 0.05 + 0.1 * power, level: 0.2 },
  );
  const hull = mix(
    0.4,
    [thump(lerp(210, 270, power), lerp(85, 100, power), 0.016, lerp(0.09, 0.13, power)), 0, 0.11],
    [skin, 0, 1],
    [
      burst(r, lerp(450, 650, power), lerp(1900, 5200, power), lerp(0.045, 0.065, power), 0.0008),
      0.0006,
      lerp(0.5, 1, power),
    ],
  );
  return inRoom(drive(hull, lerp(0.7, 1.4, power)), room, 0.05);
}

/** The ball bounces on grass: a soft, dull sound with a little rustle. */
export function bounce(r: Chance) {
  const [air] = airInside(0.11);
  const skin = hit(
    r,
    [
      [190, 0.4, 0.07],
      [300, 0.7, 0.07],
      [455, 1, 0.06],
      [690, 1, 0.05],
      [air, 1, 0.06],
    ],
    0.0013,
    { fill: 0.5, pitch: 0.05, tick: 0 },
  );
  return inRoom(
    mix(0.25, [skin, 0, 1], [burst(r, 900, 4200, 0.035, 0.003), 0, 0.2], [thump(170, 80, 0.016, 0.09), 0, 0.15]),
    'open',
    0.04,
  );
}

/** A header: softer than a boot, with more resonance of the air inside the ball. */
export function header(r: Chance) {
  const [air, second, third] = airInside(0.11);
  const ball = hit(
    r,
    [
      [280, 0.45, 0.08],
      [470, 0.8, 0.09],
      [730, 1, 0.09],
      [air, 1, 0.11],
      [second, 0.8, 0.07],
      [third, 0.5, 0.05],
    ],
    0.0007,
    { fill: 0.5, pitch: 0.04, tick: 0.02 },
  );
  return inRoom(mix(0.25, [ball, 0, 1], [burst(r, 450, 2400, 0.05, 0.001), 0, 0.55]), 'open', 0.04);
}

/** A sliding tackle: a boot slides through the grass, then legs and bodies collide. */
export function tackle(r: Chance) {
  const slide = shape(filter(band(grains(0.45, 7000, r, 1.5), 500, 5200), 'low', 4200), [
    [0, 0],
    [0.12, 0.7],
    [0.2, 1],
    [0.45, 0],
  ]);
  const body = () => [burst(r, 160, r.range(900, 1600), 0.07, 0.002), r.range(0.17, 0.26), r.range(0.5, 1)] as const;
  return inRoom(
    mix(0.6, [slide, 0, 2.4], [kick(r, { power: 0.35 }), 0.16, 0.8], [...body()], [...body()]),
    'open',
    0.05,
  );
}

/** The goalkeeper catches the ball: padded gloves clap on it, then it is pressed against the chest. */
export function save(r: Chance, { power = 0.6 } = {}) {
  const palm = (g: number) => burst(r, 350, lerp(2200, 4200, power) * g, 0.035, 0.0007);
  const out = mix(
    0.35,
    [kick(r, { power: 0.25 }), 0, 0.75],
    [palm(1), 0, 0.8],
    [palm(0.8), r.range(0.012, 0.022), 0.55],
    [burst(r, 180, 900, 0.09, 0.006), 0.05, 0.25],
  );
  return inRoom(drive(out, 1.5), 'open', 0.04);
}

export function post(r: Chance, { power = 0.7 } = {}) {
  // The goalpost is a hollow aluminium tube. Low modes come from bending, high ones from its wall. Each wall mode is a
  // pair of close frequencies.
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
  // The ball hits the net, stretches it, and the net springs back.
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
