// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { linear } from '../../platform/ease.ts';
import type { ButtonDescriptor } from './buttons.ts';
import { fixedCanvas } from './canvas-size.ts';
import type { KitConfig } from './config.ts';
import { picturedLoading } from './loading-screen.ts';
import { Studio } from './studio.ts';
import { hand, testWorld } from './test-world.fixture.ts';

// Keeps the console quiet. `restoreMocks` below undoes this spy after each test, so it has to be
// set again before the next one.
beforeEach(() => void vi.spyOn(console, 'warn').mockImplementation(() => undefined));
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

const frames = { on: { x: 0, y: 0, width: 50, height: 50 }, off: { x: 50, y: 0, width: 50, height: 50 } };
/**
 * 'race' is the one play state here, so a screen with any other state, such as 'menu', counts as a
 * menu and the race's tweens stand still in it.
 */
const config: KitConfig = {
  playStates: ['race'],
  canvas: fixedCanvas(700, 450),
  loading: picturedLoading('loading', { top: 400, colour: '#fff' }),
  slide: { from: 550, seconds: 0.8, ease: linear, below: true },
  audio: {
    table: {},
    formats: ['ogg'],
    musicLevels: { play: 0.5, menu: 0.25 },
    firstTouch: 'click',
    storesMute: true,
  },
  mute: { sheet: 'buttons', on: 'on', off: 'off', align: [0, 0], aPos: [670, 30], stays: true },
  away: { pause: 'pause', resume: 'resume' },
};

/** Opens a game in the middle of a race, with a pedal and a pause button. */
async function race(more: Partial<KitConfig> = {}) {
  const it = testWorld({ touch: true });
  const studio = new Studio({ ...config, ...more }, it.world);
  const calls: string[] = [];
  studio.load({
    assets: [{ id: 'buttons', file: 'images/buttons.png', oAtlasData: frames }],
    first: () => calls.push('first screen'),
  });
  // `load` works through promises, so the first screen can't be expected right after the call.
  await vi.waitFor(() => expect(calls).toEqual(['first screen']));
  // Empties the list, so that the tests see nothing but the events of buttons and areas.
  calls.pop();
  const button = (x: number): ButtonDescriptor => ({
    oImgData: studio.assetLib.getData('buttons'),
    id: 'on',
    align: [0, 0],
    aPos: [x, 30],
  });
  // Measures time in two independent ways: `played` grows when the screen's own frame is drawn,
  // `tweened` when the tweens of the race advance. A pause has to stop both.
  const seen = { played: 0, tweened: 0 };
  // A release arrives with `isDown` false and is noted as "up". The name is noted before the
  // overlay opens or closes, so events caused by that change come later in the list.
  studio.butEventHandler = (id, { isDown }) => {
    calls.push(isDown === false ? `${id} up` : id);
    if (id === 'pause') studio.openOverlay({ buttons: [['resume', button(300)]] });
    if (id === 'resume') studio.closeOverlay();
  };
  const tweens = studio.beginPlay();
  // The value rises to 100 in 100 seconds, so it shows the seconds played, just like `played`.
  tweens.to(seen, { tweened: 100 }, 100);
  studio.openScreen({
    state: 'race',
    buttons: [['pause', button(30)]],
    rects: [['pedal', { aRect: [500, 200, 700, 450] }, { multiTouch: true }]],
    frame: () => {
      seen.played += studio.delta;
    },
  });
  const play = (seconds: number) => {
    it.frames.play(seconds);
    // Frame times are added up as fractions, so the sums are rounded to tenths before they are
    // compared.
    return [seen.played, seen.tweened].map((value) => Math.round(value * 10) / 10);
  };
  return { ...it, ...hand(studio), studio, calls, play };
}

test('a pause stops the race and its sound and releases the pedal, and then the race goes on', async () => {
  const it = await race();
  it.down(600, 300, 1);
  expect(it.play(1)).toEqual([1, 1]);
  it.tap('pause');
  // The pedal is still held when the overlay opens. Setting the race's areas aside releases it,
  // which is why "pedal up" follows "pause".
  expect(it.calls).toEqual(['pedal', 'pause', 'pedal up']);
  expect(it.play(2)).toEqual([1, 1]);
  // An overlay leaves `gameState` alone. It is recognised by `manualPause`, not by another state.
  expect([it.studio.gameState, it.studio.manualPause, it.sounds.silence.any]).toEqual(['race', true, true]);
  expect(it.studio.userInput.aHitAreas.map(({ id }) => id)).toEqual(['resume']);
  it.tap('resume');
  expect(it.play(1)).toEqual([2, 2]);
  it.down(600, 300, 2);
  expect(it.calls.slice(3)).toEqual(['resume', 'pedal']);
  expect([it.studio.manualPause, it.sounds.silence.any]).toEqual([false, false]);
  // Beginning a new race clears the tweens of the old one. `tweened` therefore stays at 2, while
  // the frame of the open screen continues to 3.
  it.studio.beginPlay();
  expect(it.play(1)).toEqual([3, 2]);
});

test.each([
  ['the player leaves the page', 'pagehide', 'pageshow'],
  ['the player changes to another window', 'blur', 'focus'],
])('on a phone the race pauses when %s, and goes on soon after the return', async (_, left, back) => {
  vi.stubGlobal('chrome', {});
  const it = await race();
  vi.unstubAllGlobals();
  // Timers are faked only after the race has opened, because loading and `waitFor` need real ones.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  window.dispatchEvent(new Event(left));
  expect([it.calls, it.studio.forcePause, it.studio.presence.hasFocus]).toEqual([['pause'], true, false]);
  expect(it.sounds.silence.any).toBe(true);
  window.dispatchEvent(new Event(back));
  // The race resumes between 290 and 310 milliseconds after the return. This step stops just
  // before that, and the next one goes just past it.
  vi.advanceTimersByTime(290);
  // The race stays silent until it goes on. Otherwise an engine could be heard for a moment.
  expect([it.calls, it.sounds.silence.any]).toEqual([['pause'], true]);
  vi.advanceTimersByTime(20);
  expect([it.calls, it.studio.forcePause, it.studio.presence.hasFocus]).toEqual([['pause', 'resume'], false, true]);
  expect(it.sounds.silence.any).toBe(false);

  // The player's own pause doesn't end by itself.
  it.tap('pause');
  // `manualPause` is already true when the player leaves, so no automatic pause begins. The 400
  // milliseconds below are longer than the delay after which such a pause would end.
  window.dispatchEvent(new Event(left));
  window.dispatchEvent(new Event(back));
  vi.advanceTimersByTime(400);
  expect(it.studio.manualPause).toBe(true);
});

test.each([
  [true, 'yes'],
  ['always', '1'],
  [false, 'yes'],
] as const)(
  "a stored mute setting is restored unless storesMute is false, and the host isn't told (storesMute: %s)",
  (storesMute, text) => {
    // The stored text is "yes", so an unchanged setting can be told from one that was written
    // again as "1".
    const { world, host } = testWorld({ stored: { muted: 'yes' } });
    const studio = new Studio({ ...config, audio: { ...config.audio, storesMute } }, world);
    studio.audio.restoreMute();
    expect([studio.audio.muted, studio.store.read('muted'), host.calls]).toEqual([storesMute !== false, text, []]);
  },
);

test.each([
  [true, [], null],
  ['always', ['mute'], '1'],
] as const)(
  'a game without sound has a mute button only if storesMute is "always" (storesMute: %s)',
  async (storesMute, areas, text) => {
    const { studio } = await race({ audio: { ...config.audio, storesMute } });
    // Must be set before the screen opens, because `openScreen` decides then whether to add the
    // mute button.
    studio.audio.audioType = 0;
    studio.openScreen({ state: 'menu' });
    expect(studio.userInput.aHitAreas.map(({ id }) => id)).toEqual(areas);
    studio.butEventHandler = () => studio.toggleMute();
    // Without a mute button the list is empty, nothing is tapped, and the store must still hold
    // null.
    for (const area of areas) hand(studio).tap(area);
    expect(studio.store.read('muted')).toBe(text);
  },
);

test('a race is paused while the phone is held upright, and ignores presses', async () => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Android');
  const hold = (innerWidth: number, innerHeight: number) => {
    Object.assign(window, { innerWidth, innerHeight });
    // Assigning the size doesn't tell the game about it, so the event is sent by hand.
    window.dispatchEvent(new Event('resize'));
  };
  hold(844, 390);
  const it = await race({ turnMe: 'buttons' });
  it.down(600, 300, 1);
  hold(390, 844);
  it.down(600, 300, 2);
  // Turning the phone releases the held pedal but presses no pause button, and the second press
  // leaves no trace.
  expect([it.studio.rotatePause, it.play(1), it.calls]).toEqual([true, [0, 0], ['pedal', 'pedal up']]);
  hold(844, 390);
  expect([it.studio.rotatePause, it.play(1)]).toEqual([false, [1, 1]]);
});

test('a race waits until its pictures are loaded, and ignores presses until then', async () => {
  const { world, frames: time } = testWorld();
  let arrive = () => {};
  const road = new Promise<void>((done) => {
    arrive = done;
  });
  const { image } = world.fetching;
  // Holds back one picture until `arrive` is called. The others load as usual.
  const late: typeof image = async (file) => {
    if (file === 'images/road.png') await road;
    return image(file);
  };
  const studio = new Studio(config, { ...world, fetching: { ...world.fetching, image: late } });
  const seen = { played: 0, tweened: 0 };
  studio.load({
    assets: [{ id: 'buttons', file: 'images/buttons.png', oAtlasData: frames }],
    later: [[{ id: 'sky', file: 'images/sky.png' }], [{ id: 'road', file: 'images/road.png' }]],
    first() {
      studio.beginPlay().to(seen, { tweened: 100 }, 100);
      const frame = () => void (seen.played += studio.delta);
      // A draggable area also reports movements, so one slide gives three calls: press, move and
      // release.
      const pedal = ['pedal', { aRect: [0, 0, 700, 450] }, { isDraggable: true, multiTouch: true }] as const;
      studio.openScreen({ state: 'race', needs: ['sky', 'road'], rects: [pedal], frame });
    },
  });
  const presses: string[] = [];
  studio.butEventHandler = (id) => presses.push(id);
  const { down, move, up } = hand(studio);
  const slide = () => {
    down(100, 100);
    move(110, 100);
    up(110, 100);
    return presses;
  };
  // The screen opens although the road is still missing. The longer limit leaves time for the
  // loader to stop waiting for it.
  await vi.waitFor(() => expect(studio.gameState).toBe('race'), 5000);
  // Fetched before the picture arrives. The same object must show the loaded picture later,
  // because a button may hold on to it.
  const button = studio.assetLib.getData('road');
  time.play(1);
  expect(slide()).toEqual([]);
  expect(seen).toEqual({ played: 0, tweened: 0 });
  arrive();
  await vi.waitFor(() => expect(studio.assetLib.has('road')).toBe(true));
  expect(button.img.width).toBe(1500);
  // The previous screen stays visible until the next frame.
  expect(slide()).toEqual([]);
  // The first of these frames finds no picture missing, ends the waiting and draws the race at
  // once, so almost the whole second counts.
  time.play(1);
  expect(Object.values(seen).map(Math.round)).toEqual([1, 1]);
  expect(slide()).toHaveLength(3);
});

test('a script of the page that replaces playSound receives every effect, and can still play it', async () => {
  const { studio, host, sounds } = await race();
  const page = host.page as unknown as { playSound(name: string): void };
  const { playSound } = page;
  const heard: string[] = [];
  // The replacement notes the name and passes it on to the original function, so "click" appears
  // in both lists.
  page.playSound = (name) => {
    heard.push(name);
    playSound(name);
  };
  const play = vi.spyOn(sounds, 'play');
  studio.audio.playSound('click');
  // With the original function back in place, "buy" is played without passing through the
  // replacement.
  page.playSound = playSound;
  studio.audio.playSound('buy');
  expect([heard, play.mock.calls.map(([name]) => name)]).toEqual([['click'], ['click', 'buy']]);
});
