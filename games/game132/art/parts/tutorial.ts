import type { Draw } from '../../../../art/recipe.ts';
import {
  drawing,
  hollow,
  type Point,
  panel,
  plate,
  polygon,
  print,
  roundRect,
  shaded,
} from '../../../../art/ui/index.ts';

// The card that explains the first match. The game moves two bats, a ball and a finger over it.

const SIZE = { w: 497, h: 498 };
const FAR = { y: -104, half: 62 };
const NEAR = { y: 74, half: 158 };

/**
 * A point of the small table: `x` is -1 at the left edge and 1 at the right, `near` is 0 at the far end and 1 at the
 * near end.
 */
const onTable = (x: number, near: number): Point => [
  x * (FAR.half + (NEAR.half - FAR.half) * near),
  FAR.y + (NEAR.y - FAR.y) * near,
];
const strip = (x0: number, near0: number, x1: number, near1: number) =>
  polygon([onTable(x0, near0), onTable(x1, near0), onTable(x1, near1), onTable(x0, near1)]);

export const tutScreen: Draw = drawing(SIZE.w, SIZE.h, (paper) => {
  const middle: Point = [SIZE.w / 2, SIZE.h / 2];
  panel(paper, [16, 30, SIZE.w - 32, SIZE.h - 92], { corner: 30, frameWidth: 13, shadow: 0 });
  hollow(paper, roundRect(middle[0] - 202, middle[1] - 137, 404, 289, 20), {
    fill: ['#3A55B8', '#C8323C', '#A62A3E'],
    shade: '#0B0E33',
    strength: 0.5,
    deep: 5,
  });
  const context = paper.at(middle);
  const fill = (colour: string, shape: ReturnType<typeof strip>) => {
    context.fillStyle = colour;
    context.fill(shape);
  };
  fill(
    'rgba(11,14,51,.35)',
    polygon([
      [-150, 84],
      [150, 84],
      [170, 112],
      [-130, 112],
    ]),
  );
  for (const x of [-128, 114]) fill('#232A4A', roundRect(x, 80, 14, 32, 0));
  fill('#D5DCEC', polygon([onTable(-1, 1), onTable(1, 1), [NEAR.half, 83], [-NEAR.half, 83]]));
  context.fillStyle = shaded(context, FAR.y, NEAR.y, ['#5FA0F4', '#2A6FE0']);
  context.fill(strip(-1, 0, 1, 1));
  for (const shape of [
    strip(-1, 0, -0.965, 1),
    strip(0.965, 0, 1, 1),
    strip(-1, 0, 1, 0.018),
    strip(-1, 0.972, 1, 1),
    strip(-0.01, 0, 0.01, 1),
  ])
    fill('#F4F6FC', shape);
  const [right, foot] = onTable(1.16, 0.28);
  fill('rgba(226,234,250,.4)', roundRect(-right, foot - 20, 2 * right, 20, 0));
  fill('#FFFFFF', roundRect(-right, foot - 23, 2 * right, 5, 2));
  for (const side of [-1, 1]) fill('#2A3154', roundRect(side * right - 3, foot - 24, 6, 26, 2));

  plate(paper, 'SWIPE TO HIT', middle[0], 30, 270, 52);
  // These lines are above the area in which the finger moves. Otherwise it would cover them.
  print(paper, 'FAST SWIPE, FAST BALL', middle[0], 85, 20, '#4A3A78');
  print(paper, 'SWIPE SIDEWAYS TO AIM', middle[0], 106, 20, '#4A3A78');
});
