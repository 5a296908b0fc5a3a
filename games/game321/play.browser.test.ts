import { afterAll, beforeAll, expect, test } from 'vitest';
import { tapCanvas } from '../../kits/class-per-file-studio/canvas-taps.fixture.ts';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import type { OpenGame } from '../../tools/bed/open-game.ts';
import way from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game321');
});
afterAll(() => games?.close());

const EVENTS = [
  'start_session',
  'start_level',
  'save_score',
  'share_event',
  'show_interlevel_ad',
  'end_session',
  'end_level',
];

async function openMenu(touch = false): Promise<OpenGame> {
  const game = await games.open('game321', { width: 844, height: 390, frame: 0.1, touch });
  await game.until(way.ready);
  await game.read(`heard = [], ${JSON.stringify(EVENTS)}.forEach((name) =>
    s_oMain.on(name, (...values) => heard.push([name, ...values].join(' '))))`);
  return game;
}

/** Puts the scope on the first flying target. Returns whether there is one. */
const aimed = `(() => {
  const skeet = s_oGame._aSkeet.find((one) => one._bLaunched && !one.getDestroyed());
  if (!skeet) return false;
  s_oGame._oScope.setPos(skeet.getPos().x, skeet.getPos().y);
  return true;
})()`;

test('a player shoots a whole course with keys, sees the result and returns to the menu with a tap', async () => {
  const game = await openMenu();
  await way.toPlay(game);
  expect(await missingHostNames(game, 'game321')).toEqual([]);
  expect(await game.read('heard')).toEqual(['start_session', 'start_level 1']);
  // The space bar does nothing while the host pauses the game. If it is held down, it fires both cartridges.
  await game.read('vantrelPause()');
  await game.key('Space');
  await game.read('vantrelResume()');
  expect(await game.read('s_oGame._iNumShot')).toBe(0);
  for (let i = 0; i < 3; i++) await game.page.keyboard.down('Space');
  await game.page.keyboard.up('Space');
  expect(await game.read('s_oGame._iNumShot')).toBe(2);
  let hits = 0;
  while (!(await game.read('!!s_oGame._oEndPanel'))) {
    // Shoot in two of three stages.
    if ((await game.read('s_oGame._iStage % 3')) && (await game.read(aimed))) {
      await game.key('Space');
      hits = (await game.read('s_oGame._iSkeetHit')) as number;
    }
    await game.wait(0.5);
  }
  const score = await game.read('s_oGame._iScore');
  expect(hits).toBeGreaterThan(10);
  expect(score).toBeGreaterThan(hits * 90);
  await game.wait(0.7);
  await tapCanvas(game, 640, 384);
  await game.until('s_oMenu');
  expect(((await game.read('heard')) as string[]).slice(2)).toEqual([
    `save_score ${score} standard`,
    `share_event ${score}`,
    'show_interlevel_ad',
    'end_session',
    'end_level 1',
  ]);
  expect([await game.read('s_oGame'), game.faults]).toEqual([null, []]);
  await game.close();
});

test('the left thumb steers, the right thumb shoots, and the question whether to leave pauses the game', async () => {
  const game = await openMenu(true);
  await way.toPlay(game);
  await game.wait(1.2);
  const stick =
    '(s_oGame._oJoypad.onPressStart({ id: 1, x: 200, y: 500 }), s_oGame._oJoypad.onPressMove({ id: 1, x: 280, y: 500 }))';
  await game.read(`${stick}, 0`);
  await game.wait(0.5);
  expect(await game.read('s_oGame._oScope.bullsEye().x')).toBeGreaterThan(660);
  // Another finger holds the phone and touches the edge of the screen. The thumb keeps steering.
  const edge =
    '(s_oGame._oJoypad.onPressStart({ id: 2, x: 20, y: 700 }), s_oGame._oJoypad.onPressMove({ id: 1, x: 120, y: 500 }))';
  await game.read(`${edge}, 0`);
  expect(await game.read('s_oGame._oJoypad.update()')).toBeCloseTo(Math.PI);
  // When the thumb is near the stick's centre, a new finger takes over the stick, which is then at rest.
  const near =
    '(s_oGame._oJoypad.onPressMove({ id: 1, x: 220, y: 500 }), s_oGame._oJoypad.onPressStart({ id: 3, x: 20, y: 600 }))';
  await game.read(`${near}, 0`);
  expect(await game.read('s_oGame._oJoypad.update()')).toBeNull();
  await tapCanvas(game, 1000, 500);
  await tapCanvas(game, 1000, 500);
  expect(await game.read('s_oGame._iNumShot')).toBe(1);

  await game.read('s_oInterface._onExit(), 0');
  await game.wait(1.2);
  const state = 'JSON.stringify([s_oGame._iTimeElaps, s_oGame._aSkeet[0].getPos(), s_oGame._oScope.bullsEye()])';
  const held = await game.read(state);
  await game.wait(4);
  expect(await game.read(state)).toBe(held);
  // "No" continues the game, and "yes" leads to the menu.
  await tapCanvas(game, 540, 434);
  await game.wait(2);
  expect(await game.read(state)).not.toBe(held);
  await game.read('s_oInterface._onExit(), 0');
  await game.wait(1.2);
  await tapCanvas(game, 740, 434);
  await game.until('s_oMenu');
  await game.wait(3);
  expect(((await game.read('heard')) as string[]).slice(2)).toEqual(['end_session', 'end_level 1']);
  expect(game.faults).toEqual([]);
  await game.close();
});
