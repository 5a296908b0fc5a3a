import { afterEach, expect, test } from 'vitest';
import { CEdge } from './CEdge.ts';
import { CEdgeModel } from './CEdgeModel.ts';
import { CVector2 } from './CVector2.ts';
import { circleDistFromLineSeg, collideEdgeWithCircle, reflectVectorV2 } from './collisions.ts';

/** Adding 0 turns −0 into 0. */
const xy = (v: CVector2) => [v.getX() + 0, v.getY() + 0];

afterEach(() => {
  CEdge.createViewer = undefined;
});

test('vectors are normalised, rounded, and turned in the right direction on the screen', () => {
  const v = new CVector2(3, 4);
  v.normalize();
  expect(xy(v)).toEqual([0.6, 0.8]);
  const right = new CVector2(1, 0);
  const turned = new CVector2();
  right.getRotCCW(turned);
  expect(xy(turned)).toEqual([0, 1]);
  right.getRotCW(turned);
  expect(xy(turned)).toEqual([0, -1]);
  right.rotate(Math.PI / 2);
  expect(right.getY()).toBeCloseTo(1);
  const rounded = new CVector2(2.5, -2.5);
  rounded.round();
  expect(xy(rounded)).toEqual([3, -2]);
  expect(new CVector2(1.5, -2).toString()).toBe('Vector2: 1.5, -2');
});

test('the angle between vectors is right despite rounding errors, and 0 for a vector without length', () => {
  for (let i = 1; i < 200; i++) {
    const v = new CVector2(i * 0.1, i * 0.7);
    const opposite = new CVector2(-i * 0.3, -i * 2.1);
    expect(v.angleBetweenVectors(opposite)).toBeCloseTo(Math.PI, 6);
    expect(v.angleBetweenVectors(v)).toBeCloseTo(0, 6);
  }
  expect(new CVector2(0, 0).angleBetweenVectors(new CVector2(1, 0))).toBe(0);
});

test('the normal of an edge points to its right-hand side, and a reset undoes all changes of size', () => {
  expect(xy(new CEdgeModel(0, 0, 10, 0).getNormal())).toEqual([0, 1]);
  expect(xy(new CEdgeModel(0, 10, 0, 0).getNormal())).toEqual([1, 0]);
  const drawn: number[][] = [];
  CEdge.createViewer = (...ends) => {
    drawn.push(ends);
    return { moveX() {}, moveY() {}, unload: () => drawn.pop() };
  };
  const paddle = new CEdge(630, 1270, 490, 1270, 12, true);
  const ends = () => [paddle.getModel().getPointA().getX(), paddle.getModel().getPointB().getX()];
  paddle.changeSize(20);
  expect(ends()).toEqual([650, 470]);
  paddle.changeSize(20);
  expect(ends()).toEqual([670, 450]);
  expect(drawn).toEqual([[670, 1270, 450, 1270, 220, 12]]);
  paddle.moveX(10);
  paddle.resetSize(-1);
  paddle.resetSize(1);
  expect(ends()).toEqual([640, 500]);
  paddle.destroy();
  expect(drawn).toEqual([]);
});

test('a circle touches an edge only between its ends', () => {
  const edge = new CEdgeModel(0, 0, 10, 0);
  expect(xy(collideEdgeWithCircle(edge, new CVector2(13, 4), 6)!.closest_point)).toEqual([10, 0]);
  expect(xy(collideEdgeWithCircle(edge, new CVector2(4, -5), 6)!.closest_point)).toEqual([4, 0]);
  expect(collideEdgeWithCircle(edge, new CVector2(13, 4), 4.9)).toBeUndefined();
  const segment = { p1: { x: 0, y: 0 }, p2: { x: 10, y: 0 } };
  expect(circleDistFromLineSeg(4, 5, segment)).toBe(5);
  expect(circleDistFromLineSeg(-3, 4, segment)).toBe(5);
  const v = new CVector2(3, 4);
  reflectVectorV2(v, new CVector2(0, -1));
  expect(xy(v)).toEqual([3, -4]);
});
