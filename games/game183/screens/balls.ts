import { Flash, Pin } from '../../../kits/event-sheet/behaviours/simple.ts';
import { distance, type Point } from '../../../kits/event-sheet/geometry/angles.ts';
import type { Body } from '../../../kits/event-sheet/physics/body.ts';
import { Physics } from '../../../kits/event-sheet/physics/world.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { BALL, CUSHIONS, isFree, POCKETS, pocketOf, RACK, SPOT } from '../rules/table.ts';

const BODY = { density: 1, friction: 0.01, elasticity: 0.2, linearDamping: 1, angularDamping: 1 };
/**
 * Cushions return nearly half of a ball's speed. Softer ones would stop shots too early. With harder ones, beginners
 * would run out of time.
 */
const CUSHION = { immovable: true, density: 1, friction: 0.5, elasticity: 0.45 };
/**
 * Shares of its speed that the white ball keeps after its first hit: towards the ball that it hits, and sideways. With
 * more speed it would follow that ball into the pocket.
 */
const KEEPS = { towards: 0.08, across: 0.75 };
/**
 * The opening shot. Balls are usually soft, and a rack of soft balls would hardly move. So they are as hard as real
 * ones for this shot. `after` steps later they are also pushed away from the rack's middle, by a `share` of the shot's
 * speed. Balls nearer to the middle than `far` pixels are pushed less.
 */
const BREAK = { elasticity: 0.9, after: 3, share: 0.2, far: 60 };
/** Pixels per second below which the cloth slows a ball more, and below which a ball stops. */
const SLOW = 60;
const STILL = 6;
const CLOTH = 0.95;
const SHADOW = { size: 72, x: 7, y: 8 };
const BLINK = 1;

interface Rolling {
  thing: Thing;
  body: Body;
  shadow: Thing;
}

/** Callbacks for the events of a step. */
interface Events {
  /** A ball has dropped. `isCueBall` is needed because the white ball has the same frame as ball 1. */
  dropped(ball: Thing, isCueBall: boolean): void;
  /** Two balls have met, or a ball has hit a cushion, at this speed in pixels per second. */
  met(isCushion: boolean, speed: number): void;
  /** The opening shot has hit the rack. */
  broke(speed: number): void;
}

/** Multiplies the speed of a ball. */
function push(body: Body, times: number): void {
  const { x, y } = body.velocity;
  body.velocity = { x: x * times, y: y * times };
}

/**
 * Slows the white ball after its first hit. After a full hit it almost stops. After a thin cut it runs on, at a right
 * angle to the way of the struck ball.
 */
function stun({ thing, body }: Rolling, struck: Point): void {
  const [x, y] = [struck.x - thing.x, struck.y - thing.y];
  const { velocity } = body;
  const towards = Math.max(0, velocity.x * x + velocity.y * y) / (x * x + y * y);
  const keep = (speed: number, way: number) => KEEPS.across * speed + (KEEPS.towards - KEEPS.across) * towards * way;
  body.velocity = { x: keep(velocity.x, x), y: keep(velocity.y, y) };
}

/** The balls on the cloth. They roll, meet and drop. */
export class Balls {
  cueBall: Rolling | undefined;
  private readonly physics: Physics;
  private balls: Rolling[] = [];
  private readonly shadows: Layer;
  private readonly layer: Layer;
  private readonly marks: Thing[];
  /** Whether the white ball has hit no other ball since the shot. */
  private isFresh = false;
  /** Speed of the last shot, and steps until the racked balls are pushed apart. */
  private speed = 0;
  private burstsIn = 0;
  private isRacked = true;

  constructor(
    screen: GameScreen,
    background: Layer,
    private readonly events: Events,
  ) {
    this.physics = screen.does(new Physics(0));
    this.marks = POCKETS.map(({ mark }) => {
      const options = { angle: mark.angle, animation: 'Ready' };
      return background.picture('pocket_line_pool_table', mark.x, mark.y, 32, 29, options);
    });
    const walls = screen.layer('Collision', { visible: false });
    for (const corners of CUSHIONS) {
      const cushion = walls.add(new Thing('cushion', 0, 0, { width: 1, height: 1, originX: 0, originY: 0 }));
      this.physics.add(cushion, { ...CUSHION, shape: { corners } });
    }
    this.shadows = screen.layer('Shadows');
    this.layer = screen.layer('Midground');
    this.balls = RACK.map((at, frame) => this.put('balls', at, frame));
    this.layCueBall();
    screen.rule(() => this.settle());
  }

  /** Object balls on the table. */
  get others(): readonly Thing[] {
    return this.balls.map(({ thing }) => thing);
  }

  get areStill(): boolean {
    return this.rolling.every(({ body }) => body.speed === 0);
  }

  /** Puts the white ball on its spot, or as near to it as other balls allow. */
  layCueBall(): void {
    const others = this.others;
    let at: Point = SPOT;
    for (let i = 1; !isFree(at, others); i++) {
      const turn = i * 2.4;
      at = { x: SPOT.x + 7 * Math.sqrt(i) * Math.cos(turn), y: SPOT.y + 7 * Math.sqrt(i) * Math.sin(turn) };
    }
    this.cueBall = this.put('cue_ball', at);
  }

  shoot(speed: number, degrees: number): void {
    this.isFresh = true;
    this.speed = speed;
    if (!this.isRacked) for (const { body } of this.balls) body.elasticity = BODY.elasticity;
    this.cueBall?.body.setVelocity(speed, degrees);
  }

  private get rolling(): readonly Rolling[] {
    return this.cueBall ? [this.cueBall, ...this.balls] : this.balls;
  }

  private put(name: string, { x, y }: Point, frame = 0): Rolling {
    const thing = this.layer.picture(name, x, y, BALL, BALL, { frame });
    const { size } = SHADOW;
    const shadow = this.shadows.picture('shadow', x + SHADOW.x, y + SHADOW.y, size, size);
    shadow.does(new Pin(shadow, thing, false));
    // `turns` is false because the light is painted on the balls, and would turn with them.
    const elasticity = name === 'balls' ? BREAK.elasticity : BODY.elasticity;
    const body = this.physics.add(thing, { ...BODY, elasticity, shape: { radius: 0.5 }, fast: true, turns: false });
    return { thing, body, shadow };
  }

  private settle(): void {
    this.meet();
    const dropped: { ball: Rolling; pocket: number }[] = [];
    for (const ball of this.rolling) {
      const { thing, body } = ball;
      const pocket = pocketOf(thing.before, thing);
      if (pocket >= 0) dropped.push({ ball, pocket });
      else this.roll(body);
    }
    // If several balls drop in the same step, the black one counts after the others, and the white one last.
    const order = ({ thing }: Rolling) => (thing.name === 'cue_ball' ? 2 : thing.frame === 7 ? 1 : 0);
    dropped.sort((a, b) => order(a.ball) - order(b.ball));
    for (const { ball, pocket } of dropped) this.drop(ball, pocket);
  }

  /** Handles the first hit of the white ball after a shot. It opens the rack, or slows the white ball. */
  private meet(): void {
    if (this.burstsIn > 0 && --this.burstsIn === 0) this.burst();
    const { cueBall } = this;
    const struck = this.isFresh && [...(cueBall?.body.met ?? [])].find(({ name }) => name === 'balls');
    if (!cueBall || !struck) return;
    this.isFresh = false;
    if (this.isRacked) {
      this.burstsIn = BREAK.after;
      this.events.broke(this.speed);
    } else stun(cueBall, struck);
    this.isRacked = false;
  }

  private burst(): void {
    const { balls, speed } = this;
    const middle = (of: 'x' | 'y') => balls.reduce((sum, { thing }) => sum + thing[of], 0) / balls.length;
    const [x, y] = [middle('x'), middle('y')];
    for (const { thing, body } of balls) {
      const { velocity } = body;
      const push = (BREAK.share * speed) / Math.max(BREAK.far, distance(thing, { x, y }));
      body.velocity = { x: velocity.x + push * (thing.x - x), y: velocity.y + push * (thing.y - y) };
    }
  }

  private roll(body: Body): void {
    const { speed, thing, met } = body;
    for (const other of met) {
      const isCushion = other.name === 'cushion';
      // Report each pair of balls only once.
      if (isCushion || thing.name === 'cue_ball' || (other.name === 'balls' && other.frame > thing.frame))
        this.events.met(isCushion, speed);
    }
    if (speed === 0 || speed > SLOW) return;
    push(body, speed < STILL ? 0 : CLOTH);
  }

  private drop(ball: Rolling, pocket: number): void {
    const { thing, body, shadow } = ball;
    const isCueBall = ball === this.cueBall;
    if (isCueBall) this.cueBall = undefined;
    else this.balls = this.balls.filter((other) => other !== ball);
    this.physics.remove(body);
    shadow.remove();
    const { x, y } = POCKETS[pocket]!.at;
    thing.place(x, y);
    this.light(pocket, isCueBall ? 'Cue_Ball' : 'Balls');
    this.events.dropped(thing, isCueBall);
  }

  private light(pocket: number, animation: string): void {
    const mark = this.marks[pocket]!;
    mark.animation = animation;
    const flash = mark.does(new Flash(mark));
    flash.start(BLINK, () => {
      mark.animation = 'Ready';
      mark.behaviours.splice(mark.behaviours.indexOf(flash), 1);
    });
  }
}
