import { type Face, useFonts } from '../base/fonts.ts';
import type { Draw } from '../recipe.ts';
import { type LetterLook, letters } from './letter.ts';
import { INK, SIGN } from './palette.ts';
import { fitted, type Paper } from './paper.ts';
import { MATERIAL } from './relief.ts';
import { bulge, CAPITALS, fan, type Glyphs, glyphs, type TextOptions } from './text.ts';

export interface WordLook extends LetterLook, TextOptions {
  /** The part of the word that is at x. */
  align?: 'left' | 'center' | 'right';
}

const startOf = (x: number, width: number, align: WordLook['align']) =>
  align === 'left' ? x : align === 'right' ? x - width : x - width / 2;

/**
 * A word in large letters, for titles and messages. Its baseline is at y. Returns the letters, so that the caller can
 * draw a thing in place of one.
 */
export function word(paper: Paper, text: string, x: number, y: number, o: WordLook = {}): Glyphs {
  paper.checkLetters(text, o.size ?? 100);
  const line = glyphs(text, { track: 2, ...o });
  letters(paper, line.shapes, startOf(x, line.width, o.align), y, {
    keyWidth: 3,
    inkWidth: 4.6,
    depth: [0, 9],
    ...o,
  });
  return line;
}

/** A short raised text with its middle at x, y, for numbers and names on plates. Returns its width. */
export function label(paper: Paper, text: string, x: number, y: number, o: WordLook & { size: number }): number {
  const { size, ink = INK } = o;
  paper.checkLetters(text, size);
  const line = glyphs(text, { track: size * 0.02, ...o });
  letters(paper, line.shapes, startOf(x, line.width, o.align), y + (size * CAPITALS) / 2, {
    face: SIGN,
    body: [ink, ink],
    depth: [0, size * 0.05],
    inkWidth: size * 0.085,
    edge: size * 0.05,
    shadow: 0,
    material: MATERIAL.ivory,
    dim: [0.8, 0.66, 0.7],
    ...o,
  });
  return line.width;
}

/** Like `label`, but for a dark background: a light outline makes the text readable. */
export const labelOnDark: typeof label = (paper, text, x, y, o) =>
  label(paper, text, x, y, {
    face: ['#FFD23C', '#FF9F1E', '#F0641A'],
    body: ['#B4500F', '#7A2E10'],
    key: SIGN[1]!,
    keyWidth: o.size * 0.045,
    inkWidth: o.size * 0.07,
    track: o.size * 0.06,
    ...o,
  });

export interface PrintLook {
  align?: 'left' | 'center' | 'right';
  font?: Face;
}

/** Flat text with its baseline at y, for captions and lists on a board. */
export function print(
  paper: Paper,
  text: string,
  x: number,
  y: number,
  size: number,
  colour = '#3A2F63',
  o: PrintLook = {},
): void {
  useFonts();
  paper.checkLetters(text, size);
  const context = paper.at();
  context.font = `${size}px "${o.font ?? 'Lilita One'}"`;
  context.textAlign = o.align ?? 'center';
  context.fillStyle = colour;
  context.fillText(text, x, y);
}

/** Styles of lettering for messages. Choose one whose colours differ from the background. */
export const MESSAGE = {
  gold: { warp: bulge(0.24, -4), edge: 6, keyWidth: 3.4, inkWidth: 5 },
  ice: {
    warp: fan(470),
    edge: 4.6,
    face: ['#F4FFFF', '#74E0FF', '#1F9BF0'],
    body: ['#6A3CC9', '#34207E'],
  },
  win: {
    warp: fan(560),
    edge: 5,
    face: ['#FFFDE0', '#FFD23F', '#F78F1E'],
    body: ['#2A57C8', '#1B2570'],
  },
  loss: {
    track: 3,
    edge: 4.6,
    face: ['#FFD9C2', '#F4604A', '#C22A48'],
    body: ['#6E1640', '#3A0F3A'],
  },
} satisfies Record<string, WordLook>;

/** A word as a picture of w × h pixels, as large as the picture allows. */
export function wordPicture(text: string, w: number, h: number, look: WordLook = MESSAGE.gold): Draw {
  const { size = 90 } = look;
  const half = text.length * size * 0.45 + 60;
  const paint = (paper: Paper) => {
    word(paper, text, 0, 0, { ...look, size });
  };
  return fitted(w, h, paint, [-half, -size * 2, half, size * 1.6]);
}

/** The look of a large golden number, for `label`. */
export const GOLD_NUMBER = {
  face: ['#FFFBD0', '#FFD23C', '#FF9F1E'],
  ink: '#15173A',
  body: ['#B4500F', '#7A2E10'],
  depth: [0, 2.6],
  inkWidth: 2.4,
} satisfies LetterLook;
