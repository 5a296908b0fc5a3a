import type { Random } from '../../../platform/random.ts';
import { BAR, MIDDLE, MOUTH, type Point, WIDE } from './goal.ts';

export const SHOTS = 12;

/** 'touched': a defender slides in and changes the ball's direction. 'post': the ball would miss the goal. */
export type Kind = 'straight' | 'bent' | 'high' | 'touched' | 'post';

export interface Shot {
  kind: Kind;
  /** Where the ball crosses the goal line. After a defender's touch, `touch.target` replaces it. */
  target: Point;
  /** Share of the ball's way after which a defender touches the ball, and where the ball goes then. */
  touch?: { at: number; target: Point };
  /** How far the ball leaves the straight line in the middle of its way: to the right, and up. */
  bow: Point;
}

const between = (random: Random, from: number, to: number) => from + (to - from) * random();

/** Share of the ball's way after which defenders can touch it. */
export const TOUCH = 0.4;

/** Where a touched ball goes: always towards the larger part of the goal. */
function touched(random: Random, { x }: Point): Point {
  const aside = x + (x < MIDDLE ? 1 : -1) * between(random, 120, 200);
  return { x: Math.min(MIDDLE + WIDE, Math.max(MIDDLE - WIDE, aside)), y: between(random, 200, 340) };
}

function newShot(random: Random, kind: Kind, column: number, level: number): Shot {
  const target = { x: MIDDLE + (column * 2 - 1) * WIDE, y: between(random, 200, 350) };
  const bow = { x: 0, y: 14 };
  if (kind === 'high') {
    target.y = between(random, BAR + 22, BAR + 62);
    bow.y = 70;
  }
  if (kind === 'bent') bow.x = (20 + 5 * level) * (random() < 0.5 ? -1 : 1);
  if (kind === 'post') target.x = column < 0.5 ? MOUTH.left - 4 : MOUTH.right + 4;
  if (kind !== 'touched') return { kind, target, bow };
  // Low enough for the leg of a defender who slides over the grass.
  target.y = between(random, 325, 355);
  return { kind, target, bow: { x: 0, y: 0 }, touch: { at: TOUCH, target: touched(random, target) } };
}

function mixed<T>(random: Random, list: T[]): T[] {
  for (let i = list.length - 1; i > 0; i--) {
    const j = Math.floor(random() * (i + 1));
    [list[i], list[j]] = [list[j]!, list[i]!];
  }
  return list;
}

/**
 * The twelve shots of a match, in random order. Each match has some of each kind. They are spread evenly over the width
 * of the goal, so that waiting in one place doesn't help.
 */
export function dealShots(random: Random, level: number): Shot[] {
  const touches = 2 + Math.round(Math.max(0, level) / 2);
  const kinds = Array.from({ length: SHOTS }, (_, i): Kind => {
    if (i < touches) return 'touched';
    return i < 7 ? 'bent' : i < 9 ? 'high' : 'straight';
  });
  if (random() < 0.4) kinds[SHOTS - 1] = 'post';
  const columns = mixed(
    random,
    kinds.map((_, i) => i),
  );
  return mixed(random, kinds).map((kind, i) => newShot(random, kind, (columns[i]! + random()) / SHOTS, level));
}
