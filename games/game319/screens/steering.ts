import { Container, Rectangle } from 'pixi.js';
import { followPointers, listen } from '../../../kits/class-per-file-studio/input/StagePointers.ts';
import { distanceV2, type Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import type { Touch } from '../../../platform/pointers.ts';
import { settings } from '../globals.ts';

const { CANVAS_WIDTH: W, CANVAS_HEIGHT: H } = settings;
/** A thumb that only holds the phone moves less than so far. */
const REST = 40;

/**
 * Tells wherever the mouse is, pressed or not, or the finger that steers: the one that came down last, until another one
 * moves on. One that presses a button above the pad steers nothing.
 */
export function createSteering(parent: Container, moved: (at: Spot) => void): void {
  const pad = parent.addChild(new Container());
  pad.hitArea = new Rectangle(-4 * W, -4 * H, 9 * W, 9 * H);
  /** Where each is, or was when it last steered; the last one steers. */
  let fingers: Touch[] = [];
  const steer = (touch: Touch) => {
    fingers = [...fingers.filter(({ id }) => id !== touch.id), touch];
    moved(touch);
  };
  listen(pad, {
    press: steer,
    release: ({ id }) => {
      fingers = fingers.filter((finger) => finger.id !== id);
    },
  });
  followPointers(pad, (touch, holdsButton) => {
    if (holdsButton) return;
    const finger = fingers.find(({ id }) => id === touch.id);
    if (fingers.length === 0) moved(touch);
    else if (finger && (finger === fingers[fingers.length - 1] || distanceV2(finger, touch) > REST)) steer(touch);
  });
}
