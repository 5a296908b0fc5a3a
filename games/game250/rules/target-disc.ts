import { clamp } from './ball.ts';
import { meldung, type SpriteRecord, s, Util_richtungsVorzeichen, zufall } from './state.ts';

// From level 2 on a disc hangs in the goal. It begins to move at level 3, and up and down at level 4.

export const zielscheibe = { zeiger: null as SpriteRecord | null };

/** A random pace that grows with the level; 0 for a disc that keeps still. */
function pace(steps: number): number {
  const speed = steps > 0 ? zufall() * steps * s.scheibeMinSpeed : 0;
  return speed && clamp(speed, s.scheibeMinSpeed, s.scheibeMaxSpeed);
}

function stelle(x: number): void {
  s.zielscheibeX = x;
  if (zielscheibe.zeiger) zielscheibe.zeiger.xPosition = x;
}

export function reset_zielscheibe(): void {
  const k = s.level - 1;
  s.zielscheibeGeprueft = false;
  s.ballTrifftZielscheibe = false;
  s.zielscheibe_aktiv = k > 0;
  if (!s.zielscheibe_aktiv) return;
  stelle(zufall() * s.scheibeGrenzeRechts * Util_richtungsVorzeichen());
  s.zielscheibeY = zufall() * s.scheibeGrenzeOben;
  s.zielscheibeXSpeed = pace(k - 1) * Util_richtungsVorzeichen();
  s.zielscheibeYSpeed = 1.9 * pace(k - 2) * Util_richtungsVorzeichen();
}

/** One step between two bounds, at which the way back begins. */
function pendeln(at: number, speed: number, low: number, high: number): [at: number, speed: number] {
  const next = at + speed;
  return next > high ? [high, -speed] : next < low ? [low, -speed] : [next, speed];
}

/** `trifft` tells whether the ball is seen before the disc now; it is asked once a shot. */
export function update_zielscheibe(trifft: () => boolean): void {
  if (!s.zielscheibe_aktiv) return;
  if (s.zielscheibeXSpeed) {
    const [x, speed] = pendeln(s.zielscheibeX, s.zielscheibeXSpeed, s.scheibeGrenzeLinks, s.scheibeGrenzeRechts);
    stelle(x);
    s.zielscheibeXSpeed = speed;
  }
  if (s.zielscheibeYSpeed)
    [s.zielscheibeY, s.zielscheibeYSpeed] = pendeln(
      s.zielscheibeY,
      s.zielscheibeYSpeed,
      s.scheibeGrenzeOben,
      s.scheibeGrenzeUnten,
    );
  if (s.ballSegment !== s.torwartSegment + 1 || s.zielscheibeGeprueft) return;
  s.zielscheibeGeprueft = true;
  if (!trifft()) return;
  s.ballTrifftZielscheibe = true;
  meldung.scheibe();
}
