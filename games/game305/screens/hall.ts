import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import type { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { createBitmap } from '../../../kits/class-per-file-studio/sprites.ts';
import { cutSheet, type Place } from '../../../platform/sheet.ts';
import { settings } from '../page.ts';

/** The surroundings are drawn at half their size. */
const AROUND_SCALE = 2;
/** The parts of the surroundings reach under the background's edge, or a gap might be seen. */
const OVERLAP = 1;

/** A screen's background, and the hall around it that tall and wide windows show. */
export function addHall(layer: Layer, picture: string): void {
  const around = getSprite('bg_around');
  const { width: w, height: h } = around;
  // The background hides the middle: to draw that too would cost a slow phone as much as the background itself.
  const left = (w - settings.CANVAS_WIDTH / AROUND_SCALE) / 2 + OVERLAP;
  const top = (h - settings.CANVAS_HEIGHT / AROUND_SCALE) / 2 + OVERLAP;
  const parts: Record<string, Place> = {
    left: [0, 0, left, h],
    right: [w - left, 0, left, h],
    top: [left, 0, w - 2 * left, top],
    bottom: [left, h - top, w - 2 * left, top],
  };
  for (const [name, texture] of Object.entries(cutSheet(around, parts))) {
    const [x, y] = parts[name]!;
    const part = layer.addChild(createBitmap(texture));
    part.scale.set(AROUND_SCALE);
    part.position.set(
      settings.CANVAS_WIDTH_HALF + (x - w / 2) * AROUND_SCALE,
      settings.CANVAS_HEIGHT_HALF + (y - h / 2) * AROUND_SCALE,
    );
  }
  layer.addChild(createBitmap(getSprite(picture)));
}
