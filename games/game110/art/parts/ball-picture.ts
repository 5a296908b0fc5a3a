import { circle, type Paper, solid } from '../../../../art/ui/index.ts';
import { SKINS, type SkinName } from '../../scene/skins.ts';
import { ballSkin } from './hall/skins.ts';

/** A bowling ball as a flat picture: its skin from the front, three finger holes, and a highlight like a window. */
export function ballIn(paper: Paper, x: number, y: number, r: number, skin: SkinName = 'flame'): void {
  const picture = ballSkin({ ...SKINS[skin], grain: 1.1 }, 512, 256);
  solid(paper, circle(0, 0, r), {
    at: [x, y],
    fill: SKINS[skin].colours[1]!,
    inkWidth: 4.8,
    edge: r * 0.75,
    high: 0.7,
    to: '#1A1248',
    paint: (context) => context.drawImage(picture, 60, 70, 130, 130, -r, -r, 2 * r, 2 * r),
    after: (context) => {
      for (const [hx, hy] of [
        [-0.02, -0.5],
        [0.3, -0.42],
        [0.2, -0.06],
      ] as const) {
        context.fillStyle = 'rgba(255,255,255,.6)';
        context.fill(circle(hx * r + 0.6, hy * r + 1.2, r * 0.125));
        context.fillStyle = '#1A1030';
        context.fill(circle(hx * r, hy * r, r * 0.12));
      }
      context.save();
      context.rotate(-0.62);
      context.fillStyle = 'rgba(255,255,255,.95)';
      context.beginPath();
      context.roundRect(-r * 0.26, -r * 0.78, r * 0.44, r * 0.22, r * 0.1);
      context.fill();
      context.restore();
      context.strokeStyle = 'rgba(255,220,200,.8)';
      context.lineCap = 'round';
      context.lineWidth = r * 0.05;
      context.beginPath();
      context.arc(0, 0, r * 0.86, 0.1, 0.95);
      context.stroke();
    },
  });
}
