import { LinearMipmapLinearFilter, RepeatWrapping, Texture } from 'three';
import { loadImage } from '../../../platform/images.ts';
import type { Load } from '../../../platform/loading.ts';

/** Pictures of the hall. Until one is there, and where it can't be had, its own colour stands in for it. */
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
      // Its size changes: the graphics card must forget the old one.
      texture.dispose();
      texture.image = image;
      texture.needsUpdate = true;
    };
    this.loads.push(async () => fill(await loadImage(`${this.folder}/${name}.webp`, fill, true)));
    return texture;
  }
}

/** Most web views don't give the card the pictures of a page that was opened as a file: they would be black. */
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
