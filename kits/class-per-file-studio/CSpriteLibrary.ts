import { Texture } from 'pixi.js';
import { loadTexture } from '../../platform/sheet.ts';

interface Entry {
  key: string;
  path: string;
}

/** The game's pictures by key. They are loaded in batches and stay for as long as the page. */
export class CSpriteLibrary {
  private readonly textures = new Map<string, Texture>();
  private readonly ready = new Set<Texture>();
  private batch: Entry[] = [];
  private loaded: () => void = () => {};
  private allLoaded: () => void = () => {};

  /**
   * `use` makes a picture ready to be drawn. That takes long enough to hold up a frame of play: it happens when a screen
   * asks for the picture, as it is built.
   */
  constructor(
    private readonly use: (texture: Texture) => void = () => {},
    private readonly load = loadTexture,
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
   * that are built after it.
   */
  async loadSprite({ key, path }: Entry): Promise<void> {
    this.textures.set(key, await this.load(path, (late) => this.textures.set(key, late)));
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
}

export const spriteEntries = (folder: string, keys: readonly string[], jpegs: readonly string[]): Entry[] =>
  keys.map((key) => ({ key, path: `${folder}${key}${jpegs.includes(key) ? '.jpg' : '.png'}` }));

/** The frames of an animation that has a folder of its own: "goal_text_0" to "goal_text_14". */
export const frameEntries = (folder: string, name: string, count: number, group = name): Entry[] =>
  Array.from({ length: count }, (_, i) => ({ key: `${name}_${i}`, path: `${folder}${group}/${name}_${i}.png` }));
