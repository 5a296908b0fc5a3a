import type { Canvas } from '../../base/canvas.ts';
import { linear, toByte } from '../../base/colour.ts';
import { smooth, type Vec3 } from '../../base/maths.ts';
import { DAY, type Light, openLight } from '../light.ts';
import { dim } from '../paint.ts';
import { chain, type Matrix, turnX, turnY } from '../renderer/matrix.ts';
import { fromSamples } from '../renderer/samples.ts';
import { shade, tone } from '../shade.ts';
import { type BallSkin, newBallSurface, tilt } from './skin.ts';

export interface BallOptions {
  /** Rotation of the ball. `rolled` returns it for a rolling ball. */
  rotation?: Matrix;
  /** Colour of the ground, which reflects light onto the ball from below. */
  floor?: string;
  /** Degrees by which the camera looks down on the ball: 26 from the stands, 90 from straight above. */
  pitch?: number;
  light?: Light;
  /** Samples per pixel in each direction. */
  fine?: number;
}

/** Rotation of a ball that lies still, chosen so that its pattern shows well. */
export const AT_REST = chain(turnX(-0.3), turnY(-0.35));

/**
 * Rotation of a ball that has rolled by an angle. `heading` is 0 towards the viewer, and a quarter turn (π/2) to the
 * right.
 */
export const rolled = (angle: number, heading = 0, from: Matrix = AT_REST): Matrix =>
  chain(turnY(heading), turnX(angle), turnY(-heading), from);

function lightOver(light: Light, floor?: string): Light {
  if (!floor) return light;
  const ground = linear(floor);
  return {
    ...light,
    below: light.below.map((v, k) => ground[k]! * 0.75 + v * 0.25) as Vec3,
    seenBelow: light.seenBelow.map((v, k) => ground[k]! * 0.45 + v * 0.4) as Vec3,
  };
}

/** Draws a ball that fills a square picture from edge to edge. `ballShadow` draws its shadow as a separate picture. */
export function ball(skin: BallSkin, size: number, options: BallOptions = {}): Canvas {
  const { rotation: m = AT_REST, floor, pitch = 26, fine = 4 } = options;
  const light = lightOver(options.light ?? DAY, floor);
  const sun = light.sun.from;
  const r = size / 2;
  const samples = size * fine;
  const share = 1 / (fine * fine);
  const sum = new Float32Array(size * size * 4);
  const detailed = size >= 60;
  const s = newBallSurface(detailed);
  const step = Math.max(0.004, 1 / size);
  const cos = Math.cos((pitch * Math.PI) / 180);
  const sin = Math.sin((pitch * Math.PI) / 180);
  const wrap = skin.wrap ?? 0;
  const sky: Vec3 = [0, 0, 0];
  const out: Vec3 = [0, 0, 0];
  const [m0, m1, m2, , m4, m5, m6, , m8, m9, m10] = m;
  s.pixel = 1 / (r * fine);
  s.view = [0, sin, cos];
  for (let j = 0; j < samples; j++)
    for (let i = 0; i < samples; i++) {
      const x = ((i + 0.5) / fine - r) / r;
      const up = -((j + 0.5) / fine - r) / r;
      const q = x * x + up * up;
      if (q > 1) continue;
      const near = Math.sqrt(1 - q);
      const y = up * cos + near * sin;
      const z = near * cos - up * sin;
      // The inverse of the rotation (its transpose) converts places in the world to places on the skin.
      const lx = m0 * x + m4 * y + m8 * z;
      const ly = m1 * x + m5 * y + m9 * z;
      const lz = m2 * x + m6 * y + m10 * z;
      s.rough = skin.rough;
      s.mirror = skin.mirror;
      s.metal = 0;
      s.rimMirror = 0.8;
      s.pit = 0;
      s.fluff = 1;
      s.glow[0] = s.glow[1] = s.glow[2] = 0;
      s.normal[0] = x;
      s.normal[1] = y;
      s.normal[2] = z;
      tilt(s.normal, skin, m, lx, ly, lz, step, detailed);
      const [nx, ny, nz] = s.normal;
      skin.paint(s, lx, ly, lz);
      const towardsSun = Math.max(0, (nx * sun[0] + ny * sun[1] + nz * sun[2] + wrap) / (1 + wrap));
      const lit = smooth(-0.02 - wrap, 0.16, x * sun[0] + y * sun[1] + z * sun[2]);
      openLight(light, ny, sky);
      const open = 0.35 + 0.65 * smooth(-1, -0.05, y);
      dim(sky, open);
      shade(light, s, towardsSun * lit, sky, open, out);
      if (skin.fluff) {
        const rim = (1 - near) ** 2 * skin.fluff * s.fluff * (0.4 + 0.6 * (0.5 + 0.5 * y));
        for (let k = 0; k < 3; k++) out[k]! += s.colour[k]! * rim;
      }
      if (s.pit) dim(out, 1 - 0.92 * s.pit);
      tone(out);
      const o = (((j / fine) | 0) * size + ((i / fine) | 0)) * 4;
      sum[o]! += toByte(out[0]) * share;
      sum[o + 1]! += toByte(out[1]) * share;
      sum[o + 2]! += toByte(out[2]) * share;
      sum[o + 3]! += share;
    }
  return fromSamples(sum, size, size);
}
