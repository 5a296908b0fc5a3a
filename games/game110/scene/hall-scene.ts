import { Group, type Object3D, Quaternion, type Texture, Vector3 } from 'three';
import { BowlingHall, type Pictures } from './bowling-hall.ts';
import { hallCameras } from './cameras.ts';
import type { SceneContent } from './content.ts';
import type { Finish } from './materials.ts';
import { BALL_RADIUS, PIN, PIN_SPOTS } from './measures.ts';
import { type Animator, container, isSeen, marker, type Node3D } from './nodes.ts';
import type { Pose } from './pose.ts';

export type BallLook = readonly [skin: Texture, finish: Finish];

const FOOT = new Vector3(0, -PIN.middle, 0);
const point = new Vector3();
const turn = new Quaternion();

const poseOf = (node: Object3D): Pose => {
  const { x, y, z } = node.position;
  return { x, y, z, turn: node.quaternion };
};

function footOf(node: Object3D): Pose {
  const { x, y, z } = point.copy(FOOT).applyQuaternion(turn.copy(node.quaternion)).add(node.position);
  return { x, y, z, turn: node.quaternion };
}

/** Whether a pin's axis points up. */
const stands = ({ quaternion: { x, z } }: Object3D) => x * x + z * z < 0.03;

/** Moves the light of the arrow ahead, again and again. */
class Running implements Animator {
  readonly names = ['AutoAnim_1'];
  private time = 0;
  private isOn = false;

  constructor(private readonly move: (seconds: number) => void) {}

  play(): void {
    this.isOn = true;
  }

  update(milliseconds: number): void {
    if (!this.isOn) return;
    this.time += milliseconds / 1000;
    this.move(this.time);
  }
}

/** The hall, with all the objects that the game finds by name. */
export function hallScene(pictures: Pictures, balls: readonly BallLook[], isPlain: boolean): SceneContent {
  const hall = new BowlingHall(pictures, isPlain);
  const players = balls.slice(0, 2).map((look) => hall.addBall(...look));
  hall.useBall(players[0]!);
  hall.fillReturn(balls.slice(1));

  const root = new Group();
  // The camera looks along −z, and the lane runs along z.
  root.scale.z = -1;
  hall.scene.add(root);
  const levels = [0, 1, 2, 3].map(container);
  const pins = PIN_SPOTS.map(([x, z], i) => marker(`bowlingPin${i + 1}`, x, PIN.middle, z));
  const menuBall = marker('xBallMM', 0, BALL_RADIUS, 0);
  const ball = marker('bowlingBall', 0, BALL_RADIUS, 0);
  const arrow = marker('HelperArrow');
  arrow.animator = new Running((seconds) => hall.runArrow(seconds));
  const [menu, , , match] = levels as [Group, Group, Group, Group];
  root.add(...levels, ...pins);
  menu.add(menuBall);
  match.add(ball, arrow);

  let isSweeping = false;
  const swept = (pin: Node3D) => hall.machine.place(footOf(pin), isSeen(pin) && stands(pin));

  return {
    scene: hall.scene,
    root,
    nodes: [...(levels as unknown as Node3D[]), ...pins, menuBall, ball, arrow],
    cameras: hallCameras(),
    useBall: (player) => hall.useBall(players[player] ?? players[0]!),
    sweep(share) {
      isSweeping = share !== null;
      hall.machine.work(share);
    },
    flash: (x, strength) => hall.flash.show(x, strength),
    show() {
      for (const [i, pin] of pins.entries()) hall.setPin(i, isSweeping || isSeen(pin) ? swept(pin) : undefined);
      const rolling = [ball, menuBall].find(isSeen);
      hall.setBall(rolling && poseOf(rolling));
      hall.aim(isSeen(arrow) ? arrow.position.x : null);
    },
  };
}
