import { newCanvas } from '../../../art/base/canvas.ts';
import { type AtlasFrame, atlas, picture, type Recipe } from '../../../art/recipe.ts';
import { around, aroundSize } from '../../../art/world/places/around.ts';
import { type AreaName, areaPicture } from './parts/areas.ts';
import { BATTING, CANVAS, ground, STADIUM, stadium } from './parts/grounds.ts';
import { menuPicture } from './parts/menu.ts';

/** The place of the areas' pictures, and their pixels per canvas unit. `CStadium` has the same values. */
const AREA = { x: -480, y: 300, w: 1752, h: 360 };
const FINE = 0.75;

const area = (name: AreaName): AtlasFrame => ({
  w: AREA.w * FINE,
  h: AREA.h * FINE,
  draw: () => {
    const { camera } = stadium({ area: AREA, density: FINE, fine: 1 });
    const [canvas, g] = newCanvas(AREA.w * FINE, AREA.h * FINE);
    g.drawImage(areaPicture(name, camera, FINE), 0, 0);
    return canvas;
  },
});

export default [
  picture('sprites/bg_game.jpg', CANVAS.w, CANVAS.h, () => ground(BATTING), { quality: 86 }),
  picture('sprites/game_around.jpg', ...aroundSize(BATTING), () => around(BATTING), { quality: 72 }),
  picture('sprites/air_view.jpg', CANVAS.w, CANVAS.h, () => ground(STADIUM), { quality: 86 }),
  picture('sprites/air_around.jpg', ...aroundSize(STADIUM), () => around(STADIUM), { quality: 72 }),
  picture('sprites/bg_menu.jpg', CANVAS.w, CANVAS.h, menuPicture, { quality: 78 }),
  atlas({
    file: 'sprites/areas.webp',
    quality: 84,
    frames: {
      area_bottom: area('area_bottom'),
      area_top: area('area_top'),
      crowd_left: area('crowd_left'),
      crowd_right: area('crowd_right'),
    },
  }),
] satisfies Recipe[];
