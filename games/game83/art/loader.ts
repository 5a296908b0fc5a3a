import { atlas, type Recipe } from '../../../art/recipe.ts';
import { barFill, barSlot, cut, drawn, type Paper, roundRect, solid, worded } from '../../../art/ui/index.ts';
import { title } from './parts/title.ts';

// Pictures of the loading screen, which appears before anything else is loaded.

const PINK = ['#ff9ad2', '#ff4fb4', '#d8268f'];

/** The frame of the loading bar. It also hides both ends of the bar, which begins 9 pixels inside the slot. */
const frame = (paper: Paper) => {
  solid(paper, cut(roundRect(4, 4, 551, 72, 36), roundRect(19, 18, 521, 44, 22)), {
    fill: ['#7C83F0', '#5358CF', '#3C3DA6'],
    wall: '#262473',
    depth: 4,
    inkWidth: 3,
    edge: 6,
    shadow: 0,
  });
};

export default [
  atlas({
    file: 'images/loader.png',
    frames: {
      gametitle: { w: 859, h: 738, draw: title },
      loaddarkbg: drawn(531, 55, (paper) => barSlot(paper, [5, 4, 521, 47])),
      // A part from the middle of a long bar, exactly one stripe wide, so that the game can repeat it side by side.
      loadbar: drawn(60, 51, (paper) => barFill(paper, [-600, -7, 1260, 65], 1, PINK)),
      loadingframe: drawn(559, 85, frame),
      loadingtxt: worded('LOADING', 317, 95, { inkWidth: 5 }),
    },
  }),
] satisfies Recipe[];
