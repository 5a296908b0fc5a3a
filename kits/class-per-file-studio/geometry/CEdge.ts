import { CEdgeModel } from './CEdgeModel.ts';

/** Draws a visible edge on the stage. */
export interface EdgeViewer {
  moveX(dx: number): void;
  moveY(dy: number): void;
  unload(): void;
}

type ViewerFactory = (x1: number, y1: number, x2: number, y2: number, iLength: number, iHeight: number) => EdgeViewer;

/** A segment that can move and grow: a wall, a paddle or the side of a hoop. It is drawn only if `bVisible` is set. */
export class CEdge {
  /** Set by `publishGame`. Without it, the rules run but edges aren't drawn. */
  static createViewer: ViewerFactory | undefined;

  private _oModel!: CEdgeModel;
  private _oViewer: EdgeViewer | undefined;
  private _iCounterSize = 0;
  private readonly iHeight: number;
  private readonly bVisible: boolean;

  constructor(x1: number, y1: number, x2: number, y2: number, iHeight = 0, bVisible = false, iAngle?: number) {
    this.iHeight = iHeight;
    this.bVisible = bVisible;
    this.init(x1, y1, x2, y2, iAngle);
  }

  init(x1: number, y1: number, x2: number, y2: number, iAngle?: number): void {
    this._iCounterSize = 0;
    this.build(new CEdgeModel(x1, y1, x2, y2, iAngle));
  }

  /** The current model. Don't keep it, because resizing replaces it. */
  getModel(): CEdgeModel {
    return this._oModel;
  }

  moveX(dx: number): void {
    this._oViewer?.moveX(dx);
    this._oModel.moveX(dx);
  }

  moveY(dy: number): void {
    this._oViewer?.moveY(dy);
    this._oModel.moveY(dy);
  }

  /** Moves both ends outwards by `size` if the edge runs from right to left. Otherwise it moves them inwards. */
  changeSize(size: number): void {
    this._iCounterSize += size;
    this.widen(size);
  }

  /** Undoes all changes of size. `_side` isn't used. */
  resetSize(_side?: number): void {
    this.widen(-this._iCounterSize);
    this._iCounterSize = 0;
  }

  destroy(): void {
    this._oModel.destroy();
    this._oViewer?.unload();
    this._oViewer = undefined;
  }

  private widen(size: number): void {
    const a = this._oModel.getPointA();
    const b = this._oModel.getPointB();
    this.destroy();
    this.build(new CEdgeModel(a.getX() + size, a.getY(), b.getX() - size, b.getY()));
  }

  private build(model: CEdgeModel): void {
    this._oModel = model;
    if (!this.bVisible) return;
    const a = model.getPointA();
    const b = model.getPointB();
    this._oViewer = CEdge.createViewer?.(a.getX(), a.getY(), b.getX(), b.getY(), model.getLength(), this.iHeight);
  }
}
