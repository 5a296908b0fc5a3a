import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import type { Ball3D } from '../../../kits/class-per-file-studio/ball-3d/BallWorld.ts';
import type { Camera3D } from '../../../kits/class-per-file-studio/ball-3d/Camera3D.ts';
import { createOrthoGraphicCamera, resizeCanvas3D } from '../../../kits/class-per-file-studio/ball-3d/create-camera.ts';
import { type DepthObject, sortDepth } from '../../../kits/class-per-file-studio/ball-3d/sort-depth.ts';
import { type Vec3, vec } from '../../../kits/class-per-file-studio/ball-3d/vectors.ts';
import { type GameScreen, getSprite, globals, main, ticker } from '../../../kits/class-per-file-studio/globals.ts';
import { emptyStage, Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { displayShock } from '../../../kits/class-per-file-studio/motion/display-shock.ts';
import { HitLights } from '../../../kits/class-per-file-studio/motion/HitLights.ts';
import { Sparks } from '../../../kits/class-per-file-studio/motion/Sparks.ts';
import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import { seenArea } from '../../../kits/class-per-file-studio/sizing.ts';
import { playSound, setVolume } from '../../../kits/class-per-file-studio/sound.ts';
import { getItem, saveItem } from '../../../kits/class-per-file-studio/storage.ts';
import { progress, settings, visit } from '../globals.ts';
import { Match } from '../rules/Match.ts';
import { keepStored, LEVEL_KEY, SCORES_KEY } from '../rules/progress.ts';
import { readTuning, velocityBall } from '../rules/settings.ts';
import type { TuningRecord } from '../rules/tuning.ts';
import { texts } from '../texts.ts';
import { CBall } from './CBall.ts';
import { CGloves, type GlovesState } from './CGloves.ts';
import { CGoal } from './CGoal.ts';
import { CInterface } from './CInterface.ts';
import { COpponent } from './COpponent.ts';
import { createSteering } from './steering.ts';

const PLAY_VOLUME = 0.35;
/** Distance of the gloves from the keeper's eye, in units of the physics world. */
const REACH = 34;
/** Canvas x of the gloves when they are at the right post. */
const POST_X = 1180;

/** Shows a match, plays its sounds and moves the gloves. Scripts of the page use its members by name. */
export class CGame extends Match implements GameScreen {
  private readonly picture = new Layer();
  private readonly _oCamera: Camera3D;
  private readonly _oOpponent: COpponent;
  private readonly _oBall: CBall;
  private readonly _oGloves: CGloves;
  private readonly _oGoal: CGoal;
  private readonly _oInterface: CInterface;
  private readonly lights: HitLights;
  private readonly sparks: Sparks;
  /** Whether the pointer moves the gloves. */
  private steers = false;

  constructor(oData: Partial<TuningRecord>, iLevel = 0) {
    readTuning(settings, oData);
    super({ settings, texts, progress, level: iLevel, random: Math.random });
    if (globals.s_bMobile) this.velocityBall();
    globals.s_oGame = this;
    visit.s_oScenario = this._oScenario;
    setVolume('soundtrack', PLAY_VOLUME);
    resizeCanvas3D();
    this._oCamera = createOrthoGraphicCamera();

    const { picture, _oScenario: world } = this;
    addBackground(picture, 'bg_game', 'game_around');
    this._oOpponent = new COpponent(600, 480, getSprite('opponent'), picture);
    this._oBall = new CBall(0, 0, getSprite('ball'), world.ballBody(), picture);
    const { CANVAS_WIDTH_HALF, CANVAS_HEIGHT_HALF } = settings;
    const hand = world.getHandKeeperBody();
    this._oGloves = new CGloves(CANVAS_WIDTH_HALF, CANVAS_HEIGHT_HALF, getSprite('gloves'), hand, picture);
    this._oGoal = new CGoal(0, 0, getSprite('goal'), world.getGoalBody(), picture);
    this.lights = new HitLights(picture, getSprite('hit'));
    this.sparks = new Sparks(picture, picture.tweens, { hasLight: false });
    this.ballPosition();
    createSteering(picture, (at) => this.onHandKeeper(at));

    this._oInterface = new CInterface();
    this._oInterface.refreshMatchNum(iLevel + 1);
    this.showCounts();
    this.pause(true);
    this._oInterface.createHelpPanel();
  }

  /** Makes the shots slower for players who steer with a finger. */
  velocityBall(): void {
    velocityBall(settings);
  }

  override update(): void {
    super.update();
    if (this._iGameState !== settings.STATE_PLAY) return;
    if (this._bPerfectSaved) this.ballInHand();
    else this.ballPosition();
    this.rotateGuantes();
    this.swapChildrenIndex();
  }

  draw(between: number): void {
    this._oBall.draw(between);
  }

  /** Called when the help panel closes. It starts the match. */
  onExitHelp(): void {
    this.pause(false);
    this.startOpponentShot();
    this._oInterface.onExitFromHelp();
  }

  override pause(isPaused: boolean): void {
    super.pause(isPaused);
    ticker().paused = isPaused;
  }

  /** Pauses or resumes only the match, because the question in front of it must still move. */
  setStartGame(isPlaying: boolean): void {
    super.pause(!isPlaying);
  }

  onHandKeeper({ x, y }: Spot): void {
    if (!this.steers) return;
    const { s_fInverseScaling: unit, s_bMobile } = globals;
    const finger = { x: x / unit, y: y / unit };
    if (s_bMobile) finger.x += this.besideFinger();
    const to = this.convert2dScreenPosTo3d(finger);
    const { x: side, zMin, zMax } = settings.LIMIT_HAND_RANGE_POS;
    const hand = this._oScenario.getHandKeeperBody();
    hand.position = vec(Math.max(-side, Math.min(side, to.x)), hand.position.y, Math.max(zMin, Math.min(zMax, to.z)));
    const seen = this.convert3dPosTo2dScreen(hand.position);
    this._oGloves.setPosition(seen.x, seen.y);
    this.rotateGuantes();
    if (this._bPerfectSaved) this.ballInHand();
  }

  /** Converts a position in the physics world to canvas coordinates. The result's z is the depth. */
  convert3dPosTo2dScreen(pos: Vec3, oCamera = this._oCamera): Vec3 {
    return oCamera.project(pos);
  }

  /** Converts a position in page pixels to the place of the gloves in the physics world. */
  convert2dScreenPosTo3d({ x, y }: Spot): Vec3 {
    const { s_fInverseScaling: unit } = globals;
    const way = this._oCamera.unproject({ x: x * unit, y: y * unit });
    return vec(REACH * way.x, way.y, REACH * way.z);
  }

  ballPosition(): void {
    const { _oBall: ball } = this;
    const body = ball.getPhysics();
    const seen = this.convert3dPosTo2dScreen(body.position);
    const scale = ball.getStartScale() - seen.z;
    // Hide a ball that is this close to the camera, because it would fill the screen.
    ball.setVisible(body.position.y > settings.NEAR / 2);
    ball.scale(scale);
    ball.setPosition(seen.x, seen.y);
    this.shadowBall(body, scale);
    ball.rolls();
  }

  /** Moves a caught ball at the same time as the gloves, not one tick later. */
  ballInHand(): void {
    this.holdBall();
    this._oBall.jump();
    this.ballPosition();
  }

  shadowBall({ position }: Ball3D, fScaleDistance: number): void {
    const { z: field } = this._oScenario.getFieldBody().position;
    const seen = this.convert3dPosTo2dScreen({ ...position, z: field });
    this._oBall.setPositionShadow(seen.x, seen.y);
    this._oBall.scaleShadow(fScaleDistance / (position.z - field));
    this._oBall.setAlphaByHeight((-position.z - field * 0.1) * 0.1);
  }

  rotateGuantes(): void {
    const { CANVAS_WIDTH_HALF, HAND_KEEPER_ANGLE_RATE } = settings;
    this._oGloves.setRotation((this._oGloves.getX() - CANVAS_WIDTH_HALF) * HAND_KEEPER_ANGLE_RATE);
  }

  sortDepth(oObj1: DepthObject, oObj2: DepthObject): void {
    sortDepth(oObj1, oObj2);
  }

  swapChildrenIndex(): void {
    const { _oBall: ball, _oGloves: gloves, _oGoal: goal } = this;
    this.sortDepth(ball, gloves);
    this.sortDepth(ball, goal);
    this.sortDepth(gloves, goal);
  }

  /** `fForce`: the square of the ball's horizontal speed. */
  goalAnimation(fForce: number): void {
    if (fForce <= 500) return;
    const { INTENSITY_DISPLAY_SHOCK: rows } = settings;
    const { time, x, y } = rows[Math.min(rows.length - 1, Math.floor(fForce / 1000))]!;
    this.displayShock(time, x, y);
  }

  /** The shake has six steps of `iTime` milliseconds. */
  displayShock(iTime: number, iXIntensity: number, iYIntensity: number): void {
    displayShock(this.picture, this.picture.tweens, iTime / 1000, iXIntensity, iYIntensity);
  }

  override keeperSave(oContactPoint: Vec3): void {
    const isNew = !this._bGoal && !this._bKeeperSave;
    super.keeperSave(oContactPoint);
    if (!isNew) return;
    // Make the gloves opaque. Before a save they are half transparent, so that the player sees the ball through them.
    this._oGloves.setClear(false);
    this._oGloves.give();
    const hit = this.convert3dPosTo2dScreen(this._oScenario.ballBody().position);
    this.lights.flash(hit.x, hit.y);
    this.sparks.fly(hit, this._bPerfectSaved);
  }

  override matchResult(): void {
    // If the pause panel is just opening, the result replaces it.
    this._oInterface.unloadPause();
    ticker().paused = false;
    super.matchResult();
  }

  onExit(): void {
    this.unload();
    main().trigger('show_interlevel_ad');
    main().trigger('end_session');
    setVolume('soundtrack', 1);
    main().gotoMenu();
  }

  /** Called after the last match. */
  _onEnd(): void {
    this.onExit();
  }

  unload(): void {
    this._oInterface.unload();
    this._oScenario.destroyWorld();
    emptyStage();
    ticker().paused = false;
    visit.s_oScenario = null;
    if (globals.s_oGame === this) globals.s_oGame = null;
  }

  hear(sound: string, volume: number): void {
    playSound(sound, volume, false);
  }

  protected hud(): CInterface {
    return this._oInterface;
  }

  protected runUp(): void {
    this._oOpponent.changeState('shot');
    this._oOpponent.fadeAnimation(1);
    this._oOpponent.onFinishAnimation();
    this._oGloves.setClear(true);
  }

  protected setMoving(isMoving: boolean): void {
    this.steers = isMoving;
    if (isMoving) this._oOpponent.playAnimation();
    else this._oOpponent.stopAnimation();
  }

  protected setGloves(state: GlovesState): void {
    this._oGloves.changeState(state);
  }

  protected fadeBall(alpha: number, time: number, wait: number): void {
    this._oBall.fadeAnimation(alpha, time, wait);
  }

  protected ballPut(): void {
    this._oBall.jump();
  }

  protected progressMade(): void {
    keepStored(progress, getItem(LEVEL_KEY), getItem(SCORES_KEY));
    saveItem(LEVEL_KEY, progress.s_iLastLevel);
    saveItem(SCORES_KEY, JSON.stringify(progress.s_aScores));
  }

  protected tell(event: string, values?: readonly unknown[]): void {
    main().trigger(event, values);
  }

  /**
   * Page pixels from the finger to the gloves. Less in a narrow window, so that the gloves can reach the right post.
   */
  private besideFinger(): number {
    const room = (seenArea().right - POST_X) / globals.s_fInverseScaling;
    return Math.max(settings.MOBILE_OFFSET_GLOVES_X, -Math.max(0, room));
  }
}
