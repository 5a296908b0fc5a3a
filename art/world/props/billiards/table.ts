import { type Canvas, type Context, newCanvas } from '../../../base/canvas.ts';
import { linear } from '../../../base/colour.ts';
import { smooth, TAU } from '../../../base/maths.ts';
import { DAY, type Light } from '../../light.ts';
import { felt, timber } from '../../materials.ts';
import { block, common, cut, polygon } from '../../mesh/distance.ts';
import { plane } from '../../mesh/mesh.ts';
import { meshOf } from '../../mesh/skin.ts';
import { dim, inside, lay, line } from '../../paint.ts';
import type { Part } from '../../renderer/model.ts';
import { planView } from '../../renderer/plan.ts';

type Spot = readonly [x: number, z: number];

/** Measures of the lower right quarter of a table, in metres from the table's middle. */
export interface TablePlan {
  /** Half the size of the playing field. It ends at the noses of the cushions, where balls bounce off. */
  nose: Spot;
  /** The corner pocket: its jaws from the long cushion to the short one, and the middle and radius of its hole. */
  corner: { jaws: readonly Spot[]; pocket: Spot; r: number };
  side: { jaws: readonly Spot[]; pocket: Spot; r: number };
}

interface TableLook {
  cloth?: string;
  wood?: readonly [light: string, dark: string];
  metal?: string;
  /** Widths of the cushions and of the wooden rails, in metres. */
  cushion?: number;
  rail?: number;
}

interface Size {
  w: number;
  h: number;
  /** Pixels per metre. */
  unit: number;
  fine?: number;
}

/** A lamp almost above the middle of the table, so that the light looks right even if a game turns the table. */
const LAMP: Light = {
  ...DAY,
  fill: 0.24,
  sun: { from: [-0.42, 0.86, 0.3], colour: [1.12, 1, 0.82], size: 0.16 },
  window: { ...DAY.window, w: 0.5, h: 0.2 },
};

const HEIGHT = { cushion: 0.2, rail: 0.27 };

/** Distances from a point to the shapes of a table, seen from above. A distance is negative inside the shape. */
function outlines(plan: TablePlan, cushion: number, rail: number) {
  const [nx, nz] = plan.nose;
  const { corner, side } = plan;
  const field = polygon([...side.jaws, ...corner.jaws, [nx, -nz], [-nx, -nz], [-nx, side.jaws[0]![1]]]);
  const holes = [corner, side].map(
    ({ pocket, r }) =>
      (x: number, z: number) =>
        Math.hypot(Math.abs(x) - pocket[0], Math.abs(z) - pocket[1]) - r,
  );
  const pocket = (x: number, z: number) => Math.min(holes[0]!(x, z), holes[1]!(x, z));
  const open = (x: number, z: number) => Math.min(field(Math.abs(x), Math.abs(z)), pocket(x, z));
  const bed = (x: number, z: number) => block(x, 0, z, nx + cushion, 1, nz + cushion, 0.03);
  const outer = (x: number, z: number) => block(x, 0, z, nx + cushion + rail, 1, nz + cushion + rail, 0.42);
  return { open, pocket, bed, outer };
}

const slab = (y: number, top: number) => Math.abs(y - top / 2) - top / 2;

function tableTop(plan: TablePlan, look: Required<TableLook>): Part[] {
  const { cushion, rail, cloth, wood, metal } = look;
  const { open, pocket, bed, outer } = outlines(plan, cushion, rail);
  const [nx, nz] = plan.nose;
  const reach = [nx + cushion + rail + 0.1, nz + cushion + rail + 0.1] as const;
  const mesh = (form: (x: number, y: number, z: number) => number, step = 0.035) =>
    meshOf(form, [-reach[0], -0.05, -reach[1]], [reach[0], 0.42, reach[1]], step);
  const around = 0.13;
  const collar = (x: number, z: number) => pocket(x, z) - around;

  const nap = felt({ colour: cloth, grain: 0.5 });
  const grain = timber({ light: wood[0], dark: wood[1], grain: 0.3, gloss: 0.12 });
  const pearl = linear('#fff3d6');
  const gold = linear('#f0b848');
  const shade = linear('#3a1608');
  const sheen = linear('#ffb27a');
  return [
    {
      // The cushions rise from their noses to the wood.
      mesh: mesh((x, y, z) => {
        const o = open(x, z);
        return common(cut(bed(x, z), o, 0.02), slab(y, HEIGHT.cushion + 0.1 * Math.min(0.3, Math.max(0, o))), 0.07);
      }),
      material: {
        colour: [1, 1, 1],
        paint(s) {
          const [x, , z] = s.local;
          nap(s, x, z);
          dim(s.colour, 1.12 - 0.35 * smooth(0.2, 0.34, open(x, z)));
        },
      },
    },
    {
      mesh: mesh((x, y, z) =>
        common(cut(cut(outer(x, z), bed(x, z), 0.03), collar(x, z), 0.03), slab(y, HEIGHT.rail), 0.09),
      ),
      material: {
        colour: [1, 1, 1],
        paint(s) {
          const [x, , z] = s.local;
          const upright = reach[0] - Math.abs(x) < reach[1] - Math.abs(z);
          // Each rail is a separate piece of wood.
          if (upright) grain(s, z + (x > 0 ? 7 : 0), 0, x);
          else grain(s, x + (z > 0 ? 31 : 0) + (x > 0 ? 17 : 0), 0, z);
          // Reflections are weak, because otherwise the lamp draws a hard white line along every edge.
          s.rimMirror = 0.2;
          s.mirror = 0.02;
          s.rough = 0.4;
          const across = bed(x, z) / rail;
          dim(s.colour, 1.2 - 0.4 * smooth(0.45, 0.95, across));
          lay(s.colour, sheen, 0.2 * smooth(0.2, 0.42, across) * smooth(0.62, 0.46, across));
          lay(s.colour, shade, smooth(0.14, 0, across) * 0.7);
          lay(s.colour, gold, line(bed(x, z) - rail * 0.8, 0.022, s.pixel) * 0.9);
          const away = Math.abs(upright ? x : z) - (upright ? nx : nz) - cushion - rail * 0.4;
          const along = Math.abs(upright ? z : x);
          const eighth = nx / 4;
          const place = along - Math.round(along / eighth) * eighth;
          // Inlaid diamonds mark the rails, but not beside a pocket.
          const diamond = pocket(x, z) < 0.3 ? 1 : Math.abs(place) * 0.75 + Math.abs(away) * 1.25 - 0.085;
          lay(s.colour, shade, inside(diamond - 0.02, s.pixel) * 0.8);
          lay(s.colour, pearl, inside(diamond, s.pixel));
        },
      },
    },
    {
      mesh: mesh((x, y, z) => {
        const ring = Math.hypot(pocket(x, z) - around / 2, (y - HEIGHT.rail) * 0.8) - around * 0.56;
        return common(ring, -bed(x, z), 0.03);
      }, 0.026),
      material: { colour: linear(metal), mirror: 0.16, rough: 0.16, selfLight: 0.12 },
    },
  ];
}

function bed(plan: TablePlan, { cloth, cushion, rail }: Required<TableLook>): Part {
  const { pocket } = outlines(plan, cushion, rail);
  const nap = felt({ colour: cloth, grain: 0.5 });
  const chalk = linear('#dff5df');
  const [nx, nz] = plan.nose;
  return {
    mesh: plane(2 * (nx + cushion), 2 * (nz + cushion)),
    material: {
      colour: [1, 1, 1],
      hole: (x, _y, z) => pocket(x, z) < 0.02,
      paint(s) {
        const [x, , z] = s.local;
        nap(s, x, z);
        // The lamp's light gets weaker towards the cushions.
        dim(s.colour, 1.16 - 0.42 * smooth(0.1, 1.15, Math.hypot(x / nx, (z / nz) * 0.8)));
        lay(s.colour, chalk, line(x + nx / 2, 0.018, s.pixel) * (Math.abs(z) < nz ? 0.38 : 0));
        lay(s.colour, chalk, inside(Math.hypot(Math.abs(x) - nx / 2, z) - 0.045, s.pixel) * 0.6);
      },
    },
  };
}

/** A table with its cloth, for 3D scenes. The cloth is at height 0. The pockets are holes with nothing below them. */
export const tableParts = (plan: TablePlan, look: Required<TableLook>): Part[] => [
  ...tableTop(plan, look),
  bed(plan, look),
];

/** Returns only the soft shadow of a picture, moved by `dx` and `dy` pixels. */
function shadowOf(canvas: Canvas, blur: number, dx: number, dy: number, strength: number): Canvas {
  const [out, g] = newCanvas(canvas.width, canvas.height);
  g.filter = `blur(${blur}px)`;
  g.drawImage(canvas, dx, dy);
  g.filter = 'none';
  g.globalCompositeOperation = 'source-in';
  g.fillStyle = `rgba(6,12,40,${strength})`;
  g.fillRect(0, 0, out.width, out.height);
  return out;
}

/** A pocket: leather walls that are brighter at the lower right, and a dark hole in the middle. */
function drawHole(g: Context, x: number, y: number, r: number): void {
  const disc = (dx: number, dy: number, k: number, from: string, to: string) => {
    const fill = g.createLinearGradient(x - r, y - r, x + r * 0.8, y + r);
    fill.addColorStop(0.1, from);
    fill.addColorStop(1, to);
    g.fillStyle = fill;
    g.beginPath();
    g.arc(x + dx * r, y + dy * r, r * k, 0, TAU);
    g.fill();
  };
  disc(0, 0, 1.2, '#0c0a18', '#5a3a3c');
  disc(-0.05, -0.06, 0.92, '#07060f', '#2c1f30');
  disc(-0.1, -0.12, 0.74, '#04030a', '#120d1e');
}

export interface TableLayers {
  /**
   * Layers from the lowest to the highest. Balls that drop are drawn between `pockets` and `cloth`, shadows of balls
   * between `cloth` and `top`.
   */
  pockets: Canvas;
  cloth: Canvas;
  top: Canvas;
}

/** A billiard table from above. It is split into layers, so that balls can drop under its cloth. */
export function billiardTable(plan: TablePlan, { w, h, unit, fine = 3 }: Size, own: TableLook = {}): TableLayers {
  const look: Required<TableLook> = {
    cloth: '#0a7358',
    wood: ['#843418', '#3c1209'],
    metal: '#e88f0a',
    cushion: 0.34,
    rail: 0.56,
    ...own,
  };
  const options = { unit, fine, tilt: 0, light: LAMP };
  const top = planView(tableTop(plan, look), w, h, options);
  const cloth = planView([bed(plan, look)], w, h, options);
  const c = cloth.getContext('2d');
  c.globalCompositeOperation = 'source-atop';
  const scale = unit / 100;
  c.drawImage(shadowOf(top, 9 * scale, 7 * scale, 9 * scale, 0.62), 0, 0);
  c.drawImage(shadowOf(top, 3 * scale, 2 * scale, 3 * scale, 0.4), 0, 0);

  const [pockets, g] = newCanvas(w, h);
  g.drawImage(shadowOf(top, 16 * scale, 6 * scale, 20 * scale, 0.62), 0, 0);
  for (const { pocket, r } of [plan.corner, plan.side])
    for (const sx of pocket[0] ? [-1, 1] : [1])
      for (const sz of [-1, 1]) {
        const x = w / 2 + sx * pocket[0] * unit;
        const y = h / 2 + sz * pocket[1] * unit;
        drawHole(g, x, y, r * unit);
      }
  return { pockets, cloth, top };
}
