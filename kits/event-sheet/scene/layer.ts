import { Thing, type ThingOptions } from './thing.ts';
import { Timed } from './timed.ts';

export interface LayerOptions {
  opacity?: number;
  visible?: boolean;
  /** How far it goes along when the view scrolls: 1 whole, 0 stays where it is. */
  parallax?: number;
  /** A colour that fills it, below its objects. */
  fill?: number;
  /** While it shows, no object below it answers a finger. */
  covers?: boolean;
  timeScale?: number;
}

/** Objects drawn together, the last one on top. Its own waits and tweens run in its own time. */
export class Layer extends Timed {
  readonly things: Thing[] = [];
  /** Percent. */
  opacity: number;
  visible: boolean;
  parallax: number;
  /** How far it has slid, with all its objects. */
  x = 0;
  y = 0;
  /** The same a step ago, for drawing between two steps. */
  readonly before = { x: 0, y: 0 };
  /** Its objects are shown this many times larger, as a whole about the middle of the screen. */
  zoom = 1;
  /** Off for a layer on its way out: none of its objects answers a finger any more. */
  answers = true;
  readonly fill: number | undefined;
  covers: boolean;
  /** How fast its time runs, whatever the screen's does: a panel at 1 slides in while play stands. */
  timeScale: number | undefined;

  constructor(
    readonly name: string,
    options: LayerOptions = {},
  ) {
    super();
    this.opacity = options.opacity ?? 100;
    this.visible = options.visible ?? true;
    this.parallax = options.parallax ?? 1;
    this.fill = options.fill;
    this.covers = options.covers ?? false;
    this.timeScale = options.timeScale;
  }

  /** Adds an object on top; one from another layer moves here. */
  add<T extends Thing>(thing: T): T {
    thing.layer?.leave(thing);
    thing.layer = this;
    this.things.push(thing);
    return thing;
  }

  /** Adds an object that shows its own picture. */
  picture(name: string, x: number, y: number, width: number, height: number, options: ThingOptions = {}): Thing {
    return this.add(new Thing(name, x, y, { width, height, ...options }));
  }

  toTop(thing: Thing): void {
    this.move(thing, this.things.length);
  }

  toBottom(thing: Thing): void {
    this.move(thing, 0);
  }

  /** Puts an object right above another one of this layer. */
  above(thing: Thing, other: Thing): void {
    this.move(thing, this.things.indexOf(other) + 1 || -1);
  }

  /** Puts an object right below another one of this layer. */
  below(thing: Thing, other: Thing): void {
    this.move(thing, this.things.indexOf(other));
  }

  /** Puts all objects in order: those with a larger value in front. Equal ones stay as they are. */
  sort(value: (thing: Thing) => number): void {
    const { things } = this;
    const order = things.map((thing, place) => ({ thing, place, value: value(thing) }));
    order.sort((a, b) => a.value - b.value || a.place - b.place);
    for (let i = 0; i < things.length; i++) things[i] = order[i]!.thing;
  }

  private leave(thing: Thing): void {
    const now = this.things.indexOf(thing);
    if (now >= 0) this.things.splice(now, 1);
  }

  /** `place` counts before the object leaves its own. */
  private move(thing: Thing, place: number): void {
    const now = this.things.indexOf(thing);
    if (now < 0 || place < 0) return;
    this.things.splice(now, 1);
    this.things.splice(place > now ? place - 1 : place, 0, thing);
  }
}
