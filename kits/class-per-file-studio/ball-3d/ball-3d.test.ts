/*
 * Checks the physics of the ball and the projection of the camera with plain numbers, without
 * drawing. The tests on the keeper's pitch build a fresh world, place the ball or the gloves, give
 * an impulse and let `fly` advance time in fixed steps. Contacts are gathered in `told` and
 * `contacts` during those steps, so they are read after the flight. The camera tests need no
 * world: they project known points, or turn a canvas place back into a direction.
 */
import { describe, expect, test } from 'vitest';
import { BallWorld, type Body, type Contact } from './BallWorld.ts';
import { Camera3D } from './Camera3D.ts';
import { box, ground, lying, upright } from './shapes.ts';
import { type Vec3, vec } from './vectors.ts';

const STEP = 1 / 45;
const SPOT = vec(0, 125, -9);
const GOAL = vec(0, 33, -2.7);
const GLOVES = vec(0, 36, 0);

/** A pitch as the keeper sees it: the ball comes towards smaller y. */
function keepersWorld() {
  const told: string[] = [];
  const contacts: Contact[] = [];
  // Both lists grow together, so `contacts[i]` belongs to the name in `told[i]`.
  const tell = (name: string) => (contact: Contact) => {
    told.push(name);
    contacts.push(contact);
  };
  const world = new BallWorld({ position: SPOT, radius: 1, mass: 0.5, damping: 0.2 });
  const add = (name: string, body: Body) => world.add({ touched: tell(name), ...body });
  add('field', { shapes: [ground], position: vec(0, 0, -10), surface: { friction: 0.2, restitution: 0.3 } });
  // The posts are 15 high around z = -2.7, so they reach from just below the ground at -10 up to
  // the bar at 4.8.
  const posts = [-17.5, 17.5].map((x) => upright(0.5, 15, vec(x)));
  add('frame', { shapes: [...posts, lying(0.5, 35, vec(0, 0, 7.5))], position: GOAL });
  // The back is at y = 8. The sides and the roof are 50 deep around it, so their front edges meet
  // the frame at y = 33.
  add('net', {
    shapes: [
      box(vec(17.5, 0.1, 7.5)),
      box(vec(0.1, 25, 7.5), vec(-17.5)),
      box(vec(0.1, 25, 7.5), vec(17.5)),
      box(vec(17.5, 25, 0.1), vec(0, 0, 7.5)),
    ],
    position: vec(0, 8, -2.7),
    surface: { friction: 0.1, restitution: 0.5 },
  });
  // It lies 2 behind the frame, so a ball that flies towards smaller y meets it after the posts
  // and before the back of the net.
  add('line', { shapes: [box(vec(17.5, 0.1, 7.5))], position: vec(0, 31, -2.7), reports: true });
  // At z = 100 the gloves are out of the way until a test moves them.
  const gloves = add('gloves', {
    shapes: [box(vec(1.8, 0.5, 1.5))],
    position: vec(0, 36, 100),
    surface: { friction: 0.5, restitution: 0.1 },
  });
  // The time is checked before each step, so `fly(STEP)` makes exactly one step.
  const fly = (seconds: number, seen: (position: Vec3) => void = () => {}) => {
    for (let time = 0; time < seconds; time += STEP) {
      world.step(STEP);
      seen(world.ball.position);
    }
  };
  return { world, gloves, told, contacts, fly };
}

describe('the ball', () => {
  test("doesn't move before the kick, and reports a contact with the ground only once", () => {
    const { world, told, fly } = keepersWorld();
    fly(3);
    expect(told).toEqual([]);
    // This is 0.03 above the place of rest, which is the ground at -10 plus the radius of 1. The
    // ball has to fall, touch the ground and settle.
    world.putBall(vec(0, 125, -8.97));
    fly(3);
    expect(told).toEqual(['field']);
    expect(world.ball.position.z).toBeCloseTo(-9, 2);
    expect(world.ball.velocity.y).toBe(0);
  });

  test('flies into the goal, over the line and into the net', () => {
    const { world, told, fly } = keepersWorld();
    world.addImpulse(vec(0, -50, 5));
    // An impulse is divided by the mass: -50 / 0.5 = -100.
    expect(world.ball.velocity).toEqual(vec(0, -100, 10));
    fly(3);
    expect(told.filter((name) => name !== 'field').slice(0, 2)).toEqual(['line', 'net']);
  });

  test('flies from the penalty spot into the goal, over the bar or past a post, as it was aimed', () => {
    // Sideways, a shot covers 60 * x / 45 on its way to the goal. That is 13.3 for x = 10, inside
    // the half width of 17.5, and 21.3 for x = 16, past the post.
    for (const [x, z, isGoal] of [
      [-10, 10, true],
      [0, 10, true],
      [10, 1, true],
      [0, 2.5, true],
      [3, 16, false],
      [16, 5, false],
    ] as const) {
      const told: string[] = [];
      const world = new BallWorld({ position: vec(0, 0, -8.36), radius: 0.64, mass: 0.5, damping: 0.2 });
      world.add({ shapes: [ground], position: vec(0, 0, -9), surface: { friction: 0.2, restitution: 0.3 } });
      const touched = () => told.push('goal');
      world.add({ shapes: [box(vec(17.5, 0.1, 7.5))], position: vec(0, 60, -1.5), reports: true, touched });
      world.addImpulse(vec(x, 45, z));
      for (let i = 0; i < 60; i++) world.step(STEP);
      // The aim is part of both arrays, so a failure shows which shot went wrong.
      expect([x, z, told.length > 0]).toEqual([x, z, isGoal]);
    }
  });

  // With an impulse of 7000 the speed is 14000, or about 311 units per step. The net is only 0.2
  // thick, so testing just the position after each step would miss it.
  test.each([70, 700, 7000])('never passes through anything, with an impulse of %i', (impulse) => {
    for (const x of [-17.5, -9, 0, 5, 17.2]) {
      const { world, gloves, fly } = keepersWorld();
      // Here the gloves are in the way of the shots at 0 and 5, while the one at -9 passes beside
      // them.
      gloves.position = vec(x / 2, 36, -8);
      // The goal is 92 from the spot, so this sideways share makes the ball arrive at `x`.
      world.addImpulse(vec((x * impulse) / 92, -impulse, 0));
      fly(4, ({ y, z }) => {
        // The back of the net has its front face at 8.1, which stops the centre of a ball with
        // radius 1 at 9.1.
        expect(y).toBeGreaterThan(9);
        expect(z).toBeGreaterThan(-9.01);
      });
    }
  });

  test('bounces inwards off a post, and downwards off the bar', () => {
    for (const [aim, axis] of [
      [vec(17, 40, -5), 'x'],
      [vec(0, 40, 4), 'z'],
    ] as const) {
      const { world, told, contacts, fly } = keepersWorld();
      world.putBall(aim);
      world.addImpulse(vec(0, -25, 0));
      // At a speed of about 50 the ball covers the 7 units to the frame well within this time.
      fly(0.2);
      expect(told).toEqual(['frame']);
      expect(contacts[0]!.speed).toBeGreaterThan(35);
      // The ball's centre is inside the goal's frame, so the ball bounces inwards.
      expect(world.ball.velocity[axis]).toBeLessThan(0);
    }
  });
});

describe('gloves', () => {
  const shoot = (x: number) => {
    const scene = keepersWorld();
    scene.gloves.position = GLOVES;
    scene.world.putBall(vec(x, 45, 0.2));
    scene.world.addImpulse(vec(0, -60, 0));
    return scene;
  };

  test('report where the ball hit them, and stop it', () => {
    const { world, told, contacts, fly } = shoot(0.5);
    fly(0.2);
    expect(told).toEqual(['gloves']);
    expect(contacts[0]!.point.x).toBeCloseTo(0.5, 2);
    // The contact point is relative to the centre of the gloves: 0.5 is their front face, which is
    // at y = 36.5 in the world.
    expect(contacts[0]!.point.y).toBeCloseTo(0.5, 2);
    expect(world.ball.velocity.y).toBeGreaterThan(0);
  });

  test('hold a ball while its mass is 0, and drop it in front of them when it has mass again', () => {
    const { world, gloves, told, fly } = shoot(0);
    // This replaces the function that records contacts, so the gloves no longer add to `told`.
    gloves.touched = () => {
      world.ball.mass = 0;
    };
    fly(0.2);
    for (const x of [1, 4, 8]) {
      gloves.position = vec(x, 36, 0);
      // The ball is only 0.7 from the centre of the gloves, nearer than the 1.5 at which they
      // touch. It must stay exactly there while its mass is 0.
      world.ball.position = vec(x, 36.7, 0);
      fly(0.1);
      expect(world.ball.position).toEqual(vec(x, 36.7, 0));
    }
    world.ball.mass = 0.5;
    fly(0.5);
    expect(world.ball.position.z).toBeLessThan(-1);
    expect(world.ball.position.y).toBeGreaterThan(37);
    expect(told).toEqual([]);
  });

  test('push the ball out when they are placed over it', () => {
    const { world, gloves, told, fly } = keepersWorld();
    world.putBall(vec(5, 36.8, 0));
    gloves.position = vec(5, 36, 0);
    fly(STEP);
    expect(told).toEqual(['gloves']);
    // The ball ends at 36 + 0.5 + 1: the centre of the gloves, half their thickness and the
    // radius.
    expect(world.ball.position.y).toBeCloseTo(37.5, 2);
  });

  test('never push a ball into the ground that it lies on', () => {
    const { world, gloves, fly } = keepersWorld();
    world.putBall(vec(5, 36, -9));
    // At -7.4 the lower face of the gloves is at -8.9, just above the ball's centre, so the
    // shortest way out of them leads straight down into the ground.
    for (const z of [-7.4, -7.8, -8.5]) {
      gloves.position = vec(5, 36, z);
      fly(STEP, (position) => expect(position.z).toBeCloseTo(-9, 2));
    }
  });
});

test('friction with the ground makes a sliding ball roll in its direction', () => {
  const { world, fly } = keepersWorld();
  world.addImpulse(vec(0, 4, 0));
  fly(2);
  const { velocity, angularVelocity, radius } = world.ball;
  expect(angularVelocity.x).toBeLessThan(-1);
  // A ball that rolls without sliding towards larger y has a negative spin around x, and its
  // surface moves as fast as its centre.
  expect(angularVelocity.x * radius).toBeCloseTo(-velocity.y, 0);
  expect(angularVelocity.z).toBeCloseTo(0);
});

describe('the camera', () => {
  const keepers = { fov: 45, near: 10, far: 2000, width: 1280, height: 768, position: vec(), turn: { x: 90, y: 0 } };

  test('shows objects at the right place, size and depth', () => {
    const camera = new Camera3D(keepers);
    const middle = camera.project(GLOVES);
    expect([middle.x, Math.round(middle.y)]).toEqual([640, 384]);
    const spot = camera.project(SPOT);
    // Depth isn't linear: with these near and far planes, z is about 0.849 at a distance of 125
    // and 0.452 at 36.
    expect(0.93 - spot.z).toBeCloseTo(0.081, 3);
    expect(0.93 - middle.z).toBeCloseTo(0.478, 3);
    expect(spot.y).toBeGreaterThan(384);
    // The spot is 9 below the camera's axis, so its offset from the canvas centre divided by 9
    // gives the pixels per unit at that distance.
    expect(camera.scaleAt(SPOT)).toBeCloseTo((spot.y - 384) / 9, 6);
  });

  test('finds the direction to a place of the canvas, also when it is turned and moved', () => {
    const away = { x: 88.6, y: 0.03 };
    const camera = new Camera3D({ ...keepers, fov: 15, near: 1, position: vec(-1.11, -50, -3.67), turn: away });
    for (const point of [vec(12, 60, 5), vec(-17, 60, -9), vec(0, 0, -8.36)]) {
      const way = camera.unproject(camera.project(point));
      // The direction may have any length. Stretching it until it covers the distance along y must
      // also give the point's x and z.
      const far = (point.y + 50) / way.y;
      expect(-1.11 + way.x * far).toBeCloseTo(point.x, 6);
      expect(-3.67 + way.z * far).toBeCloseTo(point.z, 6);
    }
  });
});
