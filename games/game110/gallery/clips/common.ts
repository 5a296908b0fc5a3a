import type { ClipSource, ElementSource, PackSource } from '../../../../kits/first-studio/levels/compiler/index.ts';
import { swing } from './motion.ts';

/** A tool in the tray. Its frames: ready, used, and an animation that tells the player to tap it. */
const tool = (image: string): ClipSource => ({
  frames: [
    image,
    [
      { image, alpha: 0.55 },
      { image: 'check', x: 30, y: 26 },
    ],
    ...swing(20, (wave) => ({ image, scale: 1.06 + 0.06 * wave })),
  ],
  labels: { tutor1: [2, 21, 'loop'] },
});

const TOOLS = [
  'colours',
  'brush',
  'dryer',
  'glitter',
  'lampThing',
  'tweezers',
  'sponge',
  'shower',
  'cloth',
  'arms',
  'weights',
  'hub',
  'hat',
  'scarf',
  'needle',
];
const still = (...names: string[]) => Object.fromEntries(names.map((name) => [name, name]));

export const COMMON_CLIPS: PackSource['clips'] = {
  ...still(
    'eye',
    'info',
    'home',
    'next',
    'again',
    'goHome',
    'shade',
    'flash',
    'shadow',
    'clock',
    'ring',
    'pause',
    'resume',
    'restart',
    'pausedWindow',
  ),
  ...Object.fromEntries(TOOLS.map((name) => [`tool_${name}`, tool(`t_${name}`)])),
  sound: { frames: ['sound', 'mute'] },
  digits: { frames: Array.from({ length: 10 }, (_, i) => `d${i}`), fromCorner: true },
  /** A finger that taps. Its tip is at the origin. */
  hint: { frames: swing(24, (wave) => ({ image: 'hand', x: 4, y: -46 + 7 * wave })) },
  sparkle: {
    frames: swing(26, (wave, part) => ({ image: 'sparkle', scale: Math.max(0.05, Math.abs(wave)), angle: 90 * part })),
  },
};

/** The buttons in the corners of a screen. */
export const corners = (home = 'home'): ElementSource[] => [
  { clip: 'home', name: home, layer: 'ActionBtn', folder: 'offset_t_l', x: 52, y: 52 },
  { clip: 'sound', name: 'soundBtn', folder: 'offset_t_r', x: 1248, y: 52 },
];
export const GO_HOME = { home: ['now.config.gotolevel(0)'] };

/** Tools in a row at the lower edge. `CLEAR_TRAY` moves them off the screen when the work is done. */
export const tray = (names: readonly string[]): ElementSource[] => [
  { clip: 'ring', name: 'toolhighlight_hidden', x: 0, y: 0 },
  ...names.map((name, i) => ({
    clip: `tool_${name}`,
    name: `tool${i + 1}`,
    folder: 'Tray',
    x: 650 + (i - (names.length - 1) / 2) * 94,
    y: 544,
  })),
];
export const CLEAR_TRAY = 'now.folder:Tray.move(0,170,350)';
export const NEXT: ElementSource = { clip: 'next', name: 'nextBtn', x: 650, y: 530 };
