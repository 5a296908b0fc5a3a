import { Container, Sprite } from 'pixi.js';
import { LatePicture } from '../gfx/atlas.ts';

const PICTURE = 'img/Rotate_to_play.jpg';

/**
 * A picture over the whole screen that asks the player to turn the device. A game without this picture shows nothing.
 */
export class RotateNotice extends Container {
  private readonly picture = new LatePicture(PICTURE);
  private readonly sprite = this.addChild(new Sprite(this.picture.texture));

  constructor(width: number, height: number) {
    super();
    const fit = () => this.fit(width, height);
    this.picture.texture.on('update', fit);
    void this.picture.load();
  }

  fit(width: number, height: number): void {
    const { sprite } = this;
    const { orig } = sprite.texture;
    sprite.scale.set(Math.max(height / orig.height, width / orig.width));
    sprite.position.set((width - sprite.width) / 2, (height - sprite.height) / 2);
  }
}
