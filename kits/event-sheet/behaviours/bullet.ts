import { angleOf, cosine, type Point, sine } from '../geometry/angles.ts';
import { type Disc, type Shape, shapeOf } from '../geometry/outline.ts';
import { type Contact, contact } from '../geometry/overlap.ts';
import type { Behaviour, Thing } from '../scene/thing.ts';

interface BulletOptions {
  speed?: number;
  angle?: number;
  /** Pixels a second, each second. */
  acceleration?: number;
  gravity?: number;
  /**
   * Objects to bounce off. List moving ones first: a bullet that is caught between two solids ends up outside the last
   * one.
   */
  solids?: readonly Thing[];
}

// Longest distance between two checks for solids, as a share of the radius.
const STRIDE = 0.2;
const TRIES = 12;
// Smallest steepness at which the bullet leaves a solid along its new direction, because a flatter way would be too
// long. 0 is along the surface, 1 straight away from it.
const FLAT = 0.3;

/** Moves an object straight ahead. It bounces off solids like a disc, without losing speed. */
export class Bullet implements Behaviour {
  angle: number;
  acceleration: number;
  gravity: number;
  enabled = true;
  /** The solids that the bullet has hit in the last step. */
  readonly met = new Set<Thing>();
  /** The solids that the bullet has already bounced off in this part of the step. */
  private readonly turned = new Set<Thing>();
  private pace: number;

  constructor(
    private readonly thing: Thing,
    private readonly options: BulletOptions = {},
  ) {
    this.pace = options.speed ?? 0;
    this.angle = options.angle ?? thing.angle;
    this.acceleration = options.acceleration ?? 0;
    this.gravity = options.gravity ?? 0;
  }

  get speed(): number {
    return this.pace;
  }

  /** Keeps the direction. An object at rest has none, so it starts to the right. */
  set speed(speed: number) {
    if (this.pace === 0 && speed !== 0) this.angle = 0;
    this.pace = speed;
  }

  /** Bounces off an object that isn't in `solids`. */
  bounceOff(solid: Thing): void {
    const hit = contact({ centre: this.thing, radius: this.radius }, shapeOf(solid));
    const x = cosine(this.angle);
    const y = sine(this.angle);
    const inward = hit ? x * hit.x + y * hit.y : 0;
    this.angle = hit && inward < 0 ? reflect(x, y, hit, inward) : (this.angle + 180) % 360;
  }

  step(seconds: number): void {
    this.met.clear();
    if (!this.enabled || seconds === 0) return;
    this.pace = Math.max(0, this.pace + this.acceleration * seconds);
    if (this.gravity !== 0) this.fall(this.gravity * seconds);
    if (this.pace === 0) return;
    const { solids } = this.options;
    if (!solids) {
      this.go(this.pace * seconds);
      return;
    }
    const shapes = solids.map(shapeOf);
    const disc = { centre: this.thing, radius: this.radius };
    const parts = Math.max(1, Math.ceil((this.pace * seconds) / (disc.radius * STRIDE)));
    for (let i = 0; i < parts; i++) {
      this.go((this.pace * seconds) / parts);
      this.leave(disc, shapes, solids, seconds);
    }
  }

  private get radius(): number {
    const { outline, width, height } = this.thing;
    if (outline && 'radius' in outline) return outline.radius * Math.abs(width);
    return Math.min(Math.abs(width), Math.abs(height)) / 2;
  }

  private go(length: number): void {
    this.thing.x += cosine(this.angle) * length;
    this.thing.y += sine(this.angle) * length;
  }

  private fall(speed: number): void {
    const x = cosine(this.angle) * this.pace;
    const y = sine(this.angle) * this.pace + speed;
    this.pace = Math.hypot(x, y);
    this.angle = angleOf(x, y);
  }

  /**
   * Bounces off all solids that the bullet overlaps, and moves out of them. It tries several times, because the way out
   * of one solid may lead into another.
   */
  private leave(disc: Disc, shapes: readonly Shape[], solids: readonly Thing[], seconds: number): void {
    const { thing, turned } = this;
    turned.clear();
    for (let i = 0, free = false; i < TRIES && !free; i++) {
      free = true;
      for (let n = 0; n < solids.length; n++) {
        const hit = contact(disc, shapes[n]!);
        if (!hit) continue;
        free = false;
        const solid = solids[n]!;
        this.met.add(solid);
        if (!turned.has(solid)) {
          turned.add(solid);
          this.bounce(hit, solid, seconds);
          // Move out along the new direction, as if the bullet had turned exactly at the surface.
          const steep = cosine(this.angle) * hit.x + sine(this.angle) * hit.y;
          if (steep > FLAT) {
            this.go((hit.depth + 0.01) / steep);
            continue;
          }
        }
        thing.x += hit.x * (hit.depth + 0.01);
        thing.y += hit.y * (hit.depth + 0.01);
      }
    }
  }

  private bounce(normal: Contact, solid: Thing, seconds: number): void {
    const x = cosine(this.angle);
    const y = sine(this.angle);
    const inward = x * normal.x + y * normal.y;
    if (inward < 0) this.angle = reflect(x, y, normal, inward);
    else {
      // The bullet wasn't flying into the solid. So the solid has run into the bullet, and pushes it away.
      const push = (solid.went.x * normal.x + solid.went.y * normal.y) / seconds / this.pace;
      if (push > inward) this.angle = reflect(x, y, normal, inward - push);
    }
  }
}

const reflect = (x: number, y: number, normal: Point, inward: number) =>
  angleOf(x - 2 * inward * normal.x, y - 2 * inward * normal.y);
