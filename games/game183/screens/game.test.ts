import { expect, test } from 'vitest';
import { seeded } from '../../../platform/random.ts';
import { openGame, playToEnd } from './person.fixture.ts';

test('against the clock, some beginners clear the table, and then their score is stored', () => {
  const games = Array.from({ length: 10 }, (_, i) => {
    const random = seeded(`beginner${i}`);
    const game = openGame('Single_Player', random);
    const { next, seconds } = playToEnd(game, { miss: 3, thinks: 5 }, random);
    const { Game_Status, Score, Total_Balls } = game.globals;
    expect(next).toBe(Game_Status === 'Game_Completed' ? 'Game_Complete' : 'Menu');
    expect(game.store.texts.get('CorvastoneTop_Score')).toBe(Total_Balls === 15 ? String(Score) : undefined);
    expect(seconds).toBeLessThan(490);
    return next;
  });
  expect(new Set(games)).toEqual(new Set(['Game_Complete', 'Menu']));
});

test('two players can play a game to its end, and nothing is stored', () => {
  const random = seeded('pair');
  const game = openGame('Two_Players', random);
  const { next, shots } = playToEnd(game, { miss: 1.5, thinks: 1 }, random);
  expect([next, game.store.texts.size]).toEqual(['Menu', 0]);
  expect(shots).toBeGreaterThan(5);
});

test('a third foul loses the game, and so does running out of time', () => {
  for (const [mode, set] of [
    ['Two_Players', { Player_1_Fouls: 2 }],
    ['Single_Player', { Minutes: 0, Seconds: 1 }],
  ] as const) {
    const game = openGame(mode, () => 0.5);
    game.run(1);
    Object.assign(game.globals, set);
    // Only the white ball drops, into the upper left pocket.
    for (const ball of game.balls) ball.place(1400 + ball.frame, ball.y);
    game.cueBall!.place(450, 375);
    game.run(0.1);
    game.shoot(225, 4);
    game.run(2);
    expect(game.globals.Game_Status).toBe('Game_Over');
    game.run(3);
    expect(game.name).toBe('Menu');
  }
});

test('the page can read which balls are on the table and which side owns a potted ball', () => {
  const { world, run } = openGame('Two_Players', () => 0.5);
  run(1);
  const [solid, striped] = [world.balls![0]!, world.balls![14]!];
  for (const ball of [solid, striped]) {
    ball.place(321, 247);
    run(0.1);
  }
  expect([world.balls!.length, world.balls!.includes(striped)]).toEqual([14, false]);
  expect(solid).toMatchObject({ Owner: 'Player_1', Slot: 3 });
  world.cue_ball!.place(321, 247);
  run(0.1);
  expect(world.cue_ball).toBe(undefined);
});

test('a finger that begins on the line turns the cue only a little, and the cue points to any other finger', () => {
  const game = openGame('Single_Player', () => 0.5);
  game.run(1);
  const { x, y } = game.cueBall!;
  // The finger moves by ten degrees around the ball.
  game.drag({ x: x + 500, y }, { x: x + 500, y: y + 88 });
  expect(game.angle).toBeCloseTo(2, 1);
  game.drag({ x: x + 500, y: y + 200 }, { x: x + 300, y: y + 300 });
  expect(game.angle).toBeCloseTo(45, 1);
  // Right after aiming, the player pulls the gauge, and then touches the cloth. That touch doesn't turn the cue.
  const gauge = { x: 120, y: 1000 };
  game.drag({ x: x + 300, y: y + 300 }, { x: x + 300, y: y + 300 }, 0);
  game.drag(gauge, { ...gauge, y: 700 }, 0);
  game.drag({ x: x - 300, y }, { x: x - 300, y });
  expect(game.angle).toBeCloseTo(45, 1);
  expect(game.mayShoot).toBe(false);
});

test('the other hand can aim while a thumb rests on the gauge', () => {
  const game = openGame('Single_Player', () => 0.5);
  game.run(1);
  const { x, y } = game.cueBall!;
  game.rest({ x: 120, y: 900 });
  game.drag({ x, y: y + 200 }, { x, y: y + 200 });
  expect(game.angle).toBeCloseTo(90, 1);
});

test('a finger that aims gets the cue back from a thumb that has come down to hold the phone', () => {
  const game = openGame('Single_Player', () => 0.5);
  game.run(1);
  const { x, y } = game.cueBall!;
  game.rest({ x, y: y - 200 });
  game.drag({ x: 1900, y }, { x: 1900, y });
  expect(game.angle).toBeCloseTo(0, 1);
  game.moveOn({ x, y: y + 200 });
  game.run(0.1);
  expect(game.angle).toBeCloseTo(90, 1);
});

test('a thumb that holds the phone and moves a little during a pull on the gauge doesn’t turn the cue', () => {
  const game = openGame('Single_Player', () => 0.5);
  game.run(1);
  const { x, y } = game.cueBall!;
  game.rest({ x: 1900, y });
  game.drag({ x, y: y + 200 }, { x, y: y + 200 });
  game.rest({ x: 120, y: 1035 }, 3);
  game.moveOn({ x: 120, y: 700 }, 3);
  game.run(0.1);
  game.moveOn({ x: 1900, y: y + 40 });
  game.run(0.1);
  expect(game.angle).toBeCloseTo(90, 1);
});

test('a touch on the gauge that a phone call interrupts doesn’t shoot', () => {
  const game = openGame('Single_Player', () => 0.5);
  game.run(1);
  const shoots = (isLost: boolean) => {
    game.drag({ x: 120, y: 1035 }, { x: 120, y: 700 }, 0.3, isLost);
    return !game.mayShoot;
  };
  expect([shoots(true), shoots(false)]).toEqual([false, true]);
});

test('the page can open and close the pause window, and a touch on a slider switches its channel on', () => {
  const game = openGame('Single_Player', () => 0.5);
  const { globals } = game;
  game.run(1);
  globals.Game_Status = 'Show_Pause';
  game.run(1);
  const clock = globals.Seconds;
  const soundSwitch = { x: 1135, y: 760 };
  game.drag(soundSwitch, soundSwitch);
  expect([globals.Sound_Status, globals.Sound]).toEqual([0, -100]);
  // The touch is where the knob already is.
  const loudest = { x: 515, y: 340 };
  game.drag(loudest, loudest);
  game.run(2);
  expect([globals.Sound_Status, globals.Sound, globals.Seconds]).toEqual([1, 0, clock]);
  globals.Game_Status = 'Play';
  game.run(2);
  expect([globals.Game_Status, globals.Seconds < clock]).toEqual(['Play', true]);
});
