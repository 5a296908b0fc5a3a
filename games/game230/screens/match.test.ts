// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { memoryStore } from '../../../platform/storage.ts';
import { playedGame } from './played-game.fixture.ts';

const LEVEL_NAMES = ['LEVEL_0', 'LEVEL_1', 'LEVEL_2', 'LEVEL_3'];

test.each(LEVEL_NAMES)('a match at %s can be played from the home screen to the result and back', async (levelName) => {
  const game = playedGame({ seed: levelName });
  const { desk } = game;
  desk.computerLevel = LEVEL_NAMES.indexOf(levelName);
  game.tapImage('one_plaier');
  await game.run(0.5);
  game.tapImage('play');
  await game.run(1);
  await game.play();
  // The result is about to open, so the pause button must do nothing.
  game.tapImage('menu_1');
  await game.run(1.7);
  expect(() => game.tapImage('home_copy')).toThrow();
  await game.run(2);
  game.tapImage('home_copy');

  const hasWon = desk.numPoints[0] > 0;
  const end = hasWon ? ['EVENT_LEVELSUCCESS', { levelName }] : ['EVENT_LEVELFAIL', { levelName, reason: 'dead' }];
  expect(game.calls).toEqual([
    ['trackScreen', 'SCREEN_HOME'],
    ['trackScreen', 'SCREEN_LEVELSELECT', 'SCREEN_LEVELSELECT_ONEPLAYER'],
    ['trackScreen', 'SCREEN_LEVEL'],
    ['trackEvent', 'EVENT_LEVELSTART', { levelName }],
    ['trackScreen', 'SCREEN_LEVELRESULT'],
    ['trackEvent', ...end],
    ['trackScreen', 'SCREEN_HOME'],
  ]);
  // A lost game never sets the best score.
  if (!hasWon) expect(desk.highscore).toBe(0);
  expect(new Set(game.sounds)).toEqual(new Set(['btnClick', 'dies', 'move']));
});

test('two players can play a match of several games, and a double tap on PLAY starts one match', async () => {
  const game = playedGame({ width: 390, height: 844, seed: 'two' });
  const { desk } = game;
  game.tapImage('2_plaiers');
  await game.run(0.5);
  game.tapImage('arrowUp1_copy');
  game.tapImage('play');
  // The screen is closing and ignores this second tap.
  game.tapImage('play');
  await game.run(1);
  expect([desk.winPoints, desk.playersType.join()]).toEqual([3, 'human,human']);
  for (let round = 0; Math.max(...desk.numPoints) < 3; round++) {
    expect(desk.curRound).toBe(round);
    await game.play();
    await game.run(3.5);
    if (Math.max(...desk.numPoints) < 3) {
      game.tapImage('play');
      await game.run(1);
    }
  }
  const starts = game.calls.filter((call) => call[1] === 'EVENT_LEVELSTART');
  expect(starts).toHaveLength(desk.curRound + 1);
  expect(starts[0]![2]).toEqual({ levelName: 'LEVEL_2PLAYERS' });
  expect(desk.highscore).toBe(0);
  game.tapImage('home_copy');
});

test('the result screen is correct even if the device turns or a button is held while it opens', async () => {
  const game = playedGame();
  const { desk, main } = game;
  game.tapImage('2_plaiers');
  await game.run(0.5);
  game.tapImage('play');
  await game.run(1);
  desk.finishGame(1);
  // The device is turned before any part of the screen is visible.
  game.resize(390, 844);
  const result = main.openMenus.at(-1)!;
  expect(result.covers(main.sWidth / 2, main.sHeight - 1)).toBe(false);
  await game.run(2.1);
  // The button is pressed while it springs up, and released elsewhere.
  const button = game.image('home_copy');
  const { x, y } = button.getGlobalPosition();
  main.press(x, y);
  await game.run(1);
  const held = button.getBounds().width;
  main.release(0, 0);
  expect([held, button.getBounds().width]).toEqual([57, 60]);
});

test('a match that the player quits is reported once, and keeps the chosen theme', async () => {
  const game = playedGame();
  const { desk, main } = game;
  game.tapImage('one_plaier');
  await game.run(0.5);
  game.tapImage('play');
  await game.run(1);
  game.tapImage('menu_1');
  await game.run(0.5);
  // The board isn't drawn while a full screen covers it. It is drawn again as soon as this screen starts to close.
  const isBoardDrawn = () => main.canvas.children.some((sprite) => sprite.visible);
  expect([main.paused, isBoardDrawn()]).toEqual([true, false]);
  game.tapImage('arrowUp1_copy');
  game.tapImage('resume');
  await game.run(0.1);
  expect(isBoardDrawn()).toBe(true);
  expect([main.paused, desk.curThemeChess]).toEqual([false, 2]);
  await game.run(0.5);
  game.tapImage('menu_1');
  await game.run(0.5);
  game.tapImage('arrowUp1_copy');
  game.tapImage('home_copy');
  game.tapImage('home_copy');
  await game.run(0.5);
  expect(desk.curThemeChess).toBe(2);
  expect(game.calls.slice(4).map((call) => call.slice(1))).toEqual([
    ['SCREEN_PAUSE'],
    ['SCREEN_LEVEL'],
    ['SCREEN_PAUSE'],
    ['EVENT_LEVELFAIL', { levelName: 'LEVEL_2', reason: 'quit' }],
    ['SCREEN_HOME'],
  ]);
});

test("the player's mute switch is stored, and muting by the host isn't", async () => {
  const store = memoryStore();
  const game = playedGame({ store });
  const { saves, sounds } = game.main;
  game.tapImage('MENU-002');
  await game.run(0.2);
  // The second of two quick taps must not close the settings again.
  game.tapImage('Back-001');
  await game.run(0.3);
  expect(game.calls.at(-1)).toEqual(['trackScreen', 'SCREEN_SETTINGS']);
  game.tapImage('sound');
  expect([sounds.muted, saves.getVar('muted')]).toEqual([true, 'true']);
  game.running.causes.add('host');
  game.running.causes.remove('host');
  expect([...store.texts]).toEqual([['page:chess', 'oy9:highscorezy5:mutedy4:trueg']]);
  game.tapImage('sounds_off');
  expect([sounds.muted, saves.getVar('muted')]).toEqual([false, 'false']);
  const volumes = game.calls.filter((call) => call[1] === 'EVENT_VOLUMECHANGE').map((call) => call[2]);
  expect(volumes).toEqual([
    { bgmVolume: 0, sfxVolume: 0 },
    { bgmVolume: 1, sfxVolume: 1 },
  ]);
});
