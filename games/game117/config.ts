import { fillWindow } from '../../kits/canvas-studio/canvas-size.ts';
import type { KitConfig } from '../../kits/canvas-studio/config.ts';
import { framedLoading } from '../../kits/canvas-studio/loading-screen.ts';
import { back } from '../../platform/ease.ts';
import soundTable from './assets/tables/sounds.json';
import { oImageIds } from './assets.ts';

export const config: KitConfig = {
  playStates: ['game'],
  canvas: fillWindow,
  loading: { ...framedLoading('load', { spinner: [-30, -16], textY: -1 }), report: 'SCREEN_SPLASH' },
  slide: { from: 500, seconds: 0.5, ease: back.out },
  audio: {
    table: soundTable,
    formats: ['ogg', 'm4a'],
    musicLevels: { play: 0.5, menu: 0.25 },
    firstTouch: 'silence',
    storesMute: false,
  },
  mute: { sheet: 'uiButs', on: oImageIds.muteBut0, off: oImageIds.muteBut1, aPos: [-30, 30] },
};
