import { CCreditsPanel as Panel } from '../../../kits/class-per-file-studio/panels/CCreditsPanel.ts';
import { settings } from '../page.ts';
import { texts } from '../texts.ts';

/** Who made the game. */
export class CCreditsPanel extends Panel {
  constructor() {
    super({
      panel: 'msg_box',
      title: { text: texts.TEXT_CREDITS_DEVELOPED, size: 36, colour: settings.PRIMARY_FONT_COLOUR, y: -80 },
      logo: { image: 'logo_tvw', y: 0 },
      exit: { x: 221, y: -128 },
    });
  }
}
