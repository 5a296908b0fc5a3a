// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { screenOpened } from '../../platform/pointers.ts';
import { RunningGame } from '../../platform/running-game.ts';
import type { ButtonDescriptor } from './buttons.ts';
import type { HitData } from './hit-area.ts';
import { UserInput } from './user-input.ts';

/**
 * The previous `input` stays here until `beforeEach` replaces it, because its fingers and keys
 * must be released first.
 */
let input: UserInput;
let canvas: HTMLCanvasElement;
let calls: string[];
/**
 * The callbacks below read this flag and `isPlay` at each call, so a test can switch them after
 * the input was built.
 */
let dropsDoubles = false;
let isPlay = false;

/**
 * This time moves only when `wait` is called, and it is never set back. Without a `wait`, all
 * events of a test happen at the same instant.
 */
let time = 0;
const clock = vi.spyOn(performance, 'now');
const wait = (milliseconds: number) => clock.mockReturnValue((time += milliseconds));

beforeEach(() => {
  // Taps of two tests aren't one series.
  wait(1e6);
  // The window still sends events to the input of the previous test. Release its fingers, and remove its keys.
  window.dispatchEvent(new Event('blur'));
  input?.clear();
  canvas = document.createElement('canvas');
  document.body.replaceChildren(canvas);
  // This comes after the blur, so that releases reported by the previous test's areas don't count
  // here.
  calls = [];
  dropsDoubles = isPlay = false;
  const running = new RunningGame({ clock: { start: () => undefined, stop: () => undefined } });
  input = new UserInput(canvas, running, {
    toCanvas: (x, y) => ({ x, y }),
    pressed: () => undefined,
    firstRelease: () => calls.push('first release'),
    moved: () => undefined,
    shows: (button) => button?.scale !== 0.0001,
    dropsDoubles: () => dropsDoubles,
    plays: () => isPlay,
  });
});

const send = (type: string, x: number, y: number, pointerId = 1) =>
  canvas.dispatchEvent(
    new PointerEvent(type, { bubbles: true, pointerId, pointerType: 'touch', clientX: x, clientY: y }),
  );
const down = (x: number, y: number, id?: number) => send('pointerdown', x, y, id);
const move = (x: number, y: number, id?: number) => send('pointermove', x, y, id);
const up = (x: number, y: number, id?: number) => send('pointerup', x, y, id);

/** Records each call: the area or key, and what happened to it. */
function note(id: string, data: HitData): void {
  // The order of the checks matters if several flags are set: a drag is noted as a drag even while
  // `isDown` is true.
  calls.push(`${id} ${data.isBeingDragged ? 'drag' : data.isDown ? 'press' : data.hasLeft ? 'leave' : 'release'}`);
}
const area = (id: string, aRect: [number, number, number, number], oData: HitData = {}) =>
  input.addHitArea(id, note, oData, 'rect', { aRect });

/** Returns all calls since the last check, except "first release". */
const told = () => calls.splice(0).filter((call) => call !== 'first release');

test('an area reacts to a press inside its edges, and the first of two overlapping areas gets it', () => {
  area('front', [0, 0, 50, 50]);
  area('back', [0, 0, 100, 100]);
  for (const [x, y] of [
    [20, 20],
    [50, 20],
    [100, 20],
  ] as const) {
    down(x, y);
    up(x, y);
  }
  // At x = 50 the tap misses `front`, whose right edge is 50, and reaches `back`. At x = 100 it
  // misses both. `calls` is compared directly, to show that three releases give only one "first
  // release".
  expect(calls).toEqual(['front press', 'first release', 'back press']);
});

test('a script of the page can press, move and release like a finger', () => {
  area('pad', [0, 0, 100, 100], { isDraggable: true, multiTouch: true });
  // A plain event has no position or finger, so both come from the arguments. It must be
  // cancelable, or `defaultPrevented` would stay false.
  const event = new Event('own', { cancelable: true });
  input.hitDown(event, 10, 10, 3);
  input.move(event, 20, 20, 3, false);
  input.move(event, 20, 20, 3, true);
  input.hitUp(event, 20, 20, 3);
  expect(told()).toEqual(['pad press', 'pad drag', 'pad release']);
  expect(event.defaultPrevented).toBe(true);
});

test('a draggable area reports when a finger presses, drags, leaves, returns and releases', () => {
  area('pad', [0, 0, 100, 100], { isDraggable: true, multiTouch: true });
  down(10, 10);
  move(20, 20);
  expect(told()).toEqual(['pad press', 'pad drag']);
  move(200, 20);
  move(210, 20);
  expect(told()).toEqual(['pad leave']);
  move(30, 30);
  // A single move back into the area gives two calls, a new press and then a drag.
  expect(told()).toEqual(['pad press', 'pad drag']);
  up(30, 30);
  expect(told()).toEqual(['pad release']);
  // In a race, only the first of two fingers drags. After its release, the second one continues from its own place.
  isPlay = true;
  down(10, 10);
  down(80, 80, 2);
  move(70, 80, 2);
  up(10, 10);
  move(60, 80, 2);
  up(60, 80, 2);
  // Two fingers give two presses but one release, because the pad is still held when the first
  // finger lifts.
  expect(told()).toEqual(['pad press', 'pad press', 'pad drag', 'pad release']);
});

test("a thumb that only holds the phone doesn't stop another finger from dragging and releasing", () => {
  isPlay = true;
  area('pad', [0, 0, 100, 100], { isDraggable: true, multiTouch: true });
  down(10, 10);
  // In a long race, the thumb moves a little.
  for (const y of [20, 30, 40]) {
    wait(1e6);
    move(10, y);
  }
  expect(told()).toEqual(['pad press', 'pad drag', 'pad drag', 'pad drag']);
  down(80, 80, 2);
  move(50, 80, 2);
  move(12, 40);
  move(40, 80, 2);
  up(40, 80, 2);
  // Three moves give only two drags, since the small step of the thumb isn't reported. The release
  // of the second finger counts although the thumb is still down, so lifting the thumb later adds
  // nothing.
  expect(told()).toEqual(['pad press', 'pad drag', 'pad drag', 'pad release']);
  up(12, 40);
  expect(told()).toEqual([]);
});

test('two fingers on a pedal are one press, and the pedal is released when the page loses focus', () => {
  isPlay = true;
  area('pedal', [0, 0, 100, 100], { multiTouch: true, isDraggable: true, isPedal: true });
  down(10, 10, 1);
  down(20, 20, 2);
  move(20, 60, 2);
  up(20, 60, 2);
  // The pedal reports neither the second finger nor its move, although it is draggable. Lifting
  // that finger changes nothing, because the first one still holds the pedal.
  expect(told()).toEqual(['pedal press']);
  window.dispatchEvent(new Event('blur'));
  expect(told()).toEqual(['pedal release']);
});

test('a touch that began before an area existed never affects it', () => {
  // The handler adds `pad` during the press, under the same finger. The second tap at (100, 100)
  // lies outside `open`, which ends at 50, so only `pad` can take it.
  input.addHitArea('open', () => area('pad', [0, 0, 300, 300], { isDraggable: true, multiTouch: true }), null, 'rect', {
    aRect: [0, 0, 50, 50],
  });
  down(10, 10);
  move(100, 100);
  up(100, 100);
  expect(told()).toEqual([]);
  down(100, 100);
  up(100, 100);
  expect(told()).toEqual(['pad press', 'pad release']);
});

test('a tap that an old browser reports twice counts once, and with pauseIsOn no tap counts', () => {
  area('button', [0, 0, 50, 50]);
  const tap = () => {
    down(10, 10);
    up(10, 10);
  };
  dropsDoubles = true;
  tap();
  tap();
  expect(told()).toEqual(['button press']);
  input.pauseIsOn = true;
  tap();
  expect(told()).toEqual([]);
});

test('all areas with the same name are removed together, and a button moves with the canvas size', () => {
  const img = { width: 100, height: 40 } as HTMLCanvasElement;
  const oImgData = {
    img,
    oData: { spriteWidth: 100, spriteHeight: 40, oAtlasData: { none: { x: 0, y: 0, width: 100, height: 40 } } },
  };
  // The button is added before the canvas gets its sizes, so its place must follow from the size
  // at the time of the tap: (450, 280), then (750, 580). At scale 0.5 it is 50 pixels wide, so the
  // tap 30 pixels further left misses it.
  input.addHitArea('go', note, null, 'image', { oImgData, id: 'none', align: [1, 1], aPos: [-50, -20], scale: 0.5 });
  for (const [width, height] of [
    [500, 300],
    [800, 600],
  ] as const) {
    Object.assign(canvas, { width, height });
    down(width - 50, height - 20);
    up(width - 50, height - 20);
    down(width - 80, height - 20);
    up(width - 80, height - 20);
  }
  expect(told()).toEqual(['go press', 'go press']);
  area('go', [0, 0, 50, 50]);
  input.removeHitArea('go');
  expect(input.aHitAreas).toEqual([]);
});

const keyDown = () => window.dispatchEvent(new KeyboardEvent('keydown', { code: 'ArrowLeft' }));

test('a key reports its press, repetition and release, and is released when the page loses focus', () => {
  const bind = () => input.addKey('left', note, null, 37);
  bind();
  keyDown();
  keyDown();
  window.dispatchEvent(new Event('blur'));
  expect(told()).toEqual(['left press', 'left press', 'left release']);
  keyDown();
  // The key is still held when it is removed and bound again. The next `keydown` only repeats the
  // old press, so the new binding stays silent.
  input.removeKey('left');
  bind();
  told();
  keyDown();
  expect(told()).toEqual([]);
});

test('a held area or key is released when it is removed, and reacts only to new fingers afterwards', () => {
  area('steer', [0, 0, 100, 100], { multiTouch: true, isDraggable: true });
  area('plain', [200, 0, 300, 100]);
  input.addKey('left', note, null, 37);
  down(10, 10, 1);
  down(210, 10, 2);
  keyDown();
  expect(told()).toEqual(['steer press', 'plain press', 'left press']);
  const bringBack = input.setAside();
  // `plain` is held too, but it reports no release, like the other areas in these tests that have
  // neither `multiTouch` nor `isDraggable`.
  expect(told()).toEqual(['steer release', 'left release']);
  bringBack();
  move(20, 20, 1);
  expect(told()).toEqual([]);
  down(10, 10, 3);
  expect(told()).toEqual(['steer press']);
  input.removeHitArea('steer');
  expect(told()).toEqual(['steer release']);
});

test('buttons ignore taps if they are hidden or appear during a series of taps, but a race gets all taps', () => {
  const frame = { x: 0, y: 0, width: 1e6, height: 1e6 };
  const oImgData = { img: {}, oData: { spriteWidth: 9, spriteHeight: 9, oAtlasData: { none: frame } } };
  const hidden = { oImgData, id: 'none', align: [0, 0], aPos: [0, 0], scale: 0.0001 } as unknown as ButtonDescriptor;
  // The `shows` callback above returns false for this button's scale, so its name never appears in
  // the calls.
  input.addHitArea('hidden', note, null, 'image', hidden);
  area('open', [0, 0, 100, 100]);
  down(10, 70);
  up(10, 70);
  input.removeHitArea('open');
  // The map opens while a finger is already on the canvas. This finger can't press the map by moving, either.
  down(12, 70);
  screenOpened();
  area('map', [0, 0, 100, 100], { isDraggable: true, multiTouch: true });
  move(13, 70);
  up(13, 70);
  down(14, 70);
  up(14, 70);
  // The tap at x = 14 follows the earlier ones without a `wait`, so it belongs to their series:
  // the map gets its release but not its press. With `isPlay`, the same tap gives both.
  expect(told()).toEqual(['open press', 'map release']);
  isPlay = true;
  down(14, 70);
  up(14, 70);
  expect(told()).toEqual(['map press', 'map release']);
});
