import type { HitData } from '../../../kits/canvas-studio/hit-area.ts';
import { clamp } from '../../../platform/numbers.ts';

/** Ways to steer: the values of `controlMethod`. */
export const TILT = 0;
export const BUTTONS = 1;
export const DRAG = 2;

/** Canvas pixels of dragging, and degrees of tilting, that mean full steering. */
const FULL_DRAG = 200;
const FULL_TILT = 12;

/** The player's steering. Positive values steer to the left. */
export class Steering {
  controlMethod = BUTTONS;
  leftSteer = 0;
  rightSteer = 0;
  /** Steering by tilting or dragging, from −1 to 1. */
  manualSteering = 0;
  dragState = 0;
  startDragX = 0;
  /** The areas and keys with which the player has steered since the page was opened. */
  readonly known = new Set<string>();

  /** Steering with screen halves or keys: 1 is left, −1 is right. 0 is neither or both. */
  get pressed(): number {
    return this.leftSteer + this.rightSteer;
  }

  rest(): void {
    this.leftSteer = 0;
    this.rightSteer = 0;
    this.manualSteering = 0;
    this.dragState = 0;
    this.startDragX = 0;
  }

  drag({ isDown, isBeingDragged, x = 0 }: HitData): void {
    if (isDown && !isBeingDragged) {
      this.startDragX = x;
      this.dragState = 1;
    } else if (this.dragState === 1 && isBeingDragged) {
      this.manualSteering = clamp((this.startDragX - x) / FULL_DRAG, -1, 1);
    } else if (this.dragState === 1) {
      this.dragState = 0;
      this.manualSteering = 0;
    }
  }

  /** Steers by the device's angles, in degrees. Which angle counts depends on how the device is held. */
  tilt({ gamma, beta }: { gamma: number; beta: number }, isWide: boolean): void {
    if (Math.abs(beta) > 90) {
      // The player lies down and holds the screen above their face. The device then reports angles as if it were turned
      // over.
      this.tilt({ gamma: -gamma, beta: Math.sign(beta) * 180 - beta }, isWide);
      return;
    }
    const angle = isWide ? (gamma > 0 ? beta : -beta) : beta > 0 ? -gamma : gamma;
    this.manualSteering = clamp(angle / FULL_TILT, -1, 1);
  }
}
