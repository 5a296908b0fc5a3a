import { Sprite } from 'pixi.js';
import type { Pictures } from '../engine/pictures.ts';
import type { PictureName } from '../picture-list.ts';

/** Makes a picture at a place. `anchor` is the point of the picture that lies there, by default its middle. */
export function sprite(
  pictures: Pictures,
  name: PictureName,
  x = 0,
  y = 0,
  anchor: number | { x: number; y: number } = 0.5,
  frame = 0,
): Sprite {
  const made = new Sprite({ texture: pictures.get(name, frame), anchor });
  made.position.set(x, y);
  return made;
}
