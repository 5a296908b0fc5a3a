import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { type Game, newMatch } from '../main.fixture.ts';
import { getBase } from '../sprites/frame-groups.ts';
import type { TileWorld } from './TileWorld.ts';

const worldOf = ({ main }: Game): TileWorld => main.myTileWorld!;
const place = (game: Game, x: number, y: number, vx = 0, vy = 0) => {
  worldOf(game).B2Ball.setPosition({ x, y });
  worldOf(game).B2Ball.setLinearVelocity({ x: vx, y: vy });
};
/** Runs frames until `isTrue` returns true, and returns their number. */
function until(game: Game, isTrue: () => boolean, most = 4000): number {
  for (let i = 0; i < most; i++) {
    if (isTrue()) return i;
    game.frames(1);
  }
  throw new Error('it never came true');
}
const reports = ({ host }: Game) => host.calls.filter(([call]) => call === 'trackEvent').map(([, ...values]) => values);

test('a fall from the kick-off height and a jump take about one second each', () => {
  const game = newMatch({ twoPlayers: true });
  place(game, 400, 130);
  const fall = until(game, () => worldOf(game).B2Ball.getPosition().y > 365);
  expect(fall).toBeGreaterThan(57);
  expect(fall).toBeLessThan(63);
  const head = worldOf(game).pList[1]!;
  place(game, 100, 130);
  game.main.keyDown('ArrowUp');
  game.frames(2);
  game.main.keyUp('ArrowUp');
  let top = 360;
  const jump = until(game, () => {
    top = Math.min(top, head.getPosition().y);
    return head.getPosition().y > 359.5;
  });
  expect(jump).toBeGreaterThan(55);
  expect(jump).toBeLessThan(66);
  expect(360 - top).toBeGreaterThan(84);
  expect(360 - top).toBeLessThan(100);
});

test('each side has its own keys, and a short press counts', () => {
  const game = newMatch({ twoPlayers: true });
  const x = () => worldOf(game).pList.map((head) => Math.round(head.getPosition().x));
  const before = x();
  game.main.keyDown('KeyD');
  game.main.keyDown('ArrowLeft');
  game.main.keyUp('ArrowLeft');
  game.frames(30);
  const after = x();
  expect(after[0]! - before[0]!).toBeGreaterThan(60);
  expect(after[1]).toBeLessThan(before[1]!);
  expect(after[1]! - before[1]!).toBeGreaterThan(-10);
});

test('values that the page sets on a match take effect at once', () => {
  const game = newMatch({ twoPlayers: true });
  const match = worldOf(game);
  const x = () => match.pList[1]!.getPosition().x;
  match.playerPowerList[1] = 1;
  game.main.keyDown({ keyCode: 37 });
  const before = x();
  game.frames(10);
  expect(Math.abs(x() - before)).toBeLessThan(1);
  match.playerPowerList[1] = 0;
  game.frames(10);
  expect(x()).toBeLessThan(before - 10);
  match.goalLeftVal = 2;
  match.changeGoals();
  place(game, 70, 200);
  game.frames(1);
  expect(game.main.player0Score).toBe(1);
});

test('fingers steer the right player with a joystick and two buttons, and one finger can press both buttons', () => {
  const game = newMatch({ isDesktop: false });
  const { touch } = game.main;
  const finger = (touchPointID: number, stageX: number, stageY: number) => ({ touchPointID, stageX, stageY });
  touch.onTouchBegin(finger(1, 80, 320));
  touch.onTouchBegin(finger(2, 635, 430));
  game.frames(1);
  expect([touch.TOUCH_LEFT, touch.TOUCH_RIGHT, touch.TOUCH_BUT1, touch.TOUCH_BUT2]).toEqual([true, false, true, true]);
  touch.onTouchBegin(finger(3, 200, 440));
  touch.onTouchMove(finger(1, 135, 320));
  touch.onTouchEnd({ touchPointID: 2 }, true);
  game.frames(1);
  expect([touch.TOUCH_LEFT, touch.TOUCH_RIGHT, touch.TOUCH_BUT1, touch.TOUCH_BUT2]).toEqual([
    false,
    false,
    false,
    false,
  ]);
  touch.onTouchEnd({ touchPointID: 1 });
  game.frames(2);
  expect([touch.TOUCH_MOVE, touch.TOUCH_RIGHT]).toEqual([true, true]);
  // On a wide phone, thumbs may rest beside the stage.
  touch.onTouchMove(finger(3, -90, 470));
  touch.onTouchBegin(finger(4, 890, 400));
  game.frames(1);
  expect([touch.TOUCH_LEFT, touch.TOUCH_BUT1, touch.TOUCH_BUT2]).toEqual([true, true, false]);
});

test('a goal counts, the next kick-off follows, and the clock runs only during play', () => {
  const game = newMatch({ twoPlayers: true });
  const { main } = game;
  game.frames(3 * 60);
  expect(worldOf(game).getClock()).toBe(57);
  place(game, 50, 340);
  game.frames(1);
  expect([main.player0Score, main.player1Score, main.lastScored, main.gameTime]).toEqual([1, 0, 0, 57]);
  const first = worldOf(game);
  game.frames(99);
  expect(worldOf(game)).not.toBe(first);
  // The clock is drawn above everything else in the very first frame.
  expect(main.displayWorld.tileData.at(-5)).toBe(getBase('guiNumsBig') + 7);
  game.frames(101);
  expect(worldOf(game).getClock()).toBe(57);
  expect(worldOf(game).B2Ball.getLinearVelocity().x).toBeLessThan(0);
  place(game, 765, 340);
  game.frames(1);
  expect([main.player0Score, main.player1Score, main.lastScored]).toEqual([1, 1, 1]);
});

test('a pause stops the match and its clock, and the next press anywhere ends it', () => {
  const game = newMatch({ twoPlayers: true });
  const { main } = game;
  place(game, 50, 340);
  game.frames(101);
  // The second half of a double tap on the pause button doesn't end the pause.
  game.tap(530, 45, 12);
  game.tap(530, 45, 400, true);
  const { introTimer } = worldOf(game);
  game.frames(400);
  expect(worldOf(game).introTimer).toBe(introTimer);
  // If a double tap ends the pause, its second half doesn't press the back button.
  game.tap(270, 45, 12);
  game.tap(270, 45, 90, true);
  expect(worldOf(game).introTimer).toBe(-1);
  expect([worldOf(game).getClock(), main.gameTime]).toEqual([60, 60]);
  // A finger that slides over the two buttons presses neither.
  main.MouseDownFunction(400, 300);
  main.press.move(530, 45);
  game.frames(2);
  main.press.move(270, 45);
  game.frames(2);
  expect([worldOf(game).GAME_PAUSED, worldOf(game).GAME_OVER]).toEqual([false, false]);
});

test('three headers in a row make the next kick a power shot, which flies straight on at top speed', () => {
  const game = newMatch({ twoPlayers: true });
  const head = worldOf(game).pList[1]!.getPosition();
  for (let i = 1; i <= 3; i++) {
    place(game, head.x, head.y - 60, 0, 60);
    until(game, () => worldOf(game).headerPower === i, 60);
    place(game, 400, 130);
    game.frames(52);
    place(game, 400, 130);
  }
  place(game, head.x - 30, head.y + 8);
  game.main.keyDown('KeyM');
  until(game, () => worldOf(game).forceBallTimer > 0, 60);
  game.main.keyUp('KeyM');
  expect(worldOf(game).headerPower).toBe(0);
  game.frames(1);
  const from = worldOf(game).B2Ball.getPosition().clone();
  game.frames(10);
  const to = worldOf(game).B2Ball.getPosition();
  expect(Math.abs(Math.hypot(to.x - from.x, to.y - from.y) - 60)).toBeLessThan(3);
});

test('a power-up works for the player who touched the ball last, until the next kick-off', () => {
  const usual = seeded('power-ups');
  let given: number | null = null;
  const game = newMatch({ twoPlayers: true, random: () => given ?? usual() });
  const take = (random: number, player: number) => {
    const world = worldOf(game);
    // The ball touches a head, then the next power-up. `random` decides its kind and place.
    const { x, y } = world.pList[player]!.getPosition();
    place(game, x, y - 36, 0, 90);
    game.frames(8);
    given = random;
    until(game, () => {
      place(game, 400, 40);
      return game.main.displayWorld.castList.some(
        ({ offX, offY, depth }) => offX === 30 && offY === 30 && depth === 6000,
      );
    });
    given = null;
    place(game, 220 + 360 * random, 130 + 230 * random);
    game.frames(3);
  };
  take(0.05, 1);
  expect([worldOf(game).goalLeftVal, worldOf(game).goalRightVal]).toEqual([-1, 0]);
  expect(worldOf(game).goalRight.yContact).toBe(270);
  take(0.65, 1);
  game.main.keyDown('KeyD');
  const stuck = worldOf(game).pList[0]!.getPosition().x;
  game.frames(20);
  expect(worldOf(game).pList[0]!.getPosition().x).toBeCloseTo(stuck, 0);
  game.main.keyUp('KeyD');
  take(0.45, 0);
  expect(worldOf(game).B2Ball.getFixtureList()!.getShape().getRadius()).toBe(16);
  take(0.25, 0);
  expect(worldOf(game).B2Ball.getFixtureList()!.getShape().getRadius()).toBe(10);
  take(0.85, 0);
  expect(worldOf(game).headerPower).toBe(3);
  place(game, 765, 340);
  game.frames(102);
  expect([worldOf(game).goalRightVal, worldOf(game).HEADER_FOREVER, worldOf(game).headerPower]).toEqual([-1, false, 0]);
});

test('the result of a match is reported once: after two seconds, or at once if the player leaves earlier', () => {
  const game = newMatch({ twoPlayers: true });
  game.main.player0Score = 2;
  game.main.gameTime = 0;
  game.frames(100);
  expect(reports(game)).toEqual([]);
  game.frames(40);
  expect(reports(game)).toEqual([['EVENT_LEVELSUCCESS', { levelName: 'Level0' }]]);
  game.tap(400, 260, 3);
  expect([game.main.myTileWorld, game.main.level, reports(game).length]).toEqual([null, 1, 1]);

  const league = newMatch();
  const { main } = league;
  main.player1Score = 1;
  main.player0Score = 4;
  main.gameTime = 0;
  main.myLeague.round = 2;
  league.frames(5);
  // The win is stored already, in case the player closes the game now.
  const mine = () => main.myLeague.teamList[0]!.slice(2, 9);
  expect([mine(), main.myLeague.SAVED_GAME]).toEqual([[3, 1, 1, 0, 0, 4, 1], true]);
  // The back button only leads on, because the match is over.
  league.tap(270, 45, 3);
  expect(mine()).toEqual([3, 1, 1, 0, 0, 4, 1]);
  expect(reports(league)).toEqual([['EVENT_LEVELSUCCESS', { levelName: 'Level0' }]]);
  league.frames(200);
  expect(reports(league)).toHaveLength(1);
});

test("the lesson disappears when time is up, so it doesn't cover the result", () => {
  const game = newMatch();
  const { main } = game;
  const letters = () => main.displayWorld.castList.filter(({ baseFrame }) => baseFrame === getBase('bitmapFont'));
  main.gameTime = 0;
  main.clearScreen();
  main.startGame();
  expect(letters().length).toBeGreaterThan(0);
  game.frames(2);
  expect([worldOf(game).GAME_OVER, letters()]).toEqual([true, []]);
});

test('a player who gives up a league match loses it by three goals', () => {
  const game = newMatch();
  const { main } = game;
  main.player0Score = 5;
  main.myLeague.round = 2;
  game.tap(270, 45, 3);
  expect(reports(game)).toEqual([['EVENT_LEVELFAIL', { levelName: 'Level0', reason: 'quit' }]]);
  expect(main.myLeague.teamList[0]!.slice(2, 9)).toEqual([0, 1, 0, 0, 1, 0, 3]);
  expect(main.myTileWorld).toBeNull();
});

test('the computer scores against a player who does nothing, and runs slowly in the first match', () => {
  const { teamList } = newMatch().main.myLeague;
  const texts = { 'page:fizz3': JSON.stringify({ teamList, myTeam: 1, round: 9 }) };
  const speed = (level: number) => {
    const game = newMatch({ left: 0, texts });
    game.main.level = level;
    game.main.clearScreen();
    game.main.startGame();
    game.frames(102);
    place(game, 500, 300);
    const from = worldOf(game).pList[0]!.getPosition().x;
    game.frames(20);
    return worldOf(game).pList[0]!.getPosition().x - from;
  };
  expect(speed(0)).toBeLessThan(speed(2) / 2);
  const game = newMatch({ left: 0 });
  until(game, () => worldOf(game).GAME_OVER, 60 * 200);
  expect(game.main.player1Score).toBeGreaterThan(2);
});
