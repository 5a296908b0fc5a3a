import { Rectangle, Texture } from 'pixi.js';
import type { Place } from '../../../platform/sheet.ts';
import { EXTRA_GROUPS, FRAME_GROUPS, getBase } from '../sprites/frame-groups.ts';
import type { Rectangle as Frame } from '../sprites/MasterTileCreator.ts';
import { densityOf, type FINE, type FINEST, HEAD_COLUMNS, marginsOf } from './fine-pictures.ts';

/** A picture of a frame: its pixels per unit, and how far it reaches beyond the frame on the left and at the top. */
interface Look {
  texture: Texture;
  k: number;
  left: number;
  top: number;
}

const CLUBS = 20;

const part = ({ source }: Texture, x: number, y: number, w: number, h: number) =>
  new Texture({ source, frame: new Rectangle(x, y, w, h) });

/** All pictures of each frame. Those with the fewest pixels come first. */
export class FrameLooks {
  /** Frames of the sheet. They are used where no finer picture has loaded. */
  private readonly sheet: Look[] = [];
  private readonly looks: Look[][] = [];
  /** Pictures for mirrored sprites. Their light comes from the other side, so that it is right after mirroring. */
  private readonly mirrored: Look[][] = [];

  /** The smallest picture that is sharp enough for this many pixels per unit. */
  of(frame: number, pixels: number, isMirrored: boolean): Look | undefined {
    const looks = (isMirrored && this.mirrored[frame]) || this.looks[frame];
    return looks?.find(({ k }) => k >= pixels * 0.8) ?? looks?.[looks.length - 1] ?? this.sheet[frame];
  }

  addSheet(sheet: Texture, frames: readonly Frame[]): void {
    frames.forEach(({ x, y, w, h }, frame) => {
      if (w > 0 && h > 0) this.sheet[frame] = { texture: part(sheet, x, y, w, h), k: 1, left: 0, top: 0 };
    });
  }

  addFine(sheet: Texture, places: Record<string, Place>): void {
    for (const [name, columns, rows] of [...FRAME_GROUPS, ...EXTRA_GROUPS]) {
      const place = places[name];
      if (!place) continue;
      const [x, y, w, h] = [place[0], place[1], place[2] / columns, place[3] / rows];
      const { left, top } = marginsOf(name);
      const k = densityOf(name);
      for (let i = 0; i < columns * rows; i++) {
        const texture = part(sheet, x + (i % columns) * w, y + Math.floor(i / columns) * h, w, h);
        this.add(this.looks, getBase(name) + i, { texture, k, left, top });
      }
    }
  }

  addHeads(sheet: Texture, k: typeof FINE | typeof FINEST): void {
    const size = 50 * k;
    const sets = [
      [this.looks, 'teamBodySheet'],
      [this.looks, 'teamBodySheetSad'],
      [this.mirrored, 'teamBodySheet'],
      [this.mirrored, 'teamBodySheetSad'],
    ] as const;
    sets.forEach(([looks, name], set) => {
      for (let club = 0; club < CLUBS; club++) {
        const i = set * CLUBS + club;
        const texture = part(sheet, (i % HEAD_COLUMNS) * size, Math.floor(i / HEAD_COLUMNS) * size, size, size);
        this.add(looks, getBase(name) + club, { texture, k, left: 0, top: 0 });
      }
    });
  }

  private add(looks: Look[][], frame: number, look: Look): void {
    const known = (looks[frame] ??= []);
    known.push(look);
    known.sort((a, b) => a.k - b.k);
  }
}
