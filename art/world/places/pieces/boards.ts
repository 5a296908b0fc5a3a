import { newCanvas } from '../../../base/canvas.ts';
import { linear } from '../../../base/colour.ts';
import { useFonts } from '../../../base/fonts.ts';
import type { Material } from '../../surface.ts';
import { texture } from '../../texture.ts';

interface Words {
  words: readonly string[];
  /** Colours of the fields behind the words, and of the letters. The first word gets the first colours, and so on. */
  grounds?: readonly string[];
  letters?: readonly string[];
  /** Length of the field for one word, and height of the board, in metres. */
  length: number;
  height: number;
}

const HIGH = 64;
const CAPITALS = 50;

/**
 * Draws words on a band that repeats. Returns a function for the colour at a point: `along` is metres along the band,
 * `down` the share of its height from the top.
 */
export function lettering({
  words,
  grounds = ['#1740b8', '#e4252f', '#ffffff', '#12a05c'],
  letters = ['#ffffff', '#ffffff', '#1740b8', '#ffffff'],
  length,
  height,
}: Words) {
  useFonts();
  const w = Math.floor((HIGH * length) / height);
  const [canvas, g] = newCanvas(w * words.length, HIGH);
  g.textAlign = 'center';
  words.forEach((word, i) => {
    g.fillStyle = grounds[i % grounds.length]!;
    g.fillRect(i * w, 0, w, HIGH);
    g.fillStyle = letters[i % letters.length]!;
    g.font = `${CAPITALS}px "Lilita One"`;
    const fit = Math.min(1, (w * 0.9) / g.measureText(word).width);
    g.font = `${CAPITALS * fit}px "Lilita One"`;
    g.fillText(word, i * w + w / 2, HIGH / 2 + 18 * fit);
  });
  const read = texture(canvas);
  const all = length * words.length;
  return (along: number, down: number, level: number) => read(along / all - Math.floor(along / all), down, level);
}

/** Material for boards that run along the stands. `lit`: strength of the boards' own glow. */
export function boardMaterial(
  words: Words,
  { lit = 0.2, level = 1, shift = 0, back = '#2a3354', dull = 1 } = {},
): Material {
  const at = lettering(words);
  return {
    colour: linear(back),
    mirror: 0.02,
    rough: 0.6,
    twoSided: true,
    paint(s) {
      if (Math.abs(s.normal[1]) > 0.5) return;
      const c = at(s.u + shift, 1 - s.v, level);
      for (let k = 0; k < 3; k++) {
        s.colour[k] = c[k]! * dull;
        s.glow[k] = c[k]! * lit;
      }
    },
  };
}

/** Colours of navy banners, for arenas and the upper tier of stands. */
export const BANNER = { grounds: ['#101c58'], letters: ['#ffd426', '#ffffff', '#58d7ff', '#ffffff'] };
