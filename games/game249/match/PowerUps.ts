import type { Random } from '../../../platform/random.ts';
import { getRand } from '../rules/maths.ts';
import { BlitParticle, Particle, type TrailState } from '../sprites/BlitParticle.ts';
import type { DisplayWorld } from '../sprites/DisplayWorld.ts';
import { getBase } from '../sprites/frame-groups.ts';
import { TO_Object } from '../sprites/TO_Object.ts';

export enum PowerUp {
  expandogoal,
  basketball,
  bowlingBall,
  freeze,
  fireball,
}
const KINDS = 5;

/** Frames between two power-ups, and frames for which one stays on the pitch. */
const INTERVAL = 200;
const LIFE = 600;
const REACH = 35;

interface Placed {
  kind: PowerUp;
  icon: TO_Object;
  backing: TO_Object;
  life: number;
}

/** The power-ups on the pitch, the oldest first. Only the ball picks them up. */
export class PowerUps {
  readonly myPUs: Placed[] = [];
  PUTimer = 0;

  constructor(
    private readonly world: DisplayWorld,
    private readonly random: Random,
    private readonly trail: TrailState,
    private readonly take: (kind: PowerUp) => void,
  ) {}

  /** Runs one frame. New power-ups appear only if `open`. */
  update(open: boolean, ball: { x: number; y: number }): void {
    if (++this.PUTimer > INTERVAL && open) {
      this.spawnPU();
      this.PUTimer = 0;
    }
    this.PUColissions(ball);
  }

  spawnPU(): void {
    const kind: PowerUp = getRand(this.random, KINDS);
    const [x, y] = [220 + 360 * this.random(), 130 + 230 * this.random()];
    const icon = this.world.add(new TO_Object(x, y, 30, 30, getBase('puSheet2') + kind, 0, 6000));
    const backing = new TO_Object(
      0,
      0,
      30,
      30,
      getBase('puSheet') + (kind === PowerUp.expandogoal ? 0 : 1),
      0,
      0,
      1,
      1,
      icon,
    );
    this.world.add(backing);
    this.myPUs.push({ kind, icon, backing, life: LIFE });
  }

  private PUColissions(ball: { x: number; y: number }): void {
    for (const [i, placed] of this.myPUs.entries()) {
      const { icon, backing, kind } = placed;
      placed.life--;
      const { x, y } = icon.position;
      if (icon.testProx(ball.x, ball.y, REACH)) {
        placed.life = -1;
        this.world.add(new BlitParticle(this.world, Particle.explode, x, y, this.trail));
        this.take(kind);
      }
      if (placed.life >= 1) continue;
      this.myPUs.splice(i, 1);
      this.world.safeRemoveActor(icon);
      this.world.safeRemoveActor(backing);
      // The other power-ups are checked in the next frame.
      return;
    }
  }
}
