import { linear } from '../../../../art/base/colour.ts';
import type { Vec3 } from '../../../../art/base/maths.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { box, type Material, move, type Part, plane, planView, shadowGround } from '../../../../art/world/index.ts';
import { inside, lay, line } from '../../../../art/world/paint.ts';
import { BOARD, COLUMN, DRAWN, FIELD, FIELDS, FINE, TRAY, UNIT } from './place.ts';
import { type Area, HEIGHT, paintEdging, rails } from './rails.ts';
import { BOARDS, type BoardTheme } from './themes.ts';

// The model's origin is in the centre of the picture. x goes right, z goes down, and at height 0 a metre is `UNIT`
// pixels.

/** Converts a rectangle in a picture of w × h pixels to an area of the model. */
const area = (left: number, top: number, right: number, bottom: number, { w, h }: { w: number; h: number }): Area => ({
  x: ((left + right) / 2 - w / 2) / UNIT,
  z: ((top + bottom) / 2 - h / 2) / UNIT,
  w: (right - left) / 2 / UNIT,
  h: (bottom - top) / 2 / UNIT,
});
/**
 * Pixels by which the frame's openings are longer at the bottom, because the lower rail leans over them in the tilted
 * view.
 */
const LEAN = 2;

const fields = FIELDS.map(({ left, right }) => area(left, FIELD.top, right, FIELD.bottom, BOARD));
const column = COLUMN / UNIT;
const pointLength = DRAWN / UNIT;

/**
 * Distance in metres to the edge of the nearest point (negative inside it), and which of the two colours this point
 * has.
 */
function pointAt(x: number, z: number): { distance: number; colour: 0 | 1 } {
  const { x: middle, w, z: centre, h } = fields[x < 0 ? 0 : 1]!;
  const across = (x - middle + w) / column;
  const i = Math.min(5, Math.max(0, Math.floor(across)));
  const half = 0.46;
  const height = (h - Math.abs(z - centre)) / pointLength;
  const slant = Math.hypot(1, (column * half) / pointLength);
  return {
    distance: ((Math.abs(across - i - 0.5) - half * (1 - height)) * column) / slant,
    colour: (i + (z < centre ? 0 : 1)) % 2 === 0 ? 0 : 1,
  };
}

function playingField(theme: BoardTheme): Material {
  return {
    colour: [1, 1, 1],
    paint(s) {
      const [x, , z] = s.local;
      theme.field(s, x, z);
      const { distance, colour } = pointAt(x, z);
      if (distance < s.pixel) {
        const below: Vec3 = [...s.colour];
        theme.points[colour](s, x, z);
        lay(s.colour, below, 1 - inside(distance, s.pixel));
      }
      // Stitches run inside the edge.
      paintEdging(s, theme.line.stitched ? distance + 0.03 : distance, z, theme.line);
    },
  };
}

const GROOVE = linear('#7a4a12');
/** The material of a hinge: two plates with a pin between them and four screws. */
const BRASS: Material = {
  colour: linear('#f4b63c'),
  metal: 0.6,
  mirror: 0.5,
  rough: 0.3,
  paint(s) {
    const x = Math.abs(s.local[0]);
    const z = Math.abs(s.local[2]);
    const screw = Math.hypot(x - 0.062, z - 0.22);
    lay(s.colour, GROOVE, Math.max(line(x - 0.026, 0.01, s.pixel), inside(screw - 0.02, s.pixel)) * 0.8);
  },
};
const hinges: Part[] = [-1.7, 1.6].map((z) => ({
  mesh: box(0.2, 0.04, 0.62, 0.02, 2),
  at: move(0, HEIGHT, z),
  material: BRASS,
}));

const shadow: Part = { ...shadowGround(9, 0.6), at: move(0, -0.16, 0) };

/** Draws a board with `k` pixels per game unit. */
export const board =
  (number: number, k = FINE): Draw =>
  () => {
    const theme = BOARDS[number - 1]!;
    const openings = FIELDS.map(({ left, right }) => area(left, FIELD.top, right, FIELD.bottom + LEAN, BOARD));
    const parts: Part[] = [
      { mesh: plane(6.3, 6.2), at: move(0, 0, -0.05), material: playingField(theme) },
      rails(theme, area(3, 6, 637, 639, BOARD), openings, 0.2),
      shadow,
    ];
    if (theme.brass) parts.push(...hinges);
    return planView(parts, BOARD.w * k, BOARD.h * k, { unit: UNIT * k, fine: k > 1 ? 2 : 3 });
  };

/** Draws a tray. Upright trays are beside the board, the others above and below it. */
export const tray =
  (number: number, isUpright: boolean): Draw =>
  () => {
    const theme = BOARDS[number - 1]!;
    const size = isUpright ? { w: TRAY.short, h: TRAY.long } : { w: TRAY.long, h: TRAY.short };
    const { w, h } = size;
    const opening = isUpright ? area(13, 17, 69, 206, size) : area(17, 13, 206, 69, size);
    const parts: Part[] = [
      {
        mesh: plane(w / UNIT - 0.1, h / UNIT - 0.15),
        material: { colour: [1, 1, 1], paint: (s) => theme.field(s, s.local[0], s.local[2]) },
      },
      rails(theme, area(2, 6, w - 2, h - 5, size), [opening]),
      shadow,
    ];
    return planView(parts, w * FINE, h * FINE, { unit: UNIT * FINE, fine: 2 });
  };
