import { expect, test } from 'vitest';
import { playedCup } from '../../kits/event-sheet/cups/played-cup.fixture.ts';
import { plan } from './plan.ts';

const files = new URL('./assets/', import.meta.url);

/** Number of the button to the next screen, on screens where it isn't NEXT. */
const ON: Record<string, number> = { matchIntro: 1, interAd: 1 };

/** Plays a cup from the choice of the league to its end. `play` returns the score of each match. */
async function playCup(play: (match: number) => [player: number, cpu: number]) {
  const game = playedCup(plan, { files });
  const { cup, leave, press, run, tap } = game;
  const { state } = cup;
  await leave(0);
  await leave(0);
  press(cup.shown!.teams[0]!.buttonId, 'teams');
  run(1);
  const way = [await leave(2)];
  while (!(game.name === 'results' && state.roundNum === 5)) {
    if (game.name === 'ballFlight3') {
      const [player, cpu] = play(state.COMPETITION_ROUND);
      Object.assign(state, { tempResultPlayer: player, tempResultCPU: cpu });
      // With this score the next kick decides the match, whether it is a goal or not.
      tap(400, 300);
      for (let i = 0; i < 60 && game.name === 'ballFlight3'; i++) run(0.5);
      run(1);
      way.push(game.name);
    } else way.push(await leave(ON[game.name] ?? 2));
  }
  return { ...game, way };
}

const GROUP = ['matchIntroV2', 'ballFlight3', 'interAd', 'beforeMatchGroups'];
const ROUND = ['beforeMatch', 'matchIntro', 'ballFlight3', 'interAd', 'results'];

test('a player who wins every match gets to the trophy, and sees the pairs before each knockout match', async () => {
  const { way, store, cup } = await playCup(() => [9, 0]);
  const { state } = cup;
  expect(way).toEqual([
    'beforeMatchGroups',
    ...GROUP,
    ...GROUP,
    ...GROUP,
    'knockoutPhase',
    ...Array(4).fill(ROUND).flat(),
  ]);
  expect([state.winnersArray.width, state.winnersArray.at(0)]).toEqual([1, state.myTeamID]);
  const [matches, points, england, ...others] = store.texts.get('history')!.split(',').map(Number);
  expect([matches, points, england]).toEqual([7, state.totalPointsInTheCup, 1]);
  expect(others).toEqual(Array(11).fill(0));
});

test('a player who is out can see how the cup continues', async () => {
  const { way, store, cup, leave } = await playCup((match) => (match < 4 ? [9, 0] : [0, 9]));
  expect(way.slice(-9)).toEqual([...ROUND, 'beforeMatch', 'results', 'beforeMatch', 'results']);
  expect([cup.draw.areWeStillIn, cup.state.winnersArray.at(0) === cup.state.myTeamID]).toEqual(['no', false]);
  expect(store.texts.get('history')!.split(',').slice(2)).toEqual(Array(12).fill('0'));
  expect(await leave(1)).toBe('mainMenu');
});
