import { Text } from 'pixi.js';
import { PlainText } from '../scene/plain-text.ts';
import { addNode } from './nodes.ts';

// Only games that import this file carry the weight of drawing texts.

addNode(PlainText, (thing) => {
  const display = new Text();
  return {
    display,
    update() {
      const { text, font, size, bold, align, width, tint, originX, originY, zoom } = thing;
      const { style } = display;
      if (display.text !== text) display.text = text;
      if (style.fontFamily !== font) style.fontFamily = font;
      if (style.fontSize !== size) style.fontSize = size;
      const weight = bold ? 'bold' : 'normal';
      if (style.fontWeight !== weight) style.fontWeight = weight;
      if (style.align !== align) style.align = align;
      if (style.wordWrapWidth !== width) Object.assign(style, { wordWrap: width > 0, wordWrapWidth: width });
      if (style.fill !== 0xffffff) style.fill = 0xffffff;
      display.tint = tint;
      display.anchor.set(originX, originY);
      display.scale.set(zoom);
    },
  };
});
