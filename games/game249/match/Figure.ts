import type { Body, RevoluteJoint } from 'planck';
import type { Main } from '../root/Main.ts';
import { getBase } from '../sprites/frame-groups.ts';
import { TO_Object } from '../sprites/TO_Object.ts';

/** What a player should do in a frame. */
export interface Wishes {
  left?: boolean;
  right?: boolean;
  jumps?: boolean;
  kicks?: boolean;
  /** Pixels per simulated second. */
  jumpSpeed?: number;
}

const STRIDE = 40;
const JUMP_SPEED = 250;
const JUMP_SOUND_PAUSE = 10;

/** Angles of a leg in radians, for a kick and at rest. With more `strength` it turns faster. */
const LEGS = [
  { kick: { strength: 24, angle: -1.56 }, rest: 1.9 + 1.67 - Math.PI },
  { kick: { strength: 14, angle: 1.56 }, rest: 1.2 + 1.67 - Math.PI },
] as const;
const REST_STRENGTH = 6;

/** Restrictions by player: `hittingList` is 1 for a player who can't jump, `playerPowerList` is 1 for a frozen one. */
interface Held {
  hittingList: number[];
  playerPowerList: number[];
}

/** A player: a head that runs and jumps, and the leg below it. */
export class Figure {
  xspeed = 0;
  private jumpTimer = 0;
  readonly leg: TO_Object;
  readonly head: TO_Object;
  private readonly ice: TO_Object;

  constructor(
    private readonly main: Main,
    private readonly player: number,
    private readonly body: Body,
    private readonly joint: RevoluteJoint,
    private readonly held: Held,
  ) {
    const { displayWorld: world } = main;
    const club = main.clubOf(player);
    const { x, y } = body.getPosition();
    // The pictures face left, as the right player does. The left player's pictures are mirrored.
    const facing = player === 0 ? -1 : 1;
    this.leg = world.add(new TO_Object(x, y, 10, 0, getBase('teamLegSheet') + 2 * club, 0, 3000, facing));
    this.head = world.add(new TO_Object(x, y, 25, 25, getBase('teamBodySheet') + club, 0, 2000, facing));
    this.ice = world.add(new TO_Object(x, y, 35, 35, getBase('ice'), 0, 3010));
    this.ice.ACTIVE = false;
  }

  /** A frozen player can jump and kick, but not walk. */
  get frozen(): boolean {
    return this.held.playerPowerList[this.player] === 1;
  }

  get legAngle(): number {
    return this.joint.getJointAngle();
  }

  move({ left, right, jumps, kicks, jumpSpeed = JUMP_SPEED }: Wishes): void {
    this.follow();
    if (!this.frozen && (left || right)) this.xspeed += left ? -STRIDE : STRIDE;
    this.jumpTimer--;
    if (jumps && this.held.hittingList[this.player] === 0) this.jump(jumpSpeed);
    const { kick, rest } = LEGS[this.player === 0 ? 0 : 1];
    const angle = this.legAngle;
    this.joint.setMotorSpeed(kicks ? -kick.strength * (angle - kick.angle) : -REST_STRENGTH * (angle - rest));
    this.xspeed *= 0.7;
    this.body.setLinearVelocity({ x: this.xspeed, y: this.body.getLinearVelocity().y + 1.5 });
  }

  private jump(speed: number): void {
    this.held.hittingList[this.player] = 1;
    this.body.setLinearVelocity({ x: this.body.getLinearVelocity().x, y: -speed });
    if (this.jumpTimer >= 1) return;
    this.main.playSound('sndJump');
    this.jumpTimer = JUMP_SOUND_PAUSE;
  }

  private follow(): void {
    const { head, leg, ice, frozen } = this;
    ice.ACTIVE = frozen;
    head.baseFrame = getBase(frozen ? 'teamBodySheetSad' : 'teamBodySheet') + this.main.clubOf(this.player);
    leg.myAngle = this.legAngle;
    leg.position.x = head.position.x - 1;
    leg.position.y = head.position.y - 5;
    const { x, y } = this.body.getPosition();
    Object.assign(head.position, { x, y });
    Object.assign(ice.position, { x, y });
  }
}
