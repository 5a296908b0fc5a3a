import { smooth, type Vec3 } from '../../base/maths.ts';
import type { Hold, Pose, Stand } from '../body/pose.ts';
import { REST_ARM, REST_LEG } from '../body/skeleton.ts';

// A movement is a few key poses with their times. All poses in between are interpolated. A planted foot keeps its place
// from one key pose to the next, so it can't slide.

export interface Movement {
  /** Length of the movement: in seconds, or in frames for games that count frames. */
  readonly end: number;
  at(time: number): Pose;
}

export interface Key extends Pose {
  time: number;
}

type Part<T> = T extends readonly unknown[] | string | number | undefined ? T : { [K in keyof T]?: Part<T[K]> };
/** A key pose that contains only the differences from the key pose before it. */
export type Change = { time: number } & Part<Pose>;

type Tree = { [name: string]: unknown };
const isTree = (value: unknown): value is Tree => typeof value === 'object' && value !== null && !Array.isArray(value);

/** `finish` completes each interpolated pose: for example, it puts the hands on the bat. */
export const movement = (keys: readonly Key[], finish = (pose: Pose, _time: number): Pose => pose): Movement => ({
  end: keys.at(-1)!.time,
  at: (time) => finish(poseAt(keys, time), time),
});

/** Turns a list of differences into complete key poses. */
export function changing(changes: readonly Change[]): Key[] {
  const merged = (before: Tree, change: Tree): Tree => {
    const out = { ...before };
    for (const [name, value] of Object.entries(change)) {
      const old = out[name];
      out[name] = isTree(value) && isTree(old) ? merged(old, value) : value;
    }
    return out;
  };
  const keys: Key[] = [];
  for (const change of changes) keys.push(merged({ ...keys.at(-1) }, change) as unknown as Key);
  return keys;
}

const REST_STAND = { turn: 8, hold: 1 };
/** Default values of numbers that a key pose leaves out. All others are 0. */
const REST: Tree = {
  armL: REST_ARM,
  armR: REST_ARM,
  legL: REST_LEG,
  legR: REST_LEG,
  holdL: { hold: 1 },
  holdR: { hold: 1 },
  standL: REST_STAND,
  standR: REST_STAND,
};
/**
 * Parts of a pose that keep a hand or a foot at a place.
 * If only one of two neighbouring key poses has such a part, its place stays the same and its `hold` fades in or out.
 */
const HOLDS = ['holdL', 'holdR', 'standL', 'standR'];

function poseAt(all: readonly Key[], time: number): Pose {
  const next = all.findIndex((key) => key.time > time);
  if (next === 0) return all[0]!;
  if (next < 0) return all.at(-1)!;
  const keys = all as readonly (Key & Tree)[];
  const a = keys[next - 1]!;
  const b = keys[next]!;
  const t = (time - a.time) / (b.time - a.time);
  const pose: Tree = {};
  for (const name of new Set(keys.flatMap(Object.keys))) {
    const comesAndGoes = name === 'props' || HOLDS.includes(name);
    if (name === 'time' || (comesAndGoes && !a[name] && !b[name])) continue;
    if (!comesAndGoes || (a[name] && b[name])) {
      const [from, to] = comesAndGoes ? stretchWith(keys, name, next) : [0, keys.length];
      const part = keys.slice(from, to);
      const moment = { times: part.map((key) => key.time), next: next - from, time };
      pose[name] = between(
        part.map((key) => key[name]),
        moment,
        REST[name],
      );
    } else if (name === 'props') pose.props = (t < 0.5 ? a : b).props;
    else {
      const held = (a[name] ?? b[name]) as Hold | Stand;
      pose[name] = { ...held, hold: (held.hold ?? 1) * smooth(0, 1, a[name] ? 1 - t : t) };
    }
  }
  return pose;
}

/** The range of key poses around a moment that all have this part. `next` is the first one after the moment. */
function stretchWith(keys: readonly Tree[], name: string, next: number): [from: number, to: number] {
  let from = next - 1;
  let to = next + 1;
  while (keys[from - 1]?.[name]) from--;
  while (keys[to]?.[name]) to++;
  return [from, to];
}

/** Returns `count` poses, evenly spread from one time to another. */
export const frames = (movement: Movement, count: number, from = 0, to = movement.end): Pose[] =>
  Array.from({ length: count }, (_, i) => movement.at(from + ((to - from) * i) / Math.max(1, count - 1)));

interface Moment {
  times: readonly number[];
  /** Index of the first key pose after `time`. */
  next: number;
  time: number;
}

/** Interpolates a value of the key poses. Each number in it follows its own curve. */
function between(values: readonly unknown[], moment: Moment, rest: unknown): unknown {
  const { times, next, time } = moment;
  const known = values.find((value) => value !== undefined);
  if (typeof known === 'number') {
    const numbers = values.map((value) => (value ?? rest ?? 0) as number);
    return along(times, numbers, next, time);
  }
  if (Array.isArray(known))
    return known.map((_, i) =>
      between(
        values.map((value) => ((value ?? known) as Vec3)[i]),
        moment,
        0,
      ),
    );
  if (typeof known !== 'object') return values[time * 2 < times[next - 1]! + times[next]! ? next - 1 : next];
  const trees = values as readonly (Tree | undefined)[];
  const names = new Set(trees.flatMap((tree) => Object.keys(tree ?? {})));
  const mixed = [...names].map((name) => [
    name,
    between(
      trees.map((tree) => tree?.[name]),
      moment,
      (rest as Tree | undefined)?.[name],
    ),
  ]);
  return Object.fromEntries(mixed);
}

/** A curve through all values that never goes beyond them. It is flat where the values change their direction. */
function along(times: readonly number[], values: readonly number[], next: number, time: number): number {
  const slope = (i: number) => (values[i + 1]! - values[i]!) / (times[i + 1]! - times[i]!);
  const tangent = (i: number) => {
    if (i === 0 || i === values.length - 1) return 0;
    const before = slope(i - 1);
    const after = slope(i);
    return before * after <= 0 ? 0 : (2 * before * after) / (before + after);
  };
  const a = next - 1;
  const wide = times[next]! - times[a]!;
  const t = (time - times[a]!) / wide;
  const u = 1 - t;
  return (
    values[a]! * (1 + 2 * t) * u * u +
    tangent(a) * wide * t * u * u +
    values[next]! * t * t * (3 - 2 * t) -
    tangent(next) * wide * t * t * u
  );
}

const negative = (v: Vec3): Vec3 => [-v[0], v[1], v[2]];

const OTHER = { L: 'R', R: 'L' } as const;

/** The mirror image of a pose: left and right are swapped. */
export function mirrored(pose: Pose): Pose {
  const { hips, spine, head, hands, place, props } = pose;
  const flip = (part: Tree | undefined, names: string[]) =>
    part && { ...part, ...Object.fromEntries(names.filter((n) => n in part).map((n) => [n, -(part[n] as number)])) };
  const grab = (hold: Pose['holdL']) => {
    if (!hold) return undefined;
    const turned = { ...hold, at: negative(hold.at) };
    for (const name of ['along', 'fingers', 'palm', 'elbow'] as const)
      if (hold[name]) turned[name] = negative(hold[name]);
    return turned;
  };
  const plant = (stand: Pose['standL']) =>
    stand && { ...stand, at: negative(stand.at), knee: stand.knee && negative(stand.knee) };
  const held = <T extends { at: Vec3; along: Vec3 }>(thing: T | undefined) =>
    thing && { ...thing, at: negative(thing.at), along: negative(thing.along) };
  return {
    ...pose,
    props: props && {
      bat: held(props.bat),
      gun: held(props.gun),
      mitt: props.mitt && OTHER[props.mitt],
      ball: props.ball && {
        ...props.ball,
        at: negative(props.ball.at),
        hand: props.ball.hand && OTHER[props.ball.hand],
      },
    },
    hips: flip(hips, ['roll', 'tilt', 'twist']),
    spine: flip(spine, ['side', 'twist']),
    head: flip(head, ['roll', 'turn', 'tilt']),
    armL: pose.armR,
    armR: pose.armL,
    legL: pose.legR,
    legR: pose.legL,
    holdL: grab(pose.holdR),
    holdR: grab(pose.holdL),
    standL: plant(pose.standR),
    standR: plant(pose.standL),
    place: place && negative(place),
    hands: typeof hands === 'object' ? { L: hands.R, R: hands.L } : hands,
  };
}

export const toOtherSide = ({ end, at }: Movement): Movement => ({ end, at: (time) => mirrored(at(time)) });

/**
 * Moves a pose so that its hips are above the figure's spot on the ground.
 * `spot` is where they were: to the figure's left and forward.
 */
export function inPlace(pose: Pose): { pose: Pose; spot: [x: number, z: number] } {
  const [x, y, z] = pose.place ?? [0, 90, 0];
  const back = (stand: Pose['standL']) =>
    stand && { ...stand, at: [stand.at[0] - x, stand.at[1], stand.at[2] - z] as Vec3 };
  return { pose: { ...pose, place: [0, y, 0], standL: back(pose.standL), standR: back(pose.standR) }, spot: [x, z] };
}
