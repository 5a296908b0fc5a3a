import { Sprite } from 'pixi.js';
import { NumFontFromBatch } from '../../../kits/first-studio/board-games/num-font-from-batch.ts';
import { PlayerPanel, type Turn } from '../../../kits/first-studio/board-games/player-panel.ts';
import type { Batching } from '../../../kits/first-studio/gfx/batching.ts';

const INSET = 30;
/** Distance by which the icon moves aside, to make room for the player's number. */
const ASIDE = 11;
/** The checker that shows the side's colour, beside the number of pips. */
const CHIP = { scale: 0.78, at: 87 };

/** The panel of one side, with its remaining pips. The button is outside the plate. */
export class PipsPanel extends PlayerPanel {
  /** Whether the panel is at the upper end of the board. */
  isUpper = false;
  private readonly chip = new Sprite({ anchor: 0.5, scale: CHIP.scale });
  private readonly pipCount: NumFontFromBatch;

  constructor(batch: Batching, button: string) {
    super(batch, { toMove: 'InformPlashka', waiting: 'InformPlashka1', button });
    this.pipCount = new NumFontFromBatch(batch, 'dig_').centerIn(0);
    this.addChild(this.pipCount, this.chip);
  }

  set pips(pips: number) {
    this.pipCount.text = String(pips);
  }

  /** Name of the picture of this side's checkers. */
  set chipImage(name: string) {
    this.chip.texture = this.batch.getTexture(name);
  }

  protected override arrange(isUpright: boolean, how: Turn): void {
    const { icon, number, pipCount, chip, button } = this;
    const { width } = this.size;
    const end = width / 2;
    if (isUpright) {
      this.put(icon, number.text ? -ASIDE : 0, -end + INSET + icon.height / 2);
      this.put(pipCount, 0, 30);
      this.put(chip, 0, CHIP.at);
      // The button is on the side towards the middle of the screen, because there is no room on the other side.
      this.put(button, 4, this.isUpper ? end + button.height / 2 + 1 : -end - button.height / 2 - 2);
    } else {
      this.put(icon, -end + INSET + icon.width / 2, 0);
      this.put(pipCount, 30, -15);
      this.put(chip, CHIP.at, 0);
      // The button is always at the right end on the screen, because there is no room at the left edge of the board.
      this.put(button, (how === 'far' ? -1 : 1) * (end + button.width / 2 + 5), 2);
    }
    this.putNumber();
  }
}
