/*
 * Turns the short source form of a level pack into the records that are stored. Clips become
 * classes whose frames are flat lists of values, and elements become records with a finished
 * matrix. Both go through `placing`, which converts position, scale and angle to six rounded
 * matrix values. Nothing is rejected here; `checkPack` looks for faults in the result.
 */
import type { ClassRecord, ElementRecord, LevelPack, Placing } from '../pack.ts';
import type { ClipSource, ElementSource, FrameSource, PackSource, PictureSource, Surroundings } from './source.ts';

interface Placed {
  x?: number;
  y?: number;
  scale?: number | readonly [x: number, y: number];
  angle?: number;
}

/** Rounds to five decimal places. They are exact enough and keep the pack short. */
const short = (value: number) => Number(value.toFixed(5)) + 0;

/** Returns the matrix that puts the point `middle` of a picture or clip at x and y. */
function placing({ x = 0, y = 0, scale = 1, angle = 0 }: Placed, middle = { x: 0, y: 0 }): Placing {
  const [scaleX, scaleY] = typeof scale === 'number' ? [scale, scale] : scale;
  const turn = (angle * Math.PI) / 180;
  const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
  // An angle of 90 degrees with scale 1 gives a 0, b 1, c -1 and d 0 after rounding.
  const [a, b, c, d] = [scaleX * cos, scaleX * sin, -scaleY * sin, scaleY * cos];
  // Moves the origin so that `middle` lands on x and y after scaling and turning. With x 100,
  // scale 2, no angle and a middle of (20, 10), tx is 100 - 2 * 20 = 60.
  const tx = x - a * middle.x - c * middle.y;
  const ty = y - b * middle.x - d * middle.y;
  return { a: short(a), b: short(b), c: short(c), d: short(d), tx: short(tx), ty: short(ty) };
}

/**
 * Each picture adds eight values: its name, the six matrix values and its alpha. `checkPack` finds
 * the names by this step of eight, so the number and order must stay the same.
 */
function frameValues(frame: FrameSource, fromCorner: boolean, { pictures }: Surroundings): (string | number)[] {
  const parts = (Array.isArray(frame) ? frame : [frame]) as (string | PictureSource)[];
  return parts.flatMap((part) => {
    const picture = typeof part === 'string' ? { image: part } : part;
    // A picture without a known size counts as 0 by 0, so building goes on and `checkPack` can
    // report its name.
    const { w, h } = pictures[picture.image] ?? { w: 0, h: 0 };
    // Without `fromCorner` the centre of the picture lies on x and y: one of 40 by 20 at the
    // origin gets tx -20 and ty -10.
    const { a, b, c, d, tx, ty } = placing(picture, fromCorner ? undefined : { x: w / 2, y: h / 2 });
    return [picture.image, a, b, c, d, tx, ty, picture.alpha ?? 1];
  });
}

function classOf(clip: ClipSource | string, around: Surroundings): ClassRecord {
  const source: ClipSource = typeof clip === 'string' ? { frames: [clip] } : clip;
  const { frames, labels = {}, marks = {}, sounds = {}, hit, fromCorner = false } = source;
  // A label `show: [1, 4]` becomes `show_start` at frame 1 and `show_end` at frame 4.
  // `LevelFacts.plays` looks for such a pair, while marks keep their plain names.
  const animations = Object.entries(labels).flatMap(([name, [from, to, way = 'start']]) => [
    { name: `${name}_${way}`, frame: from },
    { name: `${name}_end`, frame: to },
  ]);
  const heard = Object.entries(sounds).map(([name, frame]) => ({ name, frame }));
  return {
    totalFrames: frames.length,
    frames: frames.map((frame) => frameValues(frame, fromCorner, around)),
    labels: [...animations, ...Object.entries(marks).map(([name, frame]) => ({ name, frame }))],
    ...(heard.length ? { sounds: heard } : {}),
    ...(hit ? { hitObjects: hit as ClassRecord['hitObjects'] } : {}),
  };
}

const elementOf = ({ clip, name = '', folder = '', layer = '', alpha, ...place }: ElementSource): ElementRecord => ({
  type: 'Graphic',
  name,
  folder,
  layer,
  element: { libName: clip, ...placing(place), ...(alpha === undefined ? {} : { al: alpha }) },
});

/** Converts a pack from its source form to its stored form. */
export function buildPack({ clips, levels }: PackSource, around: Surroundings): LevelPack {
  return {
    levels: levels.map(({ name, bg, setup = {}, elements }, i) => ({
      name: name ?? `level${i}`,
      bg: { x: 0, y: 0, ...bg },
      // Elements are stored from front to back.
      elements: [...elements].reverse().map(elementOf),
      joints: [],
      space: { a: 1, b: 0, c: 0, d: 1, tx: 0, ty: 0 },
      levelSetup: Object.keys(setup).length ? JSON.stringify(setup) : '',
    })),
    classes: Object.fromEntries(Object.entries(clips).map(([name, clip]) => [name, classOf(clip, around)])),
  };
}
