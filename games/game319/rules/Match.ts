import { type Vec3, vec } from '../../../kits/class-per-file-studio/ball-3d/vectors.ts';
import type { Random } from '../../../platform/random.ts';
import { Tweens } from '../../../platform/tweens.ts';
import { CScenario, type ShotListener } from './CScenario.ts';
import type { Progress } from './progress.ts';
import type { Settings } from './settings.ts';

/** Seconds from a save to the words of praise, so that the player sees the save first. */
const PRAISE_AFTER = 0.3;
/** Seconds after the kick until a shot that is neither a goal nor a save is repeated. */
const UNDECIDED = 3;
/** Seconds after the kick until the ball of a missed shot begins to fade out. */
const FADE_MISSED = 2.6;
/** Milliseconds that the ball takes to fade out. */
const FADE = 300;

export interface ScoreRecord {
  /** Score before this match. */
  score: number;
  ball_saved: number;
  ball_saved_perfect: number;
  /** Points for the striker's goals: zero or less. */
  opponent_goal: number;
  new_score: number;
}

/** The parts of the head-up display that the rules update. */
export interface Hud {
  refreshBallSaved(saved: number, target: number): void;
  refreshLaunch(launch: number, most: number): void;
  refreshMatchNum(match: number): void;
  createAnimText(text: string, size: number, strobes: boolean): void;
  createWinPanel(saved: number, perfect: number, target: number, score: ScoreRecord, isLast: boolean): void;
  createLosePanel(saved: number, target: number): void;
}

interface MatchParts {
  settings: Settings;
  texts: { TEXT_GOAL: string; TEXT_CONGRATULATION: readonly string[] };
  progress: Progress;
  level: number;
  random: Random;
}

/**
 * A match: the shots of a striker and their results. Scripts of the page use its members by name. A subclass adds
 * pictures and sounds.
 */
export abstract class Match implements ShotListener {
  /** Number of the match, counted from 0. */
  _iLevel: number;
  /** Score of all matches before this one. A win adds the points of this match. */
  _iScore: number;
  _iLevelScore = 0;
  _iBallSaved = 0;
  _iPerfectBallSaved = 0;
  _iGoalOpponent = 0;
  _iLaunch = 0;
  /** Saves since the last goal. The count stops when the praise is at its strongest. */
  _iCombo = 0;
  /** Seconds until the shot is counted, after a goal or a save. */
  _fTimeReset = 0;
  _bGoal = false;
  _bKeeperSave = false;
  /** Whether the gloves hold the ball. */
  _bPerfectSaved = false;
  _bLaunched = false;
  /** Whether the ball is fading out. */
  _bFieldCollide = false;
  _iGameState: number;
  readonly _oScenario: CScenario;

  protected readonly settings: Settings;
  protected readonly progress: Progress;
  /** Timers that stop while the match is paused. */
  private readonly timers = new Tweens();
  private readonly texts: MatchParts['texts'];
  private readonly random: Random;
  private stateBefore: number;
  private sinceKick = 0;

  constructor({ settings, texts, progress, level, random }: MatchParts) {
    this.settings = settings;
    this.texts = texts;
    this.progress = progress;
    this.random = random;
    this._iLevel = level;
    this._iScore = progress.s_aScores.slice(0, level).reduce((sum, score) => sum + score, 0);
    this._iGameState = this.stateBefore = settings.STATE_INIT;
    this._oScenario = new CScenario(settings, this);
  }

  abstract hear(sound: string, volume: number): void;
  abstract goalAnimation(force: number): void;
  protected abstract hud(): Hud;
  /** Starts the striker's run-up. At its end, the kick calls `addImpulseToBall`. */
  protected abstract runUp(): void;
  /** Starts or stops the striker and the gloves. */
  protected abstract setMoving(isMoving: boolean): void;
  protected abstract setGloves(state: 'normal' | 'perfect'): void;
  /** Times in milliseconds. */
  protected abstract fadeBall(alpha: number, time: number, wait: number): void;
  protected abstract ballPut(): void;
  protected abstract progressMade(): void;
  protected abstract tell(event: string, values?: readonly unknown[]): void;

  getLevel(): number {
    return this._iLevel;
  }

  /** Pauses or resumes the match. A match that has ended stays ended after a pause. */
  pause(isPaused: boolean): void {
    const { STATE_PAUSE, STATE_PLAY, STATE_FINISH } = this.settings;
    if (isPaused) {
      if (this._iGameState !== STATE_PAUSE) this.stateBefore = this._iGameState;
      this._iGameState = STATE_PAUSE;
    } else if (this._iGameState === STATE_PAUSE)
      this._iGameState = this.stateBefore === STATE_FINISH ? STATE_FINISH : STATE_PLAY;
    this.setMoving(this._iGameState === STATE_PLAY);
  }

  update(): void {
    const { STATE_PLAY, FPS_TIME, PHYSICS_ACCURACY } = this.settings;
    if (this._iGameState !== STATE_PLAY) return;
    this.timers.advance(FPS_TIME);
    for (let i = 0; i < PHYSICS_ACCURACY; i++) this._oScenario.update();
    if (this._bPerfectSaved) this.holdBall();
    if (this._bKeeperSave || this._bGoal) this.timeReset();
    else if (this._bLaunched) this.watchMissed();
  }

  startOpponentShot(): void {
    this.runUp();
  }

  addImpulseToBall(): void {
    if (this._bLaunched || this._iGameState !== this.settings.STATE_PLAY) return;
    const { BALL_FORCE_X, BALL_FORCE_Y, BALL_FORCE_Z } = this.settings;
    const level = this._iLevel;
    const side = BALL_FORCE_X[level]!;
    const { min, max } = BALL_FORCE_Z[level]!;
    const x = this.random() * 2 * side - side;
    const z = this.random() * (max - min) + min;
    const ball = this._oScenario.ballBody();
    this._oScenario.addImpulse(ball, vec(x, -BALL_FORCE_Y[level]!, z));
    this._oScenario.setElementAngularVelocity(ball, vec());
    this._bLaunched = true;
    this.sinceKick = 0;
  }

  keeperSave(point: Vec3): void {
    if (this._bGoal || this._bKeeperSave) return;
    const { settings } = this;
    const { x, z } = settings.BALL_SAVED_POINT;
    this._bPerfectSaved = Math.abs(point.x) < x && Math.abs(point.z) < z;
    if (this._bPerfectSaved) {
      this._oScenario.ballBody().mass = 0;
      this._fTimeReset = settings.TIME_RESET_AFTER_PERFECT_KEEPER_SAVED;
      this._iPerfectBallSaved++;
      this.setGloves('perfect');
      this.timers.after(settings.TIME_BALL_IN_HAND / 1000, () => this.letGo());
    } else this._fTimeReset = settings.TIME_RESET_AFTER_KEEPER_SAVED;
    this.timers.after(PRAISE_AFTER, () => this._bGoal || this.textSave());
    this._bKeeperSave = true;
    // Show the ball again, because it may already be fading out if it seemed to miss the goal.
    this.fadeBall(1, 100, 0);
    this.hear('kick', 0.65);
    this.hear('keep_ball', 1);
  }

  /** Registers a goal, even after a save of the same shot. */
  goal(): void {
    if (this._bGoal) return;
    this._bGoal = true;
    this._fTimeReset = this.settings.TIME_RESET_AFTER_GOAL;
    this._iCombo = 0;
    this.hud().createAnimText(this.texts.TEXT_GOAL, this.settings.TEXT_SIZE[0]!, false);
    this.hear('goal', 1);
  }

  ballFadeForReset(): void {
    if ((!this._bKeeperSave && !this._bGoal) || this._bFieldCollide) return;
    this._bFieldCollide = true;
    this.fadeBall(0, FADE, this._bGoal ? 100 : 1000);
  }

  textSave(): void {
    const { TEXT_SIZE } = this.settings;
    const { TEXT_CONGRATULATION } = this.texts;
    const strongest = TEXT_CONGRATULATION.length - 1;
    const index = this._iCombo <= strongest ? this._iCombo++ : Math.floor(this.random() * 2) + 1;
    this.hud().createAnimText(TEXT_CONGRATULATION[index]!, TEXT_SIZE[index]!, index === strongest);
  }

  resetScene(): void {
    this._bGoal = this._bKeeperSave = this._bFieldCollide = false;
    this.resetBallPosition();
  }

  resetBallPosition(): void {
    this._oScenario.resetBall();
    this.ballPut();
    this.fadeBall(1, 500, 0);
  }

  matchResult(): void {
    if (this._iBallSaved >= this.settings.BALL_TO_SAVED[this._iLevel]!) this.wonMatch();
    else this.lostMatch();
  }

  wonMatch(): void {
    const { MATCH_LAUNCH, BALL_TO_SAVED } = this.settings;
    const level = this._iLevel;
    const score = this.calculateNewScore();
    this._iScore = score.new_score;
    this.saveProgress();
    const isLast = level >= MATCH_LAUNCH.length - 1;
    this.hud().createWinPanel(this._iBallSaved, this._iPerfectBallSaved, BALL_TO_SAVED[level]!, score, isLast);
    this.hear('win', 1);
  }

  lostMatch(): void {
    this.hud().createLosePanel(this._iBallSaved, this.settings.BALL_TO_SAVED[this._iLevel]!);
    this.hear('goal', 1);
  }

  calculateNewScore(): ScoreRecord {
    const { SCORE_BALL_SAVED, SCORE_PERFECT_BALL_SAVED, SCORE_GOAL_OPPONENT } = this.settings;
    const ball_saved = this._iBallSaved * SCORE_BALL_SAVED;
    const ball_saved_perfect = this._iPerfectBallSaved * SCORE_PERFECT_BALL_SAVED;
    const opponent_goal = this._iGoalOpponent * SCORE_GOAL_OPPONENT;
    this._iLevelScore = ball_saved + ball_saved_perfect + opponent_goal;
    const new_score = Math.max(0, this._iScore + this._iLevelScore);
    return { score: this._iScore, ball_saved, ball_saved_perfect, opponent_goal, new_score };
  }

  saveProgress(): void {
    const { progress } = this;
    const level = this._iLevel;
    progress.s_iLastLevel = Math.max(progress.s_iLastLevel, level + 2);
    progress.s_aScores[level] = Math.max(progress.s_aScores[level] ?? 0, this._iLevelScore);
    this.progressMade();
  }

  onContinue(): void {
    this._iLevel++;
    this.hud().refreshMatchNum(this._iLevel + 1);
    this.resetScene();
    this.tell('start_level', [this._iLevel]);
    this.playAgain();
  }

  restartLevel(): void {
    this.resetScene();
    this.playAgain();
    this.tell('restart_level', [this._iLevel]);
  }

  /** Sets all counts of this match to 0. */
  resetValues(): void {
    this._iBallSaved = this._iPerfectBallSaved = this._iGoalOpponent = this._iLaunch = this._iLevelScore = 0;
    this.showCounts();
  }

  protected showCounts(): void {
    const { BALL_TO_SAVED, MATCH_LAUNCH } = this.settings;
    this.hud().refreshBallSaved(this._iBallSaved, BALL_TO_SAVED[this._iLevel]!);
    this.hud().refreshLaunch(this._iLaunch, MATCH_LAUNCH[this._iLevel]!);
  }

  /** Keeps the ball in the gloves, wherever they are. */
  protected holdBall(): void {
    const { x, y, z } = this._oScenario.getHandKeeperBody().position;
    this._oScenario.ballBody().position = vec(x, y + 0.7 * this.settings.BALL_RADIUS, z);
  }

  private playAgain(): void {
    this._iGameState = this.settings.STATE_PLAY;
    this.resetValues();
    this.setMoving(true);
    this.startOpponentShot();
  }

  private letGo(): void {
    this._bPerfectSaved = false;
    this._oScenario.ballBody().mass = this.settings.BALL_MASS;
    this.setGloves('normal');
  }

  /** Waits for a while after a goal or a save, so that the player sees it, then counts the shot. */
  private timeReset(): void {
    if (this._fTimeReset > 0) {
      this._fTimeReset -= this.settings.FPS_TIME;
      return;
    }
    const most = this.settings.MATCH_LAUNCH[this._iLevel]!;
    if (this._bGoal) this._iGoalOpponent++;
    else this._iBallSaved++;
    this._iLaunch++;
    this.showCounts();
    this._bLaunched = false;
    if (this._iLaunch < most) {
      this.resetScene();
      this.startOpponentShot();
      return;
    }
    this._iGameState = this.settings.STATE_FINISH;
    this.setMoving(false);
    this.matchResult();
    this.tell('end_level', [this._iLevel]);
  }

  /** Repeats a shot that has missed the goal or bounced off a post or the bar. */
  private watchMissed(): void {
    this.sinceKick += this.settings.FPS_TIME;
    if (this.sinceKick >= FADE_MISSED) this.fadeBall(0, FADE, 0);
    if (this.sinceKick < UNDECIDED) return;
    this._bLaunched = false;
    this.resetScene();
    this.startOpponentShot();
  }
}
