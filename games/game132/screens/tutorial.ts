import { back, type Ease, linear, quad } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { ScreenPanel } from '../screens/panel.ts';

type Moving = 'userBatX' | 'userBatY' | 'enemyBatX' | 'enemyBatY' | 'ballX' | 'ballY' | 'ballHeight';

/**
 * An endless rally of small bats that shows a new player how to swipe. All positions are pixels from the screen's
 * middle.
 */
export class TutorialDemo {
  userBatX = 0;
  userBatY = 0;
  enemyBatX = 0;
  enemyBatY = 0;
  ballX = 0;
  ballY = 0;
  ballHeight = 0;
  /** How far the closing card has moved up off the screen, from 0 to 1. */
  away = 0;
  private over = false;

  constructor(private readonly tweens: Tweens) {}

  startTut(): void {
    const start = { userBatX: -50, userBatY: 85, enemyBatX: 0, enemyBatY: -130, ballX: 0, ballY: 19, ballHeight: 30 };
    this.tweens.stop(this);
    Object.assign(this, start);
    this.move({ userBatX: 50, userBatY: -60 }, 0.55, 0.35, back.out, () => this.movePlayerBat(0));
    this.move({ enemyBatX: 50 }, 0.5, 0.8, back.out);
    this.move({ ballX: 30, ballY: -100 }, 0.55, 0.5, linear);
    this.move({ ballHeight: -30 }, 0.6, 0.6, quad.in);
  }

  leave(): void {
    if (this.over) return;
    this.over = true;
    this.tweens.stop(this);
    this.tweens.to(this, { away: 1 }, 0.3, { ease: quad.in });
  }

  render(panel: ScreenPanel): void {
    if (this.away === 1) return;
    const { ctx } = panel.game.studio;
    const { pictures } = panel.game;
    const x = panel.width / 2;
    const y = panel.height / 2 - panel.posY / 2 - this.away * panel.height;
    panel.dim(0.5 * (1 - this.away));
    pictures.centred('tutScreen', x, y);

    ctx.save();
    ctx.translate(x + this.enemyBatX, y + this.enemyBatY);
    ctx.rotate(this.enemyBatX / 100);
    ctx.scale(0.2, 0.2);
    const bat = pictures.frame('enemyBat0');
    pictures.at('enemyBat0', -bat.width / 2, -bat.height / 3);
    ctx.restore();

    if (this.ballY < 20) pictures.centred('ballShadow', x + this.ballX, y + this.ballY, 0.4);
    const ball = pictures.frame('ball').height * 0.4;
    pictures.centred('ball', x + this.ballX, y + this.ballY - Math.abs(this.ballHeight) - ball / 2, 0.4);

    ctx.save();
    ctx.translate(x + this.userBatX, y + this.userBatY);
    ctx.rotate(this.userBatX / 100);
    pictures.centred('enemyBat4', 0, 0, 0.45);
    ctx.restore();
    pictures.at('finger', x + this.userBatX, y + this.userBatY);
    // The real button is gone. Only its picture moves away with the card.
    if (this.over) pictures.centred('tickBut', x, y + 202);
  }

  /** Steps 0 and 1 show a shot from the right, steps 2 and 3 one from the left. The bat moves back first, then hits. */
  private movePlayerBat(step: 0 | 1 | 2 | 3): void {
    const side = step < 2 ? 1 : -1;
    if (step === 0 || step === 2) {
      this.move({ userBatX: 130 * side, userBatY: 85 }, 0.5, 0, quad.inOut, () =>
        this.movePlayerBat(step === 0 ? 1 : 3),
      );
      this.move({ ballX: 75 * side, ballY: 50 }, 0.65, 0.25, quad.in, () =>
        this.move({ ballX: -20 * side, ballY: -100 }, 0.65, 0, quad.out),
      );
      this.move({ ballHeight: 40 }, 0.65, 0.25, quad.in, () => this.move({ ballHeight: -30 }, 0.65, 0, quad.in));
    } else {
      this.move({ userBatX: -30 * side, userBatY: -60 }, 0.5, 0.3, back.out, () =>
        this.movePlayerBat(step === 1 ? 2 : 0),
      );
      this.move({ enemyBatX: -30 * side }, 0.5, 0.8, back.out);
    }
  }

  private move(
    to: Partial<Record<Moving, number>>,
    seconds: number,
    delay: number,
    ease: Ease,
    done?: () => void,
  ): void {
    if (!this.over) this.tweens.to(this, to, seconds, { delay, ease, done });
  }
}
