import { atlas, type Recipe } from '../../../art/recipe.ts';
import { button, coin, drawing, ICONS, star, TONES, thingPicture } from '../../../art/ui/index.ts';
import { RACERS } from '../../../art/world/vehicles/racers/kinds/index.ts';
import { drawn, numbered, seen } from './parts/frames.ts';
import { GARAGE, garagePanel, HERO, heroCar, valueBar } from './parts/garage.ts';
import { BOARD, levelBoard, PREVIEW } from './parts/level-board.ts';
import { preview } from './parts/preview.ts';
import { CUP, cup, cupOfCups, flare, missingCup, wornTyre } from './parts/prizes.ts';
import { TITLE, titlePicture } from './parts/title.ts';
import { stepDot, upgradeBoard } from './parts/upgrade-board.ts';

const trophy = (draw: ReturnType<typeof cup>) => seen(CUP.w, CUP.h, draw);

export default [
  atlas({
    file: 'images/uiElements.webp',
    quality: 90,
    // The first screen needs only the title, so all other pictures are in another file.
    apart: [/^(?!titleLogo)/],
    frames: {
      titleLogo: seen(TITLE.w, TITLE.h, titlePicture),
      carSelectPanel: drawn(GARAGE.w, GARAGE.h, garagePanel),
      carSelectBar0: drawn(222, 25, valueBar(false)),
      carSelectBar1: drawn(222, 25, valueBar(true)),
      coin: drawn(40, 44, thingPicture(coin, 40, 44)),
      levelSelectPanel: drawn(BOARD.w, BOARD.h, levelBoard),
      cupBlank: trophy(missingCup),
      cupThird: trophy(cup('bronze')),
      cupSecond: trophy(cup('silver')),
      star1: drawn(
        38,
        38,
        thingPicture((paper, at) => star(paper, at, true), 38, 38),
      ),
      star0: drawn(
        38,
        38,
        thingPicture((paper, at) => star(paper, at, false), 38, 38),
      ),
      ...numbered('levelPreview', [0, 1, 2, 3, 4, 5, 6], (i) => seen(PREVIEW.w, PREVIEW.h, preview(i))),
      upgradePanel: drawn(GARAGE.w, GARAGE.h, upgradeBoard),
      upgradeDot1: drawn(20, 20, stepDot(true)),
      upgradeDot0: drawn(24, 24, stepDot(false)),
      endFlare: seen(340, 200, flare),
      ...numbered('heroCar', [0, 1, 2, 3, 4, 5], (i) => seen(HERO.w, HERO.h, () => heroCar(RACERS[i]!))),
      cupLost: drawn(CUP.w, CUP.h, wornTyre),
      cupFirst: trophy(cup('gold')),
      cupAllFirst: seen(CUP.w + 30, CUP.h + 10, cupOfCups),
      lock: drawn(
        76,
        76,
        drawing(76, 76, (paper) => button(paper, 38, 35, { w: 64, h: 64 }, { icon: ICONS.lock, tone: TONES.red })),
      ),
    },
  }),
] satisfies Recipe[];
