import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { noteContact } from './contacts.ts';
import { GameInfo } from './game-info.ts';
import { fixNumber, Maths, Point, Vector2D } from './maths.ts';
import { tableWith } from './table.fixture.ts';
import { lineArray, REACH, setBallPositions, vertexArray } from './table.ts';

test('numbers are rounded to four decimals, halves are rounded up, and NaN becomes 0', () => {
  expect([0.00005, -0.00005, 1.23456, Number.NaN].map(fixNumber)).toEqual([0.0001, 0, 1.2346, 0]);
  const vector = new Vector2D(30, 40);
  vector.angle = -90;
  expect([vector.x, vector.y, vector.angle]).toEqual([0, -50, -90]);
});

test('both versions of a line test agree, but only the second one counts a circle that is just touched', () => {
  const [a, b, c, d] = [new Point(-100, 0), new Point(100, 0), new Point(20, -50), new Point(40, 50)];
  expect(Maths.lineIntersectLine2(a, b, c, d)).toEqual(Maths.lineIntersectLine(a, b, c, d));
  expect(Maths.lineIntersectLine2(a, b, c, new Point(30, -10))).toBeNull();
  const [through, beside] = [new Point(0, 30), new Point(0, 50)];
  expect(Maths.lineIntersectCircle2(a, b, through, 50)).toEqual(Maths.lineIntersectCircle(a, b, through, 50));
  expect(Maths.lineIntersectCircle2(a, b, beside, 50)).toMatchObject({ tangent: true, enter: { x: 0, y: 0 } });
  expect(Maths.lineIntersectCircle(a, b, beside, 50).intersects).toBe(false);
});

test('the lines of the cushions are where the middle of a ball is at a contact, and all jaws exist', () => {
  const named = (name: string) => lineArray.find((cushion) => cushion.name === name)!;
  expect(named('BC').p3).toMatchObject({ x: -63480, y: -32200 });
  expect(named('JK').p3).toMatchObject({ x: 66700, y: -28980 });
  expect(named('CD').normal).toMatchObject({ x: 0.8944, y: 0.4472 });
  expect(vertexArray.map(({ name }) => name).join('')).toBe('BCFGJKNORSVW');
});

test('a full hit passes on 0.94 of the speed, and draw pulls the cue ball back', () => {
  const plain = tableWith({ 0: [-20000, 0], 8: [0, 0] });
  plain.strike({ x: 3000, y: 0 });
  while (!plain.events.length) plain.physics.updatePhysics();
  const [hit, counted] = plain.events;
  expect(hit!.targetVelocity!.x / (hit!.targetVelocity!.x + hit!.ballVelocity.x)).toBeCloseTo(0.94, 3);
  expect(counted).toMatchObject({ ball: { id: 8 }, target: { id: 0 } });
  plain.roll();
  expect(plain.balls[0]!.position.x).toBeGreaterThan(-4600);

  const drawn = tableWith({ 0: [-20000, 0], 8: [0, 0] });
  drawn.strike({ x: 3000, y: 0 }, 0, 0.25);
  drawn.roll();
  expect(drawn.balls[0]!.position.x).toBeLessThan(-30000);
});

test('a cushion returns 0.6 of the speed, side spin changes the direction, and no ball slips through', () => {
  const table = tableWith({ 0: [0, 0] });
  table.strike({ x: 5000, y: 0 });
  while (!table.events.length) table.physics.updatePhysics();
  const [{ normalVelocity, ballVelocity } = {} as never] = table.events;
  expect(ballVelocity!.x).toBeCloseTo(-0.6 * normalVelocity!.x, 2);
  expect(table.balls[0]!.position.x).toBeLessThan(REACH.x);

  // A slow ball that begins just behind the cushion's line doesn't slip through either.
  const slow = tableWith({ 0: [20000, REACH.y + 0.01] });
  slow.strike({ x: 0, y: 300 });
  slow.roll();
  expect(slow.balls[0]!.position.y).toBeLessThan(REACH.y);

  const side = tableWith({ 0: [0, 0] });
  side.strike({ x: 2000, y: 0 }, 0.5);
  side.roll();
  expect(Math.abs(side.balls[0]!.position.y)).toBeGreaterThan(3000);
});

test.each([
  ['a fast ball loses 1.5 of its speed', { velocity: { x: 3.5, y: 0 } }, { velocity: { x: 2, y: 0 } }],
  ['a slow ball stops', { velocity: { x: 3.4, y: 0 } }, { velocity: { x: 0, y: 0 } }],
  ['a sliding ball regains some of its grip', { grip: 0.5 }, { grip: 0.52 }],
  ['a rolling ball keeps its grip', { grip: 1 }, { grip: 1 }],
  ['side spin gets weaker', { ySpin: -5 }, { ySpin: -4.8 }],
  ['the last bit of side spin disappears', { ySpin: 0.3 }, { ySpin: 0 }],
  ['side spin curves a ball', { velocity: { x: 801.5, y: 0 }, ySpin: 10.2 }, { velocity: { x: 800, y: 3 }, ySpin: 10 }],
  [
    'draw pulls the cue ball back and gets weaker',
    { velocity: { x: 101.5, y: 0 }, deltaScrew: { x: -10, y: 0 } },
    { velocity: { x: 90, y: 0 }, deltaScrew: { x: -8, y: 0 } },
  ],
])('in one frame on the cloth, %s', (_, before, then) => {
  const table = tableWith({ 0: [0, 0] });
  const [ball] = table.balls;
  Object.assign(ball!, before);
  table.physics.updatePhysics();
  const { velocity, deltaScrew, grip, ySpin } = ball!;
  const plain = ({ x, y }: { x: number; y: number }) => ({ x, y });
  expect({ velocity: plain(velocity), deltaScrew: plain(deltaScrew), grip, ySpin }).toMatchObject(then);
});

test('values that a script of the page sets in a running match take effect in the next frame', () => {
  const info = new GameInfo(seeded('page'), noteContact, () => undefined);
  const [cueBall] = info.ballArray;
  cueBall!.position = { x: 0, y: 0 };
  cueBall!.velocity.x = 1000;
  Object.assign(info, { friction: 100 });
  info.phys.updatePhysics();
  expect([cueBall!.position.x, cueBall!.velocity.x]).toEqual([1000, 900]);
});

test('a pocket captures balls that roll towards its middle, even if they cross it within one frame', () => {
  const dropped = (at: [number, number], velocity: { x: number; y: number }) => {
    const table = tableWith({ 0: at });
    table.strike(velocity);
    table.physics.updatePhysics();
    return !table.balls[0]!.active;
  };
  expect(dropped([0, -34400], { x: 0, y: -5000 })).toBe(true);
  expect(dropped([0, -34000], { x: 0, y: -5000 })).toBe(true);
  // The ball rolls past the pocket's middle, against the wall behind it.
  expect(dropped([-430, -34370], { x: 1605, y: -4495 })).toBe(true);
  expect(dropped([0, -35000], { x: 0, y: -10 })).toBe(true);
  expect(dropped([0, -35000], { x: 0, y: 10 })).toBe(false);

  // Two other balls collide in the frame in which the cue ball crosses the pocket.
  const table = tableWith({ 0: [67640, -35090], 1: [0, 0], 2: [5300, 0] });
  table.balls[1]!.velocity = { x: 1000, y: 0 };
  table.strike({ x: 2355, y: -2300 });
  table.physics.updatePhysics();
  expect(table.balls[0]!.active).toBe(false);
});

test('no ball is lost in 1000 breaks of different strength, and all balls come to rest', () => {
  const random = seeded('breaks');
  for (let i = 0; i < 1000; i++) {
    const rack = setBallPositions(random);
    const table = tableWith(Object.fromEntries(rack.map(({ x, y }, id) => [id, [x, y] as const])));
    const [angle, speed] = [(random() - 0.5) * 0.2, 500 + 4500 * random()];
    table.strike({ x: speed * Math.cos(angle), y: speed * Math.sin(angle) }, random() - 0.5, random() / 2 - 0.25);
    expect(table.roll()).toBeLessThan(3000);
    for (const { active, position } of table.balls)
      if (active) expect(Math.abs(position.x) < 72000 && Math.abs(position.y) < 38000, `break ${i}`).toBe(true);
  }
});
