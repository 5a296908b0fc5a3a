// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { IdleBackgammon } from './idle-board.ts';
import { playedGame } from './played-game.fixture.ts';

test("the board on the menus' background plays for hours, and no two checkers share a place", () => {
  const { main } = playedGame();
  const board = new IdleBackgammon(main.batch, seeded('hours'));
  const checkers = board.children.slice(-30);
  const places = () => checkers.map(({ x, y }) => `${x.toFixed()} ${y.toFixed()}`);
  const before = places();
  for (let i = 0; i < 50_000; i++) {
    board.update(0.2);
    if (i % 1000 === 0) expect(new Set(places()).size).toBe(30);
  }
  expect(places()).not.toEqual(before);
});
