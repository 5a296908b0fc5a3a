import { clamp } from '../../../kits/canvas-studio/numbers.ts';
import type { HitRecord, Match } from './match.ts';
import { highestBatY } from './projection.ts';

/** Swipe speeds, in pixels per second, that count as full. */
const FULL_SIDEWAYS = 3500;
const FULL_UPWARD = 4500;

/**
 * A swipe is measured over at least this many seconds: one frame of a usual display. Faster displays ask for frames
 * more often than fingers report their place, and every second frame would see a bat at rest.
 */
const SHORTEST_SWIPE = 1 / 75;

interface Move {
  x: number;
  y: number;
  seconds: number;
}

/** The player's bat: it stands where the pointer puts it, and its latest movement is the shot. */
export class UserBat {
  x = 0;
  y = 0;
  prevX = 0;
  prevY = 0;
  /** Where the input wants the bat. */
  targX: number;
  targY: number;
  /** The highest place on the screen that the bat may take. */
  maxY = 0;
  rotation = 0;
  scale = 1;
  hitX = 0;
  hitY = 0;
  private moves: Move[] = [];

  constructor(private readonly match: Match) {
    this.targX = match.view.width / 2;
    this.targY = match.view.height - 150;
  }

  update(delta: number): void {
    const { view, tableTop } = this.match;
    this.maxY = highestBatY(view, tableTop);
    this.prevX = this.x;
    this.prevY = this.y;
    this.x = this.targX;
    this.y = Math.max(this.targY, this.maxY);
    this.remember({ x: this.x - this.prevX, y: this.y - this.prevY, seconds: delta });
    this.rotation = clamp((this.x - view.width / 2) / 200, -Math.PI / 2, Math.PI / 2);
    this.scale = 0.47 + (this.y - this.maxY) / 500;
  }

  /** The shot that the bat gives to a ball at `ballX` across the table; a serve goes half as far to the side. */
  getHitData(ballX: number): HitRecord {
    const swipe = this.swipe();
    const ball = clamp(ballX, -1, 1);
    let across = clamp(swipe.x, -FULL_SIDEWAYS, FULL_SIDEWAYS) / FULL_SIDEWAYS;
    const upward = clamp(-swipe.y, 0, FULL_UPWARD) / FULL_UPWARD;

    const spinning = Math.abs(across) > 0.5 && upward < 0.5;
    const spin = spinning ? -2 * (across - Math.sign(across) * 0.5) * (1 - 2 * upward) : 0;

    // A ball far out on one side lends its width to a swipe towards the other.
    const towardsOtherSide = ball < 0 ? across > 0 : across < 0;
    across *= towardsOtherSide ? 1 + Math.abs(ball) : 1.2;
    if (this.match.ball.servingState === 0) across /= 2;

    this.hitX = across + 0.8 * ball;
    this.hitY = 0.4 * (1 - upward);
    return { x: this.hitX, y: this.hitY, speed: 0.3 + 0.3 * upward, spin };
  }

  /** Pixels per second of the latest movement; a frame without time counts as rest. */
  private swipe(): { x: number; y: number } {
    const seconds = this.moves.reduce((sum, move) => sum + move.seconds, 0);
    if (seconds === 0) return { x: 0, y: 0 };
    return {
      x: this.moves.reduce((sum, move) => sum + move.x, 0) / seconds,
      y: this.moves.reduce((sum, move) => sum + move.y, 0) / seconds,
    };
  }

  private remember(move: Move): void {
    if (move.seconds === 0) {
      this.moves = [];
      return;
    }
    const latest = [move];
    let seconds = move.seconds;
    for (const earlier of this.moves) {
      if (seconds >= SHORTEST_SWIPE) break;
      latest.push(earlier);
      seconds += earlier.seconds;
    }
    this.moves = latest;
  }
}
