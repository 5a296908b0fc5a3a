import { Container } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { GameText } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { texts } from '../texts.ts';
import { lettering } from './lettering.ts';

/** Pixels from the text to the centre of the ball beside it. */
const GAP = 38;

/** Shows how many penalties of the series have been taken. */
export class CLaunchBoard extends Container {
  private readonly text = new GameText('', 0, 0, { ...lettering(50), align: 'right', baseline: 'middle' });
  private readonly icon = createCentred(getSprite('shot_left'));

  constructor(parent: Container) {
    super();
    this.addChild(this.text, this.icon);
    parent.addChild(this);
  }

  refresh(taken: number, total: number): void {
    this.text.setText(`${taken} ${texts.TEXT_OF} ${total}`);
    this.icon.x = -this.text.width - GAP;
  }
}
