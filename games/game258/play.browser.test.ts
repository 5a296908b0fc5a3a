import { afterAll, beforeAll, expect, test } from 'vitest';
import { tapCanvas } from '../../kits/class-per-file-studio/canvas-taps.fixture.ts';
import { type Collection, openCollection } from '../../tools/bed/collection.ts';
import { missingHostNames } from '../../tools/bed/host-names.ts';
import type { OpenGame, OpenOptions } from '../../tools/bed/open-game.ts';
import way from './way.ts';

let games: Collection;
beforeAll(async () => {
  games = await openCollection(({ folder }) => folder === 'game258');
});
afterAll(() => games?.close());

const PHONE = { width: 390, height: 844, touch: true };
const DESK = { width: 1280, height: 720 };

async function openMenu(device: OpenOptions): Promise<OpenGame> {
  const game = await games.open('game258', { ...device, frame: 0.1 });
  await game.until(way.ready);
  await game.read(`heard = [], ['start_session', 'end_session', 'save_score'].forEach((name) =>
    s_oMain.on(name, (...values) => heard.push([name, ...values].join(' '))))`);
  return game;
}

/** Sends the ball over a goal line. */
const score = (game: OpenGame, y: number) => game.read(`s_oGame._aBall[0].vPos().set(560, ${y})`);

test('a player on a phone wins a match, plays again, and leaves the second match for the menu', async () => {
  const game = await openMenu(PHONE);
  await way.toPlay(game);
  expect(await missingHostNames(game, 'game258')).toEqual([]);
  expect(await game.read('[ADVANCED_MODE, s_b2Players, CPU_SPEED_STICKS, s_oGame._bPaused]')).toEqual([
    ...[true, false, 4, true],
  ]);
  for (const [goal, y] of [1500, -100, -100, -100, -100, -100].entries()) {
    await game.until('s_oGame._bBallSpin');
    await tapCanvas(game, 560, 700);
    await game.wait(0.2);
    await score(game, y);
    await game.until(`s_oGame._iPlayer1Points + s_oGame._iPlayer2Points === ${goal + 1}`);
  }
  await game.until('s_oGame._oEndPanel');
  expect(await game.read('s_oGame._iScore')).toBe(450);
  await game.wait(3);
  await tapCanvas(game, 690, 940);
  await game.until('s_oGame._bBallSpin');
  expect(await game.read('[s_oGame._iPlayer1Points, s_bFirstPlay, heard]')).toEqual([0, false, ['start_session']]);

  // The buttons of the settings don't work while they fold in, because the match already continues.
  await game.wait(0.4);
  await tapCanvas(game, 892, -82);
  await game.wait(0.5);
  await tapCanvas(game, 892, -82);
  await tapCanvas(game, 892, 31);
  await game.wait(0.5);
  expect(await game.read('s_oStage.children.length')).toBe(1);

  // Leave the match through the settings: the first answer is no, the second one is yes.
  await tapCanvas(game, 892, -82);
  await game.wait(0.5);
  await tapCanvas(game, 892, 31);
  await game.wait(1.2);
  await tapCanvas(game, 410, 790);
  await game.wait(0.8);
  expect(await game.read('[s_oGame._bPaused, s_oGame._bStartGame]')).toEqual([true, false]);
  await tapCanvas(game, 892, 31);
  await game.wait(1.2);
  await tapCanvas(game, 710, 790);
  await game.until('s_oMenu && !s_oGame');
  expect(await game.read('[heard, s_oStage.children.length, s_oInterface]')).toEqual([
    ['start_session', 'end_session'],
    1,
    null,
  ]);
  expect(game.faults).toEqual([]);
  await game.close();
});

test('the space bar kicks off for two players, but not while the tutorial or the settings are open', async () => {
  const game = await openMenu(DESK);
  await tapCanvas(game, 335, 1200);
  await game.until('s_oSelectPlayers');
  await tapCanvas(game, 785, 700);
  await game.until('s_oGame');
  await game.key('Space');
  expect(await game.read('s_oGame._aBall.length')).toBe(0);
  await tapCanvas(game, 560, 988);
  await game.wait(0.7);
  await game.read('s_oInterface.onSettings()');
  await game.key('Space');
  expect(await game.read('s_oGame._aBall.length')).toBe(0);
  await game.read('s_oInterface.onSettings()');
  await game.key('Space');
  expect(await game.read('s_oGame._aBall.length')).toBe(1);

  const { keyboard } = game.page;
  await keyboard.down('d');
  await keyboard.down('ArrowLeft');
  await game.wait(0.4);
  const [one, two] = await game.read<[number, number]>('s_oGame._aPlayersStick.map((stick) => stick.getX())');
  expect([one > 600, two < 520]).toEqual([true, true]);
  // Leave the match while a key is still down.
  await game.read('s_oGame.onExit()');
  await keyboard.up('d');
  await game.key('Space');
  await game.wait(3);
  expect(await game.read('[!!s_oMenu, s_oGame]')).toEqual([true, null]);
  expect(game.faults).toEqual([]);
  await game.close();
});

test('each player steers with the newest thumb, and a pause by the host releases all thumbs', async () => {
  const game = await openMenu(PHONE);
  await tapCanvas(game, 335, 1200);
  await game.until('s_oSelectPlayers');
  await tapCanvas(game, 785, 700);
  await game.until('s_oGame');
  await tapCanvas(game, 560, 988);
  await game.wait(0.7);
  await tapCanvas(game, 560, 700);
  const held = () => game.read('["_bUP1", "_bDOWN1", "_bUP2", "_bDOWN2"].filter((name) => s_oGame[name])');
  const touch = (type: string, touches: [id: number, x: number, y: number][]) =>
    game.page.evaluate(
      ([kind, list]) => {
        const canvas = document.getElementById('canvas')!;
        for (const [pointerId, clientX, clientY] of list as [number, number, number][])
          canvas.dispatchEvent(
            new PointerEvent(kind as string, { pointerId, clientX, clientY, pointerType: 'touch', bubbles: true }),
          );
      },
      [type, touches] as const,
    );
  await touch('pointerdown', [
    [11, 60, 700],
    [12, 330, 200],
  ]);
  expect(await held()).toEqual(['_bUP1', '_bDOWN2']);
  // The right thumb comes down before the left one is lifted.
  await touch('pointerdown', [[13, 330, 700]]);
  await touch('pointerup', [[11, 60, 700]]);
  expect(await held()).toEqual(['_bDOWN1', '_bDOWN2']);
  // The left thumb taps while the right one stays down.
  await touch('pointerdown', [[14, 60, 700]]);
  expect(await held()).toEqual(['_bUP1', '_bDOWN2']);
  await touch('pointerup', [[14, 60, 700]]);
  expect(await held()).toEqual(['_bDOWN1', '_bDOWN2']);
  // After two seconds the right thumb only holds the phone, so it doesn't steer again.
  await touch('pointerdown', [[15, 60, 700]]);
  await game.read('((now) => void (performance.now = () => now() + 2000))(performance.now)');
  await touch('pointerup', [[15, 60, 700]]);
  expect(await held()).toEqual(['_bDOWN2']);

  await game.read('vantrelPause()');
  const place = 's_oGame._aBall[0].getY()';
  const before = await game.read(place);
  await game.wait(2);
  expect([await game.read(place), await held()]).toEqual([before, []]);
  await game.read('vantrelResume()');
  await game.wait(0.3);
  expect(await game.read(place)).not.toBe(before);
  expect(game.faults).toEqual([]);
  await game.close();
});
