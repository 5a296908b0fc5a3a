import { type Canvas, newCanvas } from '../../../art/base/canvas.ts';
import { data, picture, type Recipe } from '../../../art/recipe.ts';
import { flare } from '../../../art/ui/race/flare.ts';
import { garage } from '../../../art/world/places/garage.ts';
import { once } from '../../../art/world/places/period.ts';
import { type RoadsideLook, roadside } from '../../../art/world/places/roadside.ts';
import { DIRT, type RoadLook, roadBands } from '../../../art/world/places/side-road.ts';
import { ARENAS } from './parts/arenas.ts';
import { H, scene, W } from './parts/scene.ts';

/** Pale sand between the red rocks. */
const SAND: RoadLook = { ...DIRT, far: '#efc79a', near: '#cf8f5c', verge: '#c9834f', sheen: '#ffeacb' };
const [ROCKS, DAY] = ARENAS as [RoadsideLook, RoadsideLook];

const road = (look: RoadLook) => () => once(roadBands(look), 700, 1000);
const backdrop = (look: RoadsideLook, place: number): Recipe =>
  picture(`images/roadBg${place}.jpg`, 800, 203, () => once(roadside(look), 800, 203), { quality: 86 });

/**
 * The picture of the garage is moved left, because the trucks stand left of the middle. A mirrored strip fills the
 * right.
 */
function workshop(): Canvas {
  const room = garage();
  const [canvas, context] = newCanvas(W, H);
  const shift = 70;
  context.drawImage(room, -shift, 0);
  context.translate(2 * (W - shift), 0);
  context.scale(-1, 1);
  context.drawImage(room, W - shift, 0, shift, H, W - 2 * shift, 0, shift, H);
  return canvas;
}

/** The light behind the title, in the corner of the garage and behind open races on the map. */
async function smallFlare(): Promise<Canvas> {
  const [canvas, context] = newCanvas(210, 210);
  context.drawImage(await flare(), 0, 0, 210, 210);
  return canvas;
}

/** The pattern that fills the window around the canvas: tyre tracks on the ground at night. */
function prints(): Canvas {
  const size = 192;
  const [canvas, context] = newCanvas(size, size);
  context.fillStyle = '#171A44';
  context.fillRect(0, 0, size, size);
  context.lineWidth = 9;
  for (const [x, colour] of [
    [48, '#1D2152'],
    [144, '#1B1F4E'],
  ] as const) {
    context.strokeStyle = colour;
    for (let y = -24; y <= size + 24; y += 24) {
      context.beginPath();
      context.moveTo(x - 30, y + 14);
      context.lineTo(x - 5, y);
      context.moveTo(x + 5, y + 12);
      context.lineTo(x + 30, y + 26);
      context.stroke();
    }
  }
  return canvas;
}

export default [
  picture('images/garageBg.jpg', W, H, workshop, { quality: 86 }),
  picture('images/dealerBg.jpg', W, H, () => scene({ arena: DAY, road: DIRT, horizon: 268, blur: 1.5 }), {
    quality: 84,
  }),
  picture('images/title.jpg', W, H, () => scene({ arena: ROCKS, road: SAND, horizon: 250, blur: 1.2 }), {
    quality: 86,
  }),
  picture('images/road0.jpg', 700, 1000, road(DIRT), { quality: 84 }),
  picture('images/road1.jpg', 700, 1000, road(SAND), { quality: 84 }),
  ...ARENAS.map(backdrop),
  // The colour of the sky above each background. It shows when a truck flies high.
  data('tables/skies.json', () => `${JSON.stringify(ARENAS.map(({ sky }) => sky[0]))}\n`),
  picture('images/topFlare.webp', 210, 210, smallFlare, { quality: 82 }),
  picture('images/bg.jpg', 192, 192, prints, { quality: 90 }),
] satisfies Recipe[];
