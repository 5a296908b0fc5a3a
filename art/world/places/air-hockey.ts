import { type Context, newCanvas } from '../../base/canvas.ts';
import { chance } from '../../base/chance.ts';
import { linear } from '../../base/colour.ts';
import { clamp, mix3, smooth, TAU, type Vec3 } from '../../base/maths.ts';
import { NEON } from '../light.ts';
import { ice } from '../materials.ts';
import { block, common } from '../mesh/distance.ts';
import { plane } from '../mesh/mesh.ts';
import { meshOf } from '../mesh/skin.ts';
import { box } from '../mesh/solids.ts';
import { cycle, dim, glow, line, set } from '../paint.ts';
import { airPuck, mallet } from '../props/air-hockey.ts';
import { move } from '../renderer/matrix.ts';
import { buildModel, type Part } from '../renderer/model.ts';
import type { Surface } from '../surface.ts';
import { renderGlossy } from './pieces/gloss.ts';
import { bloom, vignette } from './pieces/lens.ts';
import { wash } from './pieces/sky.ts';
import type { Place, View } from './place.ts';

/** Light of the two halves of the table: linear colours, above 1 for a strong glow. */
const LIGHT: Record<'far' | 'near', Vec3> = { far: [1.3, 0.12, 0.85], near: [0.1, 0.85, 1.25] };

export interface AirHockeyOptions extends View {
  /** Half the width and length of the playing field, and the radius of its corners, in metres. */
  half?: readonly [x: number, z: number];
  corner?: number;
  /** Half the width of the goals. */
  goal?: number;
  /** Mallets and puck on the field (default true). */
  pieces?: boolean;
  /** Draws a night behind the table (default true). Otherwise the background stays transparent. */
  backdrop?: boolean;
}

type Lights = (z: number) => Vec3;
/** Distance from a point to the edge of the playing field, negative inside the field. */
type Field = (x: number, z: number) => number;

/** A neon tube on a surface: a bright line with a halo. */
function neon(s: Surface, distance: number, width: number, light: Vec3, strength = 1): void {
  glow(s, light, (line(distance, width, s.pixel * 1.3) * 1.1 + Math.exp(-Math.abs(distance) * 22) * 0.34) * strength);
}

function playingField(half: readonly [number, number], field: Field, lights: Lights): Part {
  const [hx, hz] = half;
  const frozen = ice({ grain: 2.2 });
  return {
    mesh: plane(hx * 2, hz * 2, 4, 8),
    material: {
      colour: linear('#cfd9f4'),
      floor: true,
      rough: 0.05,
      mirror: 0.08,
      opaque: 0.84,
      hole: (x, _y, z) => field(x, z) > 0.03,
      paint(s) {
        const [x, , z] = s.place;
        frozen(s, x, z);
        dim(s.colour, 0.38);
        const hole = Math.hypot(cycle(x, 0.045), cycle(z, 0.045));
        dim(s.colour, 1 - 0.45 * (1 - smooth(0.09, 0.17, hole)) * clamp(1.4 - s.pixel * 110));
        const light = lights(z);
        const width = 0.013;
        neon(s, z, width, light);
        neon(s, Math.hypot(x, z) - 0.23, width, light);
        neon(s, Math.hypot(x, z), 0.05, light, 0.8);
        neon(s, Math.hypot(x, z - Math.sign(z) * hz) - 0.36, width, light);
        glow(s, light, Math.exp(field(x, z) * 14) * 0.34);
      },
    },
  };
}

function frame(half: readonly [number, number], goal: number, field: Field, lights: Lights): Part {
  const [hx, hz] = half;
  const navy = linear('#141536');
  const form = (x: number, y: number, z: number) => {
    const rail = common(Math.abs(field(x, z) - 0.065) - 0.065, Math.abs(y + 0.06) - 0.115, 0.025);
    return Math.max(rail, -block(x, y, Math.abs(z) - hz - 0.02, goal, 0.034, 0.07, 0.01));
  };
  return {
    mesh: meshOf(form, [-hx - 0.2, -0.2, -hz - 0.2], [hx + 0.2, 0.08, hz + 0.2], 0.017),
    material: {
      colour: linear('#2b2f6b'),
      rough: 0.1,
      mirror: 0.05,
      paint(s) {
        const [x, y, z] = s.local;
        const r = field(x, z);
        const light = lights(z);
        if (y > 0.03) glow(s, light, line(r - 0.052, 0.02, s.pixel) * 1.4 + Math.exp(-Math.abs(r - 0.052) * 32) * 0.22);
        else if (r > 0.09) {
          set(s.colour, navy);
          glow(s, light, line(y + 0.05, 0.022, s.pixel) * 1.4 + Math.exp(-Math.abs(y + 0.05) * 30) * 0.25);
        }
        if (r < 0.004) glow(s, light, 0.25);
        if (Math.abs(x) < goal + 0.005 && Math.abs(y) < 0.036 && r > 0.002 && r < 0.1) {
          set(s.colour, navy);
          dim(s.colour, 0.2);
          set(s.glow, [0, 0, 0]);
        }
      },
    },
  };
}

const BOKEH = ['255,60,190', '60,200,255', '255,190,70', '150,90,255'];
function drawNight(g: Context, w: number, h: number): void {
  wash(g, w, h, ['#1a0f47', '#2a1462', '#0c0a2c'], [0, 0.45, 1]);
  const r = chance('neon night');
  g.save();
  g.globalCompositeOperation = 'lighter';
  for (let i = 0; i < 34; i++) {
    const colour = r.pick(BOKEH);
    g.fillStyle = `rgba(${colour},${r.range(0.1, 0.28)})`;
    g.strokeStyle = `rgba(${colour},.28)`;
    g.beginPath();
    g.arc(r() * w, r() * h * 0.42, w * r.range(0.008, 0.036), 0, TAU);
    g.fill();
    g.stroke();
  }
  g.restore();
}

/** An air hockey table with neon light. The middle of its field is at 0, 0, 0; the near goal lies at +z. */
export function airHockey(w: number, h: number, options: AirHockeyOptions = {}): Place {
  const { half = [0.62, 1.16], corner = 0.14, goal = 0.2, pieces = true, backdrop = true, fine = 3 } = options;
  const upright = h > w;
  const { eye = upright ? [0, 2.95, 2.75] : [0, 1.62, 2.25], at = upright ? [0, 0, 0.1] : [0, -0.1, 0.06] } = options;
  const field: Field = (x, z) => block(x, 0, z, half[0], 1, half[1], corner);
  const lights: Lights = (z) => mix3(LIGHT.far, LIGHT.near, smooth(-0.12, 0.12, z));
  const parts = [
    playingField(half, field, lights),
    frame(half, goal, field, lights),
    {
      mesh: box(half[0] * 2, 0.5, half[1] * 2, 0.1, 3),
      at: move(0, -0.42, 0),
      material: { colour: linear('#141536'), rough: 0.2, mirror: 0.05, floor: true },
    },
  ];
  if (pieces)
    parts.push(
      { ...mallet('#ff2f6e'), at: move(-0.1, 0, -0.82) },
      { ...mallet('#12b8ff'), at: move(0.13, 0, 0.74) },
      { ...airPuck(), at: move(-0.13, 0, 0.12) },
    );
  const plan = { eye, at, fov: options.fov ?? (upright ? 38 : 41), w, h };
  const scene = renderGlossy(buildModel(parts), plan, NEON, {
    fine,
    skyMaps: 72,
    skySize: 384,
    sunSize: 1024,
    sunMaps: 18,
    blur: 1.2,
  });
  const [canvas, g] = newCanvas(w, h);
  if (backdrop) drawNight(g, w, h);
  g.drawImage(scene.canvas, 0, 0);
  if (backdrop) {
    bloom(g, canvas, { from: 190, radius: w * 0.008, strength: 0.6 });
    vignette(g, w, h, 0.45, '6,2,30');
  }
  return { canvas, camera: scene.camera };
}
