import { Container, Matrix } from 'pixi.js';
import { Main } from '../app/main.ts';
import type { Batching } from '../gfx/batching.ts';
import type { LevelMain } from './level-main.ts';
import { MovieClipExt, matrixOf } from './movie-clip-ext.ts';
import type { ElementRecord, LevelPack } from './pack.ts';

/** Contains the elements of a level. `physicElements` lists them in the order in which searches find them. */
export class LevelsExt extends Container {
  private readonly main = Main.current as LevelMain;
  data: LevelPack = this.main.levelsData;
  /** Index of the level in the pack. */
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

  /** Creates elements from their records. The first record ends up on top. */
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

  /** Removes an element from the list, so that searches don't find it and its animation stops. */
  forget(element: MovieClipExt): void {
    const i = this.physicElements.indexOf(element);
    if (i >= 0) this.physicElements.splice(i, 1);
  }

  update(milliseconds: number): void {
    const { physicElements } = this;
    const count = physicElements.length;
    // The end of an animation can remove elements from the list.
    for (let i = 0; i < count && physicElements[i]; i++) physicElements[i]!.update(milliseconds);
  }
}
