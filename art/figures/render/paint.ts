import { type Canvas, newCanvas } from '../../base/canvas.ts';
import { smooth, unit3, type Vec3 } from '../../base/maths.ts';
import type { Texture } from '../body/face.ts';
import type { Who } from '../who.ts';
import { type Dye, dyes, GLINT } from './dyes.ts';
import { Material, type MaterialId } from './materials.ts';
import { outline } from './outline.ts';
import { LIGHT } from './soft-light.ts';
import type { Surface } from './surface.ts';

export interface Brush {
  /** The surface has `fine` × `fine` pixels for each pixel of the picture. */
  fine: number;
  /** Widths of the outlines, in pixels of the picture. */
  line?: number;
  innerLine?: number;
  /** Difference in depth from which an inner line is drawn, in units. */
  step?: number;
  face?: Texture;
  number?: Texture;
  /** Width of the number on the chest. 1 is half the chest's width. */
  chestNumber?: number;
  /** Replaces the person's own colours and shine for these materials. */
  dyes?: { [material in MaterialId]?: Dye };
  /** Values above 1 make the irises smaller, so that small eyes still show some white. */
  iris?: number;
  /** Only pixels for which this returns true are painted. For layers that a game colours itself. */
  keep?: (material: MaterialId | 0, u: number, v: number, w: number) => boolean;
}

/** Paints a surface in the colours of a person and a kit. */
export function paint(surface: Surface, who: Who, brush: Brush): Canvas {
  const { width, height, material, u, v, w } = surface;
  const pixels = new Float32Array(width * height * 4);
  const all = { ...dyes(who), ...brush.dyes };
  for (let i = 0; i < material.length; i++) {
    const what = material[i] as MaterialId | 0;
    if (!what) continue;
    const dye = all[what];
    let colour = dye.colour(u[i]!, v[i]!, what === Material.eye ? (brush.iris ?? 1) : w[i]!);
    let painted = 0;
    if (brush.face && what === Material.skin && w[i]! > 0) {
      const at = texel(brush.face, u[i]! / 2 + 0.5, 0.5 - v[i]! / 2);
      painted = at < 0 ? 0 : brush.face.data[at + 3]! / 255;
      colour = over(colour, brush.face, at);
    }
    if (brush.number && what === Material.shirt && (w[i]! < 0 || who.chestNumber !== false))
      colour = over(colour, brush.number, numberTexel(brush.number, u[i]!, v[i]!, w[i]! < 0, brush.chestNumber));
    light(pixels, i, colour, dye, what, surface, painted > 0.9);
  }
  const { line = 1, innerLine = 0.7, step = 5, fine } = brush;
  if (line > 0) outline(surface, pixels, line * fine, innerLine * fine, step);
  if (brush.keep)
    for (let i = 0; i < material.length; i++)
      if (!brush.keep(material[i] as MaterialId | 0, u[i]!, v[i]!, w[i]!)) pixels[i * 4 + 3] = 0;
  return shrink(pixels, width, height, fine);
}

function texel({ size }: Texture, x: number, y: number): number {
  if (x < 0 || y < 0 || x >= 1 || y >= 1) return -1;
  return (Math.floor(y * size) * size + Math.floor(x * size)) * 4;
}

/** The number is large on the back and small on the chest. */
function numberTexel(number: Texture, u: number, v: number, back: boolean, chest = 0.42): number {
  const size = back ? 1.05 : chest;
  return texel(number, (back ? -u : u) / size + 0.5, 0.5 - (v - (back ? 0.56 : 0.6)) / (size * 0.78));
}

function over(c: Vec3, { data }: Texture, at: number): Vec3 {
  if (at < 0 || !data[at + 3]) return c;
  const share = data[at + 3]! / 255;
  const mix = (a: number, b: number) => a + (b / 255 - a) * share;
  return [mix(c[0], data[at]!), mix(c[1], data[at + 1]!), mix(c[2], data[at + 2]!)];
}

const HALF_WAY = unit3([LIGHT[0], LIGHT[1], LIGHT[2] + 1]);
const GROUND_LIGHT: Vec3 = [0.42, 0.62, 0.25];

/** Lights a pixel. In the shade, colours get cooler and richer, but not grey. */
function light(
  out: Float32Array,
  i: number,
  colour: Vec3,
  dye: Dye,
  what: MaterialId,
  surface: Surface,
  painted: boolean,
): void {
  const o = i * 4;
  out[o + 3] = 1;
  if (colour === GLINT) {
    out[o] = out[o + 1] = out[o + 2] = 1;
    return;
  }
  const skin = what === Material.skin;
  const nx = surface.nx[i]!;
  const ny = surface.ny[i]!;
  const nz = surface.nz[i]!;
  const sun = surface.lit[i]!;
  const open = surface.open[i]!;
  const towards = nx * LIGHT[0] + ny * LIGHT[1] + nz * LIGHT[2];

  let lit = smooth(-0.12, 0.42, towards) * (0.25 + 0.75 * smooth(0, 0.8, sun));
  lit = 0.82 * lit + 0.18 * (towards * 0.5 + 0.5);
  if (painted) lit = 0.55 + 0.45 * lit;
  const yellow = dye.warms ? Math.max(0, Math.min(colour[0], colour[1]) - colour[2]) : 0;
  const warm = yellow > 0.05 ? yellow : 0;
  const crease = what === Material.eye ? 0.72 + 0.28 * open : 0.45 + 0.55 * open ** 0.9;
  const sky = Math.max(0, ny) * (skin ? 0.05 : 0.1);
  const ground = skin ? 0 : Math.max(0, -ny) * 0.16 * (1 - lit);
  const bright = smooth(0.55, 1, towards) * 0.1 * sun;
  const mirror = Math.max(0, nx * HALF_WAY[0] + ny * HALF_WAY[1] + nz * HALF_WAY[2]);
  const gloss = painted ? 0.05 : dye.gloss;
  const shine = gloss * (mirror ** 26 * 0.55 + smooth(0.955, 0.985, mirror) * 0.25) * smooth(0.1, 0.6, sun);
  // A bluish light along the right edge.
  const rim = (1 - Math.max(0, nz)) ** 3 * 0.5 * Math.max(0, nx * 0.8 + ny * 0.35 + 0.1) * open;

  for (let k = 0; k < 3; k++) {
    const c = colour[k]!;
    const shade = dye.shade[k]! + (WARM_SHADE[k]! - dye.shade[k]!) * warm;
    let value = c * (shade + (FULL_LIGHT[k]! - shade) * lit);
    value *= crease * (CREASE[k]! + (1 - CREASE[k]!) * crease);
    value += sky * (SKY[k]! + c * 0.3) + ground * GROUND_LIGHT[k]! * c;
    value += (BRIGHT[k]! - value) * bright * (k < 2 ? 1 : skin ? 0.35 : 0.8);
    value += shine + rim * (RIM[k]! + c * 0.4);
    out[o + k] = Math.min(value, 1);
  }
}
const WARM_SHADE = [0.88, 0.6, 0.45];
const FULL_LIGHT = [1.04, 1.03, 1];
const CREASE = [0.9, 0.86, 0.92];
const SKY = [0.25, 0.28, 0.34];
const BRIGHT = [1, 0.98, 0.86];
const RIM = [0.35, 0.45, 0.6];

/** Averages `fine` × `fine` pixels into one. */
function shrink(pixels: Float32Array, width: number, height: number, fine: number): Canvas {
  const w = Math.floor(width / fine);
  const h = Math.floor(height / fine);
  const [canvas, context] = newCanvas(w, h);
  const image = context.createImageData(w, h);
  for (let y = 0; y < h; y++)
    for (let x = 0; x < w; x++) {
      let r = 0;
      let g = 0;
      let b = 0;
      let a = 0;
      for (let j = 0; j < fine; j++)
        for (let i = 0; i < fine; i++) {
          const o = ((y * fine + j) * width + x * fine + i) * 4;
          const alpha = pixels[o + 3]!;
          r += pixels[o]! * alpha;
          g += pixels[o + 1]! * alpha;
          b += pixels[o + 2]! * alpha;
          a += alpha;
        }
      if (a) image.data.set([(r / a) * 255, (g / a) * 255, (b / a) * 255, (a / (fine * fine)) * 255], (y * w + x) * 4);
    }
  context.putImageData(image, 0, 0);
  return canvas;
}
