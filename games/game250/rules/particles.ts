import { type Frame, frame } from './atlas.ts';
import { crossBall } from './ball.ts';
import { addSprite, lastSpriteOf } from './segments.ts';
import { randomNumber, type SpriteRecord, state } from './state.ts';

// A fixed number of particles on the segments around the goal. They are hidden below the ground until a goal or a hit
// on the disc.

const maxPartikel = 36;
const segmentMinPartikel = 33;
const segmenteFuerPartikel = 3;
const partikel0 = frame('partikel');
const partikel1 = frame('partikel1');
/** Depth at which a particle is out of sight, in half-widths of the road. */
const HIDDEN = 2;

interface Particle {
  record: SpriteRecord;
  active: boolean;
  speedX: number;
  dampX: number;
  speedY: number;
  dampY: number;
  fall: number;
  gravity: number;
  size: number;
  life: number;
}
const pool: Particle[] = [];

const still = { speedX: 0, dampX: 0, speedY: 0, dampY: 0, fall: 0, gravity: 0, size: 0, life: 0 };

export function startParticles(): void {
  pool.length = 0;
  for (let i = 0; i < maxPartikel; i++) {
    const segment = Math.floor(randomNumber() * segmenteFuerPartikel + segmentMinPartikel + 0.5);
    addSprite(segment, partikel0, 0, HIDDEN);
    pool.push({ record: lastSpriteOf(segment), active: false, ...still });
  }
}

export function resetParticles(): void {
  for (const one of pool) {
    one.active = false;
    one.record.yPosition = HIDDEN;
  }
}

/** Starts a fountain for a goal, or a ring for a hit on the disc. Both begin at the ball. */
export function startGoalParticles(discHit: boolean): void {
  const picture: Frame = discHit ? partikel1 : partikel0;
  const jitter = discHit ? 0 : 0.05;
  const divisor = discHit ? 8 : 6;
  const spread = discHit ? 5 : 1.2;
  pool.forEach((one, i) => {
    const angle = (i / maxPartikel) * 2 * Math.PI;
    one.active = true;
    one.record.sprite = picture;
    one.record.xPosition = crossBall() / divisor + (0.5 - randomNumber()) * jitter;
    one.record.yPosition = state.ballYPos / divisor + (0.5 - randomNumber()) * jitter;
    one.record.lokalSkale = 1 + randomNumber() * spread;
    Object.assign(one, still, { size: 0.98, life: 180 });
    if (discHit)
      Object.assign(one, { speedX: 0.07 * Math.sin(angle), dampX: 0.9, speedY: 0.07 * Math.cos(angle), dampY: 0.9 });
    else
      Object.assign(one, {
        speedX: 0.01 * randomNumber() * (randomNumber() > 0.5 ? 1 : -1),
        dampX: 1,
        speedY: -0.02 - 0.02 * randomNumber(),
        dampY: 1,
        gravity: 0.0009,
      });
  });
}

export function updateParticles(): void {
  for (const one of pool) {
    if (!one.active) continue;
    const { record } = one;
    record.xPosition += one.speedX;
    one.speedX *= one.dampX;
    const y = record.yPosition + one.speedY + one.fall;
    one.speedY *= one.dampY;
    one.fall += one.gravity;
    record.lokalSkale *= one.size;
    if (y >= 1 || one.life-- <= 0 || record.lokalSkale <= 0.01) one.active = false;
    record.yPosition = one.active ? y : HIDDEN;
  }
}
