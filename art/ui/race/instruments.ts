import type { AtlasFrame } from '../../recipe.ts';
import { gearButton, nitroButton, revNeedle, shiftMark } from '../dashboard.ts';
import { drawing, enlarged, type Paper } from '../index.ts';
import { filling } from './filling.ts';
import { pedal } from './pedal.ts';

export const painted = (w: number, h: number, paint: (paper: Paper) => void): AtlasFrame => ({
  w,
  h,
  draw: enlarged(drawing(w, h, paint)),
});

/** The moving parts on the dashboard of a drag race. */
export const INSTRUMENTS = {
  distBar: painted(450, 22, (paper) => filling(paper, 450, 22, 4)),
  accPedal: painted(122, 163, pedal),
  gearChange: painted(106, 165, (paper) => gearButton(paper, 53, 82, 84, 148, false)),
  boostBut: painted(105, 104, (paper) => nitroButton(paper, 52, 50, 88)),
  // The needle turns around a point 17 pixels from the left edge.
  revNeedle: painted(128, 16, (paper) => revNeedle(paper, 17, 8, 0)),
  revMeter: painted(112, 95, (paper) => shiftMark(paper, 0, 47.5, 0)),
};
