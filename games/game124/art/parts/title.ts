import { type Paper, slant, type WordLook, word } from '../../../../art/ui/index.ts';
import { type CarLook, carPictures, drawCar } from '../../../../art/world/vehicles/side/car.ts';
import { nocturaX } from '../../../../art/world/vehicles/side/cars/noctura-x.ts';
import { RIMS } from '../../../../art/world/vehicles/side/rims.ts';
import { GLOWS } from '../../../../art/world/vehicles/side/under.ts';

const BUILD = { keyWidth: 3, inkWidth: 5, edge: 6, depth: [0, 10], warp: slant(0.2) } satisfies WordLook;

/** Draws both words of the title around (x, y). */
export function title(paper: Paper, x: number, y: number, size: number): void {
  word(paper, 'DRAG', x - size * 0.22, y, {
    ...BUILD,
    size: size * 1.25,
    face: ['#FFFBD0', '#FFD23F', '#F78F1E'],
    body: ['#C2410C', '#7A1F10'],
  });
  word(paper, 'RACING', x + size * 0.3, y + size * 0.92, {
    ...BUILD,
    size,
    face: ['#FFFFFF', '#D4F0FF', '#6FC4FF'],
    body: ['#1B4FA8', '#12265F'],
  });
}

const HERO: CarLook = { paint: nocturaX.paints[1]!, rims: RIMS[5]!, glow: GLOWS[0] };

/** The best car of the game, drawn with as many pixels as the title needs. */
function hero(paper: Paper, x: number, y: number, scale: number): void {
  const k = 3;
  const context = paper.at();
  drawCar(context, nocturaX, carPictures(nocturaX, HERO, k), { x, y, scale, k, rock: -0.012 });
}

export function titleScreen(paper: Paper): void {
  hero(paper, 296, 366, 1.08);
  title(paper, 350, 118, 78);
}
