import { beforeAll, beforeEach, expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { slowBall } from './ball.ts';
import { decisions, startKeeperAnimation } from './goalkeeper.ts';
import { chanceFrom, type Flick, forbidLooks, openPitch, shoot } from './shots.fixture.ts';
import { report, state } from './state.ts';

beforeAll(openPitch);
beforeEach(() => chanceFrom('penalties'));

const firm: Flick = { length: 250, angle: 0, time: 170 };

/** People who aim beside the keeper and miss by some degrees and some pace. */
function hand(seed: string, degrees: number, pace: number): () => Flick {
  const chance = seeded(seed);
  const off = () => (chance() + chance() + chance() + chance() - 2) * 1.73;
  return () => ({
    length: 210 + 70 * chance(),
    angle: (chance() < 0.5 ? -1 : 1) * 23 * (0.45 + 0.55 * chance()) + degrees * off(),
    time: Math.max(70, 175 * (1 + pace * off())),
  });
}

/** Goals of this many shots at a level, in percent. */
function rate(next: () => Flick, level: number, shots = 160): number {
  let goals = 0;
  for (let i = 0; i < shots; i++) if (shoot(next(), level).includes('goal')) goals++;
  return (goals / shots) * 100;
}

test('a beginner scores within three flicks; each part of the way up is harder, and none is hopeless', () => {
  let quick = 0;
  for (let round = 0; round < 40; round++) {
    const next = hand(`beginner ${round}`, 9, 0.28);
    if ([1, 2, 3].some(() => shoot(next(), 1).includes('goal'))) quick++;
  }
  expect(quick).toBeGreaterThan(32);
  const good = [1, 4, 7].map((level) => rate(hand('good', 3.5, 0.08), level));
  expect(good[0]).toBeGreaterThan(good[1]! + 8);
  expect(good[1]).toBeGreaterThan(good[2]! + 8);
  expect(good[2]).toBeGreaterThan(18);
  // Who only flicks as hard as he can often meets the bar.
  const chance = seeded('hard');
  const hard = (): Flick => ({
    length: 200 + 180 * chance(),
    angle: (chance() < 0.5 ? -1 : 1) * (13 + 8 * chance()),
    time: 75 + 50 * chance(),
  });
  expect(rate(hard, 1)).toBeLessThan(good[0]!);
  expect(rate(hard, 7)).toBeLessThan(good[2]!);
});

test('the finger decides where the ball goes', () => {
  withoutKeeper(() => {
    const arrival = (flick: Flick) => {
      shoot(flick, 1, () => state.ballSegment < state.torSegment);
      return [state.ballXPos, state.ballYPos / state.torY] as const;
    };
    const [middle, height] = arrival(firm);
    expect(middle).toBe(0);
    const [aside] = arrival({ ...firm, angle: 20 });
    expect(aside).toBeGreaterThan(2);
    expect(arrival({ ...firm, angle: -20 })[0]).toBeCloseTo(-aside);
    expect(arrival({ ...firm, time: 130 })[1]).toBeGreaterThan(height + 0.2);
    // The same start, but the finger goes on to the right while the ball flies.
    expect(arrival({ ...firm, sweep: 90 })[0]).toBeGreaterThan(1.5);
  });
  // Too short a way launches nothing, however long it takes; nor does one down or to the side.
  for (const flick of [
    { length: 60, angle: 0, time: 900 },
    { length: 300, angle: 95, time: 150 },
    { length: 300, angle: 180, time: 150 },
  ]) {
    let updates = 0;
    shoot(flick, 1, () => updates++ < 90);
    expect(state.ballGestartet).toBe(false);
  }
});

/** Nobody dives meanwhile. */
function withoutKeeper(run: () => void): void {
  const { teilerARR } = decisions;
  decisions.teilerARR = [];
  run();
  decisions.teilerARR = teilerARR;
}

/** Sends the ball into a segment at a place. */
function enter(x: number, y: number, after: Partial<typeof state> = {}) {
  let placed = false;
  return shoot(firm, 1, () => {
    if (!placed && state.ballSegment === state.torSegment - 1) {
      placed = true;
      Object.assign(state, { ballXPos: x, ballYPos: y, gesteXDelta: 0, gesteYDelta: 0, gravKumuliert: 0 }, after);
      state.drallDelta = state.drallDInternAlt = 0;
      state.gravKumuliert = -state.step * state.gravitation;
    }
    return true;
  });
}

test('posts, bar and net: one outcome a shot', () => {
  withoutKeeper(() => {
    const half = (state.torY + state.latteY) / 2;
    const first = (x: number, y: number) => enter(x, y)[0];
    expect(first(state.torX, -2)).toBe('goal');
    expect(first(state.torX + 0.01, -2)).toBe('post');
    expect(first(-state.pfostenX, -2)).toBe('post');
    expect(first(state.pfostenX + 0.01, -2)).toBe('missed');
    expect(first(0, half)).toBe('post');
    expect(first(0, state.latteY - 0.01)).toBe('missed');
    // Out of the net the ball rolls back over the line: it is one goal all the same.
    for (let i = 0; i < 12; i++) {
      const told = enter(i / 2, -0.5);
      expect(told.filter((one) => one === 'goal')).toEqual(['goal']);
      expect(told).toContain('net');
      expect(told[told.length - 1]).toBe('end');
    }
  });
});

test('a shot that comes to rest in the middle of a rebound leaves the next ball alone', () => {
  report.end = () => Object.assign(state, { gesteSpeed: 0.01, gesteXDelta: 0.3 });
  Object.assign(state, { gesteSpeed: 0.0002, gesteYDelta: 0 });
  expect(slowBall(3)).toBe(false);
  expect([state.gesteSpeed, state.gesteXDelta]).toEqual([0.01, 0.3]);
});

test('who has dived wrongly lies there, and loses the ball only once it is behind him', () => {
  const told = shoot({ ...firm, angle: 21, time: 140 }, 1, () => {
    if (state.ballSegment === 20 && !state.torwartSpringt) startKeeperAnimation(6, -1, 0);
    return true;
  });
  expect(told).toContain('goal');
  expect(state.torwartWinkel).toBe(-90);
  expect(state.torwartGelandet).toBe(true);
});

test('the disc: none at first, then a still one, then one that moves within the goal', () => {
  const seen: [boolean, boolean, boolean][] = [];
  for (const level of [1, 2, 3, 4]) {
    shoot(firm, level, () => false);
    const there = state.zielscheibe_aktiv;
    seen.push([there, there && state.zielscheibeXSpeed !== 0, there && state.zielscheibeYSpeed !== 0]);
    if (level === 3) expect(Math.abs(state.zielscheibeXSpeed)).toBe(state.scheibeMinSpeed);
  }
  expect(seen).toEqual([
    [false, false, false],
    [true, false, false],
    [true, true, false],
    [true, true, true],
  ]);
  // It is hit where it is seen.
  withoutKeeper(() => {
    const at = (x: number) => {
      const told = shoot(firm, 2, () => {
        Object.assign(state, { zielscheibeX: x, zielscheibeY: -0.4 });
        return true;
      });
      return told.includes('disc');
    };
    expect([at(0), at(0.55), at(-0.55)]).toEqual([true, false, false]);
  });
});

test('the goalkeeper holds as many balls where the page may not look into its pictures, and not all', () => {
  const held = () => {
    chanceFrom('straight');
    return Array.from({ length: 60 }, () => shoot(firm, 1)).filter((told) => told.includes('saved')).length;
  };
  const seen = held();
  expect(seen).toBeGreaterThan(20);
  for (const answer of ['refusal', 'noise'] as const) {
    forbidLooks(answer);
    expect(Math.abs(held() - seen), answer).toBeLessThan(12);
    expect(rate(hand('good', 3.5, 0.08), 1), answer).toBeGreaterThan(30);
  }
});
