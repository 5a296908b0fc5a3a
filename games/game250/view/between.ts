import { keeperState } from '../rules/goalkeeper.ts';
import { state } from '../rules/state.ts';

// Displays rarely run at the same rate as the game. So between two updates, everything that moves is drawn part of the
// way.

interface Gliding {
  get(): number;
  set(value: number): void;
  /** Greatest change in one update. A greater change is a jump, such as a new ball, and is shown at once. */
  longest: number;
}

type Field = 'position' | 'cameraHeight' | 'viewXAdd' | 'ballXPos' | 'ballYPos' | 'torwartY' | 'torwartWinkel';
const field = (name: Field, longest = Number.POSITIVE_INFINITY): Gliding => ({
  get: () => state[name],
  set: (value) => {
    state[name] = value;
  },
  longest,
});

const GLIDING: readonly Gliding[] = [
  field('position', 800),
  field('cameraHeight'),
  field('viewXAdd'),
  field('ballXPos', 2),
  field('ballYPos', 2),
  field('torwartY'),
  field('torwartWinkel'),
  {
    get: () => state.cars[0]?.z ?? 0,
    set: (z) => {
      if (state.cars[0]) state.cars[0].z = z;
    },
    longest: 500,
  },
  {
    get: () => keeperState.record?.xPosition ?? 0,
    set: (x) => {
      if (keeperState.record) keeperState.record.xPosition = x;
    },
    longest: Number.POSITIVE_INFINITY,
  },
];

export class Between {
  private before = GLIDING.map(({ get }) => get());

  /** Stores all positions before an update. */
  keep(): void {
    this.before = GLIDING.map(({ get }) => get());
  }

  /** Draws everything at `part` of the way from the stored to the current positions. */
  show(part: number, draw: () => void): void {
    const { before } = this;
    const now = GLIDING.map(({ get }) => get());
    const jumps = GLIDING.some(({ longest }, i) => Math.abs(now[i]! - before[i]!) > longest);
    if (part >= 1 || jumps) {
      draw();
      return;
    }
    GLIDING.forEach(({ set }, i) => {
      set(before[i]! + (now[i]! - before[i]!) * part);
    });
    draw();
    GLIDING.forEach(({ set }, i) => {
      set(now[i]!);
    });
  }
}
