import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { type PlayedOptions, playedCup } from '../../kits/event-sheet/cups/played-cup.fixture.ts';
import { plan } from './plan.ts';

beforeAll(() => void vi.stubGlobal('navigator', { maxTouchPoints: 0, userAgent: 'Test' }));
afterAll(() => void vi.unstubAllGlobals());

const files = new URL('./assets/', import.meta.url);
const play = (options: PlayedOptions = {}) => playedCup(plan, { files, ...options });

/** Plays from the first screen to the choice of teams. */
async function toTeams(options?: PlayedOptions) {
  const game = play(options);
  for (let i = 0; i < 50 && game.name === 'first'; i++) {
    await new Promise((done) => setTimeout(done, 0));
    game.run(0.5);
  }
  game.run(2);
  expect(game.name).toBe('mainMenu');
  await game.leave(0);
  return game;
}

const CROC = 16;
const ANGLERFISH = 15;

/** Plays a cup with test matches. `score` returns how often each team's button is pressed. A press gives ten points. */
async function playCup(score: (match: number) => [player: number, cpu: number]) {
  const game = await toTeams();
  const { cup, leave, press, run } = game;
  cup.choices.match = 'actionPrototype';
  cup.shown!.teams.find(({ buttonId }) => buttonId === CROC)!.tapped();
  run(1);
  const way = [await leave(2)];
  while (!cup.isOver) {
    if (way.at(-1) === 'matchIntroBasket') {
      await leave(2);
      const [player, cpu] = score(cup.state.COMPETITION_ROUND);
      for (let i = 0; i < player; i++) press(1);
      for (let i = 0; i < cpu; i++) press(2);
      way.push(await leave(9));
    } else way.push(await leave(2));
  }
  return { ...game, way };
}

test('a player who wins every match gets the trophy, and a player who loses a knockout match is out', async () => {
  const won = await playCup(() => [1, 0]);
  const group = ['matchIntroBasket', 'beforeMatchGroups'];
  const knockout = ['matchIntroBasket', 'knockoutPhase'];
  expect(won.way).toEqual([
    ...['beforeMatchGroups', ...group, ...group, ...group],
    ...['knockoutPhase', ...knockout, ...knockout, ...knockout, ...knockout],
  ]);
  expect(won.store.texts.get('history')).toBe('0,0,0,0,0,0,1,16');
  const lost = await playCup((match) => (match < 4 ? [1, 0] : [0, 1]));
  expect(lost.way.slice(-2)).toEqual(['matchIntroBasket', 'gameOver']);
});

test('the winner of a simulated match has exactly the points that win a match', () => {
  const { cup } = play();
  const { state, functions, hoops } = cup;
  state.myTeamID = 5;
  hoops.pointsToWin = 12;
  for (let i = 0; i < 60; i++) {
    functions.generateMatchResult(0, 31, 'league');
    const [loser, winner] = [state.team1Goals, state.team2Goals].sort((a, b) => a - b);
    expect(winner).toBe(12);
    expect(12 - loser!).toBeGreaterThanOrEqual(1);
    expect(12 - loser!).toBeLessThanOrEqual(4);
  }
  Object.assign(state, { tempResultPlayer: 7, tempResultCPU: 12 });
  functions.generateMatchResult(2, 5, 'league');
  expect([state.team1Goals, state.team2Goals]).toEqual([12, 7]);
});

test('a locked team is bought with coins, only once, and stays unlocked', async () => {
  const game = await toTeams({ stored: { myCoins: '4000', history: '1,1,0,0,10,4,0,16' } });
  const { cup, press, run, store } = game;
  cup.shown!.teams.find(({ buttonId }) => buttonId === ANGLERFISH)!.tapped();
  run(1);
  press(2);
  run(1);
  expect([game.name, cup.hoops.coins, store.texts.get('myCoins')]).toEqual(['teamPick', 500, '500']);
  // The next team is too expensive now.
  cup.shown!.teams.find(({ buttonId }) => buttonId === 14)!.tapped();
  press(2);
  run(1);
  expect([game.name, cup.hoops.coins]).toEqual(['teamPick', 500]);
  // Coins and teams that the player got in another window count, too.
  store.write('myCoins', '800');
  store.write('teamsUnlocked', `${ANGLERFISH},14`);
  expect(cup.purse.buy(14)).toBe(true);
  cup.purse.earn(50);
  expect([cup.hoops.coins, store.texts.get('myCoins')]).toEqual([850, '850']);
  const later = await toTeams({ stored: Object.fromEntries(store.texts) });
  expect(later.store.texts.get('history')).toBe('1,1,0,0,10,4,0,18');
  expect(later.cup.purse.priceOf(ANGLERFISH)).toBe(0);
});

/** Plays from the first screen into a match with a team that is unlocked from the start. */
async function toMatch() {
  const game = await toTeams();
  game.cup.shown!.teams.find(({ buttonId }) => buttonId === CROC)!.tapped();
  game.run(1);
  for (const screen of ['beforeMatchGroups', 'matchIntroBasket', 'matchBasket'])
    expect(await game.leave(2)).toBe(screen);
  return game;
}

test('a script can set the score, and a match ends when a team has the points that win it', async () => {
  const { cup, leave, run, store } = await toMatch();
  Object.assign(cup.state, { tempResultPlayer: 6, tempResultCPU: 3 });
  run(0.1);
  expect(cup.state.COMPETITION_ROUND).toBe(0);
  cup.hoops.pointsToWin = 6;
  run(6);
  expect(cup.state.COMPETITION_ROUND).toBe(1);
  expect([store.texts.get('history'), store.texts.get('myCoins')]).toEqual(['1,1,0,0,6,3,0,16', '300']);
  expect(await leave(2)).toBe('beforeMatchGroups');
});

test('a match is counted in the history, and a script of the page can show its own advert after it', async () => {
  const game = await toMatch();
  const { cup, leave, run, store } = game;
  cup.hoops.pointsToWin = 2;
  const shown = vi.fn();
  cup.functions.showInterstitial = shown;
  for (let i = 0; i < 400 && cup.state.COMPETITION_ROUND === 0; i++) run(0.5);
  run(5);
  const { tempResultPlayer: mine, tempResultCPU: theirs } = cup.state;
  expect([mine, theirs]).toEqual([0, 2]);
  expect(store.texts.get('history')).toBe('1,0,0,1,0,2,0,16');
  expect(await leave(2)).toBe('beforeMatchGroups');
  expect(shown).toHaveBeenCalledTimes(1);
});

test('a player who keeps pressing the space bar at the end of the cup still sees the result', async () => {
  const { cup, run } = await playCup(() => [0, 1]);
  cup.go('gameOver');
  run(1 / 60);
  const { keys } = cup.shown!;
  const press = () => {
    keys.press('Space');
    keys.release('Space', false);
    run(0.3);
  };
  for (let i = 0; i < 3; i++) press();
  expect(cup.shown!.name).toBe('gameOver');
  run(0.5);
  press();
  expect(cup.shown!.name).toBe('teamPick');
});
