import type { Canvas, Context } from '../../../art/base/canvas.ts';
import { BALL_UNDER_FOOT, figure, MOODS, onTheBall, type Shape, shadow, sway } from '../../../art/figures/index.ts';
import { picture, type Recipe } from '../../../art/recipe.ts';
import { MESSAGE, Paper, word } from '../../../art/ui/index.ts';
import { ball, football } from '../../../art/world/index.ts';
import { aroundSize, blendOut } from '../../../art/world/places/around.ts';
import { EVENING, eveningAround, eveningOnCanvas } from './parts/evening.ts';
import { goalkeeper, striker } from './parts/people.ts';

const { w: W, h: H } = EVENING;
const STRIKER = { x: 372, y: 606, px: 560 };
const KEEPER = { x: 1082, y: 578, px: 372 };
const BALL = 46;

function put(context: Context, shape: Shape, x: number, y: number): void {
  const drawn = figure({ ...shape, w: 1.5, h: 1.35 });
  context.save();
  context.translate(x, y);
  shadow(context, drawn.joints, 0, 0, shape.px!, 0.55);
  context.drawImage(drawn, -drawn.foot[0], -drawn.foot[1]);
  context.restore();
}

/** The two of them, and all between is left to the title and the button. */
function menu(): Canvas {
  const canvas = blendOut(eveningOnCanvas(), eveningAround(), { sides: 100, ends: 90 });
  const context = canvas.getContext('2d');
  put(context, { pose: sway.at(0), yaw: -16, who: goalkeeper, mood: MOODS.focus, px: KEEPER.px }, KEEPER.x, KEEPER.y);
  const { x, y, px } = STRIKER;
  const [left, forward] = BALL_UNDER_FOOT;
  const middle = x + ((left * 0.97 + forward * 0.24) * px) / 178;
  context.fillStyle = 'rgba(5,20,20,.4)';
  context.beginPath();
  context.ellipse(middle + 8, y, 44, 9, 0, 0, 7);
  context.fill();
  context.drawImage(ball(football(), BALL * 2), middle - BALL, y - 39 - BALL);
  put(context, { pose: onTheBall, yaw: 14, who: striker, mood: MOODS.cocky, px }, x, y);
  const title = new Paper(1, W, H);
  word(title, 'PENALTY', 790, 150, { size: 136, ...MESSAGE.gold });
  word(title, 'KICK', 790, 276, { size: 122, ...MESSAGE.ice });
  context.drawImage(title.canvas, 0, 0);
  return canvas;
}

export default [
  picture('sprites/bg_menu.jpg', W, H, menu, { quality: 86 }),
  picture('sprites/menu_around.jpg', ...aroundSize(EVENING), eveningAround, { quality: 74 }),
] satisfies Recipe[];
