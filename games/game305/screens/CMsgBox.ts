import type { Container } from 'pixi.js';
import { CMsgBox as Box } from '../../../kits/class-per-file-studio/panels/CMsgBox.ts';
import { settings } from '../globals.ts';
import { boardLettering } from './lettering.ts';

const { CANVAS_WIDTH_HALF, CANVAS_HEIGHT_HALF } = settings;

/** A message that the player has to close. */
export class CMsgBox extends Box {
  constructor(text: string, parent: Container) {
    super(text, parent, {
      shade: 0.5,
      panel: 'msg_box',
      text: { ...boardLettering(26), y: CANVAS_HEIGHT_HALF - 140, baseline: 'middle', wrap: 560 },
      button: { image: 'but_yes', x: CANVAS_WIDTH_HALF, y: 820 },
    });
  }
}
