import type { Sprite, Texture } from 'pixi.js';
import { Menu } from '../menus/menu.ts';
import { BoardMain } from './board-main.ts';

/** Shows one of several pictures, with an arrow on each side to change it. */
export class ScrollWithImages extends Menu {
  readonly maxSize = 500;
  private readonly image: Sprite;
  private readonly left: Sprite;
  private readonly right: Sprite;

  constructor(
    public curIndex: number,
    /** The name of the choice. It isn't shown, because the screens contain no words. */
    readonly caption: string,
    private readonly images: readonly Texture[],
    private readonly turned: () => void = () => {},
  ) {
    super(BoardMain.current.batch);
    this.image = this.getBimap(images[curIndex]!);
    this.left = this.getBimap('arrowBot1_copy', () => this.turn(-1));
    this.right = this.getBimap('arrowUp1_copy', () => this.turn(1));
    this.show();
  }

  /** Height of the picture without the arrows. */
  get imageHeight(): number {
    return this.image.height;
  }

  private turn(by: number): void {
    this.curIndex = Math.min(Math.max(this.curIndex + by, 0), this.images.length - 1);
    this.show();
    this.turned();
  }

  private show(): void {
    const { image, left, right } = this;
    image.texture = this.images[this.curIndex]!;
    image.x = (this.maxSize - image.width) / 2;
    left.position.set(image.x - 5 - left.width, (image.height - left.height) / 2);
    right.position.set(image.x + image.width + 10, (image.height - right.height) / 2);
    left.alpha = this.curIndex === 0 ? 0.5 : 1;
    right.alpha = this.curIndex === this.images.length - 1 ? 0.5 : 1;
  }
}
