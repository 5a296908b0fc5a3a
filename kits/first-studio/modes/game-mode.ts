import { Main } from '../app/main.ts';
import type { LevelMain } from '../levels/level-main.ts';

/**
 * A game within a level. The desk tells it about presses, releases and each frame, and removes it at the end of the
 * level.
 */
export abstract class GameMode {
  protected readonly main = Main.current as LevelMain;
  protected readonly desk = this.main.desk;
  /** True when the player has finished the game. The desk then removes it, and ends the current step of the level. */
  completed = false;

  onMDown(): void {}
  onMUp(): void {}
  update(_milliseconds: number): void {}
  onResize(): void {}
  destroy(): void {}
}
