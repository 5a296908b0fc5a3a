import { type Canvas, type Context, drawFine } from '../../../../art/base/canvas.ts';
import { TAU } from '../../../../art/base/maths.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { CHIP } from './pieces.ts';
import { COLUMN, DRAWN } from './place.ts';

// Lights that show where a checker can go. They are lime green, with a dark edge for light boards.

const GLOW = '#c8ff3c';
const DARK = 'rgba(10,50,20,.55)';

/** Draws a shape as a light: halo, filling, dark edge and bright line. */
function light(g: Context, k: number, shape: () => void, fill: string | CanvasGradient): void {
  const lined = (colour: string, width: number, blur = 0) => {
    g.save();
    if (blur) g.filter = `blur(${blur * k}px)`;
    g.strokeStyle = colour;
    g.lineWidth = width;
    g.lineJoin = 'round';
    shape();
    g.stroke();
    g.restore();
  };
  lined(GLOW, 7, 3.2);
  lined(DARK, 5.4);
  g.fillStyle = fill;
  shape();
  g.fill();
  lined(GLOW, 3.4);
  lined('#fbffe0', 1.3);
}

/** The light on a point of the board. The point's base is at the bottom of the picture. */
export const pointLight: Draw = () =>
  drawFine(64, 301, (g, k) => {
    const foot = 298;
    const half = COLUMN * 0.46 - 1;
    const fill = g.createLinearGradient(0, foot - DRAWN, 0, foot);
    fill.addColorStop(0, 'rgba(214,255,90,.85)');
    fill.addColorStop(0.6, 'rgba(190,255,60,.5)');
    fill.addColorStop(1, 'rgba(190,255,60,.35)');
    const shape = () => {
      g.beginPath();
      g.moveTo(32 - half, foot);
      g.lineTo(32, foot - DRAWN);
      g.lineTo(32 + half, foot);
      g.closePath();
    };
    light(g, k, shape, fill);
  });

/** The light inside a tray. */
export const trayLight =
  (w: number, h: number): Draw =>
  (): Canvas =>
    drawFine(w, h, (g, k) => {
      const shape = () => {
        g.beginPath();
        g.roundRect(13, 15, w - 27, h - 31, 5);
      };
      light(g, k, shape, 'rgba(190,255,60,.28)');
    });

/**
 * The ring around the selected checker, drawn below it. The ring's picture begins 5 pixels further left and higher than
 * the checker's.
 */
export const chipLight: Draw = () =>
  drawFine(58, 58, (g, k) => {
    const x = CHIP.x + 5;
    const y = CHIP.y + 5;
    const ring = (r: number, width: number, colour: string, blur = 0) => {
      g.save();
      if (blur) g.filter = `blur(${blur * k}px)`;
      g.strokeStyle = colour;
      g.lineWidth = width;
      g.beginPath();
      g.arc(x, y, r, 0, TAU);
      g.stroke();
      g.restore();
    };
    ring(25.4, 4.4, GLOW, 1.2);
    ring(24, 7, DARK);
    ring(25.5, 4.6, GLOW);
    ring(26.4, 1.6, '#fbffe0');
  });
