import { mix, rgba } from '../base/colour.ts';
import { clamp, smooth } from '../base/maths.ts';
import type { Draw } from '../recipe.ts';
import { glint } from './glint.ts';
import type { Icon } from './icons.ts';
import { INK, SHADOW, SIGN } from './palette.ts';
import { type Paper, pictureOf, shaded } from './paper.ts';
import { moved, newPath, type Path, roundRect } from './path.ts';
import { MATERIAL, relief } from './relief.ts';
import { CAPITALS, glyphs } from './text.ts';
import * as TONES from './tones.ts';

export interface ButtonLook {
  tone?: TONES.Tone;
  /** One of `ICONS`, or a game's own icon in a box of 100 × 100 units. */
  icon?: Icon | Path;
  label?: string;
  state?: 'up' | 'down' | 'off';
  /** Corner radius as a share of the smaller side. The default is 0.5 (round), or 0.36 for wide buttons. */
  corner?: number;
  /** Size of the letters, as a share of the button's height. */
  labelSize?: number;
  /**
   * `dish`: how deep the middle of the button is, from 0 to 1. `border`: width of its border, in percent of the smaller
   * side.
   */
  dish?: number;
  border?: number;
}

interface Size {
  w: number;
  h: number;
}

/** Draws a button of w × h units with its middle at x, y. Its shadow reaches down by another fifth of its height. */
export function button(paper: Paper, x: number, y: number, size: Size, look: ButtonLook): void {
  new Moulding(paper, x, y, size, look).draw();
}

/** A button as a picture of w × h pixels. It has a short shadow, which fits into the picture. */
export const buttonPicture =
  (w: number, h: number, look: ButtonLook): Draw =>
  () => {
    // `u` is one percent of the button's smaller side. The dark rim needs 4 u above and 4 u below the button. The
    // shadow needs 3 u on each side and 6 u below.
    const u = Math.min((h - 2) / 114, (w - 2) / 106);
    // Nearly square buttons become square.
    const even = Math.max(w, h) < 1.2 * Math.min(w, h);
    const size = even ? { w: 100 * u, h: 100 * u } : { w: w - 2 - 6 * u, h: h - 2 - 14 * u };
    return pictureOf(w, h, (paper) => new Moulding(paper, w / 2, h / 2 - 3 * u, size, look).draw(true));
  };

/** Draws the parts of one button, from the lowest to the top one. */
class Moulding {
  private readonly tones: TONES.Tone;
  private readonly down: boolean;
  private readonly off: boolean;
  /** One percent of the smaller side. */
  private readonly u: number;
  /** How far the button is pressed down, in units. */
  private readonly sunk: number;
  private readonly corner: number;
  private readonly wide: boolean;

  constructor(
    private readonly paper: Paper,
    private readonly x: number,
    private readonly y: number,
    private readonly size: Size,
    private readonly look: ButtonLook,
  ) {
    const { w, h } = size;
    this.down = look.state === 'down';
    this.off = look.state === 'off';
    this.tones = this.off ? TONES.grey : (look.tone ?? TONES.green);
    this.u = Math.min(w, h) / 100;
    this.sunk = this.down ? 6.5 * this.u : 0;
    this.wide = w > h * 1.3;
    this.corner = (look.corner ?? (this.wide ? 0.36 : 0.5)) * Math.min(w, h);
  }

  draw(shortShadow = false): void {
    const { u, sunk } = this;
    const inset = this.paper.inked(4.7 * u);
    const top = -4 * u + sunk;
    const socket = this.hull(0.2 * u, -4 * u, 8.2 * u);
    this.shadow(socket, shortShadow);
    this.socket(socket);
    this.wall(this.hull(inset, top, (this.down ? 2 : 8.5) * u));
    this.cap(this.hull(inset, top, 0));
    this.sign(top);
  }

  /** The button's outline: smaller by `inset`, moved down by `dy`, and longer at the bottom by `longer`. */
  private hull(inset: number, dy: number, longer: number): Path {
    const { w, h } = this.size;
    const corner = Math.min(this.corner - inset, Math.min(w, h) / 2 - inset);
    return roundRect(-w / 2 + inset, -h / 2 + inset + dy, w - 2 * inset, h - 2 * inset + longer, corner);
  }

  private fill(shape: Path, colours: readonly string[], slant: 'down' | 'right'): Paper {
    const { x, y } = this;
    const { w, h } = this.size;
    const layer = this.paper.layer(this.paper.pixels(shape.getBounds(), [x, y]));
    const context = layer.at([x, y]);
    context.fillStyle =
      slant === 'right'
        ? shaded(context, 0, 0, colours, -w / 2, w / 2)
        : shaded(context, -h / 2 + this.sunk, h / 2 + this.sunk, colours, -h * 0.12, h * 0.12);
    context.fill(shape);
    return layer;
  }

  private shadow(socket: Path, short: boolean): void {
    const { u } = this;
    const context = this.paper.at([this.x, this.y]);
    context.save();
    context.filter = `blur(${(short ? 1.7 : 4.5) * u * this.paper.k}px)`;
    context.fillStyle = rgba(SHADOW, 0.42);
    context.fill(short ? moved(socket, 0.4 * u, 2.6 * u) : moved(socket, 1.5 * u, 5 * u));
    context.restore();
  }

  private socket(shape: Path): void {
    const layer = this.fill(shape, ['#2A2E5E', INK], 'down');
    const { k } = this.paper;
    const material = { ...MATERIAL.matte, light: 0.35, bounce: 0.5 };
    relief(layer.canvas, { edge: 2.2 * this.u * k, high: 0.8, soft: 0.35 * this.u * k, material });
    this.paper.put(layer);
  }

  private wall(shape: Path): void {
    const { wall, low, deep } = this.tones;
    const lit = mix(wall, low, 0.45);
    this.paper.put(this.fill(shape, [wall, lit, mix(lit, deep, 0.5), deep], 'right'));
  }

  private cap(shape: Path): void {
    const { tones } = this;
    const layer = this.fill(shape, [tones.light, tones.face, tones.low], 'down');
    this.light(layer, shape);
    this.paper.put(layer);
  }

  private light(layer: Paper, shape: Path): void {
    const { u, off, tones, look } = this;
    const { k } = this.paper;
    const { h } = this.size;
    const dish = look.dish ?? (this.wide ? 0.3 : 0.6);
    const edge = (look.border ?? (this.wide ? 8 : 9)) * u * k;
    const profile = (distance: number) => {
      const t = 1 - clamp(distance / edge);
      const border = edge * 0.62 * Math.sqrt(1 - t * t);
      return border - edge * 0.3 * dish * smooth(edge * 0.95, edge * (1.7 + 0.5 * (1 - dish)), distance);
    };
    const material = off ? { ...MATERIAL.satin, gloss: 0.12, light: 0.4, shade: 0.6 } : MATERIAL.satin;
    relief(layer.canvas, { profile, soft: 0.5 * u * k, to: tones.wall, material });
    if (!off)
      glint(layer, shape, {
        at: [this.x, this.y],
        inset: 2.7 * u,
        shift: [0.9 * u, 1.25 * u],
        alpha: this.down ? 0.35 : 0.8,
        fade: [0.05, 0.62],
        y: [-h / 2 + this.sunk, h / 2],
      });
    if (this.down) this.dim(layer);
  }

  /** A pressed button lies in the shadow of its dark rim. */
  private dim(layer: Paper): void {
    const { w, h } = this.size;
    const { wall, low } = this.tones;
    const context = layer.at([this.x, this.y]);
    context.globalCompositeOperation = 'source-atop';
    const gradient = context.createLinearGradient(0, -h / 2, 0, h / 2);
    gradient.addColorStop(0, rgba(wall, 0.95));
    gradient.addColorStop(0.22, rgba(wall, 0.45));
    gradient.addColorStop(0.6, rgba(low, 0.55));
    gradient.addColorStop(1, rgba(low, 0.3));
    context.fillStyle = gradient;
    context.fillRect(-w, -h, 2 * w, 2 * h);
  }

  /** Icon and label as one shape. */
  private signShape(middle: number): Path {
    const { w, h } = this.size;
    const { label, labelSize = 0.54 } = this.look;
    const { icon } = this.look;
    const picture = typeof icon === 'function' ? icon() : icon;
    const shape = newPath();
    // Beside a label, the size of the icon depends on the height. On short buttons it is smaller, to leave room for the
    // letters.
    const room = Math.min(h, w * 0.42);
    if (picture) {
      const scale = (label ? 0.58 * room : (this.paper.bold ? 0.72 : 0.66) * Math.min(w, h)) / 100;
      shape.addPath(moved(picture, label ? -w / 2 + room * 0.54 : 0, middle, scale));
    }
    if (label) {
      let size = h * labelSize;
      const free = picture ? w - room * 1.16 : w - h * 0.42;
      const full = glyphs(label, { size, track: size * 0.02 }).width;
      if (full > free) size *= free / full;
      this.paper.checkLetters(label, size);
      const line = glyphs(label, { size, track: size * 0.02 });
      const start = picture ? -w / 2 + room * 0.9 + (free - line.width) / 2 : -line.width / 2;
      for (const letter of line.shapes) shape.addPath(moved(letter, start, middle + (size * CAPITALS) / 2));
    }
    return shape;
  }

  private sign(middle: number): void {
    const { u, off, tones, x, y } = this;
    const { k } = this.paper;
    const { h } = this.size;
    const shape = this.signShape(middle);
    const [left, top, right, bottom] = shape.getBounds();
    if (right <= left || bottom <= top) return;
    const context = this.paper.at([x, y]);
    context.save();
    context.filter = `blur(${0.9 * u * k}px)`;
    context.fillStyle = rgba(tones.shadow, 0.85);
    context.fill(moved(shape, 1.4 * u, 3.4 * u));
    context.restore();
    context.fillStyle = tones.wall;
    context.fill(moved(shape, 0.4 * u, 2 * u));
    context.fill(moved(shape, 0.2 * u, u));

    const layer = this.paper.layer(this.paper.pixels(shape.getBounds(), [x, y]));
    const painter = layer.at([x, y]);
    painter.fillStyle = shaded(painter, middle - h * 0.3, middle + h * 0.3, off ? ['#E4E9F1', '#C9D1DE'] : SIGN);
    painter.fill(shape);
    relief(layer.canvas, {
      edge: 3.4 * u * k,
      high: 0.7,
      soft: 0.45 * u * k,
      material: { ...MATERIAL.ivory, shade: 0.8 },
      to: mix('#D9BC92', tones.low, 0.5),
    });
    this.paper.put(layer);
  }
}

/** Paints on top of a finished button. */
export const onButton =
  (w: number, h: number, base: Draw, paint: (paper: Paper) => void): Draw =>
  async () => {
    const button = await base();
    return pictureOf(w, h, (paper) => {
      paper.at().drawImage(button, 0, 0, w, h);
      paint(paper);
    });
  };
