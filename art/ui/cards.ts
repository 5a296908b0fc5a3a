import type { Context } from '../base/canvas.ts';
import { TAU } from '../base/maths.ts';
import { type ButtonLook, button } from './button.ts';
import { hollow } from './hollow.ts';
import { lock } from './icons.ts';
import type { Paper } from './paper.ts';
import { newPath, type Path, polygon, roundRect } from './path.ts';
import { coin, star, starShape } from './things.ts';
import * as TONES from './tones.ts';
import { panel } from './window.ts';
import { label, print } from './words.ts';

/** A level's tile, 108 × 116 units from the corner: stars won, open, or locked. */
export function levelTile(paper: Paper, level: string, state: 'open' | 'done' | 'locked', stars = 0): void {
  const locked = state === 'locked';
  const tone = state === 'done' ? TONES.green : TONES.blue;
  button(
    paper,
    54,
    56,
    { w: 84, h: 84 },
    {
      tone,
      corner: 0.27,
      dish: 0.5,
      border: 8,
      ...(locked ? { state: 'off', icon: lock } : {}),
    },
  );
  if (locked) return;
  const { light, wall, deep } = tone;
  label(paper, level, 54, 43, { size: 39, ink: deep, inkWidth: 2.4, depth: [0, 2.4] });
  for (let i = 0; i < 3; i++) {
    const at: [number, number, number, number] = [30 + i * 24, i === 1 ? 76 : 73, 0.265, (i - 1) * 0.2];
    if (i < stars) star(paper, at);
    else hollow(paper, starShape(), { at, fill: [deep, wall], shade: '#05061C', strength: 0.7, deep: 7, lip: light });
  }
}

/** Rays and a glow behind an item; draws inside `shape`, around x, y. */
export function rays(context: Context, shape: Path, x: number, y: number, r: number): void {
  context.save();
  context.clip(shape);
  context.translate(x, y);
  context.fillStyle = 'rgba(255,255,255,.38)';
  const beam = newPath();
  for (let i = 0; i < 12; i++) {
    const edge = (turn: number): [number, number] => [
      1.85 * r * Math.cos((i * TAU) / 12 + turn),
      1.85 * r * Math.sin((i * TAU) / 12 + turn),
    ];
    beam.addPath(polygon([[0, 0], edge(-0.12), edge(0.12)]));
  }
  context.fill(beam);
  const glow = context.createRadialGradient(0, 0, r * 0.08, 0, 0, r);
  glow.addColorStop(0, 'rgba(255,255,240,.95)');
  glow.addColorStop(1, 'rgba(255,255,240,0)');
  context.fillStyle = glow;
  context.fillRect(-2 * r, -2 * r, 4 * r, 4 * r);
  context.restore();
}

export interface ShopCard {
  name: string;
  /** Shown with a coin; or the words on the button. */
  price?: string;
  mark?: string;
  tone?: ButtonLook['tone'];
  tint?: readonly string[];
  /** Draws the goods around 86, 86. */
  item: (paper: Paper) => void;
}

/** A card of the shop, 172 × 250 units from the corner. */
export function shopCard(paper: Paper, o: ShopCard): void {
  const { tone = TONES.green, tint = ['#FFE9A6', '#FFC65A', '#F59A3C'] } = o;
  panel(paper, [12, 12, 148, 214], { corner: 22, frameWidth: 9 });
  const window = roundRect(27, 27, 118, 116, 14);
  hollow(paper, window, { fill: tint, shade: '#6B2A12', deep: 4 });
  rays(paper.at(), window, 86, 86, 60);
  o.item(paper);
  print(paper, o.name, 86, 166, 17.5, '#4A3A78');
  const size = { w: 112.6, h: 48.7 };
  button(paper, 86, 200, size, { tone, corner: 0.38, ...(o.price || !o.mark ? {} : { label: o.mark }) });
  if (!o.price) return;
  coin(paper, [56, 197.5, 0.29]);
  label(paper, o.price, 98, 198, { size: 23, ink: tone.deep, inkWidth: 1.8, depth: [0, 1.4] });
}
