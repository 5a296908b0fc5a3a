import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { PlainText } from '../../../kits/event-sheet/scene/plain-text.ts';
import { write } from './stage.ts';

/** The bar over the table, a piece of each side beside it. */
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
    write(layer, 'scoreLeftText', 618, 28, { points, align: 'right' }),
    write(layer, 'scoreRightText', 662, 28, { points, align: 'left' }),
  ];
}
