import { Texture } from 'pixi.js';
import { cutSheet, loadQuickTexture, type Places } from '../../platform/sheet.ts';

export interface SpriteEntry {
  key: string;
  path: string;
  /** Of a packed sheet: each picture in it is there by its own name. */
  places?: Places;
}

/** The game's pictures by key. They are loaded in batches and stay for as long as the page. */
export class CSpriteLibrary {
  private readonly textures = new Map<string, Texture>();
  private readonly ready = new Set<Texture>();
  private batch: SpriteEntry[] = [];
  private loaded: () => void = () => {};
  private allLoaded: () => void = () => {};

  /**
   * `use` makes a picture ready to be drawn. That takes long enough to hold up a frame of play: it happens when a screen
   * asks for the picture, as it is built.
   */
  constructor(
    private readonly use: (texture: Texture) => void = () => {},
    private readonly load = loadQuickTexture,
  ) {}

  /** Starts an empty batch; pictures of earlier ones stay. */
  init(imageLoaded: () => void, allLoaded: () => void, owner: object): void {
    this.batch = [];
    this.loaded = imageLoaded.bind(owner);
    this.allLoaded = allLoaded.bind(owner);
  }

  addSprite(key: string, path: string): void {
    this.batch.push({ key, path });
  }

  getNumSprites(): number {
    return this.batch.length;
  }

  loadSprites(): void {
    const { batch, loaded, allLoaded } = this;
    void Promise.all(batch.map((entry) => this.loadSprite(entry).then(loaded))).then(allLoaded);
  }

  /**
   * A picture that can't be had counts as loaded too, and draws nothing. One that comes late is there for the screens
   * that are built after it; `late` hears of it.
   */
  async loadSprite({ key, path, places }: SpriteEntry, late = () => {}): Promise<void> {
    const take = (whole: Texture) => {
      const textures = places ? cutSheet(whole, places) : { [key]: whole };
      for (const [name, texture] of Object.entries(textures)) this.textures.set(name, texture);
    };
    const takeLate = (whole: Texture) => {
      take(whole);
      late();
    };
    take(await this.load(path, takeLate));
  }

  getSprite(key: string): Texture {
    const texture = this.peekSprite(key);
    if (!this.ready.has(texture)) {
      this.ready.add(texture);
      this.use(texture);
    }
    return texture;
  }

  /** For a picture that isn't drawn yet, or only now and then: see `PassingFrames`. */
  peekSprite(key: string): Texture {
    return this.textures.get(key) ?? Texture.EMPTY;
  }

  /** Whether it can be seen. One of a sheet that was given up has its size all the same, so that buttons can be pressed. */
  hasSprite(key: string): boolean {
    return this.peekSprite(key).source !== Texture.EMPTY.source;
  }
}

/** Pictures in files of their own. Their keys are the files' names, which end in .png unless told: "bg_menu.webp". */
export const spriteEntries = (folder: string, names: readonly string[], jpegs: readonly string[] = []): SpriteEntry[] =>
  names.map((name) => {
    const [key = name, ending = jpegs.includes(name) ? 'jpg' : 'png'] = name.split('.');
    return { key, path: `${folder}${key}.${ending}` };
  });

/** Many small pictures packed into one file or several, with the table that the builder writes beside them. */
export function sheetEntries(path: string, table: Record<string, readonly number[]>): SpriteEntry[] {
  const files: Record<string, readonly number[]>[] = [];
  for (const [name, place] of Object.entries(table)) {
    const file = place[8] ?? 0;
    files[file] = { ...files[file], [name]: place.slice(0, 8) };
  }
  return files.map((places, file) => {
    const address = file === 0 ? path : path.replace(/\.\w+$/, `-${file}$&`);
    return { key: address, path: address, places: places as unknown as Places };
  });
}
