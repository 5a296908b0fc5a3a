import type { Layer } from '../../scene/layer.ts';
import type { CupScreen } from './cup-screen.ts';

/** Areas that the two background pictures of a match cover: one for usual windows, one for upright windows. */
const WIDE = { left: -260, top: -95, width: 1320, height: 640 };
const TALL = { left: -20, top: -760, width: 840, height: 1968 };

/** Draws the background of a match: the picture `name`, or `NAMEtall` in a window that shows more above and below. */
export function surroundings(screen: CupScreen, layer: Layer, name: string): void {
  const put = (picture: string, { left, top, width, height }: typeof WIDE) =>
    layer.picture(picture, left + width / 2, top + height / 2, width, height);
  const wide = put(name, WIDE);
  const tall = put(`${name}tall`, TALL);
  wide.follows(() => {
    tall.visible = screen.seen.h > WIDE.height;
    wide.visible = !tall.visible;
  });
}
