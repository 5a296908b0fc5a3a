import { quad, sine } from '../../../platform/ease.ts';
import { addSegment, lastY } from './segments.ts';
import { state } from './state.ts';

// Sections from which a pitch is built. The game uses only `addStraight`. Hills and bends are for scripts of the page.

export const ROAD = {
  LENGTH: { NONE: 0, SHORT: 25, MEDIUM: 50, LONG: 100 },
  HILL: { NONE: 0, LOW: 22, MEDIUM: 44, HIGH: 66 },
  CURVE: { NONE: 0, EASY: 2, MEDIUM: 4, HARD: 6 },
};

const { LENGTH, HILL, CURVE } = ROAD;

/**
 * Adds a bend. It begins, holds and ends over these numbers of segments. The height changes by `hill` segment lengths
 * in total.
 */
export function addRoad(enter: number, hold: number, leave: number, curve: number, hill = 0): void {
  const start = lastY();
  const rise = Math.trunc(hill) * state.segmentLength;
  const total = enter + hold + leave;
  for (let i = 0; i < total; i++) {
    const bend =
      i < enter ? quad.in(i / enter) : i < enter + hold ? 1 : 1 - sine.inOut((i - enter - hold) / Math.max(1, leave));
    addSegment(curve * bend, start + rise * sine.inOut(i / total));
  }
}

export const addStraight = (n: number = LENGTH.MEDIUM): void => addRoad(n, n, n, 0, 0);
export const addHill = (n: number = LENGTH.MEDIUM, hill: number = HILL.MEDIUM): void => addRoad(n, n, n, 0, hill);
export const addCurve = (n: number = LENGTH.MEDIUM, curve: number = CURVE.MEDIUM, hill: number = HILL.NONE): void =>
  addRoad(n, n, n, curve, hill);

type Section = readonly [curve: number, hill: number];
const addSections = (n: number, sections: readonly Section[]): void => {
  for (const [curve, hill] of sections) addRoad(n, n, n, curve, hill);
};

export const addLowRollingHills = (n: number = LENGTH.SHORT, height: number = HILL.LOW): void =>
  addSections(n, [
    [0, height / 2],
    [0, -height],
    [CURVE.EASY, height],
    [0, 0],
    [-CURVE.EASY, height / 2],
    [0, 0],
  ]);

export const addSCurves = (): void =>
  addSections(LENGTH.MEDIUM, [
    [-CURVE.EASY, HILL.NONE],
    [CURVE.MEDIUM, HILL.MEDIUM],
    [CURVE.EASY, -HILL.LOW],
    [-CURVE.EASY, HILL.MEDIUM],
    [-CURVE.MEDIUM, -HILL.MEDIUM],
  ]);

export const addBumps = (): void =>
  addSections(
    10,
    [5, -2, -5, 8, 5, -7, 5, -2].map((hill): Section => [0, hill]),
  );

/** Adds a way down to the height at which the pitch begins. */
export function addDownhillToEnd(): void {
  state.zielRasterEin = true;
  state.zielRasterWert = state.segments[0]?.p1.world.y ?? 0;
  const n = state.segmentLength - 2;
  addRoad(n, n, n, -CURVE.EASY, -lastY() / (state.segmentLength - 1));
}
