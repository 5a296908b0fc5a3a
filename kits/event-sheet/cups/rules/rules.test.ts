/*
 * Checks the rules of a cup by calling them on a fresh state and reading the cells and fields they
 * leave there. `newRules` fills the teams and passes the state, a test store and a seeded random
 * source to `cupRules`, so simulated results repeat from run to run. Tests of the groups, bracket
 * and knockout set the state by hand to reach the stage they need. Those of the history compare
 * stored texts, and the last one ends matches on a hand-made cup.
 */
import { expect, test, vi } from 'vitest';
import { seeded } from '../../../../platform/random.ts';
import { testStore } from '../../../../tools/bed/fakes.ts';
import { type CupChoices, endMatch } from '../cup.ts';
import { endFootballCup } from '../records.ts';
import { myPlace, playBracket, WINNER } from './bracket.ts';
import { headline } from './headline.ts';
import { kitColours } from './kit-colours.ts';
import { playRound } from './knockout-round.ts';
import { matchKits } from './match-kits.ts';
import { beginCup, drawGroups } from './new-cup.ts';
import { cupRules, type RulesOptions } from './rules.ts';
import { newCupState } from './state.ts';

/** The rules of a cup with 32 teams, the strongest ones first. */
function newRules(options: Partial<RulesOptions> = {}) {
  const state = newCupState();
  for (let row = 0; row < 32; row++) {
    state.teamsArray.set(`TEAM ${row}`, row);
    // Strength falls by 2 with each row, from 95 for team 0 to 33 for team 31, so no two teams are
    // equal.
    state.teamsArray.set(95 - 2 * row, row, 1);
    state.teamsArray.set(`THE ${row}`, row, 4);
  }
  const store = testStore();
  // `options` is spread last, so a test can replace the seed, the store or the number of counters.
  return {
    store,
    ...cupRules(state, { random: seeded('rules'), store, counters: 14, skipsGroups: false, ...options }),
  };
}

test('simulated matches get valid scores, and the player’s own match keeps its real score at home and away', () => {
  const { state, functions } = newRules({ random: seeded('scores') });
  state.myTeamID = 5;
  let draws = 0;
  for (let i = 0; i < 200; i++) {
    functions.generateMatchResult(0, 31, 'penalties');
    const [more, fewer] = [state.team1Goals, state.team2Goals].sort((a, b) => b - a) as [number, number];
    // The higher score must be 3 to 6 with a lead of 1 or 2: 4:2 passes, but 3:3 and 5:2 fail.
    expect(more >= 3 && more <= 6 && [1, 2].includes(more - fewer)).toBe(true);
    functions.generateMatchResult(1, 2, 'league');
    if (state.team1Goals === state.team2Goals) draws++;
  }
  expect(draws).toBeGreaterThan(20);
  Object.assign(state, { tempResultPlayer: 2, tempResultCPU: 4 });
  // Team 5 is the player's, so its 2 goals belong in `team1Goals` when it is named first, and in
  // `team2Goals` when it is second.
  functions.generateMatchResult(5, 9, 'penalties');
  expect([state.team1Goals, state.team2Goals]).toEqual([2, 4]);
  functions.generateMatchResult(9, 5, 'league');
  expect([state.team1Goals, state.team2Goals]).toEqual([4, 2]);
  // After a draw in a knockout match, chance decides the winner.
  vi.spyOn(console, 'log').mockImplementation(() => undefined);
  state.tempResultCPU = 2;
  functions.generateMatchResult(5, 9, 'knockout');
  // The real score is 2:2, so a sum of 5 means that one side got one more goal: 3:2 or 2:3.
  expect(state.team1Goals + state.team2Goals).toBe(5);
});

test('the group table counts draws and wins, and sorts by points, goal difference, goals, wins and chance', () => {
  const { state, functions } = newRules();
  const { groupTableArray: table, roundPairsArray: pairs, sortArray } = state;
  [7, 8, 9, 10].forEach((team, row) => void table.set(team, row));
  pairs.resize(4, 3);
  // A row holds a team, its goals and its opponent's: 7 and 8 drew 2:2, and 10 beat 9 by 1:0.
  for (const [row, cells] of [
    [7, 2, 2],
    [8, 2, 2],
    [9, 0, 1],
    [10, 1, 0],
  ].entries())
    cells.forEach((cell, column) => void pairs.set(cell, row, column));
  functions.updateGroupTable();
  // For team 7 the draw means no win, 2 goals for and 2 against, difference 0, one point and one
  // draw. Column 7 is left out because it holds the random number.
  expect([1, 2, 3, 4, 5, 6, 8].map((column) => table.at(0, column))).toEqual([0, 0, 2, 2, 0, 1, 1]);
  // `Sort_Array` works on `sortArray`, so the group table has to be copied there first.
  sortArray.load(table.toText());
  functions.Sort_Array();
  expect([sortArray.at(0), sortArray.at(3)]).toEqual([10, 9]);
  expect([functions.findPositionInGroup(9), functions.findPlacementInTheGroup(9)]).toEqual([3, 3]);
  // Team 1 isn't in this group. Both functions then return 0, which is also the row of the leader,
  // so a caller can't tell the two cases apart.
  expect([functions.findPositionInGroup(1), functions.findPlacementInTheGroup(1)]).toEqual([0, 0]);
});

test('every team plays every other team at home and away', () => {
  const { state, functions } = newRules();
  [20, 21, 22, 23].forEach((team, row) => void state.groupTableArray.set(team, row));
  functions.bergerCalc();
  const rounds = Array.from({ length: 6 }, (_, round) =>
    [0, 1, 2, 3].map((column) => Number(state.roundPairsArray.at(round, column)) - 20).join(''),
  );
  // The digits are rows of the group table in pairs, the home side first: `0312` is 0 against 3
  // and 1 against 2. The fourth round, `3021`, is the first with the sides exchanged.
  expect(rounds).toEqual(['0312', '3201', '1320', '3021', '2310', '3102']);
});

test('two teams of each group go through, and also a player who skips the groups, if the game allows it', () => {
  for (const skipsGroups of [false, true]) {
    const rules = newRules({ skipsGroups });
    const { state, functions } = rules;
    drawGroups(rules);
    state.myTeamID = Number(state.competitionArray.at(3));
    beginCup(rules);
    state.SKIP_GROUPS = 'yes';
    // The three other teams of the player's group have won.
    for (const row of [0, 1, 2]) state.groupTableArray.set(3 + row, row, state.POINTS);
    // The others now have 3, 4 and 5 points and the player's team has none, so it can't be one of
    // the best two.
    functions['groupStageFinished-v2']();
    const through = Array.from({ length: 16 }, (_, row) => Number(state.qualifiedArray.at(row)));
    expect([state.qualifiedArray.width, new Set(through).size]).toEqual([16, 16]);
    const groups = through.map((team) => state.competitionArray.at(state.competitionArray.rowOf(team), 1));
    // When the player skips the groups, the player's team replaces the first of its group, so that
    // group still sends two teams and not three.
    for (let group = 0; group < 8; group++) expect(groups.filter((one) => one === group)).toHaveLength(2);
    expect(through.includes(state.myTeamID)).toBe(skipsGroups);
  }
});

test('winners move on in the bracket, and results that are already known stay', () => {
  const rules = newRules();
  const { state } = rules;
  state.qualifiedArray.resize(16);
  for (let row = 0; row < 16; row++) state.qualifiedArray.set(row, row);
  state.myTeamID = 5;
  state.COMPETITION_ROUND = 3;
  // Rows 4 and 5 are a pair and the even row is at home, so team 5 meets team 4 away.
  expect([playBracket(rules), state.opponentID, state.wePlayHome]).toEqual([true, 4, 'no']);
  state.COMPETITION_ROUND = 4;
  // Places 0 to 15 hold the first knockout round, so the winner of rows 4 and 5 moves to 16 + 2 =
  // 18.
  expect([playBracket(rules), myPlace(rules)]).toEqual([true, 18]);
  const before = state.bracketArray.toText();
  playBracket(rules);
  expect(state.bracketArray.toText()).toBe(before);
  state.COMPETITION_ROUND = 7;
  // Sixteen teams need four rounds, 3 to 6, so at 7 the final is over. The test jumps there from
  // 4, and the player's team must still be the winner.
  expect([playBracket(rules), state.bracketArray.at(WINNER)]).toEqual([false, 5]);
});

test('a knockout round keeps the player’s real score, and after a draw the home side goes through', () => {
  const rules = newRules();
  const { state } = rules;
  Object.assign(state, { myTeamID: 3, ourGoals: 1, opponentGoals: 4 });
  state.competitionArray.resize(4);
  state.competitionArray.clear();
  for (let row = 0; row < 4; row++) state.competitionArray.set(row, row);
  playRound(rules);
  // The player's team is the guest in row 3, so its host in row 2 gets the 4 goals and it gets 1.
  expect([state.competitionArray.at(2, 1), state.competitionArray.at(3, 1), state.competitionArray.at(3, 2)]).toEqual([
    4, 1, -1,
  ]);
  state.opponentGoals = 1;
  playRound(rules);
  // The score is now 1:1. Four teams leave two winners, and the second is team 2, the host,
  // although the player's team is in that pair.
  expect([state.winnersArray.width, state.winnersArray.at(1)]).toEqual([2, 2]);
});

test('names are put into headlines, codes of kits become colours, and large numbers get commas', () => {
  const rules = newRules();
  const { state, functions } = rules;
  state.headlinesArray.resize(1);
  state.headlinesArray.set('# AND # BEAT * BY $1', 0);
  state.surnamesArray.resize(1);
  // As a replacement text, `$&` would insert the matched text again. In a surname it must come out
  // unchanged.
  state.surnamesArray.set('$& BOB', 0);
  const names = [
    ['*', 'OWLS'],
    ['#', 'EELS'],
    ['$', ''],
  ] as const;
  expect(headline(rules, state.headlinesArray, names)).toBe('EELS AND EELS BEAT OWLS BY $& BOB1');
  state.teamColoursArray.set(100, 1, 0);
  expect(kitColours(state, '031`1000')).toEqual({ pattern: 3, shirt: 0xff0000, second: 0, shorts: 0 });
  // Groups of three digits are counted back from the end of the text, so the fraction in 1234.5
  // keeps it from getting a comma.
  expect([1234567, 999, 1000, -12345, 1234.5].map((n) => functions.thsndSeparator(n))).toEqual([
    '1,234,567',
    '999',
    '1,000',
    '-12,345',
    '1234.5',
  ]);
});

test('if both teams have shirts of the same colour, the guests change their kit', () => {
  const rules = newRules();
  const { teamsArray } = rules.state;
  for (const [team, home, away] of [
    [0, '01050000', '01060000'],
    [1, '02050700', '02070000'],
  ] as const) {
    teamsArray.set(home, team, 2);
    teamsArray.set(away, team, 3);
  }
  Object.assign(rules.state, { myTeamID: 0, myOpponentId: 1, areWeHostsLocal: 1 });
  // The player's kit comes first in both cases. As host, team 0 keeps its home kit and team 1
  // changes; as guest, team 0 changes.
  expect(matchKits(rules)).toEqual(['01050000', '02070000']);
  rules.state.areWeHostsLocal = 0;
  expect(matchKits(rules)).toEqual(['01060000', '02050700']);
});

// The digits in a key such as `history8` are the number of counters of the game that wrote that
// copy. If `history` equals the copy of a game with another number, counting starts from zero. If
// it differs from this game's own copy, `history` wins: `2,1` becomes `3,1`.
test.each([
  ['from this game', { history: '4,1,0,3,9,12,0,2', history8: '4,1,0,3,9,12,0,2' }, 8, '5,1,0,3,9,12,0,2'],
  ['from another game', { history: '4,1,0,3,9,12,0,2', history8: '4,1,0,3,9,12,0,2' }, 3, '1,0,0'],
  ['written for this game, but with more counters', { history: '4,1,0,3,9,12,0,2' }, 3, '5,1,0,3,9,12,0,2'],
  ['newer than this game’s own copy', { history: '2,1', history3: '4,1,0' }, 3, '3,1'],
  ['not a list of counters', { history: 'rubbish' }, 3, '1,0,0'],
])('a match is added to the right counters if the stored history is %s', (_, texts, counters, expected) => {
  const store = testStore(texts);
  const { functions } = newRules({ store, counters });
  functions.updateHistory(0, 1, 'add');
  // Adding 0 must leave the stored text as the first call wrote it.
  functions.updateHistory(0, 0, 'add');
  expect(store.texts.get('history')).toBe(expected);
});

test('the history keeps its own number of counters after another game has stored more of them', () => {
  const { store, functions, state } = newRules({ counters: 8 });
  functions.updateHistory(0, 5, 'add');
  functions.updateHistory(7, 16, 'set');
  // With 8 counters the last index is 7, so this call must change nothing.
  functions.updateHistory(8, 1, 'add');
  expect(store.texts.get('history')).toBe('5,0,0,0,0,0,0,16');
  for (const key of ['history', 'history14']) store.write(key, Array(14).fill(3).join(','));
  // Both keys now hold fourteen 3s from the other game. The player's 5 must grow to 6 and the 16
  // must stay, so the values can't come from those texts.
  functions.updateHistory(0, 1, 'add');
  expect([store.texts.get('history'), state.history]).toEqual(['6,0,0,0,0,0,0,16', '6,0,0,0,0,0,0,16']);
});

test('the result of a cup is stored when its last match ends, and keeps a higher record from another window', () => {
  const { store, functions, state } = newRules();
  const endCup = (won: boolean) => endFootballCup({ state, functions }, won);
  const cup = { state, isOver: false, choices: { endCup } as CupChoices };
  // Three counters are written out in the texts below, and these 11 zeros fill the list up to 14.
  const rest = ',0'.repeat(11);
  Object.assign(state, { leagueNum: 0, totalPointsInTheCup: 40, tempResultPlayer: 2, tempResultCPU: 1 });
  state.COMPETITION_ROUND = 5;
  expect([endMatch(cup), cup.isOver, store.texts.size]).toEqual(['knockoutPhase', false, 0]);
  for (const key of ['history', 'history14']) store.write(key, `3,50,0${rest}`);
  // The first call has moved the round on, so this win is the final. The stored 50 beats the 40
  // points of this cup and stays, while the third counter goes from 0 to 1.
  expect([endMatch(cup), cup.isOver, store.texts.get('history')]).toEqual(['knockoutPhase', true, `3,50,1${rest}`]);
  Object.assign(cup, { isOver: false });
  Object.assign(state, { COMPETITION_ROUND: 3, totalPointsInTheCup: 60, tempResultPlayer: 0 });
  // A 0:1 defeat in the knockout also ends the cup. Its 60 points replace the 50, and the third
  // counter stays at 1.
  expect([endMatch(cup), cup.isOver, store.texts.get('history')]).toEqual(['gameOver', true, `3,60,1${rest}`]);
});
