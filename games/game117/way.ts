import type { OpenGame } from '../../tools/bed/open-game.ts';
import type { Way } from '../../tools/bed/way.ts';

/** Rides like a careful player: checks where the next vehicles are, and steers to the place with the most room. */
export async function startRider(game: OpenGame): Promise<void> {
  await game.page.evaluate(ride);
}

function ride(): void {
  interface Page {
    gameState: string;
    controlMethod: number;
    leftSteer: number;
    rightSteer: number;
    aVehicles: { typeId: string; rowNum: number; sideMultiplier: number }[];
    road: { aRowData: { x: number }[]; steerEaseX: number; curve: number; speed: number };
    bike: { x: number };
    canvas: HTMLCanvasElement;
  }
  const page = window as unknown as Page;
  const look = () => {
    if (page.gameState === 'game') {
      const { road, bike, canvas } = page;
      const drift = -road.steerEaseX - 6 * road.curve * road.speed;
      const place = canvas.width / 2 + bike.x - road.aRowData[599]!.x;
      const near = page.aVehicles.filter((one) => one.typeId === 'vehicle' && one.rowNum > 480);
      const free = (at: number) =>
        near.reduce((room, one) => Math.min(room, Math.abs(one.sideMultiplier * 4050 - at)), 900) -
        Math.abs(at - place) / 6;
      const goal = [600, 1080, 1540, 2030, 2510, 2970, 3440].sort((a, b) => free(b) - free(a))[0]!;
      const rest = place + drift * 0.22;
      page.controlMethod = 1;
      page.leftSteer = rest > goal + 90 ? 1 : 0;
      page.rightSteer = rest < goal - 90 ? -1 : 0;
    }
    requestAnimationFrame(look);
  };
  look();
}

export default {
  ready: 'window.gameState === "start"',
  async toPlay(game) {
    await game.read('firstRun = false, levelNum = 0, initGame()');
    await game.until('gameState === "game" && !isWaiting', 60);
  },
  async play(game) {
    await startRider(game);
    await game.wait(6);
  },
  async save(game) {
    await game.read('levelNum = 0, initGame(), initLevelComplete()');
    await game.until('gameState === "levelComplete"');
  },
} satisfies Way;
