import { settings } from './globals.ts';
import type { Widget } from './Widget.ts';

/** Buttons in the upper corners of a screen: they keep to the corners of what can be seen of the canvas. */
export class CornerButtons {
  private readonly places: { button: Widget; x: number; y: number }[] = [];

  /** Each button stands where it belongs when the whole canvas is seen; a screen may lack some. */
  constructor(...buttons: (Widget | undefined)[]) {
    for (const button of buttons) if (button) this.places.push({ button, x: button.getX(), y: button.getY() });
  }

  refreshPos(offsetX: number, offsetY: number): void {
    const middle = settings().CANVAS_WIDTH / 2;
    for (const { button, x, y } of this.places) {
      button.setPosition(x < middle ? x + offsetX : x - offsetX, y + offsetY);
    }
  }

  unload(): void {
    for (const { button } of this.places) button.unload();
  }
}
