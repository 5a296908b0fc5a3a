import { newCanvas } from '../../base/canvas.ts';
import { linear } from '../../base/colour.ts';
import { HALL } from '../light.ts';
import { planks } from '../materials.ts';
import { plane } from '../mesh/mesh.ts';
import { lay, line } from '../paint.ts';
import { basket, basketStand } from '../props/basket.ts';
import { move } from '../renderer/matrix.ts';
import { buildModel, type Part, placed } from '../renderer/model.ts';
import type { Material } from '../surface.ts';
import { BANNER, boardMaterial } from './pieces/boards.ts';
import { crowd, headWidth } from './pieces/crowd.ts';
import { renderGlossy } from './pieces/gloss.ts';
import { bloom, softenFar, spotlights, vignette } from './pieces/lens.ts';
import { wash } from './pieces/sky.ts';
import { bowl, seatRows, sweep, terrace } from './pieces/stands.ts';
import type { Place, View } from './place.ts';

const WHITE = linear('#ffffff');
const LINE = 0.07;
const REACH = 24;
const SEATS = seatRows(11, 0.5, 0.8, 0.85, 0.62);
const SEAT = 0.7;

/** Opacity of the court's white lines, from 0 to 1. x is 0 in the middle of the court, and z is 0 at the end line. */
function courtLines(x: number, z: number, pixel: number): number {
  const a = Math.abs(x);
  const fromBasket = Math.hypot(x, z - 1.575);
  let cover = Math.max(
    z > 0 && z < 5.8 + LINE ? line(a - 2.45, LINE, pixel) : 0,
    a < 2.45 ? line(z - 5.8, LINE, pixel * 2) : 0,
    z > 5.8 ? line(Math.hypot(x, z - 5.8) - 1.8, LINE, pixel * 1.7) : 0,
    a < 7.5 ? line(z, LINE, pixel * 2) : 0,
    z > 0 ? line(a - 7.5, LINE, pixel) : 0,
  );
  if (z > 0 && z < 2.99) cover = Math.max(cover, line(a - 6.6, LINE, pixel));
  if (z >= 2.99) cover = Math.max(cover, line(fromBasket - 6.75, LINE, pixel * 1.7));
  return z > 1.57 ? Math.max(cover, line(fromBasket - 1.25, LINE, pixel * 1.7)) : cover;
}

function court(key: string, outside: string): Part {
  const parquet = planks({ light: '#f0bd7c', dark: '#d9954e', width: 0.115, length: 1.5, gap: 0.25 });
  const painted = linear(key);
  const border = linear(outside);
  return {
    mesh: plane(30, 26, 4, 4),
    at: move(0, 0, 6),
    material: {
      colour: WHITE,
      floor: true,
      noShadow: true,
      opaque: 0.88,
      paint(s) {
        const [x, , z] = s.place;
        const a = Math.abs(x);
        parquet(s, z, x);
        if (a >= 7.5 || z <= 0) lay(s.colour, border, 0.88);
        if (a < 2.45 && z > 0 && z < 5.8) lay(s.colour, painted, 0.86);
        lay(s.colour, WHITE, courtLines(x, z, s.pixel) * 0.95);
      },
    },
  };
}

export interface ArenaOptions extends View {
  /** Colours of the painted area and of the floor around the court. */
  key?: string;
  outside?: string;
  /** Draws board, ring, net and stand (default true). Without them a game can draw its own. */
  hoop?: boolean;
  /** Draws lamps at the picture's upper edge (default true). Without them a game can draw its own. */
  lamps?: boolean;
}

/** Metres from the end line to the board. */
const BOARD_AT = 1.2;

/** A basketball arena. The middle of the end line is at 0, 0, 0, the ring at 0, 3.05, 1.575. The court leads to +z. */
export function arena(w: number, h: number, options: ArenaOptions = {}): Place {
  const { eye = [-1.1, 2.5, 8.7], at = [0.05, 2.12, 0], fov = h > w ? 52 : 40, fine = 3 } = options;
  const { hoop = true, lamps = true } = options;
  const edge = bowl(7.5, 5, -4.2);
  const seats: Material = { far: true, colour: linear('#37457c'), rough: 0.8, mirror: 0 };
  const banner = { words: ['SLAM!', 'SWISH!', 'FAIR PLAY', 'TEAM UP'], length: 3.6, height: 0.85, ...BANNER };
  const parts: Part[] = [
    court(options.key ?? '#1f55c4', options.outside ?? '#d5303a'),
    terrace(edge, SEATS, REACH, 1, seats),
    crowd(edge, SEATS, REACH, { seed: 'arena', seat: SEAT }),
    {
      mesh: sweep(bowl(7.5, 5, -3.6), -REACH, REACH, 1, [
        [0, 0],
        [0, 0.85],
        [0.15, 0.85],
        [0.15, 0],
      ]),
      material: boardMaterial(banner, { lit: 0.55, shift: banner.length, back: '#22305f' }),
    },
  ];
  if (hoop) parts.push(...placed([...basket(), ...basketStand()], move(0, 0, BOARD_AT)));
  const scene = renderGlossy(buildModel(parts, { small: true }), { eye, at, fov, w, h }, HALL, {
    fine,
    skyMaps: 54,
    skySize: 512,
    sunSize: 1024,
    sunMaps: 18,
    blur: 4.5,
  });
  const [canvas, g] = newCanvas(w, h);
  wash(g, w, h, ['#0d1440', '#22307a']);
  g.drawImage(scene.canvas, 0, 0);
  const [x, z] = edge(0, SEATS[0]![0]);
  const head = scene.camera.project(x, 1.5, z).scale * headWidth(SEAT);
  softenFar(canvas, scene.far, head * 0.07, { colour: '#2c3a7c', strength: 0.3 });
  if (lamps) spotlights(g, w, h, { count: 6, reach: 0.72, strength: 0.22, wide: 0.085, lean: -0.25, lamp: 0.12 });
  bloom(g, canvas, { from: 225, radius: 3, strength: 0.3 });
  vignette(g, w, h, 0.42, '8,8,44');
  return { canvas, camera: scene.camera };
}
