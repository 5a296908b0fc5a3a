import { Container, type Sprite, type Texture } from 'pixi.js';
import { quad } from '../../../platform/ease.ts';
import type { Layer } from '../Layer.ts';
import { createCentred } from './sprites.ts';

const SECONDS = 0.22;
/** Largest number of lights that are visible at once. */
const LIGHTS = 5;

/** Flashes a light where the ball hits something. */
export class HitLights extends Container {
  private readonly lights: Sprite[];
  private next = 0;

  /** `picture` shows a soft white light. */
  constructor(
    private readonly parentLayer: Layer,
    picture: Texture,
  ) {
    super();
    parentLayer.addChild(this);
    this.lights = Array.from({ length: LIGHTS }, () => {
      const light = this.addChild(createCentred(picture));
      light.alpha = 0;
      return light;
    });
  }

  flash(x: number, y: number): void {
    const light = this.lights[this.next]!;
    this.next = (this.next + 1) % LIGHTS;
    const { tweens } = this.parentLayer;
    light.position.set(x, y);
    light.alpha = 1;
    light.scale.set(0.8);
    tweens.to(light, { alpha: 0 }, SECONDS, { ease: quad.in });
    tweens.to(light.scale, { x: 2.6, y: 2.6 }, SECONDS, { ease: quad.out });
  }
}
