import { frame } from '../rules/atlas.ts';
import { state } from '../rules/state.ts';
import { hand } from '../rules/tutorial.ts';
import { drawOverlay, overlayHeight, overlayWidth } from './overlay.ts';

const HAND = frame('hand');
const STRAIGHT_ARROWS = frame('pfeile_gerade');
const CURVED_ARROWS = frame('pfeile_gebogen');
/** The ball's middle, in units of the overlay. */
const BALL_Y = 398;

/** Draws the hand, and behind it an arrow that shows its way. */
export function drawTutorial(context: CanvasRenderingContext2D, zoom: number): void {
  if (!state.tutorialAn) return;
  const middle = overlayWidth() / 2;
  const place = (x: number, y: number) => [(middle + x) / overlayWidth(), y / overlayHeight()] as const;
  const way = 1 - (state.handY - hand.handTutEndeY) / (hand.startY - hand.handTutEndeY);
  context.globalAlpha = 0.9 * Math.min(1, way * 2.5) * Math.min(1, (1 - way) * 12);
  if (state.tutorialGerade) {
    // Turn the arrow around the ball, so that it points to the place where the hand goes.
    const [x, y] = [middle * state.resolutionC, BALL_Y * state.resolutionC];
    context.save();
    context.translate(x, y);
    context.rotate(Math.atan2(hand.handTutEndeX, hand.startY - hand.handTutEndeY));
    context.translate(-x, -y);
    drawOverlay(context, STRAIGHT_ARROWS, ...place(0, 318), 0.6 * zoom);
    context.restore();
  } else drawOverlay(context, CURVED_ARROWS, ...place(31 * zoom, 318), 0.5 * zoom);
  context.globalAlpha = Math.min(1, (1 - way) * 10);
  // Keep the fingertip on the arrow.
  const x = state.handX + (state.tutorialGerade ? 0 : 12);
  drawOverlay(context, HAND, ...place(x, state.handY + 22), 0.5 * state.handSkale * zoom);
  context.globalAlpha = 1;
}
