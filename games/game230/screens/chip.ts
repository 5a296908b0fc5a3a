import type { Batching } from '../../../kits/first-studio/gfx/batching.ts';
import { DisplayObjectBatch } from '../../../kits/first-studio/gfx/display-object-batch.ts';
import type { DisplayObjectContainerBatch } from '../../../kits/first-studio/gfx/display-object-container-batch.ts';
import { Color } from '../rules/backgammon/model/enum1/color.ts';
import type { Stone } from '../rules/backgammon/model/places.ts';
import { CHIP, CHIP_MIDDLE } from './geometry.ts';

const GROWTH = 0.16;
/**
 * The shadow's distance from the checker, to the lower right. In flight, `awayX`, `awayY` and `growth` make it further
 * away and larger.
 */
const SHADOW = { x: 2.5, y: 4, awayX: 13, awayY: 19, growth: 0.12, alpha: 0.5 };

/** The colour in which a side is drawn. Player 1 is white, unless the colours are exchanged. */
const colourWord = (color: Color, inversed: boolean): 'white' | 'black' =>
  (color === Color.Red) === inversed ? 'black' : 'white';

/** The sprite of one checker. */
export class Chip extends DisplayObjectBatch {
  colour: 'white' | 'black' = 'white';
  /** Whether the checker is in a tray, drawn from the side. */
  isBear = false;
  /** Height of the flight: 0 on the board, 1 at the top. A flying checker looks larger. */
  lift = 0;

  constructor(
    batch: Batching,
    parent: DisplayObjectContainerBatch,
    readonly stone: Stone,
  ) {
    super(batch);
    this.parent = parent;
  }

  /** Sets the picture for a theme, on the board or in a tray. */
  dress(theme: number, inversed: boolean, isBear: boolean, isTrayUpright: boolean): void {
    this.colour = colourWord(this.stone.color, inversed);
    this.isBear = isBear;
    this.setBatchId(`${isBear ? 'beared' : 'chip'}_${this.colour}_${theme}`);
    this.tx = isBear ? this.width / 2 : 0;
    this.ty = isBear ? this.height : 0;
    this.rotation = isBear && !isTrayUpright ? Math.PI / 2 : 0;
  }

  override render(): void {
    const grown = GROWTH * this.lift;
    const { x, y } = this;
    this.scaleX = this.scaleY = 1 + grown;
    this.x = x - (grown * CHIP) / 2;
    this.y = y - (grown * CHIP) / 2;
    super.render();
    this.scaleX = this.scaleY = 1;
    this.x = x;
    this.y = y;
  }
}

/** Draws the shadow of any checker. One object serves all checkers. */
export class ChipShadow extends DisplayObjectBatch {
  constructor(batch: Batching, parent: DisplayObjectContainerBatch) {
    super(batch, 'chip_shadow');
    this.parent = parent;
    this.tx = this.width / 2;
    this.ty = this.height / 2;
  }

  renderUnder({ x, y, lift }: Chip): void {
    this.x = x + CHIP_MIDDLE.x + SHADOW.x + SHADOW.awayX * lift;
    this.y = y + CHIP_MIDDLE.y + SHADOW.y + SHADOW.awayY * lift;
    this.scaleX = this.scaleY = 1 + SHADOW.growth * lift;
    this.alpha = SHADOW.alpha / (1 + 0.3 * lift);
    this.render();
  }
}
