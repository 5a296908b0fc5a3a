import { beside, type CentreLine, centreLine, type Spot } from '../../../../art/world/track/centre-line.ts';
import { postSpots, roadsideSpots } from '../../../../art/world/track/roadside-spots.ts';
import { asDriven, type Wall, wallLines } from '../../../../art/world/track/wall-lines.ts';
import { HALL, LIGHTHOUSE } from '../../rules/roadside.ts';
import type { TrackDesign } from './designs.ts';

// From a track's design to what a race measures: all in the order in which the game reads it.

/** Type, then the two points. */
export type Item = readonly [type: string, x0: number, y0: number, x1: number, y1: number];

/** The lap is counted this far from the finish point: so far beyond the painted line it lies. */
const FINISH = 250;
/** How far from the line the first marker lies, and the last. */
const FIRST_MARKER = 60;
const LAST_MARKER = 42;
/** The cars stand in staggered rows: how far the first is from the line, the rows from each other, the player behind. */
const FRONT = 36;
const ROW = 30;
const GAP = 76;
const ASIDE = 14;
/** A car heads for the first marker that lies at least so far ahead of its start, forwards and backwards. */
const OUTLOOK = [85, 140] as const;
/** Nothing lies nearer to the picture's edge. */
const LEAST = 27;
const MOST = 771;
/** In sharp bends markers stand closer together. */
const BEND = 3;

/** The centre line of a track, measured from the painted line across it. */
class Course {
  readonly line: CentreLine;
  private readonly origin: number;

  constructor(private readonly design: TrackDesign) {
    this.line = centreLine(design.points);
    this.origin = this.indexAt(design.finish);
  }

  private indexAt([x, y]: Spot): number {
    const { line } = this;
    const away = (i: number) => Math.hypot(line.x[i]! - x, line.y[i]! - y);
    let best = 0;
    for (let i = 0; i < line.count; i++) if (away(i) < away(best)) best = i;
    return best;
  }

  /** How far round a spot lies, from 0 to the length of a lap. */
  along(spot: Spot): number {
    const { count, step } = this.line;
    return ((this.indexAt(spot) - this.origin + count) % count) * step;
  }

  private index(along: number): number {
    const { count, step } = this.line;
    return (((this.origin + Math.round(along / step)) % count) + count) % count;
  }

  /** `across` goes to the right. */
  spot(along: number, across = 0): Spot {
    return beside(this.line, this.index(along) * this.line.step, across);
  }

  heading(along: number): number {
    const i = this.index(along);
    return Math.atan2(this.line.dy[i]!, this.line.dx[i]!);
  }

  /** Places of the markers, closer together where the road bends. */
  markers(): number[] {
    const { line, design } = this;
    const from = FIRST_MARKER;
    const to = line.length - LAST_MARKER;
    const weights: number[] = [];
    let sum = 0;
    for (let at = from; at < to; at += line.step) {
      let bend = 0;
      for (let k = -12; k <= 12; k++) bend += Math.abs(line.bend[this.index(at + k * line.step)]!) / 25;
      weights.push((sum += 1 + BEND * bend));
    }
    const gaps = design.markers - 1;
    return Array.from({ length: design.markers }, (_, id) => {
      const reached = weights.findIndex((weight) => weight >= (sum * id) / gaps - 1e-9);
      return id === 0 ? from : from + (reached + 1) * line.step;
    });
  }
}

const item = (type: string, [x, y]: Spot, p1: Spot = [x, y]): Item => [type, x, y, ...p1];

export interface Start {
  spot: Spot;
  heading: number;
  /** The marker that the car heads for, as the game counts: on from the last one forwards, down to −1 backwards. */
  marker: number;
}

/** Where the cars stand before the line, the first one first and the player last. `way`: 0 forwards, 1 backwards. */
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

/** All twelve places, backwards first: the game reads them in this order. */
export function startPlaces(design: TrackDesign): [backwards: Start[], forwards: Start[]] {
  const course = new Course(design);
  const markers = course.markers();
  return [grid(course, markers, design.starts, 1), grid(course, markers, design.starts, 0)];
}

const rounded = ([x, y]: Spot): Spot => [Math.round(x), Math.round(y)];

/** Walls that follow each other meet in one point: at a step between them cars would get caught. */
function joined(walls: readonly Wall[]): Item[] {
  const apart = ([ax, ay]: Spot, [bx, by]: Spot) => Math.hypot(ax - bx, ay - by);
  const nearest = (to: Spot, end: 0 | 1) =>
    walls.reduce((best, wall) => (apart(wall[end], to) < apart(best[end], to) ? wall : best))[end];
  const between = ([ax, ay]: Spot, [bx, by]: Spot): Spot => [within((ax + bx) / 2), within((ay + by) / 2)];
  return walls.map(([from, to]) => item('wall', between(from, nearest(from, 1)), between(to, nearest(to, 0))));
}
const within = (value: number) => Math.max(LEAST, Math.min(MOST, Math.round(value)));

function finishPoints(course: Course): Item[] {
  const [x, y] = course.spot(0);
  const heading = course.heading(0);
  return ([1, 0] as const).map((way) => {
    const far = way === 0 ? FINISH : -FINISH;
    const spot = rounded([x + far * Math.cos(heading), y + far * Math.sin(heading)]);
    return item(`finishLine${way}`, spot, [0, spot[1]]);
  });
}

export function compileLevel(design: TrackDesign): Item[] {
  const course = new Course(design);
  const markers = course.markers();
  const typeOf = (kind: number) => (kind === HALL || kind === LIGHTHOUSE ? 'building' : 'trackSideObject');
  return [
    ...startPlaces(design).flatMap((starts, backwards) =>
      starts.map(({ spot, heading, marker }, i) =>
        item(`${i === 5 ? 'user' : 'enemy'}Start${1 - backwards}`, spot, [heading, marker]),
      ),
    ),
    ...postSpots(design, design.posts).map((spot) => item('barrier', spot)),
    ...roadsideSpots(design).map(({ x, y, kind }) => item(typeOf(kind), [x, y])),
    ...design.slips.map((spot) => item('oil', asDriven(spot))),
    ...design.boosts.map((spot) => item('boost', asDriven(spot))),
    ...finishPoints(course),
    ...markers.map((at, id): Item => {
      const [x, y] = rounded(course.spot(at));
      return ['dirMarker', x, y, x, id];
    }),
    ...joined(wallLines(design, design.walls).walls),
  ];
}
