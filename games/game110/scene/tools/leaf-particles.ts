import { Group, type Object3D } from 'three';
import type { Random } from '../../../../platform/random.ts';
import type { Tween, Tweens } from '../../../../platform/tweens.ts';
import { isSeen } from '../nodes.ts';

const DEGREE = Math.PI / 180;
const FRAME = 1000 / 60;
const ENDLESS = -2;
const STOPPED = -1;

interface Particle {
  mesh: Object3D;
  dx: number;
  dz: number;
  xzAng: number;
  xzAngSpeed: number;
  ySpeed: number;
  lifetime: number;
}

/**
 * Leaves, petals or paper that fall while they circle and spin. The name of `srcMesh` contains the settings as
 * "key=value" pairs.
 */
export class LeafParticle3D extends Group {
  readonly params: Record<string, number> = {};
  readonly particles: Particle[] = [];
  numToGenerate = ENDLESS;
  private particleTimer: Tween | null = null;

  constructor(
    readonly srcMesh: Object3D,
    private readonly world: { root: Object3D; tweens: Tweens; random: Random },
    readonly isOnce = false,
  ) {
    super();
    for (const part of srcMesh.name.split(' ')) {
      const [key = '', value] = part.split('=');
      if (value !== undefined) this.params[key] = Number.parseFloat(value);
    }
    const parent = srcMesh.parent ?? world.root;
    srcMesh.removeFromParent();
    parent.add(this);
    this.position.copy(srcMesh.position);
    if (!isOnce) this.generate();
  }

  /** Starts a burst. It has one particle more than a random number between `min` and `max`. */
  start(): void {
    const { min = 0, max = 0 } = this.params;
    this.numToGenerate = Math.floor(min + this.world.random() * (max - min));
    this.generate();
  }

  update(milliseconds: number): void {
    if (!this.parent || !isSeen(this.parent)) return;
    const frames = milliseconds / FRAME;
    const { xc = 1, yc = 1, zc = 1 } = this.params;
    for (const particle of [...this.particles]) {
      const { mesh } = particle;
      particle.xzAng += particle.xzAngSpeed * frames;
      mesh.position.x = Math.sin(particle.xzAng) * particle.dx;
      mesh.position.y -= particle.ySpeed * frames;
      mesh.position.z = Math.cos(particle.xzAng) * particle.dz;
      mesh.rotation.x += xc * DEGREE * frames;
      mesh.rotation.y += yc * DEGREE * frames;
      mesh.rotation.z += zc * DEGREE * frames;
      particle.lifetime -= milliseconds / 1000;
      if (particle.lifetime > 0) continue;
      mesh.removeFromParent();
      this.particles.splice(this.particles.indexOf(particle), 1);
    }
  }

  private generate(): void {
    this.particleTimer?.stop();
    if (this.numToGenerate === STOPPED) return;
    if (this.numToGenerate >= 0) this.numToGenerate--;
    this.particleTimer = this.world.tweens.after(Math.max(0.001, this.between('genTime')), () => this.generate());
    if (this.parent && isSeen(this.parent)) this.spawn();
  }

  private spawn(): void {
    const { random } = this.world;
    const mesh = this.srcMesh.clone();
    mesh.position.set(0, 0, 0);
    this.add(mesh);
    this.particles.push({
      mesh,
      dx: this.between('Radius'),
      dz: this.between('Radius'),
      xzAng: random() * Math.PI,
      xzAngSpeed: this.between('RadiusSpeed') * (random() > 0.5 ? 1 : -1),
      ySpeed: this.between('YSpeed'),
      lifetime: this.params.lifetime ?? 0,
    });
  }

  /** A random value between the lowest and the highest value in the settings. */
  private between(name: string): number {
    const [least, most] = name === 'genTime' ? ['genTimeMin', 'genTimeMax'] : [`min${name}`, `max${name}`];
    const from = this.params[least!] ?? 0;
    return from + this.world.random() * ((this.params[most!] ?? from) - from);
  }
}
