import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Globals } from '../rules/globals.ts';
import { piece } from './pieces.ts';

/** Shows the current score, even if the page has set it. A digit jumps when it changes. */
export function scoreBoard(layer: Layer, globals: Globals): void {
  piece(layer, 'board', 175.5, 21.5);
  for (const [x, field] of [
    [159, 'blue_score'],
    [192, 'red_score'],
  ] as const) {
    const digit = piece(layer, 'digit', x, 21, { frame: globals[field] });
    digit.follows(() => {
      const goals = Math.min(9, Math.max(0, Math.floor(globals[field]) || 0));
      if (goals === digit.frame) return;
      digit.frame = goals;
      digit.place(x, 12);
      layer.time.to(digit, { y: 21 }, 0.25);
    });
  }
}
