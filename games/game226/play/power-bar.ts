import { Container, type Sprite, type Texture } from 'pixi.js';
import type { Tweens } from '../../../platform/tweens.ts';
import type { Pictures } from '../engine/pictures.ts';
import { pictureInfo } from '../picture-list.ts';
import { sprite } from '../screens/sprite.ts';

/** Pixels that the finger moves for a full pull. */
export const FULL_PULL = 500;
/** The small cue's tip: pixels above the bar's middle at rest, and pixels that it moves for each pixel of the pull. */
const TIP = 250;
const PACE = 0.9;
/** Pixels from the bar's middle down to the end of the slot. */
const BOTTOM = 276;
const CUE = 1.3;

/** The bar at the edge of a touch screen. A finger pulls its small cue back, and the colours of the power appear. */
export class PowerBar extends Container {
  private readonly power: Texture;
  private readonly cue: Sprite;
  private readonly shaft: Texture;
  private pulled = 0;

  constructor(
    pictures: Pictures,
    private readonly tweens: Tweens,
  ) {
    super();
    const { w, h } = pictureInfo('powerBarBase');
    this.power = pictures.part('powerBarBase');
    const power = sprite(pictures, 'powerBarBase', -w / 2, -h / 2, 0);
    power.texture = this.power;
    // The small cue points up. It is cut off at the end of the slot.
    this.shaft = pictures.part('cue');
    this.cue = sprite(pictures, 'cue', 0, 0, { x: 1, y: 0.5 });
    this.cue.texture = this.shaft;
    this.cue.angle = -90;
    this.cue.scale.set(CUE);
    this.addChild(sprite(pictures, 'powerBarBG'), power, this.cue, sprite(pictures, 'powerBarTop'));
    this.pull = 0;
  }

  /** How many pixels the finger has pulled the small cue. */
  get pull(): number {
    return this.pulled;
  }
  set pull(pull: number) {
    this.pulled = pull;
    const { h } = pictureInfo('powerBarBase');
    this.power.frame.height = Math.max(1, (h * pull) / FULL_PULL);
    this.power.update();
    this.cue.y = PACE * pull - TIP;
    const whole = pictureInfo('cue').w;
    const seen = Math.min(whole, (BOTTOM - this.cue.y) / CUE);
    this.shaft.frame.width = seen;
    this.shaft.frame.x = whole - seen;
    this.shaft.update();
  }

  /** Where the small cue's tip is on the screen. */
  get tip(): { x: number; y: number } {
    return { x: this.x, y: this.y + this.cue.y };
  }

  letGo(seconds: number): void {
    this.tweens.value(this.pulled, 0, seconds, (pull) => {
      this.pull = pull;
    });
  }
}
