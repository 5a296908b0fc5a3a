import type { Container } from 'pixi.js';
import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import type { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { fitText } from './lettering.ts';

/** From the outer arm of one blue figure to that of the other. */
const FIGURES = 1880;

/** The place behind the menus. */
export const addBar = (parent: Container): void => addBackground(parent, 'bg_menu', 'menu_around', FIGURES);

/** What the screens between menu and match have in common. The title stands on the board where there is one. */
export function decorate(layer: Layer, title: string, box: Parameters<typeof fitText>[2], board?: Container): void {
  addBar(layer);
  layer.addShade(0.7);
  fitText(board ?? layer, title, box);
}
