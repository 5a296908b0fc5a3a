import { CAreYouSurePanel as Panel } from '../../../kits/class-per-file-studio/panels/CAreYouSurePanel.ts';
import { texts } from '../texts.ts';
import { lettering } from './lettering.ts';

/** Asks whether to leave the game and return to the menu. */
export class CAreYouSurePanel extends Panel {
  constructor() {
    super({
      panel: 'small_panel',
      images: { yes: 'but_yes', no: 'but_no' },
      text: texts.TEXT_ARE_SURE,
      style: lettering(44),
      textY: -64,
      buttons: { x: 100, y: 50 },
    });
  }
}
