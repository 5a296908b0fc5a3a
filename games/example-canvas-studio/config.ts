import { fillWindow } from '../../kits/canvas-studio/canvas-size.ts';
import type { KitConfig } from '../../kits/canvas-studio/config.ts';
import { framedLoading } from '../../kits/canvas-studio/loading-screen.ts';
import { back } from '../../platform/ease.ts';
import table from './assets/tables/sounds.json';
import { sheets } from './assets.ts';

const { muteBut0, muteBut1 } = sheets.oImageIds;

export const config: KitConfig = {
  playStates: ['game'],
  canvas: fillWindow,
  loading: framedLoading('load', { spinner: [-33, -20], textY: -6 }),
  slide: { from: 500, seconds: 0.5, ease: back.out },
  audio: {
    table,
    formats: ['ogg', 'm4a'],
    musicLevels: { play: 0.5, menu: 0.25 },
    firstTouch: 'click',
    storesMute: true,
  },
  mute: { sheet: 'pictures', on: muteBut0, off: muteBut1, aPos: [-32, 32] },
};
