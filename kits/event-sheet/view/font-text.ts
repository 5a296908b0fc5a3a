/*
 * Draws text in a picture font with one sprite per letter. `update` compares the font and the
 * fields in `WRITTEN` with those of the last writing, and has `letters` build new sprites only if
 * one differs. Otherwise it just sets scale and tint.
 */
import { Container, Sprite } from 'pixi.js';
import { type FontText, linesOf } from '../scene/font-text.ts';
import type { Node } from './nodes.ts';
import type { Font, Pictures } from './pictures.ts';

const START = { left: 0, centre: 0.5, right: 1, top: 0, middle: 0.5, bottom: 1 };
const WRITTEN = ['picture', 'text', 'width', 'scale', 'spacing', 'leading', 'align', 'lies'] as const;

export function fontNode(thing: FontText, pictures: Pictures): Node {
  const display = new Container();
  let written: Font | undefined;
  let shown: unknown[] = [];
  return {
    display,
    update() {
      const font = pictures.font(thing.picture);
      if (font !== written || WRITTEN.some((field, i) => thing[field] !== shown[i])) {
        for (const letter of display.removeChildren()) letter.destroy();
        // The font may still be loading. Letters are added one by one, because `addChild()` fails without a letter.
        if (font) for (const letter of letters(thing, font)) display.addChild(letter);
        written = font;
        shown = WRITTEN.map((field) => thing[field]);
      }
      const scale = thing.scale * thing.zoom;
      display.scale.set(thing.mirrored ? -scale : scale, thing.flipped ? -scale : scale);
      display.tint = thing.tint;
    },
  };
}

function letters({ text, width, scale, spacing, leading, align, lies }: FontText, font: Font): Sprite[] {
  const wide = (sign: string) => font.widths?.[sign] ?? font.w;
  const widthOf = (part: string) => [...part].reduce((sum, sign) => sum + wide(sign) + spacing, -spacing);
  // Lines break in the font's own units, because the container is scaled later: width 200 at scale
  // 2 leaves 100. So `scale` must be in `WRITTEN`, while `zoom` needn't be.
  const lines = linesOf(text, width > 0 ? width / scale : Infinity, widthOf);
  const high = font.h + leading;
  // The middle of the first row. With `h` 20, `leading` 4 and two lines that lie in the middle, it
  // is 10 - 0.5 * 44 = -12, and the second row is at 12.
  const top = font.h / 2 - START[lies] * (lines.length * high - leading);
  const sprites: Sprite[] = [];
  lines.forEach((line, row) => {
    let x = -START[align] * widthOf(line);
    for (const sign of line) {
      const letter = font.letters.get(sign);
      if (letter) {
        // In the picture, each letter is in the middle of its cell. So the sprite is placed by its middle.
        const sprite = new Sprite({ texture: letter, anchor: 0.5 });
        sprite.position.set(x + wide(sign) / 2, top + row * high);
        sprites.push(sprite);
      }
      // Moves on even without a letter in the font, so that such a sign leaves a gap.
      x += wide(sign) + spacing;
    }
  });
  return sprites;
}
