import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import { type GameScreen, globals, main } from '../../../kits/class-per-file-studio/globals.ts';
import { createSwipeArea } from '../../../kits/class-per-file-studio/input/swipe-area.ts';
import { emptyStage, fadeFromBlack, Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { CTweenController } from '../../../kits/class-per-file-studio/motion/CTweenController.ts';
import { Sparks } from '../../../kits/class-per-file-studio/motion/Sparks.ts';
import { playSound, setVolume, soundPlaying, stopSound } from '../../../kits/class-per-file-studio/sound.ts';
import { getItem, saveItem } from '../../../kits/class-per-file-studio/storage.ts';
import { PulsingText } from '../../../kits/class-per-file-studio/texts/PulsingText.ts';
import { RisingPoints } from '../../../kits/class-per-file-studio/texts/RisingPoints.ts';
import { wholeNumber } from '../../../platform/storage.ts';
import { BEST_SCORE_KEY, settings, TOTAL_SCORE_KEY, visit } from '../globals.ts';
import type { Flight } from '../rules/Flight.ts';
import { firstStart, Match, type MatchEvents } from '../rules/Match.ts';
import type { Swipe } from '../rules/Swipe.ts';
import { readTuning } from '../rules/settings.ts';
import type { Spot } from '../rules/throw.ts';
import type { TuningRecord } from '../rules/tuning.ts';
import { texts } from '../texts.ts';
import { Aiming } from './Aiming.ts';
import { CBall } from './CBall.ts';
import { CBoard } from './CBoard.ts';
import { CBonus } from './CBonus.ts';
import { CEndPanel } from './CEndPanel.ts';
import { CHelpPanel } from './CHelpPanel.ts';
import { CInterface } from './CInterface.ts';
import { Hoop } from './Hoop.ts';
import { lettering, pointLettering } from './lettering.ts';

const GAME_VOLUME = 0.5;
const MUSIC_REST = 2000;
/** Heights of the messages: near the red border of the floor, so that rising points don't cover them. */
const BONUS_Y = 892;
const NEW_BEST_Y = 948;

/** Reads a stored score. It can be higher than the score in this window if the game is also open in another one. */
const stored = (key: string): number => wholeNumber(getItem(key), 0);

/**
 * The game screen. It shows the events that the rules report, and plays their sounds. Scripts of the page can read the
 * state of the match from it.
 */
export class CGame implements GameScreen, MatchEvents {
  private readonly layer = new Layer();
  private readonly _oBoard: CBoard;
  private readonly _oHoop: Hoop;
  private readonly _oBall: CBall;
  private readonly _oInterface: CInterface;
  private readonly scoreBonus: PulsingText;
  private readonly newBest: PulsingText;
  private readonly sparks: Sparks;
  /** Sparks for a star and a new best score. They can start while the sparks of the rim are still flying. */
  private readonly praise: Sparks;
  private readonly points: RisingPoints;
  private readonly match: Match;
  private readonly aiming: Aiming;
  private star: CBonus | undefined;
  private music: ReturnType<typeof setTimeout> | undefined;

  constructor(record: TuningRecord) {
    readTuning(settings, record);
    visit.s_iBestScore = Math.max(visit.s_iBestScore, stored(BEST_SCORE_KEY));
    globals.s_oGame = this;
    globals.s_oTweenController = new CTweenController();
    const { layer } = this;
    const { tweens } = layer;
    setVolume('soundtrack', GAME_VOLUME);
    addBackground(layer, 'bg_game', 'bg_around');

    this._oBoard = new CBoard(settings, layer, tweens);
    this._oHoop = new Hoop(layer, this._oBoard, settings);
    const bonusText = `x${settings.BONUS_MULTIPLIER} ${texts.TEXT_BONUS}!`;
    const { CANVAS_WIDTH_HALF: middle } = settings;
    this.scoreBonus = new PulsingText(layer, bonusText, middle, BONUS_Y, lettering(46), tweens);
    this.praise = new Sparks(layer, tweens, { hasLight: false });
    this.newBest = new PulsingText(layer, texts.TEXT_NEWBESTSCORE, middle, NEW_BEST_Y, lettering(46), tweens);
    this._oBall = new CBall(settings, firstStart(settings), layer, tweens);
    layer.addChild(this._oHoop.front);
    this.match = new Match({
      settings,
      scores: visit,
      ball: this._oBall,
      board: this._oBoard,
      random: Math.random,
      createStar: (x, y) => this.createStar(x, y),
      events: this,
    });
    this.aiming = new Aiming(layer, this.match, this._oBall, this._oBoard, settings, tweens);
    layer.addChild(createSwipeArea(this));

    this._oInterface = new CInterface(layer);
    this._oInterface.initInterfacesText();
    this._oInterface.updatePlayerLives();
    this.sparks = new Sparks(layer, tweens);
    this.points = new RisingPoints(layer, pointLettering(40), tweens);
    if (visit.s_bFirstTimePlaying) new CHelpPanel();
    else {
      this._onExitHelp();
      fadeFromBlack(layer, 0.35);
    }
  }

  // `page-names.ts` publishes members of these two objects on the game screen.
  get flight(): Flight {
    return this.match.flight;
  }

  get swipe(): Swipe {
    return this.match.swipe;
  }

  update(): void {
    this._oHoop.updateBoardHoopPosition();
    this.match.update(globals.s_iTimeElaps);
    this._oBall.noteTick();
  }

  draw(between: number): void {
    this._oBoard.draw(between);
    this._oHoop.draw();
    this._oBall.draw(between);
    this.star?.draw(between);
    this.aiming.draw();
  }

  getBallStartPosition(): Spot {
    return this.match._oBallStartPosition;
  }

  getLives(): number {
    return this.match.getLives();
  }

  setStartGame(flag: boolean): void {
    this.match._bStartGame = flag;
  }

  _onExitHelp(): void {
    this.match.start();
    visit.s_bFirstTimePlaying = false;
  }

  onPressDown(at: Spot): void {
    this.match.press(at);
  }

  onPressMove(at: Spot): void {
    this.match.drag(at);
  }

  onPressUp(): void {
    // A swipe can be shorter than a frame. This call shows its line anyway.
    this.aiming.draw();
    this.match.release();
  }

  onPressLost(): void {
    this.match.cancelSwipe();
  }

  /** Ends the game, even if lives are left. Scripts of the page can call this. */
  gameOver(): void {
    this.match.gameOver();
  }

  onExit(): void {
    this.unload();
    this.playMusic(1);
    main().gotoMenu();
    main().trigger('end_session');
    main().trigger('show_interlevel_ad');
  }

  restart(): void {
    main().trigger('restart_level');
    this.takeDown();
    this.playMusic(GAME_VOLUME);
    main().gotoGame();
  }

  /** Removes everything from the stage, including panels that are open over the game. */
  unload(): void {
    visit.s_oEndPanel?.remove();
    this.takeDown();
    emptyStage();
  }

  private takeDown(): void {
    clearTimeout(this.music);
    this._oInterface.unload();
    this.layer.remove();
    if (globals.s_oGame === this) globals.s_oGame = null;
  }

  ballThrown(): void {
    playSound('swish', 1, false);
  }

  ballRisen(): void {
    this._oHoop.setNetInFront();
  }

  ringTouched(): void {
    if (soundPlaying('boing') === false) playSound('boing', 1, false);
    this._oHoop.tremble();
    this._oBoard.shake();
  }

  netTouched(): void {
    this._oHoop.moveHoop();
  }

  basketScored(isPerfect: boolean): void {
    this._oHoop.moveHoop();
    const rim = { x: this._oBoard.getX(), y: this._oBoard.getBoardSideLeftPosition().getY() };
    this.sparks.fly(rim, isPerfect);
    playSound('score', 1, false);
  }

  pointsAdded(points: number, isStar: boolean): void {
    const y = this._oBoard.getY() - (isStar ? 100 : 0);
    this.points.show(points, this._oBoard.getX(), y);
    this._oInterface.refreshScoreText(this.match.getScore());
  }

  newBestScore(isFirstOfGame: boolean): void {
    if (visit.s_iBestScore > stored(BEST_SCORE_KEY)) saveItem(BEST_SCORE_KEY, visit.s_iBestScore);
    this._oInterface.refreshBestScoreText();
    if (!isFirstOfGame) return;
    this.newBest.show(0.5);
    this.layer.tweens.after(0.4, () => {
      this.praise.fly({ x: settings.CANVAS_WIDTH_HALF, y: NEW_BEST_Y }, true);
    });
    this.newBest.fade(2.5, 1);
    if (soundPlaying('newbestscore') === false) playSound('newbestscore', 1, false);
  }

  starCollected(): void {
    playSound('bonus_taken', 1, false);
    if (this.star) this.praise.fly({ x: this.star.getX(), y: this.star.getY() }, true);
    this.star = undefined;
  }

  scoreBonusShown(): void {
    playSound('bonus', 1, false);
    this.scoreBonus.show(0.25);
  }

  scoreBonusHidden(): void {
    this.scoreBonus.hide();
  }

  turnStarted(): void {
    this._oHoop.resetNetZIndex();
  }

  lifeLost(): void {
    playSound('malus', 1, false);
    this._oInterface.removeLife();
  }

  gameEnded(score: number): void {
    visit.s_iTotalScore = Math.max(visit.s_iTotalScore, stored(TOTAL_SCORE_KEY) + score);
    saveItem(TOTAL_SCORE_KEY, visit.s_iTotalScore);
    playSound('game_over', 1, false);
    stopSound('soundtrack');
    this.music = setTimeout(() => this.playMusic(GAME_VOLUME), MUSIC_REST);
    new CEndPanel(score, this.match._bNewBestScore);
    main().trigger('share_event', [visit.s_iTotalScore]);
    main().trigger('save_score', [visit.s_iTotalScore]);
  }

  /** Sets the volume of the soundtrack. After a game over it also starts the soundtrack again. */
  private playMusic(volume: number): void {
    if (soundPlaying('soundtrack')) setVolume('soundtrack', volume);
    else globals.s_oSoundtrack = playSound('soundtrack', volume, true);
  }

  private createStar(x: number, y: number): CBonus {
    const index = this.layer.getChildIndex(this._oBall.getContainer());
    this.star = new CBonus(x, y, this.layer, index, this.layer.tweens);
    return this.star;
  }
}
