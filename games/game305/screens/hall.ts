import { getSprite, main } from '../../../kits/class-per-file-studio/globals.ts';
import type { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { createBitmap, createCentred } from '../../../kits/class-per-file-studio/sprites.ts';
import { settings } from '../page.ts';

/** The surroundings are drawn at half their size. */
const AROUND_SCALE = 2;

/** A screen's background, and the hall around it that tall and wide windows show. */
export function addHall(layer: Layer, picture: string): void {
  const around = createCentred(getSprite('bg_around'), settings.CANVAS_WIDTH_HALF, settings.CANVAS_HEIGHT_HALF);
  around.scale.set(AROUND_SCALE);
  layer.addChild(around, createBitmap(getSprite(picture)));
  main().setBackdrop('bg_around');
}
