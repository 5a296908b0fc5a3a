import { ballUpdate, clamp } from './ball.ts';
import { auto_wechsel, fahrer_schnell, kameraBewegen } from './camera.ts';
import { animieren } from './frame-animations.ts';
import { torwartUpdate } from './goalkeeper.ts';
import { update_partikel } from './particles.ts';
import { torSeitennetzeAnpassen } from './pitch.ts';
import { findSegment, Util_increase } from './segments.ts';
import { meldung, s } from './state.ts';
import { update_zielscheibe } from './target-disc.ts';

/** Whether the ball is seen before the goalkeeper, and before the disc. */
export interface Proben {
  torwart(): boolean;
  zielscheibe(): boolean;
}

/** The flick has set the ball's pace and steps: off it goes. */
export function ballAbschuss(): void {
  s.ballGestartet = true;
  s.ballFliegtJetzt = true;
  s.gravKumuliert = 0;
  s.torGetroffen = false;
  s.torErzielt = false;
  s.bandeGetroffen = false;
  s.bodenBeruehrt = false;
  s.rotationsSpeed = 0;
  s.schuesseSpielrunde++;
  meldung.schuss();
  auto_wechsel(fahrer_schnell);
}

/** While its key is held the view leans ahead. */
function sichtUpdate(dt: number): void {
  s.position = Util_increase(s.position, dt * s.speedAktuell, s.trackLength);
  const change = s.keyFaster ? s.accel : s.keySlower ? s.breaking : s.decel;
  s.speedAktuell = clamp(s.speedAktuell + change * dt, 0, s.maxSpeed);
  s.playerXview = s.playerX + s.viewXAdd;
  s.skyOffset = 0.2 + s.playerXview / 10 / 4;
  s.hillOffset = 0.2 + s.playerXview / 10 / 1.9;
}

/** One update of all that moves on the pitch. */
export function weltSchritt(dt: number, proben: Proben): void {
  if (s.kameraFirstTime) s.kameraFirstTime = false;
  else kameraBewegen();
  s.aktuellesSegment = findSegment(s.position + s.playerZ).indexx;
  ballUpdate(dt);
  torSeitennetzeAnpassen();
  update_zielscheibe(proben.zielscheibe);
  torwartUpdate(dt, proben.torwart);
  animieren();
  update_partikel();
  sichtUpdate(dt);
}
