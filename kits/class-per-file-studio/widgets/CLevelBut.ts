import { Container, type Texture } from 'pixi.js';
import { settings } from '../globals.ts';
import { createBitmap } from '../motion/sprites.ts';
import { playSound } from '../sound.ts';
import { GameText } from '../texts/GameText.ts';
import { halves } from './CToggle.ts';
import { Widget } from './Widget.ts';

/** A numbered button of the level menu. A locked level has another picture, and its button accepts no presses. */
export class CLevelBut extends Widget {
  constructor(
    x: number,
    y: number,
    label: string | number,
    image: Texture,
    private readonly active: boolean,
    parent?: Container,
    inactiveColour = '#404040',
  ) {
    const view = new Container();
    const picture = createBitmap(halves(image)[active ? 0 : 1]!);
    const colour = active ? '#fff' : inactiveColour;
    const text = new GameText(String(label), -7, 30, { size: 80, font: settings().PRIMARY_FONT, colour, wrap: 200 });
    view.addChild(picture, text);
    super(picture, x, y, parent, view);
    this.setClickable(active);
  }

  ifClickable(): number {
    return this.active ? 1 : 0;
  }

  /** Adds another object to the button. */
  viewBut(object: Container): void {
    this.view.addChild(object);
  }

  protected override onRelease(): void {
    playSound('click', 1, false);
  }
}
