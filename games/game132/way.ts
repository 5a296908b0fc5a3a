import { tapArea } from '../../kits/canvas-studio/areas.fixture.ts';
import type { OpenGame } from '../../tools/bed/open-game.ts';
import type { Way } from '../../tools/bed/way.ts';

/** Plays with the mouse: it follows the ball sideways, and moves up through the ball after the bounce. */
export async function startHand(game: OpenGame): Promise<void> {
  await game.page.evaluate(holdBat);
}

function holdBat(): void {
  interface Page {
    ball?: { x: number; lastHit: string; servingState: number; bounceNum: number; canHit: boolean };
    canvasScale: number;
    gameState: string;
  }
  const page = window as unknown as Page;
  const canvas = document.getElementById('canvas')!;
  const top = canvas.clientHeight / 4 + 90 / page.canvasScale;
  const bottom = canvas.clientHeight / 4 + 290 / page.canvasScale;
  let y = bottom;
  const frame = () => {
    const { ball } = page;
    if (ball && page.gameState === 'game') {
      const serves = ball.servingState === 0 && ball.lastHit === 'user' && ball.canHit;
      const comes = ball.lastHit === 'enemy' && ball.bounceNum === (ball.servingState === 1 ? 2 : 1);
      y = serves || comes ? y - 30 / page.canvasScale : bottom;
      if (y < top) y = serves ? bottom : top;
      const x = serves ? canvas.clientWidth / 2 : ball.x / page.canvasScale;
      canvas.dispatchEvent(
        new PointerEvent('pointermove', { bubbles: true, pointerType: 'mouse', clientX: x, clientY: y }),
      );
    }
    requestAnimationFrame(frame);
  };
  frame();
}

export default {
  ready: 'window.gameState === "start"',
  /** Continues as a player who has already chosen a country. */
  async toPlay(game) {
    await game.read(
      'saveDataHandler.setUserId(53), saveDataHandler.saveData(), oGameData.userId = 53, firstRun = false',
    );
    await tapArea(game, 'playFromStart');
    await tapArea(game, 'playFromGameIntro');
    await game.until('gameState === "game" && !isWaiting', 60);
  },
  async play(game) {
    await startHand(game);
    await game.wait(6);
  },
  async save(game) {
    await game.read('oGameData.userScore = 11, oGameData.enemyScore = 3, initGameComplete()');
    await game.until('gameState === "gameComplete"');
  },
} satisfies Way;
