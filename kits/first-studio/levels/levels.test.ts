// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { boxIn } from '../gfx/bounds.ts';
import { isInZones } from './hit-zones.ts';
import { levelBed } from './level-bed.fixture.ts';
import { readTolerantJson } from './tolerant-json.ts';

// Each row pairs a text with the value it must give. In `[x y, null]` a blank alone parts two
// strings, and a text with nothing but a comment gives an empty string.
test.each([
  [
    "{sound: 'fon', autoAlign: TRUE, offset: -12, list: [1, 2,],}",
    { sound: 'fon', autoAlign: true, offset: -12, list: [1, 2] },
  ],
  ['{ a: .5 // half\n b: [x y, null] /* , */ c: "\\u0041\\n", }', { a: 0.5, b: ['x', 'y', null], c: 'A\n' }],
  ['  // nothing', ''],
])('a setup can be written in loose JSON: %s', (text, value) => {
  expect(readTolerantJson(text)).toEqual(value);
});

// `[1 2` fails for its open bracket and not for the absent comma, which the reader accepts in the
// table above.
test.each(['{a: 1', '[1 2', "'open", '{a 1}', '{} x', '"\\q"'])('a broken setup throws an error: %s', (text) => {
  expect(() => readTolerantJson(text)).toThrow();
});

test('an element plays an animation once, repeats it, or stays on its first frame', () => {
  const { element, desk } = levelBed([{ elements: [{ clip: 'mover', name: 'it', x: 650, y: 300 }] }]);
  const it = element('it');
  const done = vi.fn();
  expect(it.playLabel('none')).toBe(false);
  expect(it.playLabel('show', done)).toBe(true);
  expect(it.curFrame).toBe(1);
  // A frame lasts 1000 / 24 ms, so 125 ms lead from frame 1 to 4. A clip is through only when it
  // passes its end frame, so it takes the next step, to about 5.008, to stop it at 4 and call
  // `done`.
  it.update(125);
  expect(it.curFrame).toBeCloseTo(4);
  it.update(42);
  expect([it.curFrame, it.isPlaying, done.mock.calls.length]).toEqual([4, false, 1]);
  it.playLabel('spin', done);
  // These steps add up to about 30 frames. However many rounds that makes, the callback comes
  // once, because `update` clears `playCallback` before the call.
  for (let i = 0; i < 30; i++) it.update(42);
  expect([it.isPlaying, done.mock.calls.length]).toEqual([true, 2]);
  expect(it.curFrame).toBeGreaterThanOrEqual(10);
  it.playLabel('wait');
  // A start label with `_stop` makes `playLabel` show the frame without playing it, so half a
  // second changes nothing.
  it.update(500);
  expect([it.curFrame, it.isPlaying]).toEqual([15, false]);
  it.forcedRenderFrame = 2;
  it.play();
  // While a frame is forced, `update` returns at once, even for a playing clip. Setting −1 then
  // brings back the position from before, 15.
  it.update(500);
  expect(it.curFrame).toBe(2);
  it.forcedRenderFrame = -1;
  expect(it.curFrame).toBe(15);
  expect(desk.levels.physicElements).toHaveLength(1);
});

test("buttons lead from level to level, locked levels don't open, and a missing level opens level 1", async () => {
  const screen = (more = {}) => ({ elements: [{ clip: 'dot', name: 'nextBtnSelection', x: 650, y: 300 }], ...more });
  const buttons = [1, 2, 3].map((n) => ({ clip: 'ten', name: `level_btn${n}`, x: 200 * n, y: 100 }));
  const bed = levelBed([
    { elements: [{ clip: 'dot', name: 'playBtn', x: 650, y: 300 }] },
    screen(),
    screen(),
    { elements: [], name: 'level_select' },
  ]);
  const { desk, calls, tapOn, run, element } = bed;
  desk.main.levelsData.levels[3]!.elements = levelBed([{ elements: buttons }]).main.levelsData.levels[0]!.elements;
  expect(calls).toEqual([['trackScreen', 'SCREEN_HOME']]);
  tapOn('playBtn');
  // The second tap comes before any time has passed, and must not lead on to level 2.
  tapOn('playBtn');
  await run(0.4);
  expect([desk.curLevel, desk.isBusy]).toEqual([1, false]);
  tapOn('nextBtnSelection');
  await run(0.4);
  // Frame 0 of a level button stands for an open level, frame 1 for a locked one. After level 1,
  // level 2 is open but 3 is not.
  expect([desk.isSelectionLevel, ...buttons.map(({ name }) => element(name).curFrame)]).toEqual([true, 0, 0, 1]);
  tapOn('level_btn3');
  await run(0.4);
  expect(desk.isSelectionLevel).toBe(true);
  tapOn('level_btn2');
  await run(0.4);
  expect(desk.curLevel).toBe(2);
  tapOn('nextBtnSelection');
  await run(0.4);
  tapOn('nextBtnSelection');
  await run(1.4);
  expect([desk.curLevel, desk.isBusy]).toEqual([2, false]);
  // Level 2 is the last one here, so the game ends and `curLevel` stays 2. The order of these
  // reports counts too.
  expect(calls.slice(-4)).toEqual([
    ['trackScreen', 'SCREEN_SETTINGS'],
    ['trackScreen', 'SCREEN_LEVELRESULT'],
    ['trackEvent', 'EVENT_LEVELSUCCESS', { levelName: 'game' }],
    ['trackScreen', 'SCREEN_GAMERESULT'],
  ]);
  desk.startNewGame(9);
  expect(desk.curLevel).toBe(1);
});

test('a text grows to the right, or to both sides if it is centred', () => {
  const { desk, element } = levelBed([
    {
      elements: [
        { clip: 'digits', name: 'score_edit', layer: 'TextLayer1', x: 100, y: 50 },
        { clip: 'dot', name: 'coin', layer: 'TextLayer1', x: 160, y: 50 },
        { clip: 'digits', name: 'sum_edit_center', layer: 'TextLayer2', x: 400, y: 50 },
      ],
    },
  ]);
  const [, score, sum] = desk.levelsTextFields;
  expect([score!.name, sum!.name, element('sum')]).toEqual(['score', 'sum', sum]);
  const coin = score!.children[1]!;
  const before = coin.x;
  score!.set_text('100');
  expect(coin.x - before).toBeGreaterThan(30);
  score!.set_text('x/-');
  expect((score!.children[0]!.children[2] as unknown as { imName: string }).imName).toBe('glyph12');
  // Going from one digit to five may move the left edge, but not this middle.
  const middle = () => sum!.getBounds().x + sum!.getBounds().width / 2;
  sum!.set_text('5');
  const at = middle();
  sum!.set_text('12345');
  expect(middle()).toBeCloseTo(at);
});

test.each([
  ['in a notch', [5, 3], false],
  ['beside a notch', [2, 3], true],
  ['in the second zone', [25, 5], true],
  ['above an edge', [5, -1], false],
])('the hit test is right for a point %s', (_, [x, y], isInside) => {
  // A square of 10 by 10 with a slot between x 4 and 6, down to y 6. The point (5, 3) is within
  // the outer box but in the slot, so a test of the box alone would fail.
  const notched = [
    [0, 0],
    [4, 0],
    [4, 6],
    [6, 6],
    [6, 0],
    [10, 0],
    [10, 10],
    [0, 10],
  ];
  // These corners run the other way round than those of the notched zone, so the result must not
  // depend on direction.
  const square = [
    [20, 0],
    [20, 10],
    [30, 10],
    [30, 0],
  ];
  const zones = [notched, square].map((points) => ({ points: points.map(([px, py]) => ({ x: px!, y: py! })) }));
  expect(isInZones({ x: x!, y: y! }, zones)).toBe(isInside);
});

test('a pause stops the level and its tweens, and a new level ends them', async () => {
  const { desk, tapOn, run, element } = levelBed([
    {
      elements: [
        { clip: 'ten', name: 'runner', layer: 'Animate', x: 100, y: 100 },
        { clip: 'dot', name: 'pauseBtn', x: 1200, y: 60 },
        { clip: 'big', name: 'pauseFill', folder: 'PauseWindow', x: 650, y: 300 },
        { clip: 'dot', name: 'resumeBtn', folder: 'PauseWindow', x: 650, y: 300 },
        { clip: 'dot', name: 'pauseRestartLevelBtn', folder: 'PauseWindow', x: 850, y: 300 },
      ],
    },
  ]);
  const fired = vi.fn();
  desk.tweens.after(2, fired);
  tapOn('pauseBtn');
  await run(0.4);
  expect([desk.paused, element('resumeBtn').visible]).toEqual([true, true]);
  const frame = element('runner').curFrame;
  // Longer than the timer's two seconds, so a timer that went on during the pause would show here.
  await run(4);
  expect([fired.mock.calls.length, element('runner').curFrame]).toEqual([0, frame]);
  tapOn('resumeBtn');
  await run(0.9);
  expect([desk.paused, element('resumeBtn').visible, element('resumeBtn').y]).toEqual([false, false, 300]);
  await run(2);
  expect(fired).toHaveBeenCalledOnce();
  desk.tweens.after(2, fired);
  tapOn('pauseBtn');
  await run(0.8);
  tapOn('pauseRestartLevelBtn');
  // The restart must end the second timer with the old level, so the count stays at 1.
  await run(4);
  expect([desk.paused, fired.mock.calls.length]).toEqual([false, 1]);
});

test('a pause that ends while its window is still moving in leaves the buttons at their places', async () => {
  const { desk, run, element } = levelBed([
    {
      elements: [
        { clip: 'dot', name: 'pauseBtn', x: 1200, y: 60 },
        { clip: 'dot', name: 'resumeBtn', folder: 'PauseWindow', x: 650, y: 300 },
      ],
    },
  ]);
  desk.showPauseWindow();
  // Moving in takes at least 0.4 seconds, so the button is still on its way when the pause ends.
  await run(0.1);
  desk.resume();
  await run(0.6);
  expect([desk.paused, element('resumeBtn').visible, element('resumeBtn').y]).toEqual([false, false, 300]);
});

test('on every screen size, elements keep their distance from the edges, and the level stays at the bottom', () => {
  const { desk, element, resize } = levelBed([
    {
      elements: [
        { clip: 'dot', name: 'corner', folder: 'Offset_T_R', x: 1250, y: 30 },
        { clip: 'dot', name: 'centre', folder: 'CenterY', x: 650, y: 200 },
        { clip: 'dot', name: 'glued', layer: 'BgAligned', x: 700, y: 100 },
        { clip: 'big', name: 'pauseFill', folder: 'PauseWindow', x: 650, y: 300 },
        { clip: 'dot', name: 'pauseBtn', x: 650, y: 300 },
      ],
    },
  ]);
  const corner = element('corner');
  resize(390, 844);
  expect(desk.levels.scale.x).toBeCloseTo(390 / 844 / 0.8);
  // At 1300 by 600, the element is 1300 − 1250 = 50 from the right edge and 30 from the top. A
  // tall screen must keep both distances.
  expect([desk.seen.right - corner.x, corner.y - desk.seen.top]).toEqual([expect.closeTo(50), expect.closeTo(30)]);
  expect((desk.seen.top + desk.seen.bottom) / 2 - element('centre').y).toBeCloseTo(100);
  const fill = boxIn(element('pauseFill'), desk.main);
  // The fill reaches 10 beyond the screen on both sides, hence the additional width of 20.
  expect(fill.x).toBeCloseTo(-10);
  expect(fill.width).toBeCloseTo(desk.main.sWidth + 20);
  // Back at this size, the original places must return exactly, with nothing left over from the
  // first resize.
  resize(1300, 600);
  expect([corner.x, corner.y, element('centre').y, element('glued').x]).toEqual([1250, 30, 200, 700]);
});
