import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { BATTING, CANVAS, ground } from './grounds.ts';
import { proudBatter } from './players.ts';

/** The menu's background: the field out of focus, and the batter who waits to be called. */
export function menuPicture(): Canvas {
  const { w, h } = CANVAS;
  const canvas = ground(BATTING);
  const [soft, g] = newCanvas(w, h);
  // Sharp at its edges, where the surroundings go on.
  g.filter = 'blur(4px)';
  g.drawImage(canvas, 0, 0);
  g.filter = 'none';
  g.globalCompositeOperation = 'destination-in';
  const hole = g.createRadialGradient(w / 2, h / 2, 250, w / 2, h / 2, 395);
  hole.addColorStop(0, '#000');
  hole.addColorStop(1, 'rgba(0,0,0,0)');
  g.fillStyle = hole;
  g.fillRect(0, 0, w, h);
  const c = canvas.getContext('2d');
  c.drawImage(soft, 0, 0);
  const person = proudBatter(590);
  c.drawImage(person, 395 - person.width / 2, 905 - person.foot[1]);
  return canvas;
}
