import type { Display } from '../../../platform/display.ts';
import type { Touch } from '../../../platform/pointers.ts';
import type { RunningGame } from '../../../platform/running-game.ts';

interface OneFinger {
  press(touch: Touch): void;
  move(x: number, y: number): void;
  release(x: number, y: number, cancelled: boolean): void;
}

/**
 * Listens to the mouse, or to one finger at a time. The newest finger counts, so that a thumb that only rests on the
 * screen doesn't stop the player.
 */
export function followOneFinger(
  running: Pick<RunningGame, 'hearFingers'>,
  { canvas, toGame }: Pick<Display, 'canvas' | 'toGame'>,
  { press, move, release }: OneFinger,
): void {
  let finger: Touch | null = null;
  const listener = {
    press: (touch: Touch) => {
      if (finger) release(finger.x, finger.y, true);
      finger = touch;
      press(touch);
    },
    move: (touch: Touch) => {
      if (touch.id !== finger?.id) return;
      finger = touch;
      move(touch.x, touch.y);
    },
    hover: ({ x, y }: Touch) => move(x, y),
    release: ({ id, x, y }: Touch, cancelled: boolean) => {
      if (id !== finger?.id) return;
      finger = null;
      release(x, y, cancelled);
    },
  };
  running.hearFingers(canvas, listener, toGame);
}

interface Held {
  isDown: boolean;
  /** Whether the system ended the touch, although the player hasn't lifted the finger. */
  isCancelled: boolean;
  x: number;
  y: number;
  /** Where the press began. A quick finger moves far between two frames. */
  from: { x: number; y: number };
}

/**
 * Where the pointer is and whether it is down, for code that checks this once per frame. Each press and each release
 * lasts for at least one frame.
 */
export class PolledPointer {
  private now: Held = { isDown: false, isCancelled: false, x: 0, y: 0, from: { x: 0, y: 0 } };
  /** Whether a frame has noticed `now`. */
  private seen = true;
  /** Presses and releases that no frame has noticed yet, one for each of the next frames. */
  private readonly later: Held[] = [];

  get x(): number {
    return this.now.x;
  }
  get y(): number {
    return this.now.y;
  }
  get from(): Readonly<Held['from']> {
    return this.now.from;
  }
  get isDown(): boolean {
    return this.now.isDown;
  }
  get isCancelled(): boolean {
    return this.now.isCancelled;
  }

  press(x: number, y: number): void {
    this.follow({ isDown: true, isCancelled: false, x, y, from: { x, y } });
  }

  move(x: number, y: number): void {
    Object.assign(this.last, { x, y });
  }

  release(isCancelled = false): void {
    this.follow({ ...this.last, isDown: false, isCancelled });
  }

  /** Call this at the end of each frame, when all code has checked the pointer. */
  endFrame(): void {
    const next = this.later.shift();
    this.seen = !next;
    if (next) this.now = next;
  }

  private get last(): Held {
    return this.later[this.later.length - 1] ?? this.now;
  }

  private follow(held: Held): void {
    if (this.seen) this.now = held;
    else this.later.push(held);
    this.seen = false;
  }
}
