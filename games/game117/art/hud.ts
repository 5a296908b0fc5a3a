import { atlas, grid, type Recipe } from '../../../art/recipe.ts';
import { digitFrames } from '../../../art/ui/index.ts';
import { bikePicture } from './parts/bikes.ts';
import { keys } from './parts/controls.ts';
import { bikeDistIcon, HUD, numbers } from './parts/hud.ts';
import { raceEnd, timeIcon } from './parts/panels.ts';

const lesson = (way: -1 | 1, w: number) => ({ w, h: 316, draw: () => keys(way, w, bikePicture(0))() });

export default [
  atlas({
    file: 'images/hudElements.webp',
    quality: 90,
    trim: false,
    frames: {
      speedoPanel: { w: 153, h: 69, draw: HUD.speedoPanel },
      distPanel: { w: 232, h: 27, draw: HUD.distPanel },
      bikeDistIcon: { w: 33, h: 20, draw: bikeDistIcon },
      distBar: { w: 189, h: 8, draw: HUD.distBar },
      coinsPanel: { w: 178, h: 69, draw: HUD.coinsPanel },
      raceEndMessage0: { w: 545, h: 319, draw: raceEnd(true) },
      raceEndMessage1: { w: 217, h: 243, draw: raceEnd(false) },
      smallTimeIconHud: { w: 37, h: 38, draw: timeIcon },
      smallOvertakesIconHud: { w: 37, h: 38, draw: HUD.smallOvertakesIconHud },
      smallSpeedSecsIconHud: { w: 37, h: 38, draw: HUD.smallSpeedSecsIconHud },
      tutDesktop0: lesson(-1, 230),
      tutDesktop1: lesson(1, 229),
    },
  }),
  grid({
    file: 'images/numbers_41x47.webp',
    w: 41,
    h: 47,
    columns: 15,
    quality: 90,
    frames: numbers(),
  }),
  grid({
    file: 'images/calendarNumbers_13x19.png',
    w: 13,
    h: 19,
    columns: 10,
    frames: digitFrames(13, 19, {
      size: 21,
      face: ['#3C3DA6', '#262473'],
      body: ['#FFF3D8', '#FFF3D8'],
      depth: [0, 0],
      inkWidth: 0,
      edge: 0,
    }),
  }),
] satisfies Recipe[];
