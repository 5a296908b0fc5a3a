import type { Context } from '../base/canvas.ts';
import { mix, rgba } from '../base/colour.ts';
import { clamp, type Vec3 } from '../base/maths.ts';
import { glint } from './glint.ts';
import { INK, SHADOW } from './palette.ts';
import { type Paper, shaded } from './paper.ts';
import { type Box, boundsOf, type Path, together } from './path.ts';
import { MATERIAL, type Material, relief } from './relief.ts';

/**
 * The look of raised letters. From bottom to top they have a shadow, a dark outline, sides, a light outline (`key`) and
 * a lit face. Lengths are in units.
 */
export interface LetterLook {
  face?: readonly string[];
  /** Draws a pattern on the face. It gets the box around the letters and their shapes. */
  paint?: ((context: Context, box: Box, shapes: readonly Path[]) => void) | undefined;
  key?: string;
  keyWidth?: number;
  /** `body`: colours of the sides, near and far from the face. `depth`: position of the far end. */
  body?: readonly [string, string];
  depth?: readonly [x: number, y: number];
  ink?: string;
  inkWidth?: number;
  shadow?: number;
  edge?: number;
  high?: number;
  material?: Material;
  /** `to`: colour of the shaded parts. `dim`: factors that darken red, green and blue there, used instead of `to`. */
  to?: string;
  dim?: Vec3;
  /** Strength of the crescent of light on each letter. */
  shine?: number;
}

/** Draws shapes as raised letters, with their origin at x, y. */
export function letters(paper: Paper, shapes: readonly Path[], x: number, y: number, o: LetterLook = {}): void {
  const { face = ['#FFF7DC', '#FFD23F', '#FF9A1F'], key = '#FFFFFF', keyWidth = 0, material = MATERIAL.satin } = o;
  const { body = ['#C2410C', '#7A1F10'], depth = [0, 9], ink = INK, shadow = 0.4 } = o;
  const inkWidth = paper.inked(o.inkWidth ?? 4);
  const { edge = 5, high = 0.75, shine = 0.85 } = o;
  const { k } = paper;
  const all = together(shapes);
  const box = boundsOf(shapes);
  const [, top, , bottom] = box;
  const steps = Math.max(6, Math.ceil(Math.hypot(...depth) * 1.5));
  const layer = (margin: number, rest: number) => paper.layer(paper.pixels(box, [x, y], margin), rest);

  const blob = (context: Context, grown: number, dx: number, dy: number, colour: string) => {
    context.save();
    context.translate(dx, dy);
    context.fillStyle = context.strokeStyle = colour;
    if (grown > 0) {
      context.lineWidth = 2 * grown;
      context.stroke(all);
    }
    context.fill(all);
    context.restore();
  };

  if (shadow) {
    const ground = layer(keyWidth + inkWidth + depth[1] + 14, 0);
    const context = ground.at([x, y]);
    context.filter = `blur(${3.2 * k}px)`;
    context.translate(2.2, 6);
    blob(context, keyWidth + inkWidth, 0, 0, SHADOW);
    blob(context, keyWidth + inkWidth, depth[0], depth[1], SHADOW);
    paper.put(ground, shadow);
  }
  const context = paper.at([x, y]);
  for (let i = 0; i <= steps; i++)
    blob(context, keyWidth + inkWidth, (depth[0] * i) / steps, (depth[1] * i) / steps, ink);
  for (let i = steps; i >= 0; i--) {
    const t = i / steps;
    blob(context, keyWidth, depth[0] * t, depth[1] * t, mix(body[0], body[1], clamp(t * 1.15 - 0.1)));
  }
  if (keyWidth) {
    const line = layer(keyWidth, 3);
    blob(line.at([x, y]), keyWidth, 0, 0, key);
    const lineMaterial = { ...MATERIAL.matte, light: 0.3, shade: 0.5, bounce: 0 };
    relief(line.canvas, { edge: keyWidth * 0.9 * k, high: 0.55, soft: 0.3 * k, material: lineMaterial });
    paper.put(line);
  }

  const front = layer(0, 3);
  const painter = front.at([x, y]);
  painter.fillStyle = shaded(painter, top, bottom, face);
  painter.fill(all);
  if (o.paint) {
    painter.globalCompositeOperation = 'source-atop';
    o.paint(painter, box, shapes);
    painter.globalCompositeOperation = 'source-over';
  }
  relief(front.canvas, {
    edge: edge * k,
    high,
    soft: 0.45 * k,
    material,
    ...(o.dim ? { dim: o.dim } : { to: o.to ?? mix(body[0], face[face.length - 1], 0.35) }),
  });
  if (shine)
    glint(front, all, {
      at: [x, y],
      inset: edge * 0.42,
      shift: [edge * 0.2, edge * 0.27],
      alpha: shine,
      fade: [0.25, 0.85],
      y: [top, bottom],
    });
  if (keyWidth) {
    // A thin shadow where the face touches the light outline.
    const touch = paper.at([x, y]);
    touch.save();
    touch.filter = `blur(${0.5 * k}px)`;
    touch.fillStyle = rgba(body[1], 0.55);
    touch.translate(0.5, 1.3);
    touch.fill(all);
    touch.restore();
  }
  paper.put(front);
}
