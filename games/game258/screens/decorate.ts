import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import type { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { GameText } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { settings } from '../globals.ts';
import { titleLettering } from './lettering.ts';

/**
 * The background and the title of the screens between menu and match. The title is empty in the game's own texts,
 * because the pictures on the buttons say enough.
 */
export function decorate(layer: Layer, title: string, size: number, y: number): void {
  addBackground(layer, 'bg_menu', 'menu_around');
  if (title) layer.addChild(new GameText(title, settings.CANVAS_WIDTH / 2, y, titleLettering(size)));
}
