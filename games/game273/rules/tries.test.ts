import { expect, test } from 'vitest';
import { Once } from '../../../kits/event-sheet/flow/once.ts';
import { seeded } from '../../../platform/random.ts';
import { testStore } from '../../../tools/bed/fakes.ts';
import { isUnlocked, requirementText } from './balls.ts';
import { Field } from './field.ts';
import { newGlobals } from './globals.ts';
import { StoredRecord } from './record.ts';
import { endTry, milestones, scoreTouch } from './tries.ts';

const WINDOW = { x: 0, y: 0, w: 720 };
const KEY = 'pallivant2018';
const stored = (data: object) => JSON.stringify({ c2dictionary: true, data });

function game(texts: Record<string, string> = {}) {
  const store = testStore(texts);
  const globals = newGlobals();
  const record = new StoredRecord(store, globals);
  const known = record.load();
  return { store, globals, record, known, once: new Once() };
}

test.each([
  { kick: 'straight up', lean: 0.5, low: 800, high: 900 },
  // A ball as large as in a wide window flies equally high.
  { kick: 'a large ball', lean: 0.5, low: 800, high: 900, size: 1.5 },
  // A ball that is kicked as far as possible to the side touches a wall, and rises less.
  { kick: 'to the side', lean: 0, low: 380, high: 660 },
])('a kick sends the ball high up the field, and it comes down again: $kick', ({ lean, low, high, size = 1 }) => {
  const field = new Field(() => lean);
  field.fitTo(WINDOW, size);
  field.start();
  for (let i = 0; i < 60; i++) field.step(1 / 60);
  const rest = field.ball.y;
  expect(Math.abs(rest - (1167 - 75 * size))).toBeLessThan(2);
  field.kick();
  let top = rest;
  let down = false;
  for (let i = 0; i < 200; i++) {
    down = field.step(1 / 60)?.floor || down;
    top = Math.min(top, field.ball.y);
    expect(Math.abs(field.ball.x - 366)).toBeLessThan(285);
  }
  expect(rest - top).toBeGreaterThan(low);
  expect(rest - top).toBeLessThan(high);
  expect(down).toBe(true);
});

test('a kick sends a falling ball as high as a resting one, and after the last kick the ball comes to rest', () => {
  const field = new Field(() => 0.5);
  const { ball } = field;
  field.fitTo(WINDOW);
  field.start();
  field.kick();
  const rises: number[] = [];
  for (let touch = 0; touch < 5; touch++) {
    let top = ball.y;
    const from = ball.y;
    while (ball.y <= top || ball.y < 900) {
      field.step(1 / 60);
      top = Math.min(top, ball.y);
    }
    rises.push(from - top);
    field.kick();
  }
  expect(Math.min(...rises)).toBeGreaterThan(750);
  for (let i = 0; i < 60 * 10; i++) field.step(1 / 60);
  const { y } = ball;
  for (let i = 0; i < 60; i++) expect([field.step(1 / 60), ball.y - y]).toEqual([undefined, expect.closeTo(0)]);
});

test('a ball that is kicked exactly when it lands doesn’t count as landed', () => {
  for (let moment = 1; moment < 60; moment++) {
    const field = new Field(() => 0.5);
    field.fitTo(WINDOW);
    field.start();
    for (let i = 0; i < moment; i++) field.step(1 / 60);
    field.kick();
    for (let i = 0; i < 20; i++) expect(field.step(1 / 60)?.floor).toBeFalsy();
  }
});

test('a try counts from its first touch, and its high score is stored at the end', () => {
  const { store, globals, record, once } = game();
  const field = new Field(seeded('try'));
  const banners: string[] = [];
  field.fitTo(WINDOW);
  field.start();
  for (let i = 0; i < 40; i++) field.step(1 / 60);
  let touches = 0;
  for (let i = 0; i < 60 * 60; i++) {
    if (touches < 12 && field.ball.y > 900) {
      scoreTouch(globals, record);
      field.kick();
      touches++;
      // A finger needs a moment to come back.
      for (let n = 0; n < 12; n++) field.step(1 / 60);
    }
    if (field.step(1 / 60)?.floor) endTry(globals, record);
    once.next();
    banners.push(...milestones(globals, record, once).map(requirementText));
  }
  expect([globals.score, globals.highscore, globals.times]).toEqual([0, 12, 1]);
  expect(banners).toEqual(['SCORE 5 POINTS PER GAME', 'SCORE 10 POINTS PER GAME']);
  expect(store.texts.get(KEY)).toBe(stored({ times: 1, highscore: 12 }));
});

test('the record loads on the first and on later launches, and values that aren’t valid count as 0', () => {
  const first = game();
  expect([first.known, first.store.texts.get(KEY)]).toEqual([false, '']);
  const again = game({ [KEY]: '' });
  expect([again.known, again.store.texts.get(KEY)]).toEqual([true, stored({ highscore: 0, balls: 0, times: 0 })]);
  const old = game({ [KEY]: stored({ times: 31, highscore: 17, balls: 3 }) });
  expect([old.globals.highscore, old.globals.ball, old.globals.times]).toEqual([17, 3, 31]);
  old.record.fill(stored({ highscore: 99 }));
  expect(old.record.GetLocal('highscore')).toBe(17);
  const bad = game({ [KEY]: stored({ highscore: 'x', balls: 77, times: -4 }) });
  expect([bad.globals.highscore, bad.globals.ball, bad.globals.times]).toEqual([0, 0, 0]);
});

test.each([
  [0, 0],
  [23, 23],
  // These balls don't exist.
  [24, 0],
  [-1, 0],
  [2.5, 0],
  ['7', 7],
])('the stored ball %j is read as ball %i', (balls, expected) => {
  expect(game({ [KEY]: stored({ balls }) }).globals.ball).toBe(expected);
});

test('a new high score isn’t lost when the store refuses to write it', () => {
  const { store, globals, record } = game({ [KEY]: stored({ highscore: 3, balls: 0, times: 9 }) });
  store.full = true;
  globals.score = 8;
  endTry(globals, record);
  record.load();
  expect(globals.highscore).toBe(8);
  store.full = false;
  record.load();
  expect(store.texts.get(KEY)).toBe(stored({ highscore: 8, balls: 0, times: 9 }));
});

test('better values that another window has stored in the meantime are kept', () => {
  const { store, globals, record } = game({ [KEY]: stored({ highscore: 3, balls: 0, times: 9 }) });
  store.texts.set(KEY, stored({ highscore: 30, balls: 4, times: 15 }));
  scoreTouch(globals, record);
  endTry(globals, record);
  expect([globals.highscore, globals.times]).toEqual([30, 15]);
  expect(store.texts.get(KEY)).toBe(stored({ highscore: 30, balls: 0, times: 15 }));
  // Scripts of the page can set a lower high score.
  globals.highscore = 0;
  scoreTouch(globals, record);
  endTry(globals, record);
  expect(store.texts.get(KEY)).toBe(stored({ highscore: 1, balls: 0, times: 16 }));
});

test('a number of games played unlocks a ball only once, and scores above 100 unlock nothing', () => {
  const { globals, record, once } = game();
  globals.times = 200;
  expect(milestones(globals, record, once)).toEqual([21]);
  expect([globals.times, record.GetLocal('times')]).toEqual([201, 201]);
  globals.score = 105;
  once.next();
  expect(milestones(globals, record, once)).toEqual([]);
});

test('scores unlock most balls, and the number of games played unlocks the last three', () => {
  const globals = { ...newGlobals(), highscore: 52, times: 500 };
  const open = Array.from({ length: 24 }, (_, ball) => ball).filter((ball) => isUnlocked(ball, globals));
  expect(open).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 21, 22]);
  expect([requirementText(20), requirementText(23)]).toEqual(['SCORE 100 POINTS PER GAME', 'PLAY THE GAME 1000 TIMES']);
});
