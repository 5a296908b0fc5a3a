// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { type Cause, RunningGame, type RunningGameOptions } from './running-game.ts';

/**
 * The clock and the finger and key listeners write to one log, so a test can check their order.
 * `told` empties the log as it returns it: each expectation covers only what came after the
 * previous call.
 */
function running(goesOn?: RunningGameOptions['goesOn']) {
  const log: string[] = [];
  const clock = { start: () => void log.push('start'), stop: () => void log.push('stop') };
  const game = new RunningGame({ clock, goesOn });
  // The pad has to be in the document. Events sent to it here don't bubble, so a listener on
  // `window` gets them only in the capture phase.
  const pad = document.body.appendChild(document.createElement('div'));
  game.hearFingers(pad, {
    press: ({ id }) => void log.push(`press ${id}`),
    release: ({ id }, cancelled) => void log.push(`${cancelled ? 'lost' : 'release'} ${id}`),
  });
  game.hearKeys({
    press: (code) => {
      log.push(code);
      return true;
    },
    release: (code, cancelled) => void log.push(`${code} ${cancelled ? 'lost' : 'up'}`),
  });
  const press = (pointerId: number) => pad.dispatchEvent(new PointerEvent('pointerdown', { pointerId, button: 0 }));
  const key = (code: string) => window.dispatchEvent(new KeyboardEvent('keydown', { code }));
  return { game, pad, press, key, told: () => log.splice(0) };
}

test('a pause releases all touches and keys, and the game resumes only when no cause is left', () => {
  const { game, press, key, told } = running();
  game.start();
  press(1);
  key('ArrowLeft');
  expect(told()).toEqual(['start', 'press 1', 'ArrowLeft']);

  game.causes.add('host');
  expect(told()).toEqual(['lost 1', 'ArrowLeft lost', 'stop']);
  expect([game.stops('play'), game.silence.any]).toEqual([true, true]);
  // The second cause is added before the first is removed, so there is no moment without a cause.
  game.causes.add('turned');
  game.causes.remove('host');
  press(2);
  key('Space');
  // This rules out a restart but leaves open whether input is logged during a pause. It also
  // empties the log for the next check.
  expect(told()).not.toContain('start');
  game.causes.remove('turned');
  expect(told()).toEqual(['start']);
  expect(game.silence.any).toBe(false);
});

// The booleans stand for play, frames and sound. Rows two and three differ only in the exception,
// which keeps the frames going; row four shows that an exception for `host` doesn't apply to
// `hidden`.
test.each<[Cause, RunningGameOptions['goesOn'], boolean[]]>([
  ['paused', undefined, [true, false, false]],
  ['host', undefined, [true, true, true]],
  ['host', { host: ['frames'] }, [true, false, true]],
  ['hidden', { host: ['frames'] }, [true, true, true]],
])('pause cause "%s" with exceptions %j decides whether play, frames and sound stop', (cause, goesOn, stopped) => {
  const { game } = running(goesOn);
  game.causes.add(cause);
  expect([game.stops('play'), game.stops('frames'), game.stops('sound')]).toEqual(stopped);
});

test("a script's mouse and touch events count as presses, but not while a pointer is already down", () => {
  const { pad, press, told } = running();
  for (const type of ['mousedown', 'mousemove', 'mouseup']) pad.dispatchEvent(new MouseEvent(type));
  expect(told()).toEqual(['press -1', 'release -1']);
  for (const type of ['touchstart', 'touchend']) {
    const changedTouches = [0, 1].map((identifier) => ({ identifier, clientX: 0, clientY: 0 }));
    pad.dispatchEvent(Object.assign(new Event(type), { changedTouches }));
  }
  // Identifiers 0 and 1 become the ids -1 and -2, and each finger of one event is reported
  // separately.
  expect(told()).toEqual(['press -1', 'press -2', 'release -1', 'release -2']);
  // Pointer 1 stays down, so the `mousedown` that follows adds nothing to the log.
  press(1);
  pad.dispatchEvent(new MouseEvent('mousedown'));
  expect(told()).toEqual(['press 1']);
});

test("a key is recognised by its number if the browser doesn't report its name", () => {
  const { told } = running();
  const press = (keyCode: number) => {
    for (const type of ['keydown', 'keyup']) window.dispatchEvent(new KeyboardEvent(type, { keyCode }));
  };
  for (const keyCode of [37, 65]) press(keyCode);
  expect(told()).toEqual(['ArrowLeft', 'ArrowLeft up', 'KeyA', 'KeyA up']);
});

test('a game is paused while its graphics context is lost', () => {
  const { game, told } = running();
  // The context events don't bubble either, so a canvas outside the document would go unheard by a
  // listener on `document`.
  const canvas = document.body.appendChild(document.createElement('canvas'));
  game.start();
  canvas.dispatchEvent(new Event('webglcontextlost'));
  canvas.dispatchEvent(new Event('webglcontextrestored'));
  expect(told()).toEqual(['start', 'stop', 'start']);
});

test('on a computer, a window of the wrong shape pauses only games with the option `anyWindow`', () => {
  const resize = (width: number, height: number) => {
    Object.assign(window, { innerWidth: width, innerHeight: height });
    window.dispatchEvent(new Event('resize'));
  };
  const [phones, all] = [running().game, running().game];
  phones.wantsHeld('landscape');
  all.wantsHeld('landscape', { anyWindow: true });
  // The square comes twice because it keeps the earlier state: after 400 by 600 the second game
  // stays turned, after 600 by 400 it stays clear.
  const seen = [
    [400, 600],
    [500, 500],
    [600, 400],
    [500, 500],
  ].map(([width, height]) => {
    resize(width!, height!);
    return [phones, all].map(({ causes }) => causes.has('turned'));
  });
  expect(seen).toEqual([
    [false, true],
    [false, true],
    [false, false],
    [false, false],
  ]);
});
