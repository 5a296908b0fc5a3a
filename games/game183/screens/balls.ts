import { Flash, Pin } from '../../../kits/event-sheet/behaviours/simple.ts';
import type { Point } from '../../../kits/event-sheet/geometry/angles.ts';
import type { Body } from '../../../kits/event-sheet/physics/body.ts';
import { Physics } from '../../../kits/event-sheet/physics/world.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { BALL, CUSHIONS, isFree, POCKETS, pocketOf, RACK, SPOT } from '../rules/table.ts';

const BODY = { density: 1, friction: 0.01, elasticity: 0.2, linearDamping: 1, angularDamping: 1 };
const CUSHION = { immovable: true, density: 1, friction: 0.5, elasticity: 0.2 };
/** What the white ball keeps of its speed when it meets the first other one: it would run after it into the pocket. */
const STUN = 0.45;
/** The balls are soft, and a whole rack swallows a shot: the opening one drives it apart by so many times. */
const BURST = 2;
/** Steps in which a push goes through the balls that lie together. */
const HANDED_ON = 4;
/** Below this, in pixels a second, the cloth soon stops a ball, and below that it lies still. */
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

/** What a step has brought about. */
interface Events {
  /** A ball has dropped; the white one has no picture of its own among the others. */
  dropped(ball: Thing, isCueBall: boolean): void;
  /** Two have met, or one has met a cushion, at so many pixels a second. */
  met(isCushion: boolean, speed: number): void;
}

/** Makes a ball so many times as fast. */
function push(body: Body, times: number): void {
  const { x, y } = body.velocity;
  body.velocity = { x: x * times, y: y * times };
}

/** The balls on the cloth: they roll, meet, and drop. */
export class Balls {
  cueBall: Rolling | undefined;
  private readonly physics: Physics;
  private balls: Rolling[] = [];
  private readonly shadows: Layer;
  private readonly layer: Layer;
  private readonly marks: Thing[];
  /** The white ball has met no other one since the shot; then the steps until its push has been handed on. */
  private isFresh = false;
  private handedOnIn = 0;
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

  /** Object balls that are on the table. */
  get others(): readonly Thing[] {
    return this.balls.map(({ thing }) => thing);
  }

  get areStill(): boolean {
    return this.rolling.every(({ body }) => body.speed === 0);
  }

  /** On its spot, or as near to it as other balls let it. */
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
    // Their light is painted on: they glide without turning.
    const body = this.physics.add(thing, { ...BODY, shape: { radius: 0.5 }, fast: true, turns: false });
    return { thing, body, shadow };
  }

  private settle(): void {
    this.handOn();
    const dropped: { ball: Rolling; pocket: number }[] = [];
    for (const ball of this.rolling) {
      const { thing, body } = ball;
      const pocket = pocketOf(thing.before, thing);
      if (pocket >= 0) dropped.push({ ball, pocket });
      else this.roll(body);
    }
    // The black one counts after all others of the same moment, and the white one last.
    const order = ({ thing }: Rolling) => (thing.name === 'cue_ball' ? 2 : thing.frame === 7 ? 1 : 0);
    dropped.sort((a, b) => order(a.ball) - order(b.ball));
    for (const { ball, pocket } of dropped) this.drop(ball, pocket);
  }

  private handOn(): void {
    if (this.handedOnIn > 0 && --this.handedOnIn === 0) {
      if (this.cueBall) push(this.cueBall.body, STUN);
      if (this.isRacked) for (const { body } of this.balls) push(body, BURST);
      this.isRacked = false;
    }
    if (!this.isFresh || ![...(this.cueBall?.body.met ?? [])].some(({ name }) => name === 'balls')) return;
    this.isFresh = false;
    this.handedOnIn = HANDED_ON;
  }

  private roll(body: Body): void {
    const { speed, thing, met } = body;
    for (const other of met) {
      const isCushion = other.name === 'cushion';
      // Each pair is told once.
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
