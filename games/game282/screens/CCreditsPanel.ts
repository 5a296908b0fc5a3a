import { CCreditsPanel as Panel } from '../../../kits/class-per-file-studio/panels/CCreditsPanel.ts';
import { quart } from '../../../platform/ease.ts';
import { settings } from '../globals.ts';

/** Shows who made the game. */
export class CCreditsPanel extends Panel {
  constructor() {
    super({
      panel: 'msg_box',
      title: { text: 'DEVELOPED BY', size: 40, y: -88 },
      logo: { image: 'tvw_logo', y: 46 },
      site: { y: 150 },
      exit: { x: 341, y: -195 },
      restY: settings.CANVAS_HEIGHT / 2 - 40,
      seconds: 0.5,
      ease: quart.in,
    });
  }
}
