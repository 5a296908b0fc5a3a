import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import type { Finger } from '../../../kits/event-sheet/scene/touches.ts';
import { type Input, isUp } from '../rules/body.ts';
import type { Side } from '../rules/court.ts';
import { GRAB_REACH } from '../rules/hands.ts';
import type { Match } from '../rules/match.ts';

const NEAR = 18;
/** A click that ends less than this many seconds after take-off is only a jump. The next click throws. */
const CLICK = 0.2;

/**
 * Controls a match with the mouse alone. The creature runs to the pointer, jumps when the button is pressed, and throws
 * when it is released. A click beside a dribbler grabs the ball. A click on the court turns this on, and a key or a
 * finger turns it off.
 */
export class MousePlay {
  private isActive = false;
  private wasHeld = false;

  constructor(
    private readonly screen: CupScreen,
    /** Whether a touch is meant for the court, and not for a button. */
    private readonly isFree: (finger: Finger) => boolean,
  ) {
    screen.touches.onStart(undefined, (finger) => {
      // Ignore the click that ends a pause.
      if (this.isMouse(finger)) this.isActive ||= screen.timeScale > 0 && isFree(finger);
      else this.isActive = false;
    });
    screen.keys.onPress(undefined, () => {
      this.isActive = false;
    });
  }

  isMouse({ id }: Finger): boolean {
    return this.screen.touches.pointer?.id === id;
  }

  /** Adds the mouse's input to that of buttons and keys. */
  read(match: Match, side: Side, input: Input): Input {
    const { touches } = this.screen;
    const finger = touches.down.find((one) => this.isMouse(one) && this.isFree(one));
    const x = finger?.x ?? touches.pointer?.x;
    const isHeld = !!finger;
    const isNew = isHeld && !this.wasHeld;
    const isGone = !isHeld && this.wasHeld;
    this.wasHeld = isHeld;
    if (!this.isActive || x === undefined) return input;
    const me = match.bodies[side];
    const hasBall = match.holder === side;
    const canGrab = match.holder === 1 - side && Math.abs(match.bodies[1 - side]!.x - me.x) < GRAB_REACH;
    const grabs = isNew && canGrab && !isUp(match.bodies[1 - side]!);
    return {
      left: input.left || x < me.x - NEAR,
      right: input.right || x > me.x + NEAR,
      jump: input.jump || (isNew && !grabs),
      throw: input.throw || grabs || (hasBall && isUp(me) && (isNew || (isGone && me.air > CLICK))),
    };
  }
}
