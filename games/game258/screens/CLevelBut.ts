import type { Container, Texture } from 'pixi.js';
import { CLevelBut as LevelButton } from '../../../kits/class-per-file-studio/widgets/CLevelBut.ts';

/** For levels that a script of the page offers; those of the game have names instead of numbers. */
export class CLevelBut extends LevelButton {
  constructor(x: number, y: number, label: string | number, image: Texture, active: boolean, parent?: Container) {
    super(x, y, label, image, active, parent, '#191919');
  }
}
