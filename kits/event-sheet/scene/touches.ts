import { comesDown, isFromBefore, presses, type Touch } from '../../../platform/pointers.ts';
import { distance, type Point } from '../geometry/angles.ts';
import { contains } from '../geometry/overlap.ts';
import type { GameScreen } from './screen.ts';
import type { Thing } from './thing.ts';

/** A touch that lasts. */
export interface Finger extends Touch {
  /** Where it began. */
  from: Point;
}

type Answer = (finger: Finger) => void;
type Answers = { on: Thing | undefined; answer: Answer; listens?: () => boolean }[];

// Further away than this share of the screen's shorter side from where it began, a touch is a drag and no tap.
const TAP = 1 / 12;

/** The fingers on a screen, the mouse being one, and what answers them: at once, between two steps. */
export class Touches {
  /** All that are down, the oldest first. A finger may rest while one screen follows another. */
  down: Finger[] = [];
  /** Where the mouse is. On a device without one it stays unknown. */
  pointer: Touch | undefined;
  /** Off while something covers the screen: nothing below it answers. */
  active = true;
  /** What touches ask for while the screen keeps them. */
  private kept: (() => void)[] | undefined;
  private readonly starts: Answers = [];
  private readonly taps: Answers = [];
  private readonly ends: Answers = [];

  constructor(private readonly screen: GameScreen) {}

  /** Answers a touch that begins on an object, or anywhere. */
  onStart(on: Thing | undefined, answer: Answer): void {
    this.starts.push({ on, answer });
  }

  /** Answers a touch that presses buttons, and ends near where it began; `listens` tells when, by default always. */
  onTap(on: Thing | undefined, answer: Answer, listens?: () => boolean): void {
    this.taps.push({ on, answer, listens });
  }

  /**
   * Answers a touch that is lifted on an object, or anywhere, however far it went. One that the system or a pause takes
   * away, or that came down before what shows now, is only gone from `down`.
   */
  onEnd(on: Thing | undefined, answer: Answer): void {
    this.ends.push({ on, answer });
  }

  /** From now on touches are answered later, in their order: by `answerKept`. */
  keep(): void {
    this.kept = [];
  }

  answerKept(): void {
    const { kept = [] } = this;
    this.kept = undefined;
    for (const answer of kept) answer();
  }

  /** Whether a point of the window lies on an object that shows, with nothing over it that covers it. */
  isOn(at: Point, thing: Thing): boolean {
    const { layer } = thing;
    if (!layer?.visible || !layer.answers || !thing.visible || thing.removed) return false;
    const { layers } = this.screen;
    for (let i = layers.length - 1; i >= 0 && layers[i] !== layer; i--)
      if (layers[i]!.covers && layers[i]!.visible) return false;
    return contains(thing, this.screen.onLayer(at, layer));
  }

  /** Whether a finger that came down on an object rests there. One that strays over it doesn't count. */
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
    // Looked up first: an answer may move or hide what the next one asks for.
    const meant = list.filter((one) => (!one.on || this.isOn(at, one.on)) && one.listens?.() !== false && counts(one));
    for (const { answer } of meant) answer(finger);
  }
}
