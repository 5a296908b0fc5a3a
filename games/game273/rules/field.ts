import type { Body } from '../../../kits/event-sheet/physics/body.ts';
import { Physics } from '../../../kits/event-sheet/physics/world.ts';
import { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { Random } from '../../../platform/random.ts';

const GRAVITY = 50;
const FORCE = 2500;
const IMPULSE = 250;
/** Where the ball waits while the menu is shown. */
const WAITING = { x: 360, y: 1479 };
const START = { x: 418, y: 1058 };

/** Left, top, width, height, degrees about that corner. */
const BARS = [
  [-7, -19, 893, 18, 0],
  [-7, 1260, 870, 18, 0],
  [11, -13, 1281, 18, 90],
  [739, -12, 1281, 18, 90],
] as const;

const bar = (name: string, [x, y, width, height, angle]: readonly [number, number, number, number, number]) =>
  new Thing(name, x, y, { width, height, angle, originX: 0, originY: 0, visible: false });

/** The ball between its bars. */
export class Field {
  readonly ball = new Thing('ball', WAITING.x, WAITING.y, { width: 150, height: 151, outline: { radius: 0.5 } });
  readonly floor = bar('floor', [-98, 1167, 1028, 44, 0]);
  readonly physics = new Physics(GRAVITY);
  private readonly body: Body;

  constructor(private readonly random: Random) {
    this.body = this.physics.add(this.ball, { elasticity: 0.65, enabled: false });
    for (const thing of [this.floor, ...BARS.map((place) => bar('walls', place))])
      this.physics.add(thing, { immovable: true });
  }

  /** Drops the ball onto the floor. */
  start(): void {
    this.ball.place(START.x, START.y);
    this.body.enabled = true;
    this.body.setVelocity(0);
  }

  kick(): void {
    this.body.applyForce(FORCE, this.up());
    this.body.applyImpulse(IMPULSE, this.up());
  }

  /** One step; true when the ball comes down on the floor. */
  step(seconds: number): boolean {
    this.physics.step(seconds);
    return this.body.met.has(this.floor);
  }

  /** Up, as far as 30 degrees to either side. */
  private up(): number {
    return 240 + this.random() * 60;
  }
}
