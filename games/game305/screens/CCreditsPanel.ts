import { CCreditsPanel as Panel } from '../../../kits/class-per-file-studio/panels/CCreditsPanel.ts';
import { texts } from '../texts.ts';
import { boardLettering } from './lettering.ts';

/** Shows who made the game. */
export class CCreditsPanel extends Panel {
  constructor() {
    super({
      panel: 'msg_box',
      title: { text: texts.TEXT_CREDITS_DEVELOPED, ...boardLettering(36), y: -48 },
      logo: { image: 'logo_tvw', y: 32 },
      site: { y: 128, opensFrom: 'anywhere' },
      exit: { x: 221, y: -128 },
    });
  }
}
