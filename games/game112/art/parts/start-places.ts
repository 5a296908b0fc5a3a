import type { Spot } from '../../../../art/world/track/centre-line.ts';
import { asDriven } from '../../../../art/world/track/wall-lines.ts';
import { Course } from './course.ts';
import type { TrackDesign } from './designs.ts';

/**
 * The cars start in staggered rows. These are the distances from the line to the first car, between rows, from the last
 * rival to the player, and of each car from the middle of the road.
 */
const FRONT = 36;
const ROW = 30;
const GAP = 76;
const ASIDE = 14;
/** Least distance from a car's start to its first marker: in races forwards, and in races backwards. */
const OUTLOOK = [85, 140] as const;

export const rounded = ([x, y]: Spot): Spot => [Math.round(x), Math.round(y)];

export interface Start {
  spot: Spot;
  heading: number;
  /**
   * The first value of the car's marker count. In races forwards it is the number of the next marker, in races
   * backwards that number plus 1. The count continues across the line, so it can be the number of all markers
   * (forwards) or −1 (backwards).
   */
  marker: number;
}

/** Start places before the line: the first car comes first, the player last. `way`: 0 is forwards, 1 backwards. */
function grid(course: Course, markers: readonly number[], starts: TrackDesign['starts'], way: 0 | 1): Start[] {
  const { length } = course.line;
  const given = starts?.[way];
  const before = (spot: Spot) => (way === 0 ? length - course.along(spot) : course.along(spot));
  const last = given ? before(given[0]) : FRONT + 4 * ROW + GAP;
  const places = [FRONT, ...[3, 2, 1, 0].map((row) => last - GAP - row * ROW), last];
  return places.map((place, i) => {
    const at = way === 0 ? -place : place;
    const forwards = course.heading(at);
    const heading = way === 0 ? forwards : Math.atan2(-Math.sin(forwards), -Math.cos(forwards));
    const spot =
      given && i === 0 ? given[1] : given && i === 5 ? given[0] : asDriven(course.spot(at, i % 2 ? ASIDE : -ASIDE));
    return { spot: rounded(spot), heading, marker: firstMarker(markers, length, place, way) };
  });
}

function firstMarker(markers: readonly number[], length: number, place: number, way: 0 | 1): number {
  const ahead = (id: number) => (way === 0 ? markers[id]! - length + place : place - markers[id]!);
  if (way === 0) {
    const next = markers.findIndex((_, id) => ahead(id) >= OUTLOOK[0]);
    return next < 0 ? markers.length : next;
  }
  const next = markers.findLastIndex((_, id) => ahead(id) >= OUTLOOK[1]);
  if (next >= 0) return next + 1;
  return markers.findLastIndex((marker) => place + length - marker >= OUTLOOK[1]) + 1 - markers.length;
}

/** All twelve start places. The backward ones come first, because the game reads them in this order. */
export function startPlaces(design: TrackDesign): [backwards: Start[], forwards: Start[]] {
  const course = new Course(design);
  const markers = course.markers();
  return [grid(course, markers, design.starts, 1), grid(course, markers, design.starts, 0)];
}
