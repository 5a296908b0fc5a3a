import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import type { Settings } from './settings.ts';

const LAST_AIM = 9;
const LAST_RELOAD = 24;
/**
 * Rows and columns of the canvas, for aiming. Just below 3 and 8, so that its lower and right edges belong to the last
 * row and column.
 */
const ROWS = 2.99;
const COLUMNS = 7.99;

export const aimFrame = (index: number) => `mss_goto_aim_${index}`;
export const reloadFrame = (index: number) => `mss_recharge_${index}`;
/** Row 0 is the lowest. */
export const turnFrame = (row: number, column: number) => `mss_turn${row}_${column}`;

/** The shooter's animations: raising the gun, following the scope with it, and reloading. */
export class Shooter {
  _iState: number;
  _iCntFrame = 0;

  constructor(protected readonly settings: Settings) {
    this._iState = settings.PLAYER_IDLE;
  }

  playIdle(): void {
    this._iState = this.settings.PLAYER_IDLE;
    this.show(aimFrame(0));
  }

  playAimAnim(): void {
    this.play(this.settings.PLAYER_AIM);
  }

  playRecharge(): void {
    this.play(this.settings.PLAYER_RECHARGE);
    this.reloading();
  }

  playShootDirection(): void {
    this.play(this.settings.PLAYER_SHOOT);
  }

  resetAnim(): void {}

  /** Call it once per tick with the position of the scope. */
  update(scope: Spot): void {
    const { PLAYER_AIM, PLAYER_RECHARGE, PLAYER_SHOOT, PLAYER_IDLE } = this.settings;
    if (this._iState === PLAYER_SHOOT) this.show(turnFrame(...this.cellOf(scope)));
    if (this._iState === PLAYER_AIM) {
      this.show(aimFrame(++this._iCntFrame));
      if (this._iCntFrame < LAST_AIM) return;
      this._iCntFrame = 0;
      this._iState = PLAYER_IDLE;
      this.ready();
    } else if (this._iState === PLAYER_RECHARGE) {
      if (++this._iCntFrame >= LAST_RELOAD) this.playIdle();
      else this.show(reloadFrame(this._iCntFrame));
    }
  }

  // Callbacks for the subclass that shows the shooter.
  protected show(_frame: string): void {}
  protected reloading(): void {}
  protected ready(): void {}

  /** Row (from below) and column of a place on the canvas. A place outside gets the nearest ones. */
  protected cellOf({ x, y }: Spot): [row: number, column: number] {
    const { CANVAS_WIDTH, CANVAS_HEIGHT } = this.settings;
    const cell = (share: number, count: number) => Math.floor(Math.max(0, Math.min(1, share)) * count);
    return [2 - cell(y / CANVAS_HEIGHT, ROWS), cell(x / CANVAS_WIDTH, COLUMNS)];
  }

  private play(state: number): void {
    this._iCntFrame = 0;
    this._iState = state;
  }
}
