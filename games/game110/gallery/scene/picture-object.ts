import { Sprite, type Texture } from 'pixi.js';
import type { SceneObject } from '../../../../kits/first-studio/levels/scene-3d.ts';

/** A thing in a scene of pictures; the nearer it is, the further it moves with the eye. */
export class PictureObject implements SceneObject {
  readonly sprite: Sprite;
  readonly material: SceneObject['material'];

  constructor(
    readonly name: string,
    texture: Texture,
    readonly x: number,
    readonly y: number,
    readonly depth: number,
    angle: number,
  ) {
    const sprite = new Sprite(texture);
    sprite.anchor.set(0.5);
    sprite.angle = angle;
    this.sprite = sprite;
    this.material = sprite;
  }

  get visible(): boolean {
    return this.sprite.visible;
  }
  set visible(visible: boolean) {
    this.sprite.visible = visible;
  }

  /** `eye` is how far the viewer has moved to the side. */
  place(eye: number): void {
    this.sprite.position.set(this.x - eye * this.depth, this.y);
  }
}
