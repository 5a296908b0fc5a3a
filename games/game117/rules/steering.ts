import type { HitData } from '../../../kits/canvas-studio/hit-area.ts';
import { clamp } from '../../../platform/numbers.ts';

/** How the player steers: `controlMethod`. */
export const TILT = 0;
export const BUTTONS = 1;
export const DRAG = 2;

/** Canvas pixels of drag, and degrees of tilt, that are full lock. */
const FULL_DRAG = 200;
const FULL_TILT = 12;

/** What the player's hands say. Left is positive. */
export class Steering {
  controlMethod = BUTTONS;
  leftSteer = 0;
  rightSteer = 0;
  /** From −1 to 1, by tilt or drag. */
  manualSteering = 0;
  dragState = 0;
  startDragX = 0;
  /** The areas and keys with which the player has steered since the page was opened. */
  readonly known = new Set<string>();

  /** Left (1), right (−1) or neither, by halves of the screen or keys; both together are neither. */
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

  /** Degrees as the device tells them; which of them steers depends on how it is held. */
  tilt({ gamma, beta }: { gamma: number; beta: number }, isWide: boolean): void {
    if (Math.abs(beta) > 90) {
      // The screen looks down on a player who lies on his back: it is told as turned over.
      this.tilt({ gamma: -gamma, beta: Math.sign(beta) * 180 - beta }, isWide);
      return;
    }
    const angle = isWide ? (gamma > 0 ? beta : -beta) : beta > 0 ? -gamma : gamma;
    this.manualSteering = clamp(angle / FULL_TILT, -1, 1);
  }
}
