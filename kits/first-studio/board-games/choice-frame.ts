import type { Sprite } from 'pixi.js';
import type { Menu } from '../menus/menu.ts';
import { Plate } from './plate.ts';

const CORNER = 40;
/** It lies behind the button and is seen so far around its picture. */
const BEYOND = 6;

/** Marks the button that is chosen. */
export class ChoiceFrame extends Plate {
  constructor(menu: Menu) {
    super(menu.getBitmapData('choice'), CORNER);
    this.visible = false;
  }

  /** Shown around a button of the same group, or around none. */
  mark(button: Sprite | null): void {
    this.visible = button !== null;
    if (!button) return;
    // The size of its picture: the button itself is smaller while it is pressed.
    const { width, height } = button.texture;
    this.resize(width + 2 * BEYOND, height + 2 * BEYOND);
    this.position.set(button.x - BEYOND, button.y - BEYOND);
  }
}
