import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import way, { bowl, HUMAN_READY, press } from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection((game) => game.folder === 'game110');
});
afterAll(() => games?.close());

const said = (calls: { call: string; values: unknown[] }[]) =>
  calls.filter(({ call }) => call.startsWith('track')).map(({ values }) => JSON.stringify(values));

test('a match without an opponent works from the main menu to the result and back to the menu', async () => {
  const game = await games.open('game110', { frame: 0.1 });
  await game.until(way.ready);
  // The canvas keeps its high resolution in a small window.
  expect(await game.read("(({ width, height }) => [width, height])(document.querySelector('canvas'))")).toEqual([
    1299, 600,
  ]);
  await way.toPlay(game);
  expect(await missingHostNames(game, 'game110')).toEqual([]);
  while (!(await game.read('BowlingMode.current.gameFinished'))) {
    await bowl(game, 20);
    await game.until('!BowlingMode.current.ballBody.isStatic');
    await game.until(HUMAN_READY);
  }
  const [rounds, totals] = await game.read<[{ pins: number[] }[][], number[]]>(
    '[BowlingMode.current.playersResults, BowlingMode.current.framesScores[0]]',
  );
  expect(rounds).toHaveLength(5);
  expect(rounds[0]![0]!.pins[0]).toBeGreaterThan(4);
  expect(totals[4]).toBeGreaterThan(30);

  // The host may show an advert first.
  await game.until("Desk.current.getElementByName('homeBtnFS').visible && !Main.current.fullStop");
  await press(game, 'homeBtnFS');
  await game.until('Desk.current.curLevel === 0');
  const levelName = 'Bowling_SinglePlayer_1_2';
  expect(said(await game.calls())).toEqual(
    [
      ['SCREEN_HOME', ''],
      ['EVENT_LEVELSTART', { levelName }],
      ['SCREEN_GAMERESULT', ''],
      ['EVENT_LEVELSUCCESS', { levelName }],
      ['EVENT_LEVELFAIL', { levelName, reason: 'quit' }],
      ['SCREEN_HOME', ''],
    ].map((values) => JSON.stringify(values)),
  );
  expect(game.faults).toEqual([]);
  await game.close();
});

test('a pause stops the ball, the computer takes its turn, and the chosen strength is stored', async () => {
  const game = await games.open('game110', { frame: 0.1, width: 390, height: 844, query: 'ownStore' });
  await game.until(way.ready);
  await press(game, 'play');
  await game.until('Desk.current.curLevel === 1');
  await game.wait(0.1);
  await press(game, 'difficultyBtn3');
  await game.wait(0.5);
  // The strength is in the web view's own `localStorage`, even if the host has a store.
  const key = "location.href.split('?')[0] + ':pir2'";
  expect(await game.read(`localStorage.getItem(${key})`)).toContain('y21:bw_selectedDifficultyi2');
  await press(game, 'start');
  await game.until('Desk.current.curLevel === 3');
  await game.until(HUMAN_READY);
  await bowl(game);
  await game.wait(0.2);
  await press(game, 'pauseButton');
  await game.until('Desk.current.paused');
  const ball = await game.read('BowlingMode.current.ballBody.position.z');
  await game.wait(1);
  expect(await game.read('BowlingMode.current.ballBody.position.z')).toBe(ball);
  await press(game, 'pauseResumeBtn');
  await game.until('!Desk.current.paused');
  await game.until(HUMAN_READY);
  if (await game.read('BowlingMode.current.curRound === 0')) await bowl(game);
  await game.until('BowlingMode.current.curRound === 1');
  expect(await game.read('BowlingMode.current.playersResults[0].length')).toBe(2);
  expect(game.faults).toEqual([]);
  await game.close();
});
