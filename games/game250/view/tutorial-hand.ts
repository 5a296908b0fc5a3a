import { frame } from '../rules/atlas.ts';
import { spiel } from '../rules/state.ts';
import { hand } from '../rules/tutorial.ts';
import { breite, hoehe, render_UIAnzeige } from './overlay.ts';

const HAND = frame('hand');
const PFEILE_GERADE = frame('pfeile_gerade');
const PFEILE_GEBOGEN = frame('pfeile_gebogen');

/** The hand, and behind it the way that it shows. */
export function render_tutorial(context: CanvasRenderingContext2D, groesse: number): void {
  if (!spiel.tutorialAn) return;
  const middle = breite() / 2;
  const place = (x: number, y: number) => [(middle + x) / breite(), y / hoehe()] as const;
  const way = 1 - (spiel.handY - hand.handTutEndeY) / (hand.startY - hand.handTutEndeY);
  context.globalAlpha = 0.9 * Math.min(1, way * 2.5) * Math.min(1, (1 - way) * 12);
  if (spiel.tutorialGerade) render_UIAnzeige(context, PFEILE_GERADE, ...place(0, 318), 0.6 * groesse);
  else render_UIAnzeige(context, PFEILE_GEBOGEN, ...place(31 * groesse, 318), 0.5 * groesse);
  context.globalAlpha = Math.min(1, (1 - way) * 10);
  render_UIAnzeige(context, HAND, ...place(spiel.handX + 12, spiel.handY + 22), 0.5 * spiel.handSkale * groesse);
  context.globalAlpha = 1;
}
