/*
 * Drives simulated races without a screen and checks their rules, then the calculations for
 * ratings, upgrades and the career. `openRace` gives a race that a test moves on by frames or
 * seconds, while `driveRace` gives a complete race for a seed and a fixed miss. Tests that need a
 * certain accuracy set the revs relative to `revMeterRot`, the mark of the current gear, so they
 * don't depend on where that mark is. A race must be launched before it accepts a change of gear
 * or nitro.
 */
import { expect, test, vi } from 'vitest';
import { racesInStage, timeBonus, withExperience } from './career.ts';
import { driveRace, openRace } from './driver.fixture.ts';
import { getRating, type Machine, tune } from './machine.ts';
import { raceProgress } from './race-progress.ts';
import { stepped, updateStats } from './upgrades.ts';

const rules = { launchWindow: 0.05, perfectShift: 0.2, goodShift: 0.4 };
const car = (more: Partial<Machine> = {}): Machine => ({
  body: 0,
  gearNum: 6,
  engine: 0.29,
  gearBox: 0.19,
  grip: 0.23,
  weight: 0.54,
  nitro: 0,
  ...more,
});
/**
 * Both sides get equal cars unless a test changes one. Each call builds new objects, so tests
 * don't share a car.
 */
const plan = (user: Partial<Machine> = {}, enemy: Partial<Machine> = {}) => ({
  rules,
  user: car(user),
  enemy: car(enemy),
  raceLength: 0.25,
});

test.each([
  { off: 0.05, accuracy: 0.1, great: true },
  { off: -0.05, accuracy: 0.1, great: true },
  { off: 0.06, accuracy: 0.2, great: false },
  { off: -0.9, accuracy: 1.6, great: false },
])('a launch that misses the mark by $off has an accuracy of $accuracy', ({ off, accuracy, great }) => {
  const launched = vi.fn();
  const { race } = openRace({ ...plan(), events: { launched } });
  race.user.revs = race.user.machine.revMeterRot + off;
  race.launch();
  // The second launch must have no effect: the event below is expected exactly once. A miss of
  // exactly 0.05, the launch window, still counts as great, on either side of the mark.
  race.launch();
  expect(race.user.gearAccuracy).toBeCloseTo(accuracy, 9);
  expect(launched.mock.calls).toEqual([[great]]);
});

// The limits fit an accuracy of thirty times the miss: 0.0066 gives 0.198, within `perfectShift`,
// 0.0067 gives 0.201, which is only good, and 0.0134 gives 0.402, beyond `goodShift`. A change far
// from the mark is still accepted, without a grade, but 0.15 below it is too early.
test.each([
  { off: -0.15, taken: false, grade: undefined },
  { off: -0.1499, taken: true, grade: null },
  { off: 0.0066, taken: true, grade: 'perfect' },
  { off: 0.0067, taken: true, grade: 'good' },
  { off: -0.0134, taken: true, grade: null },
])('a change of gear that misses the mark by $off: accepted $taken, grade $grade', ({ off, taken, grade }) => {
  const changedGear = vi.fn();
  const { race, play } = openRace({ ...plan(), events: { changedGear } });
  expect(race.changeGear()).toBe(false);
  race.launch();
  play(1.5);
  // Forgets events from the launch and the drive, so that only the change of gear below is
  // counted.
  changedGear.mockClear();
  race.user.revs = race.user.machine.revMeterRot + off;
  expect([race.changeGear(), race.user.gear]).toEqual(taken ? [true, 2] : [false, 1]);
  expect(changedGear.mock.calls.map(([, given]) => given)).toEqual(taken ? [grade] : []);
});

test('after the launch, the wheels grip sooner if the player has held the pedal', () => {
  const climbsAfter = (isHeld: boolean) => {
    const { race, step } = openRace(plan());
    race.accPedalIsDown = isHeld;
    race.user.revs = race.user.machine.revMeterRot - 0.01;
    race.launch();
    let frames = 0;
    // Counts the frames until the vehicle leaves state 0. Both runs start with the same revs, so
    // only the pedal can make the difference.
    while (race.user.accState === 0) {
      step();
      frames++;
    }
    return frames;
  };
  expect(climbsAfter(false)).toBeGreaterThan(climbsAfter(true));
});

test('a vehicle stops accelerating above the mark, and slows down only in the air and after the finish', () => {
  const { race, play } = openRace(plan());
  // Measuring moves the race on by 0.1 seconds, so the order of the checks below matters.
  const gain = () => {
    const before = race.user.speed;
    play(0.1);
    return race.user.speed - before;
  };
  race.launch();
  // Waits until the wheels grip and the revs are within 0.12 of the mark, where the vehicle still
  // accelerates. Nobody changes gear, so six seconds later the revs have passed the mark and the
  // speed stays constant.
  while (race.user.revs < race.user.machine.revMeterRot - 0.12 || race.user.accState !== 1) play(1 / 60);
  expect(gain()).toBeGreaterThan(0);
  race.user.isAirborne = true;
  expect(gain()).toBeLessThan(0);
  race.user.isAirborne = false;
  play(6);
  expect(gain()).toBe(0);
  race.finish(race.user);
  expect(gain()).toBeLessThan(0);
});

test("each vehicle finishes once, and can't change gear afterwards", () => {
  const finished = vi.fn();
  const { race, play } = openRace({ ...plan(), events: { finished } });
  race.launch();
  play(3);
  // Puts both vehicles on the finish line before the same frame. They get equal times, and the
  // player's finish is reported first.
  race.user.progress = 1;
  race.enemy.progress = 1;
  play(1 / 60);
  const time = race.user.finishTime;
  expect(finished.mock.calls.map(([racer]) => racer)).toEqual([race.user, race.enemy]);
  expect(race.enemy.finishTime).toBe(time);
  // With revs this high, a refused change of gear can't be blamed on changing too early.
  race.user.revs = 0.9;
  expect(race.changeGear()).toBe(false);
  play(2);
  expect([race.user.finishTime, finished.mock.calls.length]).toEqual([time, 2]);
  expect(race.time).toBeGreaterThan(time);
});

test('nitro works once in a race, and not at all if the vehicle has none', () => {
  const { race, play } = openRace(plan({ nitro: 0.3 }));
  expect(race.fireNitro()).toBe(false);
  race.launch();
  expect([race.fireNitro(), race.fireNitro()]).toEqual([true, false]);
  // The boost is at its full strength 2.4 seconds after it was fired, and has ended completely
  // after 3.7.
  play(2.4);
  expect(race.user.nitroBoost).toBeCloseTo(1, 2);
  play(1.3);
  expect(race.user.nitroBoost).toBe(0);
  const without = openRace(plan()).race;
  without.launch();
  expect(without.fireNitro()).toBe(false);
});

test('a race takes the same time at every frame rate', () => {
  const time = (rate: number) => {
    const { race, step } = openRace(plan({}, { engine: 0.5 }));
    race.user.revs = race.user.machine.revMeterRot;
    race.launch();
    while (!race.enemy.hasFinished) step(1 / rate);
    return race.enemy.finishTime;
  };
  // The opponent is timed because it changes gear by itself. Frames four times as long may shift
  // its finish by less than 12 hundredths of a second.
  expect(Math.abs(time(30) - time(120))).toBeLessThan(12);
});

test('a player who hits the marks wins against the same car, and a player who misses them loses', () => {
  // Counts wins over twenty seeds, since luck can decide a single race. Equal times count as a
  // win, as in `isLost`.
  const wins = (off: number) =>
    Array.from({ length: 20 }, (_, seed) => driveRace({ ...plan(), seed, off })).filter(
      ({ user, enemy }) => user.finishTime <= enemy.finishTime,
    ).length;
  expect(wins(0.02)).toBeGreaterThan(17);
  expect(wins(0.9)).toBeLessThan(8);
});

test('from the third defeat in a row on, the opponent is slower', () => {
  const times = [0, 2, 3, 12, 40].map((defeats) => driveRace({ ...plan(), off: 0, defeats }).enemy.finishTime);
  // Two defeats change nothing, and the help has reached its limit by the twelfth, so 40 defeats
  // give the same time as 12.
  expect([times[1], times[4]]).toEqual([times[0], times[3]]);
  expect(times[0]! < times[2]! && times[2]! < times[3]!).toBe(true);
});

test('each model has its own marks on the dial, and they never change', () => {
  const marks = (body: number, engine: number) => tune(car({ body, engine })).aGearRatios;
  expect(marks(3, 0.2)).toEqual(marks(3, 0.9));
  expect(marks(3, 0.2)).not.toEqual(marks(4, 0.2));
  for (const mark of marks(7, 0.5)) expect(mark >= 0.65 && mark < 0.85).toBe(true);
});

test('a change in the published record changes the race', () => {
  const { race, play } = openRace(plan());
  const record = raceProgress(race, { reward: 177 });
  race.launch();
  play(0.5);
  expect([record.userGear, record.enemyGear, record.reward]).toEqual([1, 1, 177]);
  // Writing to the record reaches the racer itself. The next frames then find the player at the
  // finish, which shows as state 2.
  record.userProgress = 1;
  play(0.1);
  expect(record.userAccState).toBe(2);
  expect(Object.keys(record)).toContain('enemyNitroBoost');
});

test('ratings, stats, prize money and experience are calculated correctly', () => {
  expect([getRating(car()), getRating(car({ engine: 0.82, gearBox: 0.78, grip: 0.78, weight: 0.41 }))]).toEqual([
    190, 487,
  ]);
  const limits = Object.fromEntries(
    Object.entries({ engine: 0.34, acc: 0.26, wheels: 0.37, weight: 0.41, nitro: 0.31 }).map(([tab, most]) => [
      tab,
      { maxUpgradeLevel: most },
    ]),
  ) as Parameters<typeof updateStats>[2];
  // One loop tests weight and nitro together. Each of the five steps adds a fifth of the way to
  // the limit, rounded to hundredths: weight falls by 0.026 a step, so step 1 gives 0.514, shown
  // as 0.51, and nitro rises by 0.062.
  const weights = [0, 1, 2, 3, 4, 5].map((weightUpgrade) => {
    const steps = { engineUpgrade: 0, accUpgrade: 0, wheelsUpgrade: 0, weightUpgrade, nitroUpgrade: weightUpgrade };
    const one = { ...car(), ...steps };
    updateStats(one, car(), limits);
    return [one.weight, one.nitro];
  });
  expect(weights).toEqual([
    [0.54, 0],
    [0.51, 0.06],
    [0.49, 0.12],
    [0.46, 0.19],
    [0.44, 0.25],
    [0.41, 0.31],
  ]);
  // A player who is behind gets nothing. The other results fit a tenth, a seventh, a fifth, a
  // third and half of the prize, rounded: 177 / 7 is 25.3, so a lead of 25 earns 25.
  expect([-1, 0, 24, 25, 50, 100, 200].map((lead) => timeBonus(177, lead))).toEqual([0, 18, 18, 25, 35, 59, 89]);
  expect([withExperience(100, 529), withExperience(500, 600)]).toEqual([144, 510]);
  expect([1, 3, 4, 7, 8].map(racesInStage)).toEqual([3, 3, 5, 5, 7]);
  // The selection stops at both ends instead of starting again at the other side: with three
  // choices, 2 is the last.
  expect([stepped(0, 'left', 3), stepped(1, 'right', 3), stepped(2, 'right', 3)]).toEqual([0, 2, 2]);
});
