import { Container, Sprite, Texture, TilingSprite } from 'pixi.js';
import { Burst } from '../scene/burst.ts';
import { FontText } from '../scene/font-text.ts';
import { type Thing, Tiled } from '../scene/thing.ts';
import { burstNode } from './burst.ts';
import type { Pictures } from './pictures.ts';

/** What draws one object: its picture, brought up to date before each frame. */
export interface Node {
  readonly display: Container;
  update(): void;
  stretched?: boolean;
  /** Takes it off the screen where it isn't just to be destroyed. */
  close?(): void;
}

type Maker = (thing: Thing, pictures: Pictures) => Node;
const added = new Map<unknown, Maker>();

/** Tells how objects of a further class are drawn. */
export function addNode<T extends Thing>(
  kind: new (...values: never[]) => T,
  make: (thing: T, pictures: Pictures) => Node,
): void {
  added.set(kind, make as unknown as Maker);
}

/** Position, angle and opacity are set for all objects alike; a node adds what is its own. */
export function nodeFor(thing: Thing, pictures: Pictures): Node {
  const make = added.get(thing.constructor);
  if (make) return make(thing, pictures);
  if (thing instanceof FontText) return fontNode(thing, pictures);
  if (thing instanceof Burst) return burstNode(thing, textureOf(thing, pictures));
  return thing instanceof Tiled ? tiledNode(thing, pictures) : spriteNode(thing, pictures);
}

function textureOf({ picture, animation, frame }: Thing, pictures: Pictures): Texture {
  // An object without a picture is an area of its tint.
  if (picture === '') return Texture.WHITE;
  const frames = pictures.frames(picture, animation);
  return frames[Math.min(frames.length - 1, Math.floor(frame))] ?? Texture.EMPTY;
}

function spriteNode(thing: Thing, pictures: Pictures): Node {
  const display = new Sprite();
  let texture = Texture.EMPTY;
  let picture = '';
  let animation = '';
  let frame = -1;
  return {
    display,
    update() {
      const other = thing.picture !== picture || thing.animation !== animation || thing.frame !== frame;
      // One that is missing may still be loading.
      if (other || texture === Texture.EMPTY) {
        ({ picture, animation, frame } = thing);
        texture = textureOf(thing, pictures);
        display.texture = texture;
      }
      const { width, height } = texture.orig;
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
  const display = new TilingSprite({ texture: textureOf(thing, pictures) });
  return {
    display,
    update() {
      display.anchor.set(thing.originX, thing.originY);
      if (display.width !== thing.width) display.width = thing.width;
      if (display.height !== thing.height) display.height = thing.height;
      display.tint = thing.tint;
    },
  };
}

function fontNode(thing: FontText, pictures: Pictures): Node {
  const display = new Container();
  let shown: { text: string; spacing: number; align: string } | undefined;
  const write = () => {
    display.removeChildren();
    const font = pictures.font(thing.picture);
    // It may still be loading.
    if (!font) return false;
    const widths = [...thing.text].map((sign) => (font.widths?.[sign] ?? font.w) + thing.spacing);
    const all = widths.reduce((sum, width) => sum + width, -thing.spacing);
    let x = { left: 0, centre: -all / 2, right: -all }[thing.align];
    [...thing.text].forEach((sign, i) => {
      const letter = font.letters.get(sign);
      const width = widths[i]! - thing.spacing;
      if (letter) {
        // Each letter stands in the middle of its cell, however wide the cell is.
        const sprite = new Sprite({ texture: letter, anchor: 0.5 });
        sprite.position.set(x + width / 2, 0);
        display.addChild(sprite);
      }
      x += widths[i]!;
    });
    return true;
  };
  return {
    display,
    update() {
      const { text, spacing, align } = thing;
      const same = shown?.text === text && shown.spacing === spacing && shown.align === align;
      if (!same && write()) shown = { text, spacing, align };
      const scale = thing.scale * thing.zoom;
      display.scale.set(thing.mirrored ? -scale : scale, thing.flipped ? -scale : scale);
    },
  };
}
