import { button, coin, ICONS, label, moved, type Paper, solid, TONES } from '../../../../art/ui/index.ts';
import { LOCKED, OWNED } from '../../../../art/ui/race/offer-signs.ts';

/** Middle and size of the button that buys something. It shows a word, and the price below. */
const AT = { x: 583, y: 391, w: 192, h: 73 };

/** The game writes the price on the button. Coordinates are those of the 700 × 450 screen. */
export function buyButton(paper: Paper): void {
  const { x, y, w, h } = AT;
  button(paper, x, y, { w, h }, { tone: TONES.green, corner: 0.24 });
  label(paper, 'BUY', x, y - 18, { size: 26 });
  coin(paper, [507, 408, 0.3]);
}

/**
 * Covers the button when the player has too little money. (`left`, `top`) is where this picture begins on the screen.
 */
export const locked = (left: number, top: number) => (paper: Paper) => {
  const x = AT.x - left;
  const y = AT.y - top;
  button(paper, x, y, { w: AT.w, h: AT.h }, { tone: TONES.grey, corner: 0.24 });
  solid(paper, moved(ICONS.lock(), 0, 0), { at: [x, y - 18, 0.32], ...LOCKED });
  coin(paper, [507 - left, 408 - top, 0.3]);
};

/** Covers the button when there is nothing to buy. */
export const owned = (left: number, top: number, text: string) => (paper: Paper) => {
  const x = AT.x - left;
  const y = AT.y - top;
  button(paper, x, y, { w: AT.w, h: AT.h }, { tone: TONES.indigo, corner: 0.24 });
  solid(paper, moved(ICONS.check(), 0, 0), { at: [x - 62, y - 1, 0.58], ...OWNED });
  label(paper, text, x + 20, y - 2, { size: 30 });
};
