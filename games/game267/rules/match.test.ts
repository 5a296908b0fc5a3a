import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { type Globals, newGlobals } from './globals.ts';
import { LEVEL_COUNT } from './levels.ts';
import { type Happening, newMatch, stepMatch } from './match.ts';
import { enter, type Monster } from './monster.ts';
import { drummer, idle, PEOPLE, person, playLevel } from './person.fixture.ts';
import { BALL } from './pitch.ts';
import { release } from './shot.ts';

const LEVELS = Array.from({ length: LEVEL_COUNT }, (_, level) => level);

/** A match in which no monster or car arrives by itself. */
function open(changes: Partial<Globals> = {}) {
  const globals = { ...newGlobals(), pointsNeededToWin: 1000, ...changes };
  const seen: Happening[] = [];
  const match = newMatch(globals, seeded('match'), (happening) => seen.push(happening));
  match.nextMonster = match.nextCar = Infinity;
  const run = (seconds: number) => {
    for (let i = 0; i < Math.round(seconds * 60); i++) stepMatch(match, 1 / 60);
  };
  const add = (x: number, y: number, health = 60): Monster => {
    const enemyNumber = match.arrived++;
    const still = { height: 0, vx: 0, vy: 0, walkSpeed: 0, time: 0, lies: 0, force: 0 };
    const monster: Monster = {
      enemyNumber,
      enemyKind: 1,
      enemyState: 'still',
      x,
      y,
      health,
      maxHealth: health,
      ...still,
    };
    enter(monster, 'on_the_pitch');
    match.monsters.push(monster);
    return monster;
  };
  const shoot = (x: number, y: number, strength: number) => {
    globals.shotStrength = strength;
    Object.assign(match.finger, { x, y, down: false });
    release(match);
  };
  return { globals, match, seen, run, add, shoot };
}

test.each([
  ['a shot at half strength does half the damage', 500, 50, { health: 30, enemyState: 'on_the_pitch' }],
  ['a full shot knocks a near monster into the air', 500, 100, { health: 0, enemyState: 'knockout_fly' }],
  ['a full shot only hurts a monster that is far away', 300, 100, { health: 60, enemyState: 'on_the_pitch' }, 120],
])('%s', (_, y, strength, expected, health = 60) => {
  // The result is the same whichever third of the monsters decides in this step.
  for (const others of [0, 1, 2]) {
    const { add, shoot, run, match } = open();
    for (let i = 0; i < others; i++) add(30, 250);
    const monster = add(BALL.x, y, health);
    shoot(BALL.x, 100, strength);
    run(0.7);
    expect(monster).toMatchObject(expected);
    expect(match.ball).toBeUndefined();
  }
});

test('a monster that is knocked down gets up and walks on; without health it bursts after it has landed', () => {
  const { add, shoot, run, globals, seen } = open({ levelToPlay: 5 });
  const [tough, weak] = [add(BALL.x, 500, 120), add(100, 500)];
  shoot(BALL.x, 100, 100);
  run(0.8);
  expect([tough.enemyState, tough.health]).toEqual(['knockout_fly', 60]);
  run(1);
  expect(tough.enemyState).toBe('laying');
  run(5.2);
  expect(tough.enemyState).toBe('on_the_pitch');
  shoot(100, 500, 100);
  run(1);
  expect([weak.enemyState, weak.health, globals.points]).toEqual(['knockout_fly', 0, 0]);
  run(1);
  expect([weak.enemyState, globals.points]).toEqual(['fading', 4]);
  expect(seen.filter(({ what }) => what === 'finished')).toHaveLength(1);
});

test('a full shot knocks over two more monsters, but not the whole crowd', () => {
  const { add, shoot, run, match } = open();
  for (let i = -3; i <= 3; i++) add(BALL.x + 26 * i, 480 - 8 * Math.abs(i), 120);
  shoot(BALL.x, 100, 100);
  run(2);
  const healths = match.monsters.map(({ health }) => health).sort((a, b) => a - b);
  expect(healths).toEqual([60, 90, 90, 120, 120, 120, 120]);
});

test('a goal brings 10 points and closes the goal for a while; a car brings 15 and hurts monsters near it', () => {
  const { shoot, run, globals, match, add } = open();
  shoot(226, 160, 100);
  run(0.8);
  shoot(226, 160, 100);
  run(0.8);
  expect(globals.points).toBe(10);
  const [near, far] = [add(300, 300, 120), add(60, 420, 120)];
  match.car = { x: BALL.x, y: 300, vx: 0 };
  shoot(BALL.x, 100, 100);
  run(0.8);
  expect([globals.points, near.health, far.health]).toEqual([25, 30, 120]);
});

test('values that a script of the page changes take effect at once', () => {
  const { run, match, globals } = open();
  run(1);
  expect(globals.starsWonOnThisLevel).toBe(3);
  globals.timeLeft = 20;
  run(0.1);
  expect(globals.starsWonOnThisLevel).toBe(2);
  globals.starsWonOnThisLevel = 1;
  run(1);
  expect(globals.starsWonOnThisLevel).toBe(1);
  globals.points = 1000;
  expect(stepMatch(match, 1 / 60)).toBe('win');
  Object.assign(globals, { points: 0, timeLeft: 0 });
  expect(stepMatch(match, 1 / 60)).toBe('lose_out_of_time');
});

test('beginners win the first level, good players can win every level, and few players win the last one', () => {
  const won = (level: number, skill: keyof typeof PEOPLE, matches: number) =>
    Array.from({ length: matches }, (_, i) =>
      playLevel(level, (random) => person(PEOPLE[skill], random), `${i}`),
    ).filter(({ result }) => result === 'win').length / matches;
  expect(won(0, 'beginner', 12)).toBeGreaterThan(0.9);
  for (const level of LEVELS) expect(won(level, 'good', 6), `level ${level + 1}`).toBeGreaterThanOrEqual(0.5);
  expect(won(LEVEL_COUNT - 1, 'ordinary', 12)).toBeLessThan(0.7);
});

test('a player who does nothing loses long before the time is over, and random taps don’t win', () => {
  for (const level of LEVELS) {
    const { result, globals } = playLevel(level, idle, 'idle');
    expect([result, globals.playerDead, globals.timeLeft > 40]).toEqual(['lose', 'yes', true]);
    if (level > 0) expect(playLevel(level, drummer, 'drums').result).not.toBe('win');
  }
});
