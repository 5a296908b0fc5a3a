import type { TO_Object } from './TO_Object.ts';

/** Numbers per tile in `tileData`: x, y, frame, and the 2 × 2 matrix a, b, c, d. */
export const TILE = 7;

/**
 * All sprites of the current screen. In each frame they become one flat list of tiles, sorted by depth. A screen calls
 * `update1`, does its own work, calls `update2`, may add further tiles, and calls `update3`.
 */
export class DisplayWorld {
  readonly castList: TO_Object[] = [];
  readonly tileData: number[] = [];
  private readonly actorsToRemove = new Set<TO_Object>();

  /**
   * `grain` is the smallest distance that the display can show. Corners are rounded to it, so that pictures are sharp.
   */
  constructor(private readonly grain: () => number = () => 1) {}

  add<Sprite extends TO_Object>(sprite: Sprite): Sprite {
    this.castList.push(sprite);
    return sprite;
  }

  update1(): void {
    this.tileData.length = 0;
  }

  update2(): void {
    this.superSort();
    const grain = this.grain();
    const snapped = (value: number) => Math.round(value / grain) * grain;
    // Sprites that are added during this loop wait for the next frame.
    for (const sprite of [...this.castList]) {
      if (!sprite.ACTIVE) continue;
      sprite.update();
      const { position, offX, offY, myScaleX: sx, myScaleY: sy, myAngle } = sprite;
      const [cos, sin] = [Math.cos(myAngle), Math.sin(myAngle)];
      this.tileData.push(
        snapped(position.x - offX * sx * cos + offY * sy * sin),
        snapped(position.y - offX * sx * sin - offY * sy * cos),
        sprite.baseFrame + sprite.animFrame,
        sx * cos,
        sx * sin,
        -sy * sin,
        sy * cos,
      );
    }
  }

  update3(): void {
    this.reallyRemoveActors();
  }

  /** Sprites of equal depth keep their order. */
  superSort(): void {
    this.castList.sort((a, b) => a.depth - b.depth);
  }

  /** Removes a sprite at the end of the frame. It is still drawn in this one. */
  safeRemoveActor(sprite: TO_Object): void {
    this.actorsToRemove.add(sprite);
  }

  removeAllActors(): void {
    for (const sprite of this.castList) this.actorsToRemove.add(sprite);
  }

  reallyRemoveActors(): void {
    if (this.actorsToRemove.size === 0) return;
    const left = this.castList.filter((sprite) => !this.actorsToRemove.has(sprite));
    this.castList.splice(0, this.castList.length, ...left);
    this.actorsToRemove.clear();
  }
}
