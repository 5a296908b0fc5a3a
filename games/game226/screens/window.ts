import { Container, NineSliceSprite } from 'pixi.js';
import type { Pictures } from '../engine/pictures.ts';

/** What lies in the corners of a window's picture, and isn't stretched. */
const CORNER = 84;

/** A board of any size around its middle. */
export function board(pictures: Pictures, name: 'panel' | 'panel3', w: number, h: number): NineSliceSprite {
  const made = new NineSliceSprite({
    texture: pictures.get(name),
    leftWidth: CORNER,
    rightWidth: CORNER,
    topHeight: CORNER,
    bottomHeight: CORNER,
    width: w,
    height: h,
  });
  made.anchor.set(0.5);
  return made;
}

/** Pictures that come and go together. */
export const group = (...children: Container[]): Container => {
  const made = new Container();
  if (children.length) made.addChild(...children);
  return made;
};
