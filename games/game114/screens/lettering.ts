import { FontText, type FontTextOptions } from '../../../kits/event-sheet/scene/font-text.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import letters from '../assets/tables/fontanton.json';

interface Look extends FontTextOptions {
  /** Greatest width. A longer text is drawn smaller. */
  most?: number;
}

const WIDTHS: Partial<Record<string, number>> = letters.widths;
const widthOf = (text: string) => [...text].reduce((sum, sign) => sum + (WIDTHS[sign] ?? letters.w), 0);

/** Shows the text that `say` returns, and updates it whenever it changes. */
export function write(layer: Layer, x: number, y: number, say: () => string, look: Look = {}): FontText {
  const { most = Number.POSITIVE_INFINITY, scale = 0.35 } = look;
  const text = layer.add(
    new FontText('labelFont', x, y + letters.raised * scale, { ...look, scale, picture: 'fontanton' }),
  );
  const follow = () => {
    const said = say();
    if (said === text.text) return;
    text.text = said;
    text.scale = Math.min(scale, most / widthOf(said));
  };
  follow();
  text.follows(follow);
  return text;
}
