import type { Texture } from 'pixi.js';
import { main } from '../../../kits/class-per-file-studio/globals.ts';
import { Sparks } from '../../../kits/class-per-file-studio/motion/Sparks.ts';
import { bounce, cubic, quart } from '../../../platform/ease.ts';
import { settings } from '../globals.ts';
import type { ScoreRecord } from '../rules/Match.ts';
import { texts } from '../texts.ts';
import { lettering, outlined } from './lettering.ts';
import { ResultPanel } from './ResultPanel.ts';

const COUNT = 0.9;

/** The result of a won match. After the last match, the button leads to the menu. */
export class CWinPanel extends ResultPanel {
  constructor(oSpriteBg: Texture, bEnd: boolean) {
    super(oSpriteBg);
    this.addKeeper(true);
    const goOn = () => {
      if (bEnd) {
        this.match._onEnd();
        return;
      }
      this.leave({ y: settings.CANVAS_HEIGHT }, 0.75, quart.in);
      this.match.onContinue();
    };
    this.addButton(1000, 'but_continue', goOn).pulseAnimation();
    if (!bEnd) this.addButton(280, 'but_home', () => this.match.onExit());
  }

  show(iBallSaved: number, _iPerfect: number, iTarget: number, oScore: ScoreRecord): void {
    const result = [texts.TEXT_WIN_RESULT, iBallSaved, texts.TEXT_OF, iTarget, texts.TEXT_BALLS].join(' ');
    this.write(texts.TEXT_WIN, 170, outlined(58));
    this.write(texts.TEXT_TOTAL_SCORE, 228, lettering(28));
    const score = this.writeResult('0');
    const counts = (value: number) => score.setText(String(Math.round(value)));
    this.group.tweens.value(0, oScore.new_score, COUNT, counts, { delay: COUNT, ease: cubic.out });
    this.write(result, 430, lettering(36));
    const parts = [
      [texts.TEXT_SCORE_BALL_SAVED, oScore.ball_saved],
      [texts.TEXT_SCORE_BALL_SAVED_PERFECT, oScore.ball_saved_perfect],
      [texts.TEXT_GOAL_OPPONENT, oScore.opponent_goal],
    ] as const;
    for (const [i, [name, points]] of parts.entries()) this.write(`${name}: ${points}`, 482 + 44 * i, lettering(30));
    main().trigger('save_score', [oScore.new_score]);
    main().trigger('share_event', [oScore.new_score]);
    const sparks = new Sparks(this.group, this.group.tweens, { hasLight: false });
    this.rise(bounce.out, () => sparks.fly({ x: settings.CANVAS_WIDTH_HALF, y: 150 }, true));
  }
}
