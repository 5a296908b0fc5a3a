import { type Canvas, newCanvas } from '../../base/canvas.ts';
import type { AtlasFrame, Draw } from '../../recipe.ts';
import {
  type ButtonLook,
  button,
  buttonPicture,
  drawing,
  fitted,
  type Paper,
  type Place,
  plate,
  TONES,
} from '../../ui/index.ts';

// How the pictures of the board games' screens are put together.

export type Frames = Record<string, AtlasFrame>;

export const frame = (w: number, h: number, draw: Draw): AtlasFrame => ({ w, h, draw });

export const drawn = (w: number, h: number, paint: (paper: Paper) => void): AtlasFrame =>
  frame(w, h, drawing(w, h, paint));

/** A thing that fills its picture. */
export const thing = (w: number, h: number, paint: (paper: Paper, at: Place) => void): AtlasFrame =>
  frame(
    w,
    h,
    fitted(w, h, (paper) => paint(paper, [0, 0])),
  );

/** How a game has ended. */
export const said = (text: string, tone = TONES.amber): AtlasFrame =>
  drawn(300, 84, (paper) => plate(paper, text, 150, 40, 284, 66, { tone, size: 42 }));

const SMALL = { w: 104, h: 96 };

export const round = (size: number, look: ButtonLook): AtlasFrame => frame(size, size, buttonPicture(size, size, look));
export const small = (look: ButtonLook): AtlasFrame =>
  frame(SMALL.w, SMALL.h, buttonPicture(SMALL.w, SMALL.h, { corner: 0.34, ...look }));
export const half = (look: ButtonLook): AtlasFrame => frame(160, 96, buttonPicture(160, 96, look));
export const wide = (look: ButtonLook): AtlasFrame => frame(256, 98, buttonPicture(256, 98, look));

/** A button with something of the game on its cap, which is drawn `k` times as fine. */
export const loaded = (w: number, h: number, look: ButtonLook, load: (k: number) => Canvas): AtlasFrame =>
  drawn(w, h, (paper) => {
    button(paper, w / 2, h / 2 - 2, { w: w - 8, h: h - 16 }, look);
    // Its shadow ends with the button.
    const g = paper.at();
    g.globalCompositeOperation = 'source-atop';
    paper.putCanvas(load(paper.k), w / 2, h / 2 - 5);
    g.globalCompositeOperation = 'source-over';
  });

/** A small one: a piece shows the colour to play. */
export const colourButton = (piece: (k: number) => Canvas): AtlasFrame =>
  loaded(SMALL.w + 6, SMALL.h, { tone: TONES.blue, corner: 0.34 }, piece);

/** It is left to chance: a light and a dark piece, each drawn in this many pixels, side by side. */
export const chanceButton = (light: (size: number) => Canvas, dark: (size: number) => Canvas): AtlasFrame =>
  colourButton((k) => {
    const [size, apart] = [68, 30].map((units) => Math.round(units * k)) as [number, number];
    const [canvas, g] = newCanvas(size + apart, size);
    g.drawImage(light(size), 0, 0);
    g.drawImage(dark(size), apart, 0);
    return canvas;
  });
