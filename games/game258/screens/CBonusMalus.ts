import { type Container, Texture } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { createSprite, cutFrames, range } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { TickMotion } from '../../../kits/class-per-file-studio/motion/TickMotion.ts';
import { back, quad } from '../../../platform/ease.ts';
import { settings } from '../globals.ts';
import { Token } from '../rules/Token.ts';

/** The sprite sheet of each kind of power-up: its name, frames per row, and number of frames. */
const SHEETS = [
  ['large_bonus', 5, 10],
  ['short_malus', 5, 10],
  ['super_shot', 3, 9],
  ['double_balls', 3, 9],
  ['crazy_ball', 5, 10],
] as const;
const HEIGHT = 95;

/** The frames of a kind of power-up. */
function tokenFrames(type: number): Texture[] {
  const [name, columns] = SHEETS[type]!;
  const sheet = getSprite(name);
  return cutFrames([sheet], sheet.width / columns, HEIGHT);
}

/** A still picture of each kind of power-up. */
export const tokenPictures = (): Texture[] => SHEETS.map((_, type) => tokenFrames(type)[0] ?? Texture.EMPTY);

/** The visible power-up. */
export class CBonusMalus extends Token {
  private readonly _oContainer: Layer;
  private readonly motion: TickMotion;

  constructor(x: number, y: number, type: number, parent: Container) {
    const [, , count] = SHEETS[type]!;
    const frames = tokenFrames(type);
    const { width = 0 } = frames[0] ?? {};
    super(x, y, width / 2, type);
    const sprite = createSprite(
      {
        frames,
        regX: width / 2,
        regY: HEIGHT / 2,
        framerate: settings.FPS,
        animations: { idle: { frames: range(0, count - 1), speed: 0.7 } },
      },
      'idle',
    );
    this._oContainer = new Layer(parent);
    this._oContainer.addChild(sprite);
    this.motion = new TickMotion(x, y);
    sprite.scale.set(0.2);
    this._oContainer.tweens.to(sprite.scale, { x: 1, y: 1 }, 0.35, { ease: back.out });
    this.draw(1);
  }

  draw(between: number): void {
    this.motion.place(this._oContainer, between);
  }

  override updateSpritePosition(): void {
    super.updateSpritePosition();
    this.motion.moveTo(this.getX(), this.getY());
  }

  override fadeOut(seconds: number): void {
    this._oContainer.tweens.to(this._oContainer, { alpha: 0 }, seconds);
  }

  /** The power-up bursts, unless it has already faded. */
  override unload(): void {
    const { _oContainer: container } = this;
    const { tweens } = container;
    tweens.to(container.scale, { x: 1.7, y: 1.7 }, 0.2, { ease: quad.out });
    tweens.to(container, { alpha: 0 }, 0.2, { done: () => container.remove() });
  }
}
