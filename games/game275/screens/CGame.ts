import { Container, Rectangle, type Sprite } from 'pixi.js';
import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import { type GameScreen, getSprite, globals, main } from '../../../kits/class-per-file-studio/globals.ts';
import { listen } from '../../../kits/class-per-file-studio/input/StagePointers.ts';
import { emptyStage, Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { displayShock } from '../../../kits/class-per-file-studio/motion/display-shock.ts';
import { Sparks } from '../../../kits/class-per-file-studio/motion/Sparks.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { warmUp } from '../../../kits/class-per-file-studio/motion/warm-up.ts';
import { playSound, setVolume } from '../../../kits/class-per-file-studio/sound.ts';
import { quad } from '../../../platform/ease.ts';
import { later } from '../assets.ts';
import { settings, visit } from '../globals.ts';
import { Match } from '../rules/Match.ts';
import { readTuning } from '../rules/settings.ts';
import type { TuningRecord } from '../rules/tuning.ts';
import { CBall } from './CBall.ts';
import { CBatter } from './CBatter.ts';
import { CCatcher } from './CCatcher.ts';
import { CEndPanel } from './CEndPanel.ts';
import { CInterface } from './CInterface.ts';
import { CPitcher } from './CPitcher.ts';
import { CStadium } from './CStadium.ts';
import { countDown, showMessage } from './countdown.ts';
import { TapHand } from './TapHand.ts';

const { CANVAS_WIDTH: W, PERFECT_HIT_X, PERFECT_HIT_Y } = settings;
/** The area for taps: everything that a window can show below the buttons, even outside the canvas. */
const TAP = new Rectangle(-3 * W, 75, 7 * W, 4 * W);
const CROWD = 1;
const MUSIC = 0.2;

/** Shows the game, plays its sounds and receives the taps. Scripts of the page use its members by name. */
export class CGame extends Match implements GameScreen {
  declare _oBall: CBall;
  declare _oStadium: CStadium;
  /** Receives presses while the batter waits. */
  readonly _oHitArea = new Container({ hitArea: TAP });
  private readonly layer: Layer;
  private readonly field: Container;
  private readonly _oInterface: CInterface;
  private readonly _oPitcher: CPitcher;
  private readonly _oBatter: CBatter;
  private readonly catcher: CCatcher;
  private readonly hand: TapHand;
  private readonly flash: Sprite;
  private readonly sparks: Sparks;
  private _oEndPanel: CEndPanel | null = null;

  constructor(record: Partial<TuningRecord> = {}) {
    const layer = new Layer();
    super({ settings, flags: visit, timers: layer.tweens });
    this.layer = layer;
    globals.s_oGame = this;
    readTuning(settings, record);
    main().trigger('start_level', [1]);
    setVolume('soundtrack', MUSIC);
    setVolume('crowd_cheering', CROWD);

    this.field = layer.addChild(new Container());
    const { field } = this;
    addBackground(field, 'bg_game', 'game_around');
    this._oPitcher = new CPitcher(field);
    this._oBall = new CBall(field);
    this.flash = field.addChild(createCentred(getSprite('flash'), PERFECT_HIT_X, PERFECT_HIT_Y));
    this.flash.alpha = 0;
    this._oBatter = new CBatter(field);
    // Added last, because a caught ball must disappear behind the catcher's glove.
    this.catcher = new CCatcher(field, layer.tweens);
    this.sparks = new Sparks(field, layer.tweens, { hasLight: false });
    this.hand = new TapHand(field, layer.tweens);
    field.addChild(this._oHitArea);
    listen(this._oHitArea, { press: () => this._strike() });
    this._oStadium = new CStadium(layer);
    warmUp(layer, later.stadium);
    this._oInterface = new CInterface();
    countDown(layer, () => this.begin());
  }

  override update(): void {
    super.update();
    if (!this._bUpdate) return;
    const { _oBall: ball } = this;
    const steps = ball._bHitted ? 0 : ball._iCntFrames;
    this.catcher.watch(steps);
    this.hand.watch(steps);
  }

  draw(between: number): void {
    this._oBall.draw(between);
    this._oStadium.draw(between);
  }

  override _strike(): void {
    super._strike();
    this._oHitArea.visible = !this._bWaiting;
  }

  override _restart(): void {
    super._restart();
    // Ignore taps until the next pitch is thrown. Otherwise a player who keeps tapping would waste that pitch.
    this._oHitArea.visible = false;
  }

  /** Called when the bat hits the ball. */
  ballHit(isPerfect: boolean): void {
    const { layer, flash, sparks, field } = this;
    this.hand.hit();
    layer.tweens.stop(flash);
    flash.alpha = 1;
    flash.scale.set(isPerfect ? 1.15 : 0.75);
    layer.tweens.to(flash, { alpha: 0 }, 0.28, { ease: quad.in });
    sparks.fly({ x: PERFECT_HIT_X, y: PERFECT_HIT_Y }, isPerfect);
    displayShock(field, layer.tweens, 0.04, isPerfect ? 14 : 6, isPerfect ? 14 : 6);
  }

  onExit(): void {
    this.unload();
    main().gotoMenu();
    main().trigger('end_level', [1]);
    main().trigger('show_interlevel_ad');
    main().trigger('end_session');
  }

  unload(): void {
    this._bUpdate = false;
    this._oInterface.unload();
    this._oEndPanel?.unload();
    emptyStage();
    if (globals.s_oGame === this) globals.s_oGame = null;
  }

  protected override showBatter(frame: number, isSwing: boolean): void {
    this._oBatter.viewBatter(frame, isSwing);
  }

  protected override showPitcher(frame: number): void {
    this._oPitcher.viewPitcher(frame);
  }

  protected override thrown(): void {
    this._oHitArea.visible = !this._bWaiting;
    this._oInterface.viewBallLeft(this._iBallThrowed);
  }

  protected override struck(isOver: boolean): void {
    if (isOver) return;
    this.catcher.caught();
    playSound('baseball_crowd_strike', 1, false);
    showMessage(this.layer, 'strike_msg', [0.7, 1], 0.8);
  }

  protected override pointsChanged(): void {
    this._oInterface.viewScore(this._iScore);
  }

  protected ended(): void {
    this.hand.leave();
    this._oEndPanel = new CEndPanel(getSprite('msg_box'));
    this._oEndPanel.show(this._iScore);
  }
}
