import { Texture } from 'pixi.js';
import type { Load } from '../../../platform/loading.ts';
import { cutSheet, loadTexture, type Places } from '../../../platform/sheet.ts';

/** The place of each picture by name, as the build writes it: each value is a `Place`. */
export type AtlasTable = Record<string, readonly number[]>;

/** Pixels per game unit. All pictures in one file must have the same density. */
type Density = number | ((name: string) => number);
const densityOf = (density: Density, name: string) => (typeof density === 'number' ? density : density(name));

/** Converts the places from pixels to units. */
function inUnits(table: AtlasTable, density: Density): Places {
  // The ninth value is the number of the file.
  const scaled = (place: readonly number[], by: number) => place.map((value, i) => (i < 8 ? value / by : value));
  const places = Object.entries(table).map(([name, place]) => [name, scaled(place, densityOf(density, name))]);
  return Object.fromEntries(places) as unknown as Places;
}

/**
 * Named pictures in one or several files. Their sizes are known before the files are loaded, so that screens can be
 * laid out without them. Each picture appears when its file is loaded.
 */
export class Atlas {
  readonly images: Record<string, Texture>;
  private files: { names: readonly string[]; load: Load }[];

  constructor(file: string, table: AtlasTable, density: Density = 1) {
    const places = inUnits(table, density);
    this.images = cutSheet(Texture.EMPTY, places);
    // With `dynamic`, sprites that already show a picture are updated when it is loaded.
    for (const image of Object.values(this.images)) image.dynamic = true;
    const numberOf = (name: string) => places[name]![8] ?? 0;
    const numbers = [...new Set(Object.keys(places).map(numberOf))].sort();
    this.files = numbers.map((number) => {
      const names = Object.keys(places).filter((name) => numberOf(name) === number);
      const fill = (whole: Texture) =>
        fillIn(
          names.map((name) => this.images[name]!),
          whole,
          densityOf(density, names[0]!),
        );
      const address = number ? file.replace(/\.\w+$/, `-${number}$&`) : file;
      return { names, load: async () => fill(await loadTexture(address, fill)) };
    });
  }

  /**
   * Returns functions that load the files with these pictures, or all remaining files if there is no pattern. Each file
   * is returned only once.
   */
  take(pictures = /./): Load[] {
    const isWanted = ({ names }: { names: readonly string[] }) => names.some((name) => pictures.test(name));
    const taken = this.files.filter(isWanted);
    this.files = this.files.filter((file) => !taken.includes(file));
    return taken.map(({ load }) => load);
  }
}

/** One picture in one file. Its size is only known after its 'update' event. */
export class LatePicture {
  readonly texture = new Texture({ source: Texture.EMPTY.source, dynamic: true });
  readonly load: Load;

  constructor(address: string, density = 1) {
    const fill = (whole: Texture) => fillIn([this.texture], whole, density);
    this.load = async () => fill(await loadTexture(address, fill));
  }
}

function fillIn(images: readonly Texture[], whole: Texture, density: number): void {
  const { source } = whole;
  // All pictures that can't be loaded share this source, so it must not be changed.
  if (whole !== Texture.EMPTY) source.resolution = density;
  for (const image of images) {
    image.source = source;
    image.update();
    // A picture that failed to load may still arrive later.
    image.dynamic = whole === Texture.EMPTY;
  }
}
