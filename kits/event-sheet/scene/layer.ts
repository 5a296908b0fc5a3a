import { Thing, type ThingOptions } from './thing.ts';

export interface LayerOptions {
  opacity?: number;
  visible?: boolean;
  /** How far it goes along when the view scrolls: 1 whole, 0 stays where it is. */
  parallax?: number;
  /** A colour that fills it, below its objects. */
  fill?: number;
}

/** Objects drawn together, the last one on top. */
export class Layer {
  readonly things: Thing[] = [];
  /** Percent. */
  opacity: number;
  visible: boolean;
  parallax: number;
  /** Its objects are drawn so many times larger, as a whole about the middle of the screen; what answers fingers stays. */
  zoom = 1;
  readonly fill: number | undefined;

  constructor(
    readonly name: string,
    options: LayerOptions = {},
  ) {
    this.opacity = options.opacity ?? 100;
    this.visible = options.visible ?? true;
    this.parallax = options.parallax ?? 1;
    this.fill = options.fill;
  }

  add<T extends Thing>(thing: T): T {
    this.things.push(thing);
    return thing;
  }

  /** Adds an object that shows its own picture. */
  picture(name: string, x: number, y: number, width: number, height: number, options: ThingOptions = {}): Thing {
    return this.add(new Thing(name, x, y, { width, height, ...options }));
  }

  toTop(thing: Thing): void {
    this.move(thing, this.things.length - 1);
  }

  toBottom(thing: Thing): void {
    this.move(thing, 0);
  }

  private move(thing: Thing, place: number): void {
    const now = this.things.indexOf(thing);
    if (now < 0) return;
    this.things.splice(now, 1);
    this.things.splice(place, 0, thing);
  }
}
