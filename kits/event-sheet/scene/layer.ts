import { Thing, type ThingOptions } from './thing.ts';
import { Timed } from './timed.ts';

export interface LayerOptions {
  opacity?: number;
  visible?: boolean;
  /** How much of the view's scrolling the layer follows: 1 is all of it, 0 keeps the layer in place. */
  parallax?: number;
  /** A colour that fills the layer behind its objects. */
  fill?: number;
  /** While the layer is visible, objects below it don't react to touches. */
  covers?: boolean;
  timeScale?: number;
}

/** Objects that are drawn together, the last one on top. A layer has its own time, with its own waits and tweens. */
export class Layer extends Timed {
  readonly things: Thing[] = [];
  /** In percent. */
  opacity: number;
  visible: boolean;
  parallax: number;
  /** How far the layer has slid, with all its objects. */
  x = 0;
  y = 0;
  /** `x` and `y` one step ago, for drawing between two steps. */
  readonly before = { x: 0, y: 0 };
  /** Enlarges all objects together, about the middle of the screen. */
  zoom = 1;
  /** False while the layer is closing: its objects don't react to touches any more. */
  answers = true;
  readonly fill: number | undefined;
  covers: boolean;
  /** Speed of the layer's time (default: the screen's). With 1, a panel slides in while the game is paused. */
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

  /** Adds an object on top. An object of another layer moves to this one. */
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

  /** Draws objects with a larger value in front of those with a smaller one. Equal ones keep their order. */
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

  /** `place` is the new index, counted before the object is taken out of the list. */
  private move(thing: Thing, place: number): void {
    const now = this.things.indexOf(thing);
    if (now < 0 || place < 0) return;
    this.things.splice(now, 1);
    this.things.splice(place > now ? place - 1 : place, 0, thing);
  }
}
