import type { Container, Matrix } from 'pixi.js';
import type { Main } from '../app/main.ts';

/** Place of an element before the first action that moved or scaled it. */
export interface FirstPlace {
  matrix: Matrix;
  x: number;
  y: number;
  /** The scale that the last action asked for. */
  scale: number;
}

/** State that all actions of a level share. */
export class ActionState {
  readonly firstPlaces = new Map<Container, FirstPlace>();
  private readonly sounds: string[] = [];

  playSound(main: Main, name: string, loop: boolean): void {
    main.playSpriteSound(name, loop);
    this.sounds.push(name);
  }

  stopSound(main: Main, name: string): void {
    main.stopSpriteSound(name);
    const i = this.sounds.indexOf(name);
    if (i >= 0) this.sounds.splice(i, 1);
  }

  stopAllSounds(main: Main): void {
    for (const name of this.sounds.splice(0)) main.stopSpriteSound(name);
  }
}
