import { type Container, Sprite } from 'pixi.js';
import type { Batching } from '../../../../kits/first-studio/gfx/batching.ts';
import type { SceneObject } from '../../../../kits/first-studio/levels/scene-3d.ts';

/** A thing in a scene of pictures; the nearer it is, the further it moves with the eye. */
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

  /** Whether the thing itself is seen at a point of the screen, and not just the air around it. */
  isAt(x: number, y: number, screen: Container): boolean {
    const { width, height } = this.pictures.getImgRect(this.image);
    const at = this.sprite.toLocal({ x, y }, screen);
    return this.pictures.hittestPoint(this.image, at.x + width / 2, at.y + height / 2, 128);
  }

  /** `eye` is how far the viewer has moved to the side. */
  place(eye: number): void {
    this.sprite.position.set(this.x - eye * this.depth, this.y);
  }
}
