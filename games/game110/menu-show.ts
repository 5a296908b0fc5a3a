import { pick, type Random } from '../../platform/random.ts';
import type { Tweens } from '../../platform/tweens.ts';
import { BALL_RADIUS } from './scene/measures.ts';
import type { Node3D } from './scene/nodes.ts';
import type { ViewCamera } from './scene/view-camera.ts';

const CUT = { least: 3, more: 4 };
const ROLL = { ahead: 2200, aside: 45, seconds: 5 };

interface Level {
  readonly tweens: Tweens;
  readonly main: { readonly random: Random };
}

interface Hall {
  readonly loadedCameras: readonly ViewCamera[];
  readonly _view: { readonly camera: ViewCamera };
  getTargetsMeshes3D(name: string): Node3D[];
}

/**
 * In the background of the main menu, a ball rolls down the lane again and again, and the view changes from camera to
 * camera.
 */
export class MenuShow {
  constructor(
    private readonly level: Level,
    private readonly scene: Hall,
  ) {}

  /** Starts the animations. They end with the level. */
  begin(): void {
    const { scene } = this;
    this.setRandCam(scene.loadedCameras.filter(({ name }) => name.startsWith('Camera_0')));
    const ball = scene.getTargetsMeshes3D('xBallMM')[0];
    if (ball) this.setBall(ball, 0, 0);
  }

  private setRandCam(cameras: readonly ViewCamera[]): void {
    const { random } = this.level.main;
    this.scene._view.camera.copy(pick(random, cameras));
    this.level.tweens.after(CUT.least + CUT.more * random(), () => this.setRandCam(cameras));
  }

  private setBall(ball: Node3D, x: number, z: number): void {
    const { random } = this.level.main;
    const aside = (random() < 0.5 ? -1 : 1) * ROLL.aside * random();
    const move = (share: number) => {
      ball.position.set(x + aside * share, BALL_RADIUS, z + ROLL.ahead * share);
      ball.rotation.set((ROLL.ahead * share) / BALL_RADIUS, 0, 0);
    };
    this.level.tweens.value(0, 1, ROLL.seconds, move, { done: () => this.setBall(ball, x, z) });
  }
}
