import { clamp } from '../../../platform/numbers.ts';
import { findSegment, wrapped } from './segments.ts';
import { type CarRecord, randomNumber, report, spiel } from './state.ts';

// The ball's flight. Goal, net, board and stand each have one segment: the ball is tested when it enters it.

/** Segments a second at a pace of 1. */
const REISE = 4000;
export const BALL_PICTURES = 25;
/** Its width, as heights are measured. */
const BALL = 1;

/** Where the ball is across the pitch, from the middle of the goal. */
export const crossBall = (): number => spiel.ballXPos + spiel.playerX * spiel.ballXAusgleich;

export function resetBall(): void {
  spiel.ballGestartet = false;
  spiel.ballFliegtJetzt = false;
  spiel.ball_schon_gesetzt = false;
  spiel.ballDrehFloat = 0;
  spiel.neuerBallTimerAktiv = false;
}

/** Ends the shot. */
function ballEnde(): void {
  spiel.gesteSpeed = 0;
  spiel.gesteXDelta = 0;
  spiel.gesteYDelta = 0;
  spiel.ballAngekommen = true;
  resetBall();
  report.ende();
}

/** Takes some of the ball's pace. False if it has come to rest and its shot is over: nothing may touch the next ball. */
export function slowBall(times = 1): boolean {
  for (let i = 0; i < times; i++) {
    spiel.gesteYDelta *= spiel.aufprallVerlust;
    spiel.gesteSpeed *= spiel.aufprallVerlust;
    spiel.gesteXDelta *= spiel.aufprallVerlust;
    spiel.drallDIntern *= spiel.aufprallVerlust;
    if (Math.abs(spiel.gesteSpeed) <= 0.0002 && spiel.gesteYDelta < 0.0002) {
      ballEnde();
      return false;
    }
  }
  return true;
}

/** The first outcome of a shot counts: it is shown, and the next ball comes a little later. */
export function showGoalLettering(tell: () => void): void {
  if (spiel.torSchriftGezeigt) return;
  spiel.torSchriftGezeigt = true;
  spiel.neuerBallTimerAktiv = true;
  spiel.neuerBallNachTrefferTimer = spiel.neuerBallNachTreffer;
  tell();
}

function daneben(): void {
  if (!spiel.bandeGetroffen) showGoalLettering(report.daneben);
}

function imRahmen(front: boolean): void {
  if (spiel.bandeGetroffen) {
    // From behind it meets the net, and goes away again.
    if (slowBall(2)) spiel.gesteSpeed = 0.75 * Math.abs(spiel.gesteSpeed);
  } else if (front) {
    // Out of the net it may roll over the line once more: a shot is one goal.
    if (spiel.torErzielt) return;
    spiel.torGetroffen = true;
    spiel.torErzielt = true;
    report.tor();
    showGoalLettering(report.torSchrift);
  } else {
    report.netz();
    if (!slowBall()) return;
    spiel.gesteXDelta *= spiel.aufprallVerlust ** 2;
    spiel.gesteYDelta /= 1.2;
    spiel.gesteSpeed = -(0.0006 + randomNumber() / 2000);
  }
}

function amRahmen(): void {
  report.pfosten();
  if (!slowBall(2)) return;
  if (spiel.bandeGetroffen) spiel.gesteSpeed = 0.75 * Math.abs(spiel.gesteSpeed);
  else {
    spiel.gravKumuliert *= -0.5;
    spiel.gesteSpeed = -0.25 * Math.abs(spiel.gesteSpeed);
    showGoalLettering(report.daneben);
  }
}

function ballTorKollision(front: boolean): void {
  const far = Math.abs(crossBall());
  if (spiel.ballYPos >= spiel.torY) {
    if (far <= spiel.torX) imRahmen(front);
    else if (far <= spiel.pfostenX) amRahmen();
    else daneben();
  } else if (spiel.ballYPos > spiel.latteY && far <= spiel.pfostenX) amRahmen();
  else daneben();
}

function bandeAbprall(brakes: number): boolean {
  report.bande();
  spiel.bandeGetroffen = true;
  return slowBall(brakes);
}

/** What the ball meets on the segment that it has just entered. */
function segmentBetreten(n: number): void {
  if (n === spiel.torSegment) ballTorKollision(true);
  else if (n === spiel.netzSegment) ballTorKollision(false);
  else if (n === spiel.bandeSegment && spiel.ballYPos >= spiel.bandeHoehe1) {
    if (bandeAbprall(2)) spiel.gesteSpeed *= -0.5;
  } else if (n === spiel.stadionSegment && spiel.ballYPos >= spiel.bandeHoehe2) {
    if (!bandeAbprall(3)) return;
    spiel.gravKumuliert *= 1.05;
    // It stays among the people.
    spiel.gesteSpeed *= 0.025;
  }
}

/** A scored ball stays between the posts and under the bar: its height is that of its underside. */
function ballImTorLassen(): void {
  const held = spiel.aufprallVerlust ** 2;
  const noCurl = () => {
    spiel.drallDelta = spiel.drallDIntern = spiel.drallDInternAlt = 0;
  };
  const shift = spiel.playerX * spiel.ballXAusgleich;
  if (crossBall() > spiel.torXInnen) {
    spiel.ballXPos = spiel.torXInnen - shift;
    spiel.gesteXDelta *= held;
    noCurl();
  } else if (crossBall() < -spiel.torXInnen) {
    spiel.ballXPos = -(spiel.torXInnen + shift);
    spiel.gesteXDelta *= -held;
    noCurl();
  }
  if (spiel.ballYPos < spiel.torY + BALL) {
    spiel.ballYPos = spiel.torY + BALL;
    spiel.gesteYDelta *= held;
    noCurl();
  }
}

/** Whether the shot is over: the ball is out of play, or its outcome has been seen long enough. */
function istVorbei(): boolean {
  if (spiel.ballSegment > spiel.stadionSegment || spiel.ballSegment < findSegment(spiel.position).indexx) return true;
  if (Math.abs(spiel.ballXPos) > spiel.grenzeBallX) return true;
  if (!spiel.neuerBallTimerAktiv) return false;
  if (spiel.neuerBallNachTrefferTimer > 0) {
    spiel.neuerBallNachTrefferTimer--;
    return false;
  }
  spiel.neuerBallTimerAktiv = false;
  return true;
}

function wechsleSegment(car: CarRecord, from: number, to: number): void {
  const old = spiel.segments[from]!;
  old.cars.splice(car.indexx, 1);
  old.autosAnzahl--;
  old.cars.forEach((other, i) => {
    other.indexx = i;
  });
  const next = spiel.segments[to]!;
  car.indexx = next.autosAnzahl;
  next.cars.push(car);
  next.autosAnzahl++;
}

function fliegeWeiter(car: CarRecord, dt: number): void {
  const old = findSegment(car.z).indexx;
  const way = dt * spiel.segmentLength * REISE * spiel.gesteSpeed;
  // No segment may be skipped from now on.
  if (way >= spiel.segmentLength - 5) spiel.gesteSpeed = 0.98 / (REISE * dt);
  car.z = wrapped(car.z, way, spiel.trackLength);
  spiel.ballSegment = findSegment(car.z).indexx;
  if (spiel.ballSegment !== old) {
    wechsleSegment(car, old, spiel.ballSegment);
    segmentBetreten(spiel.ballSegment);
  }
  if (spiel.ballGestartet && istVorbei()) ballEnde();
}

function ballFliegt(dt = spiel.step): void {
  spiel.gravKumuliert += dt * spiel.gravitation;
  const frei =
    !spiel.torGetroffen &&
    !spiel.bandeGetroffen &&
    !spiel.bodenBeruehrt &&
    spiel.aktuellesSegment < spiel.drallBlockSegment;
  if (frei) spiel.drallDInternAlt = spiel.drallDelta;
  spiel.drallDIntern = spiel.drallDInternAlt;
  spiel.ballXPos += clamp(spiel.gesteXDelta + spiel.drallDIntern, spiel.grenzeXLinks, spiel.grenzeXRechts);
  const lift = spiel.drallDIntern / 60;
  spiel.ballYPos += spiel.gesteYDelta + (spiel.drallDelta > 0 ? -lift : lift) + spiel.gravKumuliert;
  if (spiel.ballYPos >= 0) {
    if (spiel.gravKumuliert > 0.06) report.boden();
    spiel.bodenBeruehrt = true;
    spiel.ballYPos = 0;
    spiel.gravKumuliert = 0;
    if (!slowBall()) return;
  }
  if (spiel.torGetroffen) ballImTorLassen();
  for (const car of [...spiel.cars]) fliegeWeiter(car, dt);
}

/** The pictures of the rolling ball follow its pace. */
function ballDrehung(): void {
  if (!spiel.ballFliegtJetzt) return;
  spiel.rotationsSpeed =
    (200 * Math.abs(spiel.gesteSpeed) - 7 * spiel.gesteYDelta + 7 * Math.abs(spiel.gesteXDelta)) / 2;
  spiel.ballDrehFloat += spiel.gesteSpeed > 0 ? spiel.rotationsSpeed : -spiel.rotationsSpeed;
  if (spiel.ballDrehFloat >= BALL_PICTURES) spiel.ballDrehFloat -= BALL_PICTURES;
  else if (spiel.ballDrehFloat < 0) spiel.ballDrehFloat += BALL_PICTURES;
}

/** The flight's steps under the names by which the page knows them. */
export const flightSteps = {
  ballFliegt,
  ballDrehung,
  ballTorKollision,
  ballTor: imRahmen,
  ballTorrahmen: amRahmen,
  ballDaneben: daneben,
  ballImTorLassen,
  ballEnde,
};

export function updateBall(dt = spiel.step): void {
  if (!spiel.ballGestartet) return;
  ballFliegt(dt);
  ballDrehung();
}

/**
 * Flies a copy of the ball to the goal line and notes when and where it will arrive. More than `distanzGenerell` updates
 * mean that it is too far, or won't get there.
 */
export function foreseeFlight(): void {
  let x = crossBall();
  let curl = spiel.drallDIntern;
  let vx = spiel.gesteXDelta;
  let y = spiel.ballYPos;
  let fall = spiel.gravKumuliert;
  let vy = spiel.gesteYDelta;
  let at = spiel.ballSegment;
  let n = 0;
  const perStep = spiel.step * REISE;
  let pace =
    perStep * spiel.gesteSpeed * spiel.segmentLength >= spiel.segmentLength - 5 ? 0.98 / perStep : spiel.gesteSpeed;
  while (at < spiel.torSegment) {
    x += clamp(vx + curl, spiel.grenzeXLinks, spiel.grenzeXRechts);
    fall += spiel.step * spiel.gravitation;
    y += vy + (spiel.drallDelta > 0 ? -curl : curl) / 60 + fall;
    if (y >= 0) {
      y = 0;
      fall = 0;
      vy *= spiel.aufprallVerlust;
      pace *= spiel.aufprallVerlust;
      vx *= spiel.aufprallVerlust;
      curl *= spiel.aufprallVerlust;
      if (Math.abs(pace) <= 0.000001 && vy < 0.000001) {
        n = spiel.distanzGenerell + 1;
        break;
      }
    }
    at += perStep * pace;
    n++;
    if (n > spiel.distanzGenerell) break;
  }
  spiel.ballZukunftsWerte = [n, x, y, x - crossBall() + spiel.ballXPos + spiel.playerX];
}
