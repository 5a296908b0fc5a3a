import { CPause as Panel } from '../../../kits/class-per-file-studio/panels/CPause.ts';
import { texts } from '../texts.ts';
import { lettering } from './lettering.ts';

/** Pauses the series until the player continues. */
export class CPause extends Panel {
  constructor() {
    super({ text: texts.TEXT_PAUSE, style: lettering(70), buttonY: 70 });
  }
}
