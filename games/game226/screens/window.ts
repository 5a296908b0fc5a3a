import { Container, Graphics, NineSliceSprite } from 'pixi.js';
import type { Pictures } from '../engine/pictures.ts';

/** What lies in the corners of a window's picture, and isn't stretched. */
const CORNER = 84;
/** Where the picture's frame begins and ends, from its left, upper, right and lower edge; and the colours of both. */
const FRAME = { inset: [20, 14, 20, 36], radius: 42, colour: 0x4a4fc0 };
const BOARD = { inset: [36, 30, 36, 52], radius: 32, colour: 0x2f3476 };

/** A board of any size around its middle. */
export class Board extends Container {
  readonly size = { w: 0, h: 0 };
  /** Without a graphics card the picture's pieces leave hairlines between them: this shows there, not the table. */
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

/** Pictures that come and go together. */
export const group = (...children: Container[]): Container => {
  const made = new Container();
  if (children.length) made.addChild(...children);
  return made;
};
