import { sine } from '../../../platform/ease.ts';
import type { Game3D } from './game-3d.ts';

const FASTEST = { least: 0.1, most: 0.5 };

/**
 * Lets a finger turn the camera if the level allows it. Also handles the button that turns automatic camera movement on
 * or off.
 */
export class CameraDrag {
  private wasMDown = false;
  private x = 0;
  private speed = 0;

  constructor(
    private readonly scene: Game3D,
    private readonly pressButton: () => void,
  ) {}

  update(milliseconds: number): void {
    const { desk, blockCameraInteractive } = this.scene;
    const { isMouseDown, mouseX } = desk.main;
    if (isMouseDown && !this.wasMDown) {
      this.press();
      this.x = mouseX;
    }
    if (isMouseDown && !blockCameraInteractive) this.turn(this.x - mouseX, milliseconds / 1000);
    this.x = mouseX;
    this.wasMDown = isMouseDown;
  }

  private press(): void {
    const { scene } = this;
    const { cameraBtn, desk, mainCamera } = scene;
    if (cameraBtn?.visible && desk.hitsButton(cameraBtn)) desk.animateBtnClick(cameraBtn, this.pressButton);
    else if (!desk.hitsTools() && mainCamera) scene.tweenCamera(mainCamera);
  }

  private turn(way: number, seconds: number): void {
    const { desk, _view: view } = this.scene;
    if (seconds > 0) this.speed = (3 * (way / seconds) + this.speed) / 4;
    const { camera } = view;
    if (way !== 0) camera.rotationY = (camera.rotationY - way / 5) % 360;
    if (!this.wasMDown) return;
    desk.tweens.stop(camera);
    if (Math.abs(this.speed) <= 5) return;
    // The camera keeps turning for a moment after the finger has gone.
    this.speed /= -5;
    const time = Math.max(FASTEST.least, Math.min(FASTEST.most, Math.abs(this.speed) / 200));
    desk.tweens.to(camera, { rotationY: camera.rotationY + this.speed * time }, time, { ease: sine.out });
  }
}
