import { clamp } from '../../../platform/numbers.ts';
import { state, surroundings } from './state.ts';

// A flick. The finger's way up kicks the ball. If the finger then moves on sideways, the flying ball curls.

/**
 * Shortest time of a flick in milliseconds. Without this limit, a kick at the very first point would be infinitely
 * fast.
 */
const SHORTEST_TIME = 5;

/** Points of the flick, for the trail behind the finger. The newest is the last. */
export const swipePoints: { x: number; y: number; time: number }[] = [];
const POINTS = 24;

export function resetSwipe(): void {
  state.gesteStartZeit = 0;
  state.gesteStartX = state.touchX;
  state.gesteStartY = state.touchY;
  swipePoints.length = 0;
}

/** Sets the place and time at which the flick began, if that was before its first reported move. */
export function swipeBeganAt(x: number, y: number, time: number): void {
  state.gesteStartX = x;
  state.gesteStartY = y;
  state.gesteStartZeit = time;
}

export function endSwipe(): void {
  state.gesteAktiv = false;
  state.gesteStartZeit = 0;
}

function gestenPunktSichern(time: number): void {
  swipePoints.push({ x: state.touchX, y: state.touchY, time });
  if (swipePoints.length > POINTS) swipePoints.shift();
}

function setLaunch(now: number): void {
  state.gesteSpeed = Math.max(1 / Math.max(SHORTEST_TIME, now - state.gesteStartZeit), state.ballMindestSpeed);
  state.gesteXDelta = clamp((state.touchX - state.gesteStartX) * 0.2 * state.gesteSpeed, -1, 1);
  state.gesteYDelta = Math.max(((state.touchY - state.gesteStartY) * 0.3 * state.gesteSpeed) / 1.3, state.grenzeYOben);
  state.gesteBasisSpeed = state.gesteSpeed;
  state.drallBasisDelta = state.gesteXDelta;
}

/** Adds the finger's new position to the flick. `launch` kicks the ball. */
export function recordSwipe(launch: () => void): void {
  if (!state.gesteAktiv) return;
  const now = surroundings.now();
  if (state.gesteStartZeit === 0) {
    state.gesteStartZeit = now;
    state.gesteStartX = state.touchX;
    state.gesteStartY = state.touchY;
  }
  gestenPunktSichern(now);
  if (!state.ballGestartet) {
    if (state.gesteStartY - state.touchY < state.gesteStartRect[5]!) return;
    setLaunch(now);
    launch();
    return;
  }
  state.drallXVerschiebung = (state.touchX - state.gesteStartX) * 0.6 * state.gesteBasisSpeed;
  const way = state.drallXVerschiebung - state.drallBasisDelta;
  if (Math.abs(way) >= 0.2) state.drallDelta = 0.15 * way;
}
