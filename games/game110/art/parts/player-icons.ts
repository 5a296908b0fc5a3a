import { PEOPLE } from '../../../../art/figures/index.ts';
import { portrait } from '../../../../art/figures/portrait.ts';
import type { Mood } from '../../../../art/figures/who.ts';
import { circle, hollow, INK, newPath, type Paper, roundRect, solid, type Tone } from '../../../../art/ui/index.ts';

// Badges of the players: round, 100 units large, drawn around their middle. The heads reach over the upper rim.

function badge(paper: Paper, x: number, y: number, tone: Tone): void {
  const { light, face, low, wall } = tone;
  solid(paper, circle(0, 0, 44), { at: [x, y], fill: [light, face, low], wall, depth: 4, inkWidth: 4.5, edge: 7 });
  hollow(paper, circle(0, 0, 34), {
    at: [x, y],
    fill: ['#2B2F78', '#4A50B8'],
    shade: '#05061C',
    strength: 0.6,
    deep: 4,
    lip: light,
  });
}

export function human(paper: Paper, x: number, y: number, tone: Tone, who: keyof typeof PEOPLE, mood?: Mood): void {
  badge(paper, x, y, tone);
  const size = 84;
  const picture = portrait({
    who: PEOPLE[who],
    px: Math.round(size * paper.k),
    above: 0.3,
    fit: 1.02,
    ...(mood && { mood }),
  });
  const context = paper.at([x, y]);
  context.save();
  // The upper half isn't clipped, so that the head can reach over the rim. The lower half is clipped to the badge.
  const frame = newPath();
  frame.rect(-50, -90, 100, 92);
  frame.arc(0, 0, 35, 0, Math.PI);
  context.clip(frame);
  context.drawImage(picture, -size / 2, -size * 0.3 - size * 0.56, size, size * 1.3);
  context.restore();
}

const ROBOTS = [
  { shell: ['#E8F6FF', '#A9D4F4', '#6AA2D8'], eyes: '#7CF5A0', brow: 0 },
  { shell: ['#FFF0B0', '#FFC23C', '#E88A1E'], eyes: '#6AE4FF', brow: 0.16 },
  { shell: ['#8A90C8', '#4A4F92', '#2A2D66'], eyes: '#FF5A4A', brow: 0.42 },
] as const;

/** The computer opponent in three strengths. The stronger the robot, the darker and grimmer it looks. */
export function robot(paper: Paper, x: number, y: number, tone: Tone, strength: 0 | 1 | 2): void {
  const { shell, eyes, brow } = ROBOTS[strength];
  badge(paper, x, y, tone);
  const at = [x, y - 6] as [number, number];
  const shoulders = paper.at([x, y]);
  shoulders.save();
  shoulders.clip(circle(0, 0, 34));
  shoulders.fillStyle = INK;
  shoulders.fill(roundRect(-27, 16, 54, 40, 14));
  shoulders.fillStyle = shell[1];
  shoulders.fill(roundRect(-24, 19, 48, 40, 12));
  shoulders.restore();
  solid(paper, roundRect(-2.5, -44, 5, 16, 2), { at, fill: '#8A90C8', inkWidth: 3, shadow: 0 });
  solid(paper, circle(0, -46, 6), { at, fill: [eyes, eyes], inkWidth: 3, edge: 5, shadow: 0 });
  for (const side of [-1, 1])
    solid(paper, roundRect(side * 31 - 5, -12, 10, 20, 4), { at, fill: [shell[1], shell[2]], inkWidth: 3, edge: 4 });
  solid(paper, roundRect(-30, -32, 60, 52, 17), { at, fill: shell, inkWidth: 3.4, edge: 12, shadow: 0.2 });
  hollow(paper, roundRect(-22, -20, 44, 27, 11), { at, fill: ['#14163F', '#23265E'], deep: 3, lip: shell[0] });
  const context = paper.at(at);
  for (const side of [-1, 1]) {
    context.fillStyle = eyes;
    context.fill(circle(side * 10, -6.5, 6));
    context.fillStyle = '#FFFFFF';
    context.fill(circle(side * 10 - 2, -8.6, 1.9));
    if (!brow) continue;
    context.save();
    context.translate(side * 10, -13.5);
    context.rotate(side * -brow);
    context.fillStyle = INK;
    context.fill(roundRect(-9, -5, 18, 6, 2));
    context.restore();
  }
  context.strokeStyle = INK;
  context.lineWidth = 3;
  context.lineCap = 'round';
  context.stroke(newPath(brow > 0.3 ? 'M-8 13.5 L8 13.5' : 'M-8 12 Q0 17 8 12'));
}
