import { Container, type PointData, Sprite, type Texture } from 'pixi.js';
import type { PictureName } from '../picture-list.ts';
import type { Pictures } from './pictures.ts';

interface ButtonFrames {
  out: Texture;
  /** Shown under the mouse pointer, and while the button is pressed. */
  over: Texture;
}

const PRESSED = 0xc9cfe6;

/** A picture that calls `act` when the player presses and releases it. */
export class Button extends Container {
  /** Whether the button accepts presses now. */
  live = true;
  private readonly face: Sprite;
  private hovered = false;
  private pressed = false;

  constructor(
    private look: ButtonFrames,
    readonly act: () => void,
    anchor: { x: number; y: number } = { x: 0.5, y: 0.5 },
  ) {
    super();
    this.face = new Sprite({ texture: look.out, anchor });
    this.addChild(this.face);
  }

  get frames(): ButtonFrames {
    return this.look;
  }
  set frames(look: ButtonFrames) {
    this.look = look;
    this.show();
  }

  set over(on: boolean) {
    if (this.hovered === on || this.destroyed) return;
    this.hovered = on;
    this.show();
  }
  set down(on: boolean) {
    if (this.pressed === on || this.destroyed) return;
    this.pressed = on;
    this.show();
  }

  moveAnchor(x: number, y: number): void {
    this.face.anchor.set(x, y);
  }

  /** Distance in pixels from a place to the button. It is 0 on the button. */
  distanceTo(at: PointData, stage: Container): number {
    const { x, y } = this.toLocal(at, stage);
    const { anchor, texture } = this.face;
    const left = -anchor.x * texture.width;
    const top = -anchor.y * texture.height;
    return Math.hypot(Math.max(left - x, 0, x - left - texture.width), Math.max(top - y, 0, y - top - texture.height));
  }

  private show(): void {
    this.face.texture = this.hovered || this.pressed ? this.look.over : this.look.out;
    this.face.tint = this.pressed ? PRESSED : 0xffffff;
    this.face.y = this.pressed ? 4 : 0;
  }
}

/** Makes a button from a picture with two frames: normal, and under the mouse pointer. */
export function sheetButton(pictures: Pictures, name: PictureName, act: () => void, anchor?: { x: number; y: number }) {
  const [out, over = out] = pictures.frames(name);
  return new Button({ out: out!, over: over! }, act, anchor);
}

/** A press at most this many pixels beside a button still counts for it. */
const BESIDE = 32;
/** Buttons with less opacity than this can't be pressed, because they are still fading in. */
const SEEN = 0.25;

/** The button at a place of the stage, or the nearest button beside that place. */
export function buttonAt(stage: Container, at: PointData): Button | null {
  let found: Button | null = null;
  let nearest = BESIDE;
  const look = (node: Container): void => {
    if (!node.visible || node.alpha < SEEN) return;
    if (node instanceof Button && node.live) {
      const far = node.distanceTo(at, stage);
      // If several buttons are at this place, the top one counts. It comes last in the list of children.
      if (far < nearest || far === 0) {
        nearest = far;
        found = node;
      }
    }
    for (const child of node.children) look(child as Container);
  };
  look(stage);
  return found;
}
