import { pointingHand } from '../../../art/figures/own-eyes/pointing-hand.ts';
import { type AtlasFrame, atlas, type Draw, type Recipe } from '../../../art/recipe.ts';
import { clock, coin, drawing, ICONS, type Paper, type Place, solid, star, TONES } from '../../../art/ui/index.ts';
import { BIKES } from './parts/bikes.ts';
import {
  bigBuy,
  bikeIcon,
  bikeName,
  bikeShopPanel,
  flag,
  RESULT,
  resultPanel,
  smallBuy,
  statBar,
  timeUp,
  upgradeBar,
  upgradePanel,
} from './parts/panels.ts';
import { type Pin, pin } from './parts/pins.ts';
import { calendar } from './parts/signs.ts';
import { bolt, passing } from './parts/stats.ts';
import { TITLE_SIZE, title } from './parts/title.ts';
import { postcard } from './parts/views.ts';

const shown = (w: number, h: number, draw: Draw): AtlasFrame => ({ w, h, draw });
const thing = (w: number, h: number, paint: (paper: Paper, at: Place) => void, scale: number): AtlasFrame =>
  shown(
    w,
    h,
    drawing(w, h, (paper) => paint(paper, [w / 2, h / 2, scale])),
  );
const numbered = (name: string, count: number, frame: (i: number) => AtlasFrame) =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [`${name}${i}`, frame(i)]));
const board = (draw: Draw) => shown(459, 300, draw);
const pinFrame = (w: number, h: number, name: Pin, hangs = false) => shown(w, h, pin(name, hangs, [w, h]));
const check = (paper: Paper, at: Place) =>
  solid(paper, ICONS.check(), { at, fill: ['#C6F77A', '#2FA03A'], inkWidth: 5, edge: 5 });

export default [
  atlas({
    file: 'images/uiElements.webp',
    quality: 88,
    // The first screen needs only the title, and the map only its pins and counters. So there are three files.
    apart: [/^(mapBut|mapArea|scoreIcon|coinsIcon|bikeIcon|calendar|previewPanel|fingerPoint)/, /^(?!titleLogo)/],
    frames: {
      titleLogo: shown(TITLE_SIZE.w, TITLE_SIZE.h, drawing(TITLE_SIZE.w, TITLE_SIZE.h, title)),
      scoreIcon: thing(44, 44, star, 0.44),
      coinsIcon: thing(44, 44, coin, 0.42),
      winIcon: thing(112, 124, flag, 0.96),
      winPanel: shown(RESULT.w, RESULT.h, resultPanel('DONE!', TONES.green)),
      ...numbered('mapArea', 5, (area) => shown(142, 138, postcard(area))),
      distIcon: thing(38, 38, flag, 0.34),
      previewPanel: shown(
        120,
        78,
        drawing(120, 78, (paper) => flag(paper, [60, 40, 0.7])),
      ),
      loseIcon: thing(112, 112, timeUp, 0.72),
      losePanel: shown(RESULT.w, RESULT.h, resultPanel('TIME UP', TONES.red)),
      ...numbered('bikeIcon', 9, (bike) => shown(190, 135, () => bikeIcon(bike))),
      ...numbered('bikeNameBlack', BIKES.length, (bike) => shown(190, 28, bikeName(bike, true))),
      smallBuyButOn: shown(120, 50, smallBuy(true)),
      smallBuyButOff: shown(120, 50, smallBuy(false)),
      upgradePanel: board(upgradePanel),
      ...numbered('bikeNameWhite', BIKES.length, (bike) => shown(190, 28, bikeName(bike, false))),
      bigBuyButOn: shown(230, 66, bigBuy(true)),
      bigBuyButOff: shown(230, 66, bigBuy(false)),
      bikeShopPanel: board(bikeShopPanel),
      calendarBut: shown(160, 78, calendar(true)),
      tick: thing(38, 38, check, 0.4),
      smallTimeIcon: thing(37, 38, clock, 0.36),
      smallOvertakesIcon: thing(37, 38, passing, 0.4),
      smallSpeedSecsIcon: thing(37, 38, bolt, 0.38),
      smallCoinsIcon: thing(37, 38, coin, 0.36),
      calendarLockedBut: shown(160, 78, calendar(false)),
      mapBut1: pinFrame(81, 140, 'next'),
      mapBut2: pinFrame(65, 100, 'done'),
      mapBut0: pinFrame(47, 70, 'closed'),
      mapBut1Flip: pinFrame(81, 138, 'next', true),
      mapBut2Flip: pinFrame(65, 100, 'done', true),
      mapBut0Flip: pinFrame(47, 70, 'closed', true),
      bikeStatBar: shown(152, 18, statBar),
      bikeUpgradeBar: shown(24, 13, upgradeBar),
      fingerPoint: shown(70, 104, () => pointingHand(70, 104, { gloves: ['#fff6e6', '#2e9df2'] })),
    },
  }),
] satisfies Recipe[];
