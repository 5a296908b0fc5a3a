import { Container, Matrix, Sprite } from 'pixi.js';
import { TILE } from '../sprites/DisplayWorld.ts';
import type { FrameLooks } from './FrameLooks.ts';
import type { Places } from './Places.ts';

/** Draws the list of tiles that `DisplayWorld` makes. */
export class Tiles extends Container {
  private readonly sprites: Sprite[] = [];
  private readonly matrix = new Matrix();

  constructor(
    private readonly looks: FrameLooks,
    private readonly places: Places,
  ) {
    super();
  }

  /** `pixels` are the display's pixels per unit. */
  show(tileData: readonly number[], pixels: number): void {
    let used = 0;
    for (let i = 0; i < tileData.length; i += TILE) {
      const [x, y, frame] = [tileData[i]!, tileData[i + 1]!, tileData[i + 2]!];
      const [a, b, c, d] = [tileData[i + 3]!, tileData[i + 4]!, tileData[i + 5]!, tileData[i + 6]!];
      if (this.places.stands(frame)) continue;
      const size = Math.max(Math.hypot(a, b), Math.hypot(c, d));
      const look = size > 0 ? this.looks.of(frame, pixels * size, a * d - b * c < 0) : undefined;
      if (!look) continue;
      const { texture, k, left, top } = look;
      const sprite = (this.sprites[used] ??= this.addChild(new Sprite()));
      used++;
      sprite.visible = true;
      sprite.texture = texture;
      sprite.setFromMatrix(this.matrix.set(a / k, b / k, c / k, d / k, x - left * a - top * c, y - left * b - top * d));
    }
    for (; used < this.sprites.length; used++) this.sprites[used]!.visible = false;
  }
}
