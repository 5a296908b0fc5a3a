import { Texture } from 'pixi.js';
import { inTime } from '../../platform/patience.ts';
import { loadTexture } from '../../platform/sheet.ts';

/** Seconds that a picture may take. */
const PATIENCE = 30;

interface Entry {
  key: string;
  path: string;
}

/** The game's pictures by key. They are loaded in batches and stay for as long as the page. */
export class CSpriteLibrary {
  private readonly textures = new Map<string, Texture>();
  private batch: Entry[] = [];
  private loaded: () => void = () => {};
  private allLoaded: () => void = () => {};

  constructor(private readonly load = loadTexture) {}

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

  /**
   * A picture that can't be had counts as loaded too, and draws nothing. One that comes late is there for the screens
   * that are built after it.
   */
  loadSprites(): void {
    const { batch, loaded, allLoaded } = this;
    const one = async ({ key, path }: Entry) => {
      const arriving = this.load(path).then((texture) => this.textures.set(key, texture));
      await inTime(arriving, PATIENCE);
      loaded();
    };
    void Promise.all(batch.map(one)).then(allLoaded);
  }

  getSprite(key: string): Texture {
    return this.textures.get(key) ?? Texture.EMPTY;
  }
}

export const spriteEntries = (folder: string, keys: readonly string[], jpegs: readonly string[]): Entry[] =>
  keys.map((key) => ({ key, path: `${folder}${key}${jpegs.includes(key) ? '.jpg' : '.png'}` }));
