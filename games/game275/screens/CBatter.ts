import { type Container, Sprite, type Texture } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { range } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { settings, visit } from '../globals.ts';
import { FINE } from './CPitcher.ts';

/** Offset of the swing's pictures. They are larger, because the bat needs space on both sides. */
const SWING = { x: -180, y: -45 };

/** Shows the batter, who waits or swings. */
export class CBatter {
  private readonly waiting: Texture[];
  private readonly swinging: Texture[];
  private readonly figure: Sprite;

  constructor(parent: Container) {
    visit.s_oBatter = this;
    this.swinging = range(0, settings.NUM_SPRITE_BATTING - 1).map((i) => getSprite(`batter_batting_${i}`));
    this.waiting = range(0, settings.NUM_SPRITE_PLAYERS - 1).map((i) => getSprite(`batter_idle_${i}`));
    this.figure = parent.addChild(new Sprite({ scale: 1 / FINE }));
    this.viewBatter(0, false);
  }

  viewBatter(index: number, isSwing: boolean): void {
    const { x, y } = isSwing ? SWING : { x: 0, y: 0 };
    this.figure.texture = (isSwing ? this.swinging : this.waiting)[index]!;
    this.figure.position.set(settings.BATTER_X + x, settings.BATTER_Y + y);
    this.figure.visible = true;
  }

  hideBatter(_index: number, _isSwing: boolean): void {
    this.figure.visible = false;
  }
}
