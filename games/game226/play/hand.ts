import type { Tween } from '../../../platform/tweens.ts';
import type { Game } from '../engine/game.ts';
import type { GameInfo } from '../rules/game-info.ts';
import { dragCueBall, freeMiddle } from '../rules/placement.ts';
import { PIXELS } from '../rules/table.ts';
import type { Aiming } from './aiming.ts';
import type { TableView } from './table-view.ts';

/** A press at most this many pixels from the cue ball picks it up. */
const REACH = 66;
const IDLE = 0.2;

/** The cue ball in the player's hand. The player can move it by its ring, as often as they like, until they strike. */
export class BallInHand {
  private pressed = false;
  private over = false;
  private wasDown = false;
  /** Whether the player moves the ball or is about to. Afterwards the cue appears again. */
  private placing = false;
  private fade: Tween | null = null;

  constructor(
    private readonly game: Game,
    private readonly info: GameInfo,
    private readonly table: TableView,
    private readonly aiming: Aiming,
  ) {}

  /** Runs in each step before a player's shot. */
  placeMyCueBall(): void {
    const { info } = this;
    if (info.settingPower || info.beginStrike) return;
    if (!info.cueBallInHand) {
      if (this.placing) this.letGo();
      this.table.mover.visible = false;
      return;
    }
    this.offer();
    this.look();
    if (this.pressed || this.over) this.hold();
    else if (this.placing) this.letGo();
    if (!this.pressed) return;
    const { x, y } = info.cursorLocal;
    const to = { x: x / PIXELS, y: y / PIXELS };
    info.cueBall.position = dragCueBall(info.ballArray, to, info.shotNum === 0);
    info.cueSet = false;
  }

  /** Call it before the next turn, and when the cue strikes. */
  reset(): void {
    this.pressed = this.over = this.placing = false;
    this.table.mover.visible = false;
  }

  private offer(): void {
    const { info, table } = this;
    if (!table.mover.visible) {
      table.mover.visible = true;
      this.fadeTo(1, 0);
    }
    if (info.shotNum === 0 || info.placedInCenter) return;
    info.placedInCenter = true;
    info.cueBall.position = freeMiddle(info.ballArray);
    this.aiming.faceMiddle();
  }

  /** Checks whether the pointer holds the ball, or could take it. */
  private look(): void {
    const { info, table, game } = this;
    const { isDown } = game.pointer;
    const { x, y } = table.placeOf(0);
    // While the player sets the spin, a press can't take the ball. The large ball for the spin may cover it.
    const isBlocked = info.preventAim && !this.placing;
    const near = !isBlocked && Math.hypot(info.cursorLocal.x - x, info.cursorLocal.y - y) < REACH;
    if (!isDown) this.pressed = false;
    else if (near && !this.wasDown) this.pressed = true;
    this.wasDown = isDown;
    // A finger that doesn't touch the screen can't be over the ball.
    this.over = near && !isDown && !game.touch;
  }

  private hold(): void {
    const { info } = this;
    info.preventAim = info.preventSetPower = info.preventUpdateCue = true;
    info.drawGuide = false;
    this.aiming.hide();
    if (this.pressed && !this.placing) this.fadeTo(1, 0.5);
    this.placing = true;
  }

  private letGo(): void {
    const { info } = this;
    this.placing = false;
    info.preventAim = info.preventSetPower = info.preventUpdateCue = false;
    info.drawGuide = true;
    this.aiming.faceMiddle();
    this.fadeTo(IDLE, 0.5);
  }

  private fadeTo(alpha: number, seconds: number): void {
    this.fade?.stop();
    this.fade = this.game.tweens.to(this.table.mover, { alpha }, seconds);
  }
}
