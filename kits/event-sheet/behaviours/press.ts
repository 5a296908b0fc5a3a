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
    const { thing } = this;
    const { touches } = this.screen;
    const held = touches.down.length > 0 && touches.down.some(({ from }) => touches.isOn(from, thing));
    thing.zoom += ((held ? PRESSED : 1) - thing.zoom) * SOFTNESS;
  }
}
