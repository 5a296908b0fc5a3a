import type { Sprite } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { createBitmap } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { cubic } from '../../../platform/ease.ts';

const TOP = 317;
const LENGTH = 307;
const STEP = 25;
const MOST_CUBES = 10;
const SLIDE = 1;

/** Rods beside the goals. After each goal, a cube slides to the other end of a rod, as long as cubes are left. */
export class CScoreRod {
  private readonly layer: Layer;
  private readonly blue: Sprite[];
  private readonly red: Sprite[];
  private _iBlueGoals = 0;
  private _iRedGoals = 0;

  constructor(pointsToWin: number, parent?: Layer) {
    this.layer = new Layer(parent);
    const count = Math.min(pointsToWin, MOST_CUBES);
    const { height: blueHeight } = getSprite('score_cube_blue');
    const { height: redHeight } = getSprite('score_cube_red');
    this.blue = this.build('blue', 240, count, TOP + blueHeight - 7, blueHeight - 8);
    this.red = this.build('red', 1653, count, TOP + LENGTH, 9 - redHeight);
    // Each cube is in front of the cube above it.
    this.layer.addChild(...this.blue, ...[...this.red].reverse());
  }

  onGoalBlue(): void {
    this.slide(this.blue, this._iBlueGoals++, TOP + LENGTH, -STEP);
  }

  onGoalRed(): void {
    this.slide(this.red, this._iRedGoals++, TOP + STEP, STEP);
  }

  private build(side: 'blue' | 'red', x: number, count: number, first: number, step: number): Sprite[] {
    this.layer.addChild(createBitmap(getSprite(`score_rod_${side}`))).position.set(x, TOP);
    return Array.from({ length: count }, (_, i) => {
      const cube = createBitmap(getSprite(`score_cube_${side}`));
      cube.position.set(x, first + i * step);
      return cube;
    });
  }

  private slide(cubes: readonly Sprite[], goals: number, end: number, step: number): void {
    const cube = cubes[cubes.length - 1 - goals];
    if (cube) this.layer.tweens.to(cube, { y: end + goals * step }, SLIDE, { ease: cubic.out });
  }
}
