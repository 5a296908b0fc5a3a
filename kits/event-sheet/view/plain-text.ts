import { type Container, Text } from 'pixi.js';
import { PlainText } from '../scene/plain-text.ts';
import { addNode } from './nodes.ts';
import { fontThatIsThere } from './web-fonts.ts';

// Only games that import this file contain the library's code for drawing texts.

const FINEST = 4;

addNode(PlainText, (thing) => {
  const display = new Text({ resolution: 1 });
  return {
    display,
    update() {
      const { text, font, size, bold, align, width, tint, originX, originY, zoom } = thing;
      const { style } = display;
      const family = fontThatIsThere(font);
      if (display.text !== text) display.text = text;
      if (style.fontFamily !== family) style.fontFamily = family;
      if (style.fontSize !== size) style.fontSize = size;
      const weight = bold ? 'bold' : 'normal';
      if (style.fontWeight !== weight) style.fontWeight = weight;
      if (style.align !== align) style.align = align;
      if (style.wordWrapWidth !== width) Object.assign(style, { wordWrap: width > 0, wordWrapWidth: width });
      // Set the colour in the style, because without a graphics card the tint of an older text would stay.
      if (style.fill !== tint) style.fill = tint;
      display.anchor.set(originX, originY);
      display.scale.set(zoom);
      const pixels = pixelsOf(display);
      if (pixels > display.resolution) display.resolution = pixels;
    },
  };
});

/**
 * Device pixels in a unit, so that letters are sharp. The number is rounded up, because letters would otherwise be
 * redrawn all the time while the window grows.
 */
function pixelsOf(display: Container): number {
  let pixels = Math.min(2, window.devicePixelRatio || 1);
  for (let { parent } = display; parent; { parent } = parent) pixels *= parent.scale.x;
  return Math.min(FINEST, Math.max(1, Math.ceil(pixels)));
}
