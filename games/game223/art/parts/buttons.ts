import {
  type ButtonLook,
  button,
  ICONS,
  type Icon,
  label,
  moved,
  type Paper,
  solid,
  TONES,
  type Tone,
} from '../../../../art/ui/index.ts';
import { LOCKED, OWNED } from '../../../../art/ui/race/offer-signs.ts';

const MAIN = { w: 188, h: 70 };

/**
 * The main button, at the lower right of most screens. (x, y) is the middle of its frame, which is a little below the
 * middle of the button.
 */
export const mainButton = (paper: Paper, x: number, y: number, look: ButtonLook): void =>
  button(paper, x - 1, y - 3, MAIN, { corner: 0.26, ...look });

/** A word or an icon on a button. The game writes the price to the right of it. */
function offer(paper: Paper, x: number, y: number, what: string | Icon): void {
  if (typeof what === 'string') label(paper, what, x - 54, y, { size: 25 });
  else solid(paper, moved(what(), 0, 0), { at: [x - 54, y, 0.4], ...LOCKED });
}

export function buyButton(paper: Paper, x: number, y: number, tone: Tone, what: string | Icon): void {
  mainButton(paper, x, y, { tone });
  offer(paper, x, y, what);
}

export function sellButton(paper: Paper, x: number, y: number, tone: Tone, what: string | Icon): void {
  button(paper, x - 1, y, { w: MAIN.w, h: 52 }, { tone, corner: 0.3 });
  offer(paper, x, y - 1, what);
}

/** The button for something that the player already owns. */
export function ownedButton(paper: Paper, x: number, y: number): void {
  mainButton(paper, x, y, { tone: TONES.indigo });
  solid(paper, moved(ICONS.check(), 0, 0), { at: [x - 60, y - 6, 0.5], ...OWNED });
  label(paper, 'GOT IT', x + 18, y - 7, { size: 30 });
}
