import { CPause as Pause } from '../../../kits/class-per-file-studio/panels/CPause.ts';
import { texts } from '../texts.ts';
import { outlined } from './lettering.ts';

export class CPause extends Pause {
  constructor() {
    super({ text: texts.TEXT_PAUSE, style: outlined(70), buttonY: 90 });
  }
}
