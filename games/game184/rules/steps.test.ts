import { expect, test } from 'vitest';
import { newGlobals } from './globals.ts';
import { advance, kickOff, type Match, newMatch } from './match.ts';
import { PITCH, TUNE } from './tune.ts';

/** Blue looks to the right in the middle of the blue half. Red is far away, and the ball is out of the way. */
function inPlay(count = 2): Match {
  const match = newMatch(() => 0.5, newGlobals(), count);
  match.phase = 'play';
  for (const [i, player] of match.players.entries())
    Object.assign(player, { x: i % 2 ? 280 : 100, y: 80 + 40 * Math.floor(i / 2), angle: 0 });
  Object.assign(match.ball, { x: PITCH.x, y: PITCH.bottom - 10 });
  return match;
}

const STEPS = 60;
const run = (match: Match, steps: number, isDown = false) => {
  for (let i = 0; i < steps; i++) advance(match, [isDown]);
};
const has = (match: Match, carried = 0) => {
  match.owner = match.players[0]!;
  match.carried = carried;
  Object.assign(match.ball, { x: match.owner.x + 11, y: match.owner.y });
};

type Case = [name: string, act: (match: Match) => void, is: object];

// A player turns by 215 degrees per second (`speed_rotate`), and gains a speed of 400 each second (`speed_move`).
test.each<Case>([
  ['a player turns clockwise while the button is up', (match) => run(match, STEPS), { angle: 215, x: 100, speed: 0 }],
  [
    'a player turns the other way after the button is released',
    (match) => {
      run(match, 2, true);
      run(match, STEPS);
    },
    { angle: 360 - 215, spin_dir: 'left', speed: 0 },
  ],
  [
    'a player runs straight on and gets faster while the button is down',
    (match) => run(match, 13, true),
    { angle: 0, speed: 80, y: 80 },
  ],
  ['a player’s top speed is 100', (match) => run(match, STEPS, true), { speed: 100, run_angle: 0 }],
  [
    'a board throws a runner back',
    (match) => {
      Object.assign(match.players[0]!, { angle: 180, x: PITCH.left + 8 });
      run(match, 12, true);
    },
    { bump_count: 3, way: 360, run_angle: 180 },
  ],
  [
    'a player stands still before a bump ends',
    (match) => {
      Object.assign(match.players[0]!, { bump_count: 1, isHeld: true, isPressed: true });
      run(match, 2, true);
    },
    { speed: 0, x: 100 },
  ],
  [
    'another player throws a runner back',
    (match) => {
      match.players[1]!.x = 115;
      match.players[1]!.y = 80;
      run(match, 11, true);
    },
    { bump_count: 3, way: 180 },
  ],
])('%s', (_, act, is) => {
  const match = inPlay();
  act(match);
  const me = match.players[0]!;
  for (const [field, value] of Object.entries(is)) {
    const now = me[field as keyof typeof me];
    if (typeof value === 'number') expect(now, field).toBeCloseTo(value, 1);
    else expect(now, field).toBe(value);
  }
});

test.each<[name: string, carried: number, owner: number, speed: number]>([
  ['after a short run the ball stays with the player', TUNE.keep - 1, 1, 0],
  ['after a longer run the ball is shot softly', TUNE.keep + 0.1, 0, TUNE.softShot],
  ['after a medium run the shot has medium speed', (TUNE.keep + TUNE.full) / 2, 0, (TUNE.softShot + TUNE.hardShot) / 2],
  ['after a long run the shot has the highest possible speed', TUNE.full + 20, 0, TUNE.hardShot],
])('when the button is released: %s', (_, carried, owner, speed) => {
  const match = inPlay();
  has(match, carried);
  Object.assign(match.players[0]!, { isPressed: true, isHeld: true });
  const happened = advance(match, [false]);
  expect(match.owner?.player_no ?? 0).toBe(owner);
  expect(Math.abs(Math.hypot(match.ball.vx, match.ball.vy) - speed)).toBeLessThan(3);
  expect(happened.includes('shot')).toBe(owner === 0);
});

const { left, right, top, bottom } = PITCH;
test.each<[name: string, ball: object, is: { vx?: number; vy?: number }, first?: string]>([
  ['it loses a speed of 95 each second', { x: 175, y: 150, vx: 100 }, { vx: 98.4 }],
  ['the lower board takes a quarter of its speed', { y: bottom - 6, vy: 120 }, { vy: -88.8 }, 'wall'],
  ['the upper board takes a quarter of its speed', { y: top + 6, vy: -120 }, { vy: 88.8 }, 'wall'],
  ['the right board takes a quarter of its speed', { x: right - 6, vx: 120 }, { vx: -88.8 }, 'wall'],
  ['the left board takes a quarter of its speed', { x: left + 6, vx: -120 }, { vx: 88.8 }, 'wall'],
  ['it bounces off a post', { x: right - 6, y: PITCH.y + 33, vx: 120 }, { vx: -88.8 }, 'post'],
  ['a player takes it if the foot can reach it', { x: 115.5, y: 80 }, {}, 'take'],
  ['a player doesn’t take it if the foot can’t reach it', { x: 117, y: 80 }, {}],
  ['it bounces off a player if it is too fast', { x: 112, y: 80, vx: -250 }, { vx: 111.8 }, 'block'],
  ['it also bounces off a player if it comes from below', { x: 100, y: 92, vy: -250 }, { vy: 111.8 }, 'block'],
])('a free ball: %s', (_, ball, is, first) => {
  const match = inPlay();
  Object.assign(match.ball, ball);
  expect(advance(match, [])[0]).toBe(first);
  for (const [field, value] of Object.entries(is)) expect(match.ball[field as 'vx'], field).toBeCloseTo(value, 0);
});

test.each([
  [0, right - 5, 118],
  [90, 175, bottom - 5],
  [180, left + 5, 118],
  [270, 175, top + 5],
])('a player who runs at %i degrees doesn’t leave the pitch', (angle, x, y) => {
  const match = inPlay();
  const me = match.players[0]!;
  Object.assign(me, { x: 175, y: 118, angle });
  const far = Array.from({ length: 140 }, () => {
    run(match, 1, true);
    return { x: me.x, y: me.y };
  }).reduce((one, other) =>
    Math.hypot(other.x - 175, other.y - 118) > Math.hypot(one.x - 175, one.y - 118) ? other : one,
  );
  expect(Math.hypot(far.x - x, far.y - y)).toBeLessThan(2);
});

test.each([
  [
    2,
    0,
    [
      [145.5, 118.5],
      [205.5, 118.5],
    ],
  ],
  [
    2,
    1,
    [
      [151.5, 118.5],
      [205.5, 118.5],
    ],
  ],
  [
    4,
    -1,
    [
      [145.5, 144.5],
      [199.5, 92.5],
      [65.5, 92.5],
      [285.5, 144.5],
    ],
  ],
] as const)('%i players have their kick-off places if side %i (0: none) has conceded', (count, conceded, places) => {
  const match = newMatch(() => 0.25, newGlobals(), count);
  match.conceded = conceded;
  kickOff(match);
  expect(match.players.map(({ x, y }) => [x, y])).toEqual(places);
  expect(match.players.map(({ angle }) => angle)).toEqual(match.players.map(({ side }) => (side > 0 ? 90 : 270)));
});

test.each([
  [2, 'an opponent, bumps into the owner of the ball, who then loses it', 0],
  [3, 'a team-mate, bumps into the owner of the ball, who keeps it', 1],
])('player %i, %s', (runner, _, owner) => {
  const match = inPlay(4);
  has(match);
  Object.assign(match.ball, { x: 100, y: 91 });
  match.safe = 9;
  Object.assign(match.players[runner - 1]!, {
    x: 90,
    y: 80,
    angle: 0,
    way: 0,
    speed: 60,
    isPressed: true,
    isHeld: true,
  });
  const happened = advance(
    match,
    match.players.map(({ player_no }) => player_no === runner),
  );
  expect(happened).toContain('bump');
  expect(match.owner?.player_no ?? 0).toBe(owner);
});

test('a match ends after the fifth goal, when the cheering is over', () => {
  const match = inPlay();
  Object.assign(match, { score: [5, 4], phase: 'goal', time: TUNE.show - 0.05 });
  run(match, 2);
  expect(match.phase).toBe('goal');
  run(match, 2);
  expect(match.phase).toBe('over');
});

test.each<[name: string, x: number, y: number, score: number[], conceded: number]>([
  ['blue scores in the right goal', PITCH.right + 2, PITCH.y, [1, 0], -1],
  ['red scores in the left goal', PITCH.left - 2, PITCH.y, [0, 1], 1],
  ['nobody scores beside the goal', PITCH.right - 8, PITCH.y + 45, [0, 0], 0],
])('%s', (_, x, y, score, conceded) => {
  const match = inPlay();
  Object.assign(match.ball, { x, y, vx: Math.sign(x - PITCH.x) * 120 });
  run(match, 6);
  expect([match.score, match.conceded, match.phase]).toEqual([score, conceded, conceded ? 'goal' : 'play']);
});

test('an opponent who runs into the ball steals it, but not right after a steal; a team-mate doesn’t', () => {
  for (const [thief, safe, owner] of [
    [2, 0, 2],
    [3, 0, 1],
    [2, 0.3, 1],
  ] as const) {
    const match = inPlay(4);
    has(match);
    match.safe = safe;
    const other = match.players[thief - 1]!;
    Object.assign(other, {
      x: match.ball.x + 13,
      y: match.ball.y,
      angle: 180,
      speed: 60,
      isPressed: true,
      isHeld: true,
    });
    advance(
      match,
      match.players.map((player) => player === other),
    );
    expect(match.owner?.player_no).toBe(owner);
  }
});

test.each([
  [2, TUNE.widen],
  [4, TUNE.widenTeams],
])('with %i players both goals grow after %i s without a goal', (count, seconds) => {
  const match = inPlay(count);
  match.time = seconds - 0.05;
  run(match, 2);
  expect(match.mouth).toBe(PITCH.mouth);
  run(match, 3);
  expect(match.mouth).toBe(PITCH.wide);
});
