import { between, type Point } from './goal.ts';
import type { Shot } from './shot.ts';

/**
 * The vanishing point of the view, the ball's position before a shot, and its scale there. At the goal line the scale
 * is 1.
 */
const VIEW = { x: 402, y: 231, spot: { x: 402, y: 315 }, far: 0.55 };

/** Width of the ball at the goal line. */
export const BALL_SIZE = 42;

/** A position on the screen, and the scale of objects there. */
interface Seen extends Point {
  size: number;
}

const START: Point = { x: VIEW.x, y: between(VIEW.y, VIEW.spot.y, 1 / VIEW.far) };
const straight = (to: Point, share: number): Point => ({
  x: between(START.x, to.x, share),
  y: between(START.y, to.y, share),
});

/** Position of the ball after a share of its way, without perspective. A defender's touch changes its direction. */
function onWay({ target, touch, bow }: Shot, way: number): Point {
  let place = straight(target, way);
  if (touch && way > touch.at) {
    const turned = straight(target, touch.at);
    const rest = (way - touch.at) / (1 - touch.at);
    place = { x: between(turned.x, touch.target.x, rest), y: between(turned.y, touch.target.y, rest) };
  }
  const bowed = 4 * way * (1 - way);
  return { x: place.x + bowed * bow.x, y: place.y - bowed * bow.y };
}

/** Scale of the ball after a share of its way. */
const sizeAt = (way: number): number => VIEW.far / (1 - way * (1 - VIEW.far));

export const seen = ({ x, y }: Point, size: number): Seen => ({
  x: between(VIEW.x, x, size),
  y: between(VIEW.y, y, size),
  size,
});

export const ballAt = (shot: Shot, way: number): Seen => seen(onWay(shot, way), sizeAt(way));

/** y of the grass below the ball, without perspective. */
export const GROUND = 392;
export const groundAt = (shot: Shot, way: number): Seen => seen({ x: onWay(shot, way).x, y: GROUND }, sizeAt(way));
