import { afterAll, beforeAll, expect, test } from 'vitest';
import { tapCanvas } from '../../kits/class-per-file-studio/canvas-taps.fixture.ts';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import type { OpenGame, OpenOptions } from '../../tools/bed/open-game.ts';
import way from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game319');
});
afterAll(() => games?.close());

const PHONE = { width: 844, height: 390, touch: true };
const EVENTS = ['start_session', 'start_level', 'restart_level', 'end_level', 'end_session'];
const SCORES = ['save_score', 'share_event', 'show_interlevel_ad'];

async function openPlay(device: OpenOptions): Promise<OpenGame> {
  const game = await games.open('game319', { ...device, frame: 0.1 });
  await game.until(way.ready);
  await game.read(`heard = [], ${JSON.stringify([...EVENTS, ...SCORES])}.forEach((name) =>
    s_oMain.on(name, (...values) => heard.push([name, ...values].join(' '))))`);
  await way.toPlay(game);
  expect(await missingHostNames(game, 'game319')).toEqual([]);
  return game;
}

/** Moves the ball close to the gloves, so that the shot is saved or scores at once. */
async function shoot(game: OpenGame, isSaved: boolean): Promise<void> {
  await game.until('s_oGame._bLaunched');
  await game.read(`(() => {
    const hand = s_oScenario.getHandKeeperBody().position;
    const x = hand.x + ${isSaved ? 1.2 : 'Math.sign(-hand.x || 1) * 6'};
    Object.assign(s_oScenario.ballBody(), { position: { x, y: 42, z: hand.z }, velocity: { x: 0, y: -120, z: 0 } });
  })()`);
  const counted = await game.read<number>('s_oGame._iLaunch');
  await game.until(`s_oGame._iLaunch > ${counted}`);
}

test('on a phone, a lost match can be repeated and won, then the next one opens and progress is stored', async () => {
  const game = await openPlay(PHONE);
  for (let i = 0; i < 5; i++) await shoot(game, false);
  // Press "again" before the result panel has stopped moving. The advert is still requested.
  await game.wait(0.9);
  await tapCanvas(game, 1000, 564);
  await game.wait(0.6);
  for (const isSaved of [true, true, false, true, false]) await shoot(game, isSaved);
  await game.wait(1.8);
  expect(await game.read('heard.splice(0)')).toEqual([
    ...['start_session', 'start_level 0', 'end_level 0', 'show_interlevel_ad', 'restart_level 0'],
    ...['save_score 5', 'share_event 5', 'end_level 0', 'show_interlevel_ad'],
  ]);
  expect(await game.read('[localStorage.LevelReached, localStorage.Scores]')).toEqual(['2', '[5,0,0,0,0,0,0,0,0,0]']);

  await tapCanvas(game, 1000, 564);
  await game.until('s_oGame._iLevel === 1 && s_oGame._bLaunched');
  // Leave the match with the exit button, and confirm the question.
  await game.read('s_oInterface._onExit()');
  const ball = 's_oScenario.ballBody().position.y';
  const held = await game.read(ball);
  await game.wait(1.3);
  expect(await game.read(ball)).toBe(held);
  await tapCanvas(game, 770, 446);
  await game.until('s_oMenu && !s_oGame');
  expect(await game.read('[heard, s_oInterface, s_iLastLevel]')).toEqual([
    ['start_level 1', 'show_interlevel_ad', 'end_session'],
    null,
    2,
  ]);
  expect(game.faults).toEqual([]);
  await game.close();
});

test("the gloves reach the mouse within one frame, and don't move while the match is paused", async () => {
  const game = await openPlay({ width: 1280, height: 720 });
  const gloves = () => game.read<number[]>('[s_oGame._oGloves.getX(), s_oGame._oGloves.getY()].map(Math.round)');
  await game.page.mouse.move(640, 360);
  expect(await gloves()).toEqual([640, 384]);
  await game.page.mouse.move(1270, 700);
  const [x, y] = await gloves();
  expect([x! > 1060, y! > 590]).toEqual([true, true]);

  await game.read('s_oInterface.onButPauseRelease()');
  await game.wait(0.4);
  await game.page.mouse.move(300, 300);
  expect(await gloves()).toEqual([x, y]);
  await tapCanvas(game, 640, 474);
  await game.wait(0.4);
  await game.page.mouse.move(300, 300);
  expect((await gloves())[0]).toBeLessThan(340);
  expect(game.faults).toEqual([]);
  await game.close();
});
