import { readFileSync } from 'node:fs';
import { fontFile } from '../../../art/base/fonts.ts';
import { data, grid, picture, type Recipe } from '../../../art/recipe.ts';
import { barFill, buttonPicture, drawing, ICONS, TONES } from '../../../art/ui/index.ts';
import { ball, football, stadium } from '../../../art/world/index.ts';

const SMALL = [96, 103] as const;
const blue = { tone: TONES.blue };
const toggle = (name: string, icons: (typeof ICONS.sound)[]) =>
  grid({
    file: `sprites/${name}.png`,
    w: SMALL[0],
    h: SMALL[1],
    columns: 2,
    frames: icons.map((icon) => buttonPicture(...SMALL, { ...blue, icon })),
  });

export default [
  // The kit's loading screen shows these two pictures. They must lie beside the page, not in `sprites/`.
  picture(
    'progress_bar.png',
    420,
    40,
    drawing(420, 40, (paper) => barFill(paper, [-5, -5, 430, 50])),
  ),
  picture('200x200.jpg', 200, 200, () => stadium(200, 200).canvas),
  data('fonts/comfortaa.woff2', () => readFileSync(fontFile('Comfortaa', 'woff2'))),
  picture('sprites/bg_menu.jpg', 1280, 768, () => stadium(1280, 768).canvas),
  picture('sprites/ball.png', 220, 220, () => ball(football(), 220)),
  picture('sprites/but_restart.png', ...SMALL, buttonPicture(...SMALL, { ...blue, icon: ICONS.restart })),
  toggle('audio_icon', [ICONS.sound, ICONS.mute]),
] satisfies Recipe[];
