import { expect, test } from 'vitest';
import { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { seeded } from '../../../platform/random.ts';
import { CLOTH, POCKETS } from '../rules/table.ts';
import { Balls } from './balls.ts';

const LONGEST = 12;

function table() {
  const screen = new GameScreen('Game', 1920, 1080);
  const dropped: string[] = [];
  const balls = new Balls(screen, screen.layer('Background'), {
    dropped: (ball, isCueBall) => {
      dropped.push(isCueBall ? 'white' : String(ball.frame + 1));
      ball.remove();
    },
    met: () => undefined,
    broke: () => undefined,
  });
  /** Shoots and waits until all balls lie still. Returns how many seconds that took. */
  const shoot = (speed: number, degrees: number): number => {
    balls.shoot(speed, degrees);
    let time = 0;
    do screen.step(1 / 60);
    while ((time += 1 / 60) < LONGEST && !balls.areStill);
    return time;
  };
  return { screen, balls, dropped, shoot };
}

test('a thousand shots lose no ball, and after each of them all balls come to rest', () => {
  const random = seeded('pool');
  let longest = 0;
  let potted = 0;
  for (let shots = 0; shots < 1000; ) {
    const { balls, dropped, shoot } = table();
    while (balls.others.length > 0 && shots < 1000) {
      shots++;
      longest = Math.max(longest, shoot(300 * Math.ceil(random() * 10), random() * 360));
      for (const { x, y } of [...balls.others, ...(balls.cueBall ? [balls.cueBall.thing] : [])])
        expect([x > CLOTH.left - 30, x < CLOTH.right + 30, y > CLOTH.top - 30, y < CLOTH.bottom + 30]).not.toContain(
          false,
        );
      const gone = dropped.filter((name) => name !== 'white');
      expect(balls.others.length + gone.length).toBe(15);
      if (!balls.cueBall) balls.layCueBall();
    }
    potted += dropped.length;
  }
  expect(longest).toBeLessThan(LONGEST);
  expect(potted).toBeGreaterThan(100);
}, 60_000);

test('a straight shot pots a ball in front of a pocket, at any speed', () => {
  for (const speed of [600, 1500, 3000])
    for (const { mark: at } of POCKETS) {
      const { balls, dropped, shoot } = table();
      const towards = Math.atan2(580 - at.y, 960 - at.x);
      const place = (far: number) => [at.x + far * Math.cos(towards), at.y + far * Math.sin(towards)] as const;
      // Put the other balls out of the way.
      balls.others.forEach((ball, i) => {
        if (i > 0) ball.place((i < 8 ? 420 : 720) + 50 * i, 580);
      });
      balls.others[0]!.place(...place(90));
      balls.cueBall!.thing.place(...place(220));
      shoot(speed, (towards * 180) / Math.PI + 180);
      expect(dropped[0]).toBe('1');
    }
});

test('a hard opening shot scatters the rack over the table and doesn’t pot the white ball', () => {
  for (const angle of [0, 1, -2]) {
    const { balls, dropped, shoot } = table();
    shoot(3000, angle);
    const heights = balls.others.map(({ y }) => y);
    expect(Math.max(...heights) - Math.min(...heights)).toBeGreaterThan(400);
    expect(balls.others.filter(({ x }) => x < 960).length).toBeGreaterThan(2);
    expect(dropped).not.toContain('white');
  }
});

test('a thin cut hardly slows the white ball, and a full hit almost stops it', () => {
  const after = (aside: number) => {
    const { screen, balls } = table();
    balls.shoot(3000, 180);
    // Open the rack first.
    while (!balls.areStill) screen.step(1 / 60);
    balls.others.forEach((ball, i) => {
      ball.place(400 + 50 * i, 860);
    });
    balls.others[0]!.place(900, 500);
    const { thing } = balls.cueBall!;
    thing.place(700, 500 + aside);
    screen.step(1 / 60);
    balls.shoot(1200, 0);
    for (let i = 0; i < 90; i++) screen.step(1 / 60);
    return Math.hypot(thing.x - 900, thing.y - 500 - aside);
  };
  expect([after(0) < 80, after(42) > 350]).toEqual([true, true]);
});
