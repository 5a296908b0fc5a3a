import type { Sprite } from 'pixi.js';
import { quad } from '../../../platform/ease.ts';
import { progress } from '../../../platform/numbers.ts';
import type { Game } from '../engine/game.ts';
import type { GameInfo } from '../rules/game-info.ts';
import { sprite } from '../screens/sprite.ts';
import { group } from '../screens/window.ts';
import type { Cue } from './cue.ts';
import type { PowerBar } from './power-bar.ts';
import type { TableView } from './table-view.ts';

/**
 * One repetition of the hint, in seconds from its start: the pointer is visible, presses, has pulled the cue back,
 * releases it, has disappeared, and the next repetition begins.
 */
const COMES = 0.3;
const PRESSES = 0.6;
const DRAWN = 1.5;
const LETS_GO = 1.9;
const GONE = 2.2;
const AGAIN = 3.2;
/** Seconds until the hint begins. A player who aims sooner needs no help. */
const PATIENCE = 2;
const STEP = 1 / 60;
/** How far the finger pulls the power bar, and the mouse the cue, in pixels. */
const PULL = { finger: 300, mouse: 120 };
/** Where the hint shows the mouse: pixels beside the cue, and pixels behind the ball. */
const BESIDE = 80;
const BEHIND = 130;

/** Shows new players, who have never finished a game, how to strike. It ends with their first stroke. */
export class FirstStroke {
  readonly view = group();
  private readonly pointer: Sprite;
  private time = -PATIENCE;

  constructor(
    private readonly game: Game,
    private readonly info: GameInfo,
    private readonly table: TableView,
    private readonly cue: Cue,
    private readonly bar: PowerBar | null,
  ) {
    const { pictures } = game;
    this.pointer = bar ? sprite(pictures, 'hand', 0, 0, { x: 0.46, y: 0.97 }) : sprite(pictures, 'mouseSprite');
    this.pointer.alpha = 0;
    this.view.addChild(this.pointer);
  }

  /** Runs in each step before a player's shot. */
  update(): void {
    const { game, info } = this;
    if (info.beginStrike) game.hasStruck = true;
    const isWanted = !game.hasStruck && game.projectInfo.numGames === 0;
    if (isWanted && !info.settingPower && !info.preventSetPower && !info.preventAim) this.show();
    else this.hide();
  }

  hide(): void {
    const { info, bar, cue } = this;
    if (this.time === -PATIENCE) return;
    this.time = -PATIENCE;
    this.pointer.alpha = 0;
    if (info.settingPower || info.beginStrike || info.shotRunning) return;
    if (bar) bar.pull = 0;
    cue.pull(0);
  }

  private show(): void {
    const { pointer, bar } = this;
    this.time += STEP;
    if (this.time >= AGAIN) this.time = 0;
    const { time } = this;
    const pull =
      time < LETS_GO ? quad.inOut(progress(time, PRESSES, DRAWN)) : 1 - progress(time, LETS_GO, LETS_GO + 0.1);
    pointer.alpha = Math.min(progress(time, 0, COMES), 1 - progress(time, LETS_GO, GONE));
    if (bar) {
      if (time < LETS_GO) pointer.position.copyFrom(bar.tip);
      bar.pull = pull * PULL.finger;
      this.cue.pull(0.3 * bar.pull);
    } else this.showMouse(pull * PULL.mouse);
  }

  private showMouse(pull: number): void {
    const { time, pointer, cue, table, game, view } = this;
    const isDown = time > COMES + 0.1 && time < LETS_GO;
    pointer.texture = game.pictures.get('mouseSprite', isDown ? (time > PRESSES ? 2 : 1) : 0);
    cue.pull(0.7 * pull);
    if (time > LETS_GO) return;
    const { x, y } = table.placeOf(0);
    const { x: ahead, y: down } = this.info.aimDirectionVector;
    const back = BEHIND + pull;
    // The mouse is always below the cue on the screen, whatever direction the cue points in.
    const beside = ahead < 0 ? -BESIDE : BESIDE;
    const at = { x: x - ahead * back - down * beside, y: y - down * back + ahead * beside };
    pointer.position.copyFrom(view.toLocal(at, table));
  }
}
