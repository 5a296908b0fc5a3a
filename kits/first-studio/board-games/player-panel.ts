import { Container, Sprite } from 'pixi.js';
import type { Batching } from '../gfx/batching.ts';
import type { PlayerType } from './board-controller.ts';
import { NumFontFromBatch } from './num-font-from-batch.ts';

/** How a panel is turned: flat, or upright beside the board. With "far", it faces a player at the far side. */
export type Turn = 'flat' | 'upright' | 'far' | 'far upright';

const ANGLES: Record<Turn, number> = { flat: 0, upright: 90, far: 180, 'far upright': -90 };
/** Distances from the ends of the plate to the centres of icon and button. */
const INSETS = { icon: 47, button: 49 };
/** The player's number at the bottom of the icon. Its scale depends on the plate's height. */
const BADGE = { scale: 0.0086, over: 5, down: 2 };

/** Names of pictures: the plate of the side to move, the plate of the side that waits, and the button. */
interface PanelPictures {
  toMove: string;
  waiting: string;
  button: string;
}

/** The panel of one side, with an icon of the player and a button. Its origin is the centre of the plate. */
export class PlayerPanel extends Container {
  readonly button: Sprite;
  protected readonly icon = new Sprite({ anchor: 0.5 });
  protected readonly number: NumFontFromBatch;
  private readonly plate: Sprite;
  private isUpright = false;

  constructor(
    protected readonly batch: Batching,
    private readonly pictures: PanelPictures,
  ) {
    super();
    this.plate = new Sprite({ texture: batch.getTexture(pictures.waiting), anchor: 0.5 });
    this.button = new Sprite({ texture: batch.getTexture(pictures.button), anchor: 0.5 });
    this.number = new NumFontFromBatch(batch, 'dig_');
    this.number.scale.set(BADGE.scale * this.size.height);
    this.addChild(this.plate, this.icon, this.number, this.button);
  }

  /** Size of the plate when it is flat. */
  get size(): { width: number; height: number } {
    const { width, height } = this.plate.texture;
    return { width, height };
  }

  set isToMove(isToMove: boolean) {
    this.plate.texture = this.batch.getTexture(isToMove ? this.pictures.toMove : this.pictures.waiting);
  }

  seat(player: PlayerType, number: string): void {
    this.icon.texture = this.batch.getTexture(player === 'computer' ? 'comp' : 'onePlaier1');
    this.number.text = number;
  }

  turn(how: Turn): void {
    this.angle = ANGLES[how];
    this.isUpright = how.endsWith('upright');
    this.arrange(this.isUpright, how);
  }

  /** Places all parts on the plate, with `put`. */
  protected arrange(isUpright: boolean, _how: Turn): void {
    const end = this.size.width / 2;
    const along = (part: Container, at: number) => (isUpright ? this.put(part, 0, at) : this.put(part, at, 0));
    along(this.icon, -end + INSETS.icon);
    along(this.button, end - INSETS.button);
    this.putNumber();
  }

  /**
   * Places a part so that it is upright for the player who reads the panel. As this player sees it, x points right and
   * y points down from the plate's centre.
   */
  protected put(part: Container, x: number, y: number): void {
    part.angle = this.isUpright ? -90 : 0;
    part.position.set(this.isUpright ? y : x, this.isUpright ? -x : y);
  }

  /** Places the number beside the bottom of the icon. */
  protected putNumber(): void {
    const { icon, isUpright } = this;
    const [x, y] = isUpright ? [-icon.y, icon.x] : [icon.x, icon.y];
    this.put(this.number, x + icon.width / 2 - BADGE.over, y + BADGE.down);
  }
}
