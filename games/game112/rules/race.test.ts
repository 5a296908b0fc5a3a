import { describe, expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { Tweens } from '../../../platform/tweens.ts';
import type { Car } from './car.ts';
import { upgraded } from './cars.ts';
import type { EnemyCar } from './enemy-car.ts';
import { totalLevels } from './levels.ts';
import { Race } from './race.ts';

/** Opens a race for a test. `drive` runs its frames, `heard` lists its sounds and events. */
function openRace(level = 0, { car = 0, steps = [0, 0, 0, 0], seed = 'race' } = {}) {
  const tweens = new Tweens();
  const heard: string[] = [];
  const race: Race = new Race(
    { level, carTypeId: car, stats: upgraded(car, steps) },
    {
      tweens,
      random: seeded(seed),
      playSound: (name) => void heard.push(name),
      addSmoke: (_x, _y, sprite = 'smoke') => void heard.push(sprite),
      raceBegun: () => void heard.push('raceBegun'),
      crossedFinishLine: () => {
        heard.push('finish');
        race.raceStartState = 3;
      },
      raceComplete: () => void heard.push('complete'),
      leftTrack: () => void heard.push('leftTrack'),
    },
  );
  race.raceStartState = 2;
  const drive = (seconds: number, rate = 60, each: () => void = () => undefined) => {
    for (let i = 0; i < seconds * rate; i++) {
      each();
      tweens.advance(1 / rate);
      race.update(1 / rate);
    }
  };
  return { race, heard, drive, user: race.userCar };
}

/** Steers towards a point of the road a little ahead, as a player does. */
function steerAlong(race: Race): void {
  const { userCar, aDirMarkers } = race;
  const [near, far] = [0, 1].map((on) => aDirMarkers[(userCar.curPosId + on) % aDirMarkers.length]!.pos);
  const share = Math.min(1, Math.hypot(near!.x - userCar.trackX, near!.y - userCar.trackY) / 90);
  const x = far!.x + (near!.x - far!.x) * share;
  const y = far!.y + (near!.y - far!.y) * share;
  const off = Math.atan2(y - userCar.trackY, x - userCar.trackX) - userCar.angle;
  const turn = Math.atan2(Math.sin(off), Math.cos(off));
  race.leftSteer = turn < -0.1 ? 1 : 0;
  race.rightSteer = turn > 0.1 ? -1 : 0;
}

test.each(Array.from({ length: totalLevels }, (_, level) => level))(
  'the player and all rivals can finish level %i',
  (level) => {
    const { race, heard, drive } = openRace(level, { steps: [3, 3, 3, 3] });
    expect([race.userCar.id, race.userCar.positionNum, race.aCars.length]).toEqual([5, 5, 6]);
    drive(130, 60, () => steerAlong(race));
    expect(heard).not.toContain('leftTrack');
    expect(heard.filter((one) => /^(raceBegun|beep1|finish|complete)$/.test(one))).toEqual([
      'raceBegun',
      ...Array<string>(race.laps).fill('beep1'),
      'finish',
      'complete',
    ]);
    const rivals = race.aCars.filter((car): car is EnemyCar => car.carType === 'enemy');
    expect(rivals.filter((rival) => !rival.raceComplete)).toEqual([]);
  },
);

describe('the car', () => {
  /** A race in which the player's car is alone, without walls, boosts and oil. */
  function alone() {
    const it = openRace();
    it.race.aCars.splice(0, it.race.aCars.length, it.user);
    it.race.physics2D.aWalls.length = 0;
    it.race.aTrackTriggers.length = 0;
    Object.assign(it.user.p0, { x: 400, y: 400 });
    return it;
  }

  test('slides, because its movement follows its direction only as fast as the tyres grip', () => {
    const { race, user, drive } = alone();
    Object.assign(user, { angle: 0, rotation: 0, speed: 1.5, vx: 1.5 });
    race.rightSteer = -1;
    drive(0.3);
    expect(user.angle).toBeCloseTo(1, 1);
    const way = Math.atan2(user.vy, user.vx);
    expect(way).toBeGreaterThan(0.1);
    expect(way).toBeLessThan(0.5);
    race.rightSteer = 0;
    drive(2);
    expect(Math.atan2(user.vy, user.vx)).toBeCloseTo(user.angle, 1);
  });

  test('has the same speed at every frame rate', () => {
    const speeds = [30, 60, 144].map((rate) => {
      const { user, drive } = alone();
      Object.assign(user, { angle: 0 });
      drive(1, rate);
      return user.p0.x;
    });
    expect(Math.max(...speeds) - Math.min(...speeds)).toBeLessThan(6);
  });

  test('doubles its speed on a boost, and slips on oil for three seconds', () => {
    const { user, heard, drive } = alone();
    expect([user.hitBoost(), user.hitBoost(), user.hitOil()]).toEqual([true, false, false]);
    expect([user.maxSpeedMultiplier, user.groundFrictionMultiplier]).toEqual([2, 2]);
    drive(1.1);
    expect([user.maxSpeedMultiplier, user.hitOil()]).toEqual([1, true]);
    drive(1.5);
    expect(user.groundFrictionMultiplier).toBeLessThan(0.5);
    drive(1.6);
    expect(user.groundFrictionMultiplier).toBe(1);
    expect(heard.filter((one) => one === 'boost' || one === 'splash')).toEqual(['boost', 'splash']);
  });
});

test.each([
  ['smoke', 0, () => undefined],
  ['fire', 0, (car: Car) => car.hitBoost()],
  ['oilPuff', 0, (car: Car) => car.hitOil()],
  ['icePuff', 1, (car: Car) => car.hitOil()],
] as const)('a sliding car leaves %s behind on track %i', (puff, level, meet) => {
  const { race, user, heard, drive } = openRace(level);
  race.aTrackTriggers.length = 0;
  race.leftSteer = 1;
  meet(user);
  drive(0.1);
  expect(new Set(heard.filter((one) => /smoke|fire|Puff/.test(one)))).toEqual(new Set([puff]));
});

test('no car gets through a wall, even if a frame takes long or the car is very fast', () => {
  const { race, user, heard } = openRace();
  const wall = race.physics2D.aWalls[0]!;
  const middle = { x: (wall.p0.x + wall.p1.x) / 2, y: (wall.p0.y + wall.p1.y) / 2 };
  for (const side of [-1, 1]) {
    Object.assign(user.p0, { x: middle.x - wall.dy * 30 * side, y: middle.y + wall.dx * 30 * side });
    Object.assign(user, { vx: wall.dy * 4 * side, vy: -wall.dx * 4 * side });
    race.update(0.4);
    const off = (user.trackX - middle.x) * -wall.dy + (user.trackY - middle.y) * wall.dx;
    expect(Math.sign(off)).toBe(side);
  }
  expect(heard.some((one) => one.startsWith('thud'))).toBe(true);
});

test('a car that touches a wall keeps its direction while the game is paused', () => {
  const { race, user, heard } = openRace();
  const { p0, p1 } = race.physics2D.aWalls[0]!;
  Object.assign(user.p0, { x: (p0.x + p1.x) / 2, y: (p0.y + p1.y) / 2 });
  const { angle } = user;
  for (let frame = 0; frame < 60; frame++) race.update(0);
  expect([user.angle, heard]).toEqual([angle, []]);
});

test('cars are ranked by the number of markers that they have passed, then by the time of the last one', () => {
  const { race } = openRace();
  for (const [i, car] of race.aCars.entries()) Object.assign(car, { curPosId: 50, dirMarkerTime: 9 - i });
  race.aCars[0]!.curPosId = 51;
  race.checkPositions();
  expect(race.aCars.map(({ positionNum }) => positionNum)).toEqual([0, 5, 4, 3, 2, 1]);
});
