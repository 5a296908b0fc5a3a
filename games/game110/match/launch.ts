import { quad } from '../../../platform/ease.ts';
import type { Tween } from '../../../platform/tweens.ts';
import { PhysicsEngine } from '../physics/engine.ts';
import { LAST_VIEW } from '../scene/cameras.ts';
import { FollowCameraControler } from '../scene/follow-camera.ts';
import { BALL_RADIUS, LANE } from '../scene/measures.ts';
import type { BowlingMode } from './bowling-mode.ts';

const HOOK = { after: 1.7, speed: 60 };
/** When the ball meets the pins, time runs slower for a moment: one sees them scatter. */
const SLOW = { pace: 0.35, seconds: 0.5 };
/** So fast a ball gives the brightest light behind the pins. */
const FLASH = 2000;
/** The camera's own way while the computer's ball rolls. */
const GLIDE = { ahead: 1700, down: 2, right: 4, seconds: 2 };

/** Sends the ball off, with the camera behind it and the sounds of its way. */
export class Launch {
  /** Speeds that a throw gives, from the weakest to the strongest. */
  minImpZ = 1000;
  maxImpZ = 2500;
  minImpX = 0;
  maxImpX = 500;
  isPlayingBallRollSound = false;
  private isInGutter = false;
  /** Seconds since the ball has met the pins. */
  private sinceHit = Number.POSITIVE_INFINITY;
  private playedHitSound = false;
  private compCamActuator: Tween | null = null;

  constructor(private readonly match: BowlingMode) {}

  /** A new ball lies ready. */
  reset(): void {
    this.stopRolling();
    this.playedHitSound = this.isInGutter = false;
    this.sinceHit = Number.POSITIVE_INFINITY;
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

  /** `power` from 0 to 1; `side` is a share of the strongest push to the left; `hook` pushes it to the right later. */
  shoot(power: number, side: number, hook = 0): void {
    const { match } = this;
    const { ballBody, helper3dMC, desk } = match;
    const speed = this.minImpZ + power * (this.maxImpZ - this.minImpZ);
    const aside = this.minImpX + side * (this.maxImpX - this.minImpX);
    ballBody.setDynamic();
    ballBody.push(-aside * ballBody.mass, 0, speed * ballBody.mass);
    if (hook) desk.tweens.after(HOOK.after, () => ballBody.push(HOOK.speed * hook * ballBody.mass, 0, 0));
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

  /** How fast the world moves, beside the clock. */
  get pace(): number {
    return Math.min(1, SLOW.pace + (1 - SLOW.pace) * (this.sinceHit / SLOW.seconds) ** 2);
  }

  /** Sounds and light of the ball on its way. */
  update(milliseconds: number): void {
    this.sinceHit += milliseconds / 1000;
    const { ballBody, desk, scene } = this.match;
    const { x, y, z } = ballBody.position;
    if (!this.isInGutter && Math.abs(x) > LANE.half && y < BALL_RADIUS - 2) {
      this.isInGutter = true;
      desk.main.playSpriteSound('gutter');
    }
    if (this.isPlayingBallRollSound && z >= this.match.pin1Z) {
      this.stopRolling();
      if (!this.isInGutter) {
        this.sinceHit = 0;
        scene.flash(x, Math.min(1, ballBody.speed / FLASH));
      }
    }
    if (this.playedHitSound || z < this.match.pin1Z + 30) return;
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
