import { Graphics, Sprite, Texture } from 'pixi.js';
import { Display } from '../../../../platform/display.ts';
import { fitHeight } from '../../../../platform/fit.ts';

// A minimal display-list page: an orange square in the middle, and another one below a picture that hasn't arrived.

Object.assign(window, {
  async embedGame(parent: HTMLElement, width: number, height: number, background: string) {
    const display = await Display.open({
      parent,
      fit: (w, h) => fitHeight(w, h, 600),
      background: Number.parseInt(background, 16),
    });
    const square = new Graphics().rect(-100, -100, 200, 200).fill(0xff7a14);
    const corner = { x: 200, width: 50, height: 50 };
    const white = Object.assign(document.createElement('canvas'), { width: 2, height: 2 });
    white.getContext('2d')!.fillStyle = '#fff';
    white.getContext('2d')!.fillRect(0, 0, 2, 2);
    const orange = new Sprite({ texture: Texture.from(white), tint: 0xff7a14, ...corner });
    const late = new Sprite({ texture: Texture.EMPTY, ...corner });
    display.stage.addChild(square, orange, late);
    display.onResize(({ seen }) => square.position.set(seen.w / 2, seen.h / 2));
    display.draw();
    Object.assign(window, { embedded: [width, height, background] });
  },
});
