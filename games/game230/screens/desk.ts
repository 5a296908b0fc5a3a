import type { BoardController } from '../../../kits/first-studio/board-games/board-controller.ts';
import type { BoardMain } from '../../../kits/first-studio/board-games/board-main.ts';
import { InformWindow } from '../../../kits/first-studio/board-games/inform-window.ts';
import { Tweens } from '../../../platform/tweens.ts';
import { Difficulty } from '../rules/backgammon/model/enum1/difficulty.ts';
import type { Game } from '../rules/backgammon/model/game.ts';
import { Match } from '../rules/backgammon/model/match.ts';
import { openingRoll, rollBoth } from '../rules/backgammon/rolls.ts';
import { pointsWon } from '../rules/backgammon/scoring.ts';
import { BoardView } from './board-view.ts';
import { ComputerPlayer } from './computer-player.ts';
import { DeskSaves } from './desk-saves.ts';
import { Doubling } from './doubling.ts';
import { FinishScreen } from './finish-screen.ts';
import { readRecord } from './game-record.ts';
import { HumanMoves } from './human-moves.ts';
import type { IngameMenu } from './ingame-menu.ts';
import { MatchState } from './match-state.ts';
import { Prompts } from './prompts.ts';
import { TurnPlay } from './turn-play.ts';

const SETTLE = 0.4;

/** The board controller: it runs the games of a match, turn by turn. */
export class Desk extends MatchState implements BoardController {
  static current: Desk;

  game: Game = Match.createDefaultSinglePlayer().game;
  /** True until the opening roll. */
  isDeal = true;
  /** The current turn: its remaining steps, its steps in total, and whether the dice have been rolled. */
  readonly turn = { numMovesRemain: 0, turnNumMoves: 2, diesRolled: false };

  readonly view: BoardView;
  readonly saves: DeskSaves;
  /** Animations on the board. They stop while the game is paused. */
  readonly tweens = new Tweens();
  ingameMenu!: IngameMenu;
  private computer: ComputerPlayer;
  readonly human: HumanMoves;
  readonly play: TurnPlay;
  private readonly prompts: Prompts;
  readonly doubling = new Doubling(this);
  private isSettling = false;
  private isMDown = false;
  private shownTheme = '';

  constructor(
    readonly main: BoardMain,
    private readonly now: () => number = () => performance.now(),
    today: () => Date = () => new Date(),
  ) {
    super(main.saves);
    Desk.current = this;
    this.view = new BoardView(main, this);
    this.saves = new DeskSaves(this, today);
    this.human = new HumanMoves(this.view, () => main.playSpriteSound('btnClick'));
    this.play = new TurnPlay(this);
    this.prompts = new Prompts(this.view, () => this.play.possibleMoves());
    this.computer = new ComputerPlayer(this.game, main.random, now);
  }

  newGame(newMatch = false): void {
    const { main, view } = this;
    void main.sdk.trackScreen('SCREEN_LEVEL');
    void main.sdk.trackEvent('EVENT_LEVELSTART', { levelName: this.levelName });
    this.dropPending();
    this.saves.forgetSteps();
    this.isDeal = true;
    Object.assign(this.turn, { numMovesRemain: 0, turnNumMoves: 2, diesRolled: false });

    const isSingle = this.playersType[1] === 'computer';
    this.game = (isSingle ? Match.createDefaultSinglePlayer() : Match.createDefaultPassAndPlay()).game;
    this.computer = new ComputerPlayer(this.game, main.random, this.now);
    view.aiThinkingMC.visible = false;
    view.show(this.game);
    view.x2Die.show(this.game);
    view.rollBtn.visible = true;
    view.x2Btn.visible = false;
    view.dice.brighten();
    view.dice.show(0);

    this.startRound(newMatch);
    this.ingameMenu.reset();
    this.isSettling = true;
    this.tweens.after(SETTLE, () => this.onNewGameReady());
  }

  startGame(newMatch: boolean): void {
    this.newGame(newMatch);
  }

  private onNewGameReady(): void {
    this.isSettling = false;
  }

  /** Stops all animations, waiting steps and thoughts of the computer, before another position is loaded. */
  dropPending(): void {
    this.tweens.clear();
    this.play.clear();
    this.human.clear();
    this.prompts.reset();
    this.computer.forget();
    this.isSettling = false;
  }

  /** One frame of the game. */
  update(milliseconds: number): void {
    this.tweens.advance(milliseconds / 1000);
    const isDown = this.main.isGamePressed;
    // Notice the release even while the board is busy. Otherwise the next press would look like the old one.
    if (!isDown) this.isMDown = false;
    if (InformWindow.isActive) return;
    if (this.isBusy) {
      this.prompts.reset();
      this.play.rollOn(milliseconds);
      return;
    }
    if (this.play.playNext()) return;
    const isPress = isDown && !this.isMDown;
    this.isMDown = isDown;
    const isHuman = this.isDeal || this.playersType[this.mover - 1] === 'human';
    if (!isHuman) this.computerTurn();
    // Further taps where a button was don't select the checker behind it.
    else if (isPress && this.main.presses(this)) this.click();
    else this.prompts.wait(milliseconds);
  }

  render(): void {
    // A script of the page may have changed the theme.
    const theme = `${this.curTheme} ${this.curThemeChess}`;
    if (theme !== this.shownTheme) {
      this.updateTheme();
      // The players' panels show checkers of the theme, too.
      this.ingameMenu.onResize();
    }
    this.shownTheme = theme;
    this.view.render();
  }

  onResize(): void {
    this.view.onResize();
  }

  updateTheme(): void {
    this.view.updateTheme();
  }

  saveGame(slot: number): string {
    return this.saves.saveGame(slot);
  }

  /** Loads the game in a slot or, with −1, the given record. */
  loadSave(slot: number, record = ''): boolean {
    return this.saves.loadSave(slot, record);
  }

  canLoad(record: string): boolean {
    return readRecord(record) !== null;
  }

  isUndoAvailable(): boolean {
    return this.saves.isUndoAvailable();
  }

  undo(): void {
    this.saves.undo();
  }

  /** Ends and scores the game if one side has borne off all checkers. Returns whether the game is over. */
  checkFinishGame(): boolean {
    const { game } = this;
    game.gameOverCheck();
    if (game.winner !== 0) this.finishGame(game.winner);
    return game.gameOver;
  }

  finishGame(winner: 1 | 2, refused = false): void {
    if (this.gameFinished) return;
    this.gameFinished = true;
    const points = pointsWon(this.game, winner, refused);
    this.numPoints[winner - 1]! += points;
    this.numPointsRound[winner - 1] = points;
    this.main.addChild(new FinishScreen(this, winner));
  }

  /** The player to move. */
  private get mover(): 1 | 2 {
    return this.game.currentPlayer.index;
  }

  /** Whether the board ignores presses, because something moves or the game is over. */
  get isBusy(): boolean {
    return this.isSettling || this.gameFinished || this.play.isMoving;
  }

  private click(): void {
    const { view, turn, prompts } = this;
    if (turn.diesRolled) {
      prompts.reset();
      const steps = this.human.press(this.game, turn.turnNumMoves - turn.numMovesRemain);
      this.play.playMovesFrom(steps);
      if (steps.length === 0 && !this.human.selectedChip) prompts.remind();
    } else if (view.isUnderMouse(view.rollBtn)) {
      if (this.isDeal) this.initialRoll();
      else this.roll();
    } else if (view.x2Btn.visible && view.isUnderMouse(view.x2Btn)) this.offerDouble();
  }

  private offerDouble(): void {
    this.view.x2Btn.visible = false;
    const isComputerAsked = this.playersType[2 - this.mover] === 'computer';
    if (isComputerAsked) this.doubling.onDoubleResponce(this.computer.acceptsDouble());
    else this.doubling.askPlayerx2();
  }

  private computerTurn(): void {
    const level = Difficulty.ofLevel(this.computerLevel);
    // Before the computer's first turn of a game, one frame only shows that the computer is thinking.
    if (!this.view.aiThinkingMC.visible) this.view.aiThinkingMC.visible = true;
    else if (this.turn.diesRolled) this.play.playMovesFrom(this.computer.think(level) ?? []);
    else if (this.x2IsOn && this.computer.proposesDouble(level)) this.doubling.askPlayerx2();
    else this.roll();
  }

  private initialRoll(): void {
    openingRoll(this.game, this.main.random);
    this.isDeal = false;
    this.play.start(() => this.showInitialRollWinWindow());
  }

  private showInitialRollWinWindow(): void {
    this.ingameMenu.updateHighlightPanel(true);
  }

  private roll(): void {
    if (this.checkFinishGame()) return;
    this.numMoves[this.mover - 1]! += rollBoth(this.game.currentPlayer, this.main.random);
    this.play.start();
  }
}
