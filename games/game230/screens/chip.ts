import type { Batching } from '../../../kits/first-studio/gfx/batching.ts';
import { DisplayObjectBatch } from '../../../kits/first-studio/gfx/display-object-batch.ts';
import type { DisplayObjectContainerBatch } from '../../../kits/first-studio/gfx/display-object-container-batch.ts';
import { Color } from '../rules/backgammon/model/enum1/color.ts';
import type { Stone } from '../rules/backgammon/model/places.ts';
import { CHIP, CHIP_MIDDLE } from './geometry.ts';

const GROWTH = 0.16;
/** The shadow lies to the lower right: closely under a checker on the board, further off and larger under one that flies. */
const SHADOW = { x: 2.5, y: 4, awayX: 13, awayY: 19, growth: 0.12, alpha: 0.5 };

/** How a side looks: the first player's checkers are white, unless the colours are exchanged. */
const colourWord = (color: Color, inversed: boolean): 'white' | 'black' =>
  (color === Color.Red) === inversed ? 'black' : 'white';

/** The sprite of one checker. */
export class Chip extends DisplayObjectBatch {
  colour: 'white' | 'black' = 'white';
  /** It lies in a tray, seen from the side. */
  isBear = false;
  /** 1 at the top of its flight: it is nearer to us and looks larger. */
  lift = 0;

  constructor(
    batch: Batching,
    parent: DisplayObjectContainerBatch,
    readonly stone: Stone,
  ) {
    super(batch);
    this.parent = parent;
  }

  /** Takes the look of a theme, on the board or in a tray that stands upright or lies. */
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

/** The shadow under whichever checker is asked for: one serves them all. */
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
