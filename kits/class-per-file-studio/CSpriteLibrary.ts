import { Texture } from 'pixi.js';
import { cutSheet, loadQuickTexture, type Places } from '../../platform/sheet.ts';

export interface SpriteEntry {
  key: string;
  path: string;
  /** Places of the pictures in a sprite sheet. Each picture has its own key. */
  places?: Places;
}

/** The game's pictures by key. They stay in memory while the page is open. */
export class CSpriteLibrary {
  private readonly textures = new Map<string, Texture>();
  private readonly ready = new Set<Texture>();
  private batch: SpriteEntry[] = [];
  private loaded: () => void = () => {};
  private allLoaded: () => void = () => {};

  /** `use` prepares a picture for drawing. That can delay a frame, so it happens while a screen is being built. */
  constructor(
    private readonly use: (texture: Texture) => void = () => {},
    private readonly load = loadQuickTexture,
  ) {}

  /** Starts an empty batch. Pictures of earlier batches stay. */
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
   * A picture that can't be loaded counts as loaded too, and draws nothing. If it arrives later, `late` is called, and
   * the screens that are built after that show it. Pictures of a sheet also appear on the screens that are open, but
   * frames that were cut from them don't.
   */
  async loadSprite({ key, path, places }: SpriteEntry, late = () => {}): Promise<void> {
    const take = (whole: Texture) => {
      const textures = places ? cutSheet(whole, places) : { [key]: whole };
      for (const [name, texture] of Object.entries(textures)) this.textures.set(name, texture);
    };
    const takeLate = (whole: Texture) => {
      if (!places) take(whole);
      for (const name in places) {
        const texture = this.textures.get(name)!;
        texture.source = whole.source;
        texture.update();
        this.ready.delete(texture);
      }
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

  /** Returns a picture without preparing it, for pictures that are drawn later or rarely: see `PassingFrames`. */
  peekSprite(key: string): Texture {
    return this.textures.get(key) ?? Texture.EMPTY;
  }

  /**
   * Whether a picture is loaded. If a sheet has failed, its pictures still have a size, so that buttons can be pressed.
   */
  hasSprite(key: string): boolean {
    return this.peekSprite(key).source !== Texture.EMPTY.source;
  }
}

/**
 * Pictures in separate files. The keys are the file names. Names without an extension get .png, or .jpg if in `jpegs`.
 */
export const spriteEntries = (folder: string, names: readonly string[], jpegs: readonly string[] = []): SpriteEntry[] =>
  names.map((name) => {
    const [key = name, ending = jpegs.includes(name) ? 'jpg' : 'png'] = name.split('.');
    return { key, path: `${folder}${key}.${ending}` };
  });

/**
 * Small pictures that are packed into one or several files. The builder writes `table` beside them. The ninth number of
 * a place is the index of its file.
 */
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
