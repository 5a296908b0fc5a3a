import { readSlot, saveToSlot } from '../../../kits/first-studio/board-games/dated-saves.ts';
import { UndoStack } from '../rules/backgammon/ai/undo-stack.ts';
import { Color } from '../rules/backgammon/model/enum1/color.ts';
import type { Player } from '../rules/backgammon/model/player.ts';
import type { Desk } from './desk.ts';
import { type GameRecord, readRecord, writeRecord } from './game-record.ts';
import { showWayBack } from './way-back.ts';

/** The pips that each player has to go at the start of a game. */
const START_PIPS = 167;

/** Saves and loads the whole state of a game, for the slots and for undo. */
export class DeskSaves {
  /** A record of the position after the roll, and one after each step of this turn. */
  curUndoSaves: string[] = [];

  constructor(
    private readonly desk: Desk,
    private readonly today: () => Date,
  ) {}

  /** Whether it is a human's turn and they have a step to take back. */
  isUndoAvailable(): boolean {
    const { playersType, game } = this.desk;
    return this.curUndoSaves.length > 1 && playersType[game.currentPlayer.index - 1] === 'human';
  }

  undo(): void {
    if (this.curUndoSaves.length > 1) {
      void this.desk.main.sdk.trackEvent('EVENT_CUSTOM', { event: 'EVENT_UNDO' });
      this.curUndoSaves.pop();
    }
    const record = readRecord(this.curUndoSaves[this.curUndoSaves.length - 1] ?? null);
    if (!record) return;
    const { curTheme, curThemeChess, view } = this.desk;
    const { chips } = view;
    // Undo keeps the current themes, which the player may have changed on the pause screen.
    this.restore({ ...record, curTheme, curThemeChess });
    showWayBack(this.desk, chips);
  }

  noteStep(): void {
    this.curUndoSaves.push(this.saveGame(-1));
  }

  forgetSteps(): void {
    this.curUndoSaves = [];
  }

  /** Saves the game in a slot and returns the slot's name. With −1, it saves nothing and returns the record. */
  saveGame(slot: number): string {
    const text = this.write();
    return slot < 0 ? text : saveToSlot(this.desk.main.saves, slot, text, this.today());
  }

  /** Loads a record, or the game in a slot. If the record isn't complete, this changes nothing and returns false. */
  loadSave(slot: number, text = ''): boolean {
    const isUndo = slot < 0 && text !== '';
    const record = readRecord(isUndo ? text : readSlot(this.desk.main.saves, slot));
    if (!record) return false;
    this.restore(record);
    if (isUndo) return true;
    // The record doesn't contain the pips that the players have rolled. They are at least those that they have moved.
    const { game } = this.desk;
    const moved = (player: Player) => Math.max(0, START_PIPS - game.calculatePip(game.board, player));
    this.desk.numMoves = [moved(game.player1), moved(game.player2)];
    // Undo must not bring back steps of the previous game.
    this.forgetSteps();
    if (record.diesRolled) this.noteStep();
    return true;
  }

  private write(): string {
    const { desk } = this;
    const { game, view } = desk;
    const state = {
      ...desk.turn,
      hideHints: desk.hideHints,
      inversedColors: desk.inversedColors,
      playersType: desk.playersType,
      doublingControl: game.doublingControl,
      doublingValue: game.doublingValue,
      turn: game.turn,
      curTheme: desk.curTheme,
      curThemeChess: desk.curThemeChess,
      computerLevel: desk.computerLevel,
      x2IsOn: desk.x2IsOn,
      isDeal: desk.isDeal,
      numPoints: desk.numPoints,
      numPointsRound: desk.numPointsRound,
      curRound: desk.curRound,
      winPoints: desk.winPoints,
      gameFinished: desk.gameFinished,
      rollBtnVis: view.rollBtn.visible,
      x2BtnVis: view.x2Btn.visible,
      diesUsed: view.dice.dice.map((die) => die.isUsed) as [boolean, boolean, boolean, boolean],
    };
    return writeRecord(state, game.player1, game.player2, game.board);
  }

  private restore(record: GameRecord): void {
    const { desk } = this;
    const { game, view } = desk;
    desk.dropPending();
    const { numMovesRemain, turnNumMoves, diesRolled, hideHints, inversedColors, x2IsOn, playersType } = record;
    Object.assign(desk.turn, { numMovesRemain, turnNumMoves, diesRolled });
    Object.assign(desk, { hideHints, inversedColors, x2IsOn, playersType });
    const { curTheme, curThemeChess, computerLevel, isDeal, curRound, winPoints, gameFinished } = record;
    Object.assign(desk, { curTheme, curThemeChess, computerLevel, isDeal, curRound, winPoints, gameFinished });
    desk.numPoints = record.numPoints;
    desk.numPointsRound = record.numPointsRound;

    for (const name of ['player1', 'player2'] as const) {
      const player = game[name];
      const stored = record[name];
      player.color = Color.named(stored.color.name);
      for (const die of ['die1', 'die2'] as const) {
        const { isUsed, value, color } = stored[die];
        Object.assign(player[die], { isUsed, value, color: Color.named(color.name) });
      }
    }
    const { turn, doublingControl, doublingValue } = record;
    Object.assign(game, {
      turn,
      doublingControl,
      doublingValue,
      gameOver: false,
      winner: 0,
      undoStack: new UndoStack(),
    });
    game.board.loadFrom(record.board);

    view.show(game);
    view.x2Die.show(game);
    view.rollBtn.visible = record.rollBtnVis;
    view.x2Btn.visible = record.x2BtnVis;
    this.restoreDice(record);
    desk.ingameMenu.reset();
    desk.ingameMenu.updateHighlightPanel();
  }

  /** Shows the dice as they were saved. Play then continues as after a roll. */
  private restoreDice({ diesRolled, turnNumMoves, diesUsed }: GameRecord): void {
    const { dice } = this.desk.view;
    const { die1, die2 } = this.desk.game.currentPlayer;
    dice.put([die1.value, die2.value]);
    dice.dice[2]!.value = dice.dice[3]!.value = die1.value;
    diesUsed.forEach((isUsed, i) => {
      dice.dice[i]!.isUsed = isUsed;
    });
    dice.show(!diesRolled ? 0 : turnNumMoves > 2 ? 4 : 2);
  }
}
