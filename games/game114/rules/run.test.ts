import { expect, test } from 'vitest';
import { firstWorking } from '../../../platform/storage.ts';
import { testStore } from '../../../tools/bed/fakes.ts';
import { newGlobals } from './globals.ts';
import { Run } from './run.ts';
import { pointsFor } from './score.ts';
import { newTournament, playRound } from './tournament.ts';

function opened(store = testStore()) {
  const globals = newGlobals();
  const run = new Run(store, globals);
  run.load();
  return { store, globals, run };
}

test('a tournament continues where the player left it, even in the middle of a match', () => {
  const { store, globals, run } = opened();
  globals.selectedTeam = 7;
  run.begin(newTournament(7, Math.random));
  for (const match of [0, 1, 2]) playRound(run.cup!, 7, match, [5, 0], Math.random);
  Object.assign(globals, { match: 3, totalScore: 1225 });
  run.series = { ours: [true, false], theirs: [true] };
  run.keep();
  const next = opened(store);
  expect(next.globals).toMatchObject({ selectedTeam: 7, match: 3, totalScore: 1225 });
  expect([next.run.series, next.run.cup]).toEqual([run.series, run.cup]);
  next.run.end();
  expect([...store.texts]).toEqual([['ninefold-best', '1225']]);
  // Another window has stored a higher score.
  store.write('ninefold-best', '4000');
  next.run.end();
  expect([next.globals.bestScore, store.read('ninefold-best')]).toEqual([4000, '4000']);
  store.write('ninefold-best', '1225');
  expect(opened(store).globals.bestScore).toBe(1225);
});

test('if a tournament is open in two windows, the later match stays stored, and the other window takes it over', () => {
  const one = opened();
  one.globals.selectedTeam = 7;
  one.run.begin(newTournament(7, Math.random));
  const two = opened(one.store);
  two.globals.totalScore = 900;
  two.run.keep(2);
  one.run.keep(1);
  expect(opened(one.store).globals).toMatchObject({ match: 2, totalScore: 900 });
  one.run.look();
  expect(one.globals).toMatchObject({ match: 2, totalScore: 900 });
  one.globals.totalScore = 950;
  one.run.keep();
  two.run.end();
  expect(opened(one.store).globals).toMatchObject({ match: 2, totalScore: 950, bestScore: 900 });
});

test('a tournament that can’t be stored still ends', () => {
  const run = new Run(firstWorking(), newGlobals());
  run.begin(newTournament(0, Math.random));
  run.end();
  run.look();
  expect(run.isOver).toBe(true);
});

test('score and tournament are read back correctly, whatever points a match gives', () => {
  for (const feat of ['goal', 'saved', 'perfect', 'won'] as const)
    for (let match = 0; match < 7; match++) {
      const { store, globals, run } = opened();
      run.begin(newTournament(0, Math.random));
      globals.totalScore = pointsFor(feat, match);
      run.keep();
      const next = opened(store);
      expect(next.globals.totalScore).toBe(globals.totalScore);
      next.run.end();
      expect(opened(store).globals.bestScore).toBe(globals.totalScore);
    }
});

test.each(['rubbish', '{}', 'null', '{"selectedTeam":3,"match":9}', '[1,2]'])(
  'a stored text %s counts as no tournament and no score, and stays until there is a new one',
  (text) => {
    const store = testStore({ 'ninefold-cup': text, 'ninefold-best': text });
    const { globals, run } = opened(store);
    expect([run.cup, globals.match, globals.bestScore, store.texts.get('ninefold-best')]).toEqual([
      undefined,
      0,
      0,
      text,
    ]);
  },
);
