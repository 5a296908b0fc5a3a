import { Container, Sprite, type Texture } from 'pixi.js';

// Neighbouring tiles overlap, because otherwise a thin gap would be visible between them.
const OVERLAP = 2;

/** Places tiles side by side, so that they fill a screen. The picture is scaled to the height of the screen. */
export function stripTiles(texture: Texture, width: number, height: number): { scale: number; xs: number[] } {
  const scale = height / texture.height;
  const step = Math.max(texture.width * scale - OVERLAP, 16);
  const xs: number[] = [];
  for (let x = 0; x < width; x += step) xs.push(x);
  return { scale, xs };
}

/** The background of a screen that covers the whole window. */
export class BackgroundStrip extends Container {
  private readonly tiles: Sprite[] = [];
  private size = { width: 0, height: 0 };

  constructor(private readonly texture: Texture) {
    super();
    texture.on('update', this.layAgain);
  }

  override destroy(options?: Parameters<Container['destroy']>[0]): void {
    this.texture.off('update', this.layAgain);
    super.destroy(options);
  }

  layout(width: number, height: number): void {
    this.size = { width, height };
    const { scale, xs } = stripTiles(this.texture, width, height);
    xs.forEach((x, i) => {
      const tile = (this.tiles[i] ??= this.addChild(new Sprite(this.texture)));
      tile.scale.set(scale);
      tile.x = x;
    });
    this.tiles.forEach((tile, i) => {
      tile.visible = i < xs.length;
    });
  }
  /** Creates new tiles when the picture is loaded, because only then its size is known. */
  private readonly layAgain = () => {
    for (const tile of this.tiles.splice(0)) tile.destroy();
    this.layout(this.size.width, this.size.height);
  };
}
