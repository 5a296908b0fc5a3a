import { type Frame, frame } from './atlas.ts';
import { clearLettering } from './letterings.ts';
import { leseZahlensafe, schreibeZahlensafe, TORE_INDEX, ZEIT_INDEX, zahlensafe_dazu } from './number-safe.ts';
import { randomNumber, report, spiel } from './state.ts';

// Points, goals and level of a round, and the points that fly up to the score.

const RUNDE = 91;
/** So many goals raise the level. */
const TORE_JE_LEVEL = 3;
/** From here on a row of goals is worth no more. */
const LAENGSTE_SERIE = 5;

/** Points of a goal, and of the disc: their values are set when they are won. */
const GOAL = 0;
const SCHEIBE = 1;
const punkteSprites: Frame[] = [frame('sternchen'), frame('muenze')];
const punkteKlassen = punkteSprites.length;

interface FlyingPoint {
  aktiv: boolean;
  klasse: number;
  x: number;
  y: number;
  geschwindigkeit: number;
  skale: number;
  skaleMulti: number;
}
export const flyingPoints: FlyingPoint[] = [];

/** Where points start and where they fly to, in units of the overlay. */
export const pointFlight = { punkteStartY: 215, punkteZielX: 100, punkteZielY: 70, punkteZielToleranz: 6 };

/** Goals in a row, and what the last shot brought. */
export const streak = { tore: 0, gewinn: 0 };

export const level_lesen = (): number => spiel.level;
export const punkte_lesen = (): number => spiel.punkteZiel;
export const tore_lesen = (): number => leseZahlensafe(TORE_INDEX);
export const highscore_lesen = (): number => Math.max(spiel.highscore, spiel.punkteZiel);
/** Whether this round has beaten those before it. */
export const isRecord = (): boolean => spiel.highscore > 0 && spiel.punkteZiel > spiel.highscore;
export const zeit_lesen = (): number => leseZahlensafe(ZEIT_INDEX);

export function initScore(highscore: number): void {
  spiel.highscore = highscore;
  resetScore();
}

export function resetScore(): void {
  spiel.highscore = highscore_lesen();
  spiel.level = 1;
  spiel.punkte = 0;
  spiel.punkteZiel = 0;
  schreibeZahlensafe(TORE_INDEX, 0);
  Object.assign(streak, { tore: 0, gewinn: 0 });
}

export function resetHud(): void {
  spiel.punkte = 0;
  spiel.punkteZiel = 0;
  spiel.gecrashteAutos = 0;
  for (const punkt of flyingPoints) punkt.aktiv = false;
  clearLettering();
  schreibeZahlensafe(ZEIT_INDEX, RUNDE);
  spiel.zeitAbgelaufen = false;
}

/** Takes a step off the clock. True when the time is up. */
export function passTime(): boolean {
  schreibeZahlensafe(ZEIT_INDEX, zeit_lesen() - spiel.step);
  if (zeit_lesen() > 0) return false;
  schreibeZahlensafe(ZEIT_INDEX, 0);
  return true;
}

/** Units from the middle, where the number of points stands. */
const ASIDE = 56;

export function punkteAdd(klasse = 0): void {
  if (klasse >= punkteKlassen) return;
  spiel.punkteZiel += spiel.punkteWerte[klasse]!;
  const punkt: FlyingPoint = {
    aktiv: true,
    klasse,
    x: spiel.widthHalf / spiel.resolutionC - punkteSprites[klasse]!.w / 2 - ASIDE,
    y: pointFlight.punkteStartY,
    geschwindigkeit: 0.03 + 0.01 * randomNumber(),
    skale: 1.1,
    skaleMulti: 0.99 - 0.01 * randomNumber(),
  };
  const free = flyingPoints.findIndex(({ aktiv }) => !aktiv);
  if (free < 0) flyingPoints.push(punkt);
  else flyingPoints[free] = punkt;
}

export const pictureOfClass = (klasse: number): Frame => punkteSprites[klasse]!;

function gewinne(points: number, klasse: number): void {
  spiel.punkteWerte[klasse] = points;
  streak.gewinn += points;
  punkteAdd(klasse);
}

/** Points that aren't a goal's. */
export const punkte_dazu = (points: number): void => gewinne(points, SCHEIBE);

/** A goal is worth more at a higher level, and after other goals in a row. */
export function addGoalPoints(): void {
  zahlensafe_dazu(TORE_INDEX, 1);
  streak.tore++;
  gewinne(10 * spiel.level * Math.min(streak.tore, LAENGSTE_SERIE), GOAL);
}

export const addDiscPoints = (): void => punkte_dazu(39 * spiel.level + (spiel.level - 1));

/** Points fly on, the shown score rolls after the real one, and the level rises. */
export function updatePoints(): void {
  for (const punkt of flyingPoints) {
    if (!punkt.aktiv) continue;
    punkt.x += (pointFlight.punkteZielX - punkt.x) * punkt.geschwindigkeit;
    punkt.y += (pointFlight.punkteZielY - punkt.y) * punkt.geschwindigkeit;
    punkt.skale *= punkt.skaleMulti;
    if (punkt.skale <= 0.1 || punkt.y < pointFlight.punkteZielY + pointFlight.punkteZielToleranz) punkt.aktiv = false;
  }
  if (spiel.punkte !== spiel.punkteZiel) {
    const step = Math.trunc(0.1 * (spiel.punkteZiel - spiel.punkte) + 0.5);
    spiel.punkte = step === 0 ? spiel.punkteZiel : spiel.punkte + step;
  }
  if (tore_lesen() >= TORE_JE_LEVEL * spiel.level) {
    spiel.level++;
    report.aufstieg(spiel.level);
  }
}
