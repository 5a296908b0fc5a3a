import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import type { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { fitText } from './lettering.ts';

/** What the screens between menu and match have in common. */
export function decorate(layer: Layer, title: string, box: Parameters<typeof fitText>[2]): void {
  addBackground(layer, 'bg_menu', 'menu_around');
  layer.addShade(0.7);
  fitText(layer, title, box);
}
