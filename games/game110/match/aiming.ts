import type { BowlingMode } from './bowling-mode.ts';

/**
 * How the ball follows a finger that pulls it back or pushes it forward: first distances of the finger in screen units,
 * then centimetres of the ball per unit.
 */
const SWING = { rest: 35, back: 240, low: -70, along: 0.32, high: 0.07 };
/**
 * Shortest time in seconds over which the finger's speed is measured. Fast displays show some frames without new input.
 */
const SHORTEST_LOOK = 0.012;

const within = (value: number, most: number) => Math.max(-most, Math.min(most, value));

/**
 * Throws the ball with one gesture: press, move it to the side, pull it back, flick. Flicks to the side push the
 * rolling ball.
 */
export class Aiming {
  /** How far the ball can be moved to each side before the throw, in centimetres. */
  maxMouseBallXOffset = 50;
  /**
   * Speeds of the finger, in screen units per second: the slowest flick that throws, and the flicks with most power and
   * most sideways push.
   */
  minSlideSpeedY = 400;
  maxSlideSpeedY = 2100;
  minSlideSpeedX = 0;
  maxSlideSpeedX = 1000;
  readonly mdPoint = { x: 0, y: 0 };
  readonly curMP = { x: 0, y: 0 };
  playerSlideSpeedX = 0;
  playerSlideSpeedY = 0;
  private looked = 0;

  constructor(private readonly match: BowlingMode) {}

  /** Returns whether the ball has been thrown. */
  update(milliseconds: number, isPress: boolean): boolean {
    const { match } = this;
    const { mouseX: x, mouseY: y, isMouseDown, pressPoint } = match.desk.main;
    if (isPress) {
      if (!match.throwEnded && !match.isThrowing) match.isAiming = true;
      Object.assign(this.mdPoint, pressPoint);
      Object.assign(this.curMP, { x, y });
      // On a slow device, the finger may have moved far between the press and this frame.
      const seconds = Math.max(milliseconds / 1000, SHORTEST_LOOK);
      this.playerSlideSpeedX = (pressPoint.x - x) / seconds;
      this.playerSlideSpeedY = (pressPoint.y - y) / seconds;
      this.looked = 0;
    }
    if (isMouseDown) {
      if (!isPress) this.measure(x, y, milliseconds / 1000);
      if (match.isAiming) this.place(y);
      return false;
    }
    if (!match.isAiming || match.isThrowing || match.throwEnded) return false;
    if (Math.abs(this.playerSlideSpeedY) >= this.minSlideSpeedY) {
      this.playerShootAction();
      return true;
    }
    this.putBack();
    return false;
  }

  /** Cancels the throw and puts the ball back where it was. */
  putBack(): void {
    const { match } = this;
    const { initBallBodyX, initBallBodyY, initBallBodyZ } = match;
    match.isAiming = false;
    match.launch.putBall(initBallBodyX, initBallBodyY, initBallBodyZ);
  }

  /**
   * Forgets how the finger has moved, so that a press on a button or a cancelled touch neither aims nor pushes the
   * ball.
   */
  forget(): void {
    const { isMouseDown, mouseX: x, mouseY: y } = this.match.desk.main;
    this.match.wasMDown = isMouseDown;
    Object.assign(this.curMP, { x, y });
    this.playerSlideSpeedX = this.playerSlideSpeedY = 0;
  }

  /** Pushes the rolling ball to the side. Called when the finger leaves the screen. */
  nudge(): void {
    const { match } = this;
    const { ballBody } = match;
    if (ballBody.isStatic) return;
    const side = within(this.playerSlideSpeedX, this.maxSlideSpeedX);
    ballBody.push((-side / 80) * ballBody.mass, 0, 0);
    match.hints.hide();
  }

  /** The ball's position across the lane when it follows the pointer. */
  getCurMouseBallX(): number {
    const { match } = this;
    const { view, ballBody, initBallBodyX } = match;
    const { x, y, z } = ballBody.position;
    const { depth } = view.project(x, y, z);
    const { mouseX, mouseY, sWidth } = match.desk.main;
    const perUnit = view.width / sWidth;
    const asked = view.unproject(mouseX * perUnit, mouseY * perUnit, depth).x;
    return initBallBodyX + within(asked - initBallBodyX, this.maxMouseBallXOffset);
  }

  private measure(x: number, y: number, seconds: number): void {
    this.looked += seconds;
    if (this.looked < SHORTEST_LOOK) return;
    const { curMP, looked } = this;
    this.playerSlideSpeedX = (this.playerSlideSpeedX + (curMP.x - x) / looked) / 2;
    this.playerSlideSpeedY = (this.playerSlideSpeedY + (curMP.y - y) / looked) / 2;
    Object.assign(curMP, { x, y });
    this.looked = 0;
  }

  /** Moves the ball along with the finger. */
  private place(pointerY: number): void {
    const { initBallBodyY, initBallBodyZ, launch } = this.match;
    const drawn = Math.min(pointerY - this.mdPoint.y + SWING.rest, SWING.back);
    launch.putBall(
      this.getCurMouseBallX(),
      initBallBodyY + SWING.high * Math.max(drawn, SWING.low),
      initBallBodyZ - SWING.along * drawn,
    );
  }

  playerShootAction(): void {
    const { match, minSlideSpeedY: least, maxSlideSpeedY: most, minSlideSpeedX, maxSlideSpeedX } = this;
    match.isAiming = false;
    match.isThrowing = true;
    const speed = Math.min(Math.abs(this.playerSlideSpeedY), most);
    const aside = within(this.playerSlideSpeedX, maxSlideSpeedX) - minSlideSpeedX;
    match.shoot((speed - least) / (most - least), aside / (maxSlideSpeedX - minSlideSpeedX) / 5);
  }
}
