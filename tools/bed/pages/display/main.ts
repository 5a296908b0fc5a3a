import { Graphics, Sprite, Texture } from 'pixi.js';
import { Display } from '../../../../platform/display.ts';
import { fitHeight } from '../../../../platform/fit.ts';

// A display-list page at its smallest: one orange square in the middle of the view, and a picture that hasn't come.

Object.assign(window, {
  async embedGame(parent: HTMLElement, width: number, height: number, background: string) {
    const display = await Display.open({
      parent,
      fit: (w, h) => fitHeight(w, h, 600),
      background: Number.parseInt(background, 16),
    });
    const square = new Graphics().rect(-100, -100, 200, 200).fill(0xff7a14);
    const late = new Sprite({ texture: Texture.EMPTY, width: 50, height: 50 });
    display.stage.addChild(square, late);
    display.onResize(({ seen }) => square.position.set(seen.w / 2, seen.h / 2));
    display.draw();
    Object.assign(window, { embedded: [width, height, background] });
  },
});
