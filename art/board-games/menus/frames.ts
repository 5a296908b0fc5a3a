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

// Functions that build the pictures of the board games' screens.

export type Frames = Record<string, AtlasFrame>;

export const frame = (w: number, h: number, draw: Draw): AtlasFrame => ({ w, h, draw });

export const drawn = (w: number, h: number, paint: (paper: Paper) => void): AtlasFrame =>
  frame(w, h, drawing(w, h, paint));

/** A drawing, scaled so that it fills its picture. */
export const thing = (w: number, h: number, paint: (paper: Paper, at: Place) => void): AtlasFrame =>
  frame(
    w,
    h,
    fitted(w, h, (paper) => paint(paper, [0, 0])),
  );

/** A plate with the result of a game. */
export const said = (text: string, tone = TONES.amber): AtlasFrame =>
  drawn(300, 84, (paper) => plate(paper, text, 150, 40, 284, 66, { tone, size: 42 }));

const SMALL = { w: 104, h: 96 };

export const round = (size: number, look: ButtonLook): AtlasFrame => frame(size, size, buttonPicture(size, size, look));
export const small = (look: ButtonLook): AtlasFrame =>
  frame(SMALL.w, SMALL.h, buttonPicture(SMALL.w, SMALL.h, { corner: 0.34, ...look }));
export const half = (look: ButtonLook): AtlasFrame => frame(160, 96, buttonPicture(160, 96, look));
export const wide = (look: ButtonLook): AtlasFrame => frame(256, 98, buttonPicture(256, 98, look));

/** A button with a picture from the game on it. `load` draws that picture with `k` pixels per unit. */
export const loaded = (w: number, h: number, look: ButtonLook, load: (k: number) => Canvas): AtlasFrame =>
  drawn(w, h, (paper) => {
    button(paper, w / 2, h / 2 - 2, { w: w - 8, h: h - 16 }, look);
    // Cuts off the picture's shadow at the edge of the button.
    const g = paper.at();
    g.globalCompositeOperation = 'source-atop';
    paper.putCanvas(load(paper.k), w / 2, h / 2 - 5);
    g.globalCompositeOperation = 'source-over';
  });

/** A small button with a piece on it, to choose the player's colour. */
export const colourButton = (piece: (k: number) => Canvas): AtlasFrame =>
  loaded(SMALL.w + 6, SMALL.h, { tone: TONES.blue, corner: 0.34 }, piece);

/** A small button for a random colour. It shows a light and a dark piece side by side, each `size` pixels wide. */
export const chanceButton = (light: (size: number) => Canvas, dark: (size: number) => Canvas): AtlasFrame =>
  colourButton((k) => {
    const [size, apart] = [68, 30].map((units) => Math.round(units * k)) as [number, number];
    const [canvas, g] = newCanvas(size + apart, size);
    g.drawImage(light(size), 0, 0);
    g.drawImage(dark(size), apart, 0);
    return canvas;
  });
