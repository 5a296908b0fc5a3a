import { comesDown, isFromBefore, presses, type Touch } from '../../../platform/pointers.ts';
import { distance, type Point } from '../geometry/angles.ts';
import { contains } from '../geometry/overlap.ts';
import type { GameScreen } from './screen.ts';
import type { Thing } from './thing.ts';

/** A touch from press to release. */
export interface Finger extends Touch {
  /** Where the touch began. */
  from: Point;
}

type Answer = (finger: Finger) => void;
type Answers = { on: Thing | undefined; answer: Answer; listens?: () => boolean }[];

// A touch that ends further from its start than this share of the screen's shorter side is a drag, not a tap.
const TAP = 1 / 12;

/** The fingers and the mouse on a screen, and the functions that react to them. They are called between two steps. */
export class Touches {
  /** All touches that are down, the oldest first. They stay down when the screen changes. */
  down: Finger[] = [];
  /** Where the mouse is. Undefined on a device without a mouse. */
  pointer: Touch | undefined;
  /** Set it to false to ignore all touches, for example while the screen closes. */
  active = true;
  /** Reactions to touches that wait for `answerKept`. Undefined if touches are handled at once. */
  private kept: (() => void)[] | undefined;
  private readonly starts: Answers = [];
  private readonly taps: Answers = [];
  private readonly ends: Answers = [];

  constructor(private readonly screen: GameScreen) {}

  /** Calls `answer` when a touch begins on an object, or anywhere if `on` is undefined. */
  onStart(on: Thing | undefined, answer: Answer): void {
    this.starts.push({ on, answer });
  }

  /**
   * Calls `answer` when the player taps on an object, or anywhere if `on` is undefined. A tap ends near its start, and
   * must be allowed to press buttons (`presses()`). While `listens` returns false, taps are ignored.
   */
  onTap(on: Thing | undefined, answer: Answer, listens?: () => boolean): void {
    this.taps.push({ on, answer, listens });
  }

  /**
   * Calls `answer` when a finger is lifted on an object, or anywhere, however far it has moved. Touches that the system
   * or a pause cancels don't count. Touches from before the current screen or panel don't count, either.
   */
  onEnd(on: Thing | undefined, answer: Answer): void {
    this.ends.push({ on, answer });
  }

  /** From now on, reactions to touches wait until `answerKept` is called. */
  keep(): void {
    this.kept = [];
  }

  answerKept(): void {
    const { kept = [] } = this;
    this.kept = undefined;
    for (const answer of kept) answer();
  }

  /** Whether a point of the window lies on a visible object that no layer covers. */
  isOn(at: Point, thing: Thing): boolean {
    const { layer } = thing;
    if (!layer?.visible || !layer.answers || !thing.visible || thing.removed) return false;
    const { layers } = this.screen;
    for (let i = layers.length - 1; i >= 0 && layers[i] !== layer; i--)
      if (layers[i]!.covers && layers[i]!.visible) return false;
    return contains(thing, this.screen.onLayer(at, layer));
  }

  /** Whether a finger that came down on an object is still on it. A finger that came down elsewhere doesn't count. */
  rests(thing: Thing): boolean {
    return this.down.some((touch) => this.isOn(touch.from, thing) && this.isOn(touch, thing));
  }

  press(touch: Touch): void {
    const finger = { ...(touch.since ? touch : comesDown(touch)), from: { x: touch.x, y: touch.y } };
    this.down = [...this.down.filter(({ id }) => id !== touch.id), finger];
    this.answer(this.starts, finger, finger);
  }

  /** The mouse moves with no button down. */
  hover(mouse: Touch): void {
    this.pointer = mouse;
  }

  move(touch: Touch): void {
    if (touch.id === this.pointer?.id) this.pointer = touch;
    this.down = this.down.map((old) => (old.id === touch.id ? { ...old, ...touch } : old));
  }

  release(touch: Touch, cancelled: boolean): void {
    const finger = this.down.find(({ id }) => id === touch.id);
    this.down = this.down.filter((other) => other !== finger);
    if (cancelled || !finger || isFromBefore(finger)) return;
    const lifted = { ...finger, ...touch };
    const { width, height } = this.screen;
    const isTap = distance(finger.from, touch) <= Math.min(width, height) * TAP;
    if (isTap) this.answer(this.taps, lifted, finger.from, ({ on, answer }) => presses(finger, on ?? answer));
    this.answer(this.ends, lifted, lifted);
  }

  private answer(list: Answers, finger: Finger, at: Point, counts = (_: Answers[number]) => true): void {
    if (!this.active) return;
    if (this.kept) {
      this.kept.push(() => this.answer(list, finger, at, counts));
      return;
    }
    // Find all matching functions first, because each call may move or hide objects.
    const meant = list.filter((one) => (!one.on || this.isOn(at, one.on)) && one.listens?.() !== false && counts(one));
    for (const { answer } of meant) answer(finger);
  }
}
