import type { Texture } from 'pixi.js';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { cubic, elastic } from '../../../platform/ease.ts';
import { texts } from '../texts.ts';
import { firstBall } from './first-ball.ts';
import { lettering, outlined } from './lettering.ts';
import { COLUMN, ResultPanel } from './ResultPanel.ts';

const BALLS_Y = 510;
const BALL_SIZE = 56;
/** Largest distance from one ball to the next, in pixels. Many balls are closer together. */
const BALL_STEP = 70;
const ROW = 330;

/** The result of a lost match, which can be played again. */
export class CLosePanel extends ResultPanel {
  constructor(oSpriteBg: Texture) {
    super(oSpriteBg);
    this.addKeeper(false);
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
    this.write(texts.TEXT_LOSE, 196, outlined(76));
    this.writeResult([iBallSaved, texts.TEXT_OF, iTarget].join(' '));
    this.write(
      `${texts.TEXT_LOSE_RESULT} ${iBallSaved} ${texts.TEXT_OF} ${iTarget} ${texts.TEXT_BALLS}`,
      424,
      lettering(34),
    );
    this.showBalls(iBallSaved, iTarget);
    this.rise(elastic.out);
  }

  /** Shows one ball for each save that was needed. The balls of missing saves are pale. */
  private showBalls(saved: number, target: number): void {
    const picture = firstBall();
    const step = Math.min(BALL_STEP, ROW / target);
    for (let i = 0; i < target; i++) {
      const x = COLUMN + (i - (target - 1) / 2) * step;
      const ball = this.group.addChild(createCentred(picture, x, BALLS_Y));
      ball.scale.set(BALL_SIZE / picture.height);
      if (i >= saved) ball.alpha = 0.25;
    }
  }
}
