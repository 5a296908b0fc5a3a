import type { Point } from '../geometry/angles.ts';
import { type Outline, type Placed, pointOf } from '../geometry/outline.ts';
import type { Frame, Frames } from './frames.ts';
import type { Layer } from './layer.ts';

/** Something that an object does by itself, such as moving or blinking. */
export interface Behaviour {
  /** Runs before the rules of a step, in the object's own time. */
  step?(seconds: number): void;
  /** Runs after the rules, so that an object can follow another one that the rules have moved. */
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
  /** Name of the pictures in the sheet (default: the name of the object). An empty name makes a plain area. */
  picture?: string;
  /** For pictures that differ in size, origin or outline: the object takes them from its current frame. */
  frames?: Frames;
}

/**
 * One object of a screen, as plain values that rules read and set. The code that draws it only reads them, so tests can
 * run a screen without drawing it.
 */
export class Thing implements Placed {
  width: number;
  height: number;
  /** In degrees, clockwise. */
  angle: number;
  /** In percent. */
  opacity: number;
  visible: boolean;
  originX: number;
  originY: number;
  outline?: Outline;
  /** Name of the object's pictures in the sheet. */
  picture: string;
  /** Mirrored from left to right; `flipped` is upside down. Both include the outline and points. */
  mirrored = false;
  flipped = false;
  tint: number;
  /** Drawn this many times larger. The outline keeps its size. */
  zoom = 1;
  /**
   * Drawn this many times taller, and narrower to match. The direction is always upwards on the screen, even if the
   * object is turned. With 0.8, a ball looks flattened by its landing.
   */
  stretch = 1;
  /** Drawn as light, which only brightens the objects below. */
  additive: boolean;
  /** Speed of the object's behaviours. 0 pauses them. By default they run at the speed of the layer or screen. */
  timeScale: number | undefined;
  removed = false;
  /** The layer on which the object is drawn and reacts to touches. */
  layer: Layer | undefined;
  readonly behaviours: Behaviour[] = [];
  /** Its position and angle one step ago, for drawing between two steps. */
  readonly before = { x: 0, y: 0, angle: 0 };
  /** How far the object moved in the last whole step. */
  readonly went: Point = { x: 0, y: 0 };
  private readonly frames: Frames | undefined;
  private playing: string;
  private shown: number;
  /** The current frame, or the original size of an object without frames. */
  private own: Frame;

  constructor(
    readonly name: string,
    public x: number,
    public y: number,
    options: ThingOptions = {},
  ) {
    this.frames = options.frames;
    this.playing = options.animation ?? '';
    this.shown = options.frame ?? 0;
    const { width = 0, height = 0 } = options;
    this.own = this.ownFrame ?? { width, height };
    this.width = options.width ?? this.own.width;
    this.height = options.height ?? this.own.height;
    this.angle = options.angle ?? 0;
    this.opacity = options.opacity ?? 100;
    this.visible = options.visible ?? true;
    this.originX = options.originX ?? this.own.originX ?? 0.5;
    this.originY = options.originY ?? this.own.originY ?? 0.5;
    this.outline = options.outline ?? this.own.outline;
    this.picture = options.picture ?? name;
    this.tint = options.tint ?? 0xffffff;
    this.additive = options.additive ?? false;
    this.settle();
  }

  /** Moves the object to another position at once, so that it is never drawn on the way there. */
  place(x: number, y: number): void {
    this.x = x;
    this.y = y;
    this.settle();
  }

  get animation(): string {
    return this.playing;
  }

  set animation(name: string) {
    this.playing = name;
    this.wear();
  }

  /** Number of the frame in its animation, from 0. Fractions are rounded down. */
  get frame(): number {
    return this.shown;
  }

  set frame(frame: number) {
    this.shown = frame;
    this.wear();
  }

  /** Makes the object, including its outline, this many times the size of its frame. */
  scaleTo(times: number): void {
    this.width = this.own.width * times;
    this.height = this.own.height * times;
  }

  /** Returns the current position of a named point of the frame, or of the object if the frame has no such point. */
  point(name: string): Point {
    const { own, originX, originY } = this;
    const at = own.points?.[name];
    if (!at) return { x: this.x, y: this.y };
    return pointOf(this, at[0] / own.width - originX, at[1] / own.height - originY);
  }

  does<T extends Behaviour>(behaviour: T): T {
    this.behaviours.push(behaviour);
    return behaviour;
  }

  /** Calls `act` after the rules of each step, for values that depend on other objects. */
  follows(act: () => void): void {
    this.does({ follow: act });
  }

  remove(): void {
    this.removed = true;
  }

  /** Call it at the start of each step. */
  remember(): void {
    const { before, went } = this;
    went.x = this.x - before.x;
    went.y = this.y - before.y;
    before.x = this.x;
    before.y = this.y;
    before.angle = this.angle;
  }

  private get ownFrame(): Frame | undefined {
    const { frames, playing, shown } = this;
    if (!frames) return undefined;
    const list = frames[playing] ?? Object.values(frames)[0] ?? [];
    return list[Math.min(list.length - 1, Math.floor(shown))];
  }

  /** Takes size, origin and outline from the current frame. The object keeps its scale. */
  private wear(): void {
    const { own, ownFrame: frame } = this;
    if (!frame || frame === own) return;
    this.own = frame;
    this.width *= frame.width / own.width;
    this.height *= frame.height / own.height;
    this.originX = frame.originX ?? this.originX;
    this.originY = frame.originY ?? this.originY;
    this.outline = frame.outline ?? this.outline;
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

/** An object that fills its rectangle with copies of its picture, beginning at the top left corner. */
export class Tiled extends Thing {}
