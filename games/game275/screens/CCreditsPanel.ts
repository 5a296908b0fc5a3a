import { CCreditsPanel as Panel } from '../../../kits/class-per-file-studio/panels/CCreditsPanel.ts';
import { texts } from '../texts.ts';
import { onPanel } from './lettering.ts';

/** Shows who made the game. */
export class CCreditsPanel extends Panel {
  constructor() {
    super({
      panel: 'msg_box',
      title: { text: texts.TEXT_CREDITS_DEVELOPED, ...onPanel(44), y: -90 },
      logo: { image: 'tvw_logo', y: 20 },
      site: { y: 128, opensFrom: 'logo' },
      exit: { x: 180, y: -226 },
    });
  }
}
