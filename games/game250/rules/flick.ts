import { clamp } from '../../../platform/numbers.ts';
import { spiel, surroundings } from './state.ts';

// One flick of the finger: its way up launches the ball, its further way sideways curls the ball in flight.

/** A launch within the very moment of the first point would have no end of pace. */
const KUERZESTE_ZEIT = 5;

/** Points of the flick, newest last, for the trail behind the finger. */
export const swipePoints: { x: number; y: number; zeit: number }[] = [];
const PUNKTE = 24;

export function resetSwipe(): void {
  spiel.gesteStartZeit = 0;
  spiel.gesteStartX = spiel.touchX;
  spiel.gesteStartY = spiel.touchY;
  swipePoints.length = 0;
}

/** The flick began there, before its first move was heard. */
export function swipeBeganAt(x: number, y: number, zeit: number): void {
  spiel.gesteStartX = x;
  spiel.gesteStartY = y;
  spiel.gesteStartZeit = zeit;
}

export function endSwipe(): void {
  spiel.gesteAktiv = false;
  spiel.gesteStartZeit = 0;
}

function gestenPunktSichern(zeit: number): void {
  swipePoints.push({ x: spiel.touchX, y: spiel.touchY, zeit });
  if (swipePoints.length > PUNKTE) swipePoints.shift();
}

function abschussWerte(jetzt: number): void {
  spiel.gesteSpeed = Math.max(1 / Math.max(KUERZESTE_ZEIT, jetzt - spiel.gesteStartZeit), spiel.ballMindestSpeed);
  spiel.gesteXDelta = clamp((spiel.touchX - spiel.gesteStartX) * 0.2 * spiel.gesteSpeed, -1, 1);
  spiel.gesteYDelta = Math.max(((spiel.touchY - spiel.gesteStartY) * 0.3 * spiel.gesteSpeed) / 1.3, spiel.grenzeYOben);
  spiel.gesteBasisSpeed = spiel.gesteSpeed;
  spiel.drallBasisDelta = spiel.gesteXDelta;
}

/** Takes the finger's new place into the flick; `abschuss` kicks the ball. */
export function recordSwipe(abschuss: () => void): void {
  if (!spiel.gesteAktiv) return;
  const jetzt = surroundings.jetzt();
  if (spiel.gesteStartZeit === 0) {
    spiel.gesteStartZeit = jetzt;
    spiel.gesteStartX = spiel.touchX;
    spiel.gesteStartY = spiel.touchY;
  }
  gestenPunktSichern(jetzt);
  if (!spiel.ballGestartet) {
    if (spiel.gesteStartY - spiel.touchY < spiel.gesteStartRect[5]!) return;
    abschussWerte(jetzt);
    abschuss();
    return;
  }
  spiel.drallXVerschiebung = (spiel.touchX - spiel.gesteStartX) * 0.6 * spiel.gesteBasisSpeed;
  const way = spiel.drallXVerschiebung - spiel.drallBasisDelta;
  if (Math.abs(way) >= 0.2) spiel.drallDelta = 0.15 * way;
}
