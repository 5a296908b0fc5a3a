import { globals } from '../../../kits/class-per-file-studio/globals.ts';
import { CAreYouSurePanel as Panel } from '../../../kits/class-per-file-studio/panels/CAreYouSurePanel.ts';
import { texts } from '../texts.ts';
import { boardLettering } from './lettering.ts';

/** Asks whether the player wants to leave the match. */
export class CAreYouSurePanel extends Panel {
  constructor(yes: () => void) {
    super({
      text: texts.TEXT_ARE_SURE,
      style: { ...boardLettering(58), wrap: 560 },
      textY: -110,
      buttons: { x: 150, y: 90 },
      images: { yes: 'but_yes_big', no: 'but_no_big' },
      yes,
    });
  }

  /** The settings are still open below this panel, so the space bar must not kick off yet. */
  override unload(): void {
    super.unload();
    globals.s_oGame?.setStartGame?.(false);
  }
}
