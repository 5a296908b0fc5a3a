import { expect, test } from 'vitest';
import { type Game, newGame } from '../main.fixture.ts';
import { getBase } from '../sprites/frame-groups.ts';

const START = [400, 420] as const;
const LEAGUE = [400, 235] as const;

/** The texts on the screen, put together from their letters. */
function texts({ main }: Game): string {
  const first = getBase('bitmapFont');
  const letters = main.displayWorld.castList.filter(({ baseFrame }) => baseFrame === first);
  return letters.map(({ animFrame }) => String.fromCharCode(32 + animFrame)).join('');
}
const told = ({ host }: Game) =>
  host.calls.filter(([call]) => call !== 'setItem').map(([, name, detail]) => (detail ? [name, detail] : [name]));
const shown = ({ main }: Game, picture: string) =>
  main.displayWorld.castList.filter(({ baseFrame, ACTIVE }) => ACTIVE && baseFrame === getBase(picture));

test('a new league leads from the title to its first match, and the host is told about each step', () => {
  const game = newGame();
  const { main } = game;
  game.frames(20);
  expect(shown(game, 'titleStartButCont')).toHaveLength(0);
  // This point is close to two buttons. The press counts for the league.
  game.tap(400, 290);
  expect(texts(game)).toContain('PICK A TEAM');
  expect(shown(game, 'playBut')).toHaveLength(0);
  // A tap on a club's name picks the club. The player can change the choice until the start.
  game.tap(120, 215);
  game.tap(360, 300);
  expect([main.player0, main.myLeague.myTeam]).toEqual([14, 15]);
  expect(texts(game)).not.toContain('PICK A TEAM');
  // Quick further taps don't start the match before the player has seen the table.
  game.tap(...START, 12);
  game.tap(...START, 12, true);
  game.tap(...START, 30, true);
  expect(main.myTileWorld).toBeNull();
  expect(texts(game)).toContain('Next: 08 Aug 2015 GULLBAY vs ORCHID');
  // A press on the rim of the button counts, too.
  game.tap(440, 420);
  expect(main.myTileWorld).not.toBeNull();
  expect([main.player1, main.gameTime, main.myTileWorld!.getClock()]).toEqual([6, 60, 60]);
  const start = ['EVENT_LEVELSTART', { levelName: 'Level0' }];
  expect(told(game)).toEqual([
    ['SCREEN_LEVELSELECT', 'TEAM'],
    start,
    ['SCREEN_LEVEL'],
    ['SCREEN_LEVELRESULT'],
    start,
    ['SCREEN_LEVEL'],
  ]);
});

test('two players pick different clubs, one after the other, and return to the title after the match', () => {
  const game = newGame();
  const { main } = game;
  game.frames(20);
  game.tap(400, 340);
  expect(texts(game)).toContain('CHOOSE PLAYER ONE');
  game.tap(120, 160);
  expect(texts(game)).toContain('CHOOSE PLAYER TWO');
  game.tap(120, 160);
  expect([main.player0, main.player1, shown(game, 'playBut').length]).toEqual([1, -1, 0]);
  game.tap(760, 300);
  game.tap(40, 300);
  expect([main.player0, main.player1]).toEqual([1, 19]);
  game.tap(...START);
  expect(main.myTileWorld).not.toBeNull();
  game.tap(270, 45);
  expect([main.myTileWorld, shown(game, 'titleLogo').length, main.level]).toEqual([null, 1, 1]);
  expect(main.myLeague.round).toBe(1);
});

test('a phone has no button for two players, and a press held since the previous screen does nothing', () => {
  const game = newGame({ isDesktop: false });
  game.frames(20);
  game.tap(400, 345);
  expect(shown(game, 'titleLogo')).toHaveLength(1);
  game.main.MouseDownFunction(...LEAGUE);
  game.frames(40);
  expect(shown(game, 'titleLogo')).toHaveLength(0);
  game.main.press.move(40, 160);
  game.frames(10);
  expect(game.main.player0).toBe(-1);
  game.main.MouseUpFunction();
  game.frames(1);
  game.tap(40, 40);
  expect(shown(game, 'titleLogo')).toHaveLength(1);
});

test('the sound switch still shows that the sound is off after a visit to another screen', () => {
  const game = newGame();
  game.frames(20);
  game.tap(760, 40);
  expect(game.main.SOUND_ON).toBe(false);
  expect(told(game)).toEqual([['EVENT_VOLUMECHANGE', { bgmVolume: 0, sfxVolume: 0 }]]);
  game.tap(...LEAGUE);
  game.tap(40, 40);
  expect(shown(game, 'butSound').map(({ animFrame }) => animFrame)).toEqual([1]);
});

test('a season that the player begins in another window while the title is open is not replaced by a new one', () => {
  const game = newGame();
  const { main, host } = game;
  game.frames(20);
  const { teamList } = main.myLeague;
  const { localStorage } = (host.page as { qorvela: { localStorage: Storage } }).qorvela;
  localStorage.setItem('page:fizz3', JSON.stringify({ teamList, myTeam: 1, round: 9 }));
  game.tap(...LEAGUE);
  expect([main.player0, main.myLeague.SAVED_GAME, texts(game).includes('PICK A TEAM')]).toEqual([0, true, false]);
});

test('a saved season continues after a restart, until its end', () => {
  const { teamList } = newGame().main.myLeague;
  const record = JSON.stringify({ teamList, myTeam: 1, round: 53 });
  const game = newGame({ texts: { 'page:fizz3': record } });
  const { main } = game;
  game.frames(20);
  // After a double tap the table stays open, although the second tap hits the start button.
  game.tap(400, 440, 12);
  game.tap(400, 440, 30, true);
  // The player's club is on the right, even if the calendar names it first.
  expect(texts(game)).toContain('Next: 07 May 2016 IRONFEN vs AMBERLY');
  game.tap(...START);
  main.player0Score = 3;
  main.gameTime = 0;
  game.frames(130);
  game.tap(400, 260);
  expect(texts(game)).toMatch(/SEASON END : YOU CAME IN AT \d+Final Score = 6/);
  // The back button doesn't close the finished season, but the start button does.
  game.tap(40, 40);
  game.tap(400, 440);
  expect(texts(game)).toContain('SEASON END');
  game.tap(...START);
  expect([shown(game, 'titleLogo').length, shown(game, 'titleStartButCont').length]).toEqual([1, 0]);
  expect(main.myLeague.round).toBe(1);
});

test('scripts of the page can open any screen, and nothing of the previous screen stays', () => {
  const game = newGame();
  const { main } = game;
  game.frames(20);
  const title = main.displayWorld.castList.length;
  Object.assign(main, { player0: 0, player1: 6, gameTime: 60 });
  main.startGame();
  game.frames(20);
  expect(shown(game, 'titleLogo')).toHaveLength(0);
  main.addLevelSelect();
  game.frames(20);
  expect([shown(game, 'butPause').length, texts(game).includes('PICK A TEAM')]).toEqual([0, true]);
  main.addTitleScreen();
  expect(main.displayWorld.castList).toHaveLength(title);
});
