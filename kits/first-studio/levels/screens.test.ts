// @vitest-environment happy-dom
import { Texture, TextureSource } from 'pixi.js';
import { expect, test, vi } from 'vitest';
import { levelBed } from './level-bed.fixture.ts';

/**
 * Builds a small element at height 100. `more` is spread last, so it can add a layer or a folder,
 * or replace one of the values before it.
 */
const dot = (name: string, x = 100, more = {}) => ({ clip: 'dot', name, x, y: 100, ...more });

test('a transition hides the change of levels, and the level that was requested last opens', async () => {
  const { desk, run } = levelBed([
    { elements: [dot('old'), { clip: 'mover', name: 'changeOverlay_hidden', x: 650, y: 300 }] },
    { elements: [dot('new')] },
    { elements: [dot('newest')] },
  ]);
  desk.startNewGame(1);
  expect(desk.getElementByName('changeOverlay_hidden')!.visible).toBe(true);
  // After 0.05 seconds the transition is still under way and level 0 is still open. The second
  // request then replaces the first: `old` is there right after it, and in the end only the
  // element of level 2 exists.
  await run(0.05);
  desk.startNewGame(2);
  expect(desk.getElementByName('old')).not.toBeNull();
  await run(2);
  expect(desk.levels.physicElements.map(({ name }) => name)).toEqual(['newest']);
});

test('elements keep their frame from the previous level, except those of the interface', () => {
  // The layers become "HAT" and "UI". The second is the layer of the interface, so `hat` carries
  // frame 4 into the next level while `ui` begins at 0 again.
  const elements = ['hat', 'ui'].map((name) => ({ clip: 'ten', name, layer: name.toUpperCase(), x: 100, y: 100 }));
  const { desk, element } = levelBed([{ elements }, { elements, setup: { previesFrames: true } }]);
  element('hat').gotoAndStop(4);
  element('ui').gotoAndStop(3);
  desk.startNewGame(1);
  expect([element('hat').curFrame, element('ui').curFrame]).toEqual([4, 0]);
});

test('buttons scroll through the tools one by one, and from the first one to the last', async () => {
  const names = ['tool1', 'tool2', 'tool3'];
  const { element, tapOn, run } = levelBed([
    {
      elements: [
        { clip: 'ten', name: 'hat', x: 600, y: 300 },
        ...names.map((name) => ({ clip: 'ten', name, x: 100, y: 300 })),
        dot('toolsScrollBtnUP', 300),
        dot('toolsScrollBtnDown', 500),
      ],
      setup: { tools: Object.fromEntries(names.map((name) => [name, { action: 'CHANGE_FRAME', target: 'hat' }])) },
    },
  ]);
  const seen = [];
  // The first tap leads from tool1 to tool2, and the second one back. The third goes up from
  // tool1, the first of the list, and so has to arrive at tool3.
  for (const way of ['Down', 'UP', 'UP']) {
    tapOn(`toolsScrollBtn${way}`);
    await run(0.5);
    // Joins the names of all visible tools. If two were on the screen at once, the string would be
    // like "tool1,tool2" and the test would fail.
    seen.push(names.filter((name) => element(name).visible).join());
  }
  expect(seen).toEqual(['tool2', 'tool1', 'tool3']);
});

test('two scores are counted up, and the next level shows the winner', async () => {
  const text = (n: number) => ({ clip: 'digits', name: `score${n}_edit`, layer: `TextLayer${n}`, x: 200 * n, y: 300 });
  // The winner is random, so both possible sequences hide `won`. That makes the check independent
  // of who wins, while `counted` shows that `onEnd` ran too.
  const initAction = [
    'now.score.count(500).onEnd(end)',
    'end.counted.hide()',
    'onWinner1.won.hide()',
    'onWinner2.won.hide()',
  ];
  const { desk, run, element } = levelBed([
    { elements: [text(1), text(2), dot('counted'), dot('won')], setup: { initAction } },
    { elements: [1, 2].map((n) => dot(`cup${n}`, 100, { folder: `Winner${n}` })) },
  ]);
  // The count takes 500 milliseconds, so after 0.7 seconds both texts hold their final numbers.
  await run(0.7);
  const [first, second] = [1, 2].map((n) => Number(desk.levelsTextFields[n]!.text)) as [number, number];
  expect(Math.abs(first - second)).toBeGreaterThanOrEqual(1000);
  expect([element('counted').visible, element('won').visible]).toEqual([false, false]);
  desk.startNewGame(1);
  // Each cup lies in the folder of one player. The comparison takes the winner from the texts, so
  // the folder that is shown must agree with the scores that the player saw.
  expect([element('cup1').visible, element('cup2').visible]).toEqual([first > second, second > first]);
});

test('a link button opens its web address, or the address for its current frame if it has several', () => {
  // The mock keeps the test from opening real windows and records the addresses.
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  const folder = 'ClickBtns';
  const { tapOn, element } = levelBed([
    {
      elements: [
        dot('site', 100, { folder }),
        { ...dot('more_multi', 300, { folder }), clip: 'ten' },
        dot('ad', 500, { folder }),
      ],
      setup: { links: { site: 'https://a.example', more_3: 'https://b.example', ad: 'RewardedVideo' } },
    },
  ]);
  // Frames count from 0 here but from 1 in the keys of `links`, so frame 2 of `more_multi` selects
  // the address `more_3`. The entry "RewardedVideo" isn't an address, and the button `ad` must
  // open nothing.
  element('more_multi').gotoAndStop(2);
  for (const name of ['site', 'more_multi', 'ad']) tapOn(name);
  expect(open.mock.calls.map(([address]) => address)).toEqual(['https://a.example', 'https://b.example']);
});

test("the button for a picture of the screen is hidden on iOS, where pictures can't be downloaded", () => {
  const elements = [dot('screenShotBtn')];
  // Builds a new level on each call, because the second check needs a button that is set up after
  // the user agent has changed.
  const isOffered = () => levelBed([{ elements }]).element('screenShotBtn').visible;
  const before = isOffered();
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('iPhone');
  expect([before, isOffered()]).toEqual([true, false]);
});

test('a button that is pressed again during its press animation keeps its size', async () => {
  const { tapOn, run, element } = levelBed([
    { elements: ['first', 'second'].map((name, i) => dot(name, 100 + 200 * i, { layer: 'ActionBtn' })) },
  ]);
  // Each button is pressed again 0.16 seconds after its first press. If the second animation took
  // the size at that moment for the button's normal size, the scale wouldn't return to 1.
  for (const name of ['first', 'second', 'first', 'second']) {
    tapOn(name);
    await run(0.08);
  }
  await run(0.5);
  expect([element('first').scaleX, element('second').scaleX]).toEqual([1, 1]);
});

test('buttons that are pressed in quick succession all run their actions', async () => {
  const { tapOn, run, main, desk } = levelBed([
    { elements: [dot('soundBtn', 100), dot('playBtn', 300), dot('camera', 500)] },
    { elements: [] },
  ]);
  tapOn('soundBtn');
  await run(0.1);
  tapOn('playBtn');
  await run(0.1);
  // A button of the scene, which works even while the level's own buttons are blocked.
  desk.animateBtnClick(desk.getElementByName('camera')!, () => {});
  await run(0.5);
  // The mute and the change of level both have to happen, although another button was pressed 0.1
  // seconds after each of these two.
  expect([main.sounds.muted, desk.curLevel]).toEqual([true, 1]);
});

test('a script reports events to the host, with and without values', () => {
  const initAction = [
    'now.config.track(EVENT_TUTORIALCOMPLETED)',
    'now.config.track(EVENT_LEVELSTART, {levelName: first, extra: [1, 2]})',
  ];
  const { calls } = levelBed([{ elements: [], setup: { initAction } }]);
  // Leaves out the first recorded call, so that just the two from the script are compared. The
  // second has its values as a parsed record, although the script wrote `first` without quotes.
  expect(calls.slice(1)).toEqual([
    ['trackEvent', 'EVENT_TUTORIALCOMPLETED'],
    ['trackEvent', 'EVENT_LEVELSTART', { levelName: 'first', extra: [1, 2] }],
  ]);
});

test('a background that loads late fills the screen as soon as it arrives', () => {
  // A dynamic texture tells the objects that use it about changes, so `late.update()` below can
  // reach a background that was created while the picture was still empty.
  const late = new Texture({ source: Texture.EMPTY.source, dynamic: true });
  const { desk } = levelBed([{ elements: [] }], { game: { background: () => late } });
  late.source = new TextureSource({ width: 650, height: 300 });
  late.update();
  // The picture is 650 wide and has to be stretched to twice its size to cover the width of 1300.
  expect([desk.bg.x, desk.bg.width]).toEqual([0, 1300]);
});
