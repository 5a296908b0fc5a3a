import type { Draw } from '../../../../art/recipe.ts';
import {
  button,
  drawing,
  hollow,
  type Icon,
  INK,
  label,
  moved,
  type Paper,
  roundRect,
  SLOT,
  solid,
  star,
  TONES,
} from '../../../../art/ui/index.ts';

const PALE = { face: ['#E4E6FF', '#C9CDF8'], body: ['#262473', INK] as const };

/** Button for a way to play. It is lit when it is selected. `sign` is an icon, or a number of stars. */
export const choice = (w: number, h: number, text: string, sign: Icon | number, isOn: boolean): Draw =>
  drawing(w, h, (paper) => {
    const size = { w: w - 8, h: h - 14 };
    button(paper, w / 2, h / 2 - 3, size, { tone: isOn ? TONES.amber : TONES.indigo, corner: 0.2, dish: 0.4 });
    const textSize = w > 100 ? 25 : 20;
    label(paper, text, w / 2, h - textSize * 0.5 - 19, { size: textSize, ...(isOn ? {} : PALE) });
    const middle = (h - textSize) / 2 - 8;
    if (typeof sign === 'number') {
      for (let i = 0; i < sign; i++) star(paper, [w / 2 + (i - (sign - 1) / 2) * 20, middle + 1, 0.21]);
      return;
    }
    solid(paper, moved(sign(), 0, 0), {
      at: [w / 2, middle, 0.56],
      fill: isOn ? ['#FFFFFF', '#FFF0CF'] : ['#E4E6FF', '#C9CDF8'],
      inkWidth: 4,
      depth: 4,
      wall: '#B8500F',
      edge: 7,
      shadow: 0,
    });
  });

/** A tab on the upper edge of a panel. The open tab is a little taller. */
export const tab = (w: number, h: number, text: string, isOn: boolean): Draw =>
  drawing(w, h, (paper) => {
    const tone = isOn ? TONES.amber : TONES.indigo;
    solid(paper, roundRect(5, 5, w - 10, h + 20, 13), {
      fill: [tone.light, tone.face, tone.low],
      wall: tone.wall,
      edge: 6,
      inkWidth: 3,
      shadow: 0,
    });
    label(paper, text, w / 2, h / 2 + 3, { size: 23, ...(isOn ? {} : PALE) });
  });

/** A cell that shows something to choose. */
export const cell = (size: number, isOn: boolean): Draw =>
  drawing(size, size, (paper: Paper) => {
    const tone = isOn ? TONES.amber : TONES.indigo;
    const edge = size - 8;
    solid(paper, roundRect(4, 3, edge, edge, 16), {
      fill: [tone.light, tone.face, tone.low],
      wall: tone.wall,
      depth: 2,
      edge: 4,
      inkWidth: 2.4,
      shadow: 0,
    });
    hollow(paper, roundRect(10, 9, edge - 12, edge - 12, 11), SLOT);
  });
