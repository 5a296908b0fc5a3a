import { LevelMain } from '../../../kits/first-studio/levels/level-main.ts';
import { BowlingMode } from './bowling-mode.ts';

/** The root of the game. A finger that the system has taken away doesn't throw. */
export class BowlingMain extends LevelMain {
  override release(x: number, y: number, cancelled = false): void {
    if (cancelled) BowlingMode.current?.aiming.forget();
    super.release(x, y, cancelled);
  }
}
