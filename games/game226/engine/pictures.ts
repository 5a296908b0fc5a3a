import { Rectangle, Texture } from 'pixi.js';
import type { Load } from '../../../platform/loading.ts';
import { loadTexture, type Place } from '../../../platform/sheet.ts';
import cloth from '../assets/tables/cloth.json';
import menu from '../assets/tables/menu.json';
import notices from '../assets/tables/notices.json';
import play from '../assets/tables/play.json';
import start from '../assets/tables/start.json';
import tableTop from '../assets/tables/tableTop.json';
import windows from '../assets/tables/windows.json';
import { type PictureName, pictureInfo, SHEETS, type SheetName } from '../picture-list.ts';

const TABLES = { start, menu, windows, cloth, tableTop, play, notices };
const PLACES = Object.assign({}, ...Object.values(TABLES)) as Record<PictureName, Place>;
/**
 * Pixels to cut off at the top of each frame. The figures of the frame above reach down to there and would be visible.
 */
const BARE: Partial<Record<PictureName, number>> = { heroes: 2 };

/**
 * The game's pictures by name. Their frames have the full size before their sheet has loaded. A picture that can't be
 * loaded leaves a gap, without a change in the layout. A picture that loads late appears in its place.
 */
export class Pictures {
  private readonly made = new Map<PictureName, Texture[]>();
  private readonly replaced = new Set<PictureName>();

  /** All frames of a picture. */
  frames(name: PictureName): readonly Texture[] {
    const made = this.made.get(name);
    if (made) return made;
    const [x, y] = PLACES[name];
    const { w, h, frames, columns } = pictureInfo(name);
    const bare = BARE[name] ?? 0;
    const textures = Array.from({ length: frames }, (_, i) => {
      const frame = new Rectangle(x + (i % columns) * w, y + Math.floor(i / columns) * h + bare, w, h - bare);
      return new Texture({ source: Texture.EMPTY.source, frame, dynamic: true });
    });
    this.made.set(name, textures);
    return textures;
  }

  get(name: PictureName, frame = 0): Texture {
    return this.frames(name)[frame]!;
  }

  /** A copy of a picture that can show only a part of it, for bars that fill. */
  part(name: PictureName): Texture {
    const whole = this.get(name);
    const part = new Texture({ source: whole.source, frame: whole.frame.clone(), dynamic: true });
    whole.on('update', () => {
      if (part.source !== whole.source) part.source = whole.source;
      part.update();
    });
    return part;
  }

  /** Replaces a picture of the game. The new picture keeps its own size. */
  replace(name: PictureName, { source, frame }: Texture): void {
    const own = this.get(name);
    this.replaced.add(name);
    own.frame.copyFrom(frame);
    own.source = source;
    own.update();
  }

  readonly load = (sheet: SheetName): Load => {
    const names = Object.keys(SHEETS[sheet]) as PictureName[];
    const fill = ({ source }: Texture) => {
      for (const name of names.filter((one) => !this.replaced.has(one)))
        for (const frame of this.frames(name)) {
          frame.source = source;
          frame.update();
        }
    };
    return async () => {
      const texture = await loadTexture(`assets/img/${sheet}.webp`, fill);
      // Decode the image now. Otherwise this would delay the first frame that shows it.
      const image = texture.source.resource as Partial<HTMLImageElement> | undefined;
      await image?.decode?.().catch(() => undefined);
      fill(texture);
    };
  };
}
