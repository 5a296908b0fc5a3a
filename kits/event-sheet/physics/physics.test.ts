/*
 * Plays small scenes with real physics steps and checks where the bodies end up. Each test builds
 * its own screen and physics, adds pictures as bodies, runs the screen for a while and then reads
 * positions, angles or speeds. Expected positions follow from the sizes, with room for the small
 * errors of the simulation.
 */
import { expect, test } from 'vitest';
import { played } from '../scene/played.fixture.ts';
import { GameScreen } from '../scene/screen.ts';
import { Physics } from './world.ts';

function world(gravity = 10) {
  const screen = new GameScreen('test', 1000, 1000);
  const physics = screen.does(new Physics(gravity));
  const layer = screen.layer('all');
  const ball = (name: string, x: number, y: number) => layer.picture(name, x, y, 20, 20, { outline: { radius: 0.5 } });
  // The floor's upper edge is 10 pixels above `y`, so a ball with radius 10 rests at `y` - 20.
  const floor = (y: number) =>
    physics.add(layer.picture('floor', 500, y, 1000, 20), { immovable: true, elasticity: 0 });
  return { screen, physics, layer, ball, floor, ...played(screen) };
}

test('a falling ball hits the floor once, before the rules of that step, and falls on if the floor is removed', () => {
  const { physics, screen, ball, floor, run } = world();
  // Both elasticities are 0, because planck uses the larger of the two and a bounce could count as
  // a second hit.
  const body = physics.add(ball('ball', 500, 480), { elasticity: 0 });
  const ground = floor(600);
  let met = 0;
  screen.rule(() => {
    // `met` is emptied at the start of each physics step, so a ball that stays on the floor isn't
    // counted again.
    if (body.met.has(ground.thing)) met++;
  });
  run(2);
  expect([met, Math.round(body.thing.y)]).toEqual([1, 580]);
  ground.thing.remove();
  run(0.5);
  expect(body.thing.y).toBeGreaterThan(600);
});

test('a ball that falls into a cup stays in the cup', () => {
  const { physics, layer, ball, run } = world();
  const cup = layer.picture('cup', 500, 500, 200, 200, {
    outline: {
      corners: [
        [-0.5, -0.5],
        [-0.4, -0.5],
        [-0.4, 0.4],
        [0.4, 0.4],
        [0.4, -0.5],
        [0.5, -0.5],
        [0.5, 0.5],
        [-0.5, 0.5],
      ],
    },
  });
  physics.add(cup, { immovable: true });
  const { thing } = physics.add(ball('ball', 500, 300));
  run(3);
  // The cup's inner floor is at 500 + 0.4 * 200 = 580, less the ball's radius of 10. If the hollow
  // were filled, the ball would stop at about 390.
  expect(Math.round(thing.y)).toBe(570);
});

test('each body has its own gravity and mass, and collisions can be switched off for a pair or for one body', () => {
  const { physics, ball, floor, run } = world();
  floor(600);
  // Pairs are stored by name, so this works before the ghost exists.
  physics.collide('ghost', 'floor', false);
  const add = (name: string, x: number, options = {}) => physics.add(ball(name, x, 500), options);
  const [light, stone, ghost, open] = [
    add('balloon', 100, { gravity: -1 }),
    add('stone', 200, { mass: 7 }),
    add('ghost', 300),
    add('open', 400),
  ];
  open.collides = false;
  run(1);
  expect(light.thing.y).toBeLessThan(500);
  expect(stone.mass).toBeCloseTo(7);
  // The stone rests at about 580, while a free fall of one second from 500 ends near 750.
  expect([stone, ghost, open].map(({ thing }) => thing.y > 600)).toEqual([false, true, true]);
});

test('a fast ball doesn’t fly through a thin wall, and without gravity even a slow ball bounces off the wall', () => {
  const { physics, layer, ball, run } = world(0);
  physics.add(layer.picture('wall', 500, 500, 4, 1000), { immovable: true, elasticity: 1 });
  const fast = physics.add(ball('fast', 100, 300), { fast: true });
  const slow = physics.add(ball('slow', 480, 700));
  // In 1/60 second this ball covers 83 pixels, but the wall is only 4 wide.
  fast.setVelocity(5000);
  slow.setVelocity(20);
  run(1);
  expect(fast.velocity.x).toBeLessThan(-4900);
  // 20 pixels a second are 0.4 metres a second: above the bounce threshold of 0.1 without gravity,
  // but below the 1 used with gravity.
  expect(slow.velocity.x).toBeLessThan(-19);
});

test('a hinge joins two bodies, limits their angle, and can turn one of them', () => {
  const { physics, layer, run } = world();
  const post = physics.add(layer.picture('post', 500, 500, 10, 10), { immovable: true });
  const arm = physics.add(layer.picture('arm', 550, 500, 100, 10));
  // The anchor is the arm's left end and the post's centre. They overlap there, but joined bodies
  // don't collide.
  const hinge = physics.hinge(post, arm, { x: 500, y: 500 }, { from: -45, to: 30 });
  run(2);
  // Gravity turns the arm clockwise, which is positive, until the upper limit stops it.
  expect(Math.abs(arm.thing.angle - 30)).toBeLessThan(3);
  hinge.drive(-180, 1000);
  run(1);
  expect(Math.abs(arm.thing.angle + 45)).toBeLessThan(3);
  arm.thing.remove();
  // The arm's body and the joint go only in the next physics step. After that, removing the hinge
  // must do nothing instead of destroying the joint twice.
  run(0.1);
  hinge.remove();
});
