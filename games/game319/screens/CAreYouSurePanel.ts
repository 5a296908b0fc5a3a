import { CAreYouSurePanel as Panel } from '../../../kits/class-per-file-studio/panels/CAreYouSurePanel.ts';
import { texts } from '../texts.ts';
import { lettering } from './lettering.ts';

/** Asks whether to leave the match. */
export class CAreYouSurePanel extends Panel {
  constructor() {
    super({
      panel: 'msg_box_small',
      text: texts.TEXT_ARE_SURE,
      style: { ...lettering(56), wrap: 560 },
      textY: -90,
      buttons: { x: 130, y: 62 },
    });
  }
}
