// @vitest-environment happy-dom
import type { Container, Rectangle } from 'pixi.js';
import { expect, test } from 'vitest';
import { boxIn } from '../../../kits/first-studio/gfx/bounds.ts';
import type { LevelMain } from '../../../kits/first-studio/levels/level-main.ts';
import { comesDown } from '../../../platform/pointers.ts';
import { PIN } from '../scene/measures.ts';
import type { BowlingMode } from './bowling-mode.ts';
import { choice } from './choice.ts';
import { matchBed } from './match-bed.fixture.ts';

const opened = (levelName: string) => [
  ['trackScreen', 'SCREEN_HOME'],
  ['trackScreen', 'SCREEN_SETTINGS'],
  ['trackEvent', 'EVENT_LEVELSTART', { levelName }],
];

test('one gesture throws the ball at the speed of the finger, and a slow gesture puts the ball back', () => {
  const { match, ready, flick, main, until } = matchBed('singlePlayerClick');
  ready();
  const { ballBody } = match();
  flick(0, 380);
  expect([ballBody.isStatic, match().isAiming, ballBody.position.x, ballBody.position.z]).toEqual([true, false, 0, 0]);

  // The system cancels the touch while the ball is pulled back, for example because of a phone call.
  for (const y of [300, 400, 500]) {
    main.press(main.sWidth / 2, y);
    main.update(0.02);
  }
  main.release(main.sWidth / 2, 500, true);
  main.update(0.02);
  expect([ballBody.isStatic, ballBody.position.z]).toEqual([true, 0]);

  main.press(main.sWidth - 5, 400);
  main.update(0.02);
  expect(ballBody.position.x).toBe(50);
  main.press(main.sWidth - 5, 590);
  main.update(0.02);
  main.update(0.1);
  expect(ballBody.position.z).toBeCloseTo(-0.32 * 225);
  main.press(main.sWidth / 2, 400);
  for (let i = 0; i < 9; i++) main.update(0.1);
  main.release(main.sWidth / 2, 400);
  main.update(0.02);
  expect(ballBody.isStatic).toBe(true);

  flick(0, 1250);
  expect(ballBody.linearVelocity.x).toBe(0);
  expect(Math.abs(ballBody.linearVelocity.z - 1750)).toBeLessThan(10);
  // Each further swipe pushes the ball once.
  flick(0, 0, -800);
  expect(ballBody.linearVelocity.x).toBeCloseTo(-10, 0);
  until(() => match().throwEnded);
  expect(match().view.camera.z).toBe(PIN.head - 400);

  ready();
  flick(0, 1250, 300);
  expect(match().ballBody.linearVelocity.x).toBeCloseTo(30, 0);
  until(() => match().isBusy);

  // On a slow device, a whole flick can happen within one frame.
  ready();
  main.press(main.sWidth / 2, 430);
  main.release(main.sWidth / 2, 180);
  main.update(0.1);
  main.update(0.1);
  expect(match().ballBody.linearVelocity.z).toBeGreaterThan(1000);
});

test('the camera moves from the pins to the bowler, at once if the player aims or turns the device', () => {
  const { match, main, ready, resize } = matchBed('singlePlayerClick');
  const ahead = () => match().view.camera.z;
  const press = () => {
    main.press(main.sWidth / 2, 400);
    main.update(0.02);
    main.release(main.sWidth / 2, 400);
    main.update(0.02);
  };
  // The second tap of a double tap on a button of the previous screen doesn't end the camera's movement.
  press();
  expect(ahead()).toBeGreaterThan(1000);
  ready();
  expect(ahead()).toBeGreaterThan(-400);
  press();
  expect(ahead()).toBe(-400);
  main.desk.restartLevel();
  main.update(0.1);
  resize(390, 844);
  expect([ahead(), match().isBusy]).toEqual([-400, false]);
  main.desk.restartLevel();
  expect(ahead()).toBeGreaterThan(1000);
  ready();
  main.update(0.5);
  expect(ahead()).toBe(-400);
});

test("turning the phone during a touch doesn't throw the ball but puts it back", () => {
  const { match, main, ready, resize } = matchBed('singlePlayerClick');
  ready();
  main.press(main.sWidth / 2, 300);
  main.update(0.1);
  resize(390, 844);
  const [x, y] = [main.sWidth / 2, 520];
  // The finger's position in the new size of the screen.
  main.press(x, y);
  main.update(0.02);
  main.release(x, y);
  main.update(0.02);
  const { ballBody } = match();
  expect([ballBody.isStatic, ballBody.position.z]).toEqual([true, 0]);
});

test('fallen pins count, standing pins stay for the next ball, and a ball that misses changes nothing', () => {
  const { match, ready, flick } = matchBed('twoPlayerClick');
  const stands = (pin: BowlingMode['pins'][number]) =>
    pin.upright.up > 0.9 && Math.abs(pin.position.y - PIN.middle) < 2 && pin.position.z < 1925;
  for (const [aside, speed] of [
    [0, 1300],
    [60, 900],
    [-24, 1700],
    [90, 1200],
    [-200, 1500],
  ] as const) {
    ready();
    const before = [...match().watchedPins];
    const { curRound, curTurn } = match();
    flick(aside, speed);
    const record = () => match().playersResults[curRound]?.[curTurn]?.pins ?? [];
    const balls = record().length;
    while (record().length === balls) matchStep(match());
    expect(record()[balls]).toBe(before.filter((pin) => !stands(pin)).length);
  }
});

/** Advances the match by 1/30 second, half as often as a display does. */
const matchStep = ({ desk }: BowlingMode) => desk.main.update(1 / 30);

test('a ball beside the head pin makes a strike at every speed, a ball in the middle never does', () => {
  const { match, ready, flick, until } = matchBed('singlePlayerClick');
  const first = (aside: number, speed: number) => {
    ready();
    const { curRound } = match();
    flick(aside, speed);
    until(() => match().playersResults[curRound]?.[0]?.pins.length === 1);
    return match().playersResults[curRound]![0]!.pins[0];
  };
  expect([first(32, 900), first(32, 1500), first(-32, 1200)]).toEqual([10, 10, 10]);
  expect(first(0, 1200)).toBeLessThan(10);
});

test.each([
  [844, 390, 'beside'],
  [1280, 720, 'beside'],
  [390, 844, 'below'],
])("at %ix%i the second table is %s the first, and large scores don't cover the faces", (width, height, where) => {
  const { match, main, ready } = matchBed('twoPlayerClick', { width, height, frames: 10 });
  ready();
  const box = (part: Container) => boxIn(part, main);
  const [first, second] = match().tables.tables.map(({ light }) => box(light));
  // The edges of the tables may touch.
  const isBeside = second!.left > first!.right - 15 && second!.top === first!.top;
  expect(isBeside ? 'beside' : second!.top > first!.bottom - 15 ? 'below' : 'over').toBe(where);
  expect([first!.left > -5, second!.right < main.sWidth + 5]).toEqual([true, true]);

  match().playersResults[0] = [{ pins: Array(30).fill(9) }, { pins: Array(30).fill(9) }];
  match().fillTable();
  const [[face, own], [other, rival]] = match().players.pointsTxts.map(({ children }) => children.map(box)) as [
    [Rectangle, Rectangle],
    [Rectangle, Rectangle],
  ];
  expect([own.left > face.right - 20, other.right < rival.left + 20]).toEqual([true, true]);
});

test('against the computer: turns alternate, the strong computer scores well, the host gets the result', async () => {
  const { match, main, ready, flick, calls, run, until } = matchBed('onePlayerClick', { seed: 'rival', strength: 2 });
  const turns: string[] = [];
  while (!match().gameFinished) {
    ready();
    if (match().gameFinished) break;
    turns.push(`${match().curRound}${match().curTurn}`);
    flick(-200, 1500, -700);
    until(() => match().isBusy);
  }
  expect(turns.join()).toBe('00,00,10,10,20,20,30,30,40,40');
  const [own, other] = match().framesScores;
  expect(own).toEqual([0, 0, 0, 0, 0]);
  expect(other![4]).toBeGreaterThan(60);
  await run(4);
  expect(main.desk.getElementByName('restartFS')!.visible).toBe(true);
  const levelName = 'Bowling_SinglePlayer_1_3';
  const ended = [
    ['trackScreen', 'SCREEN_GAMERESULT'],
    ['trackEvent', 'EVENT_LEVELFAIL', { levelName, reason: 'dead' }],
  ];
  expect(calls).toEqual([...opened(levelName), ...ended]);
});

test("taps that go on until the buttons of the result appear don't start a new match", async () => {
  const { main, match, run, tap } = matchBed('singlePlayerClick');
  const ended = match();
  ended.showFS(0);
  await run(0.8);
  const [x, y] = middleOf(main, 'restartFS');
  const first = comesDown({ id: 1, x, y });
  for (let i = 0; i < 15; i++) {
    main.press(x, y, comesDown({ id: 1, x, y }, first.row));
    await run(0.1);
    main.release(x, y);
    await run(0.1);
  }
  expect([match() === ended, main.desk.getElementByName('restartFS')!.visible]).toEqual([true, true]);
  tap(x, y);
  await run(0.5);
  expect(match() === ended).toBe(false);
});

const middleOf = (main: LevelMain, name: string): [x: number, y: number] => {
  const { x, y, width, height } = boxIn(main.desk.getElementByName(name)!, main);
  return [x + width / 2, y + height / 2];
};

test('a pause during the roll leaves the ball alone, and the home button works during the pause', async () => {
  const { main, match, ready, flick, tap, run } = matchBed('singlePlayerClick');
  ready();
  flick(0, 1250);
  const pause = middleOf(main, 'pauseButton');
  main.press(...pause);
  await run(0.1);
  main.release(...pause);
  await run(1);
  expect([main.desk.paused, match().ballBody.linearVelocity.x]).toEqual([true, 0]);
  for (const name of ['pauseHomeBtn', 'soundBtn', 'pauseResumeBtn']) tap(...middleOf(main, name));
  await run(0.5);
  expect(main.desk.curLevel).toBe(0);
});

test("a second tap on the resume button while the pause closes doesn't play the rolling sound twice", async () => {
  const { main, ready, flick, tap, run, sounds } = matchBed('singlePlayerClick');
  ready();
  flick(0, 500);
  tap(...middleOf(main, 'pauseButton'));
  await run(1);
  sounds.length = 0;
  const resume = middleOf(main, 'pauseResumeBtn');
  tap(...resume);
  await run(0.36);
  tap(...resume);
  await run(1);
  expect([main.desk.paused, sounds.filter((name) => name === 'ballRoll')]).toEqual([false, ['ballRoll']]);
});

test('options that are tapped quickly before the start button count in the match', async () => {
  const { main, tap, run } = matchBed('onePlayerClick');
  const { desk } = main;
  desk.startNewGame(1);
  await run(0.1);
  for (const name of ['difficultyBtn3', 'scoreBtn1', 'start']) {
    tap(...middleOf(main, name));
    await run(0.05);
  }
  expect(desk.curLevel).toBe(1);
  await run(0.4);
  expect([desk.curLevel, choice.selectedDifficulty, choice.scoreMode]).toEqual([3, 2, 0]);
});
