import type { Game } from '../engine/game.ts';
import type { GameInfo } from '../rules/game-info.ts';
import { directionOf, Maths } from '../rules/maths.ts';
import type { Cue } from './cue.ts';
import type { GuideView } from './guide.ts';
import { FULL_PULL, type PowerBar } from './power-bar.ts';
import type { TableView } from './table-view.ts';

/** Half the size of the table's picture, in pixels. A press inside it aims or strikes. */
const TABLE = { x: 800, y: 455 };
/** Pixels that the mouse moves for a full pull of the cue. */
const MOUSE_PULL = 180;
/** With less power than this, the cue doesn't strike. */
export const LEAST = 40;
/**
 * A thumb slides aside when it leaves the screen. If it has turned the cue by less than `most` degrees in the last
 * `steps` steps, the turn is undone.
 */
const LEAVING = { steps: 5, most: 1 };

/**
 * Converts a pull of the cue to the speed of the shot. The speed grows slowly at first, so that soft shots are easy.
 */
export const powerOf = (pull: number, full: number, most: number): number => most * (pull / full) ** 1.4;

/** Lets a player aim and draw the cue back, with a mouse or with fingers. */
export class Aiming {
  /** Where the press began that sets the power. */
  private from = { x: 0, y: 0 };
  /** Angles of the finger and of the cue when the finger began to turn the cue. */
  private startAng = 0;
  private startCue = 0;
  /** Share of the finger's turn by which the cue turns. It is small at first, for fine aiming. */
  private sensitivity = 0.5;
  /** The cue's angles in the last steps, the oldest first. */
  private recent: number[] = [];

  constructor(
    private readonly game: Game,
    private readonly info: GameInfo,
    private readonly table: TableView,
    private readonly cue: Cue,
    private readonly guide: GuideView,
    private readonly bar: PowerBar | null,
  ) {}

  aim(): void {
    const { info, game } = this;
    if (info.preventAim || info.settingPower || info.beginStrike) return;
    if (game.touch) this.turnByFinger();
    else this.point(this.bearing());
  }

  setPower(): void {
    const { info, game } = this;
    if (info.preventSetPower || info.beginStrike) return;
    const { pointer } = game;
    if (!info.settingPower) {
      if (!pointer.isDown || !(game.touch ? pointer.x < (game.upright ? 120 : 140) : this.onTable())) return;
      info.settingPower = true;
      this.from = { x: pointer.x, y: pointer.y };
    }
    if (!pointer.isDown) {
      // A press that the system cancelled isn't a stroke.
      if (pointer.lost || info.power <= LEAST) this.cancel();
      return;
    }
    const pull = game.touch ? this.pullBar() : this.pullMouse();
    const full = game.touch ? FULL_PULL : MOUSE_PULL;
    info.power = powerOf(pull, full, info.maxPower);
    this.cue.pull(pull * (game.touch ? 0.3 : 0.5));
    this.drawAimingGuide();
  }

  /**
   * Runs in each step before a shot. Cue and guide follow the ball and the aim, even if a script of the page changes
   * them.
   */
  follow(): void {
    const { info, cue } = this;
    if (!info.cueSet || info.preventUpdateCue || info.beginStrike) return;
    cue.view.position.copyFrom(this.table.placeOf(0));
    cue.angle = info.aimDirectionVector.angle;
    this.drawAimingGuide();
  }

  /** Turns the cue to the middle of the table. */
  faceMiddle(): void {
    const { x, y } = this.info.cueBall.position;
    this.cue.place(this.table.placeOf(0));
    this.info.cueSet = true;
    this.point(x || y ? Maths.findBearing(-x, -y) : this.cue.angle);
  }

  /** Points the cue and the shot in a direction, in degrees. */
  point(angle: number): void {
    const aim = directionOf(angle);
    this.info.aimDirectionVector = aim;
    // Use the angle of the rounded direction, as `follow` does. Otherwise the cue would alternate between two nearly
    // equal angles, and every frame would be redrawn.
    this.cue.angle = aim.angle;
    this.drawAimingGuide();
  }

  drawAimingGuide(): void {
    const { info, game } = this;
    const { ballArray, aimDirectionVector } = info;
    if (info.drawGuide) this.guide.show(ballArray, aimDirectionVector, Boolean(game.projectInfo.guideOn));
  }

  hide(): void {
    this.cue.view.visible = this.guide.visible = false;
  }

  /** The direction from the cue ball to the pointer, in degrees. */
  private bearing(): number {
    const { x, y } = this.table.placeOf(0);
    const { cursorLocal } = this.info;
    return Maths.findBearing(cursorLocal.x - x, cursorLocal.y - y);
  }

  private onTable(): boolean {
    const { x, y } = this.info.cursorLocal;
    return Math.abs(x) < TABLE.x && Math.abs(y) < TABLE.y;
  }

  private turnByFinger(): void {
    const { info, game } = this;
    if (!game.pointer.isDown) {
      if (info.startAim) {
        info.preventSetPower = false;
        this.steady();
      }
      info.startAim = false;
      return;
    }
    const finger = Maths.wrapValue(this.bearing());
    if (!info.startAim) {
      if (!this.onTable()) return;
      info.startAim = info.preventSetPower = info.firstTouch = true;
      this.startAng = finger;
      this.startCue = this.cue.angle;
      this.sensitivity = 0.5;
      this.recent = [];
      return;
    }
    const turned = Maths.angleDiff(finger, this.startAng) * this.sensitivity;
    this.point(this.startCue + turned);
    this.recent = [...this.recent.slice(1 - LEAVING.steps), this.cue.angle];
    if (Math.abs(turned) <= 10) return;
    this.startCue = this.cue.angle;
    this.startAng = finger;
    this.sensitivity = Math.min(1, this.sensitivity + 0.1);
  }

  /** Undoes the turn of a thumb that slid aside when it left the screen. */
  private steady(): void {
    const [meant] = this.recent;
    if (meant !== undefined && Math.abs(this.cue.angle - meant) < LEAVING.most) this.point(meant);
  }

  private pullMouse(): number {
    const { pointer, upright } = this.game;
    const { x, y } = this.info.aimDirectionVector;
    const [dx, dy] = [pointer.x - this.from.x, pointer.y - this.from.y];
    const back = upright ? dy * x - dx * y : -dx * x - dy * y;
    return Math.max(0, Math.min(MOUSE_PULL, back));
  }

  private pullBar(): number {
    const pull = Math.max(0, Math.min(FULL_PULL, this.game.pointer.y - this.from.y));
    if (this.bar) this.bar.pull = pull;
    return pull;
  }

  private cancel(): void {
    this.info.settingPower = false;
    this.info.power = 0;
    this.cue.pull(0);
    this.bar?.letGo(0.1);
  }
}
