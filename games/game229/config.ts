import { fillWindow } from '../../kits/canvas-studio/canvas-size.ts';
import type { KitConfig } from '../../kits/canvas-studio/config.ts';
import { framedLoading } from '../../kits/canvas-studio/loading-screen.ts';
import { cubic } from '../../platform/ease.ts';
import table from './assets/tables/sounds.json';
import { oImageIds } from './assets.ts';

export const config: KitConfig = {
  playStates: ['game', 'arrowFire'],
  canvas: fillWindow,
  loading: framedLoading('load', { spinner: [-30, -16], textY: -1 }),
  slide: { from: 500, seconds: 0.5, ease: cubic.out },
  audio: {
    table,
    formats: ['ogg', 'm4a'],
    musicLevels: { play: 0.5, menu: 0.25 },
    firstTouch: 'silence',
    storesMute: true,
  },
  mute: { sheet: 'uiButs', on: oImageIds.muteBut0, off: oImageIds.muteBut1, aPos: [-32, 32] },
  singleAreas: true,
};
