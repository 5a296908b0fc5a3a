import { rgba } from '../../../../art/base/colour.ts';
import { drawing } from '../../../../art/ui/index.ts';
import { inkedBall } from './logo.ts';
import { net, STILL } from './net.ts';
import { halfRing, type Ring } from './ring.ts';

const RING: Ring = { x: 100, y: 112, rx: 74, ry: 12, iron: 9 };

/** A square picture for the game: a ball falls into the net. */
export const gameIcon = drawing(200, 200, (paper) => {
  const context = paper.at();
  const light = context.createRadialGradient(100, 70, 10, 100, 90, 150);
  light.addColorStop(0, '#4C7DFF');
  light.addColorStop(0.5, '#2740B4');
  light.addColorStop(1, '#141C5C');
  context.fillStyle = light;
  context.fillRect(0, 0, 200, 200);
  context.fillStyle = rgba('#FFFFFF', 0.07);
  for (let i = 0; i < 9; i++) {
    const turn = (i / 9) * Math.PI * 2;
    context.beginPath();
    context.moveTo(100, 74);
    context.lineTo(100 + 260 * Math.cos(turn), 74 + 260 * Math.sin(turn));
    context.lineTo(100 + 260 * Math.cos(turn + 0.32), 74 + 260 * Math.sin(turn + 0.32));
    context.fill();
  }
  halfRing(paper, RING, 'back');
  inkedBall(paper, 100, 70, 52, 4);
  const place = { x: 100, top: 114, bottom: 226, topRadius: 72, bottomRadius: 52, flat: 0.16 };
  net(paper, place, { ...STILL, bulge: 5, at: 0 });
  halfRing(paper, RING, 'front');
});
