import { type Canvas, type Context, newCanvas } from '../../../../art/base/canvas.ts';
import { TAU } from '../../../../art/base/maths.ts';
import { drawing, MESSAGE, word } from '../../../../art/ui/index.ts';
import { trophy } from '../../../../art/world/index.ts';
import { BRACKET } from '../../bracket.ts';

/** Rays of light behind the cup. The game rotates them. */
export function rays(size: number): Canvas {
  const [canvas, g] = newCanvas(size, size);
  const r = size / 2;
  g.translate(r, r);
  const light = g.createRadialGradient(0, 0, 0, 0, 0, r);
  light.addColorStop(0, 'rgba(255,232,150,.62)');
  light.addColorStop(0.45, 'rgba(150,170,255,.2)');
  light.addColorStop(1, 'rgba(120,150,255,0)');
  g.fillStyle = light;
  for (let i = 0; i < 14; i++) {
    g.beginPath();
    g.moveTo(0, 0);
    g.arc(0, 0, r, ((i - 0.24) * TAU) / 14, ((i + 0.24) * TAU) / 14);
    g.fill();
  }
  return canvas;
}

/** Lines of the bracket, from the corners to the cup. The game shows them half transparent. */
export function bracketLines(g: Context): void {
  const way = (from: readonly [number, number], to: readonly [number, number], upright: boolean) => {
    g.moveTo(...from);
    if (upright) g.arcTo(from[0], to[1], ...to, 14);
    else g.arcTo(to[0], from[1], ...to, 14);
    g.lineTo(...to);
  };
  for (const [width, colour] of [
    [11, '#1a1d42'],
    [6, '#cfd8ff'],
  ] as const) {
    g.beginPath();
    BRACKET.slice(0, 3).forEach((flags, stage) => {
      flags.forEach((flag, slot) => {
        way(flag, BRACKET[stage + 1]![slot >> 1]!, stage === 2);
      });
    });
    g.lineCap = 'round';
    g.lineJoin = 'round';
    g.lineWidth = width;
    g.strokeStyle = colour;
    g.stroke();
  }
}

/** The cup with a word above it. Each language has its own picture. */
export const cupPicture = (text: string, w = 224, h = 135, density = 1) =>
  drawing(
    w * density,
    h * density,
    (paper) => {
      const [wide, high] = [80, 86];
      const fine = density * 3;
      const cup = trophy(wide * fine, high * fine, { metal: 'gold', noShadow: true });
      paper.at().drawImage(cup, (w - wide) / 2, h - high - 1, wide, high);
      word(paper, text, w / 2, 36, { ...MESSAGE.gold, size: 42, edge: 3, keyWidth: 2, inkWidth: 3.4, depth: [0, 4] });
    },
    density,
  );
