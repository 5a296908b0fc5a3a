import { type Container, Sprite } from 'pixi.js';
import type { Batching } from '../../../../kits/first-studio/gfx/batching.ts';
import type { SceneObject } from '../../../../kits/first-studio/levels/scene-3d.ts';

/** An object in a scene that is made of pictures. The nearer the object is, the more it moves when the viewer moves. */
export class PictureObject implements SceneObject {
  readonly sprite: Sprite;
  readonly material: SceneObject['material'];

  constructor(
    readonly name: string,
    private readonly pictures: Batching,
    private readonly image: string,
    readonly x: number,
    readonly y: number,
    readonly depth: number,
    angle: number,
  ) {
    const sprite = new Sprite(pictures.getTexture(image));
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

  /** Whether a point of the screen is on the object itself, and not on the transparent part of its picture. */
  isAt(x: number, y: number, screen: Container): boolean {
    const { width, height } = this.pictures.getImgRect(this.image);
    const at = this.sprite.toLocal({ x, y }, screen);
    return this.pictures.hittestPoint(this.image, at.x + width / 2, at.y + height / 2, 128);
  }

  /** `eye`: how far the viewer has moved to the side. */
  place(eye: number): void {
    this.sprite.position.set(this.x - eye * this.depth, this.y);
  }
}
