import { type Context, newCanvas } from '../../../../../art/base/canvas.ts';
import { rgba } from '../../../../../art/base/colour.ts';
import { shaded } from '../../../../../art/ui/paper.ts';

/** Reflections of the hall, as two round pictures: on the left for coloured balls, on the right for metal balls. */
export function room(size = 256) {
  const [canvas, context] = newCanvas(size * 2, size);
  const at = (x: number) => {
    context.setTransform(size / 2, 0, 0, size / 2, x + size / 2, size / 2);
    return context;
  };
  context.fillStyle = '#000000';
  context.fillRect(0, 0, size * 2, size);
  context.save();
  context.beginPath();
  context.rect(0, 0, size, size);
  context.clip();
  shine(at(0), size);
  context.restore();
  metal(at(size));
  return canvas;
}

function shine(context: Context, size: number) {
  // The lane below, the sunset around the edge, a window with round corners at the upper left, a thin streak at the
  // right.
  context.fillStyle = shaded(context, 0.35, 1, ['#000000', '#3A1E0C', '#8A4A22']);
  context.fillRect(-1, 0.35, 2, 0.65);
  const rim = context.createRadialGradient(0, 0.1, 0.72, 0, 0, 1);
  rim.addColorStop(0, rgba('#5A4CC8', 0));
  rim.addColorStop(0.7, rgba('#7A5CE0', 0.35));
  rim.addColorStop(1, rgba('#FF9A7A', 0.75));
  context.fillStyle = rim;
  context.fillRect(-1, -1, 2, 2);
  context.filter = `blur(${size * 0.008}px)`;
  context.save();
  context.rotate(-0.62);
  context.fillStyle = shaded(context, -0.75, -0.4, ['#FFFFFF', '#D8DCFF']);
  context.beginPath();
  context.roundRect(-0.24, -0.73, 0.42, 0.25, 0.09);
  context.fill();
  context.restore();
  context.strokeStyle = rgba('#FFD9C2', 0.85);
  context.lineWidth = 0.035;
  context.lineCap = 'round';
  context.beginPath();
  context.arc(0, 0, 0.86, -0.35, 0.42);
  context.stroke();
  context.filter = 'none';
}

function metal(context: Context) {
  const gradient = context.createLinearGradient(0, -1, 0, 1);
  for (const [at, colour] of [
    [0, '#4A4E9A'],
    [0.2, '#C9D2FF'],
    [0.34, '#FFFFFF'],
    [0.46, '#8E93C8'],
    [0.535, '#3A2F60'],
    [0.56, '#7A3F2A'],
    [0.74, '#E0A060'],
    [0.9, '#8A4A2A'],
    [1, '#FFB08A'],
  ] as const)
    gradient.addColorStop(at, colour);
  context.fillStyle = gradient;
  context.fillRect(-1, -1, 2, 2);
}
