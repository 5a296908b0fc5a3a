import { newPath, type Paper, type Path, type Place, solid } from '../../../../art/ui/index.ts';
import { PIN_PROFILE } from '../../scene/measures.ts';

/** The outline of a pin, 100 units high, with its foot at the origin. */
function outline(): Path {
  const k = 100 / 38;
  const path = newPath();
  const side = PIN_PROFILE.slice(1).map(([y, r]) => [r * k * 1.12, -y * k] as const);
  const points = [...side, ...[...side].reverse().map(([x, y]) => [-x, y] as const)];
  const middle = (i: number) => {
    const [a, b] = [points[i % points.length]!, points[(i + 1) % points.length]!];
    return [(a[0] + b[0]) / 2, (a[1] + b[1]) / 2] as const;
  };
  path.moveTo(...middle(points.length - 1));
  for (const [i, [x, y]] of points.entries()) path.quadraticCurveTo(x, y, ...middle(i));
  path.closePath();
  return path;
}

/** A pin for titles, icons and signs. */
export function pin(paper: Paper, at: Place): void {
  solid(paper, outline(), {
    at,
    fill: ['#FFFFFF', '#FFF8EC', '#F2E4DA'],
    inkWidth: 5,
    edge: 13,
    high: 0.85,
    to: '#B79AB8',
    paint: (context) => {
      context.fillStyle = '#F01E2C';
      for (const y of [-74, -65]) context.fillRect(-40, y, 80, 5.4);
    },
    after: (context) => {
      context.fillStyle = 'rgba(255,255,255,.95)';
      context.beginPath();
      context.ellipse(-6.5, -38, 2.6, 8.5, 0.14, 0, 7);
      context.ellipse(-3.4, -90, 1.7, 3.6, 0.3, 0, 7);
      context.fill();
    },
  });
}
