import type { Tweens } from '../../../platform/tweens.ts';
import { AiThinkMC } from '../board-games/ai-think-mc.ts';
import { BACKGROUND, type BoardMain } from '../board-games/board-main.ts';
import { stripTiles } from '../gfx/background-strip.ts';
import { DisplayObjectBatch } from '../gfx/display-object-batch.ts';
import { DisplayObjectContainerBatch } from '../gfx/display-object-container-batch.ts';
import { BOARD_SIZE, CELLS, cellSize, cornerOf, type Point } from './cells.ts';
import { Chess, type PieceKinds } from './chess.ts';

/** The players' choices that change how the board looks. */
export interface BoardLook extends PieceKinds {
  readonly curTheme: number;
  readonly hideHints: boolean;
  readonly computerLevel: number;
  /** Whether the board's picture is mirrored, because the players have exchanged their colours. */
  readonly isMirrored?: boolean;
}

/** Distance from the corner of a cell to the picture of a mark. */
const MARK_SHIFT = { x: 1, y: 2 };
const MIRROR_SHIFT = 3;
/** When marks are hidden, the chosen piece is raised by this many units instead. */
const LIFT = 12;
/** Pictures that mark where a piece can go: on an empty cell, and around a piece that it can take. */
const GOALS = { free: 'root', taken: 'root_take' };

/** Draws a board of 8 × 8 cells, with its pieces and marks. */
export class SquareBoard extends DisplayObjectContainerBatch {
  readonly deskImg: DisplayObjectBatch;
  readonly legalMovesHighlights: readonly DisplayObjectBatch[];
  readonly selectedChessHighlight: DisplayObjectBatch;
  /** Marks on the cells where the last move began and ended. */
  readonly lastMoveHighlight1: DisplayObjectBatch;
  readonly lastMoveHighlight2: DisplayObjectBatch;
  readonly aiThinkingMC: AiThinkMC;
  readonly chesses: Chess[] = [];
  /** The piece that moves. It is drawn above the others. */
  movingChess: Chess | null = null;
  private selectedCell: number | null = null;
  /** Tiles of the background behind the board. */
  bgsArr: DisplayObjectBatch[] = [];

  constructor(
    private readonly main: BoardMain,
    private readonly look: BoardLook,
    private readonly tweens: Tweens,
  ) {
    super();
    this.deskImg = this.sprite(`chess_bg_${look.curTheme}`);
    this.selectedChessHighlight = this.mark('select_1');
    this.lastMoveHighlight1 = this.mark('select_3');
    this.lastMoveHighlight2 = this.mark('select_2');
    this.legalMovesHighlights = Array.from({ length: CELLS }, (_, cell) => {
      const { x, y } = cornerOf(cell);
      return Object.assign(this.sprite(GOALS.free), { x: x + cellSize / 2, y: y + cellSize / 2, visible: false });
    });
    this.aiThinkingMC = new AiThinkMC(main.batch, look);
    this.aiThinkingMC.parent = this;
    this.onResize();
  }

  /** Places the pieces without animation. `types` contains the type of the piece on each cell, 0 for none. */
  show(types: readonly number[]): void {
    let used = 0;
    types.forEach((type, cell) => {
      if (type === 0) return;
      this.chesses[used] ??= Object.assign(new Chess(this.main.batch, this.look, this.tweens), { parent: this });
      this.chesses[used++]!.init(type, cell);
    });
    for (const spare of this.chesses.slice(used)) spare.isActive = false;
    this.movingChess = null;
  }

  chessAt(cell: number): Chess | null {
    return this.chesses.find((chess) => chess.isActive && chess.pos === cell) ?? null;
  }

  /** Moves the piece on a cell smoothly to another cell. */
  glide(from: number, to: number, done: () => void): void {
    const chess = this.chessAt(from);
    if (!chess) return;
    // If the other cell has a piece, it stays there until the next `show`.
    this.movingChess = chess;
    chess.glideTo(to, done);
  }

  getPosition(cell: number): Point {
    return cornerOf(cell);
  }

  /** Marks the chosen piece and the cells where it can go. */
  select(cell: number, goals: readonly number[]): void {
    this.resetLegalHighlights();
    this.selectedCell = cell;
    this.put(this.selectedChessHighlight, cell);
    for (const goal of goals) {
      const light = this.legalMovesHighlights[goal]!;
      light.setBatchId(this.chessAt(goal) ? GOALS.taken : GOALS.free);
      Object.assign(light, { tx: light.width / 2, ty: light.height / 2, visible: true });
    }
  }

  deselect(): void {
    this.selectedChessHighlight.visible = false;
    this.resetLegalHighlights();
  }

  resetLegalHighlights(): void {
    for (const light of this.legalMovesHighlights) light.visible = false;
  }

  /** Marks the cells where the last move began and ended. */
  markMove(move: readonly [from: number, to: number] | null): void {
    this.put(this.lastMoveHighlight1, move?.[0] ?? null);
    this.put(this.lastMoveHighlight2, move?.[1] ?? null);
  }

  updateTheme(): void {
    this.deskImg.setBatchId(`chess_bg_${this.look.curTheme}`);
    // A piece that has fallen over keeps its picture.
    for (const chess of this.chesses) if (chess.isActive && chess.rotation === 0) chess.updateTheme();
  }

  onResize(): void {
    const { sWidth, sHeight, bgBatch } = this.main;
    this.x = (sWidth - BOARD_SIZE) / 2;
    this.y = (sHeight - BOARD_SIZE) / 2;
    Object.assign(this.aiThinkingMC, { x: BOARD_SIZE / 2, y: BOARD_SIZE / 2 });
    const { scale, xs } = stripTiles(bgBatch.getTexture(BACKGROUND), sWidth, sHeight);
    this.bgsArr = xs.map((x) =>
      Object.assign(new DisplayObjectBatch(bgBatch, BACKGROUND), { x, scaleX: scale, scaleY: scale }),
    );
  }

  render(): void {
    const { deskImg, look, chesses, movingChess } = this;
    for (const tile of this.bgsArr) tile.render();
    Object.assign(deskImg, look.isMirrored ? { x: BOARD_SIZE + MIRROR_SHIFT, scaleX: -1 } : { x: 0, scaleX: 1 });
    deskImg.render();
    if (!look.hideHints) {
      this.selectedChessHighlight.render();
      this.lastMoveHighlight1.render();
      this.lastMoveHighlight2.render();
    }
    // Nearer pieces are drawn later, because they cover those behind them.
    const resting = chesses.filter((chess) => chess !== movingChess).sort((a, b) => a.y - b.y);
    const lifted = look.hideHints && this.selectedChessHighlight.visible ? this.selectedCell : null;
    for (const chess of chesses) chess.addonY = chess.pos === lifted ? -LIFT * chess.scaleY : 0;
    for (const chess of resting) chess.render();
    movingChess?.render();
    if (!look.hideHints) for (const light of this.legalMovesHighlights) light.render();
    this.aiThinkingMC.render();
  }

  private put(mark: DisplayObjectBatch, cell: number | null): void {
    mark.visible = cell !== null;
    if (cell === null) return;
    const { x, y } = cornerOf(cell);
    Object.assign(mark, { x: x + MARK_SHIFT.x, y: y + MARK_SHIFT.y });
  }

  private mark(name: string): DisplayObjectBatch {
    return Object.assign(this.sprite(name), { visible: false });
  }

  private sprite(name: string): DisplayObjectBatch {
    return Object.assign(new DisplayObjectBatch(this.main.batch, name), { parent: this });
  }
}
