import type { Display } from '../../../platform/display.ts';
import type { Touch } from '../../../platform/pointers.ts';
import type { RunningGame } from '../../../platform/running-game.ts';

interface OneFinger {
  press(x: number, y: number): void;
  move(x: number, y: number): void;
  release(x: number, y: number, cancelled: boolean): void;
}

/** Listens to the mouse, or to one finger: further ones count for nothing until it has let go. */
export function followOneFinger(
  running: Pick<RunningGame, 'hearFingers'>,
  { canvas, toGame }: Pick<Display, 'canvas' | 'toGame'>,
  { press, move, release }: OneFinger,
): void {
  let finger: number | null = null;
  const listener = {
    press: ({ id, x, y }: Touch) => {
      if (finger !== null) return;
      finger = id;
      press(x, y);
    },
    move: ({ id, x, y }: Touch) => {
      if (id === finger) move(x, y);
    },
    hover: ({ x, y }: Touch) => move(x, y),
    release: ({ id, x, y }: Touch, cancelled: boolean) => {
      if (id !== finger) return;
      finger = null;
      release(x, y, cancelled);
    },
  };
  running.hearFingers(canvas, listener, toGame);
}

/** Where the pointer is and whether it is down, for code that looks once a frame. */
export class PolledPointer {
  x = 0;
  y = 0;
  /** A tap shorter than a frame stays down until one frame has seen it. */
  isDown = false;
  private seen = false;
  private letGo = false;

  press(x: number, y: number): void {
    this.move(x, y);
    this.isDown = true;
    this.seen = false;
    this.letGo = false;
  }

  move(x: number, y: number): void {
    this.x = x;
    this.y = y;
  }

  release(): void {
    if (this.seen) this.isDown = false;
    else this.letGo = true;
  }

  /** A frame has looked. */
  endFrame(): void {
    this.seen = true;
    if (this.letGo) this.isDown = false;
  }
}
