import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { serialise, unserialise } from '../../../platform/serialiser.ts';
import { Sdk } from '../../../shell/sdk.ts';
import { testStore } from '../../../tools/bed/fakes.ts';
import { CLUBS } from './clubs.ts';
import { FootyLeague } from './FootyLeague.ts';
import { SeasonStore } from './saved-season.ts';

const KEY = 'page:fizz3';

function open(store = testStore()) {
  const clubs = { player0: -1, player1: -1 };
  const record = new SeasonStore(store, 'fizz3', 'page?ads=none');
  const league = new FootyLeague({ clubs, record, random: seeded('season'), sdk: new Sdk({}) });
  return { league, clubs, store };
}

test('in a whole season the player meets every other club, and the table adds up', () => {
  const { league, clubs, store } = open();
  league.myTeam = 17;
  const opponents: number[] = [];
  while (league.okToGo()) {
    league.findNextOpponent();
    opponents.push(clubs.player1);
    league.doResults(true, 1, 2);
  }
  expect(opponents).toHaveLength(37);
  expect(new Set(opponents).size).toBe(19);
  expect(opponents).not.toContain(16);
  expect(league.teamList[16]!.slice(2, 9)).toEqual([111, 37, 37, 0, 0, 74, 37]);
  expect(league.finalScore).toBe(111 + 37);
  expect(league.drawLeague()[0]).toMatchObject({ name: CLUBS[16]![0], points: 111, myId: 16 });
  expect(league.leaguePos).toBe(0);
  const sum = (at: number) => league.teamList.reduce((all, row) => all + (row[at] as number), 0);
  for (const [, , points, played, won, drawn, lost] of league.teamList) {
    expect(played).toBe(37);
    expect([won + drawn + lost, 3 * won + drawn]).toEqual([played, points]);
  }
  expect([sum(4), sum(7)]).toEqual([sum(6), sum(8)]);

  // Open the page again.
  const { league: again } = open(store);
  expect([again.SAVED_GAME, again.teamChosen, again.round, again.okToGo()]).toEqual([true, true, 54, false]);
  expect(again.teamList).toEqual(league.teamList);
});

test("rounds without the player's club are played automatically, until a match of that club is found", () => {
  const { league, clubs } = open();
  league.myTeam = 3;
  league.doResults(true, 2, 2);
  expect(league.teamList[2]!.slice(2, 9)).toEqual([1, 1, 0, 1, 0, 2, 2]);
  expect(league.teamList[1]!.slice(2, 9)).toEqual([1, 1, 0, 1, 0, 2, 2]);
  league.findNextOpponent();
  expect([league.round, clubs.player1]).toEqual([7, 7]);
  expect(league.yourNextMatchText).toBe('Next: 17 Aug 2015 \nCOPPICE vs HAZELBY');
  league.myTeam = 17;
  league.round = 21;
  league.findNextOpponent();
  expect([league.round, clubs.player1]).toEqual([21, 15]);
});

test('clubs with equal points stay in alphabetical order, whatever their goals', () => {
  const { league } = open();
  league.myTeam = 3;
  league.teamList[2]![2] = league.teamList[8]![2] = 6;
  league.teamList[8]![7] = 30;
  expect(
    league
      .drawLeague()
      .slice(0, 3)
      .map(({ myId }) => myId),
  ).toEqual([2, 8, 0]);
});

test('a new league leaves the saved season alone until its first round has been played', () => {
  const { league, store } = open();
  league.myTeam = 4;
  league.doResults(true, 0, 1);
  const old = store.texts.get(KEY);
  league.startNewLeague();
  expect([league.round, league.teamChosen, store.texts.get(KEY)]).toEqual([1, false, old]);
  store.full = true;
  league.myTeam = 5;
  league.doResults(true, 0, 1);
  expect(store.texts.get(KEY)).toBe(old);
});

test('a season that continues in another window is taken over, and no round is played twice', () => {
  const { league, store } = open();
  league.myTeam = 17;
  league.doResults(true, 0, 1);
  const { league: other } = open(store);
  for (let i = 0; i < 3; i++) other.doResults(true, 0, 2);
  const there = store.texts.get(KEY);
  league.doResults(true, 5, 0);
  expect([league.round, league.teamList, store.texts.get(KEY)]).toEqual([5, other.teamList, there]);
  league.doResults(true, 0, 1);
  expect([other.catchUp(), other.round]).toEqual([true, 6]);
  // A new season has nothing to do with the one in the other window.
  league.startNewLeague();
  other.doResults(true, 0, 1);
  expect([league.catchUp(), league.round]).toEqual([false, 1]);
});

test('a damaged record counts as no record', () => {
  const { league, store } = open();
  league.myTeam = 4;
  league.doResults(true, 0, 1);
  // biome-ignore lint/suspicious/noExplicitAny: it is about to be damaged
  const good = unserialise(store.texts.get(KEY)!) as any;
  const changed = (change: (season: typeof good) => void) => {
    const season = structuredClone(good);
    change(season);
    return serialise(season);
  };
  const rubbish = [
    'null',
    '{',
    '[]',
    '{"myTeam":4}',
    changed((season) => season.teamList.pop()),
    changed((season) => season.teamList[3].pop()),
    changed((season) => {
      season.teamList[3][2] = '9';
    }),
    changed((season) => {
      season.teamList[3][9] = 5;
    }),
    changed((season) => {
      season.teamList[3][0] = 'x'.repeat(15);
    }),
    changed((season) => {
      season.myTeam = 0;
    }),
    changed((season) => {
      season.round = 55;
    }),
  ];
  for (const text of rubbish) {
    const { league: fresh } = open(testStore({ [KEY]: text }));
    expect([text, fresh.SAVED_GAME, fresh.round, fresh.teamList.length]).toEqual([text, false, 1, 20]);
  }
  // Saved seasons may have either of these formats.
  for (const text of [serialise(good), JSON.stringify(good)])
    expect(open(testStore({ [KEY]: text })).league.SAVED_GAME).toBe(true);
});
