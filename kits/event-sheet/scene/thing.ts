import type { Point } from '../geometry/angles.ts';
import { type Outline, type Placed, pointOf } from '../geometry/outline.ts';
import type { Frame, Frames } from './frames.ts';
import type { Layer } from './layer.ts';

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
  /** For pictures that differ in size, origin or outline: the object changes with its frame. */
  frames?: Frames;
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
  /** Left to right, with its outline and points. */
  mirrored = false;
  flipped = false;
  tint: number;
  /** Drawn this many times larger; its outline stays. */
  zoom = 1;
  /** Drawn this many times higher, and narrower for it, whichever way it is turned: 0.8 is a ball that lands. */
  stretch = 1;
  /** Drawn as light: it only brightens what is below. */
  additive: boolean;
  /** How fast its behaviours run, whatever the screen's time does; 0 holds them. Without it they go with the screen. */
  timeScale: number | undefined;
  removed = false;
  /** Where it is drawn, and answers fingers. */
  layer: Layer | undefined;
  readonly behaviours: Behaviour[] = [];
  /** Where it stood a step ago, for drawing between two steps. */
  readonly before = { x: 0, y: 0, angle: 0 };
  /** How far it went in the last whole step. */
  readonly went: Point = { x: 0, y: 0 };
  private readonly frames: Frames | undefined;
  private playing: string;
  private shown: number;
  /** Its size at scale 1: that of its frame, or the one that it was made with. */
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

  /** Puts it somewhere else at once: it is not seen on the way. */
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

  /** Of the animation, from 0; a fraction counts as the frame before it. */
  get frame(): number {
    return this.shown;
  }

  set frame(frame: number) {
    this.shown = frame;
    this.wear();
  }

  /** Makes it this many times its own size, outline and all. */
  scaleTo(times: number): void {
    this.width = this.own.width * times;
    this.height = this.own.height * times;
  }

  /** Where a named point of its frame stands now; its own place where the frame has none of that name. */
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

  /** Sets what depends on other things anew after the rules of each step. */
  follows(act: () => void): void {
    this.does({ follow: act });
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

  private get ownFrame(): Frame | undefined {
    const { frames, playing, shown } = this;
    if (!frames) return undefined;
    const list = frames[playing] ?? Object.values(frames)[0] ?? [];
    return list[Math.min(list.length - 1, Math.floor(shown))];
  }

  /** Takes over what the frame has of its own, at the scale that the object has now. */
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

/** A picture that repeats over the object's rectangle, from its top left corner. */
export class Tiled extends Thing {}
