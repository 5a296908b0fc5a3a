import { LinearMipmapLinearFilter, RepeatWrapping, Texture } from 'three';
import { loadImage } from '../../../platform/images.ts';
import type { Load } from '../../../platform/loading.ts';

/**
 * The textures of the hall. Each has a plain colour until its picture has loaded, and keeps it if the picture can't be
 * used.
 */
export class HallTextures {
  readonly loads: Load[] = [];

  constructor(private readonly folder: string) {}

  add(name: string, colour: string, repeats = false): Texture {
    const texture = new Texture(plain(colour));
    texture.minFilter = LinearMipmapLinearFilter;
    texture.anisotropy = 8;
    if (repeats) texture.wrapS = texture.wrapT = RepeatWrapping;
    texture.needsUpdate = true;
    const fill = (image: HTMLImageElement | null) => {
      if (!image || !isForCard(image)) return;
      // The picture has another size, so the graphics card must release the old texture.
      texture.dispose();
      texture.image = image;
      texture.needsUpdate = true;
    };
    this.loads.push(async () => fill(await loadImage(`${this.folder}/${name}.webp`, fill, true)));
    return texture;
  }
}

/**
 * Whether the graphics card can use the picture. In most web views, it would be black if the page was opened as a file.
 */
function isForCard(image: HTMLImageElement): boolean {
  if (self.origin !== 'null') return true;
  const context = document.createElement('canvas').getContext('2d')!;
  context.drawImage(image, 0, 0, 1, 1);
  try {
    return context.getImageData(0, 0, 1, 1) !== null;
  } catch {
    return false;
  }
}

function plain(colour: string): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 2;
  const context = canvas.getContext('2d')!;
  context.fillStyle = colour;
  context.fillRect(0, 0, 2, 2);
  return canvas;
}
