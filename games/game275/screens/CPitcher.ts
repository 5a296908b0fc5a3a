import { type Container, Sprite, type Texture } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { range } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { settings } from '../globals.ts';

/** Pixels per canvas unit in the pictures of all players. */
export const FINE = 1.25;

/** Shows the pitcher. */
export class CPitcher {
  private readonly frames: Texture[];
  private readonly figure: Sprite;

  constructor(parent: Container) {
    this.frames = range(0, settings.NUM_SPRITE_PLAYERS - 1).map((i) => getSprite(`pitcher_${i}`));
    this.figure = parent.addChild(new Sprite({ texture: this.frames[0], scale: 1 / FINE }));
    this.figure.position.set(settings.PITCHER_X, settings.PITCHER_Y);
  }

  viewPitcher(index: number): void {
    this.figure.texture = this.frames[index]!;
    this.figure.visible = true;
  }

  hidePitcher(_index: number): void {
    this.figure.visible = false;
  }
}
