import { CCreditsPanel as Panel } from '../../../kits/class-per-file-studio/panels/CCreditsPanel.ts';
import { texts } from '../texts.ts';
import { lettering } from './lettering.ts';

/** Shows who made the game. */
export class CCreditsPanel extends Panel {
  constructor() {
    super({
      panel: 'general_panel',
      seconds: 0.5,
      title: { text: texts.TEXT_DEVELOPED, ...lettering(36), y: -80 },
      logo: { image: 'tvw_logo', y: 20 },
      site: { y: 116, opensFrom: 'logo' },
      exit: { x: 352, y: -202, reach: { x: 245, y: -147 } },
    });
  }
}
