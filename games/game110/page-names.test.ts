// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { matchBed } from './match/match-bed.fixture.ts';
import { publishGame } from './page-names.ts';
import type { Rigid } from './physics/rigid.ts';

test('a script of the page can make a body from a shape, and add another shape to it', () => {
  publishGame(matchBed('singlePlayerClick').main);
  const { PhysicsEngine } = window as unknown as { PhysicsEngine: Record<string, (...values: unknown[]) => Rigid> };
  const ball = PhysicsEngine.addSphere!(null, 10, null, null, 0.01, 0.2, 0.2, false);
  const { mass, body } = ball;
  const [shape] = body.shapes;
  const turned = { x: 1, y: 0, z: 0 };
  const twin = PhysicsEngine.addRigid!(null, shape, { x: 3, y: 200, z: 5 }, turned, false);
  expect([twin.isStatic, twin.mass, twin.position.y]).toEqual([false, mass, 200]);
  expect(PhysicsEngine.addRigid!(null, shape).isStatic).toBe(true);
  const { _rigids } = PhysicsEngine as unknown as { _rigids: Rigid[] };
  expect(PhysicsEngine.addToRigid!(_rigids.indexOf(ball), null, shape)).toBe(ball);
  expect([body.shapes.length, ball.mass]).toEqual([2, 2 * mass]);
});
