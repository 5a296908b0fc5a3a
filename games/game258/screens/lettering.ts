import { Text } from 'pixi.js';
import type { CTextButton } from '../../../kits/class-per-file-studio/widgets/CTextButton.ts';

const INK = '#191919';

/** Text on a light panel. */
export const boardLettering = (size: number) => ({ size, colour: INK });

/** Text in front of the dark stadium. */
export const titleLettering = (size: number) => ({
  size,
  colour: INK,
  outline: { colour: '#fff6dc', width: size / 5 },
});

/** Text and numbers on the dark result panel. */
export const resultLettering = (size: number) => ({ size, colour: '#fff3d6' });
export const resultNumber = (size: number) => ({
  size,
  colour: '#ffd23c',
  outline: { colour: '#1a1d42', width: size / 8 },
});

/** Adds an outline to the words of a button. */
export function embolden(button: CTextButton, width: number, color: string): void {
  for (const part of button.getButtonImage().parent!.children)
    if (part instanceof Text) part.style.stroke = { color, width, join: 'round' };
}
