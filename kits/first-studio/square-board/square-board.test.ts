// @vitest-environment happy-dom
import type { Text } from 'pixi.js';
import { expect, test, vi } from 'vitest';
import { comesDown, screenOpened } from '../../../platform/pointers.ts';
import { memoryStore } from '../../../platform/storage.ts';
import { boardBed } from '../board-games/board-bed.fixture.ts';
import { whole } from '../board-games/record-checks.ts';
import { SaveLoadWindow } from '../board-games/save-load-window.ts';
import { cornerOf } from './cells.ts';
import type { IngameMenu } from './ingame-menu.ts';
import type { PausingWindow } from './pausing-window.ts';
import { PodiumScreen, timeText } from './podium-screen.ts';
import { SquareDesk } from './square-desk.ts';
import { openSquareGame, publishSquareGame } from './start.ts';

// Simulate a phone, on which two players can sit opposite each other.
vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Android');

/** A game with two pieces. Each one moves forward by one row and can take the other. */
class Race extends SquareDesk<number, number> {
  readonly levels = [0, 1];
  readonly lowerSide = 0;
  readonly positionChecks = { at: whole(0, 63), other: whole(0, 63), moves: whole(0) };
  /**
   * The cell of each side's piece, by side, or -1 once it has been taken. Side 0 starts in the
   * bottom row and side 1 in the top row.
   */
  places: [number, number] = [60, 4];
  moves = 0;
  undone = 0;

  get mover() {
    return (this.moves % 2) as 0 | 1;
  }
  pictureOf(type: number) {
    return type;
  }
  /**
   * A piece's type is its side plus 1. An empty cell gives 0, because `indexOf` returns -1 there.
   */
  cells() {
    return Array.from({ length: 64 }, (_, cell) => this.places.indexOf(cell) + 1);
  }
  sideOf(type: number) {
    return (type - 1) as 0 | 1;
  }
  /**
   * The direction comes from the side to move and not from the piece on the cell: 60 leads to 52
   * for side 0, and 4 leads to 12 for side 1.
   */
  goalsOf(cell: number) {
    return [cell + (this.mover ? 8 : -8)];
  }
  lastMove() {
    return null;
  }
  /**
   * The type of the other side's piece, if that has been taken. For side 0 this is 2 - 0 = 2.
   */
  takenBy(side: 0 | 1) {
    return this.places[1 - side]! < 0 ? [2 - side] : [];
  }
  get canUndo() {
    return this.moves > 0 && !this.hideHints;
  }
  undo() {
    this.undone++;
    this.dropPending();
    this.newGame();
  }
  newGame() {
    this.places = [60, 4];
    this.moves = 0;
    this.begin();
  }
  tryMove(from: number, to: number) {
    if (!this.goalsOf(from).includes(to)) return false;
    // Look for a taken piece before the mover's new place is written, otherwise `indexOf` could
    // find the mover itself. `moves` goes up after that, because `mover` is derived from it and
    // would already name the other side.
    const taken = this.places.indexOf(to);
    if (taken >= 0) this.places[taken] = -1;
    this.places[this.mover] = to;
    this.moves++;
    this.step(from, to);
    return true;
  }
  /**
   * The cell of side 1's piece is the whole question, so a change of `places[1]` alone makes it a
   * different one. The answer is the cell to go to.
   */
  question() {
    return this.places[1];
  }
  playAnswer(answer: number) {
    this.tryMove(this.places[1], answer);
  }
  position() {
    return { at: this.places[0], other: this.places[1], moves: this.moves };
  }
  restore({ at, other, moves }: Record<string, number>) {
    this.places = [at!, other!];
    this.moves = moves!;
    this.begin();
  }
}

const SIZES: Record<string, readonly [number, number]> = { plashka1: [564, 125], plashka2: [564, 125] };
const PICTURES = 'menu_1 undo_1 set1_1 set1_2 save load_a Back-001 resume home_copy win1 fs_clock sound';
for (const name of PICTURES.split(' ')) SIZES[name] = [74, 74];

/**
 * Starts a game on a simulated screen. A width of 844 gives a height of 844 - 422 = 422, a wide
 * screen, and 390 gives 649, an upright one. Two calls with the same `store` share their saved
 * games.
 */
function open({ computer = false, width = 844, store = memoryStore() } = {}) {
  const bed = boardBed(SIZES, { width, height: 844 - width / 2, leastWidth: 890, store });
  const { main } = bed;
  /** One function for each open question. Calling it answers the question. */
  const asked: ((answer: number | null) => void)[] = [];
  let seconds = 0;
  // `splice(0)` empties the list while it hands out the open questions, which are then answered
  // with null. So `asked.length` is 0 after a drop.
  const drop = () => asked.splice(0).forEach((give) => void give(null));
  const thinker = { ask: () => new Promise<number | null>((give) => asked.push(give)), drop };
  let desk!: Race;
  main.start(() => {
    // This clock stands still until `wait` moves it, whatever `run` does, so stored durations are
    // exact. `Date` carries seconds beyond 59 over into minutes.
    desk = new Race(main, thinker, () => new Date(2026, 2, 5, 0, 0, seconds));
    openSquareGame(desk, {
      panels: { menu: 'menu_1', undo: 'undo_1', taken: { left: 100, perRow: 6 } },
      setup: { computer: 1, colours: { a2: 'white', a3: 'black' } },
      idleGames: [
        { pieces: {}, moves: [] },
        { pieces: {}, moves: [] },
      ],
    });
    main.openMenus.at(-1)!.close();
  });
  // The players must be set before `newGame`, because the panels read them when a game begins.
  if (computer) desk.playersType = ['human', 'computer'];
  else desk.playersType = ['human', 'human'];
  main.newGame(true);
  const tapCell = (cell: number) => {
    const { x, y } = cornerOf(cell);
    bed.tap(desk.view.x + x + 40, desk.view.y + y + 40);
  };
  const wait = (by: number) => {
    seconds += by;
  };
  return { ...bed, desk, asked, tapCell, wait };
}

test('a press selects a piece and shows where it can go, and the next press moves it there', async () => {
  const { desk, tapCell, run, sounds } = open();
  const lights = () => desk.view.legalMovesHighlights.flatMap((light, cell) => (light.visible ? [cell] : []));
  tapCell(60);
  // A press right after the start is refused, and the same press is accepted half a second later.
  // That is why other tests also run for 0.5 before they tap a cell.
  expect(desk.selectedChess).toBeNull();
  await run(0.5);
  tapCell(4);
  expect(desk.selectedChess).toBeNull();
  tapCell(60);
  expect([desk.selectedChess?.pos, lights()]).toEqual([60, [52]]);
  // Cell 51 isn't a goal of the piece on 60, so this press drops the selection and its marks.
  tapCell(51);
  expect([desk.selectedChess, lights()]).toEqual([null, []]);
  tapCell(60);
  tapCell(52);
  const piece = desk.view.movingChess!;
  // The piece glides up the screen from cell 60, so right after the press its y is still larger
  // than that of its goal.
  expect([desk.isBusy, piece.y > cornerOf(52).y + 10, sounds]).toEqual([true, true, ['move']]);
  await run(0.7);
  expect([desk.isBusy, piece.pos, piece.y]).toEqual([false, 52, cornerOf(52).y]);
});

test('a player who keeps tapping after a screen has closed selects no piece', async () => {
  const { main, desk, run, tapCell } = open();
  await run(0.5);
  const { x, y } = cornerOf(60);
  const spot = { id: 1, x: desk.view.x + x + 40, y: desk.view.y + y + 40 };
  const { row } = comesDown(spot);
  screenOpened();
  // This press hands on the `row` of the one before `screenOpened`, so it continues the earlier
  // taps. The `tapCell` at the end has no such link and does select the piece.
  main.press(spot.x, spot.y, comesDown(spot, row));
  await run(0.1);
  main.release(spot.x, spot.y);
  await run(0.1);
  expect(desk.selectedChess).toBeNull();
  tapCell(60);
  expect(desk.selectedChess?.pos).toBe(60);
});

test('the computer moves when its answer is ready, and an answer to an old position is ignored', async () => {
  const { desk, asked, tapCell, run, tapImage } = open({ computer: true });
  await run(0.5);
  tapCell(60);
  tapCell(52);
  await run(0.8);
  expect([asked.length, desk.view.aiThinkingMC.visible]).toEqual([1, true]);
  tapImage('undo_1');
  await run(0.1);
  // Undo drops the open question, which empties `asked`, and then starts the game afresh. So the
  // move has to be played again below.
  expect([desk.undone, asked.length, desk.moves, desk.view.aiThinkingMC.visible]).toEqual([1, 0, 0, false]);
  await run(0.5);
  tapCell(60);
  tapCell(52);
  await run(0.8);
  // If the position changes while the computer thinks, the computer gets a new question.
  desk.places[1] = 5;
  // `places` was written directly, without a drop, so the question about cell 4 stays open as
  // `asked[0]` beside the new one about cell 5.
  await run(0.1);
  asked[0]!(12);
  await run(0.1);
  expect(desk.moves).toBe(1);
  desk.places[1] = 4;
  await run(0.1);
  // While the game is paused, nothing moves behind the screen.
  tapImage('menu_1');
  // The piece is back on cell 4, where 4 + 8 = 12 is a legal answer to the latest question. The
  // answer is kept during the pause and played after `resume`.
  asked.at(-1)!(12);
  await run(1);
  expect(desk.moves).toBe(1);
  tapImage('resume');
  await run(0.1);
  expect([desk.moves, desk.places[1]]).toEqual([2, 12]);
});

test('a saved game is loaded with its settings and its time, and a damaged one counts as an empty slot', async () => {
  const store = memoryStore();
  const { main, desk, run, tapCell, tapImage, wait, calls } = open({ store });
  await run(0.5);
  tapCell(60);
  tapCell(52);
  await run(0.8);
  wait(65);
  tapImage('menu_1');
  await run(0.5);
  tapImage('save');
  await run(0.5);
  tapImage('save');
  expect(main.saves.getVar('saves')).toEqual(['2026.03.05']);
  // biome-ignore format: one line for the game, one for its settings
  expect(JSON.parse(String(main.saves.getVar('2026.03.05')))).toEqual({
    at: 52, other: 4, moves: 1, playersType: ['human', 'human'], inversedColors: false,
    twoPlayersViewOption: 0, hideHints: false, computerLevel: 1, duration: 65,
  });
  tapImage('Back-001');
  await run(0.5);
  expect(calls.at(-1)).toEqual(['trackScreen', 'SCREEN_PAUSE']);

  // This game starts against the computer, so the two humans expected below must come from the
  // saved game.
  const later = open({ store, computer: true });
  const record = String(later.main.saves.getVar('2026.03.05'));
  later.main.saves.setVar('saves', ['2026.03.05', 'broken']);
  // The text "x" fails the check for `moves` in `positionChecks`, while the rest of the record
  // stays valid.
  later.main.saves.setVar('broken', record.replace('"moves":1', '"moves":"x"'));
  // An advert is shown first. Until it closes, further presses are ignored.
  let closeAdvert = () => {};
  later.main.beforeLoad = () => new Promise<void>((closed) => (closeAdvert = closed));
  const window = later.main.addChild(new SaveLoadWindow(true));
  await later.run(0.5);
  // Slot 1 is the damaged game, so the first press of `load_a` loads nothing. The second one, on
  // slot 0, starts the advert, and `Back-001` comes while that is still open.
  window.curSelection = 1;
  later.tapImage('load_a');
  window.curSelection = 0;
  later.tapImage('load_a');
  later.tapImage('Back-001');
  await later.run(0.1);
  expect(later.desk.moves).toBe(0);
  closeAdvert();
  await later.run(0.1);
  expect([later.desk.moves, later.desk.duration, later.desk.playersType.join()]).toEqual([1, 65, 'human,human']);
  expect(desk.canLoad('{}')).toBe(false);

  // Only the position and the players must be complete. Other values can be missing or wrong, and are ignored then.
  const { at, other, moves } = JSON.parse(record);
  const bare = { at, other, moves, playersType: ['human', 'computer'], computerLevel: 7, duration: 'x' };
  later.main.saves.setVar('broken', JSON.stringify(bare));
  // Both values differ from their defaults, which shows what loading does with each. `hideHints`
  // is missing in the record and goes back to false. Level 7 isn't in `levels`, so the level keeps
  // the 0 set here.
  Object.assign(later.desk, { hideHints: true, computerLevel: 0 });
  expect(later.desk.loadSave(1)).toBe(true);
  const { playersType, hideHints, computerLevel, duration } = later.desk;
  expect([playersType[1], hideHints, computerLevel, duration]).toEqual(['computer', false, 0, 0]);
});

// The angles belong to the lower and the upper panel, in this order. The upper one turns to the
// far side if the view option is 1, both players are human and the device is a phone.
test.each([
  ['panels beside the board', 844, 1, [90, -90]],
  ['panels above and below the board', 390, 1, [0, 180]],
  ['two players on the same side', 390, 0, [0, 0]],
])('each panel faces the player who reads it (%s)', async (_, width, view, angles) => {
  const { main, desk } = open({ width });
  desk.twoPlayersViewOption = view;
  // Side 1's piece counts as taken, so the strip of side 0, the lower one, shows one piece and the
  // upper strip none.
  desk.places = [60, -1];
  main.ingameMenu!.onResize();
  const [upper, lower, upperTakens, lowerTakens] = (main.ingameMenu as IngameMenu).children;
  expect([lower!.angle, upper!.angle]).toEqual(angles);
  const shown = [upperTakens!, lowerTakens!].map((strip) => strip.children.filter((child) => child.visible).length);
  expect(shown).toEqual([0, 1]);
  for (const panel of [upper!, lower!]) {
    const { left, right, top, bottom } = panel.getBounds();
    // On a short upright screen the lower panel is placed 4 units beyond the bottom edge, hence
    // the allowance.
    expect([left >= 0, right <= main.sWidth, top >= 0, bottom <= main.sHeight + 4]).toEqual([true, true, true, true]);
  }
});

test('on the result screen the winner stands higher, and the home button waits for the host', async () => {
  const { main, run, calls, image, desk } = open();
  await run(0.5);
  const pieces = ['set1_1', 'set1_2'] as const;
  main.addChild(new PodiumScreen({ pieces, winner: 1, outcome: 'won', hasHumanWon: true, seconds: 3725 }));
  await run(1.9);
  // `image` throws for a hidden picture. At 1.9 seconds the home button is still hidden, and 0.3
  // seconds later it has appeared.
  expect(() => image('home_copy')).toThrow();
  // The winner is centred at x 149 and the loser at 51. With pictures 74 wide, their left edges
  // are at 112 and 14.
  expect(image('set1_2').x).toBeGreaterThan(image('set1_1').x);
  await run(0.3);
  expect(calls.at(-1)).toEqual(['trackEvent', 'EVENT_LEVELSUCCESS', { levelName: desk.levelName }]);
  expect(image('home_copy').visible).toBe(true);
  expect(timeText(3725)).toBe('01:02:05');
});

test('windows that a script of the page opens pause the game until the last one has closed', async () => {
  const { desk, main, run } = open();
  publishSquareGame(Race, desk);
  const page = window as unknown as { InformWindow: typeof PausingWindow };
  const seen = () => [main.paused, page.InformWindow.isActive];
  const asked = new page.InformWindow('Well?', true, null, null);
  expect([asked.parent, ...seen()]).toEqual([main, true, true]);
  asked.noClick();
  expect(seen()).toEqual([false, false]);
  // Two notices that close by themselves, one after the other.
  for (const text of ['Well', 'then']) {
    new page.InformWindow(text, false, null, null, 0, true);
    await run(1);
  }
  // A notice is still open here, so the pause must hold. The state to return to is noted when the
  // first window opens. If the second notice noted it too, it would find the game paused and leave
  // it so.
  expect(seen()).toEqual([true, true]);
  await run(1);
  expect(seen()).toEqual([false, false]);
});

test('scripts of the page can press the choices before a game, but level and colours only with one player', () => {
  const { desk } = open();
  publishSquareGame(Race, desk);
  const page = window as unknown as { PlayMenu: new (isOnePLayer: boolean) => Record<string, () => void> };
  const choose = (isOnePlayer: boolean) => {
    const setup = new page.PlayMenu(isOnePlayer);
    for (const press of ['minDiff', 'blackColorClick', 'clearModeClick']) setup[press]!();
    return [desk.computerLevel, desk.inversedColors, desk.hideHints];
  };
  // Both calls work on the same desk, so their order matters. With two players the level and the
  // colours keep their defaults, and the second call then changes them. `hideHints` is already
  // true by then and stays so.
  expect(choose(false)).toEqual([1, false, true]);
  expect(choose(true)).toEqual([0, true, true]);
});

test('scripts of the page can read and change the game through global variables, with immediate effect', async () => {
  const { desk, running, run, tapCell, image } = open();
  publishSquareGame(Race, desk);
  const page = window as unknown as { Main: { current: Record<string, () => void> & { fullStop: boolean } } };
  const { current: main } = page.Main;
  main.fullStop = true;
  expect([running.stops('frames'), main.fullStop]).toEqual([true, true]);
  main.resumePublisherApi!();
  expect(running.stops('frames')).toBe(false);
  main.mute!();
  expect([desk.main.sounds.muted, desk.main.saves.getVar('muted')]).toEqual([true, 'true']);
  const board = desk as unknown as { chesses: { isFirstPlayer: boolean; row: number }[]; x: number };
  // Pieces are created in the order of their cells, so the one on cell 4, in row 0, comes before
  // the one on cell 60, in row 7.
  expect(board.chesses.map(({ isFirstPlayer, row }) => [isFirstPlayer, row])).toEqual([
    [false, 0],
    [true, 7],
  ]);
  await run(0.5);
  tapCell(60);
  tapCell(52);
  await run(0.8);
  expect(image('undo_1').visible).toBe(true);
  // `canUndo` of this game is false while hints are hidden, so the setting alone removes the
  // button, without a move.
  desk.hideHints = true;
  await run(0.1);
  expect(() => image('undo_1')).toThrow();
  board.x = 5;
  expect(desk.view.x).toBe(5);
});

test('scripts of the page can add a text to a menu, and play a sound by its file name and its own name', () => {
  const { desk, main, sounds } = open();
  publishSquareGame(Race, desk);
  const menu = main.ingameMenu as unknown as { addTextField(...values: unknown[]): Text };
  const { parent, x, y, anchor, style } = menu.addTextField('Aalgrs', 24.5, 0xff0000, true, 'RIGHT', 10, 20, 100);
  // Text aligned to the right is anchored at its right end, so x is the left edge plus the width:
  // 10 + 100 = 110. The size 24.5 is cut to 24.
  expect([parent, x, y, anchor.x]).toEqual([menu, 110, 20, 1]);
  expect(style).toMatchObject({ fontFamily: 'Aalgrs', fontSize: 24, fill: 0xff0000, fontWeight: 'bold' });
  main.sounds.playSound('sprite', 'move');
  expect(sounds.at(-1)).toBe('move');
});
