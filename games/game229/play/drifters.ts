import { AnimSprite } from '../../../kits/canvas-studio/sprites.ts';
import type { Archery } from '../world.ts';

const RADIAN = Math.PI / 180;
/** The wind on the start screen. */
const BREEZE = { windPower: 1, windDir: 25 * RADIAN };
/** Pixels beyond the edges of the screen at which a drifter is out of sight. */
const BEYOND = { x: 120, y: 100 };

const around = (at: number, size: number, beyond: number, scale: number) => {
  if (at > size + beyond * scale) return -beyond;
  return at < -beyond ? size + beyond * scale : at;
};

/** Seeds and petals in the air, which show the direction of the wind. */
export class Drifter extends AnimSprite {
  /** Movement of this drifter, which is added to the wind's. */
  driftX: number;
  driftY: number;

  constructor(
    private readonly game: Archery,
    x: number,
    y: number,
  ) {
    super(game.studio.assetLib.getData('drifters'), 15, 45, 'ambient');
    const { random } = game.studio.world;
    this.driftX = random() - 0.5;
    this.driftY = random() - 0.5;
    this.frameInc = Math.floor(random() * 18);
    this.scaleX = this.scaleY = 0.8 + 0.4 * random();
    // Each drifter is turned by another angle. Otherwise all four would look the same.
    this.rotation = random() - 0.5;
    this.x = x;
    this.y = y;
  }

  update(): void {
    const { studio, archeryView, hud } = this.game;
    const { width, height } = studio.canvas;
    this.updateAnimation(studio.delta);
    this.scaleX = archeryView?.zoomScale ?? 1;
    const { windPower, windDir } = archeryView?.isStartScreen || !hud ? BREEZE : hud;
    const way = 50 * this.scaleX * studio.delta;
    this.x = around(this.x + (this.driftX + windPower) * Math.cos(windDir) * way, width, BEYOND.x, this.scaleX);
    this.y = around(this.y + (this.driftY + windPower) * Math.sin(windDir) * way, height, BEYOND.y, this.scaleX);
  }
}

/** Four drifters, one in the middle of each quarter of the screen. */
export function drifters(game: Archery): Drifter[] {
  const { width, height } = game.studio.canvas;
  return [0, 1, 2, 3].map((i) => new Drifter(game, (width / 4) * (i % 2 ? 3 : 1), (height / 4) * (i > 1 ? 3 : 1)));
}

export function playDrifters({ aDrifters, studio }: Archery): void {
  for (const drifter of aDrifters) {
    drifter.update();
    drifter.renderSimple(studio.ctx);
  }
}
