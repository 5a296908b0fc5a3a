import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { billiardTable } from '../../../../art/world/props/billiards/table.ts';
import { PLAN, RIM, TABLE, UNIT } from './plan.ts';

export const CLOTH = '#0b7a4b';

/** The table in one picture: balls vanish as soon as they drop. */
export function poolTable(): Canvas {
  const { w, h } = TABLE;
  const look = { ...RIM, cloth: CLOTH, wood: ['#6a3418', '#2c1009'], metal: '#76839f' } as const;
  const { pockets, cloth, top } = billiardTable(PLAN, { w, h, unit: UNIT, fine: 3 }, look);
  const [canvas, g] = newCanvas(w, h);
  for (const layer of [pockets, cloth, top]) g.drawImage(layer, 0, 0);
  return canvas;
}
