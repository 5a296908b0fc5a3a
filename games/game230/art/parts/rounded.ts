import type { Canvas } from '../../../../art/base/canvas.ts';
import type { Frame } from './buttons.ts';

/** Nobody sees a colour that is off by one, but a sheet of all colours takes a third less room. */
const STEP = 3;

/** Pictures whose colours are rounded. Long, pale shades would show steps: they stay as they are. */
export const rounded = (frames: Record<string, Frame>): Record<string, Frame> =>
  Object.fromEntries(Object.entries(frames).map(([name, frame]) => [name, { ...frame, draw: () => round(frame) }]));

async function round({ draw, w, h }: Frame): Promise<Canvas> {
  const canvas = await draw();
  const g = canvas.getContext('2d');
  const image = g.getImageData(0, 0, w, h);
  const { data } = image;
  for (let i = 0; i < data.length; i++) if (i % 4 < 3) data[i] = Math.round(data[i]! / STEP) * STEP;
  g.putImageData(image, 0, 0);
  return canvas;
}
