import { expect, test } from 'vitest';
import { playedCup } from '../../kits/event-sheet/cups/played-cup.fixture.ts';
import { plan } from './plan.ts';

const files = new URL('./assets/', import.meta.url);

/** Plays a whole cup from the league on; `play` answers how a match ends. */
async function playCup(play: (match: number) => [player: number, cpu: number]) {
  const game = playedCup(plan, { files });
  const { cup, leave, press, run } = game;
  expect(await leave(0)).toBe('mainMenu');
  expect(cup.state.teamsArray.at(0)).toBe('HERONS');
  await leave(0);
  press(cup.shown!.teams[0]!.buttonId, 'teams');
  run(1);
  const way = [await leave(2)];
  while (!cup.isOver) {
    if (way.at(-1) === 'matchIntroV2') {
      cup.choices.match = 'actionPrototype';
      await leave(2);
      const [player, cpu] = play(cup.state.COMPETITION_ROUND);
      for (let i = 0; i < player; i++) press(1);
      for (let i = 0; i < cpu; i++) press(2);
      way.push(await leave(9));
    } else way.push(await leave(2));
  }
  return { ...game, way };
}

test('a cup from the league to the trophy', async () => {
  const { way, store, cup } = await playCup(() => [2, 1]);
  const group = ['matchIntroV2', 'beforeMatchGroups'];
  const knockout = ['matchIntroV2', 'knockoutPhase'];
  expect(way).toEqual([
    ...['beforeMatchGroups', ...group, ...group, ...group],
    ...['knockoutPhase', ...knockout, ...knockout, ...knockout, ...knockout],
  ]);
  expect(cup.state.bracketArray.at(30)).toBe(cup.state.myTeamID);
  expect(store.texts.get('history')).toBe('0,14,1,0,0,0,0,0,0,0,0,0,0,0');
});

test('who loses in the knockout is out', async () => {
  const { way, store, leave } = await playCup((match) => (match < 4 ? [1, 0] : [0, 1]));
  expect(way.slice(-3)).toEqual(['knockoutPhase', 'matchIntroV2', 'gameOver']);
  expect(store.texts.get('history')).toBe('0,4,0,0,0,0,0,0,0,0,0,0,0,0');
  expect(await leave(2)).toBe('teamPick');
});
