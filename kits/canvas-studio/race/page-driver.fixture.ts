import type { OpenGame } from '../../../tools/bed/open-game.ts';
import type { Way } from '../../../tools/bed/way.ts';

/** Drives like a careful player: presses the pedal before the start, changes gear at the mark, and fires the nitro. */
export async function startDriver(game: OpenGame): Promise<void> {
  await game.page.evaluate(drive);
}

/** The part of `way.ts` that is the same for all drag races. */
export const raceWay = {
  ready: 'window.gameState === "start"',
  async play(game) {
    await startDriver(game);
    await game.wait(8);
  },
  async save(game) {
    await game.read('saveDataHandler.saveAll()');
  },
} satisfies Partial<Way>;

function drive(): void {
  interface Page {
    gameState: string;
    manualPause: boolean;
    oRaceProgress?: { userRevs: number; userAccState: number; userProgress: number };
    hud?: { clockIsOn: boolean };
    userCar: { oCarTypeData: { revMeterRot: number } };
    canvasScale: number;
    canvasX: number;
    canvasY: number;
  }
  const page = window as unknown as Page;
  const canvas = document.getElementById('canvas')!;
  const finger = (type: string, x: number, y: number) =>
    canvas.dispatchEvent(
      new PointerEvent(type, {
        bubbles: true,
        pointerId: 7,
        pointerType: 'touch',
        clientX: x / page.canvasScale + page.canvasX,
        clientY: y / page.canvasScale + page.canvasY,
      }),
    );
  const tap = (x: number, y: number) => {
    finger('pointerdown', x, y);
    finger('pointerup', x, y);
  };
  let holds = false;
  const frame = () => {
    const { oRaceProgress: race, hud } = page;
    if (page.gameState === 'race' && race && hud && !page.manualPause) {
      const mark = page.userCar.oCarTypeData.revMeterRot;
      if (!hud.clockIsOn) {
        const wants = race.userRevs < mark;
        if (wants !== holds) finger(wants ? 'pointerdown' : 'pointerup', 620, 200);
        holds = wants;
      } else if (race.userAccState === 1 && race.userRevs >= mark) tap(600, 400);
      else if (race.userProgress > 0.4) tap(100, 390);
    }
    requestAnimationFrame(frame);
  };
  frame();
}
