import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { stadium } from '../../../../art/world/index.ts';
import { around, type Frame, onCanvas, widerFov } from '../../../../art/world/places/around.ts';
import { PLAN } from './view.ts';

const { w: W, h: H } = PLAN;
const FOV = 40;
/** Pixels per canvas unit. Half a pixel is enough, because the picture is blurred. */
const COARSE = 0.5;

/** The stadium at night. It is blurred and dark, so that it doesn't distract from the title and the button. */
function evening({ beyondX, beyondY, k }: Frame): Canvas {
  const [w, h] = [(W + 2 * beyondX) * k, (H + 2 * beyondY) * k];
  const drawn = COARSE / k;
  const { canvas: place } = stadium(w * drawn, h * drawn, {
    eye: [0, 2.6, 30],
    at: [0, 5.4, 0],
    fov: widerFov(FOV, h / (H * k)),
    goal: false,
    night: true,
    words: false,
    lights: 17,
    lawn: { light: '#4c9a3a', dark: '#357d33' },
  });
  const [canvas, g] = newCanvas(w, h);
  g.filter = `blur(${4 * k}px)`;
  // Drawn larger than the canvas, because a blur fades towards the edges of its picture.
  const rim = 12 * k;
  g.drawImage(place, -rim, -rim, w + 2 * rim, h + 2 * rim);
  g.filter = 'none';
  g.fillStyle = 'rgba(16,24,92,.32)';
  g.fillRect(0, 0, w, h);
  return canvas;
}

export const EVENING = { w: W, h: H, beyondX: 260, beyondY: 1200, draw: evening };
export const eveningOnCanvas = (): Canvas => onCanvas(EVENING);
export const eveningAround = (): Canvas => around(EVENING);
