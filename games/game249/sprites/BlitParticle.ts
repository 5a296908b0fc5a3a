import type { DisplayWorld } from './DisplayWorld.ts';
import { getBase } from './frame-groups.ts';
import { TO_Object } from './TO_Object.ts';

export enum Particle {
  explode = 1,
  flashtrail = 4,
  smoke = 5,
  flash = 7,
}

/** `delay`: updates for which each frame is shown. `last`: the last frame, which stays visible. */
const ANIMATIONS: Partial<Record<Particle, { delay: number; last: number }>> = {
  [Particle.explode]: { delay: 3, last: 6 },
  [Particle.smoke]: { delay: 2, last: 11 },
};

interface Look {
  picture: string;
  /** The x and y of the middle of a frame. */
  pivot: number;
  scale: number;
  life: number;
  depth: number;
}

const LOOKS: Record<Particle, Look> = {
  [Particle.explode]: { picture: 'PartBangSheet', pivot: 40, scale: 1, life: 100, depth: 8000 },
  [Particle.flashtrail]: { picture: 'colCircSheet', pivot: 33, scale: 0.3, life: 60, depth: 1000 },
  [Particle.smoke]: { picture: 'smokeSheet', pivot: 40, scale: 0.5, life: 50, depth: 10 },
  [Particle.flash]: { picture: 'flashParticle', pivot: 83, scale: 0.1, life: 15, depth: 10000 },
};

/** The state of the match that the ball's trail shows. */
export interface TrailState {
  headerPower: number;
  forceBallTimer: number;
}

/** A sprite that doesn't move and disappears after a while. */
export class BlitParticle extends TO_Object {
  private hitTimer: number;
  private animIndex = 0;
  private animCount = 0;

  constructor(
    private readonly world: DisplayWorld,
    private readonly kind: Particle,
    x: number,
    y: number,
    { headerPower, forceBallTimer }: TrailState,
  ) {
    const { picture, pivot, scale, life, depth } = LOOKS[kind];
    super(x, y, pivot, pivot, getBase(picture), kind, depth, scale, scale);
    this.hitTimer = life;
    if (kind !== Particle.flashtrail) return;
    if (forceBallTimer > 0) {
      this.baseFrame = getBase('joyStickFrontYellow');
      this.scale(0.5);
    } else {
      this.animFrame = headerPower;
      this.scale(0.3 + 0.1 * headerPower);
    }
  }

  override update(): void {
    this.hitTimer--;
    if (this.kind === Particle.flash) this.scale(this.myScaleX + (1 - this.myScaleX) / 5);
    else if (this.kind === Particle.flashtrail) this.scale(this.myScaleX * 0.95);
    else this.animateMe();
    if (this.hitTimer === 0) this.world.safeRemoveActor(this);
  }

  private animateMe(): void {
    const { delay, last } = ANIMATIONS[this.kind]!;
    if (++this.animCount > delay) {
      this.animIndex = Math.min(this.animIndex + 1, last);
      this.animCount = 0;
    }
    this.animFrame = this.animIndex;
  }
}
