import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import {
  type FootballTable,
  type FootballTableLayers,
  footballTable,
} from '../../../../art/world/props/table-football/table.ts';
import { UNIT } from './plan.ts';

// The field, the goals and the rods, in canvas pixels. The rules of the game use the same places.
const PLAY = { left: 309, top: 210, right: 1608, bottom: 798 };
const GOAL = { top: 360, bottom: 639 };
const RODS = [347, 520, 866, 1212, 1571, 1397, 1040, 695];
const MIDDLE = { x: (PLAY.left + PLAY.right) / 2, y: (PLAY.top + PLAY.bottom) / 2 };

/** The picture of the table's frame: its upper left corner on the canvas, and its size. */
export const ARENA = { x: 222, y: 135, w: 1473, h: 738 };
/** The picture of the playing field. The frame covers its edges. */
export const FIELD = { x: 262, y: 180, w: 1393, h: 648 };

const metres = (pixels: number) => pixels / UNIT;
const PLAN: FootballTable = {
  field: [metres(PLAY.right - PLAY.left) / 2, metres(PLAY.bottom - PLAY.top) / 2],
  outer: [metres(ARENA.w / 2 - 1), metres(ARENA.h / 2 - 1)],
  goal: [metres(GOAL.bottom - GOAL.top) / 2, 0.27],
  rods: RODS.map((x) => metres(x - MIDDLE.x)),
  slot: [metres(MIDDLE.x - 252), 0.19, metres(309 - MIDDLE.y), metres(668 - MIDDLE.y)],
};

let drawn: FootballTableLayers | undefined;
export function table(): FootballTableLayers {
  drawn ??= footballTable(PLAN, { w: ARENA.w, h: ARENA.h, unit: UNIT });
  return drawn;
}

export function field(): Canvas {
  const [canvas, g] = newCanvas(FIELD.w, FIELD.h);
  g.drawImage(table().field, ARENA.x - FIELD.x, ARENA.y - FIELD.y);
  return canvas;
}
