import { CTapPause } from '../../../kits/class-per-file-studio/panels/CTapPause.ts';
import { texts } from '../texts.ts';

export class CPause extends CTapPause {
  constructor() {
    super(texts.TEXT_PAUSE, 'but_next');
  }
}
