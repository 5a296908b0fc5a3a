import { Container } from 'pixi.js';
import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import { type GameScreen, getSprite, globals, main } from '../../../kits/class-per-file-studio/globals.ts';
import { emptyStage, Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import { playSound, setVolume, stopSound } from '../../../kits/class-per-file-studio/sound.ts';
import { settings } from '../globals.ts';
import { Match } from '../rules/Match.ts';
import type { SkeetPlan } from '../rules/Skeet.ts';
import { readTuning } from '../rules/settings.ts';
import { course } from '../rules/shots.ts';
import type { TuningRecord } from '../rules/tuning.ts';
import { CEndPanel } from './CEndPanel.ts';
import { CHelpPanel } from './CHelpPanel.ts';
import { CIndicator } from './CIndicator.ts';
import { CInterface } from './CInterface.ts';
import { CJoypad } from './CJoypad.ts';
import { CPlayer } from './CPlayer.ts';
import { CScope } from './CScope.ts';
import { CScoreText, createPoints } from './CScoreText.ts';
import { CSkeet } from './CSkeet.ts';
import { playByKeys } from './keys.ts';

const RECOIL = { scale: 1.1, there: 0.08, back: 0.01 };
const STICK = { x: 100, y: 700 };

/** Shows the game, plays its sounds and lets the player steer. Scripts of the page use its members by name. */
export class CGame extends Match implements GameScreen {
  declare _oScope: CScope;
  declare _oPlayer: CPlayer;
  declare _aSkeet: CSkeet[];
  _aIndicator: CIndicator[] = [];
  private readonly layer: Layer;
  /** Everything that moves with the recoil of the gun. */
  private readonly scene: Container;
  private readonly skeets: Container;
  /** In front of the scene and behind the buttons: joystick, signs and points. */
  private readonly thumbs: Container;
  private readonly _oInterface: CInterface;
  private _oJoypad: CJoypad | null = null;
  private _oEndPanel: CEndPanel | null = null;
  /** Resumes the timers that `stopUpdate` has stopped. */
  private goOn: (() => void) | undefined;

  constructor(record: Partial<TuningRecord> = {}) {
    const layer = new Layer();
    super({ settings, course, isMobile: globals.s_bMobile, random: () => Math.random(), timers: layer.tweens });
    this.layer = layer;
    globals.s_oGame = this;
    readTuning(settings, record);
    playSound('ambience', 1, true);
    this.scene = layer.addChild(new Container());
    this.thumbs = layer.addChild(new Container());
    this._oInterface = new CInterface(layer);
    addBackground(this.scene, 'bg_game', 'bg_around');
    this.skeets = this.scene.addChild(new Container());
    this._oScope = new CScope(this.scene, layer.tweens);
    this._oScope.setVisible(false);
    this._oPlayer = new CPlayer(this.scene, layer.tweens);
    // Draw the digits of the points now. Otherwise the first hit would be delayed.
    createPoints().destroy({ children: true });
    new CHelpPanel();
  }

  update(): void {
    if (this._bStartGame && this._oJoypad) this.checkController(this._oJoypad.update());
    this.tick(globals.s_iTimeElaps);
  }

  draw(between: number): void {
    this._oScope.draw(between, this.wouldHit());
    for (const skeet of this._aSkeet) skeet.draw(between);
  }

  /** Called when the help panel has closed. It begins the game. */
  _onExitHelp(): void {
    this._bStartGame = true;
    main().trigger('start_level', [1]);
    setVolume('soundtrack', 0);
    this.beginNewRound();
    if (!globals.s_bMobile) {
      playByKeys(this.layer);
      return;
    }
    this._oJoypad = new CJoypad(getSprite('joypad'), STICK.x, STICK.y, this.thumbs, false);
    this._oJoypad.addFireButtonListener(settings.ON_MOUSE_DOWN, this._onShot, this);
  }

  override _initStage(): void {
    for (const skeet of this._aSkeet) skeet.unload();
    super._initStage();
    this._oScope.setFadeVisible(true);
  }

  /** Pauses the game until `startUpdate` is called. */
  stopUpdate(): void {
    this._bStartGame = false;
    this.goOn ??= this.timers.halt();
    this._oInterface.setTweenPause(true);
  }

  startUpdate(): void {
    this._bStartGame = true;
    this.goOn?.();
    this.goOn = undefined;
    this._oInterface.setTweenPause(false);
  }

  /** Called by the panel that asks whether to leave. */
  setStartGame(flag: boolean): void {
    if (flag) this.startUpdate();
    else this.stopUpdate();
  }

  gameOver(): void {
    this._oEndPanel = new CEndPanel(this._iScore, this._iSkeetHit, this._iNumShot);
  }

  onExit(): void {
    main().trigger('end_session');
    main().trigger('end_level', [1]);
    stopSound('ambience');
    setVolume('soundtrack', 1);
    this.unload();
    main().gotoMenu();
  }

  unload(): void {
    this._bStartGame = false;
    this._oInterface.unload();
    this._oEndPanel?.unload();
    emptyStage();
    if (globals.s_oGame === this) globals.s_oGame = null;
  }

  /** Whether a shot would hit a target now. */
  private wouldHit(): boolean {
    const { x, y } = this._oScope.bullsEye();
    return this._bStartShoot && this._aSkeet.some((skeet) => !skeet.getDestroyed() && skeet.checkCollision(x, y).hit);
  }

  protected createSkeet({ start, end, type, frames, row }: SkeetPlan): CSkeet {
    return new CSkeet(start.x, start.y, this.skeets, end.x, end.y, type, frames, row);
  }

  protected callTargets(): void {
    this._oInterface.startText();
  }

  protected override targetsAwait(): void {
    this._aIndicator = this._aSkeet.map((skeet, i) => {
      const { x, y } = skeet.getPos();
      return new CIndicator(x, y, i + 1, this.thumbs);
    });
  }

  protected override launched(index: number): void {
    this._aIndicator[index]?.remove();
  }

  protected override fired(at: Spot): void {
    const { scene, timers } = this;
    playSound('shot', 1, false);
    this._oPlayer.fire(at);
    scene.pivot.copyFrom(at);
    scene.position.copyFrom(at);
    const { scale, there, back } = RECOIL;
    timers.to(scene.scale, { x: scale, y: scale }, there, {
      done: () => timers.to(scene.scale, { x: 1, y: 1 }, back),
    });
  }

  protected override hit(): void {
    playSound('hit_disc', 1, false);
  }

  protected override scored(points: number, { x, y }: Spot): void {
    new CScoreText(points, x, y, this.thumbs);
    this._oInterface.refreshScore(this._iScore);
  }

  protected override targetEnded(row: number, result: number): void {
    this._oInterface.setSkeetInfo(row, result);
    // Remove the target's sign, which is still visible if the target was hit before its launch.
    this._aIndicator[this._aSkeet.findIndex((skeet) => skeet.getIndex() === row)]?.remove();
  }

  protected override bothHit(): void {
    playSound('applauses', 1, false);
  }

  protected override aimingEnds(): void {
    this._oScope.setVisible(false);
  }
}
