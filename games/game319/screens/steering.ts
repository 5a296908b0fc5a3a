import type { Container } from 'pixi.js';
import { followPointers } from '../../../kits/class-per-file-studio/input/StagePointers.ts';
import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import { steers } from '../../../platform/pointers.ts';

/** Reports where the mouse is, pressed or not, or the finger that steers. A finger on a button doesn't steer. */
export function createSteering(parent: Container, moved: (at: Spot) => void): void {
  followPointers(parent, (touch, holdsButton) => {
    if (!holdsButton && steers(touch)) moved(touch);
  });
}
