import type { Texture } from 'pixi.js';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { cubic, elastic } from '../../../platform/ease.ts';
import { settings } from '../page-names.ts';
import { texts } from '../texts.ts';
import { firstBall } from './first-ball.ts';
import { lettering, outlined } from './lettering.ts';
import { ResultPanel } from './ResultPanel.ts';

const { CANVAS_WIDTH_HALF } = settings;
const BALLS_Y = 476;
const BALL_SIZE = 64;
const BALL_STEP = 80;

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
    this.showBalls(iBallSaved, iTarget);
    this.rise(elastic.out);
  }

  /** How much was missing. */
  private showBalls(saved: number, target: number): void {
    const picture = firstBall();
    for (let i = 0; i < target; i++) {
      const x = CANVAS_WIDTH_HALF + (i - (target - 1) / 2) * BALL_STEP;
      const ball = this.group.addChild(createCentred(picture, x, BALLS_Y));
      ball.scale.set(BALL_SIZE / picture.height);
      if (i >= saved) ball.alpha = 0.25;
    }
  }
}
