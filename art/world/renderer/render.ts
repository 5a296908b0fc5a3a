import type { Canvas } from '../../base/canvas.ts';
import { toByte } from '../../base/colour.ts';
import { clamp, smooth, type Vec3 } from '../../base/maths.ts';
import { type Light, turnLight } from '../light.ts';
import { shade, tone } from '../shade.ts';
import { newSurface, type Surface } from '../surface.ts';
import type { Camera } from './camera.ts';
import type { Model } from './model.ts';
import { fromSamples } from './samples.ts';
import { dealSky, reached, type ShadowMap, type SkyShare, skyShadows, sunShadows } from './shadows.ts';
import { findVisible, type Visible } from './visible.ts';

export interface RenderOptions {
  /** Samples per pixel in each direction. */
  fine?: number;
  /** Radians by which the light is turned about the vertical axis, so that it moves with the camera. */
  turn?: number;
  skyMaps?: number;
  skySize?: number;
  sunMaps?: number;
  sunSize?: number;
  /** Strength of a bright edge along the top of forms. */
  rim?: number;
  /** Whether to draw parts that are invisible except for the shadows on them (default true). */
  ground?: boolean;
  /** Changes the final colours, like the colour grading of a film. */
  grade?: (s: Surface, colour: Vec3) => void;
}

export interface Rendered {
  canvas: Canvas;
  /** For each pixel: 1 if it shows the background or nothing, otherwise 0. */
  far: Uint8Array;
}

/** Fills in all facts about the surface at a sample, before its material paints it. */
function readSurface(s: Surface, model: Model, camera: Camera, seen: Visible, x: number, y: number): void {
  const k = y * seen.w + x;
  const t = seen.triangle[k]!;
  const o = t * 9;
  const { shares } = seen;
  const distance = 1 / seen.nearness[k]!;
  const px = x + 0.5;
  const py = y + 0.5;
  const a = (shares[o]! * px + shares[o + 1]! * py + shares[o + 2]!) * distance;
  const b = (shares[o + 3]! * px + shares[o + 4]! * py + shares[o + 5]!) * distance;
  const c = 1 - a - b;
  const { points, local, normals, uv, corners } = model;
  const i0 = corners[t * 3]!;
  const i1 = corners[t * 3 + 1]!;
  const i2 = corners[t * 3 + 2]!;
  for (let j = 0; j < 3; j++) {
    s.place[j] = points[i0 * 3 + j]! * a + points[i1 * 3 + j]! * b + points[i2 * 3 + j]! * c;
    s.local[j] = local[i0 * 3 + j]! * a + local[i1 * 3 + j]! * b + local[i2 * 3 + j]! * c;
    s.normal[j] = normals[i0 * 3 + j]! * a + normals[i1 * 3 + j]! * b + normals[i2 * 3 + j]! * c;
    s.view[j] = camera.eye[j]! - s.place[j]!;
    s.glow[j] = 0;
  }
  s.u = uv[i0 * 2]! * a + uv[i1 * 2]! * b + uv[i2 * 2]! * c;
  s.v = uv[i0 * 2 + 1]! * a + uv[i1 * 2 + 1]! * b + uv[i2 * 2 + 1]! * c;
  const n = s.normal;
  const v = s.view;
  let q = 1 / Math.sqrt(v[0] * v[0] + v[1] * v[1] + v[2] * v[2]);
  v[0] *= q;
  v[1] *= q;
  v[2] *= q;
  q = 1 / Math.sqrt(n[0] * n[0] + n[1] * n[1] + n[2] * n[2]);
  const m = model.materials[model.materialOf[t]!]!;
  if (m.twoSided && n[0] * v[0] + n[1] * v[1] + n[2] * v[2] < 0) q = -q;
  n[0] *= q;
  n[1] *= q;
  n[2] *= q;
  s.colour[0] = m.colour[0];
  s.colour[1] = m.colour[1];
  s.colour[2] = m.colour[2];
  s.rough = m.rough ?? 0.45;
  s.mirror = m.mirror ?? 0.04;
  s.rimMirror = m.rimMirror ?? 1;
  s.metal = m.metal ?? 0;
  s.opaque = m.opaque ?? 1;
}

/** Light that arrives at a surface. */
interface Arriving {
  sun: number;
  sky: Vec3;
  /**
   * Share of the sky that is visible from the surface, and the blue light that would arrive if all of it were visible.
   */
  open: number;
  all: number;
}

/** Adds up the light from the sun maps and sky maps that belong to one sample of a pixel. */
function gather(
  out: Arriving,
  s: Surface,
  normal: Vec3,
  wrap: number,
  sun: ShadowMap[],
  sample: number,
  samples: number,
  sky: SkyShare,
  below: Vec3,
): void {
  const n = s.normal;
  const [x, y, z] = s.place;
  const sunSlack = 1.6 / sun[0]!.scale;
  const skySlack = 1.8 / sky.maps[0]!.scale;
  // Test a point slightly above the surface, along its true normal. Otherwise the surface would shade itself.
  let lift = sunSlack * 1.2;
  let light = 0;
  let used = 0;
  for (let i = sample % sun.length; i < sun.length; i += samples) {
    const map = sun[i]!;
    used++;
    let e = n[0] * map.from[0] + n[1] * map.from[1] + n[2] * map.from[2];
    if (wrap) e = (e + wrap) / (1 + wrap);
    if (e > 0 && reached(map, x + normal[0] * lift, y + normal[1] * lift, z + normal[2] * lift, sunSlack)) light += e;
  }
  out.sun = light / used;
  lift = skySlack;
  const { maps, colours } = sky;
  let open = 0;
  let red = 0;
  let green = 0;
  let blue = 0;
  let all = 0;
  for (let i = 0; i < maps.length; i++) {
    const map = maps[i]!;
    const colour = colours[i]!;
    const w = n[0] * map.from[0] + n[1] * map.from[1] + n[2] * map.from[2];
    if (w > 0) all += w * colour[2];
    if (!reached(map, x + normal[0] * lift, y + normal[1] * lift, z + normal[2] * lift, skySlack)) continue;
    open++;
    if (w <= 0) continue;
    red += colour[0] * w;
    green += colour[1] * w;
    blue += colour[2] * w;
  }
  const share = 2 / maps.length;
  out.open = open / maps.length;
  out.all = all * share;
  const under = (0.5 - 0.5 * n[1]) * (0.25 + 0.75 * out.open);
  out.sky[0] = red * share + below[0] * under;
  out.sky[1] = green * share + below[1] * under;
  out.sky[2] = blue * share + below[2] * under;
}

/** Adds a bright edge where a surface faces upwards and away from the viewer. */
function addRim(s: Surface, light: Light, strength: number, open: number, colour: Vec3): void {
  const n = s.normal;
  const v = s.view;
  const edge = 1 - Math.max(0, n[0] * v[0] + n[1] * v[1] + n[2] * v[2]);
  const w = smooth(0.55, 1, edge) * strength * clamp(0.35 + n[1]) * open;
  for (let k = 0; k < 3; k++) colour[k]! += w * (light.horizon[k]! * 0.6 + s.colour[k]! * 0.5);
}

/** Opacity of the shadow on a surface that is otherwise invisible. */
function shadowCover(light: Light, arriving: Arriving, sunHeight: number): number {
  const full = sunHeight * light.sun.colour[1] + arriving.all;
  const here = arriving.sun * light.sun.colour[1] + arriving.sky[2];
  return clamp((1 - here / full - 0.05) * 1.06);
}
const SHADOW: Vec3 = [0.012, 0.02, 0.07];
/** Pixels over which shadows fade out towards the picture's edge, so that the edge never cuts them off. */
const SHADOW_MARGIN = 14;

export function render(model: Model, camera: Camera, light: Light, options: RenderOptions = {}): Rendered {
  const { fine = 4, turn = 0, skyMaps = 96, skySize = 256, rim = 0, ground = true, grade } = options;
  const samples = fine * fine;
  const turned = turnLight(light, turn);
  const sky = dealSky(skyShadows(model, skyMaps, skySize), light, samples);
  const sun = sunShadows(model, turned, options.sunMaps ?? samples, options.sunSize ?? (camera.w > 200 ? 768 : 512));
  const seen = findVisible(model, camera, fine, ground);
  const { w, h, triangle, nearness } = seen;
  const sum = new Float32Array(camera.w * camera.h * 4);
  const share = 1 / samples;
  const pixelAt = 1 / (camera.zoom * fine);
  const s = newSurface();
  const colour: Vec3 = [0, 0, 0];
  const flat: Vec3 = [0, 0, 0];
  const arriving: Arriving = { sun: 0, sky: [0, 0, 0], open: 1, all: 0 };
  for (let y = 0; y < h; y++)
    for (let x = 0; x < w; x++) {
      const k = y * w + x;
      const t = triangle[k]!;
      if (t < 0) continue;
      const material = model.materials[model.materialOf[t]!]!;
      readSurface(s, model, camera, seen, x, y);
      flat[0] = s.normal[0];
      flat[1] = s.normal[1];
      flat[2] = s.normal[2];
      s.pixel = pixelAt / nearness[k]!;
      if (material.paint) material.paint(s);
      const { selfLight } = material;
      if (selfLight) for (let j = 0; j < 3; j++) s.glow[j]! += s.colour[j]! * selfLight;
      const sample = (y % fine) * fine + (x % fine);
      gather(arriving, s, flat, material.wrap ?? 0, sun, sample, samples, sky[sample]!, light.below);
      let cover = s.opaque;
      if (material.shadowOnly) {
        cover = shadowCover(light, arriving, sun[sample % sun.length]!.from[1]) * material.shadowOnly;
        if (material.fade) cover *= material.fade(s);
        cover *= smooth(0, SHADOW_MARGIN, Math.min(x, y, w - x, h - y) / fine);
        colour[0] = SHADOW[0];
        colour[1] = SHADOW[1];
        colour[2] = SHADOW[2];
      } else {
        shade(turned, s, arriving.sun, arriving.sky, arriving.open, colour);
        if (rim && !material.noRim) addRim(s, light, rim, arriving.open, colour);
        if (grade) grade(s, colour);
        tone(colour);
      }
      const o = (((y / fine) | 0) * camera.w + ((x / fine) | 0)) * 4;
      const part = cover * share;
      sum[o]! += toByte(colour[0]) * part;
      sum[o + 1]! += toByte(colour[1]) * part;
      sum[o + 2]! += toByte(colour[2]) * part;
      sum[o + 3]! += part;
    }
  return { canvas: fromSamples(sum, camera.w, camera.h), far: findFar(model, seen, fine) };
}

function findFar(model: Model, seen: Visible, fine: number): Uint8Array {
  const w = seen.w / fine;
  const h = seen.h / fine;
  const far = new Uint8Array(w * h);
  const half = fine >> 1;
  for (let y = 0; y < h; y++)
    for (let x = 0; x < w; x++) {
      const t = seen.triangle[(y * fine + half) * seen.w + x * fine + half]!;
      if (t < 0 || model.materials[model.materialOf[t]!]!.far) far[y * w + x] = 1;
    }
  return far;
}
