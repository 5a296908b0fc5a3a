import { newCanvas } from '../../base/canvas.ts';
import { linear } from '../../base/colour.ts';
import { HALL } from '../light.ts';
import { lacquer } from '../materials.ts';
import { plane, quad } from '../mesh/mesh.ts';
import { box } from '../mesh/solids.ts';
import { cycle, dim, lay, line, set } from '../paint.ts';
import { paddle, tableTennisTable } from '../props/table-tennis.ts';
import { chain, type Matrix, move, size, turnX, turnY, turnZ } from '../renderer/matrix.ts';
import { buildModel, type Part } from '../renderer/model.ts';
import type { Material } from '../surface.ts';
import { lettering } from './pieces/boards.ts';
import { crowd, headWidth } from './pieces/crowd.ts';
import { renderGlossy } from './pieces/gloss.ts';
import { bloom, softenFar, spotlights, vignette } from './pieces/lens.ts';
import { wash } from './pieces/sky.ts';
import { type Edge, seatRows, terrace } from './pieces/stands.ts';
import type { Place, View } from './place.ts';

const WHITE = linear('#ffffff');
const YELLOW = linear('#ffd426');
const BOARD_TOP = linear('#e9edf7');
const REACH = 13;
const SEATS = seatRows(6, 0, 0.7, 0.85, 0.46);
const SEAT = 0.68;
const behind: Edge = (along, out) => [along, -8 - out, 0, -1];

function floor(colour: string, surround: string): Part {
  const lacquered = lacquer({ colour });
  const outside = linear(surround);
  return {
    mesh: plane(24, 22, 4, 4),
    at: move(0, 0, -4),
    material: {
      colour: WHITE,
      floor: true,
      noShadow: true,
      opaque: 0.92,
      paint(s) {
        const [x, , z] = s.place;
        lacquered(s, x, z);
        if (Math.abs(x) > 3.2 || z < -4.6) set(s.colour, outside);
        const lines = Math.max(line(Math.abs(x) - 3.2, 0.06, s.pixel), line(z + 4.6, 0.06, s.pixel * 2));
        lay(s.colour, WHITE, lines * 0.9);
      },
    },
  };
}

const BOARD = 1.84;
/** Low boards on three sides of the court. */
function boards(): Part[] {
  const words = lettering({
    words: ['FAIR PLAY', 'MATCH POINT', 'TOP SPIN', 'RALLY!'],
    grounds: ['#14328c'],
    letters: ['#ffffff', '#ffd426'],
    length: BOARD,
    height: 0.72,
  });
  const one = (at: Matrix, word: number): Part => ({
    mesh: box(BOARD, 0.72, 0.06, 0.02, 2),
    at,
    material: {
      colour: WHITE,
      rough: 0.6,
      mirror: 0.03,
      paint(s) {
        if (Math.abs(s.normal[1]) > 0.4) set(s.colour, BOARD_TOP);
        else {
          const c = words(s.local[0] + BOARD / 2 + word * BOARD, 0.5 - s.local[1] / 0.74, 1);
          set(s.colour, [c[0]!, c[1]!, c[2]!]);
        }
      },
    },
  });
  const far = [-2, -1, 0, 1, 2].map((i) => one(move(i * 1.9, 0.36, -5.6), i + 4));
  const sides = [-1, 1].flatMap((a) =>
    [0, 1, 2, 3].map((i) => one(chain(move(a * 4.78, 0.36, -4.62 + i * 1.9), turnY((a * -Math.PI) / 2)), i + 1)),
  );
  return [...far, ...sides];
}

function wall(): Part {
  const material: Material = {
    far: true,
    colour: linear('#4a66bc'),
    noShadow: true,
    rough: 1,
    mirror: 0,
    paint(s) {
      if (cycle(s.place[0], 2.6) < -0.45) dim(s.colour, 0.7);
      if (s.place[1] > 4.1 && s.place[1] < 4.5) lay(s.colour, YELLOW, 0.9);
    },
  };
  return { mesh: quad([-16, 0, -14.8], [16, 0, -14.8], [16, 11, -14.8], [-16, 11, -14.8]), material };
}

export interface HallOptions extends View {
  floor?: string;
  surround?: string;
  /** Colour of the table, or `false` for a court without a table. */
  table?: string | false;
  /** Draws a bat above the near end of the table (default false). */
  bat?: boolean;
}

/** A table tennis hall. The middle of the table is at 0, 0, 0 (its top 0.76 m high), and its near end at +z. */
export function hall(w: number, h: number, options: HallOptions = {}): Place {
  const { fine = 3, table = '#1f66d6', bat = false } = options;
  const upright = h > w;
  const { eye = upright ? [0, 3.15, 4.7] : [0, 1.98, 3.45], at = upright ? [0, 0.82, -0.5] : [0, 1, -0.5] } = options;
  const seats: Material = { far: true, colour: linear('#3c4a80'), rough: 0.8, mirror: 0 };
  const parts = [
    floor(options.floor ?? '#c8323c', options.surround ?? '#2b3f86'),
    ...boards(),
    terrace(behind, SEATS, REACH, 2, seats),
    crowd(behind, SEATS, REACH, { seed: 'hall', full: 0.95, seat: SEAT }),
    wall(),
  ];
  if (table) parts.push(...tableTennisTable({ top: table }));
  if (bat) parts.push({ ...paddle(), at: chain(move(0.42, 0.95, 1.42), turnZ(-0.62), turnX(-0.35), size(1.12)) });
  const scene = renderGlossy(buildModel(parts, { small: true }), { eye, at, fov: options.fov ?? 50, w, h }, HALL, {
    fine,
    skyMaps: 54,
    skySize: 512,
    sunSize: 1024,
    sunMaps: 18,
    blur: 4,
  });
  const [canvas, g] = newCanvas(w, h);
  wash(g, w, h, ['#1b2556', '#33449a']);
  g.drawImage(scene.canvas, 0, 0);
  const [x, z] = behind(0, SEATS[0]![0]);
  const head = scene.camera.project(x, 1.3, z).scale * headWidth(SEAT);
  softenFar(canvas, scene.far, head * 0.07, { colour: '#34459a', strength: 0.28 });
  spotlights(g, w, h);
  bloom(g, canvas, { from: 225, radius: 3, strength: 0.35 });
  vignette(g, w, h, 0.38, '10,10,50');
  return { canvas, camera: scene.camera };
}
