import { Container, Sprite, type Texture } from 'pixi.js';
import { getBase } from '../sprites/frame-groups.ts';
import { AROUND, PLACE, type PlaceName } from './fine-pictures.ts';

/** The sheet's backgrounds, and the place that stands for each. */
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
 * What lies behind a screen: a place that goes on beyond the stage, as far as the window shows it. It stands for the
 * backgrounds of the sheet, which end with the stage.
 */
export class Places extends Container {
  private readonly pictures = new Map<PlaceName, Container>();
  private shown: Container | undefined;

  addAround(name: PlaceName, texture: Texture): void {
    this.lay(name, texture, AROUND.beyondX, AROUND.beyondY, 0);
  }

  /** From now on the place stands for the sheet's background. */
  addSharp(name: PlaceName, texture: Texture): void {
    this.pictures.set(name, this.lay(name, texture, PLACE.beyondX, 0, 1));
  }

  /** Whether a place stands for this frame; it shows then. */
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
