import type { Body } from 'planck';
import { screenOpened } from '../../../platform/pointers.ts';
import type { Main } from '../root/Main.ts';
import { CLUBS } from '../rules/clubs.ts';
import { type Goal, goalOf } from '../rules/goals.ts';
import { getXRad, getYRad } from '../rules/maths.ts';
import { BlitParticle, Particle } from '../sprites/BlitParticle.ts';
import { DText } from '../sprites/DText.ts';
import { getBase } from '../sprites/frame-groups.ts';
import { TO_Object } from '../sprites/TO_Object.ts';
import { BallTouches } from './BallTouches.ts';
import { BoxWorld } from './BoxWorld.ts';
import { BALLS } from './ball-kinds.ts';
import { Computer } from './Computer.ts';
import { Ending } from './Ending.ts';
import { Figure } from './Figure.ts';
import { Gui } from './Gui.ts';
import { MatchScene } from './MatchScene.ts';
import { Message } from './Message.ts';
import { PowerUp, PowerUps } from './PowerUps.ts';
import { publishMatch } from './page-names.ts';

const FRAMES_A_SECOND = 60;
const STEPS_A_FRAME = 3;
const COUNT_DOWN = 100;
/** Frames that a goal is celebrated. */
const CELEBRATION = 100;
/**
 * Value of `resetTimer` when the match is over. It is so large that the next screen comes only when the player
 * presses a button.
 */
const FOR_GOOD = 10_000_000;
/** Physics steps for which a power shot lasts, and its speed. */
const POWER_STEPS = 200;
const POWER_SPEED = 1000;
const TRAIL_EVERY = 8;
/** Goals by which a player is far behind. */
const FAR_BEHIND = 3;
/** A player who gives up loses by this many goals. */
const FORFEIT = 3;

/**
 * Plays a match from one kick-off to the next goal. The clock and the score are kept in `Main`. Everything else starts
 * again with each kick-off. Player 0 plays on the left, player 1 on the right.
 */
export class TileWorld {
  readonly needs = ['menu', 'match'];
  introTimer = COUNT_DOWN;
  /** Counts down by 1 in each frame. At 1, the next kick-off or screen follows. Below 1, players can be steered. */
  resetTimer = 0;
  /** Whether a goal has been scored since the kick-off, or the match is over. */
  GOAL_SCORED = false;
  GAME_OVER = false;
  /** Whether every kick is a power shot. */
  HEADER_FOREVER = false;
  /** Physics steps that remain of a power shot. */
  forceBallTimer = 0;
  /** Size steps of the goals. The smallest is −1. */
  goalLeftVal = -1;
  goalRightVal = -1;
  /** By player: `hittingList` is 1 for a player who can't jump, `playerPowerList` is 1 for a frozen one. */
  hittingList = [1, 1];
  playerPowerList = [0, 0];
  goalLeft!: Goal;
  goalRight!: Goal;

  private readonly touches: BallTouches;
  private readonly box: BoxWorld;
  private readonly figures: readonly [Figure, Figure];
  private readonly computer: Computer;
  private readonly scene: MatchScene;
  private readonly message: Message;
  private readonly powerUps: PowerUps;
  private readonly gui: Gui;
  private ending: Ending | null = null;
  private you: DText | null = null;
  private ballRecord = BALLS.normal;
  private timer = 0;
  /** Frames of play since the kick-off. Countdown, celebrations and pauses don't count. */
  private played = 0;
  private isPaused = false;

  constructor(
    private readonly main: Main,
    readonly level: number,
  ) {
    const { displayWorld: world, random } = main;
    const club = main.clubOf(0);
    this.checkGoals();
    this.box = new BoxWorld({
      club,
      goals: { left: this.goalLeft, right: this.goalRight },
      computer: !main.TWO_PLAYER,
      hearer: {
        playerHitting: (index) => this.playerHitting(index),
        ballHitSomething: (kind, index) => this.touches.ballHitSomething(kind, index),
      },
    });
    this.touches = new BallTouches({
      ball: () => this.B2Ball,
      head: (player) => this.pList[player]!,
      leg: (player) => this.rackList[player]![0]!,
      celebrates: () => this.GOAL_SCORED,
      playSound: (name, speed) => main.playSound(name, speed),
      smoke: (x, y) => this.addParticle(Particle.smoke, x, y),
      ready: () => this.doText('BALL READY FOR POWER SHOT!'),
    });
    const [, rating, night] = CLUBS[club] ?? CLUBS[0]!;
    this.scene = new MatchScene(main, this.box, night === 1);
    this.figures = [0, 1].map(
      (player) => new Figure(main, player, this.pList[player]!, this.box.jList[0]![player]!, this),
    ) as [Figure, Figure];
    this.computer = new Computer(() => ({ rating, level: main.level, desktop: main.IS_DESKTOP }), random);
    this.message = new Message(world);
    this.powerUps = new PowerUps(world, random, this, (kind) => this.takePowerUp(kind));
    this.gui = new Gui(world);
    const toLeft = main.lastScored === 0 ? -1 : 1;
    this.B2Ball.setLinearVelocity({ x: toLeft * (50 + Math.floor(2 * random())), y: 0 });
    main.playSound('sndAmbLoop1');
    main.playSound('sndWhistle');
    if (this.isLesson) this.teach();
    world.superSort();
    const { box, touches, computer, powerUps, figures } = this;
    publishMatch(this, { box, touches, computer, powerUps, figures });
  }

  /**
   * Whether to show the lesson: to new players until they have scored, and to players who are far behind. Many run past
   * the ball and never catch up with it.
   */
  private get isLesson(): boolean {
    const { main } = this;
    if (main.TWO_PLAYER) return false;
    const isNew = main.level === 0 && !main.myLeague.CONTINUED && main.player0Score === 0;
    return isNew || main.player1Score - main.player0Score >= FAR_BEHIND;
  }

  private teach(): void {
    this.doText('STAY BEHIND THE BALL !');
    const { x, y } = this.pList[1]!.getPosition();
    const above = new TO_Object(x, y - 68, 0, 0, getBase('blank'), 0, 9000, 2, 2);
    this.you = new DText(this.main.displayWorld, above);
    this.you.getText('YOU');
  }

  get B2Ball(): Body {
    return this.box.B2Ball;
  }
  /** The heads, by player. */
  get pList(): Body[] {
    return this.box.pList;
  }
  /** The legs, by player. */
  get rackList(): Body[][] {
    return this.box.rackList;
  }
  /** Headers in a row, up to 3. */
  get headerPower(): number {
    return this.touches.headerPower;
  }
  set headerPower(headers: number) {
    this.touches.headerPower = headers;
  }
  /** Whether the player or the host has paused the match. Scripts can only set the player's pause. */
  get GAME_PAUSED(): boolean {
    return this.isPaused || this.main.services.isHeld();
  }
  set GAME_PAUSED(paused: boolean) {
    this.isPaused = paused;
    this.scene.showPause(paused);
    if (paused) this.redraw();
  }

  /** Whole seconds left. */
  getClock(): number {
    return this.main.gameTime - Math.floor(this.played / FRAMES_A_SECOND);
  }

  everyFrame(): void {
    this.checkPauseButs();
    if (this.isPaused) return;
    const { displayWorld: world } = this.main;
    world.update1();
    this.touches.update();
    if (this.introTimer < 0) this.play();
    else this.countDown();
    this.scene.slideBanner();
    this.ending?.update();
    this.updateBoxes();
    this.main.touch.updateTouchClips();
    this.scene.follow(this.B2Ball, this.goalLeft, this.goalRight, this.forceBallTimer > 0);
    this.message.update();
    if (!this.GOAL_SCORED) this.testGoals();
    this.movePlayers();
    if (!this.GOAL_SCORED && this.getClock() < 1) this.endMatch();
    if (--this.resetTimer === 1) this.resetGame(false);
    else this.checkButs();
    this.drawRest();
  }

  /** Draws the paused match once more, although no time passes. */
  private redraw(): void {
    this.main.displayWorld.update1();
    this.drawRest();
  }

  private drawRest(): void {
    const { displayWorld: world, myTileWorld } = this.main;
    world.update2();
    // If the screen has just changed, the sprites are those of the next screen. So show the score of its match, if it
    // has one.
    myTileWorld?.showScore();
    world.update3();
  }

  private showScore(): void {
    this.gui.updateScore(this.main.scoreOf(0), this.main.scoreOf(1), this.GOAL_SCORED ? null : this.getClock());
  }

  private play(): void {
    for (let i = 0; i < STEPS_A_FRAME; i++) {
      this.forceBallTest();
      this.box.step();
    }
    if (!this.GOAL_SCORED) this.played++;
  }

  private countDown(): void {
    this.introTimer--;
    if (this.GAME_OVER) return;
    if (this.introTimer % 33 === 0) this.scene.countDown();
    if (this.introTimer !== 1) return;
    this.scene.hideBanner();
    this.you?.deleteLets();
  }

  /** Keeps the ball at full speed during a power shot, so that nothing stops it. */
  private forceBallTest(): void {
    if (this.forceBallTimer <= 0) return;
    this.forceBallTimer--;
    const { powerAngle } = this.touches;
    this.B2Ball.setLinearVelocity({ x: POWER_SPEED * getXRad(powerAngle), y: POWER_SPEED * getYRad(powerAngle) });
  }

  private updateBoxes(): void {
    const { touches } = this;
    const ball = this.B2Ball;
    const { x, y } = ball.getPosition();
    if (++this.timer % TRAIL_EVERY === 0) this.addParticle(Particle.flashtrail, x, y);
    this.powerUps.update(this.resetTimer < 1, this.scene.ball.position);
    if (touches.BALL_LANDED) this.B2Ball.applyLinearImpulse({ x: 0, y: -80 }, this.B2Ball.getWorldCenter(), true);
    if (this.HEADER_FOREVER) touches.headerPower = touches.headerMax;
    if (touches.POWER_BALL) {
      touches.POWER_BALL = false;
      this.updateBall('power');
    }
  }

  updateBall(kind: 'power' | 'bounce' | 'bowling'): void {
    if (kind === 'power') {
      this.forceBallTimer = POWER_STEPS;
      this.main.playSound('sndExplode');
    } else {
      this.ballRecord = BALLS[kind];
      this.scene.showBall(this.ballRecord);
    }
    this.box.changeBall(this.ballRecord);
  }

  private playerHitting(index: number): void {
    this.hittingList[index] = 0;
  }

  private addParticle(kind: Particle, x: number, y: number): BlitParticle {
    return this.main.displayWorld.add(new BlitParticle(this.main.displayWorld, kind, x, y, this));
  }

  private doText(text: string): void {
    this.message.show(text);
  }

  private testGoals(): void {
    const { x, y } = this.B2Ball.getPosition();
    if (y > this.goalLeft.yContact && x < this.goalLeft.xContact) this.goalScored(0);
    else if (y > this.goalRight.yContact && x > this.goalRight.xContact) this.goalScored(1);
  }

  /** The ball is in the left goal (0) or the right one (1). It doesn't matter who touched it last. */
  private goalScored(goal: 0 | 1): void {
    const { main } = this;
    main.gameTime = this.getClock();
    this.played = 0;
    main.playSound('sndCheer');
    const { x, y } = this.B2Ball.getPosition();
    this.addParticle(Particle.flash, x, y);
    this.GOAL_SCORED = true;
    this.resetTimer = CELEBRATION;
    main.addGoal(goal === 0 ? 1 : 0);
    main.lastScored = goal;
    this.scene.banner('matchGoalGfk', 1000, 100);
  }

  private movePlayers(): void {
    const canSteer = this.resetTimer < 1;
    this.figures.forEach((figure, player) => {
      const isComputer = player === 0 && !this.main.TWO_PLAYER;
      const wish = isComputer ? this.askComputer(figure) : canSteer ? this.main.wishes(player) : {};
      figure.move(wish);
    });
  }

  private askComputer(figure: Figure): { jumps: boolean; kicks: boolean; jumpSpeed: number } {
    const { main, figures } = this;
    const ball = this.B2Ball;
    const { xspeed, jumps, kicks } = this.computer.decide(figure.xspeed, {
      me: this.pList[0]!.getPosition(),
      ball: ball.getPosition(),
      ballSpeed: ball.getLinearVelocity().x,
      legAngle: figure.legAngle,
      frozen: figure.frozen,
      opponentFrozen: figures[1].frozen,
      isBehind: main.scoreOf(1) > main.scoreOf(0),
      celebrates: this.GOAL_SCORED,
      secondsLeft: this.getClock(),
    });
    figure.xspeed = xspeed;
    return { jumps, kicks, jumpSpeed: 100 + 10 * Math.floor(15 * main.random()) };
  }

  private takePowerUp(kind: PowerUp): void {
    const { main, touches } = this;
    main.playSound('sndBonus');
    // If nobody has touched the ball yet, the power-up belongs to the right player.
    const taker = touches.lastPlayerContact === 0 ? 0 : 1;
    if (kind === PowerUp.expandogoal) {
      if (taker === 0) this.goalLeftVal++;
      else this.goalRightVal++;
      this.doText('EXPANDOGOAL !');
    } else if (kind === PowerUp.basketball) {
      this.updateBall('bounce');
      this.doText('BASKETBALL !');
    } else if (kind === PowerUp.bowlingBall) {
      this.updateBall('bowling');
      this.doText('BOWLING BALL !');
    } else if (kind === PowerUp.freeze) {
      this.doText('FREEZE OPPONENT !');
      this.freeze(1 - taker);
    } else {
      touches.headerPower = touches.headerMax;
      this.HEADER_FOREVER = true;
      this.doText('FIREBALL !');
    }
    this.changeGoals();
  }

  private freeze(player: number): void {
    this.playerPowerList[player] = 1;
    this.playerPowerList[1 - player] = 0;
    const { x, y } = this.pList[player]!.getPosition();
    const smoke = this.addParticle(Particle.smoke, x, y);
    smoke.depth = 10_000;
    smoke.scale(1.5);
    this.main.playSound('sndExplode');
  }

  /** Gives both goals their current size. */
  changeGoals(): void {
    this.checkGoals();
    this.box.changeGoals({ left: this.goalLeft, right: this.goalRight });
  }

  private checkGoals(): void {
    this.goalLeft = goalOf('left', this.goalLeftVal);
    this.goalRight = goalOf('right', this.goalRightVal);
  }

  private endMatch(): void {
    const { main } = this;
    this.GOAL_SCORED = true;
    this.GAME_OVER = true;
    this.resetTimer = FOR_GOOD;
    // After a goal in the last second, the match ends during the next countdown. So hide the lesson, which is still
    // visible.
    this.you?.deleteLets();
    this.doText('');
    this.scene.banner('matchOverGfk', -1000, 170);
    this.ending = new Ending(main, this.level);
    main.countMatch();
    main.playSound('sndHorn');
  }

  /** The pause button pauses the match. The next press anywhere ends the pause. */
  private checkPauseButs(): void {
    const { press } = this.main;
    if (this.isPaused ? !press.isAnywhere : !press.hits(this.scene.pauseBut, 40)) return;
    press.use();
    screenOpened();
    this.GAME_PAUSED = !this.isPaused;
  }

  private checkButs(): void {
    const { main } = this;
    const { press } = main;
    if (press.hits(this.scene.backBut, 40)) {
      press.use();
      if (!this.GAME_OVER) main.forfeit(FORFEIT);
      this.resetGame(!this.GAME_OVER);
    } else if (this.ending?.isContinued()) {
      press.use();
      this.resetTimer = 2;
    }
  }

  leave(): void {
    this.main.stopSound('sndAmbLoop1');
    this.ending?.report();
  }

  /** Leads to the next kick-off, or to the screen after the match. */
  private resetGame(quit: boolean): void {
    const { main } = this;
    main.clearScreen();
    if (this.GAME_OVER || quit) main.endMatch(this.level, quit);
    else main.startGame();
  }
}
