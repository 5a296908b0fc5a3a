import { Sprite } from 'pixi.js';
import { NumFontFromBatch } from '../../../kits/first-studio/board-games/num-font-from-batch.ts';
import { PlayerPanel, type Turn } from '../../../kits/first-studio/board-games/player-panel.ts';
import type { Batching } from '../../../kits/first-studio/gfx/batching.ts';

const INSET = 30;
/** Beside the number there is less room for the icon. */
const ASIDE = 11;
/** A checker of the side, beyond the pips. */
const CHIP = { scale: 0.78, at: 87 };

/** A side of the board and how far it has to go. Its button stands beyond the plate. */
export class PipsPanel extends PlayerPanel {
  /** Stands at the upper end of the board. */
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

  /** Which checkers this side plays, by their picture. */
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
      // Towards the middle: beyond the outer end is no room.
      this.put(button, 4, this.isUpper ? end + button.height / 2 + 1 : -end - button.height / 2 - 2);
    } else {
      this.put(icon, -end + INSET + icon.width / 2, 0);
      this.put(pipCount, 30, -15);
      this.put(chip, CHIP.at, 0);
      // Upside down the plate's right lies at the board's left edge, where no room is.
      this.put(button, (how === 'far' ? -1 : 1) * (end + button.width / 2 + 5), 2);
    }
    this.putNumber();
  }
}
