import { InformWindow } from '../../../kits/first-studio/board-games/inform-window.ts';
import { back } from '../../../platform/ease.ts';
import type { Move } from '../rules/backgammon/model/logic/move.ts';
import { stepsOf } from '../rules/backgammon/rolls.ts';
import { cubeIsFree } from '../rules/backgammon/scoring.ts';
import { ChipFlights } from './chip-flights.ts';
import type { Desk } from './desk.ts';

const PASS_AFTER = 1.25;
/** Seconds in which the third and fourth die of a double appear. */
const DOUBLE_POPS = 0.3;

/** Runs a turn on the board: the dice roll, the steps follow one another, and the turn passes. */
export class TurnPlay {
  private readonly flights: ChipFlights;
  /** Steps that wait to be played. */
  movesStack: Move[] = [];
  private diesAnimEndFun: (() => void) | null = null;
  private chipsAnimEndFun: (() => void) | null = null;

  constructor(private readonly desk: Desk) {
    this.flights = new ChipFlights(desk.view, desk.tweens, {
      takeOff: (isHit) => {
        desk.ingameMenu.onMoveEnd();
        if (isHit) desk.main.playSpriteSound('move');
      },
      allLanded: () => this.allLanded(),
    });
  }

  /** Whether dice or checkers are moving. */
  get isMoving(): boolean {
    return this.flights.isChipAnimation || this.desk.view.dice.isRolling;
  }

  /** Stops all movements, and drops the steps that wait. */
  clear(): void {
    this.flights.clear();
    this.desk.view.dice.stop();
    this.movesStack = [];
    this.diesAnimEndFun = null;
    this.chipsAnimEndFun = null;
  }

  rollOn(milliseconds: number): void {
    if (this.desk.view.dice.update(milliseconds)) this.diceRest();
  }

  /** Adds steps that are played one after the other. Each waits until the animation of the last one has ended. */
  playMovesFrom(moves: readonly Move[]): void {
    this.movesStack.push(...moves);
  }

  /** Plays the next waiting step. Returns whether there was one. */
  playNext(): boolean {
    const next = this.movesStack.shift();
    if (next) this.playMove(next);
    return next !== undefined;
  }

  /** Begins a turn. The dice already have their values, while they still roll on the screen. */
  start(atRest: (() => void) | null = null): void {
    const { desk } = this;
    const { view, game } = desk;
    const { die1, die2 } = game.currentPlayer;
    const steps = stepsOf(game.currentPlayer);
    Object.assign(desk.turn, { numMovesRemain: steps, turnNumMoves: steps, diesRolled: true });
    desk.human.clear();
    view.rollBtn.visible = view.x2Btn.visible = false;
    view.dice.brighten();
    view.dice.animateDies([die1.value, die2.value], (game.turn === 2) !== desk.inversedColors);
    this.diesAnimEndFun = atRest;
    desk.main.playSpriteSound('dies');
    desk.saves.noteStep();
  }

  possibleMoves(): Move[] {
    const { game } = this.desk;
    return game.getPossibleMoves(game.board, game.currentPlayer, []);
  }

  private diceRest(): void {
    const { view, turn, game, tweens } = this.desk;
    // After an undo, the third and fourth die are already visible.
    const newDice = turn.diesRolled && turn.turnNumMoves === 4 ? view.dice.dice.filter((die) => !die.visible) : [];
    for (const die of newDice) {
      die.value = game.currentPlayer.die1.value;
      die.visible = true;
      die.scaleX = die.scaleY = 0.4;
      tweens.to(die, { scaleX: 1, scaleY: 1 }, DOUBLE_POPS, { ease: back.out });
    }
    const next = this.diesAnimEndFun;
    this.diesAnimEndFun = null;
    next?.();
    if (turn.diesRolled && this.possibleMoves().length === 0) this.noMoves();
  }

  private playMove(move: Move): void {
    const { flights } = this;
    const { game, turn, main, saves } = this.desk;
    const { die1, die2 } = game.currentPlayer;
    const isDouble = turn.turnNumMoves === 4;
    const dieIndex = isDouble ? 5 - turn.numMovesRemain : move.die === die1 ? 1 : 2;
    game.play(move);
    const { blot } = game.undoStack;
    main.playSpriteSound('move');
    if (isDouble) {
      // A double has four steps but only two dice, so both dice can be used again.
      if (turn.numMovesRemain > 2) die1.isUsed = false;
      die2.isUsed = false;
    }
    turn.numMovesRemain--;
    flights.addStoneMoveAnim(move.stone, dieIndex, move);
    if (move.sourcePlace) flights.updateLine(move.sourcePlace.stones, true);
    if (!move.isBearOff) flights.updateLine(game.board.places[move.destIndex]!.stones, false);
    if (blot) flights.addStoneMoveAnim(blot);
    saves.noteStep();
    if (turn.numMovesRemain === 0) this.changeTurn();
    else if (this.possibleMoves().length === 0) this.noMoves();
  }

  private allLanded(): void {
    const { desk } = this;
    if (desk.checkFinishGame()) return;
    const next = this.chipsAnimEndFun;
    this.chipsAnimEndFun = null;
    next?.();
    if (desk.turn.numMovesRemain === 0) desk.view.dice.show(0);
  }

  /** Shows that no step is possible, and passes the turn after a moment. */
  private noMoves(): void {
    if (this.flights.isChipAnimation) this.chipsAnimEndFun = () => this.showNoMovesWindow();
    else if (this.desk.checkFinishGame()) return;
    else this.showNoMovesWindow();
    this.desk.tweens.after(PASS_AFTER, () => this.noMovesInformEnd());
  }

  private showNoMovesWindow(): void {
    this.desk.main.addChild(new InformWindow('', false, null, ['moves'], 0.5, true));
  }

  private noMovesInformEnd(): void {
    const { desk } = this;
    if (desk.checkFinishGame()) return;
    desk.turn.numMovesRemain = 0;
    if (!this.flights.isChipAnimation) desk.view.dice.show(0);
    this.changeTurn();
  }

  private changeTurn(): void {
    const { desk } = this;
    const { view, game } = desk;
    game.turn = game.turn === 1 ? 2 : 1;
    desk.human.clear();
    desk.turn.diesRolled = false;
    const isHuman = desk.playersType[game.turn - 1] === 'human';
    view.rollBtn.visible = isHuman;
    view.x2Btn.visible = isHuman && desk.x2IsOn && cubeIsFree(game);
    desk.saves.forgetSteps();
    desk.ingameMenu.updateHighlightPanel();
  }
}
