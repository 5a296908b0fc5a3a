import { Container, Sprite } from 'pixi.js';
import type { PlayerType } from '../../../kits/first-studio/board-games/board-controller.ts';
import { NumFontFromBatch } from '../../../kits/first-studio/board-games/num-font-from-batch.ts';
import type { Batching } from '../../../kits/first-studio/gfx/batching.ts';

/** How a panel lies: flat, turned by a quarter beside the board, or upside down for a reader at the far side. */
export type Turn = 'flat' | 'upright' | 'far';

const ANGLES: Record<Turn, number> = { flat: 0, upright: 90, far: 180 };
const INSET = 30;
/** The player's number stands small at the foot of the icon, apart from the pips. */
const BADGE = { scale: 0.75, over: 5, down: 2 };
/** A checker of the side, beyond the pips. */
const CHIP = { scale: 0.78, lying: 87, standing: 87 };

/** One side of the board: who plays it, how many pips are left, and a button. Its origin is the plate's middle. */
export class PlayerPanel extends Container {
  readonly button: Sprite;
  private readonly plate: Sprite;
  private readonly icon = new Sprite({ anchor: 0.5 });
  private readonly chip = new Sprite({ anchor: 0.5, scale: CHIP.scale });
  private readonly number: NumFontFromBatch;
  private readonly pipCount: NumFontFromBatch;

  constructor(
    private readonly batch: Batching,
    button: string,
  ) {
    super();
    this.plate = new Sprite({ texture: batch.getTexture('InformPlashka'), anchor: 0.5 });
    this.button = new Sprite({ texture: batch.getTexture(button), anchor: 0.5 });
    this.number = new NumFontFromBatch(batch, 'dig_');
    this.number.scale.set(BADGE.scale);
    this.pipCount = new NumFontFromBatch(batch, 'dig_').centerIn(0);
    this.addChild(this.plate, this.icon, this.number, this.pipCount, this.chip, this.button);
  }

  get size(): { width: number; height: number } {
    const { width, height } = this.plate.texture;
    return { width, height };
  }

  set isToMove(isToMove: boolean) {
    this.plate.texture = this.batch.getTexture(isToMove ? 'InformPlashka' : 'InformPlashka1');
  }

  set pips(pips: number) {
    this.pipCount.text = String(pips);
  }

  /** Which checkers this side plays, by their picture. */
  set chipImage(name: string) {
    this.chip.texture = this.batch.getTexture(name);
  }

  seat(player: PlayerType, number: string): void {
    this.icon.texture = this.batch.getTexture(player === 'computer' ? 'comp' : 'onePlaier1');
    this.number.text = number;
  }

  /** Lies as told, at the upper or the lower end of the board. */
  turn(how: Turn, isUpper: boolean): void {
    this.angle = ANGLES[how];
    const { icon, number, pipCount, chip, button } = this;
    const { width } = this.size;
    const isUpright = how === 'upright';
    // All parts are read upright, so they are placed as they are seen: x to the right, y down from the plate's middle.
    const put = (part: Container, x: number, y: number) => {
      part.angle = isUpright ? -90 : 0;
      part.position.set(isUpright ? y : x, isUpright ? -x : y);
    };
    if (isUpright) {
      const iconX = number.text ? -11 : 0;
      const iconY = -width / 2 + INSET + icon.height / 2;
      put(icon, iconX, iconY);
      put(number, iconX + icon.width / 2 - BADGE.over, iconY + BADGE.down);
      put(pipCount, 0, 30);
      put(chip, 0, CHIP.standing);
      // Towards the middle: beyond the outer end is no room.
      put(button, 4, isUpper ? width / 2 + button.height / 2 + 1 : -width / 2 - button.height / 2 - 2);
    } else {
      const iconX = -width / 2 + INSET + icon.width / 2;
      put(icon, iconX, 0);
      put(number, iconX + icon.width / 2 - BADGE.over, BADGE.down);
      put(pipCount, 30, -15);
      put(chip, CHIP.lying, 0);
      // Upside down the plate's right lies at the board's left edge, where no room is.
      put(button, (how === 'far' ? -1 : 1) * (width / 2 + button.width / 2 + 5), 2);
    }
  }
}
