import { afterAll, beforeAll, expect, test } from 'vitest';
import { dragCanvas, tapCanvas } from '../../kits/class-per-file-studio/canvas-taps.fixture.ts';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import type { OpenGame } from '../../tools/bed/open-game.ts';
import way from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game296');
});
afterAll(() => games?.close());

async function openMenu(stored: Record<string, string> = {}): Promise<OpenGame> {
  const game = await games.open('game296', { width: 844, height: 390, frame: 0.1, stored });
  await game.until(way.ready);
  return game;
}

const swipe = (game: OpenGame, dx: number, dy: number) => dragCanvas(game, [735, 488], [735 + dx, 488 + dy]);
const EVENTS = [
  'start_session',
  'start_level',
  'restart_level',
  'end_level',
  'end_session',
  'save_score',
  'share_event',
  'show_interlevel_ad',
];

test('a player reaches a new best score, plays a second series and returns to the menu', async () => {
  const game = await openMenu({ penalty_kick_best_score: 'rubbish' });
  await game.read(`heard = [], ${JSON.stringify(EVENTS)}.forEach((name) =>
    s_oMain.on(name, (...values) => heard.push([name, ...values].join(' '))))`);
  await way.toPlay(game);
  expect(await missingHostNames(game, 'game296')).toEqual([]);
  expect(await game.read('heard.splice(0)')).toEqual(['start_session', 'start_level 1']);
  await game.read('NUM_OF_PENALTY = 2, MAX_PERCENT_PROBABILITY = 100');
  // Each kick into this corner is a goal.
  for (let taken = 1; taken <= 2; taken++) {
    await swipe(game, 285, -355);
    await game.until(`s_oGame._iTurn === ${taken}`);
  }
  expect(await game.read('heard.splice(0)')).toEqual(['save_score 210', 'share_event 210', 'end_level 1']);
  expect(await game.read('[s_iBestScore, localStorage.penalty_kick_best_score]')).toEqual([210, '210']);

  // The player swipes once more. The button for the menu appears where the ball was, but this swipe doesn't press it.
  await game.wait(0.5);
  await swipe(game, 285, -355);
  await game.wait(1);
  await tapCanvas(game, 930, 458);
  await game.until('s_oGame._iTurn === 0');
  await game.wait(1);
  await swipe(game, 0, -100);
  await game.until('s_oGame._iTurn === 1');
  await game.wait(0.5);
  // Press the exit button, then answer "yes".
  await game.read('s_oInterface._onExit()');
  await game.wait(1.5);
  expect(await game.read('s_oGame._iGameState === STATE_PAUSE')).toBe(true);
  await tapCanvas(game, 800, 368);
  await game.until('s_oMenu');
  expect(await game.read('heard')).toEqual(['restart_level 1', 'show_interlevel_ad', 'end_session']);
  expect(await game.read('[s_oGame, s_oInterface, s_oScenario]')).toEqual([null, null, null]);
  expect(game.faults).toEqual([]);
  await game.close();
});

test("a pause stops the ball in the air, and a pause as the series ends doesn't cover the result", async () => {
  const game = await openMenu();
  await way.toPlay(game);
  await swipe(game, 285, -355);
  await game.until('s_oGame._bKicked');
  await game.read('s_oInterface.onButPauseRelease()');
  await game.wait(0.4);
  const ball = 's_oScenario.ballBody().position.y';
  const held = await game.read(ball);
  await game.wait(3);
  expect(await game.read(ball)).toBe(held);
  await tapCanvas(game, 680, 390);
  await game.until('s_oGame._iTurn === 1');

  await game.read('NUM_OF_PENALTY = 2');
  await swipe(game, 285, -355);
  await game.until('s_oGame._iTimeReset > 0');
  await game.read('s_oGame._iTimeReset = 90, s_oInterface.onButPauseRelease()');
  await game.until('s_oGame._iGameState === STATE_FINISH');
  await game.wait(2);
  expect(await game.read('s_oMain.ticker.paused')).toBe(false);
  await tapCanvas(game, 740, 464);
  await game.until('s_oMenu');
  expect(game.faults).toEqual([]);
  await game.close();
});

test('upright tablets show the whole title and the whole play button', async () => {
  const game = await games.open('game296', { width: 768, height: 1024, frame: 0.1 });
  await game.until(way.ready);
  const edges = '(({ minY, maxY }) => [minY >= 0, maxY <= innerHeight])';
  const seen = `[s_oMenu.title, s_oMenu.play.getButtonImage()].map((one) => ${edges}(one.getBounds()))`;
  expect(await game.read(seen)).toEqual([
    [true, true],
    [true, true],
  ]);
  await game.close();
});
