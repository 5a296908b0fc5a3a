import { Texture } from 'pixi.js';
import type { Load } from '../../../platform/loading.ts';
import { cutSheet, loadTexture, type Places } from '../../../platform/sheet.ts';

/** As the builder writes it: a `Place` for each name. */
export type AtlasTable = Record<string, readonly number[]>;

/** This many pixels make a unit of the game; those of one file are alike. */
type Density = number | ((name: string) => number);
const densityOf = (density: Density, name: string) => (typeof density === 'number' ? density : density(name));

/** The same places in units. */
function inUnits(table: AtlasTable, density: Density): Places {
  // The ninth value is the number of the file.
  const scaled = (place: readonly number[], by: number) => place.map((value, i) => (i < 8 ? value / by : value));
  const places = Object.entries(table).map(([name, place]) => [name, scaled(place, densityOf(density, name))]);
  return Object.fromEntries(places) as unknown as Places;
}

/**
 * Named pictures in one or several files. Their sizes are known from the start, so that a screen is laid out the same
 * without them; what comes late takes its place.
 */
export class Atlas {
  readonly images: Record<string, Texture>;
  private files: { names: readonly string[]; load: Load }[];

  constructor(file: string, table: AtlasTable, density: Density = 1) {
    const places = inUnits(table, density);
    this.images = cutSheet(Texture.EMPTY, places);
    // Who shows a picture already hears when it arrives.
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

  /** Loads the files that hold such pictures, without a pattern all that are left. Each file is handed out once. */
  take(pictures = /./): Load[] {
    const isWanted = ({ names }: { names: readonly string[] }) => names.some((name) => pictures.test(name));
    const taken = this.files.filter(isWanted);
    this.files = this.files.filter((file) => !taken.includes(file));
    return taken.map(({ load }) => load);
  }
}

/** One picture in one file. Whoever needs its size hears its 'update'. */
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
  // One that can't be had is everybody's.
  if (whole !== Texture.EMPTY) source.resolution = density;
  for (const image of images) {
    image.source = source;
    image.update();
    // One that was given up may still come.
    image.dynamic = whole === Texture.EMPTY;
  }
}
