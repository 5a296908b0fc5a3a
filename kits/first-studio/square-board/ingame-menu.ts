import { PlayerPanel, type Turn } from '../board-games/player-panel.ts';
import { Menu } from '../menus/menu.ts';
import { BOARD_SIZE } from './cells.ts';
import { pieceImage, type Side } from './chess.ts';
import type { SquareDesk } from './square-desk.ts';
import { type StripGrid, TakenStrip } from './taken-strip.ts';

/** What the panels ask of the game, whatever its search is asked. */
export type PanelDesk = Pick<
  SquareDesk<never, unknown>,
  | 'main'
  | 'ingameMenu'
  | 'playersType'
  | 'twoPlayersViewOption'
  | 'lowerSide'
  | 'mover'
  | 'takenBy'
  | 'canUndo'
  | 'undo'
  | 'curThemeChess'
  | 'pictureOf'
>;

export interface PanelPlan {
  /** The pictures of both buttons. */
  menu: string;
  undo: string;
  /** On a plate that lies flat, taken pieces begin so far from its left end, this many in a row. */
  taken: { left: number; perRow: number };
}

const PLATE = { toMove: 'plashka1', waiting: 'plashka2' };
const FLAT = { top: 25, across: 37, down: 37 };
const UPRIGHT: StripGrid = { left: 25, top: 85, perRow: 2, across: 37, down: 45 };
/** On a high screen the panels stand so far from its middle; a lower one has them at its edges. */
const AWAY = 420;
const ROOM = 200;
/** Beside the board they take so much of the room that is left. */
const ASIDE = 90;
const FOOT = 4;

/** Both players beside the board: who they are, whose turn it is, what they have taken, and the buttons. */
export class IngameMenu extends Menu {
  private readonly upper: PlayerPanel;
  private readonly lower: PlayerPanel;
  private readonly upperTakens: TakenStrip;
  private readonly lowerTakens: TakenStrip;

  constructor(
    private readonly desk: PanelDesk,
    private readonly plan: PanelPlan,
  ) {
    const { batch } = desk.main;
    super(batch);
    desk.ingameMenu = this;
    this.upper = this.addChild(new PlayerPanel(batch, { ...PLATE, button: plan.menu }));
    this.lower = this.addChild(new PlayerPanel(batch, { ...PLATE, button: plan.undo }));
    this.upperTakens = this.addChild(new TakenStrip(batch));
    this.lowerTakens = this.addChild(new TakenStrip(batch));
    this.makeButton(this.upper.button, () => this.menuClick());
    this.makeButton(this.lower.button, () => this.undo());
    this.lower.button.visible = false;
    this.moveByResizeCallBack = () => this.onResize();
  }

  /** A new game begins. */
  reset(): void {
    const { playersType, lowerSide } = this.desk;
    const isTwoHumans = this.isTwoHumans;
    this.upper.seat(playersType[1 - lowerSide]!, isTwoHumans ? '2' : '');
    this.lower.seat(playersType[lowerSide]!, isTwoHumans ? '1' : '');
    this.onResize();
  }

  /** The position has changed. */
  onMoveEnd(): void {
    const { mover, lowerSide, canUndo } = this.desk;
    this.upper.isToMove = mover !== lowerSide;
    this.lower.isToMove = mover === lowerSide;
    this.lower.button.visible = canUndo;
    this.updateTakensGraphic();
  }

  // While the game stands still a screen is on its way: it must not find the board changed, or another screen.

  undo(): void {
    const { desk, main } = this;
    if (main.paused || !desk.canUndo) return;
    void main.sdk.trackEvent('EVENT_CUSTOM', { event: 'EVENT_UNDO' });
    desk.undo();
  }

  menuClick(): void {
    if (!this.main.paused) this.desk.main.openPause(false);
  }

  onResize(): void {
    const { upper, lower, main, desk } = this;
    const { width, height } = upper.size;
    const [middleX, middleY] = [main.sWidth / 2, main.sHeight / 2];
    const facesFar = desk.twoPlayersViewOption === 1 && main.isMobileBrowser && this.isTwoHumans;
    if (this.isLandscape) {
      const free = middleX - BOARD_SIZE / 2 - height;
      const away = BOARD_SIZE / 2 + height / 2 + Math.min(Math.max(free, 0), ASIDE);
      upper.position.set(middleX + away, middleY);
      lower.position.set(middleX - away, middleY);
    } else if (BOARD_SIZE + height + ROOM > main.sHeight) {
      upper.position.set(middleX, height / 2);
      lower.position.set(middleX, main.sHeight - height / 2 + FOOT);
    } else {
      upper.position.set(middleX, middleY - AWAY);
      lower.position.set(middleX, middleY + AWAY);
    }
    const turns: [near: Turn, far: Turn] = this.isLandscape ? ['upright', 'far upright'] : ['flat', 'far'];
    upper.turn(turns[facesFar ? 1 : 0]);
    lower.turn(turns[0]);
    // Strips aren't turned with their plates, only towards their reader.
    const [w, h] = this.isLandscape ? [height, width] : [width, height];
    const far = facesFar ? -1 : 1;
    this.upperTakens.position.set(upper.x - (far * w) / 2, upper.y - (far * h) / 2);
    this.upperTakens.angle = facesFar ? 180 : 0;
    this.lowerTakens.position.set(lower.x - w / 2, lower.y - h / 2);
    this.updateTakensGraphic();
  }

  private updateTakensGraphic(): void {
    const { desk, plan } = this;
    const grid = this.isLandscape ? UPRIGHT : { ...FLAT, ...plan.taken };
    const images = (side: number) => desk.takenBy(side as Side).map((type) => pieceImage(desk, type));
    this.upperTakens.show(images(1 - desk.lowerSide), grid);
    this.lowerTakens.show(images(desk.lowerSide), grid);
  }

  private get isLandscape(): boolean {
    return this.main.sWidth > this.main.sHeight;
  }

  private get isTwoHumans(): boolean {
    return this.desk.playersType.every((player) => player === 'human');
  }
}
