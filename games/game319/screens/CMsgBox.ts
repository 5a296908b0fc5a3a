import type { Container } from 'pixi.js';
import { CMsgBox as Box } from '../../../kits/class-per-file-studio/panels/CMsgBox.ts';
import { texts } from '../texts.ts';
import { lettering } from './lettering.ts';

/** Tells the player that the browser can't store anything. */
export class CMsgBox extends Box {
  constructor(_szText: string, oParentContainer: Container) {
    super(texts.TEXT_ERR_LS, oParentContainer, {
      shade: 0.5,
      panel: 'msg_box',
      text: { ...lettering(36), wrap: 760, lineHeight: 42, y: 250 },
      button: { image: 'but_yes', x: 1000, y: 570 },
    });
  }
}
