import { findSegment, Util_increase } from './segments.ts';
import { type CarRecord, meldung, s, zufall } from './state.ts';

// The ball's flight. Goal, net, board and stand each have one segment: the ball is tested when it enters it.

/** Segments a second at a pace of 1. */
const REISE = 4000;
export const ballFlugbilder = 25;

export const clamp = (value: number, low: number, high: number): number => Math.min(high, Math.max(low, value));

/** Where the ball is across the pitch, from the middle of the goal. */
export const ballQuer = (): number => s.ballXPos + s.playerX * s.ballXAusgleich;

export function ballReset(): void {
  s.ballGestartet = false;
  s.ballFliegtJetzt = false;
  s.ball_schon_gesetzt = false;
  s.ballDrehFloat = 0;
  s.neuerBallTimerAktiv = false;
}

/** Ends the shot. */
export function ballEnde(): void {
  s.gesteSpeed = 0;
  s.gesteXDelta = 0;
  s.gesteYDelta = 0;
  s.ballAngekommen = true;
  ballReset();
  meldung.ende();
}

/** Takes some of the ball's pace. False if it has come to rest and its shot is over: nothing may touch the next ball. */
export function ballAbbremsen(times = 1): boolean {
  for (let i = 0; i < times; i++) {
    s.gesteYDelta *= s.aufprallVerlust;
    s.gesteSpeed *= s.aufprallVerlust;
    s.gesteXDelta *= s.aufprallVerlust;
    s.drallDIntern *= s.aufprallVerlust;
    if (Math.abs(s.gesteSpeed) <= 0.0002 && s.gesteYDelta < 0.0002) {
      ballEnde();
      return false;
    }
  }
  return true;
}

/** The first outcome of a shot counts: it is shown, and the next ball comes a little later. */
export function torSchriftzugZeigen(tell: () => void): void {
  if (s.torSchriftGezeigt) return;
  s.torSchriftGezeigt = true;
  s.neuerBallTimerAktiv = true;
  s.neuerBallNachTrefferTimer = s.neuerBallNachTreffer;
  tell();
}

function daneben(): void {
  if (!s.bandeGetroffen) torSchriftzugZeigen(meldung.daneben);
}

function imRahmen(front: boolean): void {
  if (s.bandeGetroffen) {
    // From behind it meets the net, and goes away again.
    if (ballAbbremsen(2)) s.gesteSpeed = 0.75 * Math.abs(s.gesteSpeed);
  } else if (front) {
    // Out of the net it may roll over the line once more: a shot is one goal.
    if (s.torErzielt) return;
    s.torGetroffen = true;
    s.torErzielt = true;
    meldung.tor();
    torSchriftzugZeigen(meldung.torSchrift);
  } else {
    meldung.netz();
    if (!ballAbbremsen()) return;
    s.gesteXDelta *= s.aufprallVerlust ** 2;
    s.gesteYDelta /= 1.2;
    s.gesteSpeed = -(0.0006 + zufall() / 2000);
  }
}

function amRahmen(): void {
  meldung.pfosten();
  if (!ballAbbremsen(2)) return;
  if (s.bandeGetroffen) s.gesteSpeed = 0.75 * Math.abs(s.gesteSpeed);
  else {
    s.gravKumuliert *= -0.5;
    s.gesteSpeed = -0.25 * Math.abs(s.gesteSpeed);
    torSchriftzugZeigen(meldung.daneben);
  }
}

function ballTorKollision(front: boolean): void {
  const far = Math.abs(ballQuer());
  if (s.ballYPos >= s.torY) {
    if (far <= s.torX) imRahmen(front);
    else if (far <= s.pfostenX) amRahmen();
    else daneben();
  } else if (s.ballYPos > s.latteY && far <= s.pfostenX) amRahmen();
  else daneben();
}

function bandeAbprall(brakes: number): boolean {
  meldung.bande();
  s.bandeGetroffen = true;
  return ballAbbremsen(brakes);
}

/** What the ball meets on the segment that it has just entered. */
function segmentBetreten(n: number): void {
  if (n === s.torSegment) ballTorKollision(true);
  else if (n === s.netzSegment) ballTorKollision(false);
  else if (n === s.bandeSegment && s.ballYPos >= s.bandeHoehe1) {
    if (bandeAbprall(2)) s.gesteSpeed *= -0.5;
  } else if (n === s.stadionSegment && s.ballYPos >= s.bandeHoehe2) {
    if (!bandeAbprall(3)) return;
    s.gravKumuliert *= 1.05;
    // It stays among the people.
    s.gesteSpeed *= 0.025;
  }
}

/** A scored ball stays between the posts and under the bar. */
function ballImTorLassen(): void {
  const held = s.aufprallVerlust ** 2;
  const noCurl = () => {
    s.drallDelta = s.drallDIntern = s.drallDInternAlt = 0;
  };
  const shift = s.playerX * s.ballXAusgleich;
  if (ballQuer() > s.torXInnen) {
    s.ballXPos = s.torXInnen - shift;
    s.gesteXDelta *= held;
    noCurl();
  } else if (ballQuer() < -s.torXInnen) {
    s.ballXPos = -(s.torXInnen + shift);
    s.gesteXDelta *= -held;
    noCurl();
  }
  if (s.ballYPos < s.torY) {
    s.ballYPos = s.torY;
    s.gesteYDelta *= held;
    noCurl();
  }
}

/** Whether the shot is over: the ball is out of play, or its outcome has been seen long enough. */
function istVorbei(): boolean {
  if (s.ballSegment > s.stadionSegment || s.ballSegment < findSegment(s.position).indexx) return true;
  if (Math.abs(s.ballXPos) > s.grenzeBallX) return true;
  if (!s.neuerBallTimerAktiv) return false;
  if (s.neuerBallNachTrefferTimer > 0) {
    s.neuerBallNachTrefferTimer--;
    return false;
  }
  s.neuerBallTimerAktiv = false;
  return true;
}

function wechsleSegment(car: CarRecord, from: number, to: number): void {
  const old = s.segments[from]!;
  old.cars.splice(car.indexx, 1);
  old.autosAnzahl--;
  old.cars.forEach((other, i) => {
    other.indexx = i;
  });
  const next = s.segments[to]!;
  car.indexx = next.autosAnzahl;
  next.cars.push(car);
  next.autosAnzahl++;
}

function fliegeWeiter(car: CarRecord, dt: number): void {
  const old = findSegment(car.z).indexx;
  const way = dt * s.segmentLength * REISE * s.gesteSpeed;
  // No segment may be skipped from now on.
  if (way >= s.segmentLength - 5) s.gesteSpeed = 0.98 / (REISE * dt);
  car.z = Util_increase(car.z, way, s.trackLength);
  s.ballSegment = findSegment(car.z).indexx;
  if (s.ballSegment !== old) {
    wechsleSegment(car, old, s.ballSegment);
    segmentBetreten(s.ballSegment);
  }
  if (s.ballGestartet && istVorbei()) ballEnde();
}

function ballFliegt(dt: number): void {
  s.gravKumuliert += dt * s.gravitation;
  const frei = !s.torGetroffen && !s.bandeGetroffen && !s.bodenBeruehrt && s.aktuellesSegment < s.drallBlockSegment;
  if (frei) s.drallDInternAlt = s.drallDelta;
  s.drallDIntern = s.drallDInternAlt;
  s.ballXPos += clamp(s.gesteXDelta + s.drallDIntern, s.grenzeXLinks, s.grenzeXRechts);
  const lift = s.drallDIntern / 60;
  s.ballYPos += s.gesteYDelta + (s.drallDelta > 0 ? -lift : lift) + s.gravKumuliert;
  if (s.ballYPos >= 0) {
    if (s.gravKumuliert > 0.06) meldung.boden();
    s.bodenBeruehrt = true;
    s.ballYPos = 0;
    s.gravKumuliert = 0;
    if (!ballAbbremsen()) return;
  }
  if (s.torGetroffen) ballImTorLassen();
  for (const car of [...s.cars]) fliegeWeiter(car, dt);
}

/** The pictures of the rolling ball follow its pace. */
function ballDrehung(): void {
  if (!s.ballFliegtJetzt) return;
  s.rotationsSpeed = (200 * Math.abs(s.gesteSpeed) - 7 * s.gesteYDelta + 7 * Math.abs(s.gesteXDelta)) / 2;
  s.ballDrehFloat += s.gesteSpeed > 0 ? s.rotationsSpeed : -s.rotationsSpeed;
  if (s.ballDrehFloat >= ballFlugbilder) s.ballDrehFloat -= ballFlugbilder;
  else if (s.ballDrehFloat < 0) s.ballDrehFloat += ballFlugbilder;
}

export function ballUpdate(dt: number): void {
  if (!s.ballGestartet) return;
  ballFliegt(dt);
  ballDrehung();
}

/**
 * Flies a copy of the ball to the goal line and notes when and where it will arrive. More than `distanzGenerell` updates
 * mean that it is too far, or won't get there.
 */
export function simuliereFlugbahnBall(): void {
  let x = ballQuer();
  let curl = s.drallDIntern;
  let vx = s.gesteXDelta;
  let y = s.ballYPos;
  let fall = s.gravKumuliert;
  let vy = s.gesteYDelta;
  let at = s.ballSegment;
  let n = 0;
  const perStep = s.step * REISE;
  let pace = perStep * s.gesteSpeed * s.segmentLength >= s.segmentLength - 5 ? 0.98 / perStep : s.gesteSpeed;
  while (at < s.torSegment) {
    x += clamp(vx + curl, s.grenzeXLinks, s.grenzeXRechts);
    fall += s.step * s.gravitation;
    y += vy + (s.drallDelta > 0 ? -curl : curl) / 60 + fall;
    if (y >= 0) {
      y = 0;
      fall = 0;
      vy *= s.aufprallVerlust;
      pace *= s.aufprallVerlust;
      vx *= s.aufprallVerlust;
      curl *= s.aufprallVerlust;
      if (Math.abs(pace) <= 0.000001 && vy < 0.000001) {
        n = s.distanzGenerell + 1;
        break;
      }
    }
    at += perStep * pace;
    n++;
    if (n > s.distanzGenerell) break;
  }
  s.ballZukunftsWerte = [n, x, y, x - ballQuer() + s.ballXPos + s.playerX];
}
