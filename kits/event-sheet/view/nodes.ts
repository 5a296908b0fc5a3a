import { type Container, Sprite, Texture, TilingSprite } from 'pixi.js';
import { Burst } from '../scene/burst.ts';
import { FontText } from '../scene/font-text.ts';
import { type Thing, Tiled } from '../scene/thing.ts';
import { burstNode } from './burst.ts';
import { fontNode } from './font-text.ts';
import type { Pictures } from './pictures.ts';

/** Draws one object. `update` is called before each frame. */
export interface Node {
  readonly display: Container;
  update(): void;
  stretched?: boolean;
  /** Removes the display from the screen, if it must not simply be destroyed. */
  close?(): void;
}

type Maker = (thing: Thing, pictures: Pictures) => Node;
const added = new Map<unknown, Maker>();

/** Defines how objects of another class are drawn. */
export function addNode<T extends Thing>(
  kind: new (...values: never[]) => T,
  make: (thing: T, pictures: Pictures) => Node,
): void {
  added.set(kind, make as unknown as Maker);
}

/** Returns the node that draws an object. `screen-view.ts` sets position, angle and opacity for all nodes alike. */
export function nodeFor(thing: Thing, pictures: Pictures): Node {
  const make = added.get(thing.constructor);
  if (make) return make(thing, pictures);
  if (thing instanceof FontText) return fontNode(thing, pictures);
  if (thing instanceof Burst) return burstNode(thing, textureOf(thing, pictures));
  return thing instanceof Tiled ? tiledNode(thing, pictures) : spriteNode(thing, pictures);
}

/** Returns a function that finds an object's texture. It searches again only when the object or the pictures change. */
function textureOf(thing: Thing, pictures: Pictures): () => Texture {
  let texture = Texture.EMPTY;
  let [picture, animation, frame, state] = ['', '', -1, -1];
  return () => {
    const same = thing.picture === picture && thing.animation === animation && thing.frame === frame;
    if (same && state === pictures.state) return texture;
    ({ picture, animation, frame } = thing);
    state = pictures.state;
    const frames = pictures.frames(picture, animation);
    // An object without a picture is an area in the colour of its tint.
    texture =
      picture === '' ? Texture.WHITE : (frames[Math.min(frames.length - 1, Math.floor(frame))] ?? Texture.EMPTY);
    return texture;
  };
}

function spriteNode(thing: Thing, pictures: Pictures): Node {
  const display = new Sprite();
  const texture = textureOf(thing, pictures);
  return {
    display,
    update() {
      display.texture = texture();
      const { width, height } = display.texture.orig;
      display.anchor.set(thing.originX, thing.originY);
      display.scale.set(
        ((thing.mirrored ? -1 : 1) * thing.zoom * thing.width) / width,
        ((thing.flipped ? -1 : 1) * thing.zoom * thing.height) / height,
      );
      display.tint = thing.tint;
    },
  };
}

function tiledNode(thing: Tiled, pictures: Pictures): Node {
  const display = new TilingSprite();
  const texture = textureOf(thing, pictures);
  return {
    display,
    update() {
      display.texture = texture();
      display.anchor.set(thing.originX, thing.originY);
      if (display.width !== thing.width) display.width = thing.width;
      if (display.height !== thing.height) display.height = thing.height;
      display.tint = thing.tint;
    },
  };
}
