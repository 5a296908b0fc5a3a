import { newCanvas } from '../../art/base/canvas.ts';
import { chance } from '../../art/base/chance.ts';
import { rgba } from '../../art/base/colour.ts';
import { TAU } from '../../art/base/maths.ts';
import { picture, type Recipe } from '../../art/recipe.ts';

const W = 960;
const H = 540;

/** Dark blue with large soft lights. Pages stretch it behind games that don't fill the window. */
function draw() {
  const [canvas, context] = newCanvas(W, H);
  const sky = context.createRadialGradient(W * 0.3, -H * 0.1, 0, W * 0.45, H * 0.4, W * 0.8);
  sky.addColorStop(0, '#3F57C4');
  sky.addColorStop(0.5, '#232C78');
  sky.addColorStop(1, '#11163F');
  context.fillStyle = sky;
  context.fillRect(0, 0, W, H);
  const random = chance('lights');
  for (let i = 0; i < 26; i++) {
    const x = random.range(0, W);
    const y = random.range(0, H);
    const r = random.range(18, 90);
    const light = context.createRadialGradient(x, y, r * 0.7, x, y, r);
    const colour = random.pick(['#7C83F0', '#58D7FF', '#FFD426']);
    light.addColorStop(0, rgba(colour, 0.07));
    light.addColorStop(0.9, rgba(colour, 0.1));
    light.addColorStop(1, rgba(colour, 0));
    context.fillStyle = light;
    context.beginPath();
    context.arc(x, y, r, 0, TAU);
    context.fill();
  }
  return canvas;
}

export default [picture('bg.png', W, H, draw)] satisfies Recipe[];
