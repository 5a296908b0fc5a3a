import { tapArea } from '../../kits/canvas-studio/areas.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

export default {
  ready: 'window.gameState === "game"',
  toPlay: (game) => tapArea(game, 'ball'),
} satisfies Way;
