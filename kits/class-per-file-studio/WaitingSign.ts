import { Graphics } from 'pixi.js';
import { VEIL } from '../../platform/veil.ts';
import { repeatBackground } from './background.ts';
import { settings, ticker } from './globals.ts';
import { Layer } from './Layer.ts';

const LIGHTS = 8;
const RADIUS = 34;
const TURNS_A_SECOND = 0.8;
/** A short wait shows no ring, which would only flash. */
const DELAY = 0.3;

/** Between two screens, while files are on their way: the last place, half lit, and a ring of lights that turns. */
export class WaitingSign extends Layer {
  private readonly ring = new Graphics();

  constructor() {
    super();
    repeatBackground(this);
    const shade = this.addShade(0);
    this.tweens.to(shade, { alpha: VEIL.alpha }, DELAY);
    const { ring } = this;
    for (let i = 0; i < LIGHTS; i++) {
      const angle = (i / LIGHTS) * 2 * Math.PI;
      const part = (i + 1) / LIGHTS;
      ring
        .circle(RADIUS * Math.cos(angle), RADIUS * Math.sin(angle), 4 + 4 * part)
        .fill({ color: 0xffffff, alpha: part });
    }
    ring.position.set(settings().CANVAS_WIDTH / 2, settings().CANVAS_HEIGHT / 2);
    ring.alpha = 0;
    this.addChild(ring);
    this.tweens.to(ring, { alpha: 1 }, DELAY, { delay: DELAY });
    ticker().animate(this);
  }

  advance(seconds: number): void {
    this.ring.rotation += seconds * TURNS_A_SECOND * 2 * Math.PI;
  }
}
