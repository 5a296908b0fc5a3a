import { expect, test, vi } from 'vitest';
import { playedCup } from '../../kits/event-sheet/cups/played-cup.fixture.ts';
import { plan } from './plan.ts';

const files = new URL('./assets/', import.meta.url);

/** Plays a whole cup, from the choice of the league. `play` returns the score of each match. */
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

test('a player who wins every match gets from the choice of the league to the trophy', async () => {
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

test('a player who loses a knockout match is out', async () => {
  const { way, store, leave } = await playCup((match) => (match < 4 ? [1, 0] : [0, 1]));
  expect(way.slice(-3)).toEqual(['knockoutPhase', 'matchIntroV2', 'gameOver']);
  expect(store.texts.get('history')).toBe('0,4,0,0,0,0,0,0,0,0,0,0,0,0');
  expect(await leave(2)).toBe('teamPick');
});

test('a player who is out after the groups keeps the points, whichever button they press next', async () => {
  const { way, store } = await playCup(() => [1, 5]);
  expect([way.at(-1), store.texts.get('history')]).toEqual(['beforeMatchGroups', '0,3,0,0,0,0,0,0,0,0,0,0,0,0']);
});

test('a script can change the colours of a single shirt, and the address of a store adds a rating button', async () => {
  const game = playedCup(plan, { files });
  const { cup, leave, press, run, open } = game;
  await leave(0);
  await leave(0);
  press(cup.shown!.teams[0]!.buttonId, 'teams');
  run(1);
  await leave(2);
  const shirts = () =>
    game.screen.layers.find(({ name }) => name === 'shirts')!.things.filter(({ name }) => /base/.test(name));
  const before = shirts().map(({ tint }) => tint);
  const other = [...Array(32).keys()].find(
    (team) => cup.state.teamsArray.at(team, 2) !== cup.state.teamsArray.at(0, 2),
  )!;
  cup.functions.shirtCoreAvatarColour(other, 1, 'all_pairs');
  run(0.1);
  const changed = shirts().flatMap(({ tint }, i) => (tint === before[i] ? [] : [i]));
  // Shirts 0 to 3 are in the table of the group, and the next ones in the list of pairs.
  expect(changed).toEqual([5]);

  Object.assign(cup.state, { COMPETITION_ROUND: 3, roundNum: 3 });
  cup.functions['groupStageFinished-v2']();
  open('knockoutPhase');
  const asks = () => cup.shown!.buttons.some(({ buttonId }) => buttonId === 7);
  expect(asks()).toBe(false);
  cup.state.STORE_PAGE = 'https://store.example';
  run(0.1);
  expect(asks()).toBe(true);
});

test('a tap on the panel that explains the match closes it', async () => {
  const { leave, press, run, tap, cup } = playedCup(plan, { files });
  await leave(0);
  press(4);
  run(1);
  expect(cup.shown!.timeScale).toBe(0);
  tap(400, 225);
  run(1);
  expect(cup.shown!.timeScale).toBe(1);
});

test('the arrow button above the row of teams doesn’t choose the team below it', async () => {
  const game = playedCup(plan, { files });
  await game.leave(0);
  await game.leave(0);
  // As wide as on a phone.
  game.screen.seen = { x: -87, y: 0, w: 974, h: 450 };
  game.run(1);
  game.press(302);
  game.run(1);
  expect([game.screen.view.x > 900, game.cup.shown!.teams.some(({ frame }) => frame === 1)]).toEqual([true, false]);
});

test('a thumb that rests where the button NEXT appears doesn’t press it', async () => {
  const game = playedCup(plan, { files });
  await game.leave(0);
  await game.leave(0);
  const rests = { id: 2, x: 700, y: 405 };
  game.screen.touches.press(rests);
  game.press(game.cup.shown!.teams[0]!.buttonId, 'teams');
  game.run(1);
  game.screen.touches.release(rests, false);
  game.run(1);
  expect(game.name).toBe('teamPick');
  expect(await game.leave(2)).toBe('beforeMatchGroups');
});

test('a finger and the arrow buttons can move the row of teams while a thumb holds the phone', async () => {
  const game = playedCup(plan, { files });
  await game.leave(0);
  await game.leave(0);
  const { touches, view } = game.screen;
  const from = view.x;
  touches.press({ id: 1, x: 600, y: 300 });
  for (let x = 600; x > 300; x -= 20) {
    touches.move({ id: 1, x, y: 300, moved: Infinity });
    game.run(1 / 60);
    if (x === 440) touches.press({ id: 5, x: 20, y: 300 });
  }
  touches.release({ id: 1, x: 320, y: 300 }, false);
  const dragged = view.x - from;
  expect(dragged).toBeGreaterThan(200);
  game.run(2);
  game.press(302);
  game.run(1);
  expect(view.x - from).toBeGreaterThan(dragged + 300);
});

test.each(['knockoutPhase', 'gameOver'])('a player who keeps tapping still sees the screen %s', async (end) => {
  const { cup, run, tap } = await playCup(() => [2, 1]);
  cup.go(end);
  run(1 / 60);
  const { keys } = cup.shown!;
  for (let i = 0; i < 3; i++) {
    run(0.35);
    tap(700, 405);
    keys.press('Space');
    keys.release('Space', false);
  }
  run(0.3);
  expect(cup.shown!.name).toBe(end);
  run(0.7);
  keys.press('Space');
  run(0.5);
  expect(cup.shown!.name).not.toBe(end);
});

test('a slow double tap on the way to the main menu doesn’t also leave the game', async () => {
  const { cup, run, tap } = await playCup(() => [2, 1]);
  const heard = vi.spyOn(cup.sound, 'play');
  run(1);
  for (let taps = 0; taps < 2; taps++) {
    tap(700, 405);
    run(0.6);
  }
  expect([cup.shown!.name, heard.mock.calls.filter(([name]) => name === 'click').length]).toEqual(['mainMenu', 1]);
});
