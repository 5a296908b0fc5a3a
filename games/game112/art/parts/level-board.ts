import type { Draw } from '../../../../art/recipe.ts';
import { hollow } from '../../../../art/ui/hollow.ts';
import { drawing, type Paper, panel, roundRect } from '../../../../art/ui/index.ts';
import { barSlot } from '../../../../art/ui/window.ts';
import { RACERS } from '../../../../art/world/vehicles/racers/kinds/index.ts';
import { racerModel } from '../../../../art/world/vehicles/racers/racer.ts';
import { FRAME, turningFrames } from '../../../../art/world/vehicles/racers/turning.ts';
import { aCarYOffset } from '../../rules/cars.ts';

export const BOARD = { w: 400, h: 468 };
/** Size of the picture of a track on the panel. */
export const PREVIEW = { w: 302, h: 156 };

/** Frame in which parked cars are drawn. The game draws its cars with the same frame, in the same places. */
const PARKED = 25;
const FIRST_BAY = { x: BOARD.w / 2 - 131, y: 82 };

/**
 * A pale picture of a car that hasn't raced on this level yet. When it has, the game draws the car over this picture.
 */
function awaited(paper: Paper, car: number): void {
  const frames = turningFrames(() => racerModel(RACERS[car]!, RACERS[car]!.paints[0]!), { lift: -aCarYOffset[car]! });
  const { x, y } = FIRST_BAY;
  const g = paper.at();
  g.save();
  g.filter = 'sepia(1)';
  g.globalAlpha = 0.38;
  g.drawImage(frames[PARKED]!(), x + 52 * car - FRAME.w / 2, y + aCarYOffset[car]! - FRAME.h / 2);
  g.restore();
}

/** A parking bay for each car. The game measures the places of its cars from the middle of the canvas. */
function parking(paper: Paper): void {
  for (const car of RACERS.keys()) awaited(paper, car);
  const context = paper.at();
  context.fillStyle = 'rgba(255,255,255,0.7)';
  for (let line = 0; line <= 6; line++) context.fill(roundRect(BOARD.w / 2 - 159 + 52 * line, 64, 4, 42, 2));
}

/** The panel of a level: parking bays for the cars that have raced there, the track, and a slot for stars or money. */
export const levelBoard: Draw = drawing(BOARD.w, BOARD.h, (paper) => {
  panel(paper, [16, 12, BOARD.w - 32, BOARD.h - 50]);
  hollow(paper, roundRect(27, 28, BOARD.w - 54, 90, 14), {
    fill: ['#d9c79c', '#f0e0b8'],
    shade: '#7a5420',
    strength: 0.35,
    deep: 4,
  });
  parking(paper);
  barSlot(paper, [82, 295, BOARD.w - 170, 54]);
});
