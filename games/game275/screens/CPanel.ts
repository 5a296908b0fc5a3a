import { getSprite, globals } from '../../../kits/class-per-file-studio/globals.ts';
import { NumberText } from '../../../kits/class-per-file-studio/texts/NumberText.ts';
import { quad } from '../../../platform/ease.ts';
import { texts } from '../texts.ts';
import type { CGame } from './CGame.ts';
import { lettering } from './lettering.ts';
import { TapPanel } from './TapPanel.ts';

const COUNT = 0.5;

/** What a hit has earned. A tap brings the next pitch. */
export class CPanel extends TapPanel {
  constructor(points: number) {
    super(getSprite('msg_box'));
    this.write(texts.TEXT_PANEL, -160, 37);
    const number = this.content.addChild(new NumberText('', 0, 70, lettering(150)));
    this.layer.tweens.value(0, points, COUNT, (value) => number.setNumber(Math.round(value)), { ease: quad.out });
    this.write(texts.TEXT_PANEL_POINT.trim(), 142, 52);
    this.open(() => (globals.s_oGame as CGame)._restart());
  }
}
