import { newCanvas } from '../../../../art/base/canvas.ts';
import { ball, chain, DAY, football, type Light, turnX, turnY } from '../../../../art/world/index.ts';

// A ball whose picture the game rotates. Its light comes from the viewer, and a second picture with the shade doesn't
// rotate.

const FROM_US: Light = {
  ...DAY,
  sun: { from: [0, 1, 0], colour: [0.92, 0.9, 0.86], size: 0.2 },
  above: [0.3, 0.34, 0.42],
  window: { ...DAY.window, colour: [0, 0, 0] },
  stripRight: [9, 9, 9],
};

export const turningBall = (size: number) => () =>
  ball(football(), size, {
    pitch: 90,
    light: FROM_US,
    rotation: chain(turnX(-Math.PI / 2), turnX(-0.3), turnY(-0.35)),
  });

export const ballGleam = (size: number) => () => {
  const [canvas, g] = newCanvas(size, size);
  const r = size / 2;
  const shade = g.createRadialGradient(r * 0.66, r * 0.58, r * 0.5, r * 0.8, r * 0.76, r * 1.32);
  shade.addColorStop(0, 'rgba(11,16,64,0)');
  shade.addColorStop(0.45, 'rgba(11,16,64,.16)');
  shade.addColorStop(1, 'rgba(11,16,64,.62)');
  g.beginPath();
  g.arc(r, r, r - 0.5, 0, 7);
  g.fillStyle = shade;
  g.fill();
  g.translate(r * 0.46, r * 0.44);
  g.rotate(-0.76);
  g.scale(1, 0.36);
  g.beginPath();
  g.arc(0, 0, r * 0.23, 0, 7);
  g.fillStyle = 'rgba(255,255,255,.8)';
  g.fill();
  return canvas;
};
