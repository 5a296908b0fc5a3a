import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import type { AtlasFrame, Draw } from '../../../../art/recipe.ts';
import { type WordLook, wordPicture } from '../../../../art/ui/index.ts';
import { gleam } from './gleam.ts';

const W = 1120;
const H = 300;
/** The space for a word: the part of the canvas that a phone shows, minus a small margin. */
const ROOM = { w: 750, h: 206 };
/** A wave that runs through the letters: its frames, its height and its width. */
const WAVE = 10;
const HOP = 28;
const WIDE = 90;

function waving(word: Canvas, part: number): Canvas {
  const [canvas, g] = newCanvas(W, H);
  const [left, top] = [(W - word.width) / 2, (H - word.height) / 2];
  // The wave starts before the first letter and ends behind the last one.
  const front = part * (word.width + 4 * WIDE) - 2 * WIDE;
  const step = 2;
  for (let x = 0; x < word.width; x += step) {
    const hop = part ? HOP * Math.exp(-(((x - front) / WIDE) ** 2)) : 0;
    g.drawImage(word, x, 0, step, word.height, left + x, top - hop, step, word.height);
  }
  return part ? gleam(canvas, left + front, WIDE) : canvas;
}

/** The frames of a word: first the word at rest, then the wave. */
export function messageFrames(name: string, text: string, look: WordLook): Record<string, AtlasFrame> {
  const drawWord = wordPicture(text, ROOM.w, ROOM.h, { ...look, shadow: 0 });
  let word: Promise<Canvas> | undefined;
  const frames = Array.from({ length: WAVE }, (_, i) => {
    const draw: Draw = async () => {
      word ??= Promise.resolve(drawWord());
      return waving(await word, i / WAVE);
    };
    return [`${name}_${i}`, { w: W, h: H, draw }] as const;
  });
  return Object.fromEntries(frames);
}
