import { type Face, outlineFont } from '../base/fonts.ts';
import { lerp } from '../base/maths.ts';
import { newPath, type Path, type Point } from './path.ts';

/**
 * Bends a line of letters: converts each point to its new position. The baseline is y = 0, and capitals reach up to
 * −0.71 × size.
 */
export type Warp = (x: number, y: number) => Point;

/** Moves, turns and scales a single letter. The middle of its lower edge is the fixed point. */
export interface Letter {
  x?: number;
  y?: number;
  turn?: number;
  scale?: number;
  scaleX?: number;
  scaleY?: number;
}

export interface TextOptions {
  size?: number;
  font?: Face;
  /** Extra space between letters. */
  track?: number;
  /** Makes the function that bends a text, from the width of the straight text and the height of its capitals. */
  warp?: ((width: number, height: number) => Warp) | undefined;
  place?: ((index: number, letter: string) => Letter | undefined) | undefined;
}

/** One shape per letter, and the width of the line. */
export interface Glyphs {
  shapes: Path[];
  width: number;
}

export const CAPITALS = 0.71;

export function glyphs(text: string, o: TextOptions = {}): Glyphs {
  const { size = 100, font: face = 'Lilita One', track = 0, place } = o;
  const font = outlineFont(face);
  const scale = size / font.unitsPerEm;
  const letters = [...text].map((letter) => font.charToGlyph(letter));
  const starts: number[] = [];
  let pen = 0;
  letters.forEach((glyph, i) => {
    if (i) pen += font.getKerningValue(letters[i - 1], glyph) * scale;
    starts.push(pen);
    pen += (glyph.advanceWidth ?? 0) * scale + track;
  });
  const width = pen - track;
  const warp = o.warp?.(width, size * CAPITALS);
  const shapes = letters.map((glyph, i) => {
    const half = ((glyph.advanceWidth ?? 0) * scale) / 2;
    const own = place?.(i, text[i]);
    // Fonts store outlines in their own units, and their y axis points up.
    const put = (x: number, y: number): Point => {
      [x, y] = [x * scale, -y * scale];
      if (own) [x, y] = placed(own, x - half, y, half);
      return warp ? warp(starts[i] + x, y) : [starts[i] + x, y];
    };
    return outline((glyph.path as OutlinePath).commands, put, !!warp);
  });
  return { shapes, width };
}

function placed(letter: Letter, x: number, y: number, half: number): Point {
  const { scale = 1, scaleX = 1, scaleY = 1, turn = 0 } = letter;
  const c = Math.cos(turn);
  const s = Math.sin(turn);
  x *= scale * scaleX;
  y *= scale * scaleY;
  return [half + c * x - s * y + (letter.x ?? 0), s * x + c * y + (letter.y ?? 0)];
}

type OutlinePath = ReturnType<ReturnType<typeof outlineFont>['getPath']>;
type Command = OutlinePath['commands'][number];

/** Number of short straight pieces that replace each line or curve of a bent letter. So straight lines bend, too. */
const PIECES = 8;

function outline(commands: readonly Command[], put: (x: number, y: number) => Point, bent: boolean): Path {
  const path = newPath();
  let [x, y, startX, startY] = [0, 0, 0, 0];
  const pieces = (curve: (t: number, u: number) => Point) => {
    for (let i = 1; i <= PIECES; i++) path.lineTo(...put(...curve(i / PIECES, 1 - i / PIECES)));
  };
  const straight = (toX: number, toY: number) => {
    const [fromX, fromY] = [x, y];
    // A line of length 0 would leave a gap in the corner.
    if (fromX === toX && fromY === toY) return;
    if (bent) pieces((t) => [lerp(fromX, toX, t), lerp(fromY, toY, t)]);
    else path.lineTo(...put(toX, toY));
  };
  for (const c of commands) {
    if (c.type === 'Z') {
      if (bent) straight(startX, startY);
      path.closePath();
      [x, y] = [startX, startY];
      continue;
    }
    const [fromX, fromY] = [x, y];
    if (c.type === 'M') {
      path.moveTo(...put(c.x, c.y));
      [startX, startY] = [c.x, c.y];
    } else if (c.type === 'L') straight(c.x, c.y);
    else if (c.type === 'Q') {
      if (bent)
        pieces((t, u) => [
          u * u * fromX + 2 * u * t * c.x1 + t * t * c.x,
          u * u * fromY + 2 * u * t * c.y1 + t * t * c.y,
        ]);
      else path.quadraticCurveTo(...put(c.x1, c.y1), ...put(c.x, c.y));
    } else if (bent)
      pieces((t, u) => [
        u * u * u * fromX + 3 * u * u * t * c.x1 + 3 * u * t * t * c.x2 + t * t * t * c.x,
        u * u * u * fromY + 3 * u * u * t * c.y1 + 3 * u * t * t * c.y2 + t * t * t * c.y,
      ]);
    else path.bezierCurveTo(...put(c.x1, c.y1), ...put(c.x2, c.y2), ...put(c.x, c.y));
    [x, y] = [c.x, c.y];
  }
  return path;
}

// Ways to bend a line of letters.

/** Letters in the middle are larger, like a shout. `rise`: how much lower the ends of the line are than the middle. */
export const bulge =
  (growth: number, rise = 0) =>
  (width: number, height: number): Warp =>
  (x, y) => {
    const u = (x / width - 0.5) * 2;
    return [x, (y + height / 2) * (1 + growth * (1 - u * u)) - height / 2 + rise * u * u];
  };

/** The letters stand on an arc of this radius and turn with it, which looks cheerful. */
export const fan =
  (radius: number) =>
  (width: number): Warp =>
  (x, y) => {
    const angle = (x - width / 2) / radius;
    return [width / 2 + (radius - y) * Math.sin(angle), radius - (radius - y) * Math.cos(angle)];
  };

/** The letters lean forward, which looks fast. */
export const slant = (by: number) => (): Warp => (x, y) => [x - by * y, y];

/** The line of letters rises to the right. */
export const climb = (by: number) => (): Warp => (x, y) => [x, y - by * x];
