import { Texture, type TextureSource } from 'pixi.js';
import { cutGrid, cutSheet, loadTexture, type Places } from '../../../platform/sheet.ts';
import { animationOf, partsOf } from '../scene/frames.ts';

/** Letters in cells of one size. Letters that aren't in `widths` are as wide as their cell. */
export interface FontTable {
  w: number;
  h: number;
  characters: string;
  widths?: Record<string, number>;
}

export interface Font extends FontTable {
  letters: Map<string, Texture>;
}

/** The pictures of a game. Their names in a sheet are `object`, `object/NN` or `object/animation/NN`. */
export class Pictures {
  /** Changes whenever a picture has arrived. */
  state = 0;
  /** For each object, its textures by their full names. */
  private readonly named = new Map<string, Map<string, Texture>>();
  /** For each object, the frames of each animation. They are taken from `named` when they are first needed. */
  private readonly animations = new Map<string, Map<string, Texture[]>>();
  private readonly fonts = new Map<string, Font>();
  /** For objects with only one picture: its address, and the number of its last request. */
  private readonly single = new Map<string, { address: string; request: number }>();
  private requests = 0;

  constructor(
    /** Sends a picture to the graphics card as soon as it is loaded. Otherwise its first use would interrupt play. */
    private readonly upload: (source: TextureSource) => void,
    /** Called when a picture has been added or replaced. */
    private readonly changed: () => void = () => undefined,
  ) {}

  /** Loads a packed sheet with the table of its places. A large sheet is split into several files. */
  async loadSheet(address: string, places: Record<string, readonly number[]>): Promise<void> {
    const files = new Map<number, Record<string, readonly number[]>>();
    for (const [name, place] of Object.entries(places)) {
      const file = place[8] ?? 0;
      files.set(file, { ...files.get(file), [name]: place });
    }
    const load = (file: number, own: unknown) =>
      this.load(file === 0 ? address : address.replace(/\.\w+$/, `-${file}$&`), (whole) =>
        // The places contain the number of their file, so the file must be at that index.
        this.add(cutSheet(Array(file + 1).fill(whole), own as Places)),
      );
    await Promise.all([...files].map(([file, own]) => load(file, own)));
  }

  loadFont(name: string, address: string, table: FontTable): Promise<void> {
    return this.load(address, (whole) => {
      const cells = cutGrid(whole, table.w, table.h, table.characters.length);
      this.fonts.set(name, { ...table, letters: new Map([...table.characters].map((sign, i) => [sign, cells[i]!])) });
      this.notice();
    });
  }

  /**
   * Loads the picture of an object that has only one. The old picture stays until the new one has arrived. A picture
   * that the object already has isn't loaded again.
   */
  async loadPicture(name: string, address: string): Promise<void> {
    const request = ++this.requests;
    const old = this.single.get(name);
    if (old?.address === address) {
      old.request = request;
      return;
    }
    await this.load(address, (picture) => {
      // If a picture that was requested later is there already, keep it.
      if (request < (this.single.get(name)?.request ?? 0)) return;
      this.single.set(name, { address, request });
      this.add({ [name]: picture });
    });
  }

  /** Adds pictures, which may come from several sheets. A picture with the same name as an old one replaces it. */
  add(textures: Record<string, Texture>): void {
    for (const [name, texture] of Object.entries(textures)) {
      const { object } = partsOf(name);
      const own = this.named.get(object) ?? new Map<string, Texture>();
      this.named.set(object, own.set(name, texture));
      this.animations.delete(object);
    }
    this.notice();
  }

  /** Returns the frames of an animation. Without a name, returns those of the object's first animation. */
  frames(object: string, animation = ''): readonly Texture[] {
    return animationOf(this.animations.get(object) ?? this.sort(object), animation) ?? [];
  }

  font(name: string): Font | undefined {
    return this.fonts.get(name);
  }

  private sort(object: string): Map<string, Texture[]> {
    const animations = new Map<string, Texture[]>();
    const named = [...(this.named.get(object) ?? [])].sort(([a], [b]) => (a < b ? -1 : 1));
    for (const [name, texture] of named) {
      const { animation } = partsOf(name);
      animations.set(animation, [...(animations.get(animation) ?? []), texture]);
    }
    this.animations.set(object, animations);
    return animations;
  }

  /** Loads a picture. If it arrives late, it is still used. */
  private async load(address: string, use: (texture: Texture) => void): Promise<void> {
    const take = (texture: Texture) => {
      this.upload(texture.source);
      use(texture);
    };
    const texture = await loadTexture(address, take);
    if (texture !== Texture.EMPTY) take(texture);
  }

  private notice(): void {
    this.state++;
    this.changed();
  }
}
