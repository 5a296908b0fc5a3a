import type { Canvas } from '../base/canvas.ts';
import type { Vec3 } from '../base/maths.ts';
import { body } from './body/body.ts';
import { face } from './body/face.ts';
import type { Pose } from './body/pose.ts';
import { render } from './render/march.ts';
import { paint } from './render/paint.ts';
import type { Mood, Who } from './who.ts';

interface Portrait {
  who: Who;
  mood?: Mood;
  /** Width of the picture in pixels. */
  px?: number;
  yaw?: number;
  pose?: Pose;
  /** Scale of the head. Below 1 there is more room for hair. */
  fit?: number;
  /** Extra height for tall hair above the square picture, as a share of its width. */
  above?: number;
}

const AT_EASE: Pose = {
  armL: { forward: 4, out: 16, elbow: 20 },
  armR: { forward: 4, out: 16, elbow: 20 },
  head: { turn: -6 },
};
const BUILD = { head: 1.5, limb: 1, hand: 1, foot: 1, leg: 1 };

/** Head and shoulders for menus. It is the body of a whole figure, seen from close up. */
export function portrait(o: Portrait): Canvas {
  const { who, mood = {}, px = 150, yaw = 24, pose = AT_EASE, fit = 1, above = 0.3 } = o;
  const fine = 3;
  const scale = (px / 78) * fit;
  const { model, joints } = body(pose, yaw, who, mood, BUILD);
  const [x, y] = joints.head.o;
  const height = Math.round(px * (1 + above));
  const at: Vec3 = [x, y + 1 + (px * above) / 2 / scale, 0];
  const camera = { pitch: -3, at, scale: scale * fine };
  const surface = render(model, px * fine, height * fine, camera, { reach: 8, coarse: fine });
  return paint(surface, who, { fine, line: px / 95, innerLine: px / 170, step: 3, face: face(who, mood) });
}
