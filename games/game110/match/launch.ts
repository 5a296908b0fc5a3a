import { quad } from '../../../platform/ease.ts';
import type { Tween } from '../../../platform/tweens.ts';
import { PhysicsEngine } from '../physics/engine.ts';
import { LAST_VIEW } from '../scene/cameras.ts';
import { FollowCameraControler } from '../scene/follow-camera.ts';
import { BALL_RADIUS, LANE } from '../scene/measures.ts';
import type { BowlingMode } from './bowling-mode.ts';

const HOOK = { after: 1.7, speed: 60 };
/** When the ball hits the pins, time runs slower for a moment, so that the player can see them scatter. */
const SLOW = { pace: 0.35, seconds: 0.5 };
/** Speed of the ball at which the light behind the pins is brightest, in centimetres per second. */
const FLASH = 2000;
/** The movement of the camera while the computer's ball rolls. */
const GLIDE = { ahead: 1700, down: 2, right: 4, seconds: 2 };

/** Throws the ball, moves the camera behind it, and plays the sounds of the roll. */
export class Launch {
  /** Speeds of a thrown ball, from the weakest throw to the strongest, in centimetres per second. */
  minImpZ = 1000;
  maxImpZ = 2500;
  minImpX = 0;
  maxImpX = 500;
  isPlayingBallRollSound = false;
  private isInGutter = false;
  /** Seconds since the ball hit the pins. */
  private sinceHit = Number.POSITIVE_INFINITY;
  private playedHitSound = false;
  private compCamActuator: Tween | null = null;

  constructor(private readonly match: BowlingMode) {}

  /** Prepares for a new ball. */
  reset(): void {
    this.stopRolling();
    this.playedHitSound = this.isInGutter = false;
    this.sinceHit = Number.POSITIVE_INFINITY;
    const { cameraControler } = this.match;
    if (cameraControler) cameraControler.autoUpdate = cameraControler.gotMaxZ = false;
  }

  /** Moves the ball before the throw. The arrow in front of it follows. */
  putBall(x: number, y: number, z: number): void {
    const { ballBody, helper3dMC } = this.match;
    ballBody.setPosition(x, y, z);
    PhysicsEngine.show(ballBody);
    helper3dMC.position.x = x;
  }

  /**
   * `power`: from 0 to 1. `side`: push to the left, as a share of the strongest one. `hook`: a later push to the right.
   */
  shoot(power: number, side: number, hook = 0): void {
    const { match } = this;
    const { ballBody, helper3dMC, desk } = match;
    const speed = this.minImpZ + power * (this.maxImpZ - this.minImpZ);
    const aside = this.minImpX + side * (this.maxImpX - this.minImpX);
    ballBody.setDynamic();
    ballBody.push(-aside * ballBody.mass, 0, speed * ballBody.mass);
    if (hook) desk.tweens.after(HOOK.after, () => ballBody.push(HOOK.speed * hook * ballBody.mass, 0, 0));
    // The ball rolls from the start and doesn't slide.
    ballBody.spinAbout(speed / BALL_RADIUS);
    helper3dMC.visible = false;
    desk.main.playSpriteSound('ballHitFloor');
    desk.main.playSpriteSound('ballRoll', true);
    this.isPlayingBallRollSound = true;
    this.trail();
    if (match.isHuman) match.hints.steer();
    else this.glide();
  }

  /** The speed of time in the physics: 1 is normal, less is slow motion. */
  get pace(): number {
    return Math.min(1, SLOW.pace + (1 - SLOW.pace) * (this.sinceHit / SLOW.seconds) ** 2);
  }

  /** Plays the sounds of the rolling ball, and lights up the pins when the ball arrives. */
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

  /** Stops the sound of the rolling ball while the match is paused. */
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

  /** Lets the camera follow the ball, but only as far as it still shows all the pins. */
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
