import { tapArea } from '../../kits/canvas-studio/areas.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

export default {
  ready: 'window.gameState === "start"',
  async toPlay(game) {
    await tapArea(game, 'playFromStart1');
    await tapArea(game, 'tutDone');
    await game.until('gameState === "game" && !firstRun');
  },
} satisfies Way;
