import { CCreditsPanel as Panel } from '../../../kits/class-per-file-studio/panels/CCreditsPanel.ts';
import { texts } from '../texts.ts';
import { boardLettering } from './lettering.ts';

/** Shows who made the game. */
export class CCreditsPanel extends Panel {
  constructor() {
    super({
      panel: 'msg_box',
      title: { text: texts.TEXT_DEVELOPED, ...boardLettering(46), y: -78 },
      logo: { image: 'tvw_logo', y: 48 },
      site: { y: 160, opensFrom: 'logo' },
      exit: { x: 296, y: -252 },
    });
  }
}
