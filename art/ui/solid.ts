import type { Context } from '../base/canvas.ts';
import { mix } from '../base/colour.ts';
import type { Vec3 } from '../base/maths.ts';
import { INK, SHADOW } from './palette.ts';
import { fillFor, type Paper, type Place } from './paper.ts';
import type { Path } from './path.ts';
import { MATERIAL, type Material, relief } from './relief.ts';

/** The look of a raised part. All lengths are in its own units. */
export interface Solid {
  at?: Place;
  /** One colour, or a gradient from top to bottom. */
  fill: string | readonly string[];
  ink?: string;
  inkWidth?: number;
  /** `depth`: how far the side is visible below the face. `wall`: colour of the side. */
  depth?: number;
  wall?: string;
  /** `edge`: width of the rounded border. `high`: its height, as a share of that width. `profile` replaces both. */
  edge?: number;
  high?: number;
  profile?: (distance: number) => number;
  soft?: number;
  material?: Material;
  /**
   * `to`: colour of the shaded parts, normally `wall`. `dim`: factors that darken red, green and blue there, used
   * instead of `to`.
   */
  to?: string;
  dim?: Vec3;
  /** Strength of the shadow on the ground. */
  shadow?: number;
  /** `paint` draws on the face before it is lit, `after` draws on the lit face. */
  paint?: (context: Context) => void;
  after?: (context: Context) => void;
}

/** Draws a raised part: a shadow, a dark outline, a side if it has depth, and a lit face with a rounded border. */
export function solid(paper: Paper, shape: Path, o: Solid): void {
  const { at = [0, 0], fill, ink = INK, depth = 0, shadow = 0.35, material = MATERIAL.satin } = o;
  const inkWidth = paper.inked(o.inkWidth ?? 3);
  const [, , scale = 1, turn = 0] = at;
  const unit = scale * paper.k;
  const bounds = shape.getBounds();
  const last = typeof fill === 'string' ? fill : fill[fill.length - 1];
  const wall = o.wall ?? mix(last, ink, 0.45);

  // Draws the shape `by` units lower on the screen, even if the part is turned.
  const down = (context: Context, by: number, grown: number, colour: string) => {
    context.save();
    context.translate(Math.sin(turn) * by, Math.cos(turn) * by);
    context.fillStyle = context.strokeStyle = colour;
    if (grown) {
      context.lineWidth = 2 * grown;
      context.stroke(shape);
    }
    context.fill(shape);
    context.restore();
  };

  if (shadow) {
    const layer = paper.layer(paper.pixels(bounds, at, inkWidth + depth + 12), 4);
    const context = layer.at(at);
    context.filter = `blur(${2.4 * unit}px)`;
    context.translate(Math.cos(turn) * 1.2, -Math.sin(turn) * 1.2);
    down(context, 3 + depth, inkWidth, SHADOW);
    paper.put(layer, shadow);
  }
  const context = paper.at(at);
  if (inkWidth) for (let i = 0; i <= 4; i++) down(context, (depth * i) / 4, inkWidth, ink);
  if (depth) for (let i = 6; i >= 0; i--) down(context, (depth * i) / 6, 0, wall);

  const face = paper.layer(paper.pixels(bounds, at));
  const painter = face.at(at);
  painter.fillStyle = fillFor(painter, fill, bounds);
  painter.fill(shape);
  if (o.paint) {
    painter.globalCompositeOperation = 'source-atop';
    o.paint(painter);
  }
  const { profile } = o;
  relief(face.canvas, {
    edge: (o.edge ?? 6) * unit,
    high: o.high ?? 0.8,
    profile: profile && ((distance) => profile(distance / unit) * unit),
    soft: (o.soft ?? 0.35) * unit,
    material,
    ...(o.dim ? { dim: o.dim } : { to: o.to ?? o.wall ?? mix(last, ink, 0.4) }),
  });
  if (o.after) {
    const over = face.at(at);
    over.globalCompositeOperation = 'source-atop';
    o.after(over);
  }
  paper.put(face);
}
