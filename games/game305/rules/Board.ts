import { CEdgeModel } from '../../../kits/class-per-file-studio/geometry/CEdgeModel.ts';
import { CVector2 } from '../../../kits/class-per-file-studio/geometry/CVector2.ts';
import type { Settings } from './settings.ts';

/** Points of the hoop, measured from the backboard's centre: x to the side, and y down. */
const RING_EDGE = [82, 52] as const;
const SIDE_TOP = [80, 60] as const;
const SIDE_BOTTOM = [65, 190] as const;
const BASKET_TOP = [60, 50] as const;
const BASKET_BOTTOM = [40, 180] as const;
/** A ball that is farther than this from the backboard's centre can't touch the hoop. */
const REACH = { side: 200, up: 100, down: 200 };

/**
 * The board repeats these movements (legs). Each leg ends at −1, 0 or 1 times the full distance from the board's first
 * position, in x and in y.
 */
const LEGS = [
  [1, 1],
  [0, 0],
  [-1, -1],
  [0, 0],
  [1, -1],
  [0, 0],
  [-1, 1],
  [0, 0],
] as const;

/** The backboard: its movement, and the edges of the hoop, which move with it. */
export class Board {
  private readonly start: CVector2;
  private position: CVector2;
  private legStart: CVector2;
  private destination: CVector2;
  private _bUpdate = false;
  private _bVerticalMovement = false;
  private _iCntTime = 0;
  private _iMovementsCounter = 0;
  private hoopSides: CEdgeModel[] = [];
  private basketTop!: CEdgeModel;
  private basketBottom!: CEdgeModel;

  constructor(protected readonly settings: Settings) {
    this.start = new CVector2(settings.CANVAS_WIDTH_HALF, settings.CANVAS_HEIGHT_HALF - 200);
    this.position = new CVector2(this.start.getX(), this.start.getY());
    this.legStart = new CVector2();
    this.destination = new CVector2();
    this.resetBoardPhysicSimulation();
  }

  /** Returns an independent copy, which continues the same movement. */
  copy(): Board {
    const copy = new Board(this.settings);
    copy.position.setV(this.position);
    copy.legStart.setV(this.legStart);
    copy.destination.setV(this.destination);
    copy._bUpdate = this._bUpdate;
    copy._bVerticalMovement = this._bVerticalMovement;
    copy._iCntTime = this._iCntTime;
    copy._iMovementsCounter = this._iMovementsCounter;
    copy.resetBoardPhysicSimulation();
    return copy;
  }

  getX(): number {
    return this.position.getX();
  }

  getY(): number {
    return this.position.getY();
  }

  getStartPosition(): CVector2 {
    return this.start;
  }

  getBoardSideLeftPosition(): CVector2 {
    return this.at(-RING_EDGE[0], RING_EDGE[1]);
  }

  getBoardSideRightPosition(): CVector2 {
    return this.at(RING_EDGE[0], RING_EDGE[1]);
  }

  getHoopLeftSidePtA(): CVector2 {
    return this.at(-SIDE_TOP[0], SIDE_TOP[1]);
  }

  getHoopLeftSidePtB(): CVector2 {
    return this.at(-SIDE_BOTTOM[0], SIDE_BOTTOM[1]);
  }

  getHoopRightSidePtA(): CVector2 {
    return this.at(SIDE_TOP[0], SIDE_TOP[1]);
  }

  getHoopRightSidePtB(): CVector2 {
    return this.at(SIDE_BOTTOM[0], SIDE_BOTTOM[1]);
  }

  /** The left and the right side of the net, at the indices `EDGE_LEFT` and `EDGE_RIGHT`. */
  getHoopSideEdges(): CEdgeModel[] {
    return this.hoopSides;
  }

  getBasketTop(): CEdgeModel {
    return this.basketTop;
  }

  getBasketBottom(): CEdgeModel {
    return this.basketBottom;
  }

  getLimitLeft(): number {
    return this.getX() - REACH.side;
  }

  getLimitRight(): number {
    return this.getX() + REACH.side;
  }

  getLimitTop(): number {
    return this.getY() - REACH.up;
  }

  getLimitBottom(): number {
    return this.getY() + REACH.down;
  }

  isUpdate(): boolean {
    return this._bUpdate;
  }

  setUpdate(moving: boolean): void {
    this._bUpdate = moving;
  }

  /** Takes effect with the next leg. */
  setBoardVerticalMovement(vertical: boolean): void {
    this._bVerticalMovement = vertical;
  }

  /** Begins the next leg at the board's present position. */
  resetBoardMovement(): void {
    const [side, down] = LEGS[this._iMovementsCounter]!;
    const { BOARD_MOVEMENT_HORIZONTAL, BOARD_MOVEMENT_VERTICAL } = this.settings;
    this.legStart.setV(this.position);
    this.destination.setV(this.start);
    this.destination.add(
      side * BOARD_MOVEMENT_HORIZONTAL,
      this._bVerticalMovement ? down * BOARD_MOVEMENT_VERTICAL : 0,
    );
    this._iCntTime = 0;
    this._bUpdate = true;
  }

  update(elapsed: number): void {
    if (!this._bUpdate) return;
    this._iCntTime += elapsed;
    const part = this._iCntTime / this.settings.BOARD_MOVEMENT_DURATION;
    if (part >= 1) {
      this._iMovementsCounter = (this._iMovementsCounter + 1) % LEGS.length;
      this.resetBoardMovement();
      return;
    }
    const { legStart: from, destination: to } = this;
    this.position.set(from.getX() + (to.getX() - from.getX()) * part, from.getY() + (to.getY() - from.getY()) * part);
    this.resetBoardPhysicSimulation();
  }

  /** Moves the edges of the hoop to the board's present position. */
  resetBoardPhysicSimulation(): void {
    this.basketTop = edge(this.at(-BASKET_TOP[0], BASKET_TOP[1]), this.at(...BASKET_TOP));
    this.basketBottom = edge(this.at(-BASKET_BOTTOM[0], BASKET_BOTTOM[1]), this.at(...BASKET_BOTTOM));
    // The ends are ordered so that both normals point into the hoop.
    this.hoopSides = [
      edge(this.getHoopLeftSidePtB(), this.getHoopLeftSidePtA()),
      edge(this.getHoopRightSidePtA(), this.getHoopRightSidePtB()),
    ];
  }

  private at(side: number, down: number): CVector2 {
    return new CVector2(this.getX() + side, this.getY() + down);
  }
}

const edge = (a: CVector2, b: CVector2) => new CEdgeModel(a.getX(), a.getY(), b.getX(), b.getY());
