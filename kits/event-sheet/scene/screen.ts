import { Once } from '../flow/once.ts';
import type { Point } from '../geometry/angles.ts';
import { Keyboard } from './keyboard.ts';
import { Layer, type LayerOptions } from './layer.ts';
import type { Behaviour, Thing } from './thing.ts';
import { Timed } from './timed.ts';
import { Touches } from './touches.ts';

type Rule = (seconds: number) => void;

/** Rules that can be switched off together. */
export interface Group {
  active: boolean;
}

/**
 * One screen of a game: its layers of objects, its rules and its waiting actions. All of them end with the screen. To
 * start a screen again, the game creates a new one. This class draws nothing: `ScreenView` does.
 */
export class GameScreen extends Timed {
  readonly layers: Layer[] = [];
  readonly once = new Once();
  readonly touches: Touches;
  readonly keys = new Keyboard();
  /** Speed of the screen's time. 0 pauses the screen. */
  timeScale = 1;
  /** The point that is in the middle of the window. */
  readonly view: Point;
  readonly viewBefore: Point;
  /** The area that the window shows while the view hasn't scrolled. */
  seen: { x: number; y: number; w: number; h: number };
  /** The picture that fills the rest of a window of another shape, enlarged and darkened. */
  backdrop = '';
  /** Called when the player presses the device's back button. */
  back: () => void = () => undefined;
  private readonly systems: Behaviour[] = [];
  private readonly rules: { rule: Rule; group?: Group }[] = [];
  private readonly behaving: Thing[] = [];
  private readonly waiting = new Map<string, (() => void)[]>();

  constructor(
    readonly name: string,
    readonly width: number,
    readonly height: number,
  ) {
    super();
    this.view = { x: width / 2, y: height / 2 };
    this.viewBefore = { ...this.view };
    this.seen = { x: 0, y: 0, w: width, h: height };
    this.touches = new Touches(this);
  }

  layer(name: string, options?: LayerOptions): Layer {
    const layer = new Layer(name, options);
    this.layers.push(layer);
    return layer;
  }

  /** Adds a system that moves objects, like `Physics`. It runs after the objects' behaviours and before the rules. */
  does<T extends Behaviour>(system: T): T {
    this.systems.push(system);
    return system;
  }

  /** Rules run on every step, in the order in which they were given. */
  rule(rule: Rule, group?: Group): void {
    this.rules.push({ rule, group });
  }

  /** Calls `action` at the next signal of this name. */
  waitFor(signal: string, action: () => void): void {
    this.waiting.set(signal, [...(this.waiting.get(signal) ?? []), action]);
  }

  signal(name: string): void {
    const actions = this.waiting.get(name) ?? [];
    this.waiting.delete(name);
    for (const action of actions) action();
  }

  /** Runs one step: first waiting actions, then behaviours, then the rules from top to bottom. */
  step(length: number): void {
    const seconds = length * this.timeScale;
    this.once.next();
    this.viewBefore.x = this.view.x;
    this.viewBefore.y = this.view.y;
    // Loops over all objects use an index, because iterators would create much garbage on every step.
    const { layers } = this;
    for (let n = 0; n < layers.length; n++) {
      const { things, before, x, y } = layers[n]!;
      before.x = x;
      before.y = y;
      for (let i = 0; i < things.length; i++) things[i]!.remember();
    }
    this.time.advance(seconds);
    for (let n = 0; n < layers.length; n++) layers[n]!.time.advance(length * (layers[n]!.timeScale ?? this.timeScale));
    const behaving = this.list();
    for (let n = 0; n < behaving.length; n++) {
      const { behaviours, timeScale, layer } = behaving[n]!;
      const own = length * (timeScale ?? layer!.timeScale ?? this.timeScale);
      for (let i = 0; i < behaviours.length; i++) behaviours[i]!.step?.(own);
    }
    for (const system of this.systems) system.step?.(seconds);
    for (const { rule, group } of this.rules) if (group?.active !== false) rule(seconds);
    this.follow();
    for (let n = 0; n < layers.length; n++) {
      const { things } = layers[n]!;
      for (let i = things.length - 1; i >= 0; i--) if (things[i]!.removed) things.splice(i, 1);
    }
  }

  /** Updates all objects that follow other objects or the window. */
  follow(): void {
    for (const system of this.systems) system.follow?.();
    const behaving = this.list();
    for (let n = 0; n < behaving.length; n++) {
      const { behaviours } = behaving[n]!;
      for (let i = 0; i < behaviours.length; i++) behaviours[i]!.follow?.();
    }
  }

  /** Converts a point of the window to the coordinates of a layer. */
  onLayer(at: Point, { x, y, zoom, parallax }: Layer): Point {
    const { view, width, height } = this;
    const middle = { x: width / 2, y: height / 2 };
    return {
      x: middle.x + (at.x - x - middle.x) / zoom + (view.x - middle.x) * parallax,
      y: middle.y + (at.y - y - middle.y) / zoom + (view.y - middle.y) * parallax,
    };
  }

  /** Converts a point of a layer to the coordinates of the window. */
  inWindow(at: Point, { x, y, zoom, parallax }: Layer): Point {
    const { view, width, height } = this;
    const middle = { x: width / 2, y: height / 2 };
    return {
      x: middle.x + x + (at.x - middle.x - (view.x - middle.x) * parallax) * zoom,
      y: middle.y + y + (at.y - middle.y - (view.y - middle.y) * parallax) * zoom,
    };
  }

  /** Lists all objects with behaviours before the first one runs, because behaviours may add and remove objects. */
  private list(): readonly Thing[] {
    const { behaving, layers } = this;
    let count = 0;
    for (let n = 0; n < layers.length; n++) {
      const { things } = layers[n]!;
      for (let i = 0; i < things.length; i++) {
        const thing = things[i]!;
        if (!thing.removed && thing.behaviours.length > 0) behaving[count++] = thing;
      }
    }
    behaving.length = count;
    return behaving;
  }
}
