import { Container, Rectangle } from 'pixi.js';
import { followPointers, listen } from '../../../kits/class-per-file-studio/input/StagePointers.ts';
import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import { settings } from '../globals.ts';

const { CANVAS_WIDTH: W, CANVAS_HEIGHT: H } = settings;

/**
 * Tells wherever the mouse is, pressed or not, or the finger that steers: the one that came down last. One that presses a
 * button above the pad steers nothing.
 */
export function createSteering(parent: Container, moved: (at: Spot) => void): void {
  const pad = parent.addChild(new Container());
  pad.hitArea = new Rectangle(-4 * W, -4 * H, 9 * W, 9 * H);
  const fingers: number[] = [];
  listen(pad, {
    press: (touch) => {
      fingers.push(touch.id);
      moved(touch);
    },
    release: ({ id }) => {
      fingers.splice(fingers.indexOf(id), 1);
    },
  });
  followPointers(pad, (touch, holdsButton) => {
    if (holdsButton) return;
    if (fingers.length === 0 || touch.id === fingers[fingers.length - 1]) moved(touch);
  });
}
