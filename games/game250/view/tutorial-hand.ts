import { frame } from '../rules/atlas.ts';
import { spiel } from '../rules/state.ts';
import { hand } from '../rules/tutorial.ts';
import { drawOverlay, overlayHeight, overlayWidth } from './overlay.ts';

const HAND = frame('hand');
const PFEILE_GERADE = frame('pfeile_gerade');
const PFEILE_GEBOGEN = frame('pfeile_gebogen');
/** The ball's middle, in units of the overlay. */
const BALL_Y = 398;

/** The hand, and behind it the way that it shows. */
export function drawTutorial(context: CanvasRenderingContext2D, groesse: number): void {
  if (!spiel.tutorialAn) return;
  const middle = overlayWidth() / 2;
  const place = (x: number, y: number) => [(middle + x) / overlayWidth(), y / overlayHeight()] as const;
  const way = 1 - (spiel.handY - hand.handTutEndeY) / (hand.startY - hand.handTutEndeY);
  context.globalAlpha = 0.9 * Math.min(1, way * 2.5) * Math.min(1, (1 - way) * 12);
  if (spiel.tutorialGerade) {
    // The arrow turns about the ball to where the hand goes.
    const [x, y] = [middle * spiel.resolutionC, BALL_Y * spiel.resolutionC];
    context.save();
    context.translate(x, y);
    context.rotate(Math.atan2(hand.handTutEndeX, hand.startY - hand.handTutEndeY));
    context.translate(-x, -y);
    drawOverlay(context, PFEILE_GERADE, ...place(0, 318), 0.6 * groesse);
    context.restore();
  } else drawOverlay(context, PFEILE_GEBOGEN, ...place(31 * groesse, 318), 0.5 * groesse);
  context.globalAlpha = Math.min(1, (1 - way) * 10);
  // The fingertip is on the arrow.
  const x = spiel.handX + (spiel.tutorialGerade ? 0 : 12);
  drawOverlay(context, HAND, ...place(x, spiel.handY + 22), 0.5 * spiel.handSkale * groesse);
  context.globalAlpha = 1;
}
