// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { handFrames } from '../../../tools/bed/fakes.ts';
import { getSprite, globals } from '../globals.ts';
import { ON_BUT_NO_DOWN, ON_BUT_YES_DOWN } from '../settings.ts';
import { openTestPage } from '../test-page.fixture.ts';
import { CLevelBut } from '../widgets/CLevelBut.ts';
import { CAreYouSurePanel } from './CAreYouSurePanel.ts';
import { CConfirmPanel } from './CConfirmPanel.ts';
import { CCreditsPanel } from './CCreditsPanel.ts';
import { CLevelMenu, type LevelMenuOptions } from './CLevelMenu.ts';
import { CPause } from './CPause.ts';
import { CTapPause } from './CTapPause.ts';

/** A game screen that records which of its methods the panels call. */
function watchGame(ticker: { paused: boolean }) {
  const log: string[] = [];
  globals.s_oGame = {
    update() {},
    // Unlike the other recorders, this one also acts: the flag reaches the ticker, so a panel that
    // pauses the game really halts the tweens that a test runs there.
    pause: (flag) => {
      ticker.paused = flag;
      log.push(`pause ${flag}`);
    },
    setPause: (flag) => log.push(`setPause ${flag}`),
    setStartGame: (flag) => log.push(`start ${flag}`),
    onExit: () => log.push('exit'),
  };
  return log;
}

test('the exit question leaves the match only once on YES, and continues the match on NO', () => {
  const { stage, ticker, tap, play } = openTestPage(handFrames());
  const log = watchGame(ticker);
  // The buttons lie 150 to each side of the centre (500, 400) and 50 below it, so YES is tapped at
  // (650, 450) and NO at (350, 450).
  const ask = () =>
    new CAreYouSurePanel({ text: 'SURE?', style: { size: 30 }, textY: -100, buttons: { x: 150, y: 50 } });
  ask();
  play(1.1);
  tap(650, 450);
  // The second press must add nothing to the log. The answer takes effect between 0.2 and 0.5
  // seconds after the press, hence the two checks.
  tap(650, 450);
  play(0.2);
  expect(log).toEqual([]);
  play(0.3);
  // `splice(0)` also empties the log, so the NO part below starts from nothing.
  expect(log.splice(0)).toEqual(['start true', 'exit']);
  expect(stage.children).toHaveLength(0);

  ask();
  play(1.1);
  tap(350, 450);
  play(0.5);
  expect(log).toEqual(['start true']);
});

test('a press beside the credits opens the site, too, until the credits close', () => {
  const { tap, play } = openTestPage(handFrames());
  // The spy keeps the test from opening a real window, and records the address that was passed.
  const opened = vi.spyOn(window, 'open').mockReturnValue(null);
  globals.TEXT_LINK = 'studio.invalid';
  const style = { size: 30 };
  new CCreditsPanel({
    panel: 'msg_box',
    title: { text: 'MADE BY', y: -30, ...style },
    logo: { image: 'logo', y: 0 },
    exit: { x: 200, y: 0 },
    site: { y: 30, opensFrom: 'anywhere' },
  });
  play(1.1);
  tap(20, 20);
  tap(500, 400);
  expect(opened.mock.calls.map(([address]) => address)).toEqual(Array(2).fill('https://studio.invalid'));
  // Exit lies 200 to the right of the centre. No time passes before the next tap, so the site must
  // stop opening at the press itself, not once the panel has gone.
  tap(700, 400);
  tap(20, 20);
  expect(opened).toHaveBeenCalledTimes(2);
  opened.mockRestore();
  // `globals` outlives the test, so the link is cleared for the tests that follow.
  globals.TEXT_LINK = '';
});

test('a question accepts answers only while its panel is at rest', () => {
  const { stage, tap, play } = openTestPage(handFrames());
  const log: string[] = [];
  const panel = new CConfirmPanel('RESET?');
  panel.addEventListener(ON_BUT_YES_DOWN, () => log.push('yes'));
  panel.addEventListener(ON_BUT_NO_DOWN, (values) => {
    log.push(`no ${JSON.stringify(values)}`);
    panel.unload();
  });
  // After 0.4 seconds the panel is still moving and the first YES is lost. At 0.6 seconds it
  // rests, and the same press counts.
  play(0.4);
  tap(680, 520);
  play(0.2);
  tap(680, 520);
  tap(320, 520);
  tap(320, 520);
  // YES leaves the panel open, so NO still answers. The listener of NO unloads the panel, which is
  // why the second NO is ignored.
  expect(log).toEqual(['yes', 'no []']);
  play(0.6);
  expect(stage.children).toHaveLength(0);
});

test("a pause stops the game but not its own button, and doesn't begin if the player closes it at once", () => {
  const { stage, ticker, ticks, tap, play } = openTestPage(handFrames());
  const log = watchGame(ticker);
  const open = () => {
    const pause = new CPause({ text: 'PAUSE', buttonY: 90 });
    globals.s_oInterface = { unloadPause: () => pause.unload() };
  };
  const moving = { x: 0 };
  ticker.scope().to(moving, { x: 100 }, 10);
  open();
  play(0.2);
  const { x } = moving;
  // Emptied in place, because the ticker keeps pushing into this same array.
  ticks.length = 0;
  play(1);
  // One second at 30 ticks a second: ticks go on during the pause, and only the tween stands
  // still.
  expect(ticks).toHaveLength(30);
  expect(moving.x).toBe(x);
  tap(500, 490);
  play(0.2);
  expect(log.splice(0)).toEqual(['pause true', 'pause false']);
  expect(moving.x).toBeGreaterThan(x);
  expect(stage.children).toHaveLength(0);

  open();
  // The first tap comes after 0.1 seconds, before the pause has begun, so `pause true` is never
  // logged. The later taps must not log `pause false` again.
  for (let taps = 0; taps < 4; taps++) {
    play(0.1);
    tap(500, 490);
  }
  expect(log).toEqual(['pause false']);
});

test('a pause that ends with any press ignores presses until the screen is dark', () => {
  const { ticker, tap, play } = openTestPage(handFrames());
  const log = watchGame(ticker);
  new CTapPause('Pause');
  play(0.2);
  tap(10, 10);
  play(0.5);
  expect(log).toEqual(['setPause true']);
  // Two presses at once must end the pause only once.
  tap(10, 10);
  tap(10, 10);
  play(0.5);
  expect(log).toEqual(['setPause true', 'setPause false']);
});

test('the level menu shows as many levels as fit, opens only unlocked ones, and turns its pages in a circle', () => {
  const { tap, opened, settings } = openTestPage(handFrames(), { NUM_ROWS_PAGE_LEVEL: 9, NUM_COLS_PAGE_LEVEL: 4 });
  const chosen: number[] = [];
  globals.s_iLastLevel = 26;
  const options: LevelMenuOptions = {
    levels: 26,
    decorate() {},
    // `i` counts from 0 but levels count from 1. The fixture's picture for this name is 200 by
    // 100, two states side by side, which gives a button of 100 by 100.
    createButton: (x, y, i, page) =>
      new CLevelBut(x + 50, y + 50, i + 1, getSprite('but_level'), i + 1 <= globals.s_iLastLevel, page),
    button: { width: 100, height: 100, gap: 5 },
    columnX: (column) => column * 150,
    firstRowY: 0,
    page: { x: 500, y: 400 },
    arrows: [
      { image: 'arrow', x: 950, y: 750, turn: 90 },
      { image: 'arrow', x: 50, y: 750, turn: -90 },
    ],
    choose: (index) => chosen.push(index),
  };
  const menu = new CLevelMenu(options);
  // The canvas is 800 pixels high. Two corner buttons leave space for five rows.
  expect(settings.NUM_ROWS_PAGE_LEVEL).toBe(5);
  // Four columns, 150 apart and centred on x = 500, put the button centres at 275, 425, 575 and
  // 725. This tap hits index 0.
  tap(275, 160);
  tap(950, 750);
  // The second page has six levels in two rows, centred as one block.
  tap(275, 340);
  // From the last page the forward arrow leads to the first, where the fourth column holds index
  // 3.
  tap(950, 750);
  tap(725, 160);
  // Back from the first page leads to the last. Its second row and second column hold index 20 + 4
  // + 1 = 25.
  tap(50, 750);
  tap(425, 460);
  expect(chosen).toEqual([0, 20, 3, 25]);
  menu.unload();

  // Now only the first level is unlocked, so the tap on the second one must leave `chosen` at its
  // four entries.
  globals.s_iLastLevel = 1;
  new CLevelMenu(options);
  tap(425, 160);
  expect(chosen).toHaveLength(4);
  tap(940, 60);
  expect(opened).toEqual(['menu']);
  expect(globals.s_oLevelMenu).toBeNull();
});
