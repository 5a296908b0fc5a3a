import { type Canvas, newCanvas } from '../../../base/canvas.ts';
import { linear } from '../../../base/colour.ts';
import { clamp, smooth, type Vec3 } from '../../../base/maths.ts';
import { DAY, type Light } from '../../light.ts';
import { timber } from '../../materials.ts';
import { block, common, cut } from '../../mesh/distance.ts';
import { plane } from '../../mesh/mesh.ts';
import { meshOf } from '../../mesh/skin.ts';
import { lathe } from '../../mesh/solids.ts';
import { dim, inside, lay, line, set } from '../../paint.ts';
import { chain, move, turnX } from '../../renderer/matrix.ts';
import type { Part } from '../../renderer/model.ts';
import { planView } from '../../renderer/plan.ts';
import type { Material, Surface } from '../../surface.ts';

/** Measures of a table seen from above, in metres from its middle. The goals are at the left and right ends. */
export interface FootballTable {
  /** Half the size of the playing field. */
  field: readonly [x: number, z: number];
  /** Half the outer size of the frame. */
  outer: readonly [x: number, z: number];
  /** Half the width of a goal, and its visible depth. */
  goal: readonly [half: number, deep: number];
  /** Position of each rod along the table. */
  rods: readonly number[];
  /** Slots for the score markers beside the goals: distance from the middle, half the width, upper and lower end. */
  slot: readonly [x: number, half: number, from: number, to: number];
}

const SOFT: Light = { ...DAY, sun: { ...DAY.sun, from: [-0.42, 0.84, 0.34], size: 0.16 } };
const TOP = 0.34;
const WHITE: Vec3 = [1, 1, 1];
/** Colours across a chrome tube from left to right. They are painted, because from above it only reflects the sky. */
const CHROME = [
  [0, '#46527a'],
  [0.12, '#9fadca'],
  [0.3, '#ffffff'],
  [0.44, '#dfe8f6'],
  [0.6, '#7d8aac'],
  [0.8, '#bcc8de'],
  [1, '#4d587a'],
] as const;
const STEPS = CHROME.map(([at, colour]) => [at, linear(colour)] as const);
function chrome(s: Surface, t: number): void {
  const i = Math.max(
    1,
    STEPS.findIndex(([at]) => at >= t),
  );
  const [from, a] = STEPS[i - 1]!;
  const [to, b] = STEPS[i]!;
  set(s.colour, a);
  lay(s.colour, b, (t - from) / (to - from));
  dim(s.colour, 0.62);
  s.mirror = 0;
}

/** The printed playing field with its lines. */
function printed({ field: [hx, hz] }: FootballTable): Part {
  const [light, dark, chalk, deep] = ['#5a9a40', '#468434', '#f6fff0', '#15203f'].map(linear) as [
    Vec3,
    Vec3,
    Vec3,
    Vec3,
  ];
  const width = 0.045;
  const stripe = (2 * hx) / 14;
  return {
    mesh: plane(hx * 2 + 1.2, hz * 2 + 0.4),
    material: {
      colour: [1, 1, 1],
      rough: 0.5,
      mirror: 0.02,
      paint(s) {
        const x = Math.abs(s.local[0]);
        const z = Math.abs(s.local[2]);
        set(s.colour, light);
        lay(s.colour, dark, smooth(-0.04, 0.04, Math.sin((s.local[0] / stripe) * Math.PI)));
        dim(s.colour, 1.1 - 0.3 * smooth(0.2, 1.2, Math.hypot(x / hx, z / hz)));
        const box = (w: number, h: number) => (x > hx - w - 0.1 ? Math.max(Math.abs(x - hx) - w, z - h) : 1);
        const near = Math.min(
          Math.abs(x),
          Math.abs(Math.hypot(x, z) - 0.92),
          Math.abs(box(1.22, 1.98)),
          x < hx - 1.22 ? Math.abs(Math.hypot(x - hx + 0.85, z) - 0.78) : 1,
          Math.abs(Math.hypot(x - hx, z - hz) - 0.3),
        );
        lay(s.colour, chalk, line(near, width, s.pixel) * 0.92);
        lay(s.colour, chalk, inside(Math.min(Math.hypot(x, z), Math.hypot(x - hx + 0.85, z)) - 0.07, s.pixel) * 0.92);
        lay(s.colour, deep, inside(hx - x, s.pixel));
      },
    },
  };
}

interface FrameLook {
  /** Colour of the left and of the right end. */
  ends?: readonly [string, string];
  wood?: readonly [string, string];
}

function frame(t: FootballTable, { ends = ['#0f45c4', '#b80f1c'], wood = ['#a8682c', '#6c3c16'] }: FrameLook): Part[] {
  const [hx, hz] = t.field;
  const [ox, oz] = t.outer;
  const [goal, deep] = t.goal;
  const outline = (x: number, z: number) => block(x, 0, z, ox, 1, oz, 0.26);
  const opening = (x: number, z: number) =>
    Math.min(block(x, 0, z, hx, 1, hz, 0.04), block(Math.abs(x) - hx, 0, z, deep, 1, goal, 0.06));
  const [slotX, slotHalf, slotFrom, slotTo] = t.slot;
  const slot = (x: number, z: number) =>
    block(Math.abs(x) - slotX, 0, z - (slotFrom + slotTo) / 2, slotHalf, 1, (slotTo - slotFrom) / 2, slotHalf * 0.9);
  const grain = timber({ light: wood[0], dark: wood[1], grain: 0.24, gloss: 0.2 });
  const [left, right, navy, gold] = [...ends, '#1b2050', '#ffd667'].map(linear) as [Vec3, Vec3, Vec3, Vec3];
  const sleeve = lathe(
    [
      [0, 0],
      [0.13, 0, 0.03],
      [0.13, 0.16, 0.03],
      [0.1, 0.17, 0.01],
      [0.1, oz - hz - 0.14, 0.03],
      [0, oz - hz - 0.14],
    ],
    24,
  );
  const bearing: Material = {
    colour: WHITE,
    paint: (s) => chrome(s, clamp(0.5 + s.local[0] / 0.26)),
  };
  return [
    {
      mesh: meshOf(
        (x, y, z) => {
          const ring = cut(outline(x, z), opening(x, z), 0.03);
          const bar = common(ring, Math.abs(y - TOP / 2 + 0.1) - TOP / 2 - 0.1, 0.09);
          return cut(bar, Math.max(slot(x, z), 0.12 - y), 0.03);
        },
        [-ox - 0.08, -0.28, -oz - 0.08],
        [ox + 0.08, TOP + 0.08, oz + 0.08],
        0.036,
      ),
      material: {
        colour: [1, 1, 1],
        paint(s) {
          const [x, y, z] = s.local;
          const end = Math.abs(x) - hx - 0.06;
          grain(s, x + (z > 0 ? 21 : 0), 0, z);
          s.mirror = 0.03;
          s.rimMirror = 0.3;
          // 0 beside the field, 1 at the outer edge.
          const across = end > 0 ? end / (ox - hx) : (Math.abs(z) - hz) / (oz - hz);
          if (end > 0) {
            set(s.colour, x < 0 ? left : right);
            s.rough = 0.22;
            const bolt = Math.hypot(Math.abs(x) - hx - 0.46, Math.abs(z) - hz + 0.3) - 0.1;
            lay(s.colour, navy, inside(bolt - 0.03, s.pixel) * 0.7);
            lay(s.colour, gold, inside(bolt, s.pixel));
            lay(s.colour, navy, inside(bolt + 0.06, s.pixel) * 0.6);
          }
          dim(s.colour, 1.22 - 0.5 * smooth(0.3, 0.95, across));
          lay(s.colour, WHITE, (end > 0 ? 0.13 : 0.06) * smooth(0.2, 0.34, across) * smooth(0.52, 0.4, across));
          lay(s.colour, gold, line(end, 0.035, s.pixel));
          lay(s.colour, navy, inside(-outline(x, z) - 0.075, s.pixel));
          if (end < 0) lay(s.colour, gold, line(outline(x, z) + 0.1, 0.022, s.pixel));
          if (y < TOP - 0.09 && slot(x, z) < 0.02) set(s.colour, navy);
          lay(s.colour, navy, smooth(0.05, 0.02, opening(x, z)) * 0.45);
        },
      },
    },
    ...t.rods.flatMap((x) =>
      [-1, 1].map((side) => ({
        mesh: sleeve,
        at: chain(move(x, TOP - 0.03, side * (hz + 0.02)), turnX((side * Math.PI) / 2)),
        material: bearing,
      })),
    ),
  ];
}

export interface FootballTableLayers {
  /** Layers from the lowest to the highest. A game draws ball, rods and players between the two. */
  field: Canvas;
  frame: Canvas;
}

/** A football table from above, in the middle of pictures of w × h pixels. `unit` is the pixels per metre. */
export function footballTable(
  t: FootballTable,
  { w, h, unit, fine = 3 }: { w: number; h: number; unit: number; fine?: number },
  look: FrameLook = {},
): FootballTableLayers {
  const options = { unit, fine, tilt: 0, light: SOFT };
  const top = planView(frame(t, look), w, h, options);
  const field = planView([printed(t)], w, h, options);
  const g = field.getContext('2d');
  // The shadow of the frame, and the nets of the goals under that shadow.
  const [shade, q] = newCanvas(w, h);
  q.filter = `blur(${unit * 0.1}px)`;
  q.drawImage(top, unit * 0.13, unit * 0.17);
  q.filter = 'none';
  q.globalCompositeOperation = 'source-in';
  q.fillStyle = 'rgba(6,14,46,.6)';
  q.fillRect(0, 0, w, h);
  const [hx] = t.field;
  const [goal, deep] = t.goal;
  g.strokeStyle = 'rgba(235,242,255,.75)';
  g.lineWidth = unit * 0.022;
  for (const side of [-1, 1]) {
    g.beginPath();
    for (let i = -16; i <= 16; i++)
      for (const slope of [-1, 1]) {
        const y = h / 2 + (i / 15) * goal * unit;
        g.moveTo(w / 2 + side * hx * unit, y);
        g.lineTo(w / 2 + side * (hx + deep) * unit, y + slope * deep * unit);
      }
    g.stroke();
  }
  g.globalCompositeOperation = 'source-atop';
  g.drawImage(shade, 0, 0);
  return { field, frame: top };
}

/** A chrome rod from above, `length` pixels long, in a picture `w` pixels wide. Its shadow falls to the right. */
export function rod(w: number, length: number, thick = 17): Canvas {
  const [canvas, g] = newCanvas(w, length);
  const band = (x: number, width: number, stops: readonly (readonly [number, string])[]) => {
    const fill = g.createLinearGradient(x, 0, x + width, 0);
    for (const [at, colour] of stops) fill.addColorStop(at, colour);
    g.fillStyle = fill;
    g.fillRect(x, 0, width, length);
  };
  band(w / 2, w / 2, [
    [0, 'rgba(6,14,46,.5)'],
    [0.55, 'rgba(6,14,46,.42)'],
    [1, 'rgba(6,14,46,0)'],
  ]);
  band(w / 2 - thick / 2, thick, CHROME);
  return canvas;
}
