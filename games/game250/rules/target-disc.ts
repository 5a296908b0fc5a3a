import { clamp } from '../../../platform/numbers.ts';
import { directionOf, randomNumber, report, type SpriteRecord, state } from './state.ts';

// From level 2 on a disc hangs in the goal. It begins to move at level 3, and up and down at level 4.

export const discState = { record: null as SpriteRecord | null };

/** A random pace that grows with the level; 0 for a disc that keeps still. */
function pace(steps: number): number {
  const speed = steps > 0 ? randomNumber() * steps * state.scheibeMinSpeed : 0;
  return speed && clamp(speed, state.scheibeMinSpeed, state.scheibeMaxSpeed);
}

function placeDisc(x: number): void {
  state.zielscheibeX = x;
  if (discState.record) discState.record.xPosition = x;
}

export function resetDisc(): void {
  const k = state.level - 1;
  state.zielscheibeGeprueft = false;
  state.ballTrifftZielscheibe = false;
  state.zielscheibe_aktiv = k > 0;
  if (!state.zielscheibe_aktiv) return;
  placeDisc(randomNumber() * state.scheibeGrenzeRechts * directionOf());
  state.zielscheibeY = randomNumber() * state.scheibeGrenzeOben;
  state.zielscheibeXSpeed = pace(k - 1) * directionOf();
  state.zielscheibeYSpeed = 1.9 * pace(k - 2) * directionOf();
}

/** One step between two bounds, at which the way back begins. */
function swingBetween(at: number, speed: number, low: number, high: number): [at: number, speed: number] {
  const next = at + speed;
  return next > high ? [high, -speed] : next < low ? [low, -speed] : [next, speed];
}

/** `hits` tells whether the ball is seen before the disc now; it is asked once a shot. */
export function updateDisc(hits: () => boolean): void {
  if (!state.zielscheibe_aktiv) return;
  if (state.zielscheibeXSpeed) {
    const [x, speed] = swingBetween(
      state.zielscheibeX,
      state.zielscheibeXSpeed,
      state.scheibeGrenzeLinks,
      state.scheibeGrenzeRechts,
    );
    placeDisc(x);
    state.zielscheibeXSpeed = speed;
  }
  if (state.zielscheibeYSpeed)
    [state.zielscheibeY, state.zielscheibeYSpeed] = swingBetween(
      state.zielscheibeY,
      state.zielscheibeYSpeed,
      state.scheibeGrenzeOben,
      state.scheibeGrenzeUnten,
    );
  if (state.ballSegment !== state.torwartSegment + 1 || state.zielscheibeGeprueft) return;
  state.zielscheibeGeprueft = true;
  if (!hits()) return;
  state.ballTrifftZielscheibe = true;
  report.disc();
}
