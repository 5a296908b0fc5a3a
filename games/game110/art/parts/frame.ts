import type { AtlasFrame } from '../../../../art/recipe.ts';
import {
  type ButtonLook,
  buttonPicture,
  drawing,
  type Paper,
  type WordLook,
  wordPicture,
} from '../../../../art/ui/index.ts';
import { FINE } from '../../levels/fine.ts';

export function frame(
  w: number,
  h: number,
  draw: (w: number, h: number) => AtlasFrame['draw'],
  fine = FINE,
): AtlasFrame {
  const [width, height] = [Math.round(w * fine), Math.round(h * fine)];
  return { w: width, h: height, draw: draw(width, height) };
}

export const drawn = (w: number, h: number, paint: (paper: Paper) => void, fine = FINE): AtlasFrame =>
  frame(w, h, (width, height) => drawing(width, height, paint, fine), fine);
export const button = (w: number, h: number, look: ButtonLook): AtlasFrame =>
  frame(w, h, (width, height) => buttonPicture(width, height, look));
export const message = (text: string, w: number, h: number, look: WordLook): AtlasFrame =>
  frame(w, h, (width, height) => wordPicture(text, width, height, look));
