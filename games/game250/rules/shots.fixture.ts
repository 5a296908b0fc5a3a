import { readFileSync } from 'node:fs';
import { type Canvas, createCanvas, loadImage } from '@napi-rs/canvas';
import { seeded } from '../../../platform/random.ts';
import { HitTest } from '../view/hit-test.ts';
import { loadedPictures } from '../view/pictures.ts';
import { alignCamera } from './camera.ts';
import { endSwipe, recordSwipe, resetSwipe } from './flick.ts';
import { initKeeper } from './goalkeeper.ts';
import { placeNewBall } from './new-ball.ts';
import { resetRoad } from './pitch.ts';
import { report, state, surroundings } from './state.ts';
import { resetDisc } from './target-disc.ts';
import { shootBall, stepWorld } from './world-step.ts';

// Shots as on a phone: a finger flicks the ball, and saves are detected in the game's own pictures.

const SIZE = { w: 444, h: 960 };
/** Page pixels of one unit of the overlay on an upright phone. */
const UNIT = 844 / 480;

export async function openPitch(): Promise<void> {
  const files = ['', '-1', '-2'].map((n) => new URL(`../assets/images/sprites_2x${n}.webp`, import.meta.url));
  loadedPictures.sprites = (await Promise.all(
    files.map((file) => loadImage(readFileSync(file))),
  )) as unknown as CanvasImageSource[];
  Object.assign(state, { WEITE: SIZE.w, HOEHE: SIZE.h, widthHalf: SIZE.w / 2, heightHalf: SIZE.h / 2 });
  alignCamera();
  resetRoad();
}

const canvas: Canvas = createCanvas(SIZE.w, SIZE.h);
const hitTests = new HitTest(canvas as unknown as HTMLCanvasElement);

/**
 * From now on, the page can't read the pixels of its canvas: reading fails, as in a page opened as a file, or returns
 * noise.
 */
export function forbidLooks(answer: 'refusal' | 'noise'): void {
  canvas.getContext('2d').getImageData = (_x, _y, w, h) => {
    if (answer === 'refusal') throw new Error('tainted');
    return { data: new Uint8ClampedArray(4 * w * h).fill(97), width: w, height: h } as never;
  };
  Object.assign(globalThis, { document: { createElement: () => createCanvas(SIZE.w, SIZE.h) } });
}
/** Ends the effect of `forbidLooks`. */
export const allowLooks = () => Reflect.deleteProperty(canvas.getContext('2d'), 'getImageData');

let now = 1000;
surroundings.now = () => now;
export const chanceFrom = (seed: string): void => {
  surroundings.randomNumber = seeded(seed);
};

export interface Flick {
  /** Length in page pixels, angle in degrees from straight up, and time in milliseconds. */
  length: number;
  angle: number;
  time: number;
  /** Page pixels that the finger moves on sideways while the ball flies. */
  sweep?: number;
}

/** The finger's position relative to its start, in units. The flick starts and ends slowly. */
function fingerAt({ length, angle, time, sweep = 0 }: Flick, t: number): [x: number, up: number] {
  const u = Math.min(1, t / time);
  const way = (length / UNIT) * u ** 3 * (10 - 15 * u + 6 * u * u);
  const turn = (angle * Math.PI) / 180;
  const aside = (sweep / UNIT) * Math.min(1, Math.max(0, (t - 90) / 220));
  return [way * Math.sin(turn) + aside, way * Math.cos(turn)];
}

/** Events of a shot that the rules reported, in order. */
type Told = ('goal' | 'saved' | 'post' | 'missed' | 'disc' | 'net' | 'board' | 'end')[];

/** Plays one shot from the first touch to its end, or until `goOn` returns false. */
export function shoot(flick: Flick, level: number, goOn: () => boolean = () => true): Told {
  const told: Told = [];
  for (const name of ['goal', 'saved', 'post', 'missed', 'disc', 'net', 'board', 'end'] as const)
    report[name] = () => void told.push(name);
  state.level = level;
  placeNewBall();
  initKeeper();
  resetDisc();
  state.touchX = 111;
  state.touchY = 420;
  resetSwipe();
  state.gesteAktiv = true;
  const lift = flick.time + (flick.sweep ? 260 : 0);
  for (let t = 17; t < 8000 && !told.includes('end') && goOn(); t += 1000 / 60) {
    now += 1000 / 60;
    if (t <= lift + 17) {
      const [x, up] = fingerAt(flick, Math.min(t, lift));
      state.touchX = 111 + x;
      state.touchY = 420 - up;
      recordSwipe(shootBall);
    }
    stepWorld(state.step, hitTests);
  }
  endSwipe();
  return told;
}
