import { Mesh, Object3D } from 'three';
import { expect, test } from 'vitest';
import { seeded } from '../../../../platform/random.ts';
import { Tweens } from '../../../../platform/tweens.ts';
import { FollowCameraControler } from '../follow-camera.ts';
import { type Node3D, named } from '../nodes.ts';
import { ViewCamera } from '../view-camera.ts';
import { ChangeFrames } from './change-frames.ts';
import { Expressions } from './expressions.ts';
import { LeafParticle3D } from './leaf-particles.ts';

const nodes = (...names: string[]) => names.map((name) => named(new Object3D(), name) as Node3D);
const shown = (all: readonly Node3D[]) =>
  all
    .filter(({ visible }) => visible)
    .map(({ name }) => name)
    .join();

test('only one version of an object is visible at a time, and a missing number is an empty version', () => {
  const all = nodes('hat1_changeFrame', 'hat2_changeFrame', 'lamp_changeFrame', 'hat');
  const frames = new ChangeFrames(all);
  expect(shown(all)).toBe('lamp,hat');
  const seen = [1, 2, 3].map(() => {
    frames.next('hat');
    return shown(all);
  });
  expect(seen).toEqual(['hat1,lamp,hat', 'hat2,lamp,hat', 'lamp,hat']);
  expect([frames.frameOf('hat'), frames.firstOf('hat')!.name, frames.next('none')]).toEqual([0, 'hat1', null]);
});

test('faces blink now and then, and a smile hides the blinking and ends by itself', () => {
  const all = nodes('cat_blink_1', 'cat_blink_2', 'cat_smile', 'cat');
  const faces = new Expressions(seeded('faces'));
  expect(all.map((mesh) => faces.take(mesh))).toEqual([true, true, true, false]);
  faces.begin();
  faces.reset();
  expect(shown(all)).toBe('cat_blink_2,cat');
  let shut = 0;
  for (let frame = 0; frame < 600; frame++) {
    faces.frame();
    if (all[0]!.visible) shut++;
  }
  expect(shut).toBeGreaterThan(17);
  expect(shut % 18).toBe(0);
  faces.smile();
  expect(shown(all)).toBe('cat_smile,cat');
  let smiled = 1;
  for (; faces.isSmile; smiled++) faces.frame();
  expect(smiled - 1).toBe(89);
});

test('leaves fall only while they are visible, and a burst has one leaf more than its random number', () => {
  const tweens = new Tweens();
  const root = new Object3D();
  const level = new Object3D();
  root.add(level);
  const settings =
    'genTimeMin=0.1 genTimeMax=0.1 min=3 max=3 minRadius=5 maxRadius=5 minYSpeed=2 maxYSpeed=2 lifetime=1';
  const source = (kind: string) => {
    const mesh = named(new Mesh(), `${kind} ${settings}`);
    level.add(mesh);
    return mesh;
  };
  const world = { root, tweens, random: seeded('leaves') };
  const burst = new LeafParticle3D(source('Particle_once'), world, true);
  const stream = new LeafParticle3D(source('Particle'), world);
  tweens.advance(1);
  expect([burst.particles.length, stream.particles.length]).toEqual([0, 2]);
  burst.start();
  for (let i = 0; i < 8; i++) tweens.advance(0.1);
  expect(burst.particles).toHaveLength(4);
  const [leaf] = burst.particles;
  burst.update(1000 / 60);
  expect(leaf!.mesh.position.y).toBeCloseTo(-2);
  expect(Math.hypot(leaf!.mesh.position.x, leaf!.mesh.position.z)).toBeCloseTo(5);
  level.visible = false;
  burst.update(5000);
  expect(burst.particles).toHaveLength(4);
  level.visible = true;
  burst.update(1000);
  expect(burst.particles).toHaveLength(0);
});

test('the camera that follows the ball moves smoothly into its place and stops before the pins', () => {
  const ball = { position: { x: 0, y: 0, z: 0 } };
  const camera = new ViewCamera('view', { z: -390 });
  const follow = new FollowCameraControler(ball, camera, 400, 1000);
  let updates = 0;
  for (; follow.maxAddDZ !== 0; updates++) follow.update();
  expect([updates, camera.z]).toEqual([64, -400]);
  ball.position.z = 1401;
  follow.ignoreSetPos = true;
  follow.update();
  expect([follow.gotMaxZ, follow.camZ, camera.z]).toEqual([true, 1000, -400]);
  follow.ignoreSetPos = false;
  follow.update();
  expect(camera.z).toBe(1000);
});
