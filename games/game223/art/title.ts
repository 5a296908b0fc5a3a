import { gameIcon } from '../../../art/icon.ts';
import { type AtlasFrame, atlas, picture, type Recipe } from '../../../art/recipe.ts';
import { barSlot, drawing, enlarged, label, type Paper } from '../../../art/ui/index.ts';
import { moreGamesButton } from '../../../art/ui/loading.ts';
import { DIRT } from '../../../art/world/places/side-road.ts';
import { ARENAS } from './parts/arenas.ts';
import { flyingTruck, TITLE } from './parts/hero.ts';
import { H, over, scene, W } from './parts/scene.ts';

const part = (w: number, h: number, paint: (paper: Paper, x: number, y: number) => void): AtlasFrame => ({
  w,
  h,
  draw: enlarged(drawing(w, h, (paper) => paint(paper, w / 2, h / 2))),
});

/** Y of the slot for the loading bar. The kit draws the bar into it, 16 pixels high and 2 pixels lower. */
const LOADING_TOP = 404;
function loading(paper: Paper): void {
  TITLE.above(paper, 350, 36);
  TITLE.first(paper, 350, 92);
  TITLE.second(paper, 350, 164);
  flyingTruck(paper, 350, 392, 0.62);
  barSlot(paper, [W / 4 - 4, LOADING_TOP - 2, W / 2 + 8, 24]);
  label(paper, 'WARMING UP THE ENGINES', 350, 438, { size: 20 });
}

const arena = () => scene({ arena: ARENAS[2]!, road: DIRT, horizon: 250, blur: 2, shade: 0.25 });

export default [
  atlas({
    file: 'images/titleElements.webp',
    trim: false,
    quality: 88,
    frames: {
      titleText0: part(162, 25, TITLE.above),
      titleText1: part(399, 80, TITLE.first),
      titleText2: part(355, 116, TITLE.second),
      titleTruck: part(438, 386, (paper, x) => flyingTruck(paper, x, 362, 0.95)),
    },
  }),
  picture('images/preloadImage.jpg', W, H, over(arena, loading), { quality: 84 }),
  picture('images/BrandingPlaceholderButton.png', 600, 280, moreGamesButton),
  gameIcon(['#FFE08A', '#E8402A'], (paper) => flyingTruck(paper, 50, 82, 0.2)),
] satisfies Recipe[];
