import type { Container, Sprite } from 'pixi.js';
import type { Game } from '../engine/game.ts';
import type { GameInfo } from '../rules/game-info.ts';
import { fixNumber } from '../rules/maths.ts';
import { sprite } from '../screens/sprite.ts';
import { group } from '../screens/window.ts';
import type { Cue } from './cue.ts';
import { BALL } from './table-view.ts';

/** Pixels that the spot can move from the middle of the large ball, and of the small one. */
const LARGE = 130;
const SMALL = 50;
/** A press counts for the small ball or the large one within this many pixels from its middle. */
const SMALL_REACH = 82;
const LARGE_REACH = 190;

/** A picture of the cue ball beside the table. The player chooses on it where the cue will strike. */
export class SpinSetter {
  readonly view;
  private readonly small: Container;
  private readonly spot: Sprite;
  private readonly large: Container;
  private readonly largeSpot: Sprite;

  constructor(
    private readonly game: Game,
    private readonly info: GameInfo,
    private readonly cue: Cue,
  ) {
    const { pictures, projectInfo } = game;
    this.spot = sprite(pictures, 'cueBallSpot');
    this.largeSpot = sprite(pictures, 'cueBallSpotZoom');
    this.small = group(sprite(pictures, 'spinSetterSmall'), this.spot);
    this.large = group(sprite(pictures, 'spinSetterZoom'), this.largeSpot);
    this.large.visible = false;
    this.view = group(this.small, this.large);
    this.view.visible = !projectInfo.tutorial;
  }

  resize(): void {
    const { width: w, height: h, upright } = this.game;
    this.small.position.set(w - (upright ? 135 : 90), upright ? h - 105 : h / 2);
    this.large.position.set(upright ? w / 2 + 30 : w / 2, h / 2 - (upright ? 50 : 75));
  }

  /** Runs in each step before a player's shot. */
  setSpin(): void {
    const { info, large, small } = this;
    const { pointer } = this.game;
    if (!pointer.isDown) info.settingSpin = false;
    if (large.visible) {
      if (!pointer.isDown) return;
      if (info.settingSpin || this.reaches(large, LARGE_REACH)) {
        info.settingSpin = true;
        this.moveSpot(pointer.x - large.x, pointer.y - large.y);
      } else {
        // A press outside the large ball only closes it.
        this.close();
        pointer.spend();
      }
    } else if (pointer.isDown && !info.settingPower && !info.startAim && this.reaches(small, SMALL_REACH)) {
      large.visible = true;
      info.preventAim = info.preventSetPower = true;
      pointer.spend();
    }
  }

  /** Moves the spot back to the middle, for the next shot. */
  reset(): void {
    this.close();
    this.moveSpot(0, 0);
  }

  private close(): void {
    this.large.visible = false;
    this.info.preventAim = this.info.preventSetPower = false;
  }

  private reaches({ x, y }: Container, far: number): boolean {
    const { pointer } = this.game;
    return Math.hypot(pointer.x - x, pointer.y - y) < far;
  }

  private moveSpot(x: number, y: number): void {
    const { cueBall } = this.info;
    const part = Math.min(1, LARGE / Math.max(1, Math.hypot(x, y)));
    this.largeSpot.position.set(x * part, y * part);
    this.spot.position.set((x * part * SMALL) / LARGE, (y * part * SMALL) / LARGE);
    cueBall.screw = fixNumber((0.5 * this.spot.y) / 100);
    cueBall.english = fixNumber(this.spot.x / 100);
    this.cue.aside = 0.8 * cueBall.english * BALL;
  }
}
