import { globals } from '../../../kits/class-per-file-studio/globals.ts';
import { CAreYouSurePanel as Panel } from '../../../kits/class-per-file-studio/panels/CAreYouSurePanel.ts';
import { texts } from '../texts.ts';

/** Asks whether the player wants to leave the match, which is paused until then. */
export class CAreYouSurePanel extends Panel {
  constructor(yes: () => void) {
    globals.s_oGame?.setPause?.(true);
    super({
      text: texts.TEXT_ARE_SURE,
      style: { size: 72 },
      textY: -110,
      buttons: { x: 150, y: 110 },
      images: { yes: 'but_yes_big', no: 'but_no_big' },
      yes,
    });
  }

  override unload(): void {
    super.unload();
    globals.s_oGame?.setPause?.(false);
  }
}
