import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import type { Ball3D, Contact } from '../../../kits/class-per-file-studio/ball-3d/BallWorld.ts';
import type { Camera3D } from '../../../kits/class-per-file-studio/ball-3d/Camera3D.ts';
import { createOrthoGraphicCamera, resizeCanvas3D } from '../../../kits/class-per-file-studio/ball-3d/create-camera.ts';
import { sortDepth } from '../../../kits/class-per-file-studio/ball-3d/sort-depth.ts';
import { plus, type Vec3 } from '../../../kits/class-per-file-studio/ball-3d/vectors.ts';
import { type GameScreen, getSprite, globals, main, ticker } from '../../../kits/class-per-file-studio/globals.ts';
import { createSwipeArea } from '../../../kits/class-per-file-studio/input/swipe-area.ts';
import { emptyStage, Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { displayShock } from '../../../kits/class-per-file-studio/motion/display-shock.ts';
import { Sparks } from '../../../kits/class-per-file-studio/motion/Sparks.ts';
import { warmUp } from '../../../kits/class-per-file-studio/motion/warm-up.ts';
import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import { playSound, type SoundHandle, setVolume, stopSound } from '../../../kits/class-per-file-studio/sound.ts';
import { saveItem } from '../../../kits/class-per-file-studio/storage.ts';
import { later } from '../assets.ts';
import { bestScoreKey, settings, storedBest, visit } from '../globals.ts';
import type { Crossing } from '../rules/CScenario.ts';
import { type Goal, PenaltySeries } from '../rules/PenaltySeries.ts';
import { readTuning } from '../rules/settings.ts';
import type { TuningRecord } from '../rules/tuning.ts';
import { texts } from '../texts.ts';
import { CBall } from './CBall.ts';
import { CGoal } from './CGoal.ts';
import { CGoalKeeper } from './CGoalKeeper.ts';
import { CHandSwipeAnim } from './CHandSwipeAnim.ts';
import { CInterface } from './CInterface.ts';
import { CPlayer } from './CPlayer.ts';
import { CStartBall } from './CStartBall.ts';
import { SwipeTrail } from './SwipeTrail.ts';

const PLAY_VOLUME = 0.35;
const GOAL_AT = { x: 291, y: 28 };
const GOAL_HEIGHT = 15;
/** Speed at which the ball shakes the net with full strength. */
const HARD = 75;

/** Shows a series of penalties, plays its sounds and receives swipes. Scripts of the page use its members by name. */
export class CGame extends PenaltySeries implements GameScreen {
  /** Milliseconds without a swipe until a hand shows how to swipe. */
  _iTimeHint = settings.MS_TIME_SWIPE_START;
  _oBounceSound: SoundHandle | null = null;
  private readonly layer = new Layer();
  private readonly camera: Camera3D;
  private readonly goal: CGoal;
  private readonly goalKeeper: CGoalKeeper;
  private readonly ball: CBall;
  private readonly startBall: CStartBall;
  private readonly player: CPlayer;
  private readonly trail: SwipeTrail;
  private readonly sparks: Sparks;
  private readonly hand: CHandSwipeAnim;
  private readonly hud: CInterface;

  constructor(record: TuningRecord) {
    super(settings, Math.random);
    readTuning(settings, record);
    globals.s_oGame = this;
    visit.s_oScenario = this.scenario;
    main().trigger('start_session');
    main().trigger('start_level', [this._iLevel]);
    const { layer } = this;
    const { tweens } = layer;
    const { CANVAS_WIDTH_HALF: x, CANVAS_HEIGHT_HALF: y } = settings;
    addBackground(layer, 'bg_game', 'bg_around');
    this.goal = new CGoal(GOAL_AT.x, GOAL_AT.y, layer, tweens);
    this.goalKeeper = new CGoalKeeper(x - 100, y - 225, layer, this.keeper, tweens);
    this.camera = createOrthoGraphicCamera();
    this.ball = new CBall(0, 0, getSprite('ball'), this.scenario.ballBody(), layer);
    this.ball.setVisible(false);
    this.startBall = new CStartBall(x + 55, y + 168, layer, tweens);
    this.player = new CPlayer(layer, this.kicker);
    this.sparks = new Sparks(layer, tweens, { hasLight: false });
    this.trail = new SwipeTrail(layer, tweens);
    layer.addChild(
      createSwipeArea({
        onPressDown: (at) => this.onMouseDown(at),
        onPressMove: (at) => this.onPressMove(at),
        onPressUp: () => this.onPressUp(),
        onPressLost: () => this.onPressLost(),
      }),
    );
    const image = getSprite(globals.s_bMobile ? 'hand_touch' : 'cursor');
    this.hand = new CHandSwipeAnim(
      settings.START_HAND_SWIPE_POS,
      settings.END_HAND_SWIPE_POS,
      image,
      new Layer(),
      tweens,
    );
    this.hand.animAllSwipe();
    warmUp(layer, later.dives);
    resizeCanvas3D();
    setVolume('soundtrack', PLAY_VOLUME);
    playSound('crowd', 1, true);
    this.hud = new CInterface();
    this.seriesBegan();
    this._iGameState = settings.STATE_PLAY;
  }

  update(): void {
    this.advance(globals.s_iTimeElaps);
    if (this._iGameState !== settings.STATE_PLAY) return;
    this.goalKeeper.show();
    this.player.show(this._bKickerRunning);
    this.ballPosition();
    this.ball.rolls();
    this.waitForHint();
    const { ball, goal, goalKeeper } = this;
    sortDepth(goalKeeper, ball);
    if (ball.getPhysics().position.z > settings.GOAL_SPRITE_SWAP_Z) sortDepth(ball, goal);
  }

  draw(between: number): void {
    this.ball.draw(between);
  }

  override onMouseDown(at: Spot): void {
    super.onMouseDown(at);
    this.trail.begin(at);
    if (this._bKicked) return;
    this._iTimeHint = settings.MS_TIME_SWIPE_START;
    this.hand.removeTweens();
  }

  override onPressMove(at: Spot): void {
    super.onPressMove(at);
    this.trail.lead(at);
  }

  override onPressUp(): void {
    this.trail.end();
    super.onPressUp();
  }

  /** Until the pictures of the dives have loaded, the keeper stays in the middle and saves only kicks to the middle. */
  override goalProbability(): boolean {
    const isDrawn = super.goalProbability();
    const { _iArea: area, goalKeeper } = this;
    return area < 0 || goalKeeper.canDive ? isDrawn : area % 5 !== 2;
  }

  /** Called by the pause panel. It stops everything, even tweens and sprites. */
  pause(flag: boolean): void {
    this.hold(flag);
    ticker().paused = flag;
  }

  /** Called by the panel that asks whether to leave. It pauses only the series. */
  setStartGame(flag: boolean): void {
    this.hold(!flag);
  }

  restartLevel(): void {
    this.restartGame();
    main().trigger('restart_level', [this._iLevel]);
  }

  onExit(): void {
    this.unload();
    main().trigger('show_interlevel_ad');
    main().trigger('end_session');
    setVolume('soundtrack', 1);
    main().gotoMenu();
  }

  _onEnd(): void {
    this.onExit();
  }

  unload(): void {
    stopSound('crowd');
    this.hud.unload();
    emptyStage();
    ticker().paused = false;
    if (globals.s_oGame === this) globals.s_oGame = null;
    this.scenario.destroyWorld();
    if (visit.s_oScenario === this.scenario) visit.s_oScenario = null;
  }

  convert3dPosTo2dScreen(point: Vec3, camera = this.camera): Vec3 {
    return camera.project(point);
  }

  /** Puts the ball back on the penalty spot. */
  override resetBallPosition(): void {
    super.resetBallPosition();
    this.ball.jump();
    this.ball.setVisible(false);
    this.ball.fadeAnimation(1, 500);
    this.startBall.setVisible(true);
    this.startBall.setAlpha(0);
    this.startBall.fadeAnim(1, 500);
  }

  ballPosition(): void {
    const { ball } = this;
    const body = ball.getPhysics();
    const { x, y, z } = this.convert3dPosTo2dScreen(body.position);
    const start = ball.getStartScale();
    const scale = z * (settings.BALL_SCALE_FACTOR - start) + start;
    ball.setPosition(x, y);
    ball.scale(scale);
    this.refreshShadowCast(ball, body, scale);
    // Hide a ball that is behind the camera. It can fly there after a save.
    ball.setVisible(this._bKicked && z < 1);
  }

  /** The shadow stays below the ball, and gets paler as the ball rises. */
  refreshShadowCast(ball: CBall, { position }: Ball3D, scale: number): void {
    const { GROUND_Z, BALL_RADIUS, SHADOWN_FACTOR } = settings;
    const height = Math.max(0, position.z - BALL_RADIUS - GROUND_Z);
    const near = Math.max(0, 1 - (height / GOAL_HEIGHT) * SHADOWN_FACTOR);
    const { x, y } = this.convert3dPosTo2dScreen({ ...position, z: GROUND_Z });
    ball.scaleShadow(near * scale);
    ball.setAlphaByHeight(near);
    ball.setPositionShadow(x, y);
  }

  protected override netHit({ point, speed }: Contact): void {
    const strength = Math.min(1, speed / HARD);
    this.goal.shake(this.convert3dPosTo2dScreen(plus(point, settings.BACK_WALL_GOAL_POSITION)), strength);
    playSound('net', strength, false);
  }

  protected override runUpBegan(): void {
    playSound('swipe', 1, false);
    // Remove the help text, because it would cover the first kick.
    this.hud.unloadHelpText();
    this.player.show(true);
  }

  protected override ballKicked(meets: Crossing | undefined): void {
    this.ball.jump();
    this.startBall.setVisible(false);
    if (meets) this.goalKeeper.reachFor(this.convert3dPosTo2dScreen(meets.at), meets.time / 1000);
    playSound('kick', 1, false);
    this.goalAnimation(this._oImpulse.y);
    this.hud.unloadHelpText();
  }

  protected override keeperLanded(): void {
    this.goalKeeper.fadeAnimation(0);
  }

  protected override goalScored({ praise, points, multiplier }: Goal): void {
    const strobes = praise >= settings.TEXT_SIZE.length - 1;
    this.hud.createAnimText(texts.TEXT_CONGRATULATION[praise]!, settings.TEXT_SIZE[praise]!, strobes);
    this.hud.refreshTextScoreBoard(this._fScore, multiplier.toFixed(1), points, true);
    this.sparks.fly(this.convert3dPosTo2dScreen(this.scenario.ballBody().position), true);
    playSound('goal', 1, false);
  }

  protected override ballSaved(): void {
    this.hud.createAnimText(texts.TEXT_SAVED, 80);
    this.sparks.fly(this.convert3dPosTo2dScreen(this.scenario.ballBody().position), false);
    playSound('gloves', 1, false);
    playSound('ball_saved', 1, false);
  }

  protected override ballMissed(textSize: number): void {
    this.hud.createAnimText(texts.TEXT_BALL_OUT, textSize);
    playSound('ball_saved', 1, false);
  }

  protected override poleHit(): void {
    playSound('pole', 0.4, false);
  }

  protected override grassHit(): void {
    if (this._oBounceSound) return;
    this._oBounceSound = playSound('drop_bounce_grass', 0.3, false);
    this._oBounceSound?.on('complete', () => {
      this._oBounceSound = null;
    });
  }

  protected override ballFades(): void {
    this.ball.fadeAnimation(0, 300, 10);
  }

  protected override turnTaken(): void {
    this.hud.refreshLaunchBoard(this._iTurn, settings.NUM_OF_PENALTY);
  }

  protected override sceneReset(): void {
    this.goalKeeper.comeBack();
    this._iTimeHint = settings.MS_TIME_SWIPE_START;
  }

  protected override seriesBegan(): void {
    this.hud.refreshTextScoreBoard(0, '', 0, false);
    this.turnTaken();
  }

  protected override seriesEnded(score: number): void {
    // Close the pause panel, which may have opened just before the end.
    this.hud.unloadPause();
    ticker().paused = false;
    // Another window may have stored a better score during this series.
    visit.s_iBestScore = Math.max(visit.s_iBestScore, storedBest());
    const isBest = score > visit.s_iBestScore;
    if (isBest) {
      visit.s_iBestScore = score;
      saveItem(bestScoreKey(), score);
    }
    this.hud.createWinPanel(score, isBest);
    main().trigger('end_level', [this._iLevel]);
  }

  private onPressLost(): void {
    this._oStartPoint = undefined;
    this.trail.end();
  }

  private waitForHint(): void {
    if (this.hand.isAnimate() || this._bKicked || this._bKickerRunning) return;
    this._iTimeHint -= globals.s_iTimeElaps;
    if (this._iTimeHint > 0) return;
    this._iTimeHint = settings.MS_TIME_SWIPE_START;
    this.hand.animAllSwipe();
  }

  /** Shakes the picture. A harder kick shakes it more. */
  private goalAnimation(force: number): void {
    const { FORCE_BALL_DISPLAY_SHOCK: tiers, INTENSITY_DISPLAY_SHOCK: shocks } = settings;
    const last = tiers.length - 1;
    const tier = tiers.findIndex(({ min, max }, i) => min < force && (force < max || i === last));
    const shock = shocks[tier];
    if (shock) displayShock(this.layer, this.layer.tweens, shock.time / 1000, shock.x, shock.y);
  }
}
