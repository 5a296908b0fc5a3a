import type { Container, Texture } from 'pixi.js';
import { CLevelBut as LevelButton } from '../../../kits/class-per-file-studio/widgets/CLevelBut.ts';

/** A button for levels that a script of the page adds. The game's own levels have names instead of numbers. */
export class CLevelBut extends LevelButton {
  constructor(x: number, y: number, label: string | number, image: Texture, active: boolean, parent?: Container) {
    super(x, y, label, image, active, parent, '#191919');
  }
}
