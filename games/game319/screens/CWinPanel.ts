import type { Texture } from 'pixi.js';
import { main } from '../../../kits/class-per-file-studio/globals.ts';
import { Sparks } from '../../../kits/class-per-file-studio/motion/Sparks.ts';
import { bounce, quart } from '../../../platform/ease.ts';
import { settings } from '../page-names.ts';
import type { ScoreRecord } from '../rules/Match.ts';
import { texts } from '../texts.ts';
import { golden, lettering } from './lettering.ts';
import { ResultPanel } from './ResultPanel.ts';

/** The result of a won match. After the last one there is only the way to the menu. */
export class CWinPanel extends ResultPanel {
  constructor(oSpriteBg: Texture, bEnd: boolean) {
    super(oSpriteBg);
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
    const line = (name: string, points: number) => `${name}: ${points}`;
    const result = [texts.TEXT_WIN_RESULT, iBallSaved, texts.TEXT_OF, iTarget, texts.TEXT_BALLS].join(' ');
    this.write(texts.TEXT_WIN, 188, golden(66));
    this.write(result, 262, { ...lettering(42), baseline: 'middle' });
    this.write(line(texts.TEXT_SCORE_BALL_SAVED, oScore.ball_saved), 334, lettering(34));
    this.write(line(texts.TEXT_SCORE_BALL_SAVED_PERFECT, oScore.ball_saved_perfect), 388, lettering(34));
    this.write(line(texts.TEXT_GOAL_OPPONENT, oScore.opponent_goal), 442, lettering(34));
    this.write(line(texts.TEXT_TOTAL_SCORE, oScore.new_score), 560, golden(52));
    main().trigger('save_score', [oScore.new_score]);
    main().trigger('share_event', [oScore.new_score]);
    const sparks = new Sparks(this.group, this.group.tweens, { hasLight: false });
    this.rise(bounce.out, () => sparks.fly({ x: settings.CANVAS_WIDTH_HALF, y: 150 }, true));
  }
}
