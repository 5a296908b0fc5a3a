import type { Container } from 'pixi.js';
import { type Button, sheetButton } from '../engine/button.ts';
import { State } from '../engine/state.ts';
import type { BallRecord } from '../rules/ball.ts';
import { noteContact } from '../rules/contacts.ts';
import { GameInfo } from '../rules/game-info.ts';
import type { ContactEvent } from '../rules/physics.ts';
import type { Pocket } from '../rules/table.ts';
import { group } from '../screens/window.ts';
import { Aiming, LEAST } from './aiming.ts';
import { Computer } from './computer.ts';
import { Cue } from './cue.ts';
import { Demonstration } from './demonstration.ts';
import { playPocketAnimation } from './drop.ts';
import { FirstStroke } from './first-stroke.ts';
import { FoulNotice } from './foul-notice.ts';
import { GuideView } from './guide.ts';
import { BallInHand } from './hand.ts';
import { Hud } from './hud.ts';
import { Markers } from './markers.ts';
import { publishActions } from './page-actions.ts';
import { PausePanel } from './pause-panel.ts';
import { Points } from './points.ts';
import { PowerBar } from './power-bar.ts';
import { Result } from './result.ts';
import { ResultPanel } from './result-panel.ts';
import { SpinSetter } from './spin-setter.ts';
import { Stroke } from './stroke.ts';
import { TableView } from './table-view.ts';
import { Turns } from './turns.ts';

/** One match of 8-ball, or the demonstration. */
export class PlayState extends State {
  private info!: GameInfo;
  private table!: TableView;
  private cue!: Cue;
  private guide!: GuideView;
  private aiming!: Aiming;
  private hand!: BallInHand;
  private stroke!: Stroke;
  private firstStroke!: FirstStroke;
  private computer!: Computer;
  private turns!: Turns;
  private spin!: SpinSetter;
  private hud!: Hud;
  private bar: PowerBar | null = null;
  private points!: Points;
  private notice!: FoulNotice;
  private pause!: PausePanel;
  private panel!: ResultPanel;
  private result!: Result;
  private menuButton!: Button;
  private demonstration: Demonstration | null = null;
  /** Parts of the screen that fade in and out, from the lowest layer to the top one. */
  private layers: Container[] = [];
  /** Whether the player is leaving the match. Then buttons have no effect. */
  private leaves = false;
  /** Whether the next hit breaks the rack. That hit has a special sound. */
  private rackStands = false;

  override create(): void {
    const { game } = this;
    const { sdk, projectInfo } = game;
    game.hearHostTurn();
    const info = new GameInfo(
      Math.random,
      (event) => this.onContact(event),
      (text) => sdk.log(text),
      (text) => console.debug(text),
    );
    this.info = game.gameInfo = info;
    this.leaves = false;
    if (!projectInfo.tutorial) {
      void sdk.trackScreen('SCREEN_LEVEL');
      void sdk.trackEvent('EVENT_LEVELSTART', { levelName: projectInfo.levelName });
    }
    if (!projectInfo.levelComplete) projectInfo.score = 0;
    projectInfo.levelComplete = false;
    this.build();
    this.chooseBreaker();
    this.resizeGame();
    this.table.renderScreen();
    for (const layer of this.layers) {
      layer.alpha = 0;
      game.tweens.to(layer, { alpha: 1 }, 1, { delay: 0.5 });
    }
    this.demonstration?.begin();
    info.gameRunning = true;
  }

  override update(): void {
    const { info } = this;
    if (info.gameRunning) this.playOn();
    this.result.transferPoints();
    if (this.leaves) return;
    this.pause.update();
    this.notice.update();
  }

  override draw(between: number): void {
    this.table.draw(this.info.gameRunning ? between : 1);
  }

  override resizeGame(): void {
    const { width: w, height: h, upright } = this.game;
    this.info.landscape = !upright;
    this.table.position.set(upright ? w / 2 + 30 : w / 2, h / 2 - (upright ? 50 : 75));
    this.table.turnTo(upright ? -Math.PI / 2 : 0);
    this.menuButton.position.set(upright ? w - 65 : w - 80, upright ? 5 : 20);
    this.menuButton.scale.set(upright ? 0.9 : 1);
    this.bar?.position.set(upright ? 60 : 100, h / 2);
    for (const part of [this.hud, this.spin, this.pause, this.notice, this.panel]) part.resize();
  }

  override shutdown(): void {
    this.computer.drop();
    this.game.gameInfo = null;
  }

  resumeGame(): void {
    const { info, game } = this;
    if (this.leaves) return;
    if (!info.gameOver) {
      void game.sdk.trackScreen('SCREEN_LEVEL');
      info.gameRunning = true;
    }
    game.pointer.spend();
    this.pause.view.visible = false;
    this.menuButton.live = true;
  }

  private pauseGame(): void {
    const { info, game } = this;
    if (this.leaves || this.notice.view.visible || info.gameOver || info.rerack) return;
    void game.sdk.trackScreen('SCREEN_PAUSE');
    info.gameRunning = false;
    game.pointer.spend();
    this.pause.view.visible = true;
    this.menuButton.live = false;
  }

  private quitToMenu(): void {
    if (this.leaves) return;
    this.leaves = true;
    const { game, info } = this;
    const { sdk, state, projectInfo } = game;
    const toMenu = () => state.start('mainMenu');
    this.fadeOut(() => {
      if (info.gameOver) toMenu();
      else void sdk.trackEvent('EVENT_LEVELFAIL', { levelName: projectInfo.levelName, reason: 'quit' }).then(toMenu);
    });
  }

  private replayGame(): void {
    if (this.leaves) return;
    this.leaves = true;
    const { sdk, state, projectInfo } = this.game;
    const { levelName } = projectInfo;
    projectInfo.lastBreaker = 'none';
    const told = this.info.gameOver
      ? sdk.trackEvent('EVENT_LEVELRESTART', { levelName })
      : sdk.trackEvent('EVENT_LEVELFAIL', { levelName, reason: 'draw' });
    void told.then(() => state.start('play'));
  }

  private fadeOut(done: () => void): void {
    const { tweens } = this.game;
    for (const layer of this.layers) tweens.to(layer, { alpha: 0 }, 1);
    tweens.after(1, done);
  }

  private build(): void {
    const { game, info } = this;
    const { pictures, tweens, projectInfo, stage } = game;
    this.table = new TableView(pictures, info.ballArray, Math.random);
    this.cue = new Cue(pictures, tweens);
    this.guide = new GuideView();
    this.table.cueBaseCanvas.addChild(this.cue.view);
    this.table.guideCanvas.addChild(this.guide);
    this.bar = game.touch ? new PowerBar(pictures, tweens) : null;
    this.hud = new Hud(game, info);
    const { table, cue, guide, bar, hud } = this;
    const markers = new Markers(pictures, tweens, table);
    this.aiming = new Aiming(game, info, table, cue, guide, bar);
    this.hand = new BallInHand(game, info, table, this.aiming);
    this.stroke = new Stroke(game, info, cue, guide, this.hand, markers, bar);
    this.firstStroke = new FirstStroke(game, info, table, cue, bar);
    this.computer = new Computer(game, info, table, cue, this.stroke.strikeYourBall);
    this.spin = new SpinSetter(game, info, cue);
    this.points = new Points(game, info, table, hud);
    const { aiming, hand, spin, computer } = this;
    this.notice = new FoulNotice(game, info, () => this.turns.nextTurn());
    this.turns = new Turns({ game, info, cue, aiming, hand, spin, markers, hud, computer, bar }, () =>
      this.notice.showFoulMessage(),
    );
    const quit = () => this.quitToMenu();
    const replay = () => this.replayGame();
    this.pause = new PausePanel(game, { replay, quit, resume: () => this.resumeGame() });
    this.panel = new ResultPanel(game, quit, replay);
    this.result = new Result(game, info, this.panel);
    const { stroke, turns, points, notice, result } = this;
    publishActions(game, info, { play: this, table, cue, guide, aiming, stroke, turns, points, notice, result });
    this.menuButton = sheetButton(pictures, 'menuButton', () => this.pauseGame(), { x: 0.5, y: 0 });
    this.menuButton.visible = !projectInfo.tutorial;

    const view = group(this.spin.view, hud.view, this.menuButton, ...(bar ? [bar] : []));
    view.addChild(this.firstStroke.view, this.panel.view, this.pause.view, this.notice.view);
    this.layers = [hud.base, table, view];
    stage.addChild(...this.layers);
    this.demonstration = projectInfo.tutorial
      ? new Demonstration(game, info, table, cue, aiming, this.stroke, bar, () => {
          this.fadeOut(() => this.demonstration?.endTutorial());
        })
      : null;
  }

  private chooseBreaker(): void {
    const { lastBreaker } = this.game.projectInfo;
    if (lastBreaker === 'none') this.info.turn = Math.random() < 0.5 ? 'p1' : 'p2';
    else this.info.turn = lastBreaker === 'p2' ? 'p1' : 'p2';
    this.hud.update();
  }

  private playOn(): void {
    const { info, game, turns, table } = this;
    const { projectInfo } = game;
    if (info.shotRunning) {
      turns.checkShotComplete();
      if (!projectInfo.tutorial) turns.applyRulings();
    }
    // Prepare the next shot in the same step. Otherwise a cue ball that returns to the table would first show in its
    // pocket.
    if (!info.shotRunning && info.shotReset) this.beforeShot();
    else this.firstStroke.hide();
    // While a finger draws the cue back, no other finger can take over.
    game.pointer.keeps = info.settingPower && info.power > LEAST && !info.beginStrike;
    if (info.shotRunning) info.phys.updatePhysics();
    table.renderScreen();
    this.hud.update();
    if (!projectInfo.levelComplete) {
      this.hud.showScore(projectInfo.score);
      if (projectInfo.mode === 1 && info.turn === 'p1') this.points.updateTimer();
    }
    if (info.gameOver && info.foulDisplayComplete) {
      table.cueBaseCanvas.visible = table.guideCanvas.visible = false;
      info.gameRunning = false;
      this.menuButton.visible = false;
      this.points.settle();
      this.result.showGameOver();
    }
    this.demonstration?.runTutorial();
  }

  private beforeShot(): void {
    const { info, game, table, turns } = this;
    if (!info.initVars) {
      info.initVars = true;
      this.rackStands = info.shotNum === 0 && !game.projectInfo.tutorial;
      turns.resetShotVars();
    }
    if (turns.isHuman) {
      const { x, y } = table.toLocal(game.pointer, game.stage);
      info.cursorLocal = { x, y };
      if (!game.projectInfo.tutorial) {
        this.hand.placeMyCueBall();
        this.spin.setSpin();
        this.aiming.aim();
        this.aiming.setPower();
        this.stroke.releaseStrike();
        this.aiming.follow();
        this.firstStroke.update();
      }
    } else {
      // Remove everything that belongs to a player's turn, because a script of the page may have ended it.
      this.hand.reset();
      this.firstStroke.hide();
      this.guide.visible = false;
      this.computer.update();
    }
    if (info.cueSet || info.preventUpdateCue || info.shotRunning) return;
    info.cueSet = true;
    this.cue.place(table.placeOf(0));
  }

  onContact(event: ContactEvent): void {
    noteContact(event);
    const { game, info } = this;
    const { sound, tweens, projectInfo } = game;
    const { collisionType, ball, ballVelocity, targetVelocity, normalVelocity, speed = 0 } = event;
    if (collisionType === 'ball') {
      const volume = Math.min(1, ballVelocity.minus(targetVelocity!).magnitude / 6000);
      if (this.rackStands) sound.Play('rackHit', 1.4 * Math.sqrt(volume));
      else sound.Play('ballHit', volume);
      this.rackStands = false;
    } else if (collisionType === 'pocket') {
      sound.Play('pocketHit', Math.max(0.3, Math.min(1.5, speed / 5000)));
      playPocketAnimation(tweens, this.table, ball, event.target as Pocket, speed);
      if (!projectInfo.tutorial) this.points.awardBonuses(ball as BallRecord, event.target as Pocket);
      if (ball.id === 0) info.scratched = true;
    } else sound.Play('cushionHit', Math.min(2, normalVelocity!.magnitude / 3000));
  }
}
