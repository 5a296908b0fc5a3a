import { FontText, type FontTextOptions } from '../../../kits/event-sheet/scene/font-text.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import bigtext from '../assets/tables/bigtext.json';
import bigtextdark from '../assets/tables/bigtextdark.json';
import titletext from '../assets/tables/titletext.json';

const FONTS = { bigtext, bigtextdark, titletext };
/** The pictures of these fonts have two pixels for each unit. */
const SCALE = 0.5;

interface Lettering extends FontTextOptions {
  /** The greatest width of the text. A longer text becomes smaller. */
  most?: number;
  /** Scale of the text, if it depends on the window. */
  zoom?: () => number;
}

/** Writes a text that can change while it is visible, for example with the language. */
export function write(
  layer: Layer,
  font: keyof typeof FONTS,
  x: number,
  y: number,
  text: () => string,
  { most = 410, scale = 1, zoom = () => 1, ...options }: Lettering = {},
): FontText {
  const thing = layer.add(new FontText(font, x, y, options));
  let fitting = scale * SCALE;
  const show = () => {
    const now = text();
    if (now !== thing.text) {
      thing.text = now;
      const widest = Math.max(...now.split('\n').map((line) => widthOf(font, line)));
      fitting = Math.min(scale * SCALE, most / widest);
    }
    thing.scale = fitting * zoom();
  };
  show();
  thing.follows(show);
  return thing;
}

function widthOf(font: keyof typeof FONTS, text: string): number {
  const { w, widths } = FONTS[font];
  return [...text].reduce((sum, sign) => sum + ((widths as Record<string, number>)[sign] ?? w), 0);
}
