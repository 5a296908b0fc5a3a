import type { Container } from 'pixi.js';
import { CMsgBox as Box } from '../../../kits/class-per-file-studio/panels/CMsgBox.ts';
import { settings } from '../globals.ts';

const MIDDLE = { x: settings.CANVAS_WIDTH / 2, y: settings.CANVAS_HEIGHT / 2 };

/** A message that the player has to close. */
export class CMsgBox extends Box {
  constructor(text: string, parent: Container) {
    super(text, parent, {
      shade: 0.7,
      panel: 'msg_box',
      text: { box: [MIDDLE.x - 350, MIDDLE.y - 240, 700, 400], size: 80 },
      button: { image: 'but_yes_big', x: MIDDLE.x, y: 880 },
    });
  }
}
