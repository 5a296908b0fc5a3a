import { clamp } from '../../../platform/numbers.ts';
import { updateBall } from './ball.ts';
import { changeCamera, FAST_VIEW, moveCamera } from './camera.ts';
import { animate } from './frame-animations.ts';
import { updateKeeper } from './goalkeeper.ts';
import { updateParticles } from './particles.ts';
import { alignSideNets } from './pitch.ts';
import { findSegment, wrapped } from './segments.ts';
import { report, state } from './state.ts';
import { updateDisc } from './target-disc.ts';

/** Whether the ball touches the goalkeeper or the disc. */
export interface HitTests {
  hitsKeeper(): boolean;
  hitsDisc(): boolean;
}

/** Kicks the ball. The flick has already set its speed and direction. */
export function shootBall(): void {
  state.ballGestartet = true;
  state.ballFliegtJetzt = true;
  state.gravKumuliert = 0;
  state.torGetroffen = false;
  state.torErzielt = false;
  state.bandeGetroffen = false;
  state.bodenBeruehrt = false;
  state.rotationsSpeed = 0;
  state.schuesseSpielrunde++;
  report.shot();
  changeCamera(FAST_VIEW);
}

/** Moves the view ahead while the player holds the up key. */
function updateView(dt: number): void {
  state.position = wrapped(state.position, dt * state.speedAktuell, state.trackLength);
  const change = state.keyFaster ? state.accel : state.keySlower ? state.breaking : state.decel;
  state.speedAktuell = clamp(state.speedAktuell + change * dt, 0, state.maxSpeed);
  state.playerXview = state.playerX + state.viewXAdd;
  state.skyOffset = 0.2 + state.playerXview / 10 / 4;
  state.hillOffset = 0.2 + state.playerXview / 10 / 1.9;
}

/** Runs one update of everything that moves on the pitch. */
export function stepWorld(dt: number, hitTests: HitTests): void {
  if (state.kameraFirstTime) state.kameraFirstTime = false;
  else moveCamera();
  state.aktuellesSegment = findSegment(state.position + state.playerZ).indexx;
  updateBall(dt);
  alignSideNets();
  updateDisc(hitTests.hitsDisc);
  updateKeeper(dt, hitTests.hitsKeeper);
  animate();
  updateParticles();
  updateView(dt);
}
