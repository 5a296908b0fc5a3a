import { describe, expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { silentVoice } from '../../../platform/voice.ts';
import { Race, type Ride, startTime } from './race.ts';
import { reward } from './reward.ts';
import { BEGINNER, rideRace, SKILLED } from './rider.fixture.ts';
import { BUTTONS, DRAG, Steering, TILT } from './steering.ts';
import { Vehicle } from './traffic.ts';

const ride = (change: Partial<Ride> = {}): Ride => ({
  levelNum: 0,
  isBonusLevel: false,
  bonusLevelNum: 24,
  curBike: 0,
  getBikeUpgrade: () => 0,
  ...change,
});

/** A race without traffic, on a straight road. */
function emptyRace(change: Partial<Ride> = {}) {
  const sounds: string[] = [];
  const ends: boolean[] = [];
  const steering = new Steering();
  const race = new Race(ride(change), {
    view: { width: 1082, height: 500 },
    random: seeded('race'),
    steering,
    playSound: (name) => {
      sounds.push(name);
      return silentVoice();
    },
    stopSounds() {},
    over() {},
    ended: (success) => void ends.push(success),
  });
  const clear = () => {
    race.aVehicles = [];
    race.aVehicleLanes = [[], [], [], []];
    race.vehicleRelease = Number.POSITIVE_INFINITY;
    race.road.curveTween?.stop();
    race.road.curve = 0;
  };
  clear();
  const play = (seconds: number, rate = 60) => {
    for (let i = 0; i < Math.round(seconds * rate); i++) race.update(1 / rate);
  };
  /** Places a vehicle just ahead, this many pixels beside the bike. */
  const meet = (pixels: number) => {
    const at = race.bikeX - race.road.aRowData[599]!.x + pixels;
    const vehicle = new Vehicle(race, 588, 3, at / 4050);
    race.aVehicles.push(vehicle);
    race.aVehicleLanes[3]!.push(vehicle);
  };
  return { race, steering, sounds, ends, play, meet };
}

test('the clock runs equally fast on every display, checkpoints add time, and the bike reaches the finish', () => {
  for (const rate of [30, 60, 144]) {
    const { race, play } = emptyRace();
    expect(race.curTime).toBe(2675);
    play(10, rate);
    expect(Math.abs(race.curTime - 1675)).toBeLessThanOrEqual(1);
  }
  const { race, play, sounds, ends } = emptyRace();
  play(20.7);
  expect(race.oGameData.levelStage).toBe(0);
  play(0.3);
  expect([race.oGameData.levelStage, race.curTime]).toEqual([1, 2675 - 2100 + 2300]);
  play(41.4);
  expect(race.levelOver).toBe(false);
  play(0.2);
  expect(race.levelOver).toBe(true);
  expect(sounds).toContain('stageSuccess');
  play(2.1);
  expect(ends).toEqual([true]);
});

test('when the time runs out, the clock has beeped seven times, the bike slows down, and the race is lost', () => {
  const { race, play, sounds, ends } = emptyRace({ levelNum: 29 });
  race.curTime = 700;
  play(7.1);
  expect(race.levelOver).toBe(true);
  expect(sounds.filter((name) => name === 'beep')).toHaveLength(7);
  expect(ends).toEqual([]);
  play(2);
  expect(race.road.speed).toBeLessThan(25);
  expect(ends).toEqual([false]);
});

describe('the bike and the traffic', () => {
  test.each([
    ['a crash slows the bike down', 150, 1, 0],
    ['a close pass earns extra time', 480, 0, 1],
    ['a pass at a distance earns nothing', 1300, 0, 0],
  ])('%s', (_, pixels, crashes, passes) => {
    for (const rate of [20, 60]) {
      const { race, play, meet, sounds } = emptyRace();
      play(0.2);
      const [speed, time] = [race.road.speed, race.curTime];
      meet(pixels);
      play(0.2, rate);
      expect(race.aVehicles).toEqual([]);
      expect(sounds.filter((name) => name === 'rev0')).toHaveLength(crashes);
      expect(race.oGameData.overtakes).toBe(passes);
      expect(race.curTime).toBe(time - 20 + 25 * passes);
      expect(race.road.speed < speed * 0.6).toBe(crashes === 1);
      expect(sounds.some((name) => name.startsWith('overtake'))).toBe(pixels > 600);
    }
  });

  test('a slipstream makes the bike faster, and ends when the vehicle is gone', () => {
    const { race, play } = emptyRace();
    play(0.1);
    const { lane } = race.road;
    const vehicle = new Vehicle(race, 500, lane, 0.62);
    race.aVehicles.push(vehicle);
    race.aVehicleLanes[lane]!.push(vehicle);
    vehicle.changeLaneTime = 99;
    play(0.3);
    expect(race.isAccelerating).toBe(true);
    expect(race.road.speed).toBeGreaterThan(121);
    race.aVehicles = [];
    play(1.2);
    expect(race.isAccelerating).toBe(false);
  });
});

test.each([
  ['right', 0, -1],
  ['left', 1, 0],
])('steering only to the %s leads to one crash beside the road, and the bike is moved back', (_, left, right) => {
  const { race, steering, play, sounds } = emptyRace();
  steering.leftSteer = left;
  steering.rightSteer = right;
  play(1.9);
  expect(sounds.filter((name) => name === 'rev0')).toHaveLength(1);
  const place = race.bikeX - race.road.aRowData[599]!.x;
  expect(place).toBeGreaterThan(0);
  expect(place).toBeLessThan(4050);
});

test('all three ways to steer reach the same full steering', () => {
  const steering = new Steering();
  steering.drag({ isDown: true, x: 500 });
  steering.drag({ isDown: true, isBeingDragged: true, x: 400 });
  expect(steering.manualSteering).toBe(0.5);
  steering.drag({ isDown: false, x: 400 });
  expect(steering.manualSteering).toBe(0);
  for (const [gamma, beta, isWide, steer] of [
    [60, 6, true, 0.5],
    [-60, 6, true, -0.5],
    [6, 60, false, -0.5],
    [-30, 60, false, 1],
    // The player lies down and holds the phone above their face.
    [60, 174, true, -0.5],
    [6, 120, false, 0.5],
  ] as const) {
    steering.tilt({ gamma, beta }, isWide);
    expect(steering.manualSteering).toBe(steer);
  }
  for (const method of [TILT, BUTTONS, DRAG]) {
    const { race, steering: hand, play } = emptyRace();
    hand.controlMethod = method;
    if (method === BUTTONS) hand.leftSteer = 1;
    else hand.manualSteering = 1;
    play(0.4);
    expect(race.road.steerEaseX).toBe(1800);
    expect(race.bike.rotation).toBeLessThan(-0.1);
  }
});

test('each level begins with the right time, and a race earns the right score and coins', () => {
  expect([0, 1, 9, 29].map((levelNum) => Math.round(startTime(ride({ levelNum }))))).toEqual([2675, 2393, 2540, 2907]);
  expect([2, 3, 12, 40].map((defeats) => startTime(ride({ levelNum: 9, defeats })))).toEqual([2540, 2580, 2940, 2940]);
  expect(startTime(ride({ isBonusLevel: true }))).toBe(2500);
  const { race } = emptyRace();
  Object.assign(race.oGameData, { overtakes: 7, speedSecs: 5, coins: 150 });
  const totals = { totalScore: 0, totalCoins: 99990 };
  expect(reward(race.oGameData, 1234, true, totals)).toEqual({
    score: 393,
    coins: 285,
    totalScore: 393,
    totalCoins: 99999,
  });
  expect(reward(race.oGameData, 0, false, totals)).toMatchObject({ score: 270, coins: 162 });
});

test('a beginner can win the first level, but only good riders win later ones', () => {
  const wins = (change: Partial<Ride>, skill: typeof SKILLED) =>
    ['a', 'b', 'c'].filter((seed) => rideRace(ride(change), skill, seeded(seed)).won).length;
  expect(wins({}, BEGINNER)).toBeGreaterThan(1);
  expect(wins({ levelNum: 8 }, BEGINNER)).toBe(0);
  expect(wins({ levelNum: 10, curBike: 2, getBikeUpgrade: () => 5 }, SKILLED)).toBeGreaterThan(1);
});
