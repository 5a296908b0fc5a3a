import type { Container } from 'pixi.js';
import { TVWText } from '../../../kits/class-per-file-studio/texts/TVWText.ts';
import { settings } from '../globals.ts';

type Box = readonly [x: number, y: number, w: number, h: number];

/** White capitals, as large as the box allows. */
export const fitText = (parent: Container, text: string, [x, y, w, h]: Box, isMultiLine = true): TVWText =>
  // biome-ignore format: one line for the box, one for its text
  new TVWText(parent, x, y, w, h, 80, 'center', '#fff', settings.PRIMARY_FONT, 1, 0, 0,
    text, true, true, isMultiLine, false);
