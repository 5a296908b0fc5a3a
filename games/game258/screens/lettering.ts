import { Text } from 'pixi.js';
import type { CTextButton } from '../../../kits/class-per-file-studio/widgets/CTextButton.ts';

const INK = '#191919';

/** Words on a panel's ivory board. */
export const boardLettering = (size: number) => ({ size, colour: INK });

/** Before the stadium, where it is dark. */
export const titleLettering = (size: number) => ({
  size,
  colour: INK,
  outline: { colour: '#fff6dc', width: size / 5 },
});

/** The same on the dark board of a result, where the goals shine. */
export const resultLettering = (size: number) => ({ size, colour: '#fff3d6' });
export const resultNumber = (size: number) => ({
  size,
  colour: '#ffd23c',
  outline: { colour: '#1a1d42', width: size / 8 },
});

/** A rim for the words of a button. */
export function embolden(button: CTextButton, width: number, color: string): void {
  for (const part of button.getButtonImage().parent!.children)
    if (part instanceof Text) part.style.stroke = { color, width, join: 'round' };
}
