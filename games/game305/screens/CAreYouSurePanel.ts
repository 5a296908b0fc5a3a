import { CAreYouSurePanel as Panel } from '../../../kits/class-per-file-studio/panels/CAreYouSurePanel.ts';
import { texts } from '../texts.ts';
import { boardLettering } from './lettering.ts';

/** Asks whether the player wants to leave the game for the menu. */
export class CAreYouSurePanel extends Panel {
  constructor() {
    super({
      text: texts.TEXT_ARE_SURE,
      style: { ...boardLettering(36), wrap: 500 },
      textY: -130,
      buttons: { x: 190, y: 80 },
    });
  }
}
