import type { Container, Sprite } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { createBitmap, range } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { settings } from '../globals.ts';
import type { FlipBook } from '../rules/FlipBook.ts';
import { KICKER } from '../rules/frames.ts';

/** Number of frames in which the kicker fades in at the start, and fades out at the end. */
const COMES = 3;
const GOES = 6;

/** The kicker, seen from behind during the run-up and the kick. */
export class CPlayer {
  private readonly frames = range(0, settings.NUM_SPRITE_PLAYER - 1).map((i) => getSprite(`${KICKER.name}${i}`));
  private readonly picture: Sprite = createBitmap(this.frames[0]!);

  constructor(
    parent: Container,
    protected readonly book: FlipBook,
  ) {
    const [x, y] = KICKER.part;
    this.picture.position.set(x, y);
    this.picture.visible = false;
    parent.addChild(this.picture);
  }

  show(visible: boolean): void {
    const { picture, frames, book } = this;
    picture.visible = visible;
    picture.texture = frames[book.frame]!;
    picture.alpha = Math.min(1, (book.frame + 1) / COMES, (frames.length - book.frame) / GOES);
  }
}
