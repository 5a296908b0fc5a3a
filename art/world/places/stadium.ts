import { type Canvas, type Context, newCanvas } from '../../base/canvas.ts';
import { chance } from '../../base/chance.ts';
import { linear } from '../../base/colour.ts';
import type { Vec3 } from '../../base/maths.ts';
import { DAY, NIGHT } from '../light.ts';
import { grass } from '../materials.ts';
import { plane } from '../mesh/mesh.ts';
import { box, tube } from '../mesh/solids.ts';
import { cycle, dim, lay, set } from '../paint.ts';
import { footballGoal } from '../props/football-goal.ts';
import { buildCamera } from '../renderer/camera.ts';
import { chain, move, turnX, turnY } from '../renderer/matrix.ts';
import { buildModel, type Part } from '../renderer/model.ts';
import { render } from '../renderer/render.ts';
import type { Material, Surface } from '../surface.ts';
import { BANNER, boardMaterial } from './pieces/boards.ts';
import { crowd, headWidth } from './pieces/crowd.ts';
import { bloom, flare, softenFar, vignette } from './pieces/lens.ts';
import { drawSky } from './pieces/sky.ts';
import { bowl, type Edge, seatRows, sweep, terrace } from './pieces/stands.ts';
import { pitchLines } from './pitch.ts';
import type { Place, View } from './place.ts';

const WHITE = linear('#ffffff');
const TURF = linear('#4f9a34');
const RED = linear('#e4252f');
const SHADE = linear('#9dbcf2');
const LOWER_TIER = seatRows(9, 2.7, 1.3, 0.95, 0.56);
const SEAT = 0.86;
const UPPER_TIER = seatRows(7, 12.4, 8.6, 0.95, 0.72);

/**
 * The pitch and its lines. It ends in front of the viewer, because triangles that reach behind the eye are slow to
 * draw.
 */
function field(lines: Lines | undefined, lawn: Lawn, [, high, near]: Vec3): Part {
  const mown = grass(lawn);
  const paint = (s: Surface) => {
    const [x, , z] = s.place;
    mown(s, x, z);
    if (z < -3.2) set(s.colour, TURF);
    if (lines) lay(s.colour, WHITE, lines(x, z, s.pixel) * 0.93);
  };
  const end = near - high * 0.4;
  return {
    mesh: plane(190, end + 45, 6, 6),
    at: move(0, 0, (end - 45) / 2),
    material: { colour: WHITE, rough: 1, mirror: 0, paint },
  };
}

function stands(edge: Edge, boards: Edge, reach: number, night: boolean, words: boolean | 'above'): Part[] {
  const band = (profile: [number, number][], material: Material, along = edge, step = 2): Part => ({
    mesh: sweep(along, -reach, reach, step, profile),
    material,
  });
  const seat: Material = { far: true, colour: linear(night ? '#3a4c86' : '#7d8fb4'), rough: 0.8, mirror: 0 };
  const dark: Material = { far: true, colour: linear('#4a5778'), rough: 0.8, mirror: 0 };
  const wall: Material = { colour: linear('#dfe4ee'), rough: 0.7, mirror: 0.02 };
  const roof: Material = {
    colour: linear('#f1f4fa'),
    rough: 0.5,
    mirror: 0.03,
    twoSided: true,
    selfLight: night ? 0.03 : 0.2,
    paint(s) {
      if (s.normal[1] < -0.5) {
        lay(s.colour, SHADE, 0.75);
        dim(s.colour, Math.abs(cycle(s.u, 4)) > 0.44 ? 0.55 : 0.85);
      }
      if (Math.abs(s.normal[1]) >= 0.3 || s.place[1] <= 16.5) return;
      set(s.colour, night ? TURF : RED);
      if (night) set(s.glow, [0.16, 0.5, 0.95]);
    },
  };
  const banner = {
    words: words ? ['GOAL!', 'FAIR PLAY', 'KICK OFF', 'CHAMPIONS'] : [''],
    length: 10,
    height: 1.7,
    ...BANNER,
  };
  const pitchSide =
    words === true
      ? { words: ['GOAL!', 'FAIR PLAY', 'SUPER CUP', 'TEAM UP'], length: 7.5, height: 0.95 }
      : { words: ['', ''], grounds: ['#1c3f9e', '#2049b0'], length: 3, height: 0.95 };
  return [
    terrace(edge, LOWER_TIER, reach, 2, seat, 0.4, 0.42),
    terrace(edge, UPPER_TIER, reach, 2, seat, 7.7, 0.42),
    band(
      [
        [1.9, 0],
        [1.9, 1.25],
        [2.15, 1.25],
      ],
      wall,
    ),
    band(
      [
        [11, 5.9],
        [11, 7.2],
      ],
      dark,
    ),
    band(
      [
        [19.2, 13],
        [19.2, 16.6],
      ],
      dark,
    ),
    band(
      [
        [11.2, 7],
        [11.2, 8.7],
        [12, 8.7],
      ],
      {
        ...boardMaterial(banner, { lit: night ? 0.9 : 0.25, level: 2, back: '#ffffff' }),
        twoSided: false,
      },
    ),
    band(
      [
        [0, 0],
        [0, 0.95],
        [0.2, 0.95],
        [0.2, 0],
      ],
      boardMaterial(pitchSide, { lit: night ? 0.75 : 0.12, dull: 0.9 }),
      boards,
      1,
    ),
    band(
      [
        [10, 16.9],
        [10, 17.8],
        [20.5, 16.9],
        [20.5, 16.2],
        [10, 16.9],
      ],
      roof,
    ),
    crowd(edge, LOWER_TIER, reach, { seed: 'lower tier', seat: SEAT }),
    crowd(edge, UPPER_TIER, reach, { seed: 'upper tier', seat: SEAT }),
  ];
}

function floodlights(night: boolean, places: Vec3[]): Part[] {
  const mast: Material = { colour: linear('#dfe4ee'), rough: 0.7, mirror: 0.02 };
  const lamps: Material = {
    colour: linear('#46527a'),
    noShadow: true,
    paint(s) {
      const [x, y, z] = s.local;
      if (z <= 0.25 || Math.hypot(cycle(x, 1.3), cycle(y, 1.1)) >= 0.38) return;
      s.glow[0] = s.glow[1] = s.glow[2] = night ? 1.6 : 0.75;
    },
  };
  return places.flatMap(([x, y, z]) => [
    {
      mesh: tube(
        [
          [x, 14, z - 1],
          [x, y - 1.5, z - 1],
        ],
        0.45,
        8,
      ),
      material: mast,
    },
    {
      mesh: box(7, 4.6, 0.6, 0.1, 1),
      at: chain(move(x, y, z - 0.2), turnY(-Math.sign(x) * 0.35), turnX(0.2)),
      material: lamps,
    },
  ]);
}

/** At night the pitch is brighter and more colourful than everything around it. */
function nightGrade(s: Surface, c: Vec3): void {
  const bright = s.place[1] < 0.05 && s.place[2] > -3.2 ? 1.18 : 0.8;
  const grey = (c[0] + c[1] + c[2]) / 3;
  for (let k = 0; k < 3; k++) c[k] = (c[k]! * 0.84 + grey * 0.16) * bright;
}

function sunshine(g: Context, w: number, h: number): void {
  const fill = g.createRadialGradient(w * 0.12, -h * 0.1, 0, w * 0.12, -h * 0.1, w * 0.95);
  fill.addColorStop(0, 'rgba(255,244,190,.42)');
  fill.addColorStop(1, 'rgba(255,244,190,0)');
  g.save();
  g.globalCompositeOperation = 'soft-light';
  g.fillStyle = fill;
  g.fillRect(0, 0, w, h);
  g.restore();
  vignette(g, w, h, 0.14, '20,40,110');
}

function nightLights(g: Context, canvas: Canvas, edge: Edge, lamps: Vec3[], project: Place['camera']['project']): void {
  const { width: w, height: h } = canvas;
  const r = chance('camera flashes');
  for (let i = 0; i < 26; i++) {
    const lower = r() < 0.5;
    const [x, z] = edge(r.sign() * 40, lower ? r.range(6, 11) : r.range(19, 23));
    const p = project(x, lower ? 5 : 14, z);
    flare(g, p.x, p.y, r.range(3, 8), '255,255,255', 0.9);
  }
  for (const lamp of lamps) {
    const p = project(...lamp);
    flare(g, p.x, p.y, Math.min(w, h) * 0.42, '190,215,255');
  }
  bloom(g, canvas, { from: 215, radius: 3, strength: 0.35 });
  vignette(g, w, h, 0.45, '4,6,36');
}

export interface StadiumOptions extends View {
  night?: boolean;
  /** Goal and white lines (default true). Without them the pitch is free for other sports. */
  goal?: boolean;
  /** Own white lines, with or without the goal: how opaque they are at x, z, from 0 to 1. */
  lines?: Lines;
  /** Metres from the goal to the stands behind it. A view from far away with a narrow angle needs 60 or more. */
  behind?: number;
  /** Colours and stripes of the grass. */
  lawn?: Lawn;
  /** Metres from the middle of the stadium to the floodlights on each side. */
  lights?: number;
  /**
   * Words on the boards (default true). With `'above'` only boards above the pitch have words, so that the boards
   * behind players don't distract.
   */
  words?: boolean | 'above';
  /** Metres from the goal to the boards behind it. The boards hide the ground between them and the stands. */
  boards?: number;
}
type Lawn = Parameters<typeof grass>[0];
type Lines = (x: number, z: number, pixel: number) => number;

/** A football stadium seen from the penalty area. The middle of the goal line is at 0, 0, 0; the field leads to +z. */
export function stadium(w: number, h: number, options: StadiumOptions = {}): Place {
  const {
    night = false,
    goal = true,
    lines = goal ? pitchLines : undefined,
    fine = 3,
    eye = [0, 4.4, 25],
    at = [0, 5.6, 0],
    fov = 42,
  } = options;
  const { behind = 7, words = true, boards = Math.min(4.2, behind) } = options;
  const half = Math.max(17, behind * 0.24);
  const edge = bowl(half, 17, -behind);
  const lamps = [-1, 1].map((side): Vec3 => [side * (options.lights ?? half + 8), 26.5, -behind - 23]);
  const model = buildModel([
    field(lines, options.lawn, eye),
    ...stands(edge, bowl(half, 17, -boards), half + 49, night, words),
    ...(goal ? footballGoal() : []),
    ...(behind > 30 ? [] : floodlights(night, lamps)), // with far stands, only the masts would be visible
  ]);
  const camera = buildCamera({ eye, at, fov, w, h, middle: options.middle });
  const scene = render(model, camera, night ? NIGHT : DAY, {
    fine,
    skyMaps: 54,
    skySize: 384,
    sunSize: 1536,
    sunMaps: 9,
    grade: night ? nightGrade : undefined,
  });
  const [canvas, g] = newCanvas(w, h);
  drawSky(g, w, h, camera.project(0, 12, -60).y, night);
  g.drawImage(scene.canvas, 0, 0);
  const air = night ? { colour: '#1e348c', strength: 0.34 } : { colour: '#b2d6ff', strength: 0.3 };
  const [x, z] = edge(0, LOWER_TIER[0]![0]);
  const head = camera.project(x, 2.2, z).scale * headWidth(SEAT);
  softenFar(canvas, scene.far, head * 0.12, behind > 30 ? air : undefined);
  if (night) nightLights(g, canvas, edge, lamps, camera.project);
  else sunshine(g, w, h);
  return { canvas, camera };
}
