import { TAU } from '../../../../art/base/maths.ts';
import type { Paper } from '../../../../art/ui/index.ts';

/** The ring, seen from slightly above. The ball falls between its back half and its front half. */
export interface Ring {
  x: number;
  y: number;
  /** Half the width and half the height, up to the middle of the iron. */
  rx: number;
  ry: number;
  /** Thickness of the iron. */
  iron: number;
}

const SHADES = {
  front: { edge: '#A82408', body: '#F2410F', light: '#FF9A4D', shine: '#FFE3C2' },
  back: { edge: '#7E1B08', body: '#C2310C', light: '#E8632A', shine: '#F08A50' },
};

/** Draws one half; light comes from the upper left. */
export function halfRing(paper: Paper, ring: Ring, half: keyof typeof SHADES): void {
  const { x, y, rx, ry, iron } = ring;
  const { edge, body, light, shine } = SHADES[half];
  const context = paper.at();
  const [from, to] = half === 'front' ? [-0.02, 0.52] : [0.48, 1.02];
  const line = (colour: string, width: number, up: number, start = from, end = to) => {
    context.beginPath();
    context.ellipse(x, y - up, rx, ry, 0, start * TAU, end * TAU);
    context.strokeStyle = colour;
    context.lineWidth = width;
    context.stroke();
  };
  context.lineCap = 'round';
  line(edge, iron, 0);
  line(body, iron * 0.8, iron * 0.08);
  line(light, iron * 0.42, iron * 0.2);
  if (half === 'front') line(shine, iron * 0.2, iron * 0.27, 0.3, 0.44);
}
