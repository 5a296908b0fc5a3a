import { type Canvas, type Context, newCanvas } from '../../../../art/base/canvas.ts';
import { billiardTable } from '../../../../art/world/props/billiards/table.ts';
import { PLAN, RIM, SPOTS, TABLE, UNIT } from './plan.ts';

export const CLOTH = '#0b7a4b';
const CHALK = '223,245,223';
/** Width of the strip of cloth that is copied over a line and its spot, to remove them. */
const STRIP = 14;

/** The table in one picture. No ball is drawn inside a pocket, so nothing needs to be drawn over the balls. */
export function poolTable(): Canvas {
  const { w, h } = TABLE;
  const look = { ...RIM, cloth: CLOTH, wood: ['#6a3418', '#2c1009'], metal: '#76839f' } as const;
  const { pockets, cloth, top } = billiardTable(PLAN, { w, h, unit: UNIT, fine: 3 }, look);
  const [canvas, g] = newCanvas(w, h);
  g.drawImage(pockets, 0, 0);
  g.drawImage(cloth, 0, 0);
  markSpots(g, cloth);
  g.drawImage(top, 0, 0);
  return canvas;
}

/** Replaces the usual marks of a billiard table, because the balls of this game lie in other places. */
function markSpots(g: Context, cloth: Canvas): void {
  const { w, h } = TABLE;
  const quarter = PLAN.nose[0] * (UNIT / 2);
  for (const x of [w / 2 - quarter, w / 2 + quarter])
    g.drawImage(cloth, x + STRIP / 2, 0, STRIP, h, x - STRIP / 2, 0, STRIP, h);
  const [head, foot] = SPOTS.map((x) => x - TABLE.x + w / 2) as [number, number];
  const high = PLAN.nose[1] * UNIT;
  g.fillStyle = `rgba(${CHALK},.38)`;
  g.fillRect(head - 0.9, h / 2 - high, 1.8, 2 * high);
  g.fillStyle = `rgba(${CHALK},.6)`;
  for (const x of [head, foot]) {
    g.beginPath();
    g.arc(x, h / 2, 4.5, 0, 7);
    g.fill();
  }
}
