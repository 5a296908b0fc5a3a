import type { Sprite } from 'pixi.js';
import type { Menu } from '../menus/menu.ts';
import { Plate } from './plate.ts';

const CORNER = 40;
/** The frame lies behind the button and extends beyond its picture by this many units on each side. */
const BEYOND = 6;

/** Marks the chosen button. */
export class ChoiceFrame extends Plate {
  constructor(menu: Menu) {
    super(menu.getBitmapData('choice'), CORNER);
    this.visible = false;
  }

  /** Shows the frame around a button of the same group. Null hides it. */
  mark(button: Sprite | null): void {
    this.visible = button !== null;
    if (!button) return;
    // Use the picture's size, because the button itself is smaller while it is pressed.
    const { width, height } = button.texture;
    this.resize(width + 2 * BEYOND, height + 2 * BEYOND);
    this.position.set(button.x - BEYOND, button.y - BEYOND);
  }
}
