import { tapArea } from '../../kits/canvas-studio/areas.fixture.ts';
import type { Way } from '../../tools/bed/way.ts';

export default {
  ready: 'window.gameState === "start"',
  async toPlay(game) {
    await tapArea(game, 'playFromStart1');
    await game.until('gameState === "game" && !isWaiting', 60);
    if (await game.read('firstRun')) await tapArea(game, 'tutDone');
  },
  /** Draws the bow and shoots, without aiming. */
  async play(game) {
    await game.until('bow.isAiming');
    await game.drag([422, 250], [430, 240], 900);
    await game.wait(2);
  },
} satisfies Way;
