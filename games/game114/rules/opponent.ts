import { pick, type Random } from '../../../platform/random.ts';
import { MOUTH } from '../pitch.ts';

// How the other side plays, graded by the match of the tournament.

/** How long the marker of its shot shows, in seconds; another match changes nothing. */
export const MARKER_SECONDS: readonly number[] = [0.3, 0.1, 0.08, 0.05, 0.04, 0.03, 0.02];

const SAVES: readonly (readonly number[])[] = [
  [0, 0, 0, 0, 1],
  [0, 0, 0, 1],
  [0, 0, 1],
  [0, 0, 1],
  [0, 1],
  [0, 1],
  [1, 0, 1],
];

/** Whether its keeper saves what comes within his reach: 1 or 0. */
export function drawSave(match: number, random: Random): number | undefined {
  const draws = SAVES[match];
  return draws && pick(random, draws);
}

/** Where its keeper dives when he doesn't: by the class of the zone that the ball flies into. */
const MISSES: readonly (readonly number[])[] = [
  [5, 6, 3, 4],
  [0, 2, 1, 3, 4, 3, 4],
  [5, 6, 5, 6, 0, 1, 2],
];
export const drawMiss = (zoneClass: number, random: Random) => pick(random, MISSES[zoneClass] ?? MISSES[0]!);

/** A whole number from `from` up to, not including, `to`. */
export const whole = (random: Random, from: number, to: number) => Math.floor(from + (to - from) * random());

export const drawShot = (random: Random) => ({
  powA: whole(random, 40, 70),
  verA: whole(random, 30, 65),
  horA: whole(random, 23, 130),
});

/** Side 0 to 152 and height 0 to 80 lie over the mouth of the goal. */
export const placeOf = (horA: number, verA: number) => ({
  x: MOUTH.left + ((MOUTH.right - MOUTH.left) * horA) / 152,
  y: MOUTH.ground - ((MOUTH.ground - MOUTH.top) * verA) / 80,
});

/** Seconds that its shot flies, shorter with each match and with power. */
export const theirFlight = (match: number, powA: number) => Math.max(0.3, 0.8 - 0.055 * match - 0.003 * (powA - 40));

/** The share of the flight after which a keeper who saves the ball dives. */
export const leavesAt = (leaptime: number) => (leaptime <= 0.3 ? 0.1 : leaptime <= 0.6 ? 0.4 : 0.7);
