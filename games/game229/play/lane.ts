import { wholeBetween } from '../../../platform/random.ts';
import type { PictureName } from '../assets.ts';
import type { Archery } from '../world.ts';

export const treeNum = 10;

interface Tree {
  name: PictureName;
  scale: number;
}

/** The landscape behind the target, and two rows of trees that lead to it. */
export class Lane {
  /** Pairs of trees, from the far end of the lane to the near end. */
  private readonly trees: readonly (readonly [left: Tree, right: Tree])[];

  constructor(
    private readonly game: Archery,
    readonly scene: number,
  ) {
    const { random } = game.studio.world;
    const tree = (): Tree => ({
      name: `tree${scene}${wholeBetween(random, 0, 2)}` as PictureName,
      scale: 0.9 + 0.1 * random(),
    });
    this.trees = Array.from({ length: treeNum }, () => [tree(), tree()]);
  }

  renderHorizon(zoom: number, horizonY: number): void {
    const { ctx, canvas, assetLib } = this.game.studio;
    const img = assetLib.getImg(`horizon${this.scene}`);
    // If the window is larger than the picture, the picture is enlarged.
    const scale = Math.max(zoom, canvas.width / img.width, horizonY / img.height);
    const [width, height] = [img.width * scale, img.height * scale];
    ctx.drawImage(img, (canvas.width - width) / 2, horizonY - height, width, height);
  }

  /** While the view pans, the ground is drawn in strips. Far strips move less than near ones. */
  renderGround(zoom: number, horizonY: number, pan: number, strips: number): void {
    const { ctx, canvas, assetLib } = this.game.studio;
    const img = assetLib.getImg(`ground${this.scene}`);
    const middle = canvas.width / 2;
    const scale = Math.max(zoom, (canvas.height - horizonY) / img.height, canvas.width / img.width);
    const width = img.width * scale;
    if (strips === 1) {
      ctx.drawImage(img, middle - width / 2, horizonY, width, img.height * scale);
      return;
    }
    const high = img.height / strips;
    for (let strip = 0; strip < strips && horizonY + strip * high * scale < canvas.height; strip++)
      ctx.drawImage(
        img,
        0,
        strip * high,
        img.width,
        Math.min(high + 1, img.height - strip * high),
        middle - width / 2 - ((pan * strip) / strips) * scale,
        horizonY + strip * high * scale,
        width,
        high * scale + 1,
      );
  }

  renderTrees(zoom: number, horizonY: number, pan: number): void {
    const { pictures, studio } = this.game;
    const middle = studio.canvas.width / 2;
    for (const [j, pair] of this.trees.entries())
      for (const [side, { name, scale }] of pair.entries()) {
        const size = ((j + 2) ** 3 / 900 + 0.25) * scale;
        const { width, height } = pictures.frame(name);
        const out = (side === 0 ? 1 : -1) * (50 * j * size + 150);
        const left = middle - ((width * size) / 2 + out + (pan * (size - 0.2)) / 6.5) * zoom;
        const top = horizonY - height * size * zoom + ((12 * j + 15) * size + 10) * zoom;
        pictures.at(name, left, top, width * size * zoom, height * size * zoom);
      }
  }
}
