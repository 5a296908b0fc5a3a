import type { Layer } from '../../scene/layer.ts';
import type { CupScreen } from './cup-screen.ts';

/** What the two pictures of a match's place show of its plane: that of a usual window, and of one held upright. */
const WIDE = { left: -260, top: -95, width: 1320, height: 640 };
const TALL = { left: -20, top: -760, width: 840, height: 1968 };

/** Where a match is played: the picture of that name, or, in a window that shows more above and below, `NAMEtall`. */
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
