import type { Tween } from '../../../platform/tweens.ts';
import { Digits } from '../engine/digits.ts';
import type { Game } from '../engine/game.ts';
import type { BallRecord } from '../rules/ball.ts';
import type { GameInfo } from '../rules/game-info.ts';
import { PIXELS, type Pocket } from '../rules/table.ts';
import type { Hud } from './hud.ts';
import type { TableView } from './table-view.ts';

const PER_BALL = 10;
/** Seconds until the points for a potted ball are added to the score. */
const DUE = 1.5;
const GOLD = 0xffe27a;

/** Counts the player's points and time in a match against the computer. */
export class Points {
  private due: { points: number; timer: Tween }[] = [];

  constructor(
    private readonly game: Game,
    private readonly info: GameInfo,
    private readonly table: TableView,
    private readonly hud: Hud,
  ) {}

  /** Call it when a ball has dropped. The demonstration doesn't count. */
  awardBonuses(ball: BallRecord, pocket: Pocket): void {
    const { info, game } = this;
    if (ball.id === 0) {
      info.fouled = true;
      return;
    }
    info.numBalls--;
    info.pottedBallArray.push(ball.id);
    info.ballPotted = true;
    if (info.numBalls <= 1) game.projectInfo.levelComplete = true;
    if (game.projectInfo.mode !== 1 || info.turn !== 'p1') return;
    const points = PER_BALL * info.multiplier;
    const { x, y } = pocket.dropPosition;
    this.createBonusText(String(points), x * PIXELS, y * PIXELS);
    const entry = { points, timer: game.tweens.after(DUE, () => this.count(entry)) };
    this.due.push(entry);
  }

  /** Adds all pending points to the score. */
  settle(): void {
    for (const entry of [...this.due]) {
      entry.timer.stop();
      this.count(entry);
    }
  }

  /** Counts one step of the player's time. Call it while it is the player's turn. */
  updateTimer(): void {
    const { info } = this;
    if (info.timerStarted) info.time++;
    this.hud.showTime();
  }

  private count(entry: { points: number }): void {
    this.due = this.due.filter((other) => other !== entry);
    this.game.projectInfo.score += entry.points;
    this.info.multiplier++;
    this.hud.growMultiplier();
  }

  /** Shows a text that rises from a pocket and fades. */
  private createBonusText(text: string, x: number, y: number): void {
    const { pictures, tweens, upright } = this.game;
    const shown = new Digits(pictures, 56, { x: 0.5, y: 0.5 }, GOLD);
    shown.text = text;
    shown.position.set(x, y);
    shown.angle = upright ? 90 : 0;
    this.table.addChild(shown);
    const to = upright ? { x: x + 40 } : { y: y - 40 };
    tweens.to<'x' | 'y'>(shown, to, 2);
    tweens.to(shown, { alpha: 0 }, 2, { done: () => shown.destroy({ children: true }) });
  }
}
