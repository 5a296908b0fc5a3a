// @vitest-environment happy-dom
import { Mesh, SphereGeometry } from 'three';
import { expect, test } from 'vitest';
import { matchBed } from '../../match/match-bed.fixture.ts';
import { Game3D } from '../game-3d.ts';
import { named } from '../nodes.ts';
import { LeafParticle3D } from './leaf-particles.ts';

function scene() {
  const bed = matchBed('singlePlayerClick');
  bed.ready();
  const game = Game3D.current!;
  const ball = (name: string, x: number, z: number) => {
    const mesh = named(new Mesh(new SphereGeometry(12)), name);
    mesh.position.set(x, 20, z);
    game.levelsContainers[3]!.add(mesh);
    mesh.updateWorldMatrix(true, false);
    return mesh;
  };
  return { ...bed, game, ball };
}

test('the nearest object under the pointer is removed, and appears again with the main menu', () => {
  const { game, ball, main } = scene();
  const [near, far, aside] = [ball('near', 0, 300), ball('far', 0, 320), ball('aside', 90, 300)];
  const { x, y } = game.get3DObject2DCoords(near);
  main.press(x, y);
  const all = [far, aside, near];
  expect(game.checkRemoveObject(all)).toBe(near);
  expect([near.visible, all]).toEqual([false, [far, aside]]);
  expect(game.getClosestMouseHitMesh([near, far, aside])).toBe(far);
  main.release(5, 5);
  expect(game.checkRemoveObject(all)).toBeNull();
  main.desk.startNewGame(0);
  expect(near.visible).toBe(true);
});

test('a hint is shown on its object, mirrored on the right half, and without a hint the object pulses', () => {
  const { game, ball, main } = scene();
  const marker = main.desk.getElementByName('tutorSwipe')!;
  const [left, right] = [ball('left', -60, 300), ball('right', 60, 300)];
  for (const [thing, way] of [
    [left, 1],
    [right, -1],
  ] as const) {
    game.showTutor(thing, marker);
    const at = game.get3DObject2DCoords(thing);
    const { levels, seen } = main.desk;
    expect(marker.x).toBeCloseTo(seen.left + at.x / levels.scale.x);
    expect([marker.visible, marker.scaleX]).toEqual([true, way]);
    game.removeTutor(thing);
    expect(marker.visible).toBe(false);
  }
  game.showTutor(left, null);
  main.update(0.25);
  expect(left.scale.x).toBeGreaterThan(1.05);
});

test('a finger turns the camera if the level allows it, and the camera keeps turning for a moment', () => {
  const { game, main } = scene();
  const { camera } = game._view;
  const drag = () => {
    main.press(500, 300);
    main.update(0.02);
    main.press(450, 300);
    main.update(0.02);
  };
  drag();
  expect(camera.rotationY).toBe(0);
  main.release(450, 300);
  main.update(0.02);
  game.blockCameraInteractive = false;
  drag();
  expect(camera.rotationY).toBeCloseTo(-10);
  main.release(450, 300);
  for (let i = 0; i < 30; i++) main.update(0.02);
  expect(camera.rotationY).toBeLessThan(-20);
});

test('during a level without a 3D scene, no new paper is created', () => {
  const { game, main } = scene();
  const paper = named(new Mesh(), 'Particle genTimeMin=0.1 genTimeMax=0.1 lifetime=1');
  game.levelsContainers[3]!.add(paper);
  const { tweens, random } = main;
  const rain = new LeafParticle3D(paper, { root: game.levelsContainers[3]!, tweens, random });
  tweens.advance(1);
  const { length } = rain.particles;
  expect(length).toBeGreaterThan(0);
  game.destroy();
  tweens.advance(5);
  expect(rain.particles).toHaveLength(length);
});
