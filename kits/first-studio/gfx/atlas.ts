import { Texture } from 'pixi.js';
import type { Load } from '../../../platform/loading.ts';
import { cutSheet, loadTexture, type Place } from '../../../platform/sheet.ts';

/** As the builder writes it: where a picture lies, and last the number of its file, if that isn't the first. */
export type AtlasTable = Record<string, readonly number[]>;

const NUMBER = 8;

/**
 * Named pictures in one or several files. Their sizes are known from the start, so that a screen is laid out the same
 * without them; what comes late takes its place.
 */
export class Atlas {
  readonly images: Record<string, Texture> = {};
  /** One for each file. */
  readonly loads: readonly Load[];

  constructor(file: string, table: AtlasTable) {
    const files: Texture[][] = [];
    for (const [name, place] of Object.entries(table)) {
      const { image } = cutSheet(Texture.EMPTY, { image: place.slice(0, NUMBER) as unknown as Place });
      // Who shows it already hears when it arrives.
      image!.dynamic = true;
      this.images[name] = image!;
      (files[place[NUMBER] ?? 0] ??= []).push(image!);
    }
    this.loads = files.map((images, i) => {
      const fill = (whole: Texture) => fillIn(images, whole);
      const address = i ? file.replace(/\.\w+$/, `-${i}$&`) : file;
      return async () => fill(await loadTexture(address, fill));
    });
  }
}

/** One picture in one file. Whoever needs its size hears its 'update'. */
export class LatePicture {
  readonly texture = new Texture({ source: Texture.EMPTY.source, dynamic: true });
  readonly load: Load;

  constructor(address: string) {
    const fill = (whole: Texture) => fillIn([this.texture], whole);
    this.load = async () => fill(await loadTexture(address, fill));
  }
}

function fillIn(images: readonly Texture[], { source }: Texture): void {
  for (const image of images) {
    image.source = source;
    image.update();
    image.dynamic = false;
  }
}
