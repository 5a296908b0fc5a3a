import { expect, test, vi } from 'vitest';
import { playedCup } from '../../kits/event-sheet/cups/played-cup.fixture.ts';
import { plan } from './plan.ts';

const files = new URL('./assets/', import.meta.url);

/** Plays to the first match of the group, before its first kick. */
async function toMatch(seed: string) {
  const game = playedCup(plan, { files, seed });
  const { cup, leave, press, run } = game;
  await leave(0);
  await leave(0);
  press(cup.shown!.teams[0]!.buttonId, 'teams');
  run(1);
  await leave(2);
  await leave(2);
  game.press(2);
  run(0.3);
  expect(game.name).toBe('ballFlight3');
  return game;
}
type Game = Awaited<ReturnType<typeof toMatch>>;

/** Plays one kick to its end: a shot beside the keeper, or a dive to the ball's aim as soon as it is visible. */
function kick({ cup, screen, run }: Game): void {
  const { match } = cup;
  const shot = match.shotNumber;
  const { touches } = screen;
  const finger = { id: 1, x: 400, y: 300 };
  if (match.whoShoots === 'player') {
    run(0.1);
    touches.press(finger);
    run(0.7);
    touches.release(finger, false);
  } else {
    run(2.7);
    Object.assign(finger, { x: match.cpuShootX, y: match.cpuShootY });
    touches.press(finger);
    run(0.05);
    touches.release(finger, false);
  }
  for (let i = 0; i < 40 && match.shotNumber === shot; i++) run(0.5);
}

test('a shoot-out counts goals and points, and leads back to the group table', async () => {
  const game = await toMatch('penalties');
  const { state, matchFunctions } = game.cup;
  // A script of the page may replace this function, so it has to be called.
  const skipAd = vi.spyOn(matchFunctions, 'skipAd');
  while (game.name === 'ballFlight3' && state.COMPETITION_ROUND === 0) kick(game);
  expect(state.tempResultPlayer).not.toBe(state.tempResultCPU);
  expect(state.totalPointsInTheCup).toBe(50 * (state.tempResultPlayer + state.savesMade));
  game.run(3);
  expect([game.name, state.COMPETITION_ROUND]).toEqual(['beforeMatchGroups', 1]);
  expect(skipAd).toHaveBeenCalledOnce();
  expect(game.store.texts.get('history')).toBe('1,0,0,0,0,0,0,0,0,0,0,0,0,0');
});

test('a player who leaves a match gets to the menu, even if another screen was about to open', async () => {
  const game = await toMatch('penalties');
  let closed = () => {};
  game.cup.adverts.showInterstitial = (goOn = closed) => {
    closed = goOn;
    return true;
  };
  game.cup.matchFunctions.skipAd();
  // The next kick is about to begin.
  game.screen.wait(0.1, () => game.cup.go('ballFlight3'));
  game.press(1);
  game.run(1);
  closed();
  game.run(1);
  expect(game.name).toBe('mainMenu');
});

test('a touch or key press that a pause interrupts does nothing, and the next one works', async () => {
  const game = await toMatch('penalties');
  const { match } = game.cup;
  const touch = (x: number, y: number, isLost: boolean) => {
    game.screen.touches.press({ id: 1, x, y });
    game.run(0.5);
    game.screen.touches.release({ id: 1, x, y }, isLost);
    game.run(0.1);
  };
  touch(400, 300, true);
  const { y } = match.target!;
  game.run(1);
  expect(match.target!.y).toBe(y);
  game.screen.keys.press('Space');
  game.screen.keys.release('Space', true);
  game.run(0.1);
  expect(match.touchStarted).toBe(0);
  // Now the computer shoots.
  game.open('ballFlight3');
  touch(200, 100, true);
  touch(600, 60, false);
  expect([match.gkpTargetX, match.gkpTargetY]).toEqual([600, 60]);
});

test('a tap before a kick has begun neither dives nor shoots', async () => {
  const game = await toMatch('penalties');
  const { cup, run, tap } = game;
  for (const turn of ['cpu', 'player']) {
    cup.go('ballFlight3');
    run(0.2);
    tap(400, 300);
    run(0.2);
    expect([cup.match.whoShoots, cup.match.touchStarted]).toEqual([turn, 0]);
  }
});

test('another finger can shoot and save while a thumb holds the phone', async () => {
  const game = await toMatch('penalties');
  const { match } = game.cup;
  const touchWith = (x: number, y: number, seconds: number) => {
    const { touches } = game.screen;
    touches.press({ id: 5, x: 20, y: 300 });
    game.run(3 * seconds);
    touches.press({ id: 1, x, y });
    game.run(seconds);
    touches.release({ id: 1, x, y }, false);
  };
  touchWith(600, 60, 1);
  expect([match.whoShoots, match.touchStarted, Math.round(match.target!.y)]).toEqual(['player', 1, 90]);
  game.open('ballFlight3');
  touchWith(600, 60, 0);
  expect([match.whoShoots, match.gkpTargetX, match.gkpTargetY]).toEqual(['cpu', 600, 60]);
});

test('a finger can still save after a thumb has come down beside it', async () => {
  const game = await toMatch('penalties');
  game.open('ballFlight3');
  const { match } = game.cup;
  const { touches } = game.screen;
  touches.press({ id: 1, x: 600, y: 60 });
  touches.press({ id: 5, x: 20, y: 300 });
  touches.release({ id: 1, x: 600, y: 60 }, false);
  expect([match.whoShoots, match.gkpTargetX, match.gkpTargetY]).toEqual(['cpu', 600, 60]);
});

test('a shot that has begun isn’t changed by further taps, even with two fingers', async () => {
  const game = await toMatch('penalties');
  const { touches } = game.screen;
  const finger = { id: 1, x: 400, y: 300 };
  touches.press(finger);
  game.run(4);
  touches.release(finger, false);
  touches.press(finger);
  touches.press({ ...finger, id: 2 });
  expect(game.cup.match.target!.y).toBeLessThan(0);
});
