import { rgba } from '../base/colour.ts';
import { buttonPicture } from './button.ts';
import { INK } from './palette.ts';
import { drawing, type Paper, shaded } from './paper.ts';
import { arc, circle, roundRect } from './path.ts';
import * as TONES from './tones.ts';
import { panel } from './window.ts';

// Pictures that the canvas studio's games show until their other pictures are loaded.

/** Size of the games' titles, in units. */
export const TITLE = { w: 392, h: 200 };

/**
 * A board that covers the loading bar and has a slot, through which the bar is visible. The board is 400 × 400, and the
 * bar of 300 × 30 begins 20 below its middle. `tint` colours the white bar from top to bottom, and leaves the empty
 * part dark.
 */
export const loadingBoard = (title: (paper: Paper) => void, tint: readonly [top: string, bottom: string]) =>
  drawing(400, 400, (paper) => {
    panel(paper, [22, 138, 356, 128], { corner: 24, frameWidth: 9, board: 'dark', shadow: 0 });
    paper.inset(title, TITLE, 200, 76, 0.8);
    const slot = roundRect(50, 220, 300, 30, 15);
    const context = paper.at();
    context.fillStyle = INK;
    context.fill(roundRect(46, 216, 308, 38, 19));
    context.globalCompositeOperation = 'destination-out';
    context.fill(slot);
    context.globalCompositeOperation = 'source-over';
    context.fillStyle = shaded(context, 220, 250, [...tint]);
    context.fill(slot);
  });

/**
 * A picture of 54 × 54 that turns while a game loads. `runner` draws a figure on the right side of the ring, in front
 * of a fading trail.
 */
export const loadingSign = (trail: string, runner: (paper: Paper) => void) =>
  drawing(54, 54, (paper) => {
    const context = paper.at([27, 27]);
    context.lineCap = 'round';
    context.lineWidth = 6;
    context.strokeStyle = rgba('#0B0E33', 0.6);
    context.stroke(circle(0, 0, 19));
    const steps = 40;
    for (let i = 0; i < steps; i++) {
      context.strokeStyle = rgba(trail, (0.8 * i) / steps);
      context.lineWidth = 2 + (4 * i) / steps;
      context.stroke(arc(0, 0, 19, -250 + i * 6, -244 + i * 6));
    }
    runner(paper);
  });

/**
 * The standard picture of the button to more games, which a host can replace. It is 600 × 280, and start screens show
 * it at a quarter of this size.
 */
export const moreGamesButton = buttonPicture(600, 280, { label: 'MORE GAMES', tone: TONES.blue });
