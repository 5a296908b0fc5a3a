import { type AtlasFrame, atlas, picture, type Recipe } from '../../../art/recipe.ts';
import { DIAL, dashboard, gearButton, hub, shiftMark, TRUCK_DASHBOARD } from '../../../art/ui/dashboard.ts';
import {
  button,
  coin,
  drawing,
  enlarged,
  grow,
  ICONS,
  label,
  MESSAGE,
  numberSlot,
  panel,
  pausedPlate,
  pictureOf,
  polygon,
  roundRect,
  solid,
  TONES,
  union,
  type WordLook,
  word,
  wordPicture,
} from '../../../art/ui/index.ts';
import { INSTRUMENTS, painted } from '../../../art/ui/race/instruments.ts';
import { inMiddle } from '../../../art/ui/race/middle.ts';
import { startLights } from '../../../art/ui/race/start-lights.ts';
import { tip } from '../../../art/ui/race/tip.ts';

const message = (text: string, look: WordLook, wide: number, high: number): AtlasFrame => ({
  w: wide + 10,
  h: high + 6,
  draw: inMiddle(wide + 10, high + 6, enlarged(wordPicture(text, wide, high, { size: 100, ...look }))),
});

const lights = (state: number) =>
  painted(186, 70, (paper) => paper.inset((part) => startLights(part, state), { w: 230, h: 84 }, 93, 35, 0.8));

/**
 * A tip above a button. The game places its frame by the middle, so the bubble is at the lower edge of a tall frame.
 */
const tipAbove = (w: number, h: number, lines: readonly string[]) =>
  painted(w, 166, (paper) => paper.inset((part) => tip(part, w, h, lines, 'down'), { w, h }, w / 2, 166 - h / 2, 1));

/** A sign that points at a truck that is out of sight. The game writes the distance on it. */
const marker = (side: -1 | 1) =>
  painted(170, 62, (paper) => {
    const tip = side < 0 ? 12 : 158;
    const foot = side < 0 ? 40 : 130;
    const plate = union(
      roundRect(side < 0 ? 30 : 8, 6, 132, 46, 14),
      grow(
        polygon([
          [tip, 29],
          [foot, 12],
          [foot, 46],
        ]),
        5,
      ),
    );
    const { light, face, low, wall } = side < 0 ? TONES.green : TONES.red;
    solid(paper, plate, { fill: [light, face, low], wall, depth: 4, edge: 7, inkWidth: 3 });
  });

/** A message on the map, with room for the amount of the bonus. */
const news = (title: string, more: string) =>
  painted(470, 296, (paper) => {
    panel(paper, [14, 12, 442, 262], { board: 'dark', corner: 26 });
    word(paper, title, 235, 96, { ...MESSAGE.gold, warp: undefined, size: 54 });
    label(paper, more, 235, 156, { size: 25, font: 'Saira Condensed', inkWidth: 0, depth: [0, 1] });
    numberSlot(paper, [152, 210, 174, 50]);
    coin(paper, [182, 235, 0.42]);
  });

export default [
  picture(
    'images/hud.webp',
    700,
    450,
    drawing(700, 450, (paper) => dashboard(paper, TRUCK_DASHBOARD)),
    {
      quality: 88,
    },
  ),
  atlas({
    file: 'images/hudElements.webp',
    quality: 88,
    frames: {
      ...INSTRUMENTS,
      startLights0: lights(0),
      startLights1: lights(1),
      startLights2: lights(2),
      startLights3: lights(3),
      startRevMeter: painted(111, 66, (paper) => shiftMark(paper, 0, 33, 0)),
      endLoseMessage: message('TOO LATE!', MESSAGE.loss, 420, 88),
      endWinMessage: message('YOU WIN!', MESSAGE.gold, 450, 118),
      // These messages are less tall than the others, so that they don't cover the truck.
      perfectMessage: message('PERFECT!', { ...MESSAGE.gold, warp: undefined }, 300, 54),
      greatStartMessage: message('GREAT START!', { ...MESSAGE.gold, warp: undefined }, 360, 54),
      revTip: painted(166, 128, (paper) =>
        tip(paper, 166, 128, ['HOLD THE PEDAL:', 'KEEP THE NEEDLE', 'ON THE GREEN'], 'up'),
      ),
      gearTip1: tipAbove(146, 112, ['CHANGE GEAR', 'ON THE GREEN!']),
      nitroTip: tipAbove(200, 116, ['NITRO: ONCE A RACE,', 'BEST IN A HIGH GEAR']),
      gearHighlight: painted(154, 219, (paper) => gearButton(paper, 77, 109, 84, 148, true)),
      newLocationMessage: news('NEW PLACE!', 'ALL RACES WON. HERE IS YOUR BONUS:'),
      distBehindMarker: marker(-1),
      distInFrontMarker: marker(1),
      gameCompleteMessage: news('CHAMPION!', 'YOU WON EVERY RACE THERE IS:'),
      pausedPlate: painted(290, 84, (paper) => pausedPlate(paper, 145, 40)),
      pauseBut: painted(49, 49, (paper) =>
        button(paper, 24.5, 23.5, { w: 38, h: 38 }, { tone: TONES.amber, icon: ICONS.pause }),
      ),
      revHub: { w: 40, h: 40, draw: enlarged(() => pictureOf(40, 40, hub, 1, DIAL.x - 20, DIAL.y - 20)) },
    },
  }),
] satisfies Recipe[];
