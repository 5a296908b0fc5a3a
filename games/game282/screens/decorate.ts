import type { Container } from 'pixi.js';
import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import type { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { fitText } from './lettering.ts';

/** The width of the background that narrow windows still show: both blue figures, with their arms. */
const FIGURES = 1880;

/** The background of the menus. */
export const addBar = (parent: Container): void => addBackground(parent, 'bg_menu', 'menu_around', FIGURES);

/** The background and the title of the screens between menu and match. The title is on `board`, if there is one. */
export function decorate(layer: Layer, title: string, box: Parameters<typeof fitText>[2], board?: Container): void {
  addBar(layer);
  layer.addShade(0.7);
  fitText(board ?? layer, title, box);
}
