import { type Canvas, inkBox, newCanvas } from '../../../base/canvas.ts';
import { dot, sub3, type Vec3 } from '../../../base/maths.ts';
import type { Body } from '../../body/anatomy.ts';
import { bareBones } from '../../body/body.ts';
import type { Build } from '../../body/build.ts';
import { face } from '../../body/face.ts';
import type { Pose } from '../../body/pose.ts';
import type { Skeleton } from '../../body/skeleton.ts';
import { numberTexture } from '../../figure.ts';
import { type Frame, frame, point, turnX } from '../../render/frame.ts';
import { render } from '../../render/march.ts';
import { paint } from '../../render/paint.ts';
import type { Mood, Who } from '../../who.ts';
import type { Limb } from './limbs.ts';

/** Size of a puppet and the camera's view of it. */
export interface Stage {
  build: Build;
  /** Pixels per centimetre of the body. */
  scale: number;
  /** Degrees by which the camera looks down. */
  pitch: number;
}

type Spot = [x: number, y: number];

/** Position of a point of the body on the screen, in pixels, with y down. Nearer points have a greater `depth`. */
export function seen({ scale, pitch }: Stage, p: Vec3): { spot: Spot; depth: number } {
  const view = turnX(frame(), -pitch);
  return { spot: [dot(p, view.x) * scale, -dot(p, view.y) * scale], depth: dot(p, view.z) };
}

export interface CutOut {
  /** The picture, with `DENSITY` pixels for each unit of the frame. */
  picture: Canvas;
  /** Positions of the limb's two ends in the frame, and the factor by which a game enlarges the frame. */
  from: Spot;
  to: Spot;
  scale: number;
}

export interface CutOutPlan {
  limb: Limb;
  /** Size of the frame in the game's units. */
  size: readonly [w: number, h: number];
  pose: Pose;
  yaw: number;
  /** Draws the limb on its side, with its upper end at the left. */
  lying?: boolean;
  /**
   * Radius in centimetres of a circle around the limb's upper end.
   * In this circle the limb has no outline, because it joins another limb there.
   */
  open?: number;
  /** Size in centimetres of the square around the limb's middle that is rendered. */
  room?: number;
  /** Returns a new frame for the bone before the limb is drawn, for example to turn a palm to the front. */
  turned?: (joints: Skeleton) => Frame;
}

/** Pixels per unit of a frame: games enlarge most of these pictures, and phones have sharp screens. */
export const DENSITY = 3;
const FINE = 4;

/** Draws a limb alone, once for each kit. All its pictures have the same shape. */
export function cutOut(stage: Stage, plan: CutOutPlan, whos: readonly Who[], mood: Mood = {}): CutOut[] {
  const { limb, size, pose, yaw, lying = false, open = 0 } = plan;
  const who = whos[0]!;
  const body: Body = bareBones(pose, yaw, who, stage.build);
  if (plan.turned) Object.assign(limb.bone(body.joints, 'R'), plan.turned(body.joints));
  limb.shape(body, who, mood);
  const bone = limb.bone(body.joints, 'R');
  const from = point(bone, ...limb.from);
  const to = point(bone, ...limb.to);

  const { room = 125 } = plan;
  const fine = stage.scale * DENSITY;
  const pixels = Math.ceil(room * fine);
  const at: Vec3 = [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2, (from[2] + to[2]) / 2];
  const surface = render(
    body.model,
    pixels * FINE,
    pixels * FINE,
    { pitch: -stage.pitch, at, scale: fine * FINE },
    { coarse: FINE },
  );
  const place = (p: Vec3): Spot => {
    const { spot } = seen({ ...stage, scale: fine }, sub3(p, at));
    return [spot[0] + pixels / 2, spot[1] + pixels / 2];
  };
  const [start, end] = [place(from), place(to)];
  return whos.map((dressed) => {
    const brush = { fine: FINE, face: face(dressed, mood), iris: 1.14 };
    const number = dressed.number === undefined ? undefined : numberTexture(dressed);
    const line = DENSITY * 1.15;
    const inked = paint(surface, dressed, { ...brush, number, line, innerLine: line * 0.5 });
    if (open) {
      const g = inked.getContext('2d');
      g.globalCompositeOperation = 'destination-out';
      g.beginPath();
      g.arc(...start, open * fine, 0, 7);
      g.fill();
      g.globalCompositeOperation = 'destination-over';
      g.drawImage(paint(surface, dressed, { ...brush, number, line: 0, innerLine: 0 }), 0, 0);
    }
    return framed(inked, size, lying, start, end);
  });
}

/** Scales a drawing so that it just fits into its frame. */
function framed(drawn: Canvas, [w, h]: readonly [number, number], lying: boolean, from: Spot, to: Spot): CutOut {
  const [l, t, r, b] = inkBox(drawn, 11) ?? [0, 0, 1, 1];
  const [wide, high] = lying ? [b - t, r - l] : [r - l, b - t];
  const scale = Math.min((w * DENSITY - 1) / wide, (h * DENSITY - 1) / high);
  const [picture, g] = newCanvas(w * DENSITY, h * DENSITY);
  g.translate(picture.width / 2, picture.height / 2);
  if (lying) g.rotate(-Math.PI / 2);
  g.scale(scale, scale);
  const middle: Spot = [(l + r) / 2, (t + b) / 2];
  g.drawImage(drawn, -middle[0], -middle[1]);
  const put = ([x, y]: Spot): Spot => {
    const [u, v] = [(x - middle[0]) * scale, (y - middle[1]) * scale];
    return [((lying ? v : u) + picture.width / 2) / DENSITY, ((lying ? -u : v) + picture.height / 2) / DENSITY];
  };
  return { picture, from: put(from), to: put(to), scale: 1 / scale };
}
