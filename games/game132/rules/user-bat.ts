import { clamp } from '../../../platform/numbers.ts';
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

/** Where the bat was, and for how many seconds. */
interface Place {
  x: number;
  y: number;
  seconds: number;
}

/** The player's bat: it stands where the pointer puts it, and its latest movement is the shot. */
export class UserBat {
  x = 0;
  y = 0;
  /** Where the bat was a moment ago: the way from there is the swipe. */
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
  /** Seconds of the swipe; 0 for a bat at rest. */
  private swipeTime = 0;
  /** The places of the swipe, the latest first. */
  private places: Place[] = [];

  constructor(private readonly match: Match) {
    this.targX = match.view.width / 2;
    this.targY = match.view.height - 150;
  }

  /** At the foot of the screen, where it is still seen. */
  get lowestY(): number {
    return this.match.view.height - 50;
  }

  update(delta: number): void {
    const { view, tableTop } = this.match;
    this.maxY = highestBatY(view, tableTop);
    this.remember(delta);
    this.x = this.targX;
    this.y = Math.max(this.targY, this.maxY);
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

  /** The table has moved on the screen and the bat with it: that is no swipe. */
  moveBy(x: number, y: number): void {
    this.targX += x;
    this.targY = Math.min(this.targY + y, this.lowestY);
    this.x = this.targX;
    this.y = this.targY;
    this.places = [];
    this.swipeTime = 0;
  }

  /** Pixels per second of the latest movement. */
  private swipe(): { x: number; y: number } {
    const { swipeTime } = this;
    if (swipeTime === 0) return { x: 0, y: 0 };
    return { x: (this.x - this.prevX) / swipeTime, y: (this.y - this.prevY) / swipeTime };
  }

  /** Keeps as many places as the shortest swipe takes; a frame without time counts as rest. */
  private remember(seconds: number): void {
    this.places = seconds === 0 ? [] : [{ x: this.x, y: this.y, seconds }, ...this.places];
    this.swipeTime = 0;
    let kept = 0;
    while (kept < this.places.length && this.swipeTime < SHORTEST_SWIPE) this.swipeTime += this.places[kept++]!.seconds;
    this.places.length = kept;
    const start = this.places[kept - 1] ?? this;
    this.prevX = start.x;
    this.prevY = start.y;
  }
}
