import { Container, Sprite, type Texture } from 'pixi.js';
import { getBase } from '../sprites/frame-groups.ts';
import { AROUND, PLACE, type PlaceName } from './fine-pictures.ts';

/**
 * The backgrounds of the sheet, and the place that replaces each. Null: the place of the background before it covers
 * this one, too.
 */
const BACKGROUNDS: Record<string, PlaceName | null> = {
  tileBg: 'title',
  levSelectBg: 'menu',
  levSelectBg2: null,
  inGameBgTop: 'day',
  inGameBgTop2: 'night',
  inGameBgPitch: null,
};
const FRAMES = new Map(Object.entries(BACKGROUNDS).map(([picture, place]) => [getBase(picture), place]));

/**
 * The place behind a screen. It replaces the backgrounds of the sheet, which end at the edge of the stage. A place
 * fills the whole window.
 */
export class Places extends Container {
  private readonly pictures = new Map<PlaceName, Container>();
  private shown: Container | undefined;

  addAround(name: PlaceName, texture: Texture): void {
    this.lay(name, texture, AROUND.beyondX, AROUND.beyondY, 0);
  }

  /** From now on, the place replaces the sheet's background. */
  addSharp(name: PlaceName, texture: Texture): void {
    this.pictures.set(name, this.lay(name, texture, PLACE.beyondX, 0, 1));
  }

  /** Returns whether a place replaces this frame. If so, the place is shown. */
  stands(frame: number): boolean {
    const name = FRAMES.get(frame);
    if (name === undefined) return false;
    if (name !== null) this.show(this.pictures.get(name));
    return this.shown !== undefined;
  }

  private lay(name: PlaceName, texture: Texture, beyondX: number, beyondY: number, layer: number): Container {
    let picture = this.getChildByLabel(name);
    if (!picture) {
      picture = this.addChild(new Container({ label: name, visible: false, sortableChildren: true }));
    }
    const sprite = picture.addChild(new Sprite(texture));
    sprite.position.set(-beyondX, -beyondY);
    sprite.setSize(800 + 2 * beyondX, 500 + 2 * beyondY);
    sprite.zIndex = layer;
    return picture;
  }

  private show(picture: Container | undefined): void {
    if (picture === this.shown) return;
    if (this.shown) this.shown.visible = false;
    if (picture) picture.visible = true;
    this.shown = picture;
  }
}
