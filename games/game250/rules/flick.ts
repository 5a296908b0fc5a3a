import { clamp } from './ball.ts';
import { s, umwelt } from './state.ts';

// One flick of the finger: its way up launches the ball, its further way sideways curls the ball in flight.

/** A launch within the very moment of the first point would have no end of pace. */
const KUERZESTE_ZEIT = 5;

/** Points of the flick, newest last, for the trail behind the finger. */
export const gestenPunkte: { x: number; y: number; zeit: number }[] = [];
const PUNKTE = 24;

export function gesten_reset(): void {
  s.gesteStartZeit = 0;
  s.gesteStartX = s.touchX;
  s.gesteStartY = s.touchY;
  gestenPunkte.length = 0;
}

export function gesteBeendet(): void {
  s.gesteAktiv = false;
  s.gesteStartZeit = 0;
}

function gestenPunktSichern(zeit: number): void {
  gestenPunkte.push({ x: s.touchX, y: s.touchY, zeit });
  if (gestenPunkte.length > PUNKTE) gestenPunkte.shift();
}

function abschussWerte(jetzt: number): void {
  s.gesteSpeed = Math.max(1 / Math.max(KUERZESTE_ZEIT, jetzt - s.gesteStartZeit), s.ballMindestSpeed);
  s.gesteXDelta = clamp((s.touchX - s.gesteStartX) * 0.2 * s.gesteSpeed, -1, 1);
  s.gesteYDelta = Math.max(((s.touchY - s.gesteStartY) * 0.3 * s.gesteSpeed) / 1.3, s.grenzeYOben);
  s.gesteBasisSpeed = s.gesteSpeed;
  s.drallBasisDelta = s.gesteXDelta;
}

/** Takes the finger's new place into the flick; `abschuss` kicks the ball. */
export function gesteAufzeichnen(abschuss: () => void): void {
  if (!s.gesteAktiv) return;
  const jetzt = umwelt.jetzt();
  if (s.gesteStartZeit === 0) {
    s.gesteStartZeit = jetzt;
    s.gesteStartX = s.touchX;
    s.gesteStartY = s.touchY;
  }
  gestenPunktSichern(jetzt);
  if (!s.ballGestartet) {
    if (s.gesteStartY - s.touchY < s.gesteStartRect[5]!) return;
    abschussWerte(jetzt);
    abschuss();
    return;
  }
  s.drallXVerschiebung = (s.touchX - s.gesteStartX) * 0.6 * s.gesteBasisSpeed;
  const way = s.drallXVerschiebung - s.drallBasisDelta;
  if (Math.abs(way) >= 0.2) s.drallDelta = 0.15 * way;
}
