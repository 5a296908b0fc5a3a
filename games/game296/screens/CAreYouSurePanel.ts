import { CAreYouSurePanel as Panel } from '../../../kits/class-per-file-studio/panels/CAreYouSurePanel.ts';
import { texts } from '../texts.ts';
import { lettering } from './lettering.ts';

/** Asks whether the series is to be left for the menu. */
export class CAreYouSurePanel extends Panel {
  constructor() {
    super({ text: texts.TEXT_ARE_SURE, style: lettering(56), textY: -70, buttons: { x: 130, y: 70 } });
  }
}
