import { CCreditsPanel as Panel } from '../../../kits/class-per-file-studio/panels/CCreditsPanel.ts';
import { texts } from '../texts.ts';
import { lettering } from './lettering.ts';

/** Shows who made the game. */
export class CCreditsPanel extends Panel {
  constructor() {
    super({
      panel: 'msg_box_small',
      title: { text: texts.TEXT_CREDITS_DEVELOPED, ...lettering(46), y: -78 },
      logo: { image: 'logo_tvw', y: 24 },
      site: { y: 128, opensFrom: 'anywhere' },
      exit: { x: 292, y: -152, reach: { x: 380, y: -204 } },
      seconds: 0.4,
    });
  }
}
