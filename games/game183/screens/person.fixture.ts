import { cosine, type Point, sine } from '../../../kits/event-sheet/geometry/angles.ts';
import { played } from '../../../kits/event-sheet/scene/played.fixture.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { Sound } from '../../../kits/event-sheet/services/sound.ts';
import type { Random } from '../../../platform/random.ts';
import { memoryStore } from '../../../platform/storage.ts';
import { silentSounds } from '../../../tools/bed/fakes.ts';
import { BLACK } from '../rules/eight-ball.ts';
import { BALL, POCKETS } from '../rules/table.ts';
import { newWorld, type ScreenName } from '../world.ts';
import { SCREENS } from './index.ts';

/** The gauge: where a pull begins, where no bar is lit, and the distance between two bars. */
const GAUGE = { x: 120, from: 1035, none: 1030, step: 30 };
const LONGEST = 1200;

const angleTo = (from: Point, to: Point) => (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
const far = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);

/** Opens a game without a browser. Tests play it with touches. */
export function openGame(mode: 'Single_Player' | 'Two_Players', random: Random) {
  const store = memoryStore();
  const services = {
    sound: new Sound(silentSounds()),
    store,
    random,
    loaded: () => 1,
    go: (next: ScreenName) => {
      screen = SCREENS[next](world);
    },
    exit: () => undefined,
  };
  const world = newWorld(services);
  world.globals.Game_Type = mode;
  let screen = SCREENS.Game(world);
  const seen = (name: string) =>
    screen.layers.find((layer) => layer.name === 'Midground')!.things.filter((thing) => thing.name === name);
  const run = (seconds: number) => played(screen).run(seconds);
  const drag = (from: Point, to: Point, rests = 0.05, isLost = false) => {
    screen.touches.press({ id: 1, ...from });
    run(0.05);
    screen.touches.move({ id: 1, ...to });
    run(0.05);
    screen.touches.release({ id: 1, ...to }, isLost);
    run(rests);
  };
  return {
    world,
    globals: world.globals,
    store,
    run,
    drag,
    /** Puts a thumb on the screen and leaves it there. */
    rest: (at: Point, id = 2) => screen.touches.press({ id, ...at }),
    /** Moves the resting thumb. */
    moveOn: (to: Point, id = 2) => screen.touches.move({ id, ...to, moved: Infinity }),
    get name() {
      return screen.name;
    },
    get balls(): Thing[] {
      return seen('balls');
    },
    get cueBall(): Thing | undefined {
      return seen('cue_ball')[0];
    },
    /** Angle of the cue. */
    get angle() {
      return screen.layers.find((layer) => layer.name === 'Foreground')!.things[0]!.angle;
    },
    /** Whether the cue is visible, so that a player can shoot. */
    get mayShoot() {
      return screen.layers.find((layer) => layer.name === 'Foreground')?.things.some(({ visible }) => visible) ?? false;
    },
    shoot(degrees: number, level: number) {
      const ball = seen('cue_ball')[0]!;
      // Aiming begins far from the line, because a finger that begins on the line only corrects it.
      const at = (angle: number) => ({ x: ball.x + 150 * cosine(angle), y: ball.y + 150 * sine(angle) });
      drag(at(degrees + 90), at(degrees + 90));
      drag(at(degrees), at(degrees));
      drag({ x: GAUGE.x, y: GAUGE.from }, { x: GAUGE.x, y: GAUGE.none - GAUGE.step * level });
    },
  };
}

type PlayedGame = ReturnType<typeof openGame>;

/** Shoots at the easiest ball that is in sight, with an error of up to `miss` degrees. */
function playShot(game: PlayedGame, isOwn: (frame: number) => boolean, miss: number, random: Random): void {
  const { balls, cueBall } = game;
  const from = cueBall!;
  let best = { cost: Infinity, angle: random() * 360, level: 6 };
  for (const ball of balls.filter(({ frame }) => isOwn(frame)))
    for (const { mark } of POCKETS) {
      const out = angleTo(ball, mark);
      const ghost = { x: ball.x - BALL * cosine(out), y: ball.y - BALL * sine(out) };
      const angle = angleTo(from, ghost);
      const cut = Math.abs(((out - angle + 540) % 360) - 180);
      if (cut > 75) continue;
      const isBlocked = (a: Point, b: Point, but: Thing[]) =>
        balls.some((other) => {
          if (but.includes(other)) return false;
          const [dx, dy] = [b.x - a.x, b.y - a.y];
          const part = Math.max(0, Math.min(1, ((other.x - a.x) * dx + (other.y - a.y) * dy) / (dx * dx + dy * dy)));
          return far(other, { x: a.x + part * dx, y: a.y + part * dy }) < BALL;
        });
      if (isBlocked(from, ghost, [ball]) || isBlocked(ball, mark, [ball])) continue;
      const way = far(from, ghost) + far(ball, mark) * 1.6;
      const cost = way * (1 + cut / 45);
      // A ball rolls as many pixels as its speed in pixels per second. It passes on a good half of this speed.
      const speed = far(from, ghost) + (far(ball, mark) + 120) / (0.6 * cosine(cut));
      if (cost < best.cost) best = { cost, angle, level: Math.min(10, Math.ceil(speed / 300)) };
    }
  if (best.cost === Infinity && balls.length > 0)
    best.angle = angleTo(from, balls[Math.floor(random() * balls.length)]!);
  game.shoot(best.angle + (random() * 2 - 1) * miss, best.level);
}

/**
 * Plays a game to its end. Returns the seconds, the number of shots and the next screen. `thinks` is in seconds per
 * shot.
 */
export function playToEnd(game: PlayedGame, { miss, thinks }: { miss: number; thinks: number }, random: Random) {
  let seconds = 0;
  let shots = 0;
  while (game.name === 'Game' && seconds < LONGEST) {
    if (game.mayShoot && game.globals.Game_Status === 'Play') {
      game.run(thinks);
      seconds += thinks;
      // The time may have run out in the meantime.
      if (!game.mayShoot) continue;
      const { globals, balls } = game;
      const isFirst = globals.Current_Player === 'Player_1';
      const isSingle = globals.Game_Type === 'Single_Player';
      const isOwn = (frame: number) =>
        isSingle ? frame !== BLACK || balls.length === 1 : isFirst ? frame < BLACK : frame > BLACK;
      playShot(game, isOwn, miss, random);
      shots++;
    }
    game.run(0.25);
    seconds += 0.25;
  }
  return { seconds, shots, next: game.name };
}
