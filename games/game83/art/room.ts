import { type Context, newCanvas } from '../../../art/base/canvas.ts';
import { chance } from '../../../art/base/chance.ts';
import { mix, rgba } from '../../../art/base/colour.ts';
import { picture, type Recipe } from '../../../art/recipe.ts';
import { roundRect, shaded } from '../../../art/ui/index.ts';
import { airHockey } from '../../../art/world/index.ts';
import { CORNERS } from './parts/colours.ts';

// The arcade around the table, far out of focus: it goes on as far as any window shows.

/** Size on the screen's plane, and how many of its pixels are one here. */
const [W, H] = [3000, 1860];
const COARSE = 3;
/** The screen's upper left corner in it. */
const [LEFT, TOP] = [(W - 720) / 2, (H - 1280) / 2];
const FLOOR = 900;

const NIGHT = ['#150c42', '#2b1568', '#180e49'];
const LIGHTS = ['#ff4fd8', '#37c8ff', '#ffb347', '#8d6bff'] as const;

function room() {
  const [canvas, context] = newCanvas(W / COARSE, H / COARSE);
  context.scale(1 / COARSE, 1 / COARSE);
  context.translate(LEFT, TOP);
  context.fillStyle = shaded(context, -TOP, H - TOP, NIGHT);
  context.fillRect(-LEFT, -TOP, W, H);
  const next = chance('arcade');
  for (let i = 0; i < 5; i++)
    for (const side of [-1, 1]) machine(context, 360 + side * (620 + i * 245), LIGHTS[(i + (side < 0 ? 0 : 2)) % 4]!);
  lamps(context, next);
  glow(context, 360, 420, 760, '#7a2bd8', 0.42);
  edge(context);
  return canvas;
}

/** A games machine with its sign and screen lit, and their light on the floor. */
function machine(context: Context, x: number, colour: string): void {
  const top = 170;
  const [w, h] = [196, FLOOR - top];
  const blurred = (blur: number, paint: () => void) => {
    context.save();
    context.filter = `blur(${blur / COARSE}px)`;
    paint();
    context.restore();
  };
  blurred(12, () => {
    context.fillStyle = '#0b0730';
    context.fill(roundRect(x - w / 2, top, w, h, 26));
  });
  blurred(16, () => {
    context.fillStyle = mix(colour, '#ffffff', 0.25);
    context.fill(roundRect(x - w * 0.42, top + 22, w * 0.84, 78, 14));
    context.fillStyle = shaded(context, top + 150, top + 360, [
      mix(colour, '#2b1568', 0.3),
      mix(colour, '#ffffff', 0.1),
    ]);
    context.fill(roundRect(x - w * 0.36, top + 150, w * 0.72, 200, 16));
    context.fillStyle = mix(colour, '#0b0730', 0.45);
    context.fill(roundRect(x - w * 0.46, top + 400, w * 0.92, 34, 14));
  });
  context.save();
  context.globalCompositeOperation = 'lighter';
  glow(context, x, top + 220, 330, colour, 0.26);
  context.translate(x, FLOOR + 60);
  context.scale(1, 1.5);
  glow(context, 0, 0, 190, colour, 0.3);
  context.restore();
}

function glow(context: Context, x: number, y: number, r: number, colour: string, strength: number): void {
  const light = context.createRadialGradient(x, y, 0, x, y, r);
  for (const [at, share] of [
    [0, 1],
    [0.35, 0.6],
    [0.7, 0.16],
    [1, 0],
  ] as const)
    light.addColorStop(at, rgba(colour, strength * share));
  context.fillStyle = light;
  context.fillRect(x - r, y - r, 2 * r, 2 * r);
}

/** Small lights overhead, as discs, the way a lens shows what is far behind. */
function lamps(context: Context, next: ReturnType<typeof chance>): void {
  context.save();
  context.globalCompositeOperation = 'lighter';
  for (let i = 0; i < 150; i++) {
    const colour = next.pick([...LIGHTS, CORNERS[0]]);
    const high = next() ** 1.5;
    context.beginPath();
    // Some are mirrored in the floor.
    const y = i % 5 === 0 ? 1230 + high * 320 : high * 900 - TOP;
    context.arc(next.range(-LEFT, W - LEFT), y, next.range(8, 30), 0, 7);
    context.fillStyle = rgba(colour, next.range(0.08, 0.26));
    context.fill();
    context.strokeStyle = rgba(colour, 0.2);
    context.lineWidth = 3;
    context.stroke();
  }
  context.restore();
}

/** Dimmer towards the ends, which only very wide windows show. */
function edge(context: Context): void {
  const across = context.createLinearGradient(-LEFT, 0, W - LEFT, 0);
  for (const [at, alpha] of [
    [0, 0.6],
    [0.16, 0.25],
    [0.34, 0],
    [0.66, 0],
    [0.84, 0.25],
    [1, 0.6],
  ] as const)
    across.addColorStop(at, rgba('#05031a', alpha));
  context.fillStyle = across;
  context.fillRect(-LEFT, -TOP, W, H);
}

/** The table behind all menus. It is wider than the screen, and stands on a floor that only high windows show. */
function menuTable() {
  const [w, h] = [860, 1720];
  const [canvas, context] = newCanvas(w, h);
  const onFloor = (colour: string, alpha: number, rx: number, ry: number) => {
    context.filter = `blur(${ry / 2}px)`;
    context.fillStyle = rgba(colour, alpha);
    context.beginPath();
    context.ellipse(w / 2, 1506, rx, ry, 0, 0, 7);
    context.fill();
  };
  onFloor('#25c4ff', 0.34, 380, 76);
  onFloor('#080420', 0.85, 330, 34);
  context.filter = 'none';
  const table = airHockey(w, h, { eye: [0, 2.5, 3.1], at: [0, 0.35, 0], fov: 59.4, pieces: false, backdrop: false });
  context.drawImage(table.canvas, 0, 0);
  return canvas;
}

export default [
  picture('images/room.jpg', W / COARSE, H / COARSE, room, { quality: 80 }),
  picture('images/bgmenu.webp', 860, 1720, menuTable, { quality: 82 }),
] satisfies Recipe[];
