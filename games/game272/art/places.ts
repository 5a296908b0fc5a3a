import { matchPlan } from '../../../art/cups/shoot-out.ts';
import { picture, type Recipe } from '../../../art/recipe.ts';
import { vignette } from '../../../art/world/index.ts';
import { meadow } from '../../../art/world/places/country/lands.ts';
import { openGround } from '../../../art/world/places/country/open-ground.ts';

// The meadow on which the league plays its penalties, seen by the match's camera.

const EYE = 2.84;
/** Where the ball lies and where the keeper stands, in the meadow's metres: the grass is worn there. */
const SPOT = { z: -2.75, wide: 0.34, deep: 0.3 };
const MOUTH = { z: -13.3, wide: 2.2, deep: 1.15 };

const worn = (x: number, z: number) =>
  Math.min(
    ...[SPOT, MOUTH].map(
      (one) => (Math.hypot(x / one.wide, (z - one.z) / one.deep) - 1) * Math.min(one.wide, one.deep),
    ),
  );

const place = (part: { left: number; top: number; w: number; h: number; fine: number }) => () => {
  const { w, h, fov } = matchPlan(part);
  const { canvas } = openGround(w, h, meadow, {
    horizon: -part.top / part.h,
    eye: EYE,
    fov,
    fine: 2,
    path: worn,
  });
  vignette(canvas.getContext('2d'), w, h, 0.34, '10,30,70');
  return canvas;
};

const WIDE = { left: -260, top: -95, w: 1320, h: 640, fine: 1.25 };
const TALL = { left: -20, top: -760, w: 840, h: 1968, fine: 0.75 };

export default [
  picture('images/meadow.jpg', WIDE.w * WIDE.fine, WIDE.h * WIDE.fine, place(WIDE), { quality: 78 }),
  picture('images/meadow-tall.jpg', TALL.w * TALL.fine, TALL.h * TALL.fine, place(TALL), { quality: 76 }),
] satisfies Recipe[];
