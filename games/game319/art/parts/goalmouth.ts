import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { stadium } from '../../../../art/world/index.ts';
import { around, blendOut, type Frame, onCanvas, widerFov } from '../../../../art/world/places/around.ts';

const W = 1280;
const H = 768;
const FOV = 38;
/** Largest number of pixels per canvas unit. Half a pixel is enough, because the picture is blurred. */
const COARSE = 0.5;

/** The goal at night. It is blurred, so that it doesn't distract from the title and the buttons. */
function goalmouth({ beyondX, beyondY, k }: Frame): Canvas {
  const [w, h] = [(W + 2 * beyondX) * k, (H + 2 * beyondY) * k];
  const drawn = Math.min(1, COARSE / k);
  const place = stadium(w * drawn, h * drawn, {
    night: true,
    words: false,
    eye: [0, 1.7, 8.6],
    at: [0, 1.35, 0],
    fov: widerFov(FOV, h / (H * k)),
  });
  const [canvas, g] = newCanvas(w, h);
  g.filter = `blur(${3.4 * k}px)`;
  const rim = 12 * k;
  g.drawImage(place.canvas, -rim, -rim, w + 2 * rim, h + 2 * rim);
  g.filter = 'none';
  g.fillStyle = 'rgba(14,16,60,.34)';
  g.fillRect(0, 0, w, h);
  return canvas;
}

export const MENU = { w: W, h: H, beyondX: 260, beyondY: 820, draw: goalmouth };
export const menuAround = (): Canvas => around(MENU);

/** The background of the title screen, with a light behind the flying keeper. */
export function goalmouthPicture(): Canvas {
  const canvas = blendOut(onCanvas(MENU), menuAround(), { sides: 50, ends: 60 });
  const g = canvas.getContext('2d');
  const light = g.createRadialGradient(W / 2, 390, 40, W / 2, 390, 370);
  light.addColorStop(0, 'rgba(150,200,255,.42)');
  light.addColorStop(1, 'rgba(150,200,255,0)');
  g.fillStyle = light;
  g.fillRect(0, 0, W, H);
  return canvas;
}
