import { type BufferGeometry, Color, DataTexture, Group, type Material, Mesh, Scene, type Texture } from 'three';
import { aimingArrow } from './arrow.ts';
import { Ball } from './ball.ts';
import { ballReturn, RETURN_PLACES } from './ball-return.ts';
import { ballStand, standHeight } from './ball-stand.ts';
import { Flash } from './flash.ts';
import { approachFloor, channels, endWall, glow, LANES, lampsInBoards, laneFloor, walls } from './hall.ts';
import { colour } from './light.ts';
import { type Finish, glowing, painted, polished } from './materials.ts';
import { BALL_RADIUS, LANE } from './measures.ts';
import { ORDER } from './order.ts';
import { PinMachine } from './pin-machine.ts';
import { farPins, Pins } from './pins.ts';
import type { Pose } from './pose.ts';
import { Shadows } from './shadows.ts';

export interface Pictures {
  boards: Texture;
  /** Repeats in both directions. */
  approach: Texture;
  endWall: Texture;
  /** The whole end wall, for its reflection in the lanes. */
  mirroredWall: Texture;
  /** The reflection of the hall in shiny balls. */
  room: Texture;
}

/**
 * The bowling hall, drawn in about twenty draw calls. It needs no lamps, because light and shade are part of its
 * colours.
 */
export class BowlingHall {
  readonly scene = new Scene();
  /** The arrow that shows where the ball will go. Its `position.x` follows the ball. */
  readonly arrow = new Mesh(aimingArrow(), glowing());
  private readonly stand: Mesh;
  readonly machine: PinMachine;
  readonly flash = new Flash();
  private readonly pins: Pins;
  private readonly shadows = new Shadows();
  /** The reflections in the lanes: copies of the objects, upside down below the floor. */
  private readonly sunk = new Group();
  private ball: Ball | undefined;

  /** `isPlain`: the lanes have no reflections. This is for devices without a graphics card. */
  constructor(
    private readonly pictures: Pictures,
    private readonly isPlain = false,
  ) {
    this.pins = new Pins(isPlain);
    const white = new DataTexture(new Uint8Array([255, 255, 255, 255]), 1, 1);
    white.needsUpdate = true;
    this.stand = ballStand(white);
    this.machine = new PinMachine(white);
    this.scene.background = new Color().setRGB(...colour('#0A0A28'));
    this.sunk.scale.y = -1;
    this.addMirrored();
    this.addHall(white);
    if (!isPlain) this.scene.add(this.sunk);
  }

  private addMirrored(): void {
    const { sunk, pictures } = this;
    sunk.add(
      part(endWall(0), painted(pictures.mirroredWall, true), ORDER.backdrop),
      part(lampsInBoards(), glowing(true), ORDER.lamps),
      farPins(OTHERS, true),
      this.pins.mirrored,
    );
  }

  private addHall(white: Texture): void {
    const { scene, pictures } = this;
    const floor = part(laneFloor(), polished(pictures.boards), ORDER.boards);
    // The reflections below the lanes must not hide the gutters.
    floor.onBeforeRender = (renderer) => renderer.clearDepth();
    this.arrow.renderOrder = ORDER.light;
    scene.add(
      floor,
      part(approachFloor(), polished(pictures.approach, 0.5), ORDER.boards),
      part(walls(), painted(white), ORDER.things),
      part(endWall(), painted(pictures.endWall), ORDER.things),
      part(channels(), painted(white), ORDER.things),
      part(ballReturn(), painted(white), ORDER.things),
      part(glow(), glowing(), ORDER.light),
      farPins(this.isPlain ? NEXT : OTHERS),
      this.pins.standing,
      this.shadows.mesh,
      this.flash.mesh,
      this.arrow,
      this.stand,
      this.machine.bar,
    );
  }

  addBall(skin: Texture, finish: Finish): Ball {
    const ball = new Ball(skin, this.pictures.room, finish, !this.isPlain);
    ball.show(false);
    this.scene.add(ball.mesh);
    this.sunk.add(ball.mirrored);
    return ball;
  }

  /** Puts a ball on the lane in place of the previous one. */
  useBall(ball: Ball): void {
    this.ball?.show(false);
    this.ball = ball;
  }

  /** Puts balls into the ball return beside the lane. */
  fillReturn(balls: readonly (readonly [skin: Texture, finish: Finish])[]): void {
    for (const [i, [x, y, z]] of RETURN_PLACES.entries()) {
      const [skin, finish] = balls[i % balls.length]!;
      const ball = new Ball(skin, this.pictures.room, finish, !this.isPlain);
      ball.set({ x, y, z, turn: { x: 0.2 * i - 0.1, y: 0.3 - 0.2 * i, z: 0.1, w: 0.92 } });
      this.scene.add(ball.mesh);
    }
  }

  /** Places the ball, or hides it if there is no pose. */
  setBall(pose: Pose | undefined): void {
    const { ball, shadows } = this;
    if (!ball) return;
    shadows.hasBall = pose !== undefined;
    ball.show(shadows.hasBall);
    if (!pose) return;
    ball.set(pose);
    this.stand.position.y = standHeight(pose);
    shadows.ball(pose.x, pose.z, Math.max(0, pose.y - BALL_RADIUS), BALL_RADIUS);
  }

  /** Shows the arrow for a ball that starts at `x`, or hides the arrow if `x` is null. */
  aim(x: number | null): void {
    this.arrow.visible = x !== null;
    if (x !== null) this.arrow.position.x = x;
  }

  /** Moves the light of the arrow ahead, away from the bowler. */
  runArrow(seconds: number): void {
    this.arrow.position.z = -24 * ((seconds * 0.8) % 1);
  }

  /** Places pin `i` by the pose of its foot, or hides it if there is no pose. */
  setPin(i: number, pose: Pose | undefined): void {
    this.pins.set(i, pose);
    this.shadows.pin(i, pose);
  }
}

const OTHERS = LANES.filter((x) => x !== 0);
const NEXT = OTHERS.filter((x) => Math.abs(x) <= LANE.pitch);

function part(shape: BufferGeometry, material: Material, order: number): Mesh {
  const mesh = new Mesh(shape, material);
  mesh.renderOrder = order;
  return mesh;
}
