import type { DisplayWorld } from '../sprites/DisplayWorld.ts';
import { BASE_FRAME_GUI_TEXT_NUMS } from '../sprites/frame-groups.ts';

const WIDTH = 36;
const Y = 26;

/** Score and clock, laid over everything else. */
export class Gui {
  constructor(private readonly world: DisplayWorld) {}

  /** Without a clock while a goal is celebrated. */
  updateScore(left: number, right: number, clock: number | null): void {
    this.number(left, (digits) => 67 - WIDTH * digits);
    this.number(right, (digits) => 765 - WIDTH * digits);
    if (clock !== null) this.number(Math.max(0, clock), (digits) => 402 - (WIDTH / 2) * digits);
  }

  private number(value: number, start: (digits: number) => number): void {
    const digits = String(value);
    for (let i = 0; i < digits.length; i++) {
      const frame = BASE_FRAME_GUI_TEXT_NUMS + Number(digits[i]);
      this.world.tileData.push(start(digits.length) + WIDTH * i, Y, frame, 1, 0, 0, 1);
    }
  }
}
