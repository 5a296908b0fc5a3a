import { type Canvas, type Context, newCanvas } from '../base/canvas.ts';
import { useFonts } from '../base/fonts.ts';
import { TAU, type Vec3 } from '../base/maths.ts';
import { body } from './body/body.ts';
import { SIDES } from './body/bones.ts';
import { type Build, buildFor } from './body/build.ts';
import { face, type Texture } from './body/face.ts';
import type { Pose } from './body/pose.ts';
import { type Skeleton, soleHeight } from './body/skeleton.ts';
import { point } from './render/frame.ts';
import { render } from './render/march.ts';
import type { Model } from './render/model.ts';
import { type Brush, paint } from './render/paint.ts';
import type { Surface } from './render/surface.ts';
import type { Mood, Who } from './who.ts';

/** Height of a standing figure in units. In the picture it is `px` high. */
export const TALL = 178;
const ABOVE = 8;

export interface Shape {
  pose: Pose;
  /** Degrees: 0 faces the viewer, 90 faces right. */
  yaw?: number;
  who?: Who;
  mood?: Mood;
  /** Height of a standing figure in points on the phone. Proportions and outlines depend on it. */
  px?: number;
  /** Pixels per point. */
  density?: number;
  /** Size of the picture, in figure heights. */
  w?: number;
  h?: number;
  /** The point of the body in the centre of the picture, in units. */
  middle?: [x: number, y: number];
  build?: Build;
  /** Degrees by which the camera looks down on the figure. */
  above?: number;
  /** Adds more shapes to the model: a hat, a racket. */
  extra?: (model: Model, joints: Skeleton) => void;
}

/** A rendered body without colours. It can be painted in any kit of the same cut. */
interface Geometry {
  surface: Surface;
  joints: Skeleton;
  fine: number;
  px: number;
  density: number;
  mood: Mood;
  /** The point of the picture that shows the ground below the hips. */
  foot: [x: number, y: number];
}

export type Figure = Canvas & { foot: [x: number, y: number]; joints: Skeleton };

/** Renders a posed body without colours. This is slow: do it once for each pose, side and size. */
export function geometry(shape: Shape): Geometry {
  const { pose, yaw = 0, who = {}, mood = {}, px = 250, density = 1, w = 1.25, h = 1.25, above = ABOVE, extra } = shape;
  const [middleX, middleY] = shape.middle ?? [0, 92];
  const tall = px * density;
  const fine = tall < 120 ? 5 : tall < 200 ? 4 : 3;
  const width = Math.ceil(tall * w);
  const height = Math.ceil(tall * h);
  const { model, joints } = body(pose, yaw, who, mood, shape.build ?? buildFor(px));
  extra?.(model, joints);
  const scale = tall / TALL;
  const at: Vec3 = [middleX, middleY, 0];
  const surface = render(
    model,
    width * fine,
    height * fine,
    { pitch: -above, at, scale: scale * fine },
    { coarse: fine },
  );
  const down = middleY * Math.cos((above * Math.PI) / 180) * scale;
  return { surface, joints, fine, px, density, mood, foot: [width / 2 - middleX * scale, height / 2 + down] };
}

/** Paints a rendered body. This is fast: do it once for each kit. */
export function dress(shape: Geometry, who: Who, brush: Partial<Brush> = {}): Figure {
  const { surface, fine, px, density, mood, foot, joints } = shape;
  const canvas = paint(surface, who, {
    fine,
    line: density * Math.max(0.75, px / 190),
    innerLine: density * Math.max(0.42, px / 270),
    face: face(who, mood),
    iris: px < 300 ? 1.14 : 1,
    number: who.number !== undefined && px > 70 ? numberTexture(who) : undefined,
    ...brush,
  });
  return Object.assign(canvas, { foot, joints });
}

/** A whole figure in one call. */
export const figure = (shape: Shape): Figure => dress(geometry(shape), shape.who ?? {});

export function numberTexture({ number, numberColour, numberEdge, shirt }: Who): Texture {
  useFonts();
  const size = 256;
  const [, c] = newCanvas(size, size);
  const text = String(number);
  c.font = '210px "Russo One"';
  c.textAlign = 'center';
  c.textBaseline = 'middle';
  c.lineJoin = 'round';
  c.translate(size / 2, size / 2 + 4);
  c.scale(text.length > 1 ? 0.8 : 1, 1);
  c.lineWidth = 30;
  c.strokeStyle = numberEdge ?? shirt?.[0] ?? '#e8323c';
  c.strokeText(text, 0, 0);
  c.fillStyle = numberColour ?? shirt?.[1] ?? '#ffffff';
  c.fillText(text, 0, 0);
  return { data: c.getImageData(0, 0, size, size).data, size };
}

/**
 * Draws the soft shadow on the ground: a wide faint oval, and a small dark one under each foot near the ground.
 * Figures don't contain their shadow, so that games can draw it separately.
 */
export function shadow(c: Context, joints: Skeleton, x: number, y: number, px: number, strength = 0.3): void {
  const k = px / TALL;
  const oval = (cx: number, cy: number, rx: number, ry: number, alpha: number) => {
    c.save();
    c.translate(cx, cy);
    c.scale(1, ry / rx);
    const fade = c.createRadialGradient(0, 0, 0, 0, 0, rx);
    fade.addColorStop(0, `rgba(10,30,20,${alpha})`);
    fade.addColorStop(0.55, `rgba(10,30,20,${alpha * 0.6})`);
    fade.addColorStop(1, 'rgba(10,30,20,0)');
    c.fillStyle = fade;
    c.beginPath();
    c.arc(0, 0, rx, 0, TAU);
    c.fill();
    c.restore();
  };
  // Only body parts near the ground widen the shadow: it is long under a lying body and small under a leaping one.
  const ends = [joints.head.o, joints.hips.o, joints.L.ankle.o, joints.R.ankle.o].filter((p) => p[1] < 60);
  const low = joints.hips.o[0] - 30;
  const left = Math.min(low, ...ends.map((p) => p[0] - 14));
  const right = Math.max(low + 60, ...ends.map((p) => p[0] + 14));
  const lying = joints.hips.o[1] < 40 ? 1.5 : 1;
  oval(x + ((left + right) / 2 + 6) * k, y, ((right - left) / 2 + 14) * k, 8 * k, strength * lying);
  for (const [name] of SIDES) {
    const height = soleHeight(joints[name]);
    const [fx, , fz] = point(joints[name].ankle, 0, -6, 4);
    if (height < 16) oval(x + (fx + 2) * k, y - fz * 0.14 * k, 20 * k, 5 * k, strength * 1.5 * (1 - height / 16));
  }
}
