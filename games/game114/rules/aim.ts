import type { Point } from '../../../kits/event-sheet/geometry/angles.ts';
import { MOUTH } from '../pitch.ts';

/** The values that the player sets by stopping the needle, in this order. */
export const STOPS = ['side', 'height', 'power'] as const;

/**
 * Seconds for one swing of the needle there and back, for each value. Each match shortens them by the share `FASTER`.
 */
const SWINGS = [1.6, 1.5, 1.3] as const;
const FASTER = 0.04;
/** At its ends the needle aims this far outside the posts and above the bar, in game units. */
const WIDE_BY = 24;
const OVER_BY = 10;
/** Power this close to the middle doesn't change the shot. A harder shot flies higher, by up to `CLIMB` units. */
const CLEAN = 0.3;
const CLIMB = 35;
/** Seconds that a shot flies. Soft shots take up to `SOFTER` seconds longer. */
const FLIGHT = 0.55;
const SOFTER = 0.35;
/** A ball that is at most this many units outside the goal hits the frame. */
const FRAME = 9;
/**
 * A clean shot this close to a post, in the upper or lower half, is out of reach. Each match reduces this by `less`.
 */
const CORNER = { high: 80, low: 44, less: 3 };
const BALL = 9;

const MIDDLE = (MOUTH.left + MOUTH.right) / 2;
const HALF = (MOUTH.right - MOUTH.left) / 2;
const GROUND = MOUTH.ground - BALL;

export const swingOf = (stop: number, match: number) => (SWINGS[stop] ?? SWINGS[2]) * Math.max(0.5, 1 - FASTER * match);

/** The place that a shot is aimed at, and the seconds that it flies. */
interface Aim extends Point {
  flight: number;
  isClean: boolean;
}

export function aimOf(side: number, height: number, power: number): Aim {
  const soft = Math.max(0, -power - CLEAN);
  const hard = Math.max(0, power - CLEAN);
  return {
    x: MIDDLE + side * (HALF + WIDE_BY),
    y: GROUND - ((height + 1) / 2) * (GROUND - MOUTH.top + OVER_BY) - hard * CLIMB,
    flight: FLIGHT + SOFTER * soft,
    isClean: soft === 0,
  };
}

type Miss = 'wide' | 'over' | 'frame';

/** How a shot misses the goal. Undefined if it is on target. */
export function missOf({ x, y }: Point): Miss | undefined {
  const aside = Math.abs(x - MIDDLE) - HALF;
  const above = MOUTH.top - y;
  if (aside <= 0 && above <= 0) return undefined;
  if (Math.max(aside, above) <= FRAME) return 'frame';
  return above > 0 ? 'over' : 'wide';
}

/** Width of the strip beside each post that the keeper can't reach, in game units. */
export const outOfReach = (isHigh: boolean, isClean: boolean, match: number) =>
  isClean ? (isHigh ? CORNER.high : CORNER.low) - CORNER.less * Math.max(0, Math.min(6, match)) : 0;
