import type { Container } from 'pixi.js';
import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import type { Body } from '../../../kits/class-per-file-studio/football/Body.ts';
import { type GameScreen, getSprite, globals, main } from '../../../kits/class-per-file-studio/globals.ts';
import { hearKeys } from '../../../kits/class-per-file-studio/input/StageKeys.ts';
import { followPointers } from '../../../kits/class-per-file-studio/input/StagePointers.ts';
import { emptyStage, Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { HitLights } from '../../../kits/class-per-file-studio/motion/HitLights.ts';
import { createBitmap } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { seenArea } from '../../../kits/class-per-file-studio/sizing.ts';
import { playSound, setVolume } from '../../../kits/class-per-file-studio/sound.ts';
import { settings, visit } from '../globals.ts';
import type { Ball } from '../rules/Ball.ts';
import { BoostedMatch } from '../rules/BoostedMatch.ts';
import type { StickPlan } from '../rules/Stick.ts';
import { CBall } from './CBall.ts';
import { CBonusMalus } from './CBonusMalus.ts';
import { CEndPanel } from './CEndPanel.ts';
import { CInterface } from './CInterface.ts';
import { CPanelTutorial } from './CPanelTutorial.ts';
import { CStick } from './CStick.ts';
import { GoalSparks } from './GoalSparks.ts';
import { Message } from './Message.ts';

const PLAY_VOLUME = 0.1;
const MENU_VOLUME = 0.4;
const KEYS = { KeyA: 65, KeyD: 68, ArrowLeft: 37, ArrowRight: 39, Space: 32 };
/** Names of the messages, by kind of power-up. */
const POWER_UP_TEXTS = [
  'enlarge_text_',
  'become_short_text_',
  'super_shot_text_',
  'double_ball_text_',
  'crazy_ball_text_',
];
/** Colours of a ball's trail. */
const PLAIN = 0xffffff;
const FIRE = 0xff9438;
const CRAZY = 0xff66ff;
/** Seconds until the sound of an explosion. By then, the message has reached its place. */
const EXPLOSION = 1.1;

/**
 * A thumb that has been down for this many milliseconds perhaps only holds the phone. It doesn't steer again when
 * another thumb is lifted.
 */
const RESTS = 1500;

interface Press {
  id?: number;
  x: number;
}

interface Finger extends Press {
  /** When the finger came down, in milliseconds. */
  time: number;
}

/** The visible match, with its sounds and controls. Scripts of the page find everything here by its name. */
export class CGame extends BoostedMatch implements GameScreen {
  readonly _oInterface: CInterface;
  readonly _oGoalText: Message;
  readonly _aPowerUpTexts: Message[] = [];
  _oEndPanel: CEndPanel | null = null;
  private readonly layer: Layer;
  private readonly tokens: Layer;
  private readonly lights: HitLights;
  /** Sparks at the goal that each player attacks. */
  private readonly cheers: readonly GoalSparks[];
  /** The fingers of each player that are down. The newest one steers. */
  private readonly fingers: [Finger[], Finger[]] = [[], []];

  constructor() {
    const layer = new Layer();
    super({ settings, choice: visit, random: Math.random, timers: layer.tweens });
    this.layer = layer;
    globals.s_oGame = this;
    setVolume('soundtrack', PLAY_VOLUME);
    addBackground(layer, 'bg_game', 'game_around');
    addGoals(layer);
    this.tokens = new Layer(layer);
    this._oInterface = new CInterface(layer);
    if (this._bAdvancedMode) this._aPowerUpTexts = POWER_UP_TEXTS.map((prefix) => this.assembleSpriteSheetText(prefix));
    this._oGoalText = this.assembleSpriteSheetText('goal_text_');
    this.lights = new HitLights(layer, getSprite('ball_trajectory'));
    this.cheers = [new GoalSparks(layer, 0), new GoalSparks(layer, settings.CANVAS_HEIGHT)];
    this.createPlayers();
    this.bindInput();
    this._oInterface.setOnTop();
    this.openFirstTutorial();
  }

  update(): void {
    this.advance(globals.s_iTimeElaps);
    for (const ball of this._aBall as CBall[]) ball.glow(this.trailColour(ball));
    for (const stick of this._aPlayersStick as CStick[]) stick.noteTick();
  }

  draw(between: number): void {
    for (const ball of this._aBall as CBall[]) ball.draw(between);
    for (const stick of this._aPlayersStick as CStick[]) stick.draw(between);
    (this._oPowerUP as CBonusMalus | null)?.draw(between);
  }

  onMouseOver({ x }: Press): void {
    this._iXGlobalMouse = Math.trunc(x);
  }

  keyDownKeyBoard({ keyCode }: { keyCode: number }): void {
    this.holdKey(keyCode, true);
    if (keyCode === KEYS.KeyA || keyCode === KEYS.KeyD) this._iXGlobalMouse = null;
    if (keyCode === KEYS.Space && this._bBallSpin && !this._bInputUpdate && this._bStartGame) this.onMouseDown();
  }

  keyUpKeyBoard({ keyCode }: { keyCode: number }): void {
    this.holdKey(keyCode, false);
  }

  onTouchDownMobileP1(finger: Press): void {
    this.fingers[0].push({ ...finger, time: performance.now() });
    [this._bUP1, this._bDOWN1] = waysOf(this.fingers[0]);
  }

  onTouchUpMobileP1({ id }: Press): void {
    this.fingers[0] = without(this.fingers[0], id);
    [this._bUP1, this._bDOWN1] = waysOf(this.fingers[0]);
  }

  onTouchDownMobileP2(finger: Press): void {
    this.fingers[1].push({ ...finger, time: performance.now() });
    [this._bUP2, this._bDOWN2] = waysOf(this.fingers[1]);
  }

  onTouchUpMobileP2({ id }: Press): void {
    this.fingers[1] = without(this.fingers[1], id);
    [this._bUP2, this._bDOWN2] = waysOf(this.fingers[1]);
  }

  assembleSpriteSheetText(prefix: string): Message {
    return new Message(this.layer, prefix);
  }

  /** `placement`: 0 for the half of player 1, 1 for the half of player 2, and 2 for the middle. */
  showSpecialText(placement: number, message: Message): void {
    const { Y_MESSAGES_ON_BOARD_UP: up, Y_MESSAGES_ON_BOARD_DOWN: down } = settings;
    const { top, bottom } = seenArea();
    const above = Math.min(settings.Y_OFFBOARD_MESSAGES_UP, top - 150);
    const below = Math.max(settings.Y_OFFBOARD_MESSAGES_DOWN, bottom + 150);
    const isForPlayer1 = placement === settings.PLAYER_1;
    const isForPlayer2 = placement === settings.PLAYER_2;
    const target = isForPlayer1 ? down : isForPlayer2 ? up : settings.CANVAS_HEIGHT / 2;
    // If two players share a phone, player 2 sits at its upper edge.
    const isTurned = isForPlayer2 && visit.s_b2Players && globals.s_bMobile;
    for (const other of [this._oGoalText, ...this._aPowerUpTexts]) if (other !== message) other.makeWay(target);
    message.slide(isForPlayer1 ? below : above, target, isTurned ? Math.PI : 0);
    this.timers.after(EXPLOSION, () => playSound('explosion', 1, false));
  }

  onExit(): void {
    main().trigger('end_session');
    this.unload();
    main().gotoMenu();
    setVolume('soundtrack', MENU_VOLUME);
  }

  /** Starts the same match again. */
  restart(): void {
    this.unload();
    main().gotoGame();
  }

  unload(): void {
    this._bStartGame = false;
    this._oInterface.unload();
    this._oEndPanel?.unload();
    emptyStage();
    if (globals.s_oGame === this) globals.s_oGame = null;
  }

  protected createBall(x: number, y: number, id: string): CBall {
    return new CBall(x, y, getSprite('ball'), id, this.layer);
  }

  protected createStick(plan: StickPlan): CStick {
    return new CStick(plan, this.layer);
  }

  protected createToken(x: number, y: number, kind: number): CBonusMalus {
    return new CBonusMalus(x, y, kind, this.tokens);
  }

  protected override kickedOff(): void {
    this._oInterface.setVisibleButKickOff(false);
    playSound('power_up_bonus', 1, false);
  }

  protected override ballHit(ball: Ball, stick: CStick): void {
    stick.give();
    this.lights.flash(ball.vPos().getX(), stick.getEdges()[0]!.getModel().m_pCenter().getY());
    playSound('ball_kick', 1, false);
  }

  protected override wallHit(body: Body): void {
    const isLeft = body.vPos().getX() < settings.CANVAS_WIDTH / 2;
    this.lights.flash(body.vPos().getX() + (isLeft ? -1 : 1) * body.getRadius(), body.vPos().getY());
    playSound('ball_wall', 1, false);
  }

  protected override goalScored(player: number, points: number, ball: Ball): void {
    this.cheers[player]?.fly(ball.getX());
    const isByComputer = player === settings.PLAYER_2 && !visit.s_b2Players;
    playSound(isByComputer ? 'goal_pc' : 'goal_player', 1, false);
    if (player === settings.PLAYER_1) this._oInterface.goalP1(points);
    else this._oInterface.goalP2(points);
    this.showSpecialText(player, this._oGoalText);
  }

  protected override kickOffAwaited(): void {
    this._oInterface.setVisibleButKickOff(true);
  }

  protected override matchWon(winner: number): void {
    this._oEndPanel = new CEndPanel(getSprite('result_box'), winner);
    this._oEndPanel.show(this._iScore, winner);
  }

  protected override powerUpTaken(kind: number, placement: number): void {
    const isMalus = kind === settings.SHORT_MALUS || kind === settings.CRAZY_BALL;
    playSound(isMalus ? 'power_up_malus' : 'power_up_bonus', 1, false);
    this.showSpecialText(placement, this._aPowerUpTexts[kind]!);
  }

  private trailColour(ball: CBall): number {
    if (this._bCrazyBall) return CRAZY;
    return ball.vCurForce().length() > 0.99 * settings.SUPER_SHOT_POWER ? FIRE : PLAIN;
  }

  private holdKey(keyCode: number, isDown: boolean): void {
    if (keyCode === KEYS.KeyA) this._bUP1 = isDown;
    if (keyCode === KEYS.KeyD) this._bDOWN1 = isDown;
    if (keyCode === KEYS.ArrowLeft) this._bUP2 = isDown;
    if (keyCode === KEYS.ArrowRight) this._bDOWN2 = isDown;
  }

  private bindInput(): void {
    if (globals.s_bMobile) {
      this._oInterface.initMobileButtons();
      return;
    }
    if (!visit.s_b2Players) followPointers(this.layer, (at) => this.onMouseOver(at));
    // The tutorial shows the letter A. French keyboards have this letter where others have Q.
    const plan = Object.entries({ ...KEYS, KeyQ: KEYS.KeyA }).map(([place, keyCode]) => {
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

/** The fingers that can still steer after one is lifted. A thumb that has rested doesn't get control again. */
function without(fingers: readonly Finger[], id?: number): Finger[] {
  const newest = fingers[fingers.length - 1];
  const latest = performance.now() - RESTS;
  return fingers.filter((finger) => finger.id !== id && (finger === newest || finger.time > latest));
}

/** Whether a player's fingers steer to the left, and to the right. */
function waysOf(fingers: readonly Press[]): [left: boolean, right: boolean] {
  const newest = fingers[fingers.length - 1];
  const isRight = newest !== undefined && newest.x > settings.CANVAS_WIDTH / 2;
  return [newest !== undefined && !isRight, isRight];
}

/** The areas behind the goal lines, which only tall phones show. */
function addGoals(parent: Container): void {
  const upper = parent.addChild(createBitmap(getSprite('goal_upper')));
  const lower = parent.addChild(createBitmap(getSprite('goal_lower')));
  for (const goal of [upper, lower]) goal.x = (settings.CANVAS_WIDTH - goal.width) / 2;
  upper.y = -upper.height;
  lower.y = settings.CANVAS_HEIGHT;
}
