import { atlas, grid, picture, type Recipe } from '../../../art/recipe.ts';
import { PERIOD, ROAD_WIDTH } from '../rules/perspective.ts';
import { AREAS, SKIES } from './parts/areas.ts';
import { coinFrame } from './parts/coins.ts';
import { crash, sun, whoosh } from './parts/effects.ts';
import { groundPicture } from './parts/ground.ts';
import { roadPicture } from './parts/road.ts';
import { PIECES, ROADSIDE } from './parts/roadside.ts';
import { SKY, skyPicture } from './parts/sky.ts';

const SOFT = { quality: 86 } as const;
const coins = (file: string, w: number, h: number, colour?: string, sign?: string) =>
  grid({
    file,
    w,
    h,
    columns: 9,
    frames: Array.from({ length: 9 }, (_, frame) => () => coinFrame(frame, w, h, colour, sign)),
    ...SOFT,
  });

export default [
  ...AREAS.flatMap((_, area) => [
    picture(`images/road${area}.jpg`, ROAD_WIDTH, PERIOD, () => roadPicture(area)),
    picture(`images/ground${area}.jpg`, ROAD_WIDTH, PERIOD, () => groundPicture(area), { quality: 72 }),
  ]),
  ...SKIES.map((_, sky) => picture(`images/sky${sky}.webp`, SKY.w, SKY.h, () => skyPicture(sky), SOFT)),
  coins('images/coin_89x126.webp', 89, 126),
  coins('images/coin2_88x125.webp', 88, 125, '#ff4f9a', '#ffe3f0'),
  atlas({
    file: 'images/scenery.webp',
    trim: false,
    ...SOFT,
    frames: Object.fromEntries(PIECES.map(([name, w, h]) => [name, { w, h, draw: ROADSIDE[name] }])),
  }),
  picture('images/whoosh.webp', 800, 560, () => whoosh(), SOFT),
  picture('images/sun.webp', 420, 420, () => sun(), SOFT),
  picture('images/crash.webp', 512, 512, () => crash(), SOFT),
] satisfies Recipe[];
