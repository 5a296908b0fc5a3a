import type { Container, Sprite, Texture } from 'pixi.js';
import type { Body } from '../../../kits/class-per-file-studio/ball-3d/BallWorld.ts';
import type { DepthObject } from '../../../kits/class-per-file-studio/ball-3d/sort-depth.ts';
import { tweensIn } from '../../../kits/class-per-file-studio/Layer.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { back } from '../../../platform/ease.ts';
import { cutGrid } from '../../../platform/sheet.ts';
import type { Tweens } from '../../../platform/tweens.ts';

const STATES = ['normal', 'perfect'] as const;
export type GlovesState = (typeof STATES)[number];

/** Seconds until the gloves have their normal size again after a hit. */
const GIVE = 0.28;
/** Opacity of the gloves before a save, so that the striker and the ball are visible through them. */
const CLEAR = 0.55;
const CLEARING = 0.15;

/** The keeper's gloves. They follow the finger at once, without a tween and without waiting for a tick. */
export class CGloves implements DepthObject {
  private readonly picture: Sprite;
  private readonly frames: Texture[];
  private readonly tweens: Tweens;

  constructor(
    iX: number,
    iY: number,
    oSprite: Texture,
    private readonly oPhysics: Body | null,
    oParentContainer: Container,
  ) {
    this.tweens = tweensIn(oParentContainer);
    this.frames = cutGrid(oSprite, oSprite.width / STATES.length, oSprite.height, STATES.length);
    this.picture = oParentContainer.addChild(createCentred(this.frames[0]!, iX, iY));
  }

  setPosition(x: number, y: number): void {
    this.picture.position.set(x, y);
  }

  changeState(szText: GlovesState): void {
    this.picture.texture = this.frames[STATES.indexOf(szText)]!;
  }

  /** In degrees. */
  setRotation(fValue: number): void {
    this.picture.angle = fValue;
  }

  /** Makes the gloves smaller for a moment, as if the ball pressed them back. */
  give(): void {
    const { scale } = this.picture;
    scale.set(0.8);
    this.tweens.to(scale, { x: 1, y: 1 }, GIVE, { ease: back.out });
  }

  setClear(isClear: boolean): void {
    this.tweens.stop(this.picture);
    this.tweens.to(this.picture, { alpha: isClear ? CLEAR : 1 }, CLEARING);
  }

  getX(): number {
    return this.picture.x;
  }

  getY(): number {
    return this.picture.y;
  }

  getPhysics(): Body | null {
    return this.oPhysics;
  }

  getObject(): Sprite {
    return this.picture;
  }

  getDepthPos(): number {
    return this.oPhysics?.position.y ?? 0;
  }

  unload(): void {
    this.picture.destroy();
  }
}
