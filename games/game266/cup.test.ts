import { expect, test } from 'vitest';
import { playedCup } from '../../kits/event-sheet/cups/played-cup.fixture.ts';
import { plan } from './plan.ts';
import type { Point } from './rules/goal.ts';

const files = new URL('./assets/', import.meta.url);

/** Plays from the first screen to the choice of teams, and chooses the first team. */
async function toMatch(stored?: Record<string, string>) {
  const game = playedCup(plan, { files, seed: 'career', stored });
  for (let i = 0; i < 50 && game.name === 'first'; i++) {
    await new Promise((done) => setTimeout(done, 0));
    game.run(0.5);
  }
  expect(game.name).toBe('mainMenu');
  await game.leave(0);
  game.press(game.cup.shown!.teams[0]!.buttonId, 'teams');
  game.run(1);
  return game;
}
type Game = Awaited<ReturnType<typeof toMatch>>;

/** Plays a match. A finger is on the visible target if `isGood`, otherwise far from it. */
async function keep(game: Game, isGood: boolean): Promise<string> {
  const { cup, screen } = game;
  const round = cup.state.COMPETITION_ROUND;
  game.press(0);
  const target = screen.layers.find(({ name }) => name === 'target')!.things[0]!;
  const finger = (at: Point) => screen.touches.move({ id: 1, ...at });
  // The finger rests where the button NEXT will appear.
  const held = { id: 1, x: 400, y: 340 };
  // A thumb of the other hand holds the phone.
  screen.touches.press({ id: 2, x: 20, y: 300 });
  screen.touches.press(held);
  for (let i = 0; i < 60 * 300 && cup.state.COMPETITION_ROUND === round; i++) {
    if (target.visible) finger(isGood ? target : { x: target.x < 400 ? 740 : 60, y: 200 });
    game.run(1 / 60);
  }
  game.run(1);
  screen.touches.release(held, false);
  game.run(1);
  return game.leave(2);
}

test('a career leads from the menu through three group and four knockout matches to the cup', async () => {
  const game = await toMatch();
  const { state } = game.cup;
  const way = [await game.leave(2)];
  while (!game.cup.isOver) way.push(game.name === 'goalkeeperAction' ? await keep(game, true) : await game.leave(2));
  const group = ['matchIntroV2', 'goalkeeperAction', 'beforeMatchGroups'];
  const knockout = ['matchIntroV2', 'goalkeeperAction', 'knockoutPhase'];
  expect(way).toEqual([
    ...['beforeMatchGroups', ...group, ...group, ...group],
    ...['knockoutPhase', ...knockout, ...knockout, ...knockout, ...knockout],
  ]);
  expect(state.bracketArray.at(30)).toBe(state.myTeamID);
  expect(game.store.texts.get('history')).toBe(`7,${state.totalPointsInTheCup},0,0,0,0,0,0,0,0,0,0,0,1`);
});

test('the back button closes the settings, and doesn’t leave the cup', async () => {
  const game = await toMatch();
  for (const screen of ['beforeMatchGroups', 'matchIntroV2', 'goalkeeperAction']) {
    expect(await game.leave(2)).toBe(screen);
    game.press(201);
    game.run(1);
    game.screen.back();
    // Press the button twice.
    game.run(0.1);
    game.screen.back();
    game.run(1);
    expect([game.name, game.screen.timeScale]).toEqual([screen, 1]);
  }
});

test('a player who skips the groups and loses is out, and the target stays turned off', async () => {
  const game = await toMatch({ targetStatus: '0' });
  game.press(300);
  await game.leave(2);
  for (let i = 0; i < 10 && game.name !== 'knockoutPhase'; i++) game.run(1);
  await game.leave(2);
  expect([await game.leave(2), game.cup.target.isOn]).toEqual(['goalkeeperAction', false]);
  expect(await keep(game, false)).toBe('gameOver');
  expect(game.store.texts.get('history')).toMatch(/^1,/);
});
