import type { GameScreen } from '../scene/screen.ts';
import type { Behaviour, Thing } from '../scene/thing.ts';

const PRESSED = 0.93;
const SOFTNESS = 0.45;

/** Gives way under the finger, so that a button answers before it acts. */
export class Press implements Behaviour {
  constructor(
    private readonly screen: GameScreen,
    private readonly thing: Thing,
  ) {}

  step(): void {
    const { screen, thing } = this;
    const held = screen.touches.down.some(({ from }) => screen.touches.isOn(from, thing));
    thing.zoom += ((held ? PRESSED : 1) - thing.zoom) * SOFTNESS;
  }
}
