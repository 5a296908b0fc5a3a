import { type Container, Rectangle, type Sprite } from 'pixi.js';
import { getSprite, ticker } from '../../../kits/class-per-file-studio/globals.ts';
import { listen } from '../../../kits/class-per-file-studio/input/StagePointers.ts';
import { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { distanceV2, type Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import { quad } from '../../../platform/ease.ts';

/** Presses up to this many pixels beside the buttons count, too. */
const MARGIN = 40;
const PRESSED = 0.9;

interface Held {
  up(isHeld: boolean): void;
  down(isHeld: boolean): void;
}

/** Two buttons that steer the rods of one side. A thumb can slide from one button to the other. */
export class RodButtons {
  private readonly layer: Layer;
  private readonly buttons: readonly { picture: Sprite; hold: (isHeld: boolean) => void }[];
  /** The button that each finger holds. */
  private readonly fingers = new Map<number, number>();

  constructor(parent: Layer, held: Held) {
    this.layer = new Layer(parent);
    const add = (image: string) => this.layer.addChild(createCentred(getSprite(image)));
    this.buttons = [
      { picture: add('arrow'), hold: held.up },
      { picture: add('arrow_down'), hold: held.down },
    ];
    const take = ({ id, x, y }: Spot & { id: number }) => this.hold(id, this.nearest({ x, y }));
    listen(this.layer, { press: take, move: take, release: ({ id }) => this.hold(id) });
  }

  /** Puts the buttons above a layer that blocks presses. */
  setOnTop(parent: Container): void {
    parent.addChild(this.layer);
  }

  place(up: Spot, down: Spot): void {
    const [first, second] = this.buttons.map(({ picture }) => picture);
    first!.position.copyFrom(up);
    second!.position.copyFrom(down);
    const { width: w, height: h } = first!.texture;
    this.layer.hitArea = new Rectangle(
      Math.min(up.x, down.x) - w / 2 - MARGIN,
      Math.min(up.y, down.y) - h / 2 - MARGIN,
      Math.abs(up.x - down.x) + w + 2 * MARGIN,
      Math.abs(up.y - down.y) + h + 2 * MARGIN,
    );
  }

  private nearest(at: Spot): number {
    const [up, down] = this.buttons.map(({ picture }) => distanceV2(at, picture));
    return up! < down! ? 0 : 1;
  }

  private hold(finger: number, button?: number): void {
    if (this.fingers.get(finger) === button) return;
    if (button === undefined) this.fingers.delete(finger);
    else this.fingers.set(finger, button);
    const held = [...this.fingers.values()];
    this.buttons.forEach(({ picture, hold }, i) => {
      const isHeld = held.includes(i);
      hold(isHeld);
      picture.tint = isHeld ? 0xd8d8e4 : 0xffffff;
      const size = isHeld ? PRESSED : 1;
      ticker().feedback.stop(picture.scale);
      if (isHeld) picture.scale.set(size);
      else ticker().feedback.to(picture.scale, { x: size, y: size }, 0.12, { ease: quad.out });
    });
  }
}
