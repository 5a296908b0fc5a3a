import { Container, Matrix } from 'pixi.js';
import { Main } from '../app/main.ts';
import type { Batching } from '../gfx/batching.ts';
import type { LevelMain } from './level-main.ts';
import { MovieClipExt, matrixOf } from './movie-clip-ext.ts';
import type { ElementRecord, LevelPack } from './pack.ts';

/** The layer of a level: its elements, in the order in which they are found. */
export class LevelsExt extends Container {
  private readonly main = Main.current as LevelMain;
  data: LevelPack = this.main.levelsData;
  /** Place of the level in the pack. */
  curLevel = -1;
  spaceM = new Matrix();
  readonly physicElements: MovieClipExt[] = [];

  constructor(readonly batching: Batching | null = null) {
    super();
  }

  initLevel(position: number): void {
    while (this.physicElements.length) this.physicElements.pop()!.destroy();
    this.removeChildren();
    const level = this.data.levels[position]!;
    this.curLevel = position;
    this.spaceM = matrixOf(level.space);
    this.initElementsFromData(level.elements);
  }

  /** The first record ends on top. */
  initElementsFromData(records: readonly ElementRecord[], container: Container = this): MovieClipExt[] {
    return [...records]
      .reverse()
      .filter(({ type }) => type === 'BodyBlock' || type === 'Graphic')
      .map((record) => this.add(record, container));
  }

  add(record: ElementRecord, container: Container = this): MovieClipExt {
    const element = new MovieClipExt(record, this.spaceM, this.batching);
    this.physicElements.push(element);
    return container.addChild(element);
  }

  /** From now on nobody finds or moves it. */
  forget(element: MovieClipExt): void {
    const i = this.physicElements.indexOf(element);
    if (i >= 0) this.physicElements.splice(i, 1);
  }

  update(milliseconds: number): void {
    const { physicElements } = this;
    const count = physicElements.length;
    // What an animation leads to may take elements away meanwhile.
    for (let i = 0; i < count && physicElements[i]; i++) physicElements[i]!.update(milliseconds);
  }
}
