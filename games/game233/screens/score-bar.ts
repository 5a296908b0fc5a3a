import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { PlainText } from '../../../kits/event-sheet/scene/plain-text.ts';
import { write } from './stage.ts';

/** Pixels of space for a name and its goals. */
const ROOM = 226;

/** Approximate width of a text, as a multiple of its font size. */
const widthOf = (text: string) =>
  [...text].reduce((sum, letter) => sum + (/[MW@]/.test(letter) ? 0.98 : /[A-Z]/.test(letter) ? 0.74 : 0.5), 0);

/** Makes long names smaller. */
function fitted(text: PlainText): PlainText {
  const { size } = text;
  let written = '';
  text.follows(() => {
    if (text.text === written) return;
    written = text.text;
    text.size = Math.min(size, ROOM / widthOf(written));
  });
  return text;
}

/** The score bar above the table, with a piece of each side beside it. */
export function scoreBar(layer: Layer, points: number): [left: PlainText, right: PlainText] {
  layer.picture('bar', 640.665, 29.1, 540, 54);
  for (const [frame, x] of [
    [0, 345],
    [1, 938],
  ] as const) {
    layer.picture('disc', x, 30, 58, 58, { frame });
    layer.picture('light', x, 30, 58, 58);
  }
  return [
    fitted(write(layer, 'scoreLeftText', 618, 28, { points, align: 'right' })),
    fitted(write(layer, 'scoreRightText', 662, 28, { points, align: 'left' })),
  ];
}
