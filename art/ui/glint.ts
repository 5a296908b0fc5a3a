import { rgba } from '../base/colour.ts';
import { Paper, type Place } from './paper.ts';
import type { Path } from './path.ts';

interface Glint {
  at?: Place;
  /** `inset`: distance from the outline. `shift`: offset that gives the light the shape of a crescent. In units. */
  inset: number;
  shift: [x: number, y: number];
  alpha: number;
  /**
   * `y`: top and bottom of the shape. `fade`: where the light begins to fade and where it ends, as shares of the
   * height.
   */
  y: [top: number, bottom: number];
  fade: [from: number, to: number];
}

/** Draws a sharp crescent of light inside the upper left outline of a painted face. */
export function glint(face: Paper, shape: Path, o: Glint): void {
  const { canvas, k, left, top } = face;
  const inner = new Paper(k, canvas.width, canvas.height, left, top);
  const context = inner.at(o.at);
  context.fillStyle = '#fff';
  context.fill(shape);
  context.globalCompositeOperation = 'destination-out';
  context.lineWidth = 2 * o.inset;
  context.stroke(shape);

  const sickle = new Paper(k, canvas.width, canvas.height, left, top);
  const over = sickle.context;
  over.drawImage(inner.canvas, 0, 0);
  over.globalCompositeOperation = 'destination-out';
  over.drawImage(inner.canvas, o.shift[0] * k, o.shift[1] * k);
  sickle.at(o.at);
  over.globalCompositeOperation = 'destination-in';
  const gradient = over.createLinearGradient(0, o.y[0], 0, o.y[1]);
  gradient.addColorStop(0, rgba('#FFFFFF', o.alpha));
  gradient.addColorStop(o.fade[0], rgba('#FFFFFF', o.alpha));
  gradient.addColorStop(o.fade[1], 'rgba(255,255,255,0)');
  over.fillStyle = gradient;
  over.fillRect(-4000, -4000, 8000, 8000);

  face.context.setTransform(1, 0, 0, 1, 0, 0);
  face.context.globalCompositeOperation = 'source-atop';
  face.context.drawImage(sickle.canvas, 0, 0);
  face.context.globalCompositeOperation = 'source-over';
}
