import type { Container } from 'pixi.js';
import { ticker } from '../../../kits/class-per-file-studio/globals.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import { visit } from '../globals.ts';
import type { Board } from '../rules/Board.ts';
import { firstStart, type Match } from '../rules/Match.ts';
import type { Settings } from '../rules/settings.ts';
import type { Spot } from '../rules/throw.ts';
import { AimGuide } from './AimGuide.ts';
import type { CBall } from './CBall.ts';
import { ThrowLesson } from './ThrowLesson.ts';

const LESSON_WAIT = 0.3;

/** Helps the player to aim: a guide follows the finger, and a lesson shows how to throw. */
export class Aiming {
  private readonly guide: AimGuide;
  private readonly lesson: ThrowLesson;
  private idle = 0;

  constructor(
    parent: Container,
    private readonly match: Match,
    private readonly ball: CBall,
    board: Board,
    private readonly settings: Settings,
    tweens: Tweens,
  ) {
    this.guide = new AimGuide(parent, parent.getChildIndex(ball.getContainer()), board, settings, tweens);
    this.lesson = new ThrowLesson(parent, this.guide);
    ticker().animate({
      get destroyed() {
        return parent.destroyed;
      },
      advance: (seconds) => this.advance(seconds),
    });
  }

  /** Shows the guide while the player swipes. Otherwise the guide fades. */
  draw(): void {
    const swipe = this.match.getSwipe();
    if (swipe) {
      this.endLesson();
      this.guide.show({ press: swipe.press, finger: swipe.release, ball: this.restingBall() }, this.marksHits());
    } else if (!this.lesson.isOn) this.guide.fade();
  }

  /** When the board has begun to move, the guide no longer shows hits: players have to judge the throw themselves. */
  private marksHits(): boolean {
    return this.match.getScore() < this.settings.BOARD_HORIZONTAL_MOVEMENT_LIMIT;
  }

  private restingBall(): Spot | undefined {
    return this.ball.isStopped() ? undefined : this.start();
  }

  /** The lesson is for players who have never scored, or who have one life left and no points in this game. */
  private needsLesson(): boolean {
    const { match } = this;
    return visit.s_iBestScore === 0 || (match.getScore() === 0 && match.getLives() === 1);
  }

  private advance(seconds: number): void {
    const waits =
      this.match._bStartGame && !this.match.isLaunched() && !this.match.getSwipe() && !this.ball.isStopped();
    this.idle = waits && this.needsLesson() ? this.idle + seconds : 0;
    if (this.idle < LESSON_WAIT) return;
    if (!this.lesson.isOn) this.lesson.begin(this.start());
    this.lesson.advance(seconds);
  }

  private start(): Spot {
    return { x: this.ball.getX(), y: firstStart(this.settings).y };
  }

  private endLesson(): void {
    this.idle = 0;
    this.lesson.end();
  }
}
