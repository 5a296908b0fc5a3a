import type { Point } from '../geometry/angles.ts';
import type { Outline, Placed } from '../geometry/outline.ts';

/** A small part of how an object moves or looks by itself. */
export interface Behaviour {
  /** Before the rules of a step, in the object's own time. */
  step?(seconds: number): void;
  /** After them: for what follows something that the rules have moved. */
  follow?(): void;
}

export interface ThingOptions extends Partial<Omit<Placed, 'x' | 'y'>> {
  opacity?: number;
  visible?: boolean;
  animation?: string;
  frame?: number;
  additive?: boolean;
  /** 0xRRGGBB, multiplied with the picture's colours. */
  tint?: number;
  /** Its name in the sheet where that isn't the object's own; empty for a plain area. */
  picture?: string;
}

/**
 * One object of a screen: plain values that rules read and set. Whoever draws the screen looks at them, so a screen
 * also runs where nothing is drawn.
 */
export class Thing implements Placed {
  width: number;
  height: number;
  /** Degrees, clockwise. */
  angle: number;
  /** Percent. */
  opacity: number;
  visible: boolean;
  originX: number;
  originY: number;
  outline?: Outline;
  /** The object's name in the sheet of pictures. */
  picture: string;
  animation: string;
  /** Of the animation, from 0; a fraction counts as the frame before it. */
  frame: number;
  mirrored = false;
  flipped = false;
  tint: number;
  /** Drawn so many times larger; its outline stays. */
  zoom = 1;
  /** Drawn so many times higher, and narrower for it, whichever way it is turned: 0.8 is a ball that lands. */
  stretch = 1;
  /** Drawn as light: it only brightens what is below. */
  additive: boolean;
  /** How fast its behaviours run, whatever the screen's time does; 0 holds them. Without it they go with the screen. */
  timeScale: number | undefined;
  removed = false;
  readonly behaviours: Behaviour[] = [];
  /** Where it stood a step ago, for drawing between two steps. */
  readonly before = { x: 0, y: 0, angle: 0 };
  /** How far it went in the last whole step. */
  readonly went: Point = { x: 0, y: 0 };

  constructor(
    readonly name: string,
    public x: number,
    public y: number,
    options: ThingOptions = {},
  ) {
    this.width = options.width ?? 0;
    this.height = options.height ?? 0;
    this.angle = options.angle ?? 0;
    this.opacity = options.opacity ?? 100;
    this.visible = options.visible ?? true;
    this.originX = options.originX ?? 0.5;
    this.originY = options.originY ?? 0.5;
    this.outline = options.outline;
    this.picture = options.picture ?? name;
    this.animation = options.animation ?? '';
    this.frame = options.frame ?? 0;
    this.tint = options.tint ?? 0xffffff;
    this.additive = options.additive ?? false;
    this.settle();
  }

  /** Puts it somewhere else at once: it is not seen on the way. */
  place(x: number, y: number): void {
    this.x = x;
    this.y = y;
    this.settle();
  }

  does<T extends Behaviour>(behaviour: T): T {
    this.behaviours.push(behaviour);
    return behaviour;
  }

  remove(): void {
    this.removed = true;
  }

  /** A new step begins. */
  remember(): void {
    const { before, went } = this;
    went.x = this.x - before.x;
    went.y = this.y - before.y;
    before.x = this.x;
    before.y = this.y;
    before.angle = this.angle;
  }

  private settle(): void {
    const { before, went } = this;
    before.x = this.x;
    before.y = this.y;
    before.angle = this.angle;
    went.x = 0;
    went.y = 0;
  }
}

/** A picture that repeats over the object's rectangle, from its top left corner. */
export class Tiled extends Thing {}
