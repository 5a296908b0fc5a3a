import { clamp } from '../../../platform/numbers.ts';
import { directionOf, randomNumber, report, type SpriteRecord, state } from './state.ts';

// From level 2 on, a target disc hangs in the goal. From level 3 on it moves sideways, and from level 4 on also up and
// down.

export const discState = { record: null as SpriteRecord | null };

/** A random speed that grows with the level. 0 for a disc that doesn't move. */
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

/** Moves by one step between two limits, and turns round at each limit. */
function swingBetween(at: number, speed: number, low: number, high: number): [at: number, speed: number] {
  const next = at + speed;
  return next > high ? [high, -speed] : next < low ? [low, -speed] : [next, speed];
}

/** `hits` returns whether the ball touches the disc. It is called once per shot. */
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
