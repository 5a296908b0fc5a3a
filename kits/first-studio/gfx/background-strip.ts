import { Container, Sprite, type Texture } from 'pixi.js';

// Neighbours overlap, or a hairline would show between them.
const OVERLAP = 2;

/** Where the tiles of a picture go that fills a screen: scaled to its height, side by side. */
export function stripTiles(texture: Texture, width: number, height: number): { scale: number; xs: number[] } {
  const scale = height / texture.height;
  const step = Math.max(texture.width * scale - OVERLAP, 16);
  const xs: number[] = [];
  for (let x = 0; x < width; x += step) xs.push(x);
  return { scale, xs };
}

/** The background of a screen that covers everything. */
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
  /** The picture has come late: its tiles begin anew, as large as it is. */
  private readonly layAgain = () => {
    for (const tile of this.tiles.splice(0)) tile.destroy();
    this.layout(this.size.width, this.size.height);
  };
}
