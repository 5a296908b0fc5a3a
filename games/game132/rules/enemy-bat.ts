import { back, cubic, quad } from '../../../platform/ease.ts';
import { clamp } from '../../../platform/numbers.ts';
import { pick } from '../../../platform/random.ts';
import type { Tween, TweenOptions } from '../../../platform/tweens.ts';
import type { HitRecord, Match } from './match.ts';
import { depthOf, farEndY, SIDE_MULTIPLIER, sidewaysOf } from './projection.ts';

/** The computer's bat. Tweens move it like a hand, so that it sometimes comes late or misses. */
export class EnemyBat {
  x: number;
  y = 0;
  /**
   * Position that the tweens change: pixels to the right of the screen's middle, and pixels below the far end of the
   * table.
   */
  targX = 0;
  targY = 0;
  rotation = 0;
  scale = 1;
  /** Easings for a movement towards the ball. Each shot takes one at random. */
  readonly aEases = [quad.inOut, back.out, cubic.out, back.inOut];
  /** Whether the bat follows the ball. Otherwise it moves to the place at which the shot was aimed. */
  trackBall = false;
  /** A quarter of the bat's speed while it follows the ball, in pixels per second. */
  slideInc = 0;
  /** Sideways swing after a miss, from -1 to 1. */
  flailInc = 0;
  private moveTween: Tween | null = null;

  /**
   * From -1 to 1. Weak opponents are usually slow and play to the middle of the table. Strong ones are usually quick
   * and play to its sides. Their best and worst shots don't depend on it.
   */
  private readonly zeal: number;

  constructor(
    private readonly match: Match,
    readonly skillLevel: number,
    /** Which of the seven bat pictures shows this opponent's bat. */
    readonly id: number,
  ) {
    this.x = match.view.width / 2;
    this.zeal = 2 * skillLevel ** 1.5 - 1;
  }

  /** Moves back to the middle, and then serves if it is the computer's turn. */
  resetToCentre(): void {
    this.trackBall = false;
    this.targX = this.x - this.match.view.width / 2;
    this.move({ targX: 0, targY: 0 }, 1, {
      ease: quad.inOut,
      done: () => {
        if (this.match.ball.lastHit === 'enemy') this.match.ball.enemyServe();
      },
    });
  }

  /** Swings at a ball that the bat has missed. */
  flail(): void {
    const { ball, tweens } = this.match;
    const swing = (flailInc: number, done?: () => void) =>
      tweens.to(this, { flailInc }, 0.5, { ease: quad.inOut, done });
    this.flailInc = 0;
    swing(ball.x < this.x ? -1 : 1, () => swing(0));
  }

  /** Reacts to a shot that the player has aimed at this point of the table. */
  setBouncePos(targetX: number, targetY: number, spin: number): void {
    const { random, ball } = this.match;
    const readsTheShot = spin === 0 || random() < 0.25;
    if (readsTheShot && ball.servingState !== 1) this.reachFor(targetX, targetY, spin);
    else this.follow();
  }

  update(delta: number): void {
    const { view, tableTop, ball } = this.match;
    const middle = view.width / 2;
    this.y = this.targY + farEndY(view, tableTop) - 45;
    if (this.trackBall) {
      this.slide(delta);
      if (ball.lastHit === 'enemy') {
        this.targX = this.x - middle;
        this.trackBall = false;
        this.returnHome();
      }
    } else {
      this.x = this.targX + middle;
    }
    this.rotation = (this.x - middle) / 200;
    this.scale = 0.4 + (this.y - view.height / 4) / 300;
    this.x = clamp(this.x, middle - 250, middle + 250);
  }

  /** A random shot. With more skill it is faster and goes farther to the side. */
  getHitData(): HitRecord {
    const { random, ball } = this.match;
    const skill = this.skillLevel;
    const isServe = ball.servingState === 0;
    const aside = 2 * random() - 1;
    const x = Math.sign(aside) * Math.abs(aside) ** (2.5 ** -this.zeal) * (isServe ? 1 : 1 + 0.25 * (1 - skill));
    const y = (isServe ? 0.2 : 0.4) * random() + 0.65;
    // A short ball to the side has a spin that curves it back towards the middle.
    const curls = y < 0.8 && Math.abs(x) > 0.1;
    const spin = curls ? -Math.sign(x) * random() * (0.75 + 0.25 * skill) : 0;
    return { x, y, speed: 0.3 + (0.3 / 0.4) * (y - 0.6) * (0.25 + 0.75 * skill), spin };
  }

  /** Moves to the place at which the shot is aimed. Sometimes the bat misses it by a few pixels. */
  private reachFor(targetX: number, targetY: number, spin: number): void {
    const { random, tableTop } = this.match;
    const skill = this.skillLevel;
    this.trackBall = false;
    const error = random() > 0.75 + 0.2 * skill ? random() * 100 - 50 : 0;
    const depth = depthOf(targetY, tableTop) / 2;
    const across = sidewaysOf(targetX, depth, tableTop) + SIDE_MULTIPLIER * spin;
    this.move({ targX: across + error, targY: depth }, (0.35 * this.dawdle() + 0.3) * (1 + 0.75 * (1 - skill)), {
      delay: 0.2 * this.dawdle(),
      ease: pick(random, this.aEases),
      done: () => {
        if (this.match.ball.lastHit === 'enemy') this.returnHome();
      },
    });
  }

  private follow(): void {
    this.trackBall = true;
    this.slideInc = 0;
    this.move({ targY: 0 }, this.easyTime(), { ease: quad.inOut });
  }

  private slide(delta: number): void {
    const fastest = 50 + 50 * this.skillLevel;
    const ahead = this.x - this.match.ball.x;
    if (Math.abs(ahead) > 15) {
      this.slideInc = clamp(this.slideInc - Math.sign(ahead) * 1000 * delta, -fastest, fastest);
    }
    this.x += 4 * this.slideInc * delta;
  }

  private returnHome(): void {
    const { random } = this.match;
    this.move({ targX: random() * 200 - 100, targY: 0 }, this.easyTime(), {
      delay: 0.3 * this.dawdle() * (1 + 0.5 * (1 - this.skillLevel)),
      ease: quad.inOut,
    });
  }

  /** How long a movement takes, as a share of its longest time. With less skill it is more often close to 1. */
  private dawdle(): number {
    return this.match.random() ** (10 ** this.zeal);
  }

  private easyTime(): number {
    return (0.35 * this.dawdle() + 0.3) * (1 + 0.5 * (1 - this.skillLevel));
  }

  private move(to: { targX?: number; targY?: number }, seconds: number, options: TweenOptions): void {
    this.moveTween?.stop();
    this.moveTween = this.match.tweens.to(this, to, seconds, options);
  }
}
