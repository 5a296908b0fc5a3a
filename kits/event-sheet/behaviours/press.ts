import type { GameScreen } from '../scene/screen.ts';
import type { Behaviour, Thing } from '../scene/thing.ts';

const PRESSED = 0.93;
const SOFTNESS = 0.45;

/** Makes an object a little smaller while a finger is on it, so that players see at once that a button reacts. */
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
