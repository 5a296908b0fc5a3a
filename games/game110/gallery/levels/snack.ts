import type { ElementSource, LevelSource, PackSource } from '../../../../kits/first-studio/levels/compiler/index.ts';
import { corners, GO_HOME } from '../clips/common.ts';
import { steps, swing } from '../clips/motion.ts';

/** Makes a person breathe, so that nobody looks like a still picture. */
const alive = (image: string) =>
  swing(24, (wave) => ({ image, scale: [1, 1 + 0.008 * wave] as const, y: -1.1 * wave }));

const kid = (name: string) => {
  const taking = [
    ...steps(7, (part) => ({ image: `${name}_reach`, y: 4 * part })),
    ...swing(14, (wave) => ({ image: `${name}_eat`, y: 2.4 * Math.abs(wave) })),
  ];
  return {
    frames: [...alive(`${name}_calm`), ...taking],
    labels: { iddle1: [0, 23] as const, cheat1: [24, 23 + taking.length, 'loop'] as const },
  };
};

export const SNACK_CLIPS: PackSource['clips'] = {
  cook: {
    frames: [
      ...steps(10, () => 'cook_stir1'),
      ...steps(10, () => 'cook_stir2'),
      ...steps(4, (part) => ({ image: 'cook_look', scale: [0.5 + 0.5 * part, 1] as const })),
      ...alive('cook_look'),
      ...swing(12, (wave) => ({ image: 'cook_angry', x: 5 * wave, scale: 1.05 })),
    ],
    labels: { iddle1: [0, 19], turn: [20, 47], angry: [48, 59, 'loop'] },
  },
  mia: kid('mia'),
  theo: kid('theo'),
  fries: 'fries',
  counter: 'counter',
  warning: { frames: swing(12, (wave) => ({ image: 'warning', scale: 1 + 0.12 * wave, angle: 5 * wave })) },
  heart: 'heart',
  dial: 'dial',
  dialFill: 'dialFill',
  longHand: 'longHand',
  shortHand: 'shortHand',
  ...Object.fromEntries(['wonWindow', 'caughtWindow', 'lateWindow'].map((name) => [name, name])),
  angryCook: { frames: swing(12, (wave) => ({ image: 'cook_angry', x: 4 * wave })) },
  title_snack: 'say_snack',
};

const window = (layer: string, panel: string, picture: ElementSource): ElementSource[] => [
  { clip: 'shade', name: 'overlay', layer, x: 650, y: 300 },
  { clip: panel, name: 'panel', layer, x: 650, y: 300 },
  { ...picture, name: 'picture', layer },
  { clip: 'goHome', name: 'restartGameBtn', layer, x: 574, y: 392 },
  { clip: 'again', name: 'restartLevelBtn', layer, x: 728, y: 390 },
];

const top = { folder: 'ProgressBar', layer: 'offset_t' };
const CLOCK = { x: 814, y: 146 };

export const snack: LevelSource = {
  bg: { i: 'diner' },
  setup: {
    actionBtns: GO_HOME,
    cheatingMode: true,
    cheatingModeData: {
      progressPercentPerSec: 8,
      regressPercentPerSec: 2,
      char1MinIddleTime: 1800,
      char1MaxIddleTime: 4600,
      warningTimeMin: 700,
      warningTimeMax: 1300,
      dangerTimeMin: 1200,
      dangerTimeMax: 2400,
      cheatingSound: { name: 'munching', loop: true },
    },
  },
  elements: [
    { clip: 'cook', name: 'character1', x: 650, y: 304 },
    { clip: 'warning', name: 'Warning', x: 740, y: 206 },
    { clip: 'mia', name: 'character2', x: 524, y: 350 },
    { clip: 'theo', name: 'character3', x: 776, y: 350 },
    { clip: 'counter', x: 650, y: 516, scale: [50, 1] },
    { clip: 'fries', x: 650, y: 430 },
    { clip: 'heart', name: 'heartParticle', x: 590, y: 330 },
    { clip: 'heart', name: 'heartParticle', x: 712, y: 330 },
    { clip: 'heart', name: 'beatingHeart', x: 650, y: 540, scale: 0.3 },
    { clip: 'title_snack', name: 'topHalfCentre', x: 650, y: 40 },
    { clip: 'barSlot', layer: 'offset_t', x: 606, y: 146 },
    { clip: 'barFill', name: 'FillLine', ...top, x: 485, y: 135 },
    { clip: 'dial', layer: 'offset_t', ...CLOCK },
    { clip: 'dialFill', name: 'HeartFill', ...top, ...CLOCK },
    { clip: 'longHand', name: 'minutes', ...top, ...CLOCK },
    { clip: 'shortHand', name: 'hours', ...top, ...CLOCK },
    ...corners(),
    ...window('WinWindow', 'wonWindow', { clip: 'fries', x: 650, y: 280, scale: 0.92 }),
    ...window('LoseWindow', 'caughtWindow', { clip: 'angryCook', x: 650, y: 300, scale: 0.62 }),
    ...window('TimeoutWindow', 'lateWindow', { clip: 'clock', x: 650, y: 282, scale: 1.5 }),
  ],
};
