import { type AtlasFrame, atlas, picture, type Recipe } from '../../../art/recipe.ts';
import { DIAL, dashboard, hub, shiftMark } from '../../../art/ui/dashboard.ts';
import {
  button,
  drawing,
  enlarged,
  ICONS,
  MESSAGE,
  pausedPlate,
  pictureOf,
  TONES,
  type WordLook,
  wordPicture,
} from '../../../art/ui/index.ts';
import { INSTRUMENTS, painted } from '../../../art/ui/race/instruments.ts';
import { inMiddle } from '../../../art/ui/race/middle.ts';
import { startLights } from '../../../art/ui/race/start-lights.ts';
import { tip } from '../../../art/ui/race/tip.ts';
import { careerRows } from './parts/career-rows.ts';

/** A word below the upper instruments. Its frame is larger than the word, and transparent around it. */
const message = (text: string, look: WordLook, wide = 430, high = 88, h = 163): AtlasFrame => ({
  w: 577,
  h,
  draw: inMiddle(577, h, enlarged(wordPicture(text, wide, high, { size: 100, ...look }))),
});

/** The instruments without their moving parts. */
const instruments = drawing(700, 450, dashboard);

export default [
  picture('images/hud.webp', 700, 450, instruments, { quality: 88 }),
  atlas({
    file: 'images/hudElements.webp',
    quality: 88,
    frames: {
      ...INSTRUMENTS,
      startLights0: painted(230, 84, (paper) => startLights(paper, 0)),
      startLights1: painted(230, 84, (paper) => startLights(paper, 1)),
      startLights2: painted(230, 84, (paper) => startLights(paper, 2)),
      startLights3: painted(230, 84, (paper) => startLights(paper, 3)),
      startRevMeter: painted(111, 66, (paper) => shiftMark(paper, 0, 33, 0)),
      endLoseMessage: message('TOO LATE!', MESSAGE.loss),
      endWinMessage: message('YOU WIN!', MESSAGE.gold, 470, 118, 227),
      perfectMessage: message('PERFECT!', MESSAGE.gold),
      greatStartMessage: message('GREAT START!', MESSAGE.gold, 500),
      revTip: painted(204, 165, (paper) =>
        tip(paper, 204, 165, ['HOLD THE PEDAL:', 'KEEP THE NEEDLE', 'ON THE GREEN'], 'up'),
      ),
      gearTip1: painted(146, 146, (paper) => tip(paper, 146, 146, ['CHANGE GEAR', 'ON THE GREEN!'], 'down')),
      nitroTip: painted(217, 131, (paper) =>
        tip(paper, 217, 131, ['NITRO: ONCE A RACE,', 'BEST IN A HIGH GEAR'], 'down'),
      ),
      upgradeTip: painted(240, 80, (paper) => tip(paper, 240, 80, ['BETTER PARTS', 'BEAT THIS RIVAL!'], 'right')),
      goodMessage: message('GOOD!', MESSAGE.ice, 280),
      raceStatsTip: painted(192, 124, careerRows),
      pausedPlate: painted(290, 84, (paper) => pausedPlate(paper, 145, 40)),
      pauseBut: painted(59, 59, (paper) =>
        button(paper, 29.5, 28.5, { w: 44, h: 44 }, { tone: TONES.amber, icon: ICONS.pause }),
      ),
      revHub: { w: 40, h: 40, draw: enlarged(() => pictureOf(40, 40, hub, 1, DIAL.x - 20, DIAL.y - 20)) },
    },
  }),
] satisfies Recipe[];
