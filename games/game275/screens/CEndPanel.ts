import type { Texture } from 'pixi.js';
import { globals, main } from '../../../kits/class-per-file-studio/globals.ts';
import { playSound } from '../../../kits/class-per-file-studio/sound.ts';
import { NumberText } from '../../../kits/class-per-file-studio/texts/NumberText.ts';
import { quad } from '../../../platform/ease.ts';
import { texts } from '../texts.ts';
import type { CGame } from './CGame.ts';
import { lettering } from './lettering.ts';
import { TapPanel } from './TapPanel.ts';

const COUNT = 0.9;

/** The result of a game. A tap leads back to the menu. */
export class CEndPanel extends TapPanel {
  constructor(board: Texture) {
    super(board);
    playSound('baseball_buzzer', 1, false);
  }

  show(total: number): void {
    this.write(texts.TEXT_GAMEOVER, -170, 31);
    this.write(texts.TEXT_SCORE.trim(), -92, 31);
    const number = this.content.addChild(new NumberText('', 0, 90, lettering(132)));
    this.layer.tweens.value(0, total, COUNT, (value) => number.setNumber(Math.round(value)), { ease: quad.out });
    main().trigger('share_event', [total]);
    main().trigger('save_score', [total]);
    this.open(() => (globals.s_oGame as CGame).onExit());
  }
}
