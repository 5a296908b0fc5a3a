import { expect, test } from 'vitest';
import { memoryStore } from '../../../platform/storage.ts';
import { BLACK, EightBall } from './eight-ball.ts';
import { newGlobals } from './globals.ts';
import { StoredRecord } from './record.ts';
import { look } from './sight.ts';

function begin(mode: 'Single_Player' | 'Two_Players') {
  const globals = newGlobals();
  globals.Game_Type = mode;
  const rules = new EightBall(globals);
  rules.begin();
  return { globals, rules };
}

test('against the clock, each ball scores, the black ball must be last, and the time left is added', () => {
  const { globals, rules } = begin('Single_Player');
  expect(rules.isBlackEarly(BLACK)).toBe(true);
  for (let frame = 0; frame < 15; frame++)
    if (frame !== BLACK) expect(rules.ballPotted(frame).place).toBe(globals.Player_1_Balls);
  expect([rules.isBlackEarly(BLACK), rules.isTableClear]).toEqual([false, false]);
  rules.ballPotted(BLACK);
  Object.assign(globals, { Minutes: 2, Seconds: 31 });
  expect([rules.isTableClear, rules.complete(), globals.Score]).toEqual([true, [['text_you_won', 0]], 1561]);
  globals.Minutes = 1;
  globals.Seconds = 0;
  rules.tick();
  expect([globals.Minutes, globals.Seconds]).toEqual([0, 59]);
});

test('with two players, own balls give another shot, others are fouls, and the black one ends the turn', () => {
  const { globals, rules } = begin('Two_Players');
  expect(rules.ballPotted(3)).toEqual({ tray: 'Player_1', place: 1, captions: [] });
  expect([rules.endTurn(false), rules.side]).toEqual([false, 'Player_1']);
  // Then both sides miss.
  expect([rules.endTurn(false), rules.side]).toEqual([true, 'Player_2']);
  expect([rules.endTurn(false), rules.side]).toEqual([true, 'Player_1']);
  expect(rules.ballPotted(BLACK)).toEqual({ place: 0, captions: [] });
  expect([rules.endTurn(false), rules.side, globals.Player_1_Fouls]).toEqual([true, 'Player_2', 0]);
  expect(rules.ballPotted(9)).toMatchObject({ tray: 'Player_2', place: 1 });
  expect(rules.ballPotted(0).captions).toEqual([
    ['text_foul', -79],
    ['text_player_2', 42],
  ]);
  expect([globals.Player_2_Fouls, globals.Total_Balls, rules.endTurn(true), rules.side]).toEqual([
    1,
    4,
    true,
    'Player_1',
  ]);
  globals.Player_1_Fouls = 2;
  expect([rules.cueBallPotted(), rules.hasFouledOut]).toEqual([[], true]);
  Object.assign(globals, { Player_1_Balls: 3, Player_2_Balls: 5 });
  expect(rules.complete()).toEqual([
    ['text_won', -68],
    ['text_player_2', 42],
  ]);
});

test('volumes and the best score are stored as texts, and invalid texts are ignored', () => {
  const store = memoryStore();
  const globals = newGlobals();
  const record = new StoredRecord(store, globals);
  record.setVolume('Sound', 0.25);
  record.setVolume('Music', 0);
  record.keepScore(1200);
  record.keepScore(900);
  expect(Object.fromEntries(store.texts)).toEqual({
    CorvastoneSound: '-20',
    CorvastoneSound_Status: '1',
    CorvastoneSound_Volume: '0.25',
    CorvastoneMusic: '-Infinity',
    CorvastoneMusic_Status: '0',
    CorvastoneMusic_Volume: '0',
    CorvastoneTop_Score: '1200',
  });
  record.read();
  record.turn('Music');
  record.settle();
  expect([globals.Top_Score, globals.Sound, globals.Music]).toEqual([1200, -20, -Infinity]);
  const odd = newGlobals();
  new StoredRecord(
    memoryStore({ CorvastoneTop_Score: 'many', CorvastoneSound: '90', CorvastoneSound_Status: '{}' }),
    odd,
  ).read();
  expect([odd.Top_Score, odd.Sound, odd.Sound_Status]).toEqual([0, 0, 1]);
});

test('the line of the shot ends at the first ball in the way, or at the cushion', () => {
  const from = { x: 600, y: 580 };
  expect(
    look(from, 0, [
      { x: 900, y: 580 },
      { x: 800, y: 580 },
    ]),
  ).toEqual({
    end: { x: 756, y: 580 },
    target: { index: 1, angle: 0 },
  });
  expect(look(from, 0, [{ x: 800, y: 640 }]).end.x).toBeCloseTo(1548);
  const { target } = look(from, 0, [{ x: 800, y: 602 }]);
  expect(target!.angle).toBeCloseTo(30);
});
