import { tapArea } from '../../kits/canvas-studio/areas.fixture.ts';
import type { OpenGame } from '../../tools/bed/open-game.ts';
import type { Way } from '../../tools/bed/way.ts';

export async function closeTutorial(game: OpenGame): Promise<void> {
  if (await game.read('firstRun')) await tapArea(game, 'tickFromTut');
}

/** Steers with the arrow keys towards a point of the road a little ahead, as a player does. */
export async function startDriver(game: OpenGame): Promise<void> {
  await game.page.evaluate(drive);
}

function drive(): void {
  interface Spot {
    x: number;
    y: number;
  }
  interface Page {
    gameState: string;
    raceStartState: number;
    userCar: { trackX: number; trackY: number; angle: number; curPosId: number };
    aDirMarkers: { pos: Spot }[];
  }
  const page = window as unknown as Page;
  let held = '';
  const hold = (code: string) => {
    if (code === held) return;
    if (held) window.dispatchEvent(new KeyboardEvent('keyup', { code: held, bubbles: true }));
    if (code) window.dispatchEvent(new KeyboardEvent('keydown', { code, bubbles: true }));
    held = code;
  };
  const frame = () => {
    if (page.gameState === 'game' && page.raceStartState === 2) {
      const { userCar, aDirMarkers } = page;
      const { trackX, trackY, angle, curPosId } = userCar;
      const near = aDirMarkers[curPosId % aDirMarkers.length]!.pos;
      const far = aDirMarkers[(curPosId + 1) % aDirMarkers.length]!.pos;
      const share = Math.min(1, Math.hypot(near.x - trackX, near.y - trackY) / 90);
      const x = far.x + (near.x - far.x) * share;
      const y = far.y + (near.y - far.y) * share;
      const off = Math.atan2(y - trackY, x - trackX) - angle;
      const turn = Math.atan2(Math.sin(off), Math.cos(off));
      hold(turn < -0.1 ? 'ArrowLeft' : turn > 0.1 ? 'ArrowRight' : '');
    } else held = '';
    requestAnimationFrame(frame);
  };
  frame();
}

export default {
  ready: 'window.gameState === "start"',
  async toPlay(game) {
    await tapArea(game, 'playFromStart');
    await game.until('gameState === "game"');
    await closeTutorial(game);
    // The race waits until its pictures are loaded.
    await game.until('raceStartState === 2', 60);
  },
  async play(game) {
    await startDriver(game);
    await game.wait(6);
  },
  async save(game) {
    await game.read('crossedFinishLine(), raceComplete()');
    await game.until('gameState === "raceComplete"');
  },
} satisfies Way;
