import { beforeAll, beforeEach, expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { slowBall } from './ball.ts';
import { decisions, startKeeperAnimation } from './goalkeeper.ts';
import { allowLooks, chanceFrom, type Flick, forbidLooks, openPitch, shoot } from './shots.fixture.ts';
import { report, state } from './state.ts';

beforeAll(openPitch);
beforeEach(() => {
  allowLooks();
  chanceFrom('penalties');
});

const firm: Flick = { length: 250, angle: 0, time: 170 };

/** A player who aims beside the goalkeeper, but errs by some degrees and some speed. */
function hand(seed: string, degrees: number, pace: number): () => Flick {
  const chance = seeded(seed);
  const off = () => (chance() + chance() + chance() + chance() - 2) * 1.73;
  return () => ({
    length: 210 + 70 * chance(),
    angle: (chance() < 0.5 ? -1 : 1) * 23 * (0.45 + 0.55 * chance()) + degrees * off(),
    time: Math.max(70, 175 * (1 + pace * off())),
  });
}

/** Percentage of shots at a level that are goals. */
function rate(next: () => Flick, level: number, shots = 160): number {
  let goals = 0;
  for (let i = 0; i < shots; i++) if (shoot(next(), level).includes('goal')) goals++;
  return (goals / shots) * 100;
}

test('a beginner scores within three flicks, and later levels are harder but never hopeless', () => {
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
  // Players who only flick as hard as they can often hit the bar.
  const chance = seeded('hard');
  const hard = (): Flick => ({
    length: 200 + 180 * chance(),
    angle: (chance() < 0.5 ? -1 : 1) * (13 + 8 * chance()),
    time: 75 + 50 * chance(),
  });
  expect(rate(hard, 1)).toBeLessThan(good[0]!);
  expect(rate(hard, 7)).toBeLessThan(good[2]!);
});

test('direction, speed and curve of the flick decide where the ball goes', () => {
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
    // The flick starts in the same way, but the finger moves on to the right while the ball flies.
    expect(arrival({ ...firm, sweep: 90 })[0]).toBeGreaterThan(1.5);
  });
  // A flick that is too short doesn't kick the ball, however long it takes. Nor does a flick to the side or down.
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

/** Runs shots in which the goalkeeper doesn't dive. */
function withoutKeeper(run: () => void): void {
  const { teilerARR } = decisions;
  decisions.teilerARR = [];
  run();
  decisions.teilerARR = teilerARR;
}

/** Shoots, and puts the ball at this place just before the goal. */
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

test('a shot at the posts, the bar or the net has exactly one outcome', () => {
  withoutKeeper(() => {
    const half = (state.torY + state.latteY) / 2;
    const first = (x: number, y: number) => enter(x, y)[0];
    expect(first(state.torX, -2)).toBe('goal');
    expect(first(state.torX + 0.01, -2)).toBe('post');
    expect(first(-state.pfostenX, -2)).toBe('post');
    expect(first(state.pfostenX + 0.01, -2)).toBe('missed');
    expect(first(0, half)).toBe('post');
    expect(first(0, state.latteY - 0.01)).toBe('missed');
    // If the ball rolls out of the net and back over the line, it still counts as one goal.
    for (let i = 0; i < 12; i++) {
      const told = enter(i / 2, -0.5);
      expect(told.filter((one) => one === 'goal')).toEqual(['goal']);
      expect(told).toContain('net');
      expect(told[told.length - 1]).toBe('end');
    }
  });
});

test("a ball that stops during a rebound ends its shot and doesn't change the next ball", () => {
  report.end = () => Object.assign(state, { gesteSpeed: 0.01, gesteXDelta: 0.3 });
  Object.assign(state, { gesteSpeed: 0.0002, gesteYDelta: 0 });
  expect(slowBall(3)).toBe(false);
  expect([state.gesteSpeed, state.gesteXDelta]).toEqual([0.01, 0.3]);
});

test('a goalkeeper who has dived to the wrong side stays on the ground while the ball goes in', () => {
  const told = shoot({ ...firm, angle: 21, time: 140 }, 1, () => {
    if (state.ballSegment === 20 && !state.torwartSpringt) startKeeperAnimation(6, -1, 0);
    return true;
  });
  expect(told).toContain('goal');
  expect(state.torwartWinkel).toBe(-90);
  expect(state.torwartGelandet).toBe(true);
});

test('level 1 has no target disc, level 2 has a still one, and later levels have a moving one', () => {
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
  // A shot hits the disc where the player sees it.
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

test("the goalkeeper saves about the same number of balls if the page can't read its pictures", () => {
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
