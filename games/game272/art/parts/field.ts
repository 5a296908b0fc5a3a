import { circle, hollow, INK, type Paper, roundRect } from '../../../../art/ui/index.ts';

/** A small meadow on which the game is explained, 290 × 150 units large. There are trees behind the grass. */
export function field(paper: Paper): void {
  const c = paper.at();
  c.fillStyle = INK;
  c.fill(roundRect(0, 0, 290, 150, 18));
  const inside = roundRect(3, 3, 284, 144, 15);
  hollow(paper, inside, { fill: ['#6fbf45', '#57a83a'], shade: '#123a1c', deep: 5 });
  const g = paper.at();
  g.save();
  g.clip(inside);
  const sky = g.createLinearGradient(0, 0, 0, 44);
  sky.addColorStop(0, '#7cc4fb');
  sky.addColorStop(1, '#dcf2ff');
  g.fillStyle = sky;
  g.fillRect(0, 0, 290, 44);
  g.fillStyle = '#4f9a55';
  for (let i = 0; i < 15; i++) g.fill(circle(i * 21, 34 + 5 * Math.sin(i * 2.1), 13));
  const near = g.createLinearGradient(0, 40, 0, 70);
  for (const stop of [0, 0.45]) near.addColorStop(stop, '#7ccb52');
  near.addColorStop(1, 'rgba(124,203,82,0)');
  g.fillStyle = near;
  g.fillRect(0, 40, 290, 30);
  g.restore();
}
