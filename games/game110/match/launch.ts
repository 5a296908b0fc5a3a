import { quad } from '../../../platform/ease.ts';
import type { Tween } from '../../../platform/tweens.ts';
import { PhysicsEngine } from '../physics/engine.ts';
import { LAST_VIEW } from '../scene/cameras.ts';
import { FollowCameraControler } from '../scene/follow-camera.ts';
import { BALL_RADIUS, LANE, PIN } from '../scene/measures.ts';
import type { BowlingMode } from './bowling-mode.ts';

/** Speeds that a throw gives, from the weakest to the strongest. */
const SPEED = { least: 1000, most: 2500, side: 500 };
/** So fast a ball gives the brightest light behind the pins. */
const FLASH = 2000;
/** The camera's own way while the computer's ball rolls. */
const GLIDE = { ahead: 1700, down: 2, right: 4, seconds: 2 };

/** Sends the ball off, with the camera behind it and the sounds of its way. */
export class Launch {
  isPlayingBallRollSound = false;
  private isInGutter = false;
  private playedHitSound = false;
  private compCamActuator: Tween | null = null;

  constructor(private readonly match: BowlingMode) {}

  /** A new ball lies ready. */
  reset(): void {
    this.stopRolling();
    this.playedHitSound = this.isInGutter = false;
    const { cameraControler } = this.match;
    if (cameraControler) cameraControler.autoUpdate = cameraControler.gotMaxZ = false;
  }

  /** Holds the ball elsewhere; the arrow before it follows. */
  putBall(x: number, y: number, z: number): void {
    const { ballBody, helper3dMC } = this.match;
    ballBody.setPosition(x, y, z);
    PhysicsEngine.show(ballBody);
    helper3dMC.position.x = x;
  }

  /** `power` from 0 to 1; `side` is a share of the strongest push to the left. */
  shoot(power: number, side: number): void {
    const { match } = this;
    const { ballBody, helper3dMC, desk } = match;
    const speed = SPEED.least + power * (SPEED.most - SPEED.least);
    ballBody.setDynamic();
    ballBody.push(-SPEED.side * side * ballBody.mass, 0, speed * ballBody.mass);
    // It rolls from the first moment.
    ballBody.spinAbout(speed / BALL_RADIUS);
    helper3dMC.visible = false;
    desk.main.playSpriteSound('ballHitFloor');
    desk.main.playSpriteSound('ballRoll', true);
    this.isPlayingBallRollSound = true;
    this.trail();
    if (match.isHuman) match.hints.steer();
    else this.glide();
  }

  /** Sounds and light of the ball on its way. */
  update(): void {
    const { ballBody, desk, scene } = this.match;
    const { x, y, z } = ballBody.position;
    if (!this.isInGutter && Math.abs(x) > LANE.half && y < BALL_RADIUS - 2) {
      this.isInGutter = true;
      desk.main.playSpriteSound('gutter');
    }
    if (this.isPlayingBallRollSound && z >= PIN.head) {
      this.stopRolling();
      if (y > 0) scene.flash(x, Math.min(1, ballBody.speed / FLASH));
    }
    if (this.playedHitSound || z < PIN.head + 30) return;
    this.playedHitSound = true;
    desk.main.playSpriteSound('ballHitWall');
  }

  /** While the match stands still, nothing rolls. */
  hush(isHushed: boolean): void {
    const { main } = this.match.desk;
    if (!this.isPlayingBallRollSound) return;
    if (isHushed) main.stopSpriteSound('ballRoll');
    else main.playSpriteSound('ballRoll', true);
  }

  rollEnds(): void {
    this.match.hints.hide();
    const { cameraControler } = this.match;
    if (cameraControler) cameraControler.autoUpdate = false;
  }

  restoreCamera(): void {
    const { match } = this;
    this.compCamActuator?.stop();
    this.compCamActuator = null;
    if (match.cameraControler) match.cameraControler.autoUpdate = false;
    match.view.camera.transform = match.initCamTransf;
  }

  private stopRolling(): void {
    if (this.isPlayingBallRollSound) this.match.desk.main.stopSpriteSound('ballRoll');
    this.isPlayingBallRollSound = false;
  }

  /** The camera runs after the ball, as far as the pins can be seen well. */
  private trail(): void {
    const { match } = this;
    const { camera } = match.view;
    if (match.cameraControler) match.cameraControler.reset();
    else {
      const distance = match.initBallBodyZ - camera.z;
      match.cameraControler = new FollowCameraControler(match.settling.ballMesh, camera, distance, LAST_VIEW);
      match.scene.controlers.push(match.cameraControler);
    }
    match.cameraControler.autoUpdate = true;
    match.cameraControler.gotMaxZ = false;
    match.cameraControler.ignoreSetPos = !match.isHuman;
  }

  private glide(): void {
    const { camera } = this.match.view;
    const to = { z: Math.min(camera.z + GLIDE.ahead, LAST_VIEW), rotationX: GLIDE.down, rotationY: GLIDE.right };
    this.compCamActuator = this.match.desk.tweens.to(camera, to, GLIDE.seconds, { ease: quad.inOut });
  }
}
