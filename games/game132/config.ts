import { fillWindow } from '../../kits/canvas-studio/canvas-size.ts';
import type { KitConfig } from '../../kits/canvas-studio/config.ts';
import { framedLoading } from '../../kits/canvas-studio/loading-screen.ts';
import { cubic } from '../../platform/ease.ts';
import type { Clip } from '../../platform/sound.ts';
import { loops } from './assets/tables/sounds.json';
import { oImageIds } from './assets.ts';

/** Places of the clips in the file of effects: start and length in milliseconds. */
const clips: Record<string, readonly [number, number]> = {
  hitNet: [6000, 1300],
  userPoint: [7500, 700],
  enemyPoint: [8500, 700],
  loseGame: [9500, 1400],
  gameStart: [11000, 900],
  cheer2: [12000, 3500],
  winGame: [16000, 6600],
  cheer4: [23000, 5000],
  cheer3: [28500, 4500],
  cheer0: [33500, 3300],
  cheer1: [37500, 4500],
  firework: [42500, 1500],
};
for (let i = 0; i < 6; i++) {
  clips[`bounce${i}`] = [i * 500, 400];
  clips[`hit${i}`] = [3000 + i * 500, 400];
}

export const config: KitConfig = {
  playStates: ['game'],
  canvas: fillWindow,
  loading: framedLoading('load', { spinner: [-33, -20], textY: -6 }),
  slide: { from: 500, seconds: 0.5, ease: cubic.out },
  audio: {
    effects: { file: 'audio/sound', formats: ['ogg', 'm4a'], clips },
    music: { file: 'audio/music', formats: ['ogg', 'm4a'], loop: loops.music as unknown as Clip },
    musicLevels: { play: 0.1, menu: 0.5 },
    firstTouch: 'silence',
    storesMute: true,
  },
  mute: { sheet: 'uiButs', on: oImageIds.muteBut0, off: oImageIds.muteBut1, aPos: [-30, 32] },
  // A flag, the end of the tutorial, the loss of the whole tour, and leaving the game.
  ownTaps: ['countryChoice', 'tickFromTut', 'resetDataFromMap', 'moreGames'],
};
