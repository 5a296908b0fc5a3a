import { Texture, type TextureSource } from 'pixi.js';
import { cutGrid, cutSheet, loadTexture, type Places } from '../../../platform/sheet.ts';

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
  private readonly objects = new Map<string, Map<string, Texture[]>>();
  private readonly fonts = new Map<string, Font>();

  /** `upload` hands a picture to the graphics card: while loading, or its first use would hold up play. */
  constructor(private readonly upload: (source: TextureSource) => void) {}

  /** Loads a packed sheet with its table of where things lie. */
  async loadSheet(address: string, places: Record<string, readonly number[]>): Promise<void> {
    this.add(cutSheet(await this.load(address), places as unknown as Places));
  }

  async loadFont(name: string, address: string, table: FontTable): Promise<void> {
    const whole = await this.load(address);
    if (whole === Texture.EMPTY) return;
    const cells = cutGrid(whole, table.w, table.h, table.characters.length);
    this.fonts.set(name, { ...table, letters: new Map([...table.characters].map((sign, i) => [sign, cells[i]!])) });
  }

  /** Loads the one picture of an object; when that fails, the one it has stays. */
  async loadPicture(name: string, address: string): Promise<void> {
    const picture = await this.load(address);
    if (picture !== Texture.EMPTY) this.add({ [name]: picture });
  }

  add(textures: Record<string, Texture>): void {
    for (const name of Object.keys(textures).sort()) {
      const [object = '', ...rest] = name.split('/');
      const animation = rest.length > 1 ? rest[0]! : '';
      const animations = this.objects.get(object) ?? new Map<string, Texture[]>();
      this.objects.set(object, animations);
      animations.set(animation, [...(animations.get(animation) ?? []), textures[name]!]);
    }
  }

  /** Without an animation's name, those of the object's first one. */
  frames(object: string, animation = ''): readonly Texture[] {
    const animations = this.objects.get(object);
    return animations?.get(animation) ?? animations?.values().next().value ?? [];
  }

  font(name: string): Font | undefined {
    return this.fonts.get(name);
  }

  private async load(address: string): Promise<Texture> {
    const texture = await loadTexture(address);
    this.upload(texture.source);
    return texture;
  }
}
