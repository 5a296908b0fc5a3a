import { Graphics } from 'pixi.js';

const SHADOW = { colour: 0x06123a, alpha: 0.05, layers: 10, spread: 3, x: 12, y: 16, band: 40 };

/**
 * The shadow of a decorative board. Only its edge is drawn, because the part under the board is invisible but takes
 * long to draw.
 */
export function boardShadow(width: number, height: number): Graphics {
  const { colour, alpha, layers, spread, x, y, band } = SHADOW;
  const shade = new Graphics();
  for (let i = 0; i < layers; i++) {
    const inset = band / 2 - spread * (i - 3);
    shade.rect(x + inset, y + inset, width - 2 * inset, height - 2 * inset);
    shade.stroke({ width: band, color: colour, alpha });
  }
  return shade;
}
