import { pick, type Random } from '../../../platform/random.ts';
import { MOUTH } from '../pitch.ts';

// How the other team plays. It becomes harder to beat with each match of the tournament.

/** Seconds for which the marker of the other team's shot is visible, by match. */
export const MARKER_SECONDS: readonly number[] = [0.3, 0.1, 0.08, 0.05, 0.04, 0.03, 0.02];

/** By match: the values from which `drawSave` picks one. */
const SAVES: readonly (readonly number[])[] = [
  [0, 0, 0, 0, 1],
  [0, 0, 0, 1],
  [0, 0, 1],
  [0, 0, 1],
  [0, 1],
  [0, 1],
  [1, 0, 1],
];

/** Decides at random whether the other team's keeper saves a shot within his reach: 1 or 0. */
export function drawSave(match: number, random: Random): number | undefined {
  const draws = SAVES[match];
  return draws && pick(random, draws);
}

/** Possible dives of a keeper who doesn't save the ball, by the class of the zone that the ball flies into. */
const MISSES: readonly (readonly number[])[] = [
  [5, 6, 3, 4],
  [0, 2, 1, 3, 4, 3, 4],
  [5, 6, 5, 6, 0, 1, 2],
];
export const drawMiss = (zoneClass: number, random: Random) => pick(random, MISSES[zoneClass] ?? MISSES[0]!);

/** A random whole number, at least `from` and less than `to`. */
export const whole = (random: Random, from: number, to: number) => Math.floor(from + (to - from) * random());

export const drawShot = (random: Random) => ({
  powA: whole(random, 40, 70),
  verA: whole(random, 30, 65),
  horA: whole(random, 23, 130),
});

/** Converts side (0 to 152) and height (0 to 80) of a shot to a position in the goal. */
export const placeOf = (horA: number, verA: number) => ({
  x: MOUTH.left + ((MOUTH.right - MOUTH.left) * horA) / 152,
  y: MOUTH.ground - ((MOUTH.ground - MOUTH.top) * verA) / 80,
});

/** Seconds that the other team's shot flies. Each match and more power make it faster. */
export const theirFlight = (match: number, powA: number) => Math.max(0.3, 0.8 - 0.055 * match - 0.003 * (powA - 40));

/** Share of the ball's flight after which a keeper who saves it starts his dive. */
export const leavesAt = (leaptime: number) => (leaptime <= 0.3 ? 0.1 : leaptime <= 0.6 ? 0.4 : 0.7);
