import { Object3D } from 'three';
import { expect, test } from 'vitest';
import { PhysicsEngine } from './engine.ts';

const world = () => {
  PhysicsEngine.init();
  PhysicsEngine.clean();
  PhysicsEngine.gravity(-440);
};

test('an object shows where its body was before the step, and a frame counts as 0.1 seconds at most', () => {
  world();
  const mesh = new Object3D();
  const body = PhysicsEngine.addSphere(mesh, 10, { position: { x: 1, y: 200, z: 3 }, isStatic: false });
  PhysicsEngine.update(0);
  PhysicsEngine.update(100);
  expect(mesh.position.toArray()).toEqual([1, 200, 3]);
  expect(body.position.y).toBeCloseTo(200 - 220 * 0.01, 0);
  const before = body.linearVelocity.y;
  PhysicsEngine.update(5000);
  expect(body.linearVelocity.y - before).toBeCloseTo(-44, 0);
});

test('a static body ignores pushes, and the next world can use it again as a dynamic body', () => {
  world();
  const mesh = new Object3D();
  const held = PhysicsEngine.addCube(mesh, 10, 20, 30, { density: 0.01 });
  expect(held.mass).toBeCloseTo(60);
  held.push(1e6, 0, 0);
  PhysicsEngine.update(50);
  expect(held.position.x).toBe(0);
  PhysicsEngine.clean();
  expect([PhysicsEngine.get_rigids().length, PhysicsEngine.getBodyMesh(held)]).toEqual([0, null]);
  PhysicsEngine.addBody(held, mesh);
  held.setDynamic();
  held.push(60, 0, 0);
  expect(PhysicsEngine.getBodyMesh(held)).toBe(mesh);
  PhysicsEngine.update(100);
  expect(held.position.x).toBeGreaterThan(0);
});
