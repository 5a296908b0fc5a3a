import { KEEPER_BASE, STANDS_1, STANDS_2, STANDS_3 } from './dives.ts';

// Steps records through rows of pictures with their times.

/** Seven numbers a row: picture, updates, steps across and up, scales, angle. */
const animParasZeile = 7;
const __FRAME = 0;
const __ZEIT = 1;
const __SCALEX = 4;
const __SCALEY = 5;

/** What is animated hears of each step; the page may give any object, and looks at the record itself. */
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
/** The goalkeeper sways while he waits. */
export const SWAYING = [STANDS_1, STANDS_2, STANDS_3, KEEPER_BASE, STANDS_3, STANDS_2, STANDS_1].flatMap(row);

export const animObjekte: Animation[] = [];

/** Returns the number of its record; one that has stopped is used again. */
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

/** Forgets all animations, for a new pitch. */
export function initAnimations(): void {
  resetAnimations();
  animObjekte.length = 0;
}

export function stopAnimation(n: number): void {
  if (animObjekte[n]) animObjekte[n].aktiv = false;
}

/** One update of all that run: the first row whose end lies ahead; the last one stays, or the first follows it. */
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
