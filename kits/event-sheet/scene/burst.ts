import type { Random } from '../../../platform/random.ts';
import { cosine, sine } from '../geometry/angles.ts';
import { Thing } from './thing.ts';

export interface BurstOptions {
  count: number;
  /** Average speed in pixels a second, and the difference between the slowest and the fastest particle. */
  speed: number;
  speedSpread: number;
  size: number;
  sizeSpread: number;
  /** Pixels a second, each second. */
  acceleration: number;
  accelerationSpread?: number;
  gravity?: number;
  /** Seconds until the particles have faded out. */
  life: number;
  /** Direction of flight in degrees (default: to the right), and the largest deviation to each side. */
  towards?: number;
  spray?: number;
  /** Fastest rotation of a particle in degrees a second, in either direction. */
  spin?: number;
}

interface Particle {
  x: number;
  y: number;
  size: number;
  angle: number;
}

interface Flying extends Particle {
  /** Direction, as a vector of length 1. */
  right: number;
  down: number;
  speed: number;
  /** How much the speed grows each second. */
  gain: number;
  fall: number;
  spin: number;
}

/** Particles that all start at once, fly apart and fade together. */
export class Burst extends Thing {
  readonly particles: Particle[];

  constructor(name: string, x: number, y: number, options: BurstOptions, random: Random) {
    super(name, x, y);
    const { towards = 0, spray = 180, spin = 0, accelerationSpread = 0, gravity = 0, life } = options;
    const around = (middle: number, spread: number) => middle + (random() - 0.5) * spread;
    const moving = Array.from({ length: options.count }, (): Flying => {
      const heading = around(towards, 2 * spray);
      return {
        x: 0,
        y: 0,
        size: Math.max(2, around(options.size, options.sizeSpread)),
        angle: heading,
        right: cosine(heading),
        down: sine(heading),
        speed: around(options.speed, options.speedSpread),
        gain: around(options.acceleration, accelerationSpread),
        fall: 0,
        spin: spin && around(0, 2 * spin),
      };
    });
    this.particles = moving;
    let age = 0;
    this.does({
      step: (seconds) => {
        age += seconds;
        if (age >= life) this.remove();
        this.opacity = Math.max(0, 100 * (1 - age / life));
        for (let i = 0; i < moving.length; i++) fly(moving[i]!, seconds, gravity);
      },
    });
  }
}

function fly(particle: Flying, seconds: number, gravity: number): void {
  particle.speed = Math.max(0, particle.speed + particle.gain * seconds);
  const way = particle.speed * seconds;
  particle.fall += gravity * seconds;
  particle.x += particle.right * way;
  particle.y += particle.down * way + particle.fall * seconds;
  particle.angle += particle.spin * seconds;
}
