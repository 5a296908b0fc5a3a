import { clamp } from '../../../platform/numbers.ts';
import { updateBall } from './ball.ts';
import { changeCamera, FAST_VIEW, moveCamera } from './camera.ts';
import { animate } from './frame-animations.ts';
import { updateKeeper } from './goalkeeper.ts';
import { updateParticles } from './particles.ts';
import { alignSideNets } from './pitch.ts';
import { findSegment, wrapped } from './segments.ts';
import { report, spiel } from './state.ts';
import { updateDisc } from './target-disc.ts';

/** Whether the ball is seen before the goalkeeper, and before the disc. */
export interface HitTests {
  hitsKeeper(): boolean;
  hitsDisc(): boolean;
}

/** The flick has set the ball's pace and steps: off it goes. */
export function shootBall(): void {
  spiel.ballGestartet = true;
  spiel.ballFliegtJetzt = true;
  spiel.gravKumuliert = 0;
  spiel.torGetroffen = false;
  spiel.torErzielt = false;
  spiel.bandeGetroffen = false;
  spiel.bodenBeruehrt = false;
  spiel.rotationsSpeed = 0;
  spiel.schuesseSpielrunde++;
  report.schuss();
  changeCamera(FAST_VIEW);
}

/** While its key is held the view leans ahead. */
function sichtUpdate(dt: number): void {
  spiel.position = wrapped(spiel.position, dt * spiel.speedAktuell, spiel.trackLength);
  const change = spiel.keyFaster ? spiel.accel : spiel.keySlower ? spiel.breaking : spiel.decel;
  spiel.speedAktuell = clamp(spiel.speedAktuell + change * dt, 0, spiel.maxSpeed);
  spiel.playerXview = spiel.playerX + spiel.viewXAdd;
  spiel.skyOffset = 0.2 + spiel.playerXview / 10 / 4;
  spiel.hillOffset = 0.2 + spiel.playerXview / 10 / 1.9;
}

/** One update of all that moves on the pitch. */
export function stepWorld(dt: number, proben: HitTests): void {
  if (spiel.kameraFirstTime) spiel.kameraFirstTime = false;
  else moveCamera();
  spiel.aktuellesSegment = findSegment(spiel.position + spiel.playerZ).indexx;
  updateBall(dt);
  alignSideNets();
  updateDisc(proben.hitsDisc);
  updateKeeper(dt, proben.hitsKeeper);
  animate();
  updateParticles();
  sichtUpdate(dt);
}
