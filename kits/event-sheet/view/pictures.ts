import { Texture, type TextureSource } from 'pixi.js';
import { cutGrid, cutSheet, loadTexture, type Places } from '../../../platform/sheet.ts';
import { animationOf, partsOf } from '../scene/frames.ts';

/** Letters in cells of one size. Those without a width of their own take the whole cell. */
export interface FontTable {
  w: number;
  h: number;
  characters: string;
  widths?: Record<string, number>;
}

export interface Font extends FontTable {
  letters: Map<string, Texture>;
}

/**
 * The pictures of a game by object, animation and frame. In a sheet they are called `object`, `object/NN` or
 * `object/animation/NN`.
 */
export class Pictures {
  /** Another one with each picture that has come. */
  state = 0;
  /** All of an object by their whole names, and the same in their order, as far as somebody has asked. */
  private readonly named = new Map<string, Map<string, Texture>>();
  private readonly animations = new Map<string, Map<string, Texture[]>>();
  private readonly fonts = new Map<string, Font>();
  /** Where objects with one picture have got it from. */
  private readonly single = new Map<string, string>();

  constructor(
    /** Hands a picture to the graphics card: while loading, or its first use would hold up play. */
    private readonly upload: (source: TextureSource) => void,
    /** Something shows another picture now. */
    private readonly changed: () => void = () => undefined,
  ) {}

  /** Loads a packed sheet with its table of where things lie; one that is split has several files. */
  async loadSheet(address: string, places: Record<string, readonly number[]>): Promise<void> {
    const files = new Map<number, Record<string, readonly number[]>>();
    for (const [name, place] of Object.entries(places)) {
      const file = place[8] ?? 0;
      files.set(file, { ...files.get(file), [name]: place });
    }
    const load = (file: number, own: unknown) =>
      this.load(file === 0 ? address : address.replace(/\.\w+$/, `-${file}$&`), (whole) =>
        // The places name the file's number.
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
   * Loads the one picture of an object, once, however often a screen asks; until it is there, or when it fails, the one
   * that it has stays.
   */
  async loadPicture(name: string, address: string): Promise<void> {
    if (this.single.get(name) === address) return;
    await this.load(address, (picture) => {
      this.single.set(name, address);
      this.add({ [name]: picture });
    });
  }

  /** An object's pictures may come from several sheets; one of the same name takes the place of the old one. */
  add(textures: Record<string, Texture>): void {
    for (const [name, texture] of Object.entries(textures)) {
      const { object } = partsOf(name);
      const own = this.named.get(object) ?? new Map<string, Texture>();
      this.named.set(object, own.set(name, texture));
      this.animations.delete(object);
    }
    this.notice();
  }

  /** Without an animation's name, those of the object's first one. */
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

  /** One that comes late takes its place all the same. */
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
