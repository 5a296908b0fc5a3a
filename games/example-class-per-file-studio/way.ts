import { tapCanvas } from '../../kits/class-per-file-studio/canvas-taps.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

export default {
  ready: 'window.s_oMenu',
  toPlay: (game) => tapCanvas(game, 640, 520),
} satisfies Way;
