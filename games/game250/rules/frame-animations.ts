import { KEEPER_BASE, STANDS_1, STANDS_2, STANDS_3 } from './dives.ts';

// Animations: rows of pictures, each of which is shown for some updates.

/** A row has seven numbers: picture, updates, steps across and up, two scales, and angle. */
const animParasZeile = 7;
const __FRAME = 0;
const __ZEIT = 1;
const __SCALEX = 4;
const __SCALEY = 5;

/**
 * A function is called for each step. Scripts of the page may pass any object instead, and read the animation's record.
 */
type Target = ((picture: number, scaleX: number, scaleY: number) => void) | object | null;

interface Animation {
  aktiv: boolean;
  ziel: Target;
  einzelbild: number;
  scaleX: number;
  scaleY: number;
  anim: readonly number[];
  laenge: number;
  loop: boolean;
  gezeigt: number;
}

const row = (picture: number) => [picture, 10, 0, 0, 1, 1, 0];
/** The goalkeeper sways while waiting. */
export const SWAYING = [STANDS_1, STANDS_2, STANDS_3, KEEPER_BASE, STANDS_3, STANDS_2, STANDS_1].flatMap(row);

export const animObjekte: Animation[] = [];

/** Returns the number of the animation's record. Records of stopped animations are used again. */
export function startAnimation(ziel: Target, anim: readonly number[] = [], loop = false): number {
  const laenge = anim.length / animParasZeile;
  const fresh = { aktiv: true, ziel, einzelbild: 0, scaleX: 0, scaleY: 0, anim, laenge, loop, gezeigt: 0 };
  const free = animObjekte.findIndex(({ aktiv }) => !aktiv);
  if (free < 0) return animObjekte.push(fresh) - 1;
  animObjekte[free] = fresh;
  return free;
}

export function resetAnimations(): void {
  for (const one of animObjekte) one.aktiv = false;
}

/** Deletes all animations, for a new pitch. */
export function initAnimations(): void {
  resetAnimations();
  animObjekte.length = 0;
}

export function stopAnimation(n: number): void {
  if (animObjekte[n]) animObjekte[n].aktiv = false;
}

/** Runs one update of all animations. After its last row, an animation repeats or keeps showing that row. */
export function animate(): void {
  for (const one of animObjekte) {
    if (!one.aktiv || one.laenge === 0) continue;
    let r = 0;
    let end = one.anim[__ZEIT]!;
    while (r + 1 < one.laenge && one.gezeigt >= end) {
      r++;
      end += one.anim[r * animParasZeile + __ZEIT]!;
    }
    const at = r * animParasZeile;
    one.einzelbild = one.anim[at + __FRAME]!;
    one.scaleX = one.anim[at + __SCALEX]!;
    one.scaleY = one.anim[at + __SCALEY]!;
    if (typeof one.ziel === 'function') one.ziel(one.einzelbild, one.scaleX, one.scaleY);
    one.gezeigt++;
    if (one.loop && one.gezeigt >= end && r + 1 === one.laenge) one.gezeigt = 0;
  }
}
