// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { holdsPhone, isFromBefore, Pointers, presses, screenOpened, steers, type Touch } from './pointers.ts';
import { touchScreen } from './touch-screen.fixture.ts';

/**
 * Simulated time in milliseconds. It isn't set back between tests, so each new pad starts with a
 * pause of 1000 to be clear of earlier taps.
 */
let now = 0;

/**
 * A page that is one large button; `tap(after)` taps after that many milliseconds. `every` makes the page's clock
 * coarse, as on a busy page that handles events late; `clock` shifts the events' time stamps.
 */
function pad(pointerType: 'touch' | 'mouse', { every = 2000, clock = 0, leadsOut = false } = {}) {
  const element = document.body.appendChild(document.createElement('div'));
  const pressed: boolean[] = [];
  // Rounded up, the clock runs ahead of the time stamps: with steps of 2000, an event at 1120 is
  // handled at 2000. With steps of 1 both agree.
  vi.spyOn(performance, 'now').mockImplementation(() => Math.ceil(now / every) * every);
  // Each press and each release adds one entry; true means that it counts on the current screen.
  new Pointers(element, {
    press: (touch) => pressed.push(presses(touch, 'button', leadsOut)),
    release: (touch) => pressed.push(!isFromBefore(touch)),
  });
  const send = (type: string, x: number, pointerId: number) => {
    const event = new PointerEvent(type, { pointerType, pointerId, button: 0, clientX: x, bubbles: true });
    // The constructor can't set a time stamp, so it is defined on the finished event.
    element.dispatchEvent(Object.defineProperty(event, 'timeStamp', { value: now - clock }));
  };
  const down = (after: number, x = 100, id = 1) => {
    now += after;
    send('pointerdown', x, id);
  };
  const up = (x = 100, id = 1) => send('pointerup', x, id);
  const tap = (after: number, x?: number) => {
    down(after, x);
    up(x);
    // Returns the verdict on the press and drops the one on the release, so that the next tap
    // starts with an empty list.
    return pressed.splice(0)[0];
  };
  return { tap, down, up, told: () => pressed.splice(0) };
}

test("taps that continue on a new screen don't count there; a tap elsewhere or after a short break does", () => {
  const { tap } = pad('touch');
  expect([tap(1000), tap(120), tap(280)]).toEqual([true, true, true]);
  screenOpened();
  // The clock's steps of 2000 can't tell these gaps apart, so the time stamps must decide. All
  // taps of this test end 960 ms after the screen opened, within the 1.5 seconds of the next test.
  expect([tap(120, 110), tap(280, 130), tap(200, 115)]).toEqual([false, false, false]);
  expect(tap(20, 300)).toBe(true);
  // The tap elsewhere doesn't end the row of taps here. Only a break does.
  expect([tap(20, 115), tap(300, 115), tap(20, 115)]).toEqual([false, true, true]);
});

test('taps count on a new screen after 1.5 seconds, even without a break between them', () => {
  const { tap } = pad('touch', { every: 1 });
  tap(1000);
  screenOpened();
  // Index 6 is the tap 1400 ms after the opening, the last one refused; the next, at 1600, counts.
  expect(Array.from({ length: 9 }, () => tap(200)).lastIndexOf(false)).toBe(6);
  screenOpened();
  expect(tap(200)).toBe(false);
  // The page is busy for 3 seconds. The 1.5 seconds begin when it can show the new screen.
  screenOpened();
  const free = now + 3000;
  vi.spyOn(performance, 'now').mockImplementation(() => Math.max(free, now));
  // The clock stands at 3000 until the taps catch up with it, so the limit lies at 4500: index 21
  // is the tap at 4400, and the one at 4600 counts.
  expect(Array.from({ length: 24 }, () => tap(200)).lastIndexOf(false)).toBe(21);
});

test('lifting a finger that came down before a new screen opened presses nothing there', () => {
  const { tap, down, up, told } = pad('touch');
  down(1000, 500, 2);
  expect(told()).toEqual([true]);
  screenOpened();
  // Finger 1 presses elsewhere and after the opening, so it counts although finger 2 is still
  // down.
  expect(tap(10)).toBe(true);
  up(500, 2);
  expect(told()).toEqual([false]);
});

test("taps are timed by the page's clock if their time stamps come from another clock", () => {
  const { tap } = pad('touch', { every: 1, clock: 50_000 });
  tap(1000);
  screenOpened();
  // The stamps lag 50 seconds behind the page's clock. Compared directly with the opening, both
  // presses would seem to come from before it. A gap of 250 ms continues the row, one of 400 ends
  // it.
  expect([tap(250), tap(400)]).toEqual([false, true]);
});

test('a mouse click counts on a new screen at once, even right after another click', () => {
  const { tap } = pad('mouse');
  tap(1000);
  screenOpened();
  expect(tap(50)).toBe(true);
});

test.each([
  ['mouse', [false, false, true]],
  ['touch', [true, true, true]],
] as const)('a new exit button ignores mouse clicks, but not taps, for 0.5 seconds: %s', (pointerType, expected) => {
  const { tap } = pad(pointerType, { every: 1, leadsOut: true });
  tap(1000);
  // This pause makes the first tap come 500 ms after the previous one, so touches aren't refused
  // as a continued row.
  now += 400;
  screenOpened();
  // The clicks come 100, 450 and 550 ms after the opening; only the last is past the 0.5 seconds.
  expect([tap(100), tap(350), tap(100)]).toEqual(expected);
});

test("a thumb that holds the phone and drifts a little doesn't steer or draw while another finger does", () => {
  const clock = vi.spyOn(performance, 'now').mockReturnValue(0);
  // The latest state of each finger that is down. A move keeps a finger's place in the map, so
  // `which` lists fingers in the order in which they came down.
  const down = new Map<number, Touch>();
  const note = (touch: Touch) => void down.set(touch.id, touch);
  const screen = touchScreen({ press: note, move: note, release: ({ id }) => void down.delete(id) });
  const which = (does: (touch: Touch) => boolean) => [...down.values()].filter(does).map(({ id }) => id);
  screen.press(1, 5, 400);
  expect([which(steers), which(holdsPhone)]).toEqual([[1], []]);
  screen.press(2, 300, 400);
  // Finger 1 slides 45 units in 5.4 seconds, in small steps, while finger 2 rests. Being the last
  // to move doesn't give it control.
  for (let i = 1; i <= 9; i++) {
    clock.mockReturnValue(600 * i);
    screen.move(1, 5, 400 + 5 * i);
  }
  expect([which(steers), which(holdsPhone)]).toEqual([[2], [1]]);
  // Finger 3 comes down too, but only holds the phone.
  screen.move(2, 330, 400);
  screen.press(3, 380, 600);
  // Finger 2 is in neither list: a newer finger has taken over, but hasn't yet made it a holding
  // one.
  expect([which(steers), which(holdsPhone)]).toEqual([[3], [1]]);
  screen.move(2, 300, 400);
  expect([which(steers), which(holdsPhone)]).toEqual([[2], [1, 3]]);
  screen.release(2, 300, 400);
  expect([which(steers), which(holdsPhone)]).toEqual([[], [1, 3]]);
  // A jump of 55 sideways, unlike the slow drift before, turns a holding finger into the one that
  // steers.
  screen.move(1, 60, 445);
  expect([which(steers), which(holdsPhone)]).toEqual([[1], [3]]);
  // Finger 1 draws now. It stays in control while it rests, until another finger moves.
  clock.mockReturnValue(9000);
  screen.press(2, 300, 400);
  expect([which(steers), which(holdsPhone)]).toEqual([[2], [3]]);
  screen.move(2, 330, 400);
  expect([which(steers), which(holdsPhone)]).toEqual([[2], [1, 3]]);
});
