import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { isDecided, isDecisive } from './series.ts';
import { fixtures, groupOf, newTournament, opponentOf, playRound, standings } from './tournament.ts';

const kicks = (text: string) => [...text].map((kick) => kick === 'o');

test.each([
  ['', '', false],
  ['ooo', 'xxx', true],
  ['ooo', 'xx', false],
  ['ooox', 'oxx', false],
  ['oooxo', 'oxxo', true],
  ['ooooo', 'oooo', false],
  ['ooooo', 'oooox', true],
  ['ooooo', 'ooooo', false],
  ['ooooox', 'ooooo', false],
  ['ooooox', 'oooooo', true],
  ['ooooox', 'ooooox', false],
])('with the kicks "%s" against "%s" (o is a goal), the series is decided: %s', (ours, theirs, over) => {
  expect(isDecided({ ours: kicks(ours), theirs: kicks(theirs) })).toBe(over);
});

test('a shot is decisive when a goal or a miss ends the match', () => {
  expect(isDecisive({ ours: kicks('ooo'), theirs: kicks('ooo') })).toBe(false);
  expect(isDecisive({ ours: kicks('xxoo'), theirs: kicks('oooo') })).toBe(true);
});

test('seven wins lead from any group through the whole bracket to the cup', () => {
  for (let seed = 0; seed < 60; seed++) {
    const random = seeded(seed);
    const own = seed % 32;
    const cup = newTournament(own, random);
    expect(new Set(cup.groups.flat()).size).toBe(32);
    const met = new Set<number>();
    for (let match = 0; match < 7; match++) {
      const opponent = opponentOf(cup, own, match)!;
      // The player can meet a team of their own group again only in the final.
      if (match < 6) expect(met.has(opponent)).toBe(false);
      met.add(opponent);
      playRound(cup, own, match, [4, 2], random);
      if (match === 2) expect([cup.stages[0]![0], new Set(cup.stages[0]).size]).toEqual([own, 16]);
    }
    expect(cup.stages.map((stage) => stage.length)).toEqual([16, 8, 4, 2, 1]);
    expect(cup.stages[4]).toEqual([own]);
    expect(opponentOf(cup, own, 7)).toBeUndefined();
  }
});

test('the table sorts by wins, then goals, and a team that is third or loses a knock-out match is out', () => {
  const random = seeded('out');
  const cup = newTournament(3, random);
  const group = groupOf(cup, 3);
  for (const match of [0, 1, 2]) playRound(cup, 3, match, [0, 3], random);
  const table = standings(cup, group);
  expect(table[3]).toEqual({ team: 3, won: 0, lost: 3, scored: 0, taken: 9 });
  const worth = table.map(({ won, scored, taken }) => won * 1000 + scored - taken);
  expect(worth).toEqual([...worth].sort((a, b) => b - a));
  expect(fixtures(cup, group).every(({ goals }) => goals)).toBe(true);
  expect(opponentOf(cup, 3, 3)).toBeUndefined();

  const other = newTournament(4, random);
  for (const match of [0, 1, 2]) playRound(other, 4, match, [3, 0], random);
  playRound(other, 4, 3, [2, 3], random);
  expect([other.stages[1]!.includes(4), opponentOf(other, 4, 4)]).toEqual([false, undefined]);
});
