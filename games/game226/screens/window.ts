import { Container, Graphics, NineSliceSprite } from 'pixi.js';
import type { Pictures } from '../engine/pictures.ts';

/** Pixels of each corner of a window's picture. The corners aren't stretched. */
const CORNER = 84;
/** The frame and the board of a window: distances from its left, upper, right and lower edge, and colours. */
const FRAME = { inset: [20, 14, 20, 36], radius: 42, colour: 0x4a4fc0 };
const BOARD = { inset: [36, 30, 36, 52], radius: 32, colour: 0x2f3476 };

/** A board of any size. Its origin is in its middle. */
export class Board extends Container {
  readonly size = { w: 0, h: 0 };
  /** Without a graphics card, thin gaps appear between the pieces of the picture. This layer fills them. */
  private readonly plate = new Graphics();
  private readonly picture: NineSliceSprite;

  constructor(pictures: Pictures, name: 'panel' | 'panel3', w: number, h: number) {
    super();
    this.picture = new NineSliceSprite({
      texture: pictures.get(name),
      leftWidth: CORNER,
      rightWidth: CORNER,
      topHeight: CORNER,
      bottomHeight: CORNER,
    });
    this.picture.anchor.set(0.5);
    this.addChild(this.plate, this.picture);
    this.resize(w, h);
  }

  resize(w: number, h: number): void {
    Object.assign(this.size, { w, h });
    this.picture.width = w;
    this.picture.height = h;
    this.plate.clear();
    for (const { inset, radius, colour } of [FRAME, BOARD]) {
      const [left, top, right, bottom] = inset as [number, number, number, number];
      this.plate.roundRect(left - w / 2, top - h / 2, w - left - right, h - top - bottom, radius).fill(colour);
    }
  }
}

/** Makes a group of pictures that appear and disappear together. */
export const group = (...children: Container[]): Container => {
  const made = new Container();
  if (children.length) made.addChild(...children);
  return made;
};
