import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import { type GameScreen, getSprite, globals, main } from '../../../kits/class-per-file-studio/globals.ts';
import { hearKeys } from '../../../kits/class-per-file-studio/input/StageKeys.ts';
import { emptyStage, Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { Sparks } from '../../../kits/class-per-file-studio/motion/Sparks.ts';
import { createBitmap } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { ON_MOUSE_DOWN } from '../../../kits/class-per-file-studio/settings.ts';
import { playSound, setVolume, stopSound } from '../../../kits/class-per-file-studio/sound.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { settings, tournament, visit } from '../globals.ts';
import { BLUE, Match, type Side } from '../rules/Match.ts';
import type { StickPlan } from '../rules/Stick.ts';
import { CBall } from './CBall.ts';
import { CEndPanel } from './CEndPanel.ts';
import { CInterface } from './CInterface.ts';
import { CPanelTutorial } from './CPanelTutorial.ts';
import { CScoreRod } from './CScoreRod.ts';
import { CStick } from './CStick.ts';
import { showGoalMessage } from './goal-message.ts';

const KEYS = { KeyW: 87, KeyS: 83, ArrowUp: 38, ArrowDown: 40, Space: 32 };
const FIELD = { x: 262, y: 180 };
const ARENA = { x: 222, y: 135 };
const KICK_SOUND = 0.1;

/** The visible match, with its sounds and controls. Scripts of the page find everything here by its name. */
export class CGame extends Match implements GameScreen {
  private readonly layer: Layer;
  /** The layer of the ball and the rods. */
  private readonly table: Layer;
  private readonly _oInterface: CInterface;
  private readonly _oScoreRod: CScoreRod;
  private readonly _oButKickOff: CGfxButton;
  private readonly sparks: Sparks;
  private _oEndPanel: CEndPanel | null = null;
  private isKickHeard = false;

  constructor() {
    const layer = new Layer();
    super({ settings, choice: visit, random: Math.random, timers: layer.tweens });
    this.layer = layer;
    globals.s_oGame = this;
    setVolume('soundtrack', settings.SOUNDTRACK_VOLUME_IN_GAME);
    addBackground(layer, 'bg_game', 'game_around');
    layer.addChild(createBitmap(getSprite('field'))).position.set(FIELD.x, FIELD.y);
    this._oInterface = new CInterface(layer);
    this.table = new Layer(layer);
    this.createPlayers();
    layer.addChild(createBitmap(getSprite('arena'))).position.set(ARENA.x, ARENA.y);
    this._oScoreRod = new CScoreRod(settings.POINTS_TO_WIN, layer);
    this.sparks = new Sparks(layer, layer.tweens, { hasLight: false });
    // Prepare this large picture now. Otherwise the game would stutter at the first goal.
    getSprite('goal_text');
    this._oInterface.setOnTop();
    this._oButKickOff = new CGfxButton(settings.CANVAS_WIDTH / 2, 840, getSprite('but_kickoff'), layer);
    this._oButKickOff.addEventListener(ON_MOUSE_DOWN, this.onMouseDown, this);
    // The button has no click, because a whistle follows.
    this._oButKickOff.setMuted(true);
    this._oButKickOff.pulseAnimation();
    if (globals.s_bMobile) this._oInterface.initMobileButtons();
    else this.hearKeyboard();
    this.openFirstTutorial();
  }

  draw(between: number): void {
    (this._oBall as CBall).draw(between);
    for (const stick of [...this._aPlayer1Stick, ...this._aPlayer2Stick] as CStick[]) stick.draw(between);
  }

  /** Hides the kick-off button during a pause. Otherwise its lower part would show below the panel. */
  override setPause(flag: boolean): void {
    super.setPause(flag);
    this._oButKickOff.setVisible(this._bBallSpin && !flag);
  }

  keyDownKeyBoard({ keyCode }: { keyCode: number }): void {
    this.holdKey(keyCode, true);
    if (keyCode === KEYS.Space && !this._bPaused) this.onMouseDown();
  }

  keyUpKeyBoard({ keyCode }: { keyCode: number }): void {
    this.holdKey(keyCode, false);
  }

  showGoalText(side: Side): void {
    showGoalMessage(this.layer);
    this._oInterface.setSteeringOnTop();
    playSound(side === BLUE || visit.s_b2Players ? 'goal_exultance' : 'miss_goal', 1, false);
  }

  onExit(): void {
    main().trigger('end_session');
    this.unload();
    main().gotoMenu();
  }

  unload(): void {
    this._oInterface.unload();
    this._oEndPanel?.unload();
    emptyStage();
    if (globals.s_oGame === this) globals.s_oGame = null;
  }

  protected createBall(x: number, y: number): CBall {
    return new CBall(x, y, getSprite('ball'), 'ball_0', this.table);
  }

  protected createStick({ x, y, colour, top, bottom, figures, role }: StickPlan, speed: number): CStick {
    return new CStick(x, y, colour, top, bottom, figures, role, speed, this.table);
  }

  protected override kickedOff(): void {
    this._oButKickOff.setVisible(false);
    playSound('whistle', 1, false);
  }

  /** A figure that stays at the ball kicks it many times in a row. Only the first of these kicks has a sound. */
  protected override ballHit(): void {
    if (this.isKickHeard) return;
    this.isKickHeard = true;
    this.timers.after(KICK_SOUND, () => (this.isKickHeard = false));
    stopSound('ball_kick');
    playSound('ball_kick', 0.6, false);
  }

  protected override wallHit(): void {
    playSound('ball_wall', 1, false);
  }

  protected override goalScored(side: Side): void {
    playSound('goal', 1, false);
    if (side === BLUE) this._oScoreRod.onGoalBlue();
    else this._oScoreRod.onGoalRed();
    this._oInterface.refreshPlayersScore(this._iPlayer1Points, this._iPlayer2Points);
    const { _oBall: ball } = this;
    this.sparks.fly({ x: ball.getX(), y: ball.getY() }, side === BLUE || visit.s_b2Players);
    this.showGoalText(side);
  }

  protected override kickOffAwaited(): void {
    this._oButKickOff.setVisible(true);
  }

  protected override matchWon(winner: Side): void {
    if (winner === BLUE && !visit.s_bFriendly) tournament().unlockNext(globals.s_iLastLevel);
  }

  protected override matchOver(winner: Side): void {
    this._oEndPanel = new CEndPanel(getSprite('result_box'), winner);
    if (!visit.s_bFriendly) tournament().storeScore(this._iScore);
    this._oEndPanel.show(this._iScore, winner);
    tellHost();
  }

  private holdKey(keyCode: number, isDown: boolean): void {
    if (keyCode === KEYS.KeyW) this._bUP1 = isDown;
    if (keyCode === KEYS.KeyS) this._bDOWN1 = isDown;
    if (keyCode === KEYS.ArrowUp) this._bUP2 = isDown;
    if (keyCode === KEYS.ArrowDown) this._bDOWN2 = isDown;
  }

  private hearKeyboard(): void {
    // The tutorial shows the letter W. French keyboards have this letter where others have Z.
    const plan = Object.entries({ ...KEYS, KeyZ: KEYS.KeyW }).map(([place, keyCode]) => {
      const tell = (isDown: boolean) => (isDown ? this.keyDownKeyBoard({ keyCode }) : this.keyUpKeyBoard({ keyCode }));
      return [place, tell] as const;
    });
    hearKeys(this.layer, Object.fromEntries(plan));
  }

  /** The tutorial opens in the first match of a visit, and in the first match of two players at a keyboard. */
  private openFirstTutorial(): void {
    const isFirstOfTwo = visit.s_b2Players && !globals.s_bMobile && visit.s_bFirstMultiPlayer;
    if (!isFirstOfTwo && !visit.s_bFirstPlay) return;
    if (isFirstOfTwo) visit.s_bFirstMultiPlayer = false;
    visit.s_bFirstPlay = false;
    new CPanelTutorial(true);
  }
}

/** Tells the host app that a match has ended. A page without the app doesn't have this function. */
function tellHost(): void {
  const { JSInterface: bridge } = window as { JSInterface?: { changeActivity?: unknown } };
  if (typeof bridge?.changeActivity !== 'function') return;
  try {
    bridge.changeActivity();
  } catch (error) {
    console.error('the host’s changeActivity failed', error);
  }
}
