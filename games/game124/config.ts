import { fixedCanvas } from '../../kits/canvas-studio/canvas-size.ts';
import type { KitConfig } from '../../kits/canvas-studio/config.ts';
import { picturedLoading } from '../../kits/canvas-studio/loading-screen.ts';
import { back } from '../../platform/ease.ts';
import soundTable from './assets/tables/sounds.json';

export const config: KitConfig = {
  playStates: ['race'],
  canvas: fixedCanvas(700, 450),
  glows: true,
  loading: { ...picturedLoading('loading', { top: 384, colour: '#ffc53a' }), report: 'SCREEN_SPLASH' },
  slide: { from: 550, seconds: 0.8, ease: back.out, below: true },
  audio: {
    table: soundTable,
    formats: ['ogg', 'm4a'],
    musicLevels: { play: 0.5, menu: 0.25 },
    firstTouch: 'silence',
    storesMute: 'always',
  },
  mute: { sheet: 'muteBut', on: 'on', off: 'off', align: [0, 0], aPos: [667.5, 34.5], reach: 5, stays: true },
  turnMe: 'rotateDeviceMessage',
};
