import { type Frame, frame } from './atlas.ts';
import { clearLettering } from './letterings.ts';
import { leseZahlensafe, schreibeZahlensafe, TORE_INDEX, ZEIT_INDEX, zahlensafe_dazu } from './number-safe.ts';
import { randomNumber, report, state } from './state.ts';

// Points, goals and level of a round, and the points that fly up to the score.

const ROUND_SECONDS = 91;
/** Goals that are needed for each further level. */
const GOALS_A_LEVEL = 3;
/** Goals in a row after which a goal isn't worth more. */
const LONGEST_STREAK = 5;

/** Classes of points: for a goal, and for the disc. Their values are set when the points are won. */
const GOAL = 0;
const DISC = 1;
const punkteSprites: Frame[] = [frame('sternchen'), frame('muenze')];
const punkteKlassen = punkteSprites.length;

interface FlyingPoint {
  active: boolean;
  kind: number;
  x: number;
  y: number;
  geschwindigkeit: number;
  skale: number;
  skaleMulti: number;
}
export const flyingPoints: FlyingPoint[] = [];

/** Where points start to fly and where they arrive, in units of the overlay. */
export const pointFlight = { punkteStartY: 215, punkteZielX: 100, punkteZielY: 70, punkteZielToleranz: 6 };

/** Goals in a row, and the points of the last shot. */
export const streak = { goals: 0, gained: 0 };

export const level_lesen = (): number => state.level;
export const punkte_lesen = (): number => state.punkteZiel;
export const tore_lesen = (): number => leseZahlensafe(TORE_INDEX);
export const highscore_lesen = (): number => Math.max(state.highscore, state.punkteZiel);
/** Whether this round has beaten the record of earlier rounds. */
export const isRecord = (): boolean => state.highscore > 0 && state.punkteZiel > state.highscore;
export const secondsLeft = (): number => leseZahlensafe(ZEIT_INDEX);

export function initScore(highscore: number): void {
  state.highscore = highscore;
  resetScore();
}

export function resetScore(): void {
  state.highscore = highscore_lesen();
  state.level = 1;
  state.punkte = 0;
  state.punkteZiel = 0;
  schreibeZahlensafe(TORE_INDEX, 0);
  Object.assign(streak, { goals: 0, gained: 0 });
}

export function resetHud(): void {
  state.punkte = 0;
  state.punkteZiel = 0;
  state.gecrashteAutos = 0;
  for (const point of flyingPoints) point.active = false;
  clearLettering();
  schreibeZahlensafe(ZEIT_INDEX, ROUND_SECONDS);
  state.zeitAbgelaufen = false;
}

/** Takes one update off the clock. Returns true when time is up. */
export function passTime(): boolean {
  schreibeZahlensafe(ZEIT_INDEX, secondsLeft() - state.step);
  if (secondsLeft() > 0) return false;
  schreibeZahlensafe(ZEIT_INDEX, 0);
  return true;
}

/** Units from the middle at which points start to fly. The middle shows how many points the shot has brought. */
const ASIDE = 56;

export function punkteAdd(kind = 0): void {
  if (kind >= punkteKlassen) return;
  state.punkteZiel += state.punkteWerte[kind]!;
  const point: FlyingPoint = {
    active: true,
    kind,
    x: state.widthHalf / state.resolutionC - punkteSprites[kind]!.w / 2 - ASIDE,
    y: pointFlight.punkteStartY,
    geschwindigkeit: 0.03 + 0.01 * randomNumber(),
    skale: 1.1,
    skaleMulti: 0.99 - 0.01 * randomNumber(),
  };
  const free = flyingPoints.findIndex(({ active }) => !active);
  if (free < 0) flyingPoints.push(point);
  else flyingPoints[free] = point;
}

export const pictureOfClass = (kind: number): Frame => punkteSprites[kind]!;

function winPoints(points: number, kind: number): void {
  state.punkteWerte[kind] = points;
  streak.gained += points;
  punkteAdd(kind);
}

/** Adds points that aren't for a goal. */
export const punkte_dazu = (points: number): void => winPoints(points, DISC);

/** Adds the points for a goal. They grow with the level, and with the number of goals in a row. */
export function addGoalPoints(): void {
  zahlensafe_dazu(TORE_INDEX, 1);
  streak.goals++;
  winPoints(10 * state.level * Math.min(streak.goals, LONGEST_STREAK), GOAL);
}

export const addDiscPoints = (): void => punkte_dazu(39 * state.level + (state.level - 1));

/** Moves the flying points, lets the shown score catch up with the real one, and raises the level. */
export function updatePoints(): void {
  for (const point of flyingPoints) {
    if (!point.active) continue;
    point.x += (pointFlight.punkteZielX - point.x) * point.geschwindigkeit;
    point.y += (pointFlight.punkteZielY - point.y) * point.geschwindigkeit;
    point.skale *= point.skaleMulti;
    if (point.skale <= 0.1 || point.y < pointFlight.punkteZielY + pointFlight.punkteZielToleranz) point.active = false;
  }
  if (state.punkte !== state.punkteZiel) {
    const step = Math.trunc(0.1 * (state.punkteZiel - state.punkte) + 0.5);
    state.punkte = step === 0 ? state.punkteZiel : state.punkte + step;
  }
  if (tore_lesen() >= GOALS_A_LEVEL * state.level) {
    state.level++;
    report.levelUp(state.level);
  }
}
