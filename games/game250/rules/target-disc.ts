import { clamp } from '../../../platform/numbers.ts';
import { directionOf, randomNumber, report, type SpriteRecord, spiel } from './state.ts';

// From level 2 on a disc hangs in the goal. It begins to move at level 3, and up and down at level 4.

export const discState = { zeiger: null as SpriteRecord | null };

/** A random pace that grows with the level; 0 for a disc that keeps still. */
function pace(steps: number): number {
  const speed = steps > 0 ? randomNumber() * steps * spiel.scheibeMinSpeed : 0;
  return speed && clamp(speed, spiel.scheibeMinSpeed, spiel.scheibeMaxSpeed);
}

function stelle(x: number): void {
  spiel.zielscheibeX = x;
  if (discState.zeiger) discState.zeiger.xPosition = x;
}

export function resetDisc(): void {
  const k = spiel.level - 1;
  spiel.zielscheibeGeprueft = false;
  spiel.ballTrifftZielscheibe = false;
  spiel.zielscheibe_aktiv = k > 0;
  if (!spiel.zielscheibe_aktiv) return;
  stelle(randomNumber() * spiel.scheibeGrenzeRechts * directionOf());
  spiel.zielscheibeY = randomNumber() * spiel.scheibeGrenzeOben;
  spiel.zielscheibeXSpeed = pace(k - 1) * directionOf();
  spiel.zielscheibeYSpeed = 1.9 * pace(k - 2) * directionOf();
}

/** One step between two bounds, at which the way back begins. */
function pendeln(at: number, speed: number, low: number, high: number): [at: number, speed: number] {
  const next = at + speed;
  return next > high ? [high, -speed] : next < low ? [low, -speed] : [next, speed];
}

/** `trifft` tells whether the ball is seen before the disc now; it is asked once a shot. */
export function updateDisc(trifft: () => boolean): void {
  if (!spiel.zielscheibe_aktiv) return;
  if (spiel.zielscheibeXSpeed) {
    const [x, speed] = pendeln(
      spiel.zielscheibeX,
      spiel.zielscheibeXSpeed,
      spiel.scheibeGrenzeLinks,
      spiel.scheibeGrenzeRechts,
    );
    stelle(x);
    spiel.zielscheibeXSpeed = speed;
  }
  if (spiel.zielscheibeYSpeed)
    [spiel.zielscheibeY, spiel.zielscheibeYSpeed] = pendeln(
      spiel.zielscheibeY,
      spiel.zielscheibeYSpeed,
      spiel.scheibeGrenzeOben,
      spiel.scheibeGrenzeUnten,
    );
  if (spiel.ballSegment !== spiel.torwartSegment + 1 || spiel.zielscheibeGeprueft) return;
  spiel.zielscheibeGeprueft = true;
  if (!trifft()) return;
  spiel.ballTrifftZielscheibe = true;
  report.scheibe();
}
