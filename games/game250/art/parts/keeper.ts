import { newCanvas } from '../../../../art/base/canvas.ts';
import { lerp } from '../../../../art/base/maths.ts';
import {
  figure,
  type Kit,
  MOODS,
  type Mood,
  PEOPLE,
  type Pose,
  sway,
  type Who,
} from '../../../../art/figures/index.ts';
import type { Draw } from '../../../../art/recipe.ts';

// The game itself tilts and moves the goalkeeper. So all frames of a dive are upright: a long body with the hands at
// the top.

/**
 * A stretched body. While `up` goes from 0 to 1, the hands rise above the head. `left` and `right` bend the legs, in
 * degrees.
 */
function stretched(up: number, left: number, right: number, bent = 0): Pose {
  const arm = { forward: lerp(60, 174, up), out: lerp(30, 7, up), elbow: lerp(70, 6, up) };
  const leg = (tuck: number) => ({ forward: tuck, knee: tuck * 1.9, ankle: 42, out: 5 });
  return {
    hips: { lean: lerp(20, -4, up) },
    spine: { bend: lerp(10, -6, up) + bent },
    head: { nod: lerp(4, -8, up) },
    armL: arm,
    armR: arm,
    legL: leg(left),
    legR: leg(right),
    hands: 'open',
  };
}

const standing: Pose = {
  hips: { lean: 4, tilt: 2 },
  spine: { bend: 2 },
  armL: { forward: 10, out: 22, elbow: 44 },
  armR: { forward: 10, out: 22, elbow: 44 },
  standL: { at: [16, 0, 9], turn: 16 },
  standR: { at: [-16, 0, 9], turn: 16 },
  hands: 'open',
};
const crouched = (deep: number): Pose => ({ ...sway.at(0), place: [0, lerp(72, 46, deep), 0] });

interface Frame {
  size: readonly [w: number, h: number];
  pose: Pose;
  mood?: Mood;
  /** Empty space to the left of the goalkeeper. By default the goalkeeper is in the middle. */
  left?: number;
}

/** All frames, with their sizes in the atlas. `hecht` is a dive, `gewonnen` means won, and `verloren` lost. */
export const KEEPER: Record<string, Frame> = {
  basis: { size: [172, 189], pose: sway.at(0), mood: MOODS.focus },
  hecht1: { size: [74, 76], pose: crouched(1) },
  hecht2: { size: [55, 109], pose: stretched(0.62, 36, 58) },
  hecht3: { size: [63, 141], pose: stretched(1, 4, 12) },
  hecht4: { size: [47, 128], pose: stretched(1, 26, 52) },
  hecht5: { size: [54, 120], pose: stretched(0.9, 42, 62) },
  hecht6: { size: [43, 121], pose: stretched(0.8, 20, 40, 6) },
  stand1: { size: [107, 232], pose: standing, mood: MOODS.focus },
  stand2: { size: [63, 103], pose: crouched(0.2) },
  stand3: { size: [63, 90], pose: crouched(0.7) },
  stand1_gewonnen: {
    size: [141, 237],
    pose: {
      ...standing,
      head: { tilt: -6, nod: -4 },
      armL: { forward: 64, out: 62, elbow: 24 },
      armR: { forward: 156, out: 20, elbow: 30 },
      hands: { L: 'open', R: 'fist' },
    },
    mood: MOODS.happy,
  },
  stand1_verloren: {
    size: [104, 230],
    pose: {
      ...standing,
      hips: { lean: 10 },
      spine: { bend: 14 },
      head: { nod: 20, tilt: 6 },
      armL: { forward: 4, out: 12, elbow: 14 },
      armR: { forward: 4, out: 12, elbow: 14 },
      hands: 'relax',
    },
    mood: MOODS.sad,
  },
  // The game turns this frame by about 90 degrees. The goalkeeper then lies on the side that is on the left here.
  hecht_gewonnen2: {
    size: [156, 230],
    left: 37,
    pose: {
      ...standing,
      head: { nod: -8 },
      armL: { forward: 172, out: 8, elbow: 8 },
      armR: { forward: 172, out: 8, elbow: 8 },
      legL: { forward: 46, knee: 70, ankle: 30, out: 22 },
      standL: undefined,
      hands: { L: 'fist', R: 'open' },
    },
    mood: MOODS.happy,
  },
  hecht_verloren: { size: [82, 244], pose: stretched(0.86, 6, 24, 8), mood: MOODS.sad },
};

const kit = (main: string, dark: string, gloves: string): Kit => ({
  shirt: [main, dark],
  shorts: [dark, main],
  socks: [main, dark],
  boots: [dark, '#ffffff'],
  gloves: [gloves, '#ffffff'],
  palm: '#fff6e0',
  cut: { sleeve: 48 },
});
/** A kit and a face for each level. */
const KEEPERS: Record<string, Who> = {
  gruen: { ...PEOPLE.pike, ...kit('#27b05a', '#143a2a', '#ff8a1f') },
  blau: { ...PEOPLE.zola, ...kit('#2f7df0', '#14235c', '#ffd02a') },
  gelb: { ...PEOPLE.mia, ...kit('#ffc21f', '#1c2440', '#ff4f8b') },
  rot: { ...PEOPLE.rusty, ...kit('#f0403c', '#4a1020', '#35c8ff') },
  grau: { ...PEOPLE.bruno, ...kit('#a9b4c8', '#2a3144', '#b6f03a') },
};

/** Draws a frame in every kit. */
export function keeperFrames({ size: [w, h], pose, mood = MOODS.effort, left: air }: Frame): Record<string, Draw> {
  const fine = 2;
  return Object.fromEntries(
    Object.entries(KEEPERS).map(([name, who]) => [
      name,
      () => {
        const drawn = figure({ pose, who, mood, px: 130, density: fine, w: 1.4, h: 1.75, middle: [0, 116] });
        const [left, top, right, bottom] = seen(drawn.getContext('2d').getImageData(0, 0, drawn.width, drawn.height));
        const scale = Math.min((w - 2 - (air ?? 0)) / (right - left), (h - 2) / (bottom - top));
        const [canvas, context] = newCanvas(w, h);
        context.imageSmoothingQuality = 'high';
        const x = air ?? (w - (right - left) * scale) / 2;
        const y = h - 1 - (bottom - top) * scale;
        context.drawImage(drawn, x - left * scale, y - top * scale, drawn.width * scale, drawn.height * scale);
        return canvas;
      },
    ]),
  );
}

function seen({ data, width, height }: { data: Uint8ClampedArray; width: number; height: number }) {
  let [left, top, right, bottom] = [width, height, 0, 0];
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      if (data[(y * width + x) * 4 + 3]! < 20) continue;
      left = Math.min(left, x);
      right = Math.max(right, x + 1);
      top = Math.min(top, y);
      bottom = Math.max(bottom, y + 1);
    }
  return [left, top, right, bottom] as const;
}
