import { clamp } from '../../../platform/numbers.ts';
import { ballUpdate } from './ball.ts';
import { auto_wechsel, fahrer_schnell, kameraBewegen } from './camera.ts';
import { animieren } from './frame-animations.ts';
import { torwartUpdate } from './goalkeeper.ts';
import { update_partikel } from './particles.ts';
import { torSeitennetzeAnpassen } from './pitch.ts';
import { findSegment, Util_increase } from './segments.ts';
import { meldung, spiel } from './state.ts';
import { update_zielscheibe } from './target-disc.ts';

/** Whether the ball is seen before the goalkeeper, and before the disc. */
export interface Proben {
  torwart(): boolean;
  zielscheibe(): boolean;
}

/** The flick has set the ball's pace and steps: off it goes. */
export function ballAbschuss(): void {
  spiel.ballGestartet = true;
  spiel.ballFliegtJetzt = true;
  spiel.gravKumuliert = 0;
  spiel.torGetroffen = false;
  spiel.torErzielt = false;
  spiel.bandeGetroffen = false;
  spiel.bodenBeruehrt = false;
  spiel.rotationsSpeed = 0;
  spiel.schuesseSpielrunde++;
  meldung.schuss();
  auto_wechsel(fahrer_schnell);
}

/** While its key is held the view leans ahead. */
function sichtUpdate(dt: number): void {
  spiel.position = Util_increase(spiel.position, dt * spiel.speedAktuell, spiel.trackLength);
  const change = spiel.keyFaster ? spiel.accel : spiel.keySlower ? spiel.breaking : spiel.decel;
  spiel.speedAktuell = clamp(spiel.speedAktuell + change * dt, 0, spiel.maxSpeed);
  spiel.playerXview = spiel.playerX + spiel.viewXAdd;
  spiel.skyOffset = 0.2 + spiel.playerXview / 10 / 4;
  spiel.hillOffset = 0.2 + spiel.playerXview / 10 / 1.9;
}

/** One update of all that moves on the pitch. */
export function weltSchritt(dt: number, proben: Proben): void {
  if (spiel.kameraFirstTime) spiel.kameraFirstTime = false;
  else kameraBewegen();
  spiel.aktuellesSegment = findSegment(spiel.position + spiel.playerZ).indexx;
  ballUpdate(dt);
  torSeitennetzeAnpassen();
  update_zielscheibe(proben.zielscheibe);
  torwartUpdate(dt, proben.torwart);
  animieren();
  update_partikel();
  sichtUpdate(dt);
}
