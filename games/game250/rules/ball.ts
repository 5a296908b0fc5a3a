import { clamp } from '../../../platform/numbers.ts';
import { findSegment, wrapped } from './segments.ts';
import { type CarRecord, randomNumber, report, state } from './state.ts';

// The ball's flight. Goal, net, boards and stands are on one segment each. When the ball enters that segment, it is
// tested for a hit.

/** Segments per second at a speed of 1. */
const TRAVEL = 4000;
export const BALL_PICTURES = 25;
/** Diameter of the ball, which is the unit of all heights. */
const BALL = 1;

/** The ball's distance from the middle of the goal, measured across the pitch. */
export const crossBall = (): number => state.ballXPos + state.playerX * state.ballXAusgleich;

export function resetBall(): void {
  state.ballGestartet = false;
  state.ballFliegtJetzt = false;
  state.ball_schon_gesetzt = false;
  state.ballDrehFloat = 0;
  state.neuerBallTimerAktiv = false;
}

/** Ends the shot. */
function ballEnde(): void {
  state.gesteSpeed = 0;
  state.gesteXDelta = 0;
  state.gesteYDelta = 0;
  state.ballAngekommen = true;
  resetBall();
  report.end();
}

/**
 * Slows the ball down. Returns false if the ball has stopped and its shot is over. The caller must not change the next
 * ball.
 */
export function slowBall(times = 1): boolean {
  for (let i = 0; i < times; i++) {
    state.gesteYDelta *= state.aufprallVerlust;
    state.gesteSpeed *= state.aufprallVerlust;
    state.gesteXDelta *= state.aufprallVerlust;
    state.drallDIntern *= state.aufprallVerlust;
    if (Math.abs(state.gesteSpeed) <= 0.0002 && state.gesteYDelta < 0.0002) {
      ballEnde();
      return false;
    }
  }
  return true;
}

/** Shows the outcome of a shot. Only the first outcome counts. The next ball comes a little later. */
export function showGoalLettering(tell: () => void): void {
  if (state.torSchriftGezeigt) return;
  state.torSchriftGezeigt = true;
  state.neuerBallTimerAktiv = true;
  state.neuerBallNachTrefferTimer = state.neuerBallNachTreffer;
  tell();
}

function missed(): void {
  if (!state.bandeGetroffen) showGoalLettering(report.missed);
}

function insideFrame(front: boolean): void {
  if (state.bandeGetroffen) {
    // The ball comes from behind the goal, hits the net and bounces off.
    if (slowBall(2)) state.gesteSpeed = 0.75 * Math.abs(state.gesteSpeed);
  } else if (front) {
    // The ball may roll out of the net and over the line again. It still counts as one goal.
    if (state.torErzielt) return;
    state.torGetroffen = true;
    state.torErzielt = true;
    report.goal();
    showGoalLettering(report.goalLettering);
  } else {
    report.net();
    if (!slowBall()) return;
    state.gesteXDelta *= state.aufprallVerlust ** 2;
    state.gesteYDelta /= 1.2;
    state.gesteSpeed = -(0.0006 + randomNumber() / 2000);
  }
}

function onFrame(): void {
  report.post();
  if (!slowBall(2)) return;
  if (state.bandeGetroffen) state.gesteSpeed = 0.75 * Math.abs(state.gesteSpeed);
  else {
    state.gravKumuliert *= -0.5;
    state.gesteSpeed = -0.25 * Math.abs(state.gesteSpeed);
    showGoalLettering(report.missed);
  }
}

function ballTorKollision(front: boolean): void {
  const far = Math.abs(crossBall());
  if (state.ballYPos >= state.torY) {
    if (far <= state.torX) insideFrame(front);
    else if (far <= state.pfostenX) onFrame();
    else missed();
  } else if (state.ballYPos > state.latteY && far <= state.pfostenX) onFrame();
  else missed();
}

function bandeAbprall(brakes: number): boolean {
  report.board();
  state.bandeGetroffen = true;
  return slowBall(brakes);
}

/** Tests what the ball hits on the segment that it has just entered. */
function enterSegment(n: number): void {
  if (n === state.torSegment) ballTorKollision(true);
  else if (n === state.netzSegment) ballTorKollision(false);
  else if (n === state.bandeSegment && state.ballYPos >= state.bandeHoehe1) {
    if (bandeAbprall(2)) state.gesteSpeed *= -0.5;
  } else if (n === state.stadionSegment && state.ballYPos >= state.bandeHoehe2) {
    if (!bandeAbprall(3)) return;
    state.gravKumuliert *= 1.05;
    // The ball stays among the spectators.
    state.gesteSpeed *= 0.025;
  }
}

/** Keeps a scored ball between the posts and below the bar. `ballYPos` is the height of the ball's lower edge. */
function ballImTorLassen(): void {
  const held = state.aufprallVerlust ** 2;
  const noCurl = () => {
    state.drallDelta = state.drallDIntern = state.drallDInternAlt = 0;
  };
  const shift = state.playerX * state.ballXAusgleich;
  if (crossBall() > state.torXInnen) {
    state.ballXPos = state.torXInnen - shift;
    state.gesteXDelta *= held;
    noCurl();
  } else if (crossBall() < -state.torXInnen) {
    state.ballXPos = -(state.torXInnen + shift);
    state.gesteXDelta *= -held;
    noCurl();
  }
  if (state.ballYPos < state.torY + BALL) {
    state.ballYPos = state.torY + BALL;
    state.gesteYDelta *= held;
    noCurl();
  }
}

/** Whether the shot is over: the ball is out of play, or its outcome has been visible long enough. */
function isOver(): boolean {
  if (state.ballSegment > state.stadionSegment || state.ballSegment < findSegment(state.position).indexx) return true;
  if (Math.abs(state.ballXPos) > state.grenzeBallX) return true;
  if (!state.neuerBallTimerAktiv) return false;
  if (state.neuerBallNachTrefferTimer > 0) {
    state.neuerBallNachTrefferTimer--;
    return false;
  }
  state.neuerBallTimerAktiv = false;
  return true;
}

function changeSegment(car: CarRecord, from: number, to: number): void {
  const old = state.segments[from]!;
  old.cars.splice(car.indexx, 1);
  old.autosAnzahl--;
  old.cars.forEach((other, i) => {
    other.indexx = i;
  });
  const next = state.segments[to]!;
  car.indexx = next.autosAnzahl;
  next.cars.push(car);
  next.autosAnzahl++;
}

function flyOn(car: CarRecord, dt: number): void {
  const old = findSegment(car.z).indexx;
  const way = dt * state.segmentLength * TRAVEL * state.gesteSpeed;
  // From now on the ball is slow enough not to skip a segment.
  if (way >= state.segmentLength - 5) state.gesteSpeed = 0.98 / (TRAVEL * dt);
  car.z = wrapped(car.z, way, state.trackLength);
  state.ballSegment = findSegment(car.z).indexx;
  if (state.ballSegment !== old) {
    changeSegment(car, old, state.ballSegment);
    enterSegment(state.ballSegment);
  }
  if (state.ballGestartet && isOver()) ballEnde();
}

function ballFliegt(dt = state.step): void {
  state.gravKumuliert += dt * state.gravitation;
  const isFree =
    !state.torGetroffen &&
    !state.bandeGetroffen &&
    !state.bodenBeruehrt &&
    state.aktuellesSegment < state.drallBlockSegment;
  if (isFree) state.drallDInternAlt = state.drallDelta;
  state.drallDIntern = state.drallDInternAlt;
  state.ballXPos += clamp(state.gesteXDelta + state.drallDIntern, state.grenzeXLinks, state.grenzeXRechts);
  const lift = state.drallDIntern / 60;
  state.ballYPos += state.gesteYDelta + (state.drallDelta > 0 ? -lift : lift) + state.gravKumuliert;
  if (state.ballYPos >= 0) {
    if (state.gravKumuliert > 0.06) report.ground();
    state.bodenBeruehrt = true;
    state.ballYPos = 0;
    state.gravKumuliert = 0;
    if (!slowBall()) return;
  }
  if (state.torGetroffen) ballImTorLassen();
  for (const car of [...state.cars]) flyOn(car, dt);
}

/** Turns the ball by its speed. */
function ballDrehung(): void {
  if (!state.ballFliegtJetzt) return;
  state.rotationsSpeed =
    (200 * Math.abs(state.gesteSpeed) - 7 * state.gesteYDelta + 7 * Math.abs(state.gesteXDelta)) / 2;
  state.ballDrehFloat += state.gesteSpeed > 0 ? state.rotationsSpeed : -state.rotationsSpeed;
  if (state.ballDrehFloat >= BALL_PICTURES) state.ballDrehFloat -= BALL_PICTURES;
  else if (state.ballDrehFloat < 0) state.ballDrehFloat += BALL_PICTURES;
}

/** The steps of the flight, under the names that scripts of the page use. */
export const flightSteps = {
  ballFliegt,
  ballDrehung,
  ballTorKollision,
  ballTor: insideFrame,
  ballTorrahmen: onFrame,
  ballDaneben: missed,
  ballImTorLassen,
  ballEnde,
};

export function updateBall(dt = state.step): void {
  if (!state.ballGestartet) return;
  ballFliegt(dt);
  ballDrehung();
}

/**
 * Calculates when and where the ball will reach the goal line. More than `distanzGenerell` updates mean that the ball
 * is too far away or won't get there.
 */
export function foreseeFlight(): void {
  let x = crossBall();
  let curl = state.drallDIntern;
  let vx = state.gesteXDelta;
  let y = state.ballYPos;
  let fall = state.gravKumuliert;
  let vy = state.gesteYDelta;
  let at = state.ballSegment;
  let n = 0;
  const perStep = state.step * TRAVEL;
  let pace =
    perStep * state.gesteSpeed * state.segmentLength >= state.segmentLength - 5 ? 0.98 / perStep : state.gesteSpeed;
  while (at < state.torSegment) {
    x += clamp(vx + curl, state.grenzeXLinks, state.grenzeXRechts);
    fall += state.step * state.gravitation;
    y += vy + (state.drallDelta > 0 ? -curl : curl) / 60 + fall;
    if (y >= 0) {
      y = 0;
      fall = 0;
      vy *= state.aufprallVerlust;
      pace *= state.aufprallVerlust;
      vx *= state.aufprallVerlust;
      curl *= state.aufprallVerlust;
      if (Math.abs(pace) <= 0.000001 && vy < 0.000001) {
        n = state.distanzGenerell + 1;
        break;
      }
    }
    at += perStep * pace;
    n++;
    if (n > state.distanzGenerell) break;
  }
  state.ballZukunftsWerte = [n, x, y, x - crossBall() + state.ballXPos + state.playerX];
}
