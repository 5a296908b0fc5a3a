import { Container, type Sprite } from 'pixi.js';
import type { Point2 } from '../../../kits/class-per-file-studio/geometry/CVector2.ts';
import { getSprite, globals, ticker } from '../../../kits/class-per-file-studio/globals.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { settings } from '../globals.ts';

const SMALLEST = 0.3;

interface Light {
  readonly sprite: Sprite;
  size: number;
  /** In milliseconds. */
  age: number;
}

/** A place that the ball passes between two ticks. `at` is the moment: 0 at the first tick, 1 at the second one. */
interface Spot {
  x: number;
  y: number;
  at: number;
}

/** The lights that a ball leaves behind. All lights exist from the start, invisible, and are used again and again. */
export class CBallTrajectory extends Container {
  private readonly lights: Light[];
  private countdown = settings.MS_SPAWN_TIME_BALL_TRAJECTORY;
  private spots: Spot[] = [];
  private step = 0;
  /** The colour of new lights. */
  colour = 0xffffff;

  /** `steps`: how often `update` is called per tick. */
  constructor(
    parent: Container,
    private readonly steps = settings.PHYSICS_ITERATIONS,
  ) {
    super();
    parent.addChild(this);
    const image = getSprite('ball_trajectory');
    this.lights = Array.from({ length: settings.BALL_TRAJ_INSTANCE }, () => {
      const sprite = this.addChild(createCentred(image));
      sprite.alpha = 0;
      return { sprite, size: 1, age: settings.MS_TIME_FADE_BALL_TRAJ };
    });
    ticker().animate(this);
  }

  update(position: Point2): void {
    // Show the remaining lights of the last tick.
    if (this.step === 0) this.draw(1);
    this.step++;
    if (this.countdown >= 0) {
      this.countdown -= globals.s_iTimeElaps;
      return;
    }
    this.countdown = settings.MS_SPAWN_TIME_BALL_TRAJECTORY;
    this.spots.push({ x: position.getX(), y: position.getY(), at: this.step / this.steps });
  }

  /** Called at the end of a tick. */
  noteTick(): void {
    this.step = 0;
  }

  /** Shows the lights that the ball has passed. `between` is the time since the last tick, in ticks. */
  draw(between: number): void {
    while (this.spots[0] && this.spots[0].at <= between) this.light(this.spots.shift()!);
  }

  advance(seconds: number): void {
    const { MS_TIME_FADE_BALL_TRAJ: life } = settings;
    for (const light of this.lights) {
      if (light.age >= life) continue;
      light.age += seconds * 1000;
      const gone = Math.min(1, light.age / life);
      light.sprite.alpha = 1 - gone;
      light.sprite.scale.set(light.size + (SMALLEST - light.size) * gone);
    }
  }

  private light({ x, y }: Spot): void {
    const free = this.lights.find(({ age }) => age >= settings.MS_TIME_FADE_BALL_TRAJ) ?? this.lights[0];
    if (!free) return;
    free.age = 0;
    free.size = 0.5 + 0.5 * Math.random();
    free.sprite.position.set(x, y);
    free.sprite.alpha = 1;
    free.sprite.tint = this.colour;
    free.sprite.scale.set(free.size);
  }
}
