import { Texture } from 'pixi.js';
import { loadTexture } from '../../platform/sheet.ts';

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

  /** A picture that can't be had counts as loaded too, and draws nothing. */
  loadSprites(): void {
    const { batch, loaded, allLoaded } = this;
    const one = async ({ key, path }: Entry) => {
      const texture = await this.load(path);
      this.textures.set(key, texture);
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
