import { rgba } from '../base/colour.ts';
import { fillFor, type Paper, type Place } from './paper.ts';
import { newPath, type Path } from './path.ts';

/** The look of a slot. Lengths are in its own units. */
export interface Hollow {
  at?: Place;
  fill?: string | readonly string[];
  shade?: string;
  /** Strength of the shade. */
  strength?: number;
  /** Colour of the lower edge, which catches the light. */
  lip?: string;
  deep?: number;
}

/** The look of dark slots, for numbers, bars and empty places. */
export const SLOT: Hollow = { fill: ['#282C66', '#3A4088'], shade: '#05061C', strength: 0.8, deep: 4, lip: '#8C93E8' };

/** Draws a slot: a surface that lies deeper, with a shadow along its upper left edge. */
export function hollow(paper: Paper, shape: Path, o: Hollow = {}): void {
  const {
    at = [0, 0],
    fill = ['#D9BE8C', '#EBD6A8'],
    shade = '#6B4A2A',
    strength = 0.55,
    lip = '#FFFFFF',
    deep = 3,
  } = o;
  const unit = (at[2] ?? 1) * paper.k;
  const bounds = shape.getBounds();
  const [l, t, r, b] = bounds;

  const lower = paper.at(at);
  lower.translate(0.8, 1.5);
  lower.fillStyle = rgba(lip, 0.7);
  lower.fill(shape);

  const floor = paper.layer(paper.pixels(bounds, at));
  const context = floor.at(at);
  context.fillStyle = fillFor(context, fill, bounds);
  context.fill(shape);
  context.globalCompositeOperation = 'source-atop';
  const around = newPath();
  around.rect(l - 60, t - 60, r - l + 120, b - t + 120);
  around.addPath(shape);
  context.filter = `blur(${deep * 0.7 * unit}px)`;
  context.translate(deep * 0.45, deep);
  context.fillStyle = rgba(shade, strength);
  context.fill(around, 'evenodd');
  paper.put(floor);
}
