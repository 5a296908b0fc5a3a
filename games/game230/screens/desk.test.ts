// @vitest-environment happy-dom
import type { Sprite } from 'pixi.js';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { InformWindow } from '../../../kits/first-studio/board-games/inform-window.ts';
import { SaveLoadWindow } from '../../../kits/first-studio/board-games/save-load-window.ts';
import { comesDown } from '../../../platform/pointers.ts';
import { memoryStore } from '../../../platform/storage.ts';
import { type Position, setPosition } from '../rules/positions.fixture.ts';
import { readRecord } from './game-record.ts';
import { type PlayedGame, playedGame } from './played-game.fixture.ts';

let game: PlayedGame;

async function start(players: 'one' | 'two' = 'two', options: Parameters<typeof playedGame>[0] = {}): Promise<void> {
  game = playedGame(options);
  game.desk.playersType = ['human', players === 'one' ? 'computer' : 'human'];
  game.main.openMenus.at(-1)!.close();
  game.main.newGame(true);
  await game.run(0.5);
}

/** Sets up a position in which player 1 has thrown these dice. */
async function place(position: Position, dice: [number, number]): Promise<void> {
  const { desk } = game;
  setPosition(desk.game, position);
  desk.isDeal = false;
  desk.game.turn = 1;
  const { die1, die2 } = desk.game.player1;
  Object.assign(die1, { value: dice[0], isUsed: false });
  Object.assign(die2, { value: dice[1], isUsed: false });
  const steps = dice[0] === dice[1] ? 4 : 2;
  Object.assign(desk.turn, { numMovesRemain: steps, turnNumMoves: steps, diesRolled: true });
  desk.view.show(desk.game);
  desk.view.rollBtn.visible = false;
  desk.saves.forgetSteps();
  desk.saves.noteStep();
  await game.run(0.1);
}

const stones = (index: number) => game.desk.game.board.places[index]!.stones.length;

describe('a turn', () => {
  beforeEach(() => start());

  test('one tap on a far point plays both dice', async () => {
    await place({ 0: 2, 23: -5 }, [2, 3]);
    const [near] = game.legalMoves();
    game.step(Object.assign(near!, { destIndex: 5 }));
    await game.run(3);
    expect([stones(0), stones(5), game.desk.game.turn]).toEqual([1, 1, 2]);
  });

  test('a press counts as soon as the dice are at rest', async () => {
    const { desk } = game;
    game.tapBoard(desk.view.rollBtn.x, desk.view.rollBtn.y);
    while (desk.isBusy) await game.run(0.05, 0.05);
    const [move] = game.legalMoves();
    const chip = desk.view.getChipByStone(move!.stone)!;
    game.tapBoard(chip.x + 26, chip.y + 26);
    expect(desk.view.lights.hasSelection).toBe(true);
  });

  test('a checker on the bar can be tapped everywhere, even where it covers a point', async () => {
    await place({ bar1: 1, 5: 2, 6: 2, 17: 2, 18: 2, 23: -5 }, [1, 2]);
    const { view, human } = game.desk;
    const bar = view.chips.find(({ stone }) => game.desk.game.board.bar.stones.contains(stone))!;
    for (const x of [2, 26, 50]) {
      human.clear();
      game.tapBoard(bar.x + x, bar.y + 26);
      expect(human.selectedChip).toBe(bar);
    }
  });

  test('a double gives four steps, and all but the last can be taken back', async () => {
    const { desk } = game;
    await place({ 0: 4, 23: -5 }, [1, 1]);
    for (let i = 0; i < 3; i++) {
      game.step(game.legalMoves()[0]!);
      await game.run(1);
    }
    expect(desk.view.dice.dice.map((die) => die.isUsed)).toEqual([true, true, true, false]);
    expect(desk.turn.numMovesRemain).toBe(1);
    // The pause screen changes the theme in the same way.
    desk.curTheme = 3;
    for (let i = 0; i < 3; i++) {
      expect(desk.isUndoAvailable()).toBe(true);
      game.tapImage('undo_1');
      await game.run(0.2);
    }
    expect([stones(0), desk.turn.numMovesRemain, desk.isUndoAvailable(), desk.curTheme]).toEqual([4, 4, false, 3]);
    expect(desk.view.dice.dice.some((die) => die.isUsed)).toBe(false);
    await game.run(0.3);
    const { chips } = desk.view;
    expect(chips.map(({ x, y }) => ({ x, y }))).toEqual(chips.map(({ stone }) => desk.view.getPosition(stone)));
    expect(game.calls.at(-1)).toEqual(['trackEvent', 'EVENT_CUSTOM', { event: 'EVENT_UNDO' }]);
  });

  test('checkers that can move light up if the player hesitates or taps in vain', async () => {
    await place({ 0: 4, 5: 3, 23: -5, 7: -2 }, [2, 1]);
    const shown = () => {
      const ring = game.main.batch.getTexture('chip_highlight');
      return (game.main.canvas.children as Sprite[]).filter(({ texture, visible }) => visible && texture === ring);
    };
    expect(shown()).toHaveLength(0);
    await game.run(3);
    expect(shown()).toHaveLength(2);
    const { x, y } = game.desk.view.pointEnd(0);
    game.tapBoard(x, y + 20);
    expect(shown()).toHaveLength(1);
    game.tapBoard(320, 300);
    await game.run(0.1);
    expect(shown()).toHaveLength(2);
    game.desk.hideHints = true;
    await game.run(3);
    expect(shown()).toHaveLength(0);
  });

  test("further taps where the resume button was don't select the checker behind it", async () => {
    await place({ 0: 4, 23: -5 }, [2, 1]);
    const { main, desk } = game;
    const { x, y } = desk.view.pointEnd(0);
    const spot = { id: 1, x: desk.view.x + x, y: desk.view.y + y + 20 };
    game.tapImage('menu_1');
    await game.run(0.5);
    const { row } = comesDown(spot);
    game.tapImage('resume');
    await game.run(0.5);
    main.press(spot.x, spot.y, comesDown(spot, row));
    await game.run(0.1);
    main.release(spot.x, spot.y);
    await game.run(0.1);
    expect(desk.human.selectedChip).toBeNull();
    game.tapBoard(x, y + 20);
    expect(desk.human.selectedChip).not.toBeNull();
  });

  test('a player without a legal step sees a message, and the turn passes', async () => {
    await place({ 0: 1, 1: -2, 2: -2 }, [1, 2]);
    game.desk.view.dice.put([1, 2]);
    await game.run(0.2);
    expect(InformWindow.isActive).toBe(true);
    await game.run(1.4);
    expect(game.desk.game.turn).toBe(2);
    await game.run(1);
    expect(InformWindow.isActive).toBe(false);
  });

  test('undoing a step also cancels the pass that it caused', async () => {
    await place({ 0: 1, 1: -2, 4: -2 }, [3, 1]);
    game.step(game.legalMoves()[0]!);
    await game.run(0.05);
    game.tapImage('undo_1');
    await game.run(2);
    expect([game.desk.game.turn, game.desk.turn.numMovesRemain, InformWindow.isActive]).toEqual([1, 2, false]);
  });

  test('bearing off the last checker ends the game, and gammon and cube multiply the points', async () => {
    const { desk } = game;
    await place({ 23: 1, 10: -15 }, [2, 1]);
    desk.game.doublingValue = 2;
    game.step(game.legalMoves()[0]!);
    await game.run(1);
    expect([desk.gameFinished, desk.numPoints]).toEqual([true, [4, 0]]);
  });

  test('turning the device moves the trays, and taps still hit the same points', async () => {
    await place({ 18: 3, 0: -15 }, [6, 5]);
    game.step(game.legalMoves()[0]!);
    await game.run(1);
    game.resize(390, 844);
    const { view } = game.desk;
    const off = view.chips.filter((chip) => chip.isBear);
    expect(off.every((chip) => chip.rotation !== 0 && chip.y > 655)).toBe(true);
    game.step(game.legalMoves()[0]!);
    await game.run(1);
    expect(stones(18)).toBe(1);
  });
});

test('on an upright phone, the panel of the second human faces the far side', async () => {
  vi.stubGlobal('navigator', { userAgent: 'iPhone' });
  await start('two', { width: 390, height: 844 });
  vi.unstubAllGlobals();
  const angles = () => game.desk.ingameMenu.children.map((panel) => panel.angle);
  expect(angles()).toEqual([180, 0]);
  game.resize(844, 390);
  expect(angles()).toEqual([90, 90]);
});

describe('the cube', () => {
  test('goes to the player who accepts a double, and a refusal ends the game', async () => {
    await start();
    const { desk } = game;
    desk.x2IsOn = true;
    await place({ 0: 2, 23: -2 }, [1, 2]);
    const { x2Btn } = desk.view;
    const passTurn = async () => {
      const turn = desk.game.turn;
      await game.play(() => desk.game.turn !== turn);
      await game.run(2);
    };
    await passTurn();
    game.tapBoard(x2Btn.x, x2Btn.y);
    await game.run(0.5);
    game.tapImage('yes');
    await game.run(0.5);
    expect([desk.game.doublingValue, desk.game.doublingControl, x2Btn.visible]).toEqual([2, 1, false]);
    await passTurn();
    expect(x2Btn.visible).toBe(true);
    await passTurn();
    expect(x2Btn.visible).toBe(false);
    await passTurn();
    game.tapBoard(x2Btn.x, x2Btn.y);
    await game.run(0.5);
    game.tapImage('no');
    expect([desk.gameFinished, desk.numPoints]).toEqual([true, [2, 0]]);
  });
});

describe('saved games', () => {
  test('two games saved on one day get different names, and loading restores the whole game', async () => {
    const store = memoryStore();
    await start('two', { store });
    await place({ 0: 2, 12: 4, 23: -5 }, [5, 2]);
    const { main, desk } = game;
    const first = desk.saveGame(3);
    game.step(game.legalMoves()[0]!);
    await game.run(1);
    const second = desk.saveGame(1);
    expect(first).toMatch(/^\d{4}\.\d\d\.\d\d$/);
    expect(second).toBe(`${first}_1`);
    expect(main.saves.getVar('saves')).toEqual([null, second, null, first]);
    expect(desk.saveGame(3)).toBe(first);

    await start('one', { store });
    expect(game.desk.loadSave(0)).toBe(false);
    expect(game.desk.loadSave(1)).toBe(true);
    expect([stones(0), game.desk.turn.numMovesRemain, game.desk.playersType[1]]).toEqual([1, 1, 'human']);
    expect(game.desk.isUndoAvailable()).toBe(false);
    // With fewer rolled pips, a win would give too high a best score.
    expect(game.desk.numMoves).toEqual([76, 47]);
    await game.run(0.5);
    game.step(game.legalMoves()[0]!);
    await game.run(1);
    expect(game.desk.game.turn).toBe(2);
  });

  test('the window saves and loads the selected slot', async () => {
    await start();
    const { main, desk } = game;
    const open = (fromHome: boolean) => main.addChild(new SaveLoadWindow(fromHome));
    const inGame = open(false);
    await game.run(0.4);
    inGame.curSelection = 3;
    inGame.loadClick();
    inGame.saveClick();
    expect(main.saves.getVar('saves')).toHaveLength(4);
    const home = open(true);
    home.curSelection = 0;
    home.saveClick();
    expect(main.saves.getVar('saves')).toHaveLength(4);
    desk.curTheme = 4;
    main.paused = true;
    home.curSelection = 3;
    await home.loadClick();
    expect([desk.curTheme, main.paused]).toEqual([1, false]);
    expect(game.calls.at(-1)).toEqual(['trackScreen', 'SCREEN_OTHER', 'SCREEN_SAVELOAD']);
  });

  test('a record has its fields in a fixed order, and incomplete records are refused', async () => {
    await start();
    const text = game.desk.saveGame(-1);
    expect(Object.keys(JSON.parse(text)).join(' ')).toBe(
      'numMovesRemain turnNumMoves diesRolled hideHints inversedColors playersType currentPlayer player1 player2 board ' +
        'doublingControl doublingValue turn curTheme curThemeChess computerLevel x2IsOn isDeal numPoints numPointsRound ' +
        'curRound winPoints gameFinished rollBtnVis x2BtnVis die1IsUsed die2IsUsed die3IsUsed die4IsUsed',
    );
    expect(readRecord(text)).not.toBeNull();
    const record = JSON.parse(text);
    for (const name of Object.keys(record)) {
      if (name !== 'currentPlayer') expect(readRecord(JSON.stringify({ ...record, [name]: undefined }))).toBeNull();
    }
    record.board.places[0].stones.h.pop();
    for (const broken of [JSON.stringify(record), 'null', '[]', '{', '']) expect(readRecord(broken)).toBeNull();
  });
});
