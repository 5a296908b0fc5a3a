import { Container } from 'pixi.js';
import type { DepthObject } from '../../../kits/class-per-file-studio/ball-3d/sort-depth.ts';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { createBitmap } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import { settings } from '../globals.ts';
import { Net } from './Net.ts';

/** The goal, with its frame in front of its net. */
export class CGoal implements DepthObject {
  private readonly container = new Container();
  private readonly net: Net;

  constructor(x: number, y: number, parent: Container, tweens: Tweens) {
    this.container.position.set(x, y);
    this.net = new Net(getSprite('net'), tweens);
    this.container.addChild(this.net, createBitmap(getSprite('goal')));
    parent.addChild(this.container);
  }

  /** Shakes the net where the ball hits it. `strength` is from 0 to 1. */
  shake({ x, y }: Spot, strength: number): void {
    this.net.bulge({ x: x - this.container.x, y: y - this.container.y }, strength);
  }

  getObject(): Container {
    return this.container;
  }

  getDepthPos(): number {
    return settings.GOAL_SPRITE_SWAP_Y;
  }
}
