import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { BATTING, CANVAS, ground } from './grounds.ts';

/** The menu's background: the field, blurred. */
export function menuPicture(): Canvas {
  const { w, h } = CANVAS;
  const canvas = ground(BATTING);
  const [soft, g] = newCanvas(w, h);
  // The edges stay sharp, because they continue in the picture around the canvas.
  g.filter = 'blur(4px)';
  g.drawImage(canvas, 0, 0);
  g.filter = 'none';
  g.globalCompositeOperation = 'destination-in';
  const hole = g.createRadialGradient(w / 2, h / 2, 250, w / 2, h / 2, 395);
  hole.addColorStop(0, '#000');
  hole.addColorStop(1, 'rgba(0,0,0,0)');
  g.fillStyle = hole;
  g.fillRect(0, 0, w, h);
  canvas.getContext('2d').drawImage(soft, 0, 0);
  return canvas;
}
