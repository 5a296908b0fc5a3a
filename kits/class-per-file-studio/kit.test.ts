// @vitest-environment happy-dom
import { Texture, TextureSource } from 'pixi.js';
import { expect, test, vi } from 'vitest';
import { LaterFiles } from '../../platform/later-files.ts';
import { handFrames, silentSounds, testStore } from '../../tools/bed/fakes.ts';
import { CornerScreen } from './CornerScreen.ts';
import { CSpriteLibrary, sheetEntries } from './CSpriteLibrary.ts';
import { CEdgeModel } from './geometry/CEdgeModel.ts';
import { CVector2 } from './geometry/CVector2.ts';
import { getSprite, globals, liveScreens } from './globals.ts';
import { CTweenController } from './motion/CTweenController.ts';
import { distance, fixEnemyTremble, getNearestNumber, getTrajectoryPoint, randomFloatBetween } from './numbers.ts';
import { onOrientationChange } from './page/orientation.ts';
import { PageEvents } from './page/PageEvents.ts';
import { ScreenOpener } from './ScreenOpener.ts';
import { applyView, fitCanvas, seenArea, sizeForThumb } from './sizing.ts';
import { openSounds, playSound, soundPlaying } from './sound.ts';
import { clearAllItem, getItem, openStorage, saveItem } from './storage.ts';
import { Ticker } from './Ticker.ts';
import { openTestPage } from './test-page.fixture.ts';
import { CGfxButton } from './widgets/CGfxButton.ts';

test.each([50, 60, 144])('at %i Hz, ticks come 30 times a second, and tweens move with each frame', (rate) => {
  const frames = handFrames();
  let ticks = 0;
  const ticker = new Ticker({ rate: 30, tick: () => ticks++, draw: () => {}, frames });
  ticker.start();
  frames.deal(0);
  const moving = { x: 0 };
  const seen = new Set<number>();
  ticker.scope().to(moving, { x: 1 }, 1, { update: () => seen.add(moving.x) });
  frames.play(1, rate);
  expect(ticks).toBeGreaterThanOrEqual(29);
  expect(ticks).toBeLessThanOrEqual(30);
  expect(moving.x).toBeCloseTo(1);
  expect(seen.size).toBeGreaterThanOrEqual(rate - 1);
});

test('a page event passes its values in order, even if another listener fails', () => {
  vi.spyOn(console, 'error').mockReturnValue(undefined);
  const events = new PageEvents();
  const heard: unknown[][] = [];
  const listener = (...values: unknown[]) => heard.push(values);
  events.on('save_score', () => {
    throw new Error('the page is at fault');
  });
  events.on('save_score', listener);
  events.trigger('save_score', [12, 'tournament']);
  events.off('save_score', listener);
  events.trigger('save_score', [13]);
  expect(heard).toEqual([[12, 'tournament']]);

  // An event library of the page receives the events, too.
  vi.stubGlobal('jQuery', (target: object) => ({
    trigger: (name: string, values: unknown[]) => heard.push([target === events, name, ...values]),
  }));
  events.trigger('save_score', [14]);
  vi.unstubAllGlobals();
  expect(heard[1]).toEqual([true, 'save_score', 14]);
});

test('every window shows the important part of the canvas, and screens are told how much is hidden', () => {
  openTestPage(handFrames(), { CANVAS_WIDTH: 768, CANVAS_HEIGHT: 1400, EDGEBOARD_Y: 200 });
  const heard: number[][] = [];
  const screen = { refreshButtonPos: (...offsets: number[]) => heard.push(offsets.map(Math.round)) };
  liveScreens.add(screen);
  for (const [width, height] of [
    [768, 1400],
    [768, 1200],
    [390, 844],
    [1280, 720],
  ] as const)
    applyView(fitCanvas(width, height));
  liveScreens.delete(screen);
  expect(heard).toEqual([
    [0, 0],
    [0, 100],
    [0, 0],
    [0, 200],
  ]);
});

test('in an upright window, corner buttons stay in place and are large enough for a thumb, also after a press', () => {
  const { tap, play } = openTestPage(handFrames());
  const screen = new (class extends CornerScreen {
    protected override cornerSize = () => sizeForThumb(100);
  })('s_oMenu');
  const button = new CGfxButton(0, 0, getSprite('any'), screen.layer);
  screen.addCorners({ right: [button] });
  const seen = () => {
    const { right, top } = seenArea();
    const size = button.getButtonImage().height / globals.s_fInverseScaling;
    return [size, right - button.getX(), button.getY() - top].map(Math.round);
  };
  applyView(fitCanvas(320, 700));
  const upright = [44, 83, 83];
  expect(seen()).toEqual(upright);
  tap(button.getX(), button.getY());
  play(0.3);
  expect(seen()).toEqual(upright);
  applyView(fitCanvas(500, 400));
  expect(seen()).toEqual([50, 60, 60]);
  screen.unload();
});

test('a script of the page can move the corner buttons inwards, in narrow and in wide windows', () => {
  openTestPage(handFrames(), { EDGEBOARD_Y: 100 });
  const screen = new CornerScreen('s_oMenu');
  const [left, right] = [0, 0].map(() => new CGfxButton(0, 0, getSprite('any'), screen.layer));
  screen.addCorners({ left: [left!], right: [right!] });
  const places = (x: number, y: number) => {
    screen.refreshButtonPos(x, y);
    return [left!, right!].map((button) => [button.getX(), button.getY()].map(Math.round));
  };
  applyView(fitCanvas(1000, 700));
  expect(places(30, 80)).toEqual([
    [90, 140],
    [910, 140],
  ]);
  // The window shows 100 pixels at each side of the canvas.
  applyView(fitCanvas(1200, 600));
  expect(places(30, 80)).toEqual([
    [-10, 140],
    [1010, 140],
  ]);
  screen.unload();
});

test('a sound overlaps itself, music starts again, and a mobile device without sound plays nothing', () => {
  const { settings } = openTestPage(handFrames());
  const sounds = silentSounds();
  openSounds(sounds, { sprites: { effects: { kick: [0, 1] } }, loops: { soundtrack: [0.1, 9] } });
  const first = [playSound('kick', 1, false), playSound('soundtrack', 1, true)];
  playSound('kick', 1, false);
  playSound('soundtrack', 1, true);
  expect(first.map((handle) => handle?.voice.playing)).toEqual([true, false]);
  expect([soundPlaying('kick'), soundPlaying('unknown'), playSound('unknown', 1, false)]).toEqual([true, false, null]);
  settings.DISABLE_SOUND_MOBILE = true;
  globals.s_bMobile = true;
  expect([playSound('kick', 1, false), soundPlaying('kick')]).toEqual([null, undefined]);
  globals.s_bMobile = false;
});

test('a picture that arrives late can still be used, and a picture is prepared when a screen asks for it', async () => {
  const late: ((texture: Texture) => void)[] = [];
  const ready: Texture[] = [];
  const library = new CSpriteLibrary(
    (texture) => ready.push(texture),
    async (path, takeLate) => {
      if (path !== 'late.png') return Texture.WHITE;
      late.push(takeLate!);
      return Texture.EMPTY;
    },
  );
  const counted: string[] = [];
  await new Promise<void>((done) => {
    library.init(() => counted.push('one'), done, {});
    library.addSprite('late', 'late.png');
    library.addSprite('early', 'early.png');
    library.loadSprites();
  });
  expect(counted).toEqual(['one', 'one']);
  expect([library.peekSprite('early'), library.getSprite('late')]).toEqual([Texture.WHITE, Texture.EMPTY]);
  expect(ready).toEqual([Texture.EMPTY]);
  late[0]!(Texture.WHITE);
  for (let i = 0; i < 2; i++) expect(library.getSprite('late')).toBe(Texture.WHITE);
  expect(ready).toEqual([Texture.EMPTY, Texture.WHITE]);

  // A button of a sheet that failed to load can be pressed, but it is invisible until the sheet arrives.
  await library.loadSprite({ key: 'sheet', path: 'late.png', places: { button: [0, 0, 20, 10] } });
  const button = library.getSprite('button');
  expect([button.width, library.hasSprite('button')]).toEqual([20, false]);
  late[1]!(Texture.WHITE);
  expect([button.source, library.getSprite('button')]).toEqual([Texture.WHITE.source, button]);
});

test('a screen opens when its pictures have arrived, unless another screen was opened before that', async () => {
  const { stage } = openTestPage(handFrames());
  let arrive = () => {};
  const match = () =>
    new Promise<void>((done) => {
      arrive = done;
    });
  const opener = new ScreenOpener(new LaterFiles({ match: [match] }));
  const opened: string[] = [];
  const open = (name: string, needs: string[] = []) => opener.open(needs, () => opened.push(name));
  open('game', ['match']);
  expect([opened, stage.children.length]).toEqual([[], 1]);
  open('menu');
  expect([opened, stage.children.length]).toEqual([['menu'], 0]);
  open('second game', ['match']);
  arrive();
  await vi.waitFor(() => expect(opened).toEqual(['menu', 'second game']));
  open('third game', ['match']);
  expect([opened.at(-1), stage.children.length]).toEqual(['third game', 0]);

  // The pictures arrive after the game has stopped waiting for them, so their screen is built again. Other screens
  // don't change.
  const left: string[] = [];
  globals.s_oGame = { update() {}, unload: () => left.push('game') };
  opener.renew('match');
  expect([left, opened.slice(-2)]).toEqual([['game'], ['third game', 'third game']]);
  open('menu');
  opener.renew('match');
  expect([left, opened.at(-1)]).toEqual([['game'], 'menu']);
  globals.s_oGame = null;
});

test('the pictures of a sheet in two files are found by their names', async () => {
  const whole = () => new Texture({ source: new TextureSource({ width: 64, height: 64 }) });
  const asked: string[] = [];
  const library = new CSpriteLibrary(undefined, async (path) => {
    asked.push(path);
    return whole();
  });
  const table = { kick_0: [0, 0, 20, 30, 5, 5, 40, 50], crowd: [10, 0, 8, 8, 0, 0, 8, 8, 1] };
  await Promise.all(sheetEntries('people.png', table).map((entry) => library.loadSprite(entry)));
  expect(asked).toEqual(['people.png', 'people-1.png']);
  const sizes = ['kick_0', 'crowd'].map((name) => [library.getSprite(name).width, library.getSprite(name).height]);
  expect(sizes).toEqual([
    [40, 50],
    [8, 8],
  ]);
});

test('storage clears only the game’s own keys, remembers a refused value, and is off if the first write fails', () => {
  const store = testStore({ muted: '1' });
  openStorage(['best'], store);
  saveItem('best', 12);
  expect(getItem('best')).toBe('12');
  clearAllItem();
  expect([...store.texts]).toEqual([['muted', '1']]);
  store.full = true;
  saveItem('best', 14);
  expect(getItem('best')).toBe('14');
  openStorage(['best'], store);
  expect(globals.s_bStorageAvailable).toBe(false);
  saveItem('best', 13);
  expect(getItem('muted')).toBeNull();
});

test("while a phone is held the wrong way, the game is paused and the page's message shows, whatever its id", () => {
  const { main } = openTestPage(handFrames(), {
    CANVAS_WIDTH: 768,
    CANVAS_HEIGHT: 1400,
    ENABLE_CHECK_ORIENTATION: true,
  });
  document.body.innerHTML = `<canvas id="canvas"></canvas>
    <div><p id="turn">Please rotate your device</p><i id="block_game"></i></div>`;
  globals.s_bMobile = true;
  const hold = (width: number, height: number) => {
    Object.assign(window, { innerWidth: width, innerHeight: height });
    onOrientationChange();
    return [document.getElementById('turn')?.style.display, main.running.causes.has('turned')];
  };
  expect([hold(844, 390), hold(390, 844)]).toEqual([
    ['flex', true],
    ['none', false],
  ]);
  globals.s_bMobile = false;
  expect(hold(844, 390)).toEqual(['none', false]);
});

test('the helpers for tweens, distances and curves calculate correctly', () => {
  const tweens = new CTweenController();
  expect([tweens.easeOutCubic(5, 0, 1, 10), tweens.easeLinear(5, 0, 1, 10)]).toEqual([0.875, 0.5]);
  expect(tweens.tweenValue(1.5, 0.1, 0.5)).toBeCloseTo(0.8);
  expect([distance({ x: 0, y: 0 }, { x: 3, y: 4 }), distance(0, 0, 3, 4)]).toEqual([5, 5]);
  expect(getNearestNumber([100, 300], 210)).toBe(1);
  expect(randomFloatBetween(1, 2, 1, () => 0.26)).toBe(1.3);
  const path = { start: { x: 0, y: 0 }, end: { x: 10, y: 0 }, traj: { x: 5, y: 20 } };
  expect(getTrajectoryPoint(0.5, path)).toEqual({ x: 5, y: 10 });
  const paddle = new CEdgeModel(100, 0, 0, 0);
  expect([70, 80].map((x) => fixEnemyTremble(new CVector2(x, 300), paddle))).toEqual([true, false]);
});
