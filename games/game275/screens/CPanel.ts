import { getSprite, globals } from '../../../kits/class-per-file-studio/globals.ts';
import { texts } from '../texts.ts';
import type { CGame } from './CGame.ts';
import { TapPanel } from './TapPanel.ts';

const COUNT = 0.5;

/** Shows the points for a hit. A tap leads to the next pitch. */
export class CPanel extends TapPanel {
  constructor(points: number) {
    super(getSprite('msg_box'));
    this.write(texts.TEXT_PANEL, -160, 37);
    this.writePoints(points, 26, COUNT);
    this.write(texts.TEXT_PANEL_POINT.trim(), 156, 48);
    this.open(() => (globals.s_oGame as CGame)._restart());
  }
}
