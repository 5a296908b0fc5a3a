import type { Texture } from 'pixi.js';
import { cubic, elastic } from '../../../platform/ease.ts';
import { texts } from '../texts.ts';
import { lettering, outlined } from './lettering.ts';
import { ResultPanel } from './ResultPanel.ts';

/** The result of a lost match, which can be played again. */
export class CLosePanel extends ResultPanel {
  constructor(oSpriteBg: Texture) {
    super(oSpriteBg);
    const fade = () => this.leave({ alpha: 0 }, 0.5, cubic.out);
    this.addButton(280, 'but_home', () => {
      fade();
      this.match.onExit();
    });
    this.addButton(1000, 'but_restart', () => {
      fade();
      this.match.restartLevel();
    }).pulseAnimation();
  }

  show(iBallSaved: number, iTarget: number): void {
    const result = [texts.TEXT_LOSE_RESULT, iBallSaved, texts.TEXT_OF, iTarget, texts.TEXT_BALLS].join(' ');
    this.write(texts.TEXT_LOSE, 234, outlined(100));
    this.write(result, 384, { ...lettering(45), baseline: 'middle' });
    this.rise(elastic.out);
  }
}
