import { PlayerPanel, type Turn } from '../board-games/player-panel.ts';
import { Menu } from '../menus/menu.ts';
import { BOARD_SIZE } from './cells.ts';
import { pieceImage, type Side } from './chess.ts';
import type { SquareDesk } from './square-desk.ts';
import { type StripGrid, TakenStrip } from './taken-strip.ts';

/** The properties of the game that the panels use. They don't depend on the types of the computer's search. */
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
  /** The pictures of the two buttons. */
  menu: string;
  undo: string;
  /** On a flat plate, the distance from its left end to the first taken piece, and the number of pieces per row. */
  taken: { left: number; perRow: number };
}

const PLATE = { toMove: 'plashka1', waiting: 'plashka2' };
const FLAT = { top: 25, across: 37, down: 37 };
const UPRIGHT: StripGrid = { left: 25, top: 85, perRow: 2, across: 37, down: 45 };
/** On a tall upright screen the panels are this many units from the middle, on a shorter one at the edges. */
const AWAY = 420;
const ROOM = 200;
/** Largest gap in units between the board and a panel beside it. */
const ASIDE = 90;
const FOOT = 4;

/** The panels of both players around the board: who plays, whose turn it is, the taken pieces, and the buttons. */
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

  /** Called when a new game begins. */
  reset(): void {
    const { playersType, lowerSide } = this.desk;
    const isTwoHumans = this.isTwoHumans;
    this.upper.seat(playersType[1 - lowerSide]!, isTwoHumans ? '2' : '');
    this.lower.seat(playersType[lowerSide]!, isTwoHumans ? '1' : '');
    this.onResize();
  }

  /** Called when the position has changed. */
  onMoveEnd(): void {
    const { mover, lowerSide, canUndo } = this.desk;
    this.upper.isToMove = mover !== lowerSide;
    this.lower.isToMove = mover === lowerSide;
    this.lower.button.visible = canUndo;
    this.updateTakensGraphic();
  }

  // While the game is paused, another screen is open or opening. Then the board must not change, and no other screen
  // must open.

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
    // The strips of taken pieces aren't turned with their plates. They only face the player who reads them.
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
