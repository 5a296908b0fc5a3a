import { type Frame, frame } from './atlas.ts';
import { ballQuer } from './ball.ts';
import { addSprite, holeSpriteZeiger } from './segments.ts';
import { type SpriteRecord, spiel, zufall } from './state.ts';

// A fixed pool of small things on the segments around the goal. They lie below the ground until a goal or a hit.

const maxPartikel = 36;
const segmentMinPartikel = 33;
const segmenteFuerPartikel = 3;
const partikel0 = frame('partikel');
const partikel1 = frame('partikel1');
/** Two half-widths below the ground: out of sight. */
const VERSTECKT = 2;

interface Particle {
  zeiger: SpriteRecord;
  aktiv: boolean;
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

export function setze_partikel(): void {
  pool.length = 0;
  for (let i = 0; i < maxPartikel; i++) {
    const segment = Math.floor(zufall() * segmenteFuerPartikel + segmentMinPartikel + 0.5);
    addSprite(segment, partikel0, 0, VERSTECKT);
    pool.push({ zeiger: holeSpriteZeiger(segment), aktiv: false, ...still });
  }
}

export function reset_partikel(): void {
  for (const one of pool) {
    one.aktiv = false;
    one.zeiger.yPosition = VERSTECKT;
  }
}

/** A fountain for a goal, a ring for the disc; both begin at the ball. */
export function starte_PartikelAnimTor(discHit: boolean): void {
  const picture: Frame = discHit ? partikel1 : partikel0;
  const jitter = discHit ? 0 : 0.05;
  const divisor = discHit ? 8 : 6;
  const spread = discHit ? 5 : 1.2;
  pool.forEach((one, i) => {
    const angle = (i / maxPartikel) * 2 * Math.PI;
    one.aktiv = true;
    one.zeiger.sprite = picture;
    one.zeiger.xPosition = ballQuer() / divisor + (0.5 - zufall()) * jitter;
    one.zeiger.yPosition = spiel.ballYPos / divisor + (0.5 - zufall()) * jitter;
    one.zeiger.lokalSkale = 1 + zufall() * spread;
    Object.assign(one, still, { size: 0.98, life: 180 });
    if (discHit)
      Object.assign(one, { speedX: 0.07 * Math.sin(angle), dampX: 0.9, speedY: 0.07 * Math.cos(angle), dampY: 0.9 });
    else
      Object.assign(one, {
        speedX: 0.01 * zufall() * (zufall() > 0.5 ? 1 : -1),
        dampX: 1,
        speedY: -0.02 - 0.02 * zufall(),
        dampY: 1,
        gravity: 0.0009,
      });
  });
}

export function update_partikel(): void {
  for (const one of pool) {
    if (!one.aktiv) continue;
    const { zeiger } = one;
    zeiger.xPosition += one.speedX;
    one.speedX *= one.dampX;
    const y = zeiger.yPosition + one.speedY + one.fall;
    one.speedY *= one.dampY;
    one.fall += one.gravity;
    zeiger.lokalSkale *= one.size;
    if (y >= 1 || one.life-- <= 0 || zeiger.lokalSkale <= 0.01) one.aktiv = false;
    zeiger.yPosition = one.aktiv ? y : VERSTECKT;
  }
}
