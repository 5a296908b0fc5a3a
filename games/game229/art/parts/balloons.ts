import { type Paper, sphere } from '../../../../art/ui/index.ts';

const COLOURS = [
  ['#FFD1D8', '#FF4B5C', '#C21F4A'],
  ['#C9F0FF', '#35A8FF', '#1B62C8'],
  ['#FFFBD8', '#FFD42E', '#F2A41C'],
] as const;

/**
 * Three balloons on strings: the sign for the challenge and for every fifth level. The knot is 34 units below (x, y).
 */
export function balloons(paper: Paper, x: number, y: number, k: number): void {
  const context = paper.at([x, y, k]);
  context.strokeStyle = '#1A1D42';
  context.lineWidth = 2.6;
  for (const side of [-1, 1, 0]) {
    context.beginPath();
    context.moveTo(side * 17, -14);
    context.quadraticCurveTo(side * 8, 18, 0, 34);
    context.stroke();
  }
  for (const [i, [dx, dy]] of [
    [-19, -12],
    [19, -12],
    [0, -24],
  ].entries())
    sphere(paper, [x + dx! * k, y + dy! * k, k], 18, { fill: COLOURS[i]!, shade: 0.25, inkWidth: 3.4 });
}
