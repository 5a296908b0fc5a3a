import { clamp } from '../../../platform/numbers.ts';
import type { HitRecord, Match } from './match.ts';
import { highestBatY } from './projection.ts';

/** Speeds of a swipe, in pixels per second, that give the strongest shot. */
const FULL_SIDEWAYS = 3500;
const FULL_UPWARD = 4500;

/**
 * Shortest time over which a swipe is measured, in seconds: one frame of a usual display. A faster display draws more
 * often than a finger reports its place, so in every second frame the bat would seem to be at rest.
 */
const SHORTEST_SWIPE = 1 / 75;

/** A position of the bat, and the seconds that it stayed there. */
interface Place {
  x: number;
  y: number;
  seconds: number;
}

/** The player's bat. It follows the pointer, and its last movement decides the shot. */
export class UserBat {
  x = 0;
  y = 0;
  /** Where the swipe began. */
  prevX = 0;
  prevY = 0;
  /** Where the mouse or the finger wants the bat. */
  targX: number;
  targY: number;
  /** The smallest screen y that the bat can have. Scripts of hosts' pages use the name. */
  maxY = 0;
  rotation = 0;
  scale = 1;
  hitX = 0;
  hitY = 0;
  /** Seconds that the swipe took, or 0 if the bat is at rest. */
  private swipeTime = 0;
  /** Positions of the bat during the swipe, the latest first. */
  private places: Place[] = [];

  constructor(private readonly match: Match) {
    this.targX = match.view.width / 2;
    this.targY = match.view.height - 150;
  }

  /** The largest screen y at which the bat is still visible. */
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

  /** The shot when the bat hits a ball whose `tablePosX` is `ballX`. A serve goes half as far to the side. */
  getHitData(ballX: number): HitRecord {
    const swipe = this.swipe();
    const ball = clamp(ballX, -1, 1);
    let across = clamp(swipe.x, -FULL_SIDEWAYS, FULL_SIDEWAYS) / FULL_SIDEWAYS;
    const upward = clamp(-swipe.y, 0, FULL_UPWARD) / FULL_UPWARD;

    const spinning = Math.abs(across) > 0.5 && upward < 0.5;
    const spin = spinning ? -2 * (across - Math.sign(across) * 0.5) * (1 - 2 * upward) : 0;

    // A swipe towards the other side goes farther if the ball is far from the middle.
    const towardsOtherSide = ball < 0 ? across > 0 : across < 0;
    across *= towardsOtherSide ? 1 + Math.abs(ball) : 1.2;
    if (this.match.ball.servingState === 0) across /= 2;

    this.hitX = across + 0.8 * ball;
    this.hitY = 0.4 * (1 - upward);
    return { x: this.hitX, y: this.hitY, speed: 0.3 + 0.3 * upward, spin };
  }

  /** Call it when the table has moved on the screen. The bat moves with it, which doesn't count as a swipe. */
  moveBy(x: number, y: number): void {
    this.targX += x;
    this.targY = Math.min(this.targY + y, this.lowestY);
    this.x = this.targX;
    this.y = this.targY;
    this.places = [];
    this.swipeTime = 0;
  }

  /** Speed of the last movement, in pixels per second. */
  private swipe(): { x: number; y: number } {
    const { swipeTime } = this;
    if (swipeTime === 0) return { x: 0, y: 0 };
    return { x: (this.x - this.prevX) / swipeTime, y: (this.y - this.prevY) / swipeTime };
  }

  /**
   * Adds the bat's position. Only positions within the time of the shortest swipe are kept. A frame of 0 seconds means
   * rest.
   */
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
