import type { DisplayWorld } from '../sprites/DisplayWorld.ts';
import { BASE_FRAME_GUI_TEXT_NUMS } from '../sprites/frame-groups.ts';

const DIGIT = 36;
const TOP = 26;
// The x of each plate's middle.
const [LEFT, CLOCK, RIGHT] = [49, 402, 747];
/** Scale of a score with two digits, because its plate has room for only one. */
const SMALL = 0.68;

/** Score and clock, drawn above everything else. */
export class Gui {
  constructor(private readonly world: DisplayWorld) {}

  /** `clock` is null while a goal is celebrated. Then no clock is shown. */
  updateScore(left: number, right: number, clock: number | null): void {
    this.number(left, LEFT, left > 9 ? SMALL : 1);
    this.number(right, RIGHT, right > 9 ? SMALL : 1);
    if (clock !== null) this.number(Math.max(0, clock), CLOCK, 1);
  }

  private number(value: number, middle: number, scale: number): void {
    const digits = String(value);
    const width = DIGIT * scale;
    const y = TOP + (DIGIT - width) / 2;
    for (let i = 0; i < digits.length; i++) {
      const x = middle + width * (i - digits.length / 2);
      this.world.tileData.push(x, y, BASE_FRAME_GUI_TEXT_NUMS + Number(digits[i]), scale, 0, 0, scale);
    }
  }
}
