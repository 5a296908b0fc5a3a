import { type Canvas, newCanvas } from '../../base/canvas.ts';
import type { AtlasFrame } from '../../recipe.ts';
import { INK } from '../../ui/index.ts';
import { frame } from './frames.ts';

// Small pictures by which players choose a board or a set of pieces.

const CARD = { w: 176, h: 124, scale: 0.42 };
const SET = { w: 150, h: 88 };

/** The upper left part of a board as a card. */
export const boardPreview = (board: () => Canvas | Promise<Canvas>): AtlasFrame =>
  frame(CARD.w, CARD.h, async () => {
    const whole = await board();
    const { w, h, scale } = CARD;
    const [canvas, g] = newCanvas(w, h);
    const card = (inset: number) => {
      g.beginPath();
      g.roundRect(inset, inset, w - 2 * inset, h - 2 * inset, 16 - inset);
    };
    g.fillStyle = INK;
    card(0);
    g.fill();
    g.fillStyle = '#ffffff';
    card(3);
    g.fill();
    card(5.5);
    g.clip();
    g.drawImage(whole, 4, 3, whole.width * scale, whole.height * scale);
    return canvas;
  });

/** A light and a dark piece side by side. `light` and `dark` draw a piece of `size` pixels. */
export const setPreview = (light: (size: number) => Canvas, dark: (size: number) => Canvas): AtlasFrame =>
  frame(SET.w, SET.h, () => {
    const { w, h } = SET;
    const [canvas, g] = newCanvas(w, h);
    g.drawImage(dark(h), w - h + 5, 0);
    g.drawImage(light(h), -5, 0);
    return canvas;
  });
