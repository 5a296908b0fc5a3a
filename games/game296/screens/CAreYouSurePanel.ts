import { CAreYouSurePanel as Panel } from '../../../kits/class-per-file-studio/panels/CAreYouSurePanel.ts';
import { texts } from '../texts.ts';
import { lettering } from './lettering.ts';

/** Asks whether the series is to be left for the menu. */
export class CAreYouSurePanel extends Panel {
  constructor() {
    super({
      panel: 'msg_box_small',
      text: texts.TEXT_ARE_SURE,
      style: lettering(56),
      textY: -88,
      buttons: { x: 120, y: 48 },
    });
  }
}
