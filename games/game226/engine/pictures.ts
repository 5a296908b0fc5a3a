import { Rectangle, Texture } from 'pixi.js';
import type { Load } from '../../../platform/loading.ts';
import { loadTexture } from '../../../platform/sheet.ts';
import { type PictureName, pictureInfo } from '../picture-list.ts';

/**
 * The game's pictures by name. Each has its frames, in their full size, before its file is there: what can't be had
 * leaves a gap and moves nothing, and what comes late takes its place.
 */
export class Pictures {
  private readonly sheets = new Map<PictureName, Texture[]>();

  /** All frames of a picture. */
  frames(name: PictureName): readonly Texture[] {
    const made = this.sheets.get(name);
    if (made) return made;
    const { w, h, frames, columns } = pictureInfo(name);
    const sheet = Array.from({ length: frames }, (_, i) => {
      const frame = new Rectangle((i % columns) * w, Math.floor(i / columns) * h, w, h);
      return new Texture({ source: Texture.EMPTY.source, frame, dynamic: true });
    });
    this.sheets.set(name, sheet);
    return sheet;
  }

  get(name: PictureName, frame = 0): Texture {
    return this.frames(name)[frame]!;
  }

  /** A part of a picture that may change its size: of bars that fill. */
  part(name: PictureName): Texture {
    const whole = this.get(name);
    const part = new Texture({ source: whole.source, frame: whole.frame.clone(), dynamic: true });
    whole.on('update', () => {
      if (part.source !== whole.source) part.source = whole.source;
      part.update();
    });
    return part;
  }

  /** Another picture in place of one of ours, in its own size. */
  replace(name: PictureName, { source, frame }: Texture): void {
    const own = this.get(name);
    own.frame.copyFrom(frame);
    own.source = source;
    own.update();
  }

  readonly load = (name: PictureName): Load => {
    const fill = ({ source }: Texture) => {
      for (const frame of this.frames(name)) {
        frame.source = source;
        frame.update();
      }
    };
    return async () => fill(await loadTexture(pictureInfo(name).file, fill));
  };
}
