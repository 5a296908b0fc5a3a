import { firstTouch } from '../../../kits/event-sheet/flow/first-touch.ts';
import { overlap } from '../../../kits/event-sheet/geometry/overlap.ts';
import type { Body } from '../../../kits/event-sheet/physics/body.ts';
import { Physics } from '../../../kits/event-sheet/physics/world.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { Sound } from '../../../kits/event-sheet/services/sound.ts';
import { hitLevel } from '../../../platform/sound.ts';
import { type Box, MIDDLE, OUTLINES, type Plan, SPOTS } from '../rules/pitch.ts';
import { Blink } from './blink.ts';
import { AROUND } from './stage.ts';

const DAMPING = { linearDamping: 1, angularDamping: 1 };
/** Speed in pixels per second below which a piece may be stuck. */
const STUCK = 10;
const FASTEST = 955;
/** Pictures of the ball for one whole turn. */
const FACES = 16;
const SHADE = { x: 5, y: 6 };

export interface Disc {
  /** The page reads `team` here. */
  thing: Thing & { readonly team: number };
  body: Body;
  team: number;
  blink: Blink;
}

/** The table with its pieces and the ball, seen from above. */
export class Pitch {
  readonly ball: Thing;
  readonly ballBody: Body;
  readonly discs: readonly Disc[];
  readonly goals: readonly Thing[];
  private readonly walls: readonly Thing[];
  private readonly meets = firstTouch();
  private rolled = 0;

  constructor(
    screen: GameScreen,
    private readonly plan: Plan,
    teams: readonly [blue: number, red: number],
    private readonly sound: Sound,
  ) {
    const physics = screen.does(new Physics(0));
    const ground = screen.layer('piso');
    ground.picture('court', MIDDLE.x, MIDDLE.y, AROUND.width, AROUND.height);
    const rules = screen.layer('rules', { visible: false });
    const put = (name: string, { x, y, width, height, angle }: Box, options = {}) =>
      rules.add(new Thing(name, x, y, { width, height, angle, ...options }));
    this.walls = plan.walls.map((wall) => put('s_borda', wall));
    for (const wall of this.walls) physics.add(wall, { immovable: true, density: 0, friction: 0, elasticity: 0 });
    this.goals = plan.goals.map((goal) =>
      put('trave', goal, { originX: 44 / 86, originY: 111 / 220, outline: OUTLINES.goal }),
    );

    const shadows = screen.layer('shadows');
    const pieces = screen.layer('pieces');
    const round = { friction: 0.3, shape: { radius: 0.5 }, ...DAMPING, fast: true };
    this.discs = SPOTS.map(({ x, y }, i) => {
      const isRed = i > 2;
      const shadow = shadows.picture('shadow', x, y, 150, 150);
      const team = teams[isRed ? 1 : 0];
      const picture = pieces.picture('disc', x, y, 100, 100, { frame: isRed ? 1 : 0, outline: OUTLINES.disc });
      const thing = Object.assign(picture, { team });
      const light = pieces.picture('light', x, y, 100, 100);
      // The light and the shadow move with the piece, but don't turn.
      thing.follows(() => {
        Object.assign(light, { x: thing.x, y: thing.y, visible: thing.visible });
        Object.assign(shadow, { x: thing.x, y: thing.y, visible: thing.visible });
      });
      const body = physics.add(thing, { ...round, ...plan.disc });
      return { thing, body, team, blink: thing.does(new Blink([thing, light, shadow])) };
    });
    const { size, density } = plan.ball;
    const dark = shadows.picture('shadow', 0, 0, size * 1.5, size * 1.5);
    this.ball = pieces.picture('bola', 640.495, 360.495, size, size, { outline: OUTLINES.ball, opacity: 0 });
    this.ballBody = physics.add(this.ball, { ...round, density, friction: 0.1, elasticity: 0.7 });
    const face = pieces.picture('ball', 0, 0, size, size);
    const light = pieces.picture('ballLight', 0, 0, size, size);
    const { ball } = this;
    ball.follows(() => {
      const way = Math.hypot(ball.went.x, ball.went.y);
      this.rolled += way;
      if (way > 0.05) face.angle = (Math.atan2(ball.went.y, ball.went.x) * 180) / Math.PI;
      face.frame = Math.floor((this.rolled / (Math.PI * size)) * FACES) % FACES;
      for (const one of [face, light]) Object.assign(one, { x: ball.x, y: ball.y });
      Object.assign(dark, { x: ball.x + SHADE.x, y: ball.y + SHADE.y });
    });
    // The ball rolls under the nets.
    const nets = screen.layer('nets');
    for (const [i, { x, y }] of plan.goals.entries()) nets.picture(i ? 'goalRight' : 'goalLeft', x, y, 86, 220);
    ground.picture('pisosombra', MIDDLE.x, MIDDLE.y, 1024, 600);
  }

  /** Pushes pieces out of the goals and the ball off the walls, and plays the sounds of hits. Call it in each step. */
  care(): void {
    const { ball, ballBody, discs, goals, walls, plan, meets } = this;
    for (const { thing, body } of discs) {
      const goal = goals.find((one) => overlap(one, thing));
      if (goal && body.speed <= STUCK) body.applyImpulse(plan.pushOut, goal.angle);
      for (const other of body.met) this.hear(other.name === 's_borda' ? 'board' : 'piece', body.speed);
    }
    if (!ballBody.enabled) return;
    for (const wall of walls) {
      if (meets(ball, wall)) {
        ballBody.applyImpulse(2 * plan.offWall, wall.angle);
        this.hear('ball', ballBody.speed);
      } else if (overlap(ball, wall) && ballBody.speed <= STUCK) ballBody.applyImpulse(0.01, wall.angle);
    }
  }

  /** Puts discs on their places for a kick-off. */
  reset(from = 0, to: number = SPOTS.length): void {
    for (let i = from; i < to; i++) {
      const { thing, body } = this.discs[i]!;
      thing.place(SPOTS[i]!.x, SPOTS[i]!.y);
      thing.angle = 0;
      body.setVelocity(0);
      body.setSpin(0);
    }
  }

  /** Stops the ball and takes it out of play, until `layBall()` puts it in the middle. */
  takeBall(): void {
    this.ballBody.setVelocity(0);
    this.ballBody.enabled = false;
  }

  layBall(): void {
    this.ball.place(MIDDLE.x, MIDDLE.y);
    this.ballBody.enabled = true;
    this.ballBody.setVelocity(0);
    this.ballBody.setSpin(0);
  }

  flash(team: number, seconds: number): void {
    for (const disc of this.discs) if (disc.team === team) disc.blink.left = seconds;
  }

  private hear(name: string, speed: number): void {
    const volume = hitLevel(speed, FASTEST);
    if (volume > -30) this.sound.play(name, { volume });
  }
}
