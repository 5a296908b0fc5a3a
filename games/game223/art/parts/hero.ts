import { type Paper, slant, type WordLook, word } from '../../../../art/ui/index.ts';
import { TRUCK_RIMS } from '../../../../art/world/vehicles/side/rims.ts';
import { drawTruck, type TruckPictures, truckPictures } from '../../../../art/world/vehicles/side/truck.ts';
import { rumble } from '../../../../art/world/vehicles/side/trucks/rumble.ts';

const K = 2;
let pictures: TruckPictures | undefined;

/** The first truck of the game in the air. x, y is the point on the ground below it. */
export function flyingTruck(paper: Paper, x: number, y: number, scale: number): void {
  pictures ??= truckPictures(rumble, { paint: rumble.paints[0]!, rims: TRUCK_RIMS[1]! }, K);
  drawTruck(paper.at(), pictures, { x, y, scale, k: K, jump: -46, pitch: -0.26, frontWheel: -44, wheelTurn: 0.4 });
}

const BUILD = { keyWidth: 3, inkWidth: 4.6, edge: 5, depth: [0, 8], warp: slant(0.12) } satisfies WordLook;
const GOLD = { ...BUILD, face: ['#FFFBD0', '#FFD23F', '#F78F1E'], body: ['#C2410C', '#7A1F10'] } satisfies WordLook;
const RED = { ...BUILD, face: ['#FFE3C9', '#FF6A3D', '#D8212F'], body: ['#7A1020', '#3E0A1E'] } satisfies WordLook;

/** The three lines of the title. `x` and `y` are the point around which a line is drawn. */
export const TITLE = {
  above: (paper: Paper, x: number, y: number) =>
    void word(paper, 'BIG AIR', x, y + 8, {
      size: 25,
      keyWidth: 0,
      inkWidth: 2,
      depth: [0, 1],
      edge: 2,
      track: 5,
      face: ['#FFFFFF', '#DCEBFF'],
      body: ['#1A2A66', '#1A2A66'],
    }),
  first: (paper: Paper, x: number, y: number) => void word(paper, 'MONSTER', x, y + 22, { ...GOLD, size: 76 }),
  second: (paper: Paper, x: number, y: number) => void word(paper, 'TRUCKS', x, y + 30, { ...RED, size: 92 }),
};
