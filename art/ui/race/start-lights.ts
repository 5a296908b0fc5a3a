import { rgba } from '../../base/colour.ts';
import { circle, hollow, type Paper, roundRect, solid, TONES } from '../index.ts';

const LAMPS = ['#FF4B3A', '#FFB422', '#4FE04A'] as const;

/** The three lamps at the start of a race. The first `state` lamps are lit. The last one is green. */
export function startLights(paper: Paper, state: number): void {
  solid(paper, roundRect(8, 5, 214, 70, 26), {
    fill: [TONES.indigo.light, TONES.indigo.face, TONES.indigo.low],
    wall: TONES.indigo.wall,
    depth: 4,
    edge: 7,
    inkWidth: 3,
  });
  for (const [i, colour] of LAMPS.entries()) {
    const [x, y] = [49 + 66 * i, 40];
    hollow(paper, circle(x, y, 26), { fill: ['#14173D', '#23285A'], shade: '#05061C', deep: 4, lip: '#8C93E8' });
    const isLit = i < state;
    if (isLit) {
      const context = paper.at();
      const glow = context.createRadialGradient(x, y, 12, x, y, 40);
      glow.addColorStop(0, rgba(colour, 0.75));
      glow.addColorStop(1, rgba(colour, 0));
      context.fillStyle = glow;
      context.fillRect(x - 40, y - 40, 80, 80);
    }
    solid(paper, circle(x, y, 20.5), {
      fill: isLit ? ['#FFFFFF', colour, colour] : ['#4A4F86', '#2B2F5E'],
      inkWidth: 1.6,
      edge: 9,
      high: isLit ? 0.4 : 0.6,
      shadow: 0,
    });
  }
}
