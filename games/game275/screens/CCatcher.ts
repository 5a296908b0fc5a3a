import { type Container, Sprite, type Texture } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { quad } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import { FINE } from './CPitcher.ts';

const PLACE = { x: 350, y: 790 };
const BREATH = { scale: 1.012, seconds: 1.1 };
/** Steps of the pitch after which the catcher reaches out, and after which the glove is where the ball will arrive. */
const REACHES = 25;
const IS_THERE = 33;
/** Seconds for which the catcher holds the ball, and seconds from then until the waiting pose. */
const HOLDS = 0.45;
const RISES = 0.2;

/** The catcher behind the plate, who catches every ball that passes the batter. */
export class CCatcher {
  private readonly frames: Texture[];
  private readonly figure: Sprite;

  constructor(
    parent: Container,
    private readonly tweens: Tweens,
  ) {
    this.frames = [0, 1, 2].map((i) => getSprite(`catcher_${i}`));
    const texture = this.frames[0]!;
    this.figure = parent.addChild(new Sprite({ texture, anchor: { x: 0, y: 1 }, scale: 1 / FINE }));
    this.figure.position.set(PLACE.x, PLACE.y + texture.height / FINE);
    const { scale, seconds } = BREATH;
    tweens.to(this.figure.scale, { y: scale / FINE }, seconds, { ease: quad.inOut, repeat: Infinity, reflect: true });
  }

  /** Call it once per tick with the steps of the current pitch, or with 0 if there is none. */
  watch(steps: number): void {
    this.show(steps > IS_THERE ? 2 : steps > REACHES ? 1 : 0);
  }

  /** Shows the catch, then returns to the waiting pose. */
  caught(): void {
    this.show(2);
    this.tweens.after(HOLDS, () => this.show(1));
    this.tweens.after(HOLDS + RISES, () => this.show(0));
  }

  private show(frame: number): void {
    this.figure.texture = this.frames[frame]!;
  }
}
