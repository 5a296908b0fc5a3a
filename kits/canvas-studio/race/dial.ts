import { drawFrame } from '../frames.ts';
import type { Pictures } from '../pictures.ts';
import type { Named } from './named.ts';
import type { RaceHud } from './race-hud.ts';

type DialPart = 'accPedal' | 'startRevMeter' | 'revMeter' | 'revNeedle' | 'revHub';

/** Draws a needle or a mark that turns around the point (x, y). `behind`: length of its short end, in pixels. */
function drawHand<Name>(pictures: Named<Name>, name: Name, x: number, y: number, turn: number, behind = 0): void {
  const { ctx } = pictures;
  const frame = pictures.frame(name);
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(turn);
  drawFrame(ctx, pictures.sheet(name).img, frame, -behind, -frame.height / 2);
  ctx.restore();
}

/** Draws the rev counter and, before the start, the pedal. Their places are the same in all drag races. */
export function drawDial(hud: RaceHud, pictures: Pictures<DialPart>): void {
  const { markTurn } = hud;
  if (!hud.clockIsOn) {
    const { width, height } = pictures.frame('accPedal');
    pictures.at('accPedal', 570, hud.accPedalY, width, height * hud.accPedalHeight);
    drawHand(pictures, 'startRevMeter', 350, 438, markTurn);
  } else if (hud.showsShiftMark) drawHand(pictures, 'revMeter', 350, 438, markTurn);
  drawHand(pictures, 'revNeedle', 350, 440, hud.needleTurn, 17);
  pictures.centred('revHub', 350, 440);
}
