import { Main } from '../app/main.ts';
import type { LevelMain } from '../levels/level-main.ts';

/** A game within a level: it lives as long as that, and takes presses, releases and time from its desk. */
export abstract class GameMode {
  protected readonly main = Main.current as LevelMain;
  protected readonly desk = this.main.desk;
  /** Set when the mode has reached its end: the desk ends it, and with it a step of the level. */
  completed = false;

  onMDown(): void {}
  onMUp(): void {}
  update(_milliseconds: number): void {}
  onResize(): void {}
  destroy(): void {}
}
