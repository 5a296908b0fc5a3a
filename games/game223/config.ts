import { fixedCanvas } from '../../kits/canvas-studio/canvas-size.ts';
import type { KitConfig } from '../../kits/canvas-studio/config.ts';
import { picturedLoading } from '../../kits/canvas-studio/loading-screen.ts';
import { quint } from '../../platform/ease.ts';
import soundTable from './assets/tables/sounds.json';

export const config: KitConfig = {
  playStates: ['race'],
  canvas: fixedCanvas(700, 450),
  glows: true,
  loading: picturedLoading('loading', { top: 404, colour: '#ffc53a' }),
  slide: { from: 700, seconds: 0.5, ease: quint.out },
  audio: {
    table: soundTable,
    formats: ['ogg', 'm4a'],
    musicLevels: { play: 0.75, menu: 0.5 },
    firstTouch: 'silence',
    storesMute: false,
    allOrNothing: true,
  },
  mute: { sheet: 'muteBut', on: 'on', off: 'off', align: [0, 0], aPos: [675.5, 26.5], reach: 3, stays: true },
};
