import { atlas, type Recipe } from '../../../art/recipe.ts';
import { drawing } from '../../../art/ui/index.ts';
import { drawn, numbered, seen } from './parts/frames.ts';
import { LAP_SIZE, lapPicture, PLACE_SIZE, placePicture } from './parts/hud.ts';
import { keys, LESSON, LYING, lessonWindow, STANDING, touch } from './parts/lesson.ts';
import { LIGHTS, startLights, userMarker } from './parts/lights.ts';
import { ROADSIDE, roadside } from './parts/roadside.ts';
import { flagSign } from './parts/signs.ts';

const upTo = (count: number) => Array.from({ length: count }, (_, i) => i);
const thing = (kind: number) => seen(ROADSIDE[kind]!.w, ROADSIDE[kind]!.h, () => roadside(kind));
const sign = (w: number, h: number, paint: Parameters<typeof drawing>[2]) => drawn(w, h, drawing(w, h, paint));

export default [
  atlas({
    file: 'images/gameElements.webp',
    quality: 88,
    frames: {
      ...numbered('position', upTo(8), (i) => drawn(PLACE_SIZE.w, PLACE_SIZE.h, placePicture(i))),
      userMarker0: drawn(124, 74, userMarker(false)),
      ...numbered('startLights', upTo(4), (i) => drawn(LIGHTS.w, LIGHTS.h, startLights(i))),
      chequeredFlag: sign(40, 40, (paper) => {
        const context = paper.at([20, 20, 0.4]);
        context.fillStyle = '#ffffff';
        context.fill(flagSign());
      }),
      lapIndicator: drawn(LAP_SIZE.w, LAP_SIZE.h, lapPicture),
      ...numbered('trackSideObject', upTo(21), thing),
      posNumberDash: sign(16, 8, (paper) => {
        const context = paper.at();
        context.fillStyle = '#ffffff';
        context.fillRect(1, 1, 14, 6);
      }),
      tutDesktop0: drawn(212, 96, keys(0)),
      tutDesktop1: drawn(212, 96, keys(1)),
      tutBg: drawn(LESSON.w, LESSON.h, lessonWindow),
      tutHoriz1: drawn(LYING.w, LYING.h, touch(LYING, 1)),
      tutHoriz0: drawn(LYING.w, LYING.h, touch(LYING, 0)),
      tutVert1: drawn(STANDING.w, STANDING.h, touch(STANDING, 1)),
      tutVert0: drawn(STANDING.w, STANDING.h, touch(STANDING, 0)),
      userMarker1: drawn(124, 74, userMarker(true)),
      trackSideObject21: thing(21),
    },
  }),
] satisfies Recipe[];
