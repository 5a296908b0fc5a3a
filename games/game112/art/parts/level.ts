import type { Spot } from '../../../../art/world/track/centre-line.ts';
import { postSpots, roadsideSpots } from '../../../../art/world/track/roadside-spots.ts';
import { asDriven, type Wall, wallLines } from '../../../../art/world/track/wall-lines.ts';
import { HALL, LIGHTHOUSE } from '../../rules/roadside.ts';
import { Course } from './course.ts';
import type { TrackDesign } from './designs.ts';
import { rounded, startPlaces } from './start-places.ts';

// Turns the design of a track into the data for races. The items are in the order in which the game reads them.

/** Type of the item, then its two points. */
type Item = readonly [type: string, x0: number, y0: number, x1: number, y1: number];

/**
 * Distance from the painted line to the finish point beyond it. A car crosses the line when it is this near to the
 * point.
 */
const FINISH = 250;
/** Least and greatest coordinate of walls and posts. The picture is 800 units wide. */
const LEAST = 27;
const MOST = 771;

const item = (type: string, [x, y]: Spot, p1: Spot = [x, y]): Item => [type, x, y, ...p1];

/** Makes neighbouring walls meet in one point, because cars would get caught at a step between them. */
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
    ...postSpots(design, design.posts).map(([x, y]) => item('barrier', [within(x), within(y)])),
    ...roadsideSpots(design).map(({ x, y, kind }) => item(typeOf(kind), [x, y])),
    ...design.slips.map((spot) => item('oil', asDriven(spot))),
    ...design.boosts.map((spot) => item('boost', asDriven(spot))),
    ...finishPoints(course),
    ...markers.map((at, id): Item => {
      const [x, y] = rounded(course.spot(at, course.rivalsAt(at)));
      return ['dirMarker', x, y, x, id];
    }),
    ...joined(wallLines(design, design.walls).walls),
  ];
}
