import { chance } from '../../../art/base/chance.ts';
import { mix, rgba } from '../../../art/base/colour.ts';
import { picture, type Recipe } from '../../../art/recipe.ts';
import { arc, circle, cut, type Paper, type Path, polyline, roundRect, shaded, solid } from '../../../art/ui/index.ts';
import { BOTTOM, CORNERS, ROOM, TOP } from './parts/colours.ts';
import { BOTTOM_END, CENTRE, field, glass, halo, LEFT, MOUTH, RIGHT, TOP_END, tablePart, tube } from './parts/table.ts';

const { x: X, y: Y } = CENTRE;

/** The plastic frame of the table, with the openings of both goals. */
function rails(paper: Paper): void {
  const slot = (top: number) => roundRect(MOUTH[0], top, MOUTH[1] - MOUTH[0], 84, 14);
  const slots = [slot(52), slot(BOTTOM_END - 8)];
  const body = cut(roundRect(3, 22, 714, 1236, 46), ...slots);
  solid(paper, body, {
    fill: ['#4a3fae', '#35308c', '#2c2777'],
    wall: '#15113f',
    depth: 8,
    inkWidth: 0,
    edge: 13,
    high: 0.8,
    shadow: 0.6,
  });
  for (const [i, opening] of slots.entries()) drop(paper, opening, i ? [1250, 1140] : [40, 140], i ? BOTTOM : TOP);
}

/** The dark hole behind a goal line, lit by the colour of the side that defends it. */
function drop(paper: Paper, opening: Path, [deep, line]: [number, number], colour: string): void {
  const context = paper.at();
  context.save();
  context.clip(opening);
  context.fillStyle = shaded(context, line, deep, [mix(colour, ROOM, 0.62), mix(colour, ROOM, 0.88), '#05041c']);
  context.fillRect(0, 0, 720, 1280);
  context.filter = `blur(${7 * paper.k}px)`;
  context.strokeStyle = rgba('#04031a', 0.9);
  context.lineWidth = 18;
  context.stroke(opening);
  context.restore();
}

/** Radius of the circle in the middle, which has room for both scores. */
const RING = 142;

/** The painted lines under the ice. */
const markings = (): Path[] => [
  polyline([
    [LEFT, Y],
    [RIGHT, Y],
  ]),
  circle(X, Y, RING),
  arc(X, TOP_END, 150, 0, 180),
  arc(X, BOTTOM_END, 150, 180, 360),
];

function ice(paper: Paper): void {
  const { k } = paper;
  const context = paper.at();
  context.fillStyle = '#2c2777';
  context.fillRect(0, 0, 720, 1280);
  context.save();
  context.clip(field());
  const light = context.createRadialGradient(X, Y, 60, X, Y, 720);
  light.addColorStop(0, '#5c86e8');
  light.addColorStop(0.55, '#3b58bf');
  light.addColorStop(1, '#27308f');
  context.fillStyle = light;
  context.fillRect(0, 0, 720, 1280);
  scratches(paper);
  holes(paper);
  context.fillStyle = rgba('#1a2482', 0.42);
  context.fill(circle(X, Y, RING));
  for (const line of markings()) {
    halo(context, line, '#9fd4ff', 26, 0.55, k);
    context.strokeStyle = rgba('#eaf6ff', 0.86);
    context.lineWidth = 5;
    context.stroke(line);
  }
  context.fillStyle = '#eaf6ff';
  context.fill(circle(X, Y, 11));
  gloss(paper);
  for (const [i, colour] of CORNERS.entries()) halo(context, tube(i), colour, 130, 0.62, k);
  context.restore();
  for (const [i, colour] of CORNERS.entries()) glass(context, tube(i), colour, 5);
}

/** Fine scratches that pucks have left all over the ice. */
function scratches(paper: Paper): void {
  const context = paper.at();
  const next = chance('ice');
  context.lineCap = 'round';
  for (let i = 0; i < 240; i++) {
    const x = next.range(LEFT, RIGHT);
    const y = next.range(TOP_END, BOTTOM_END);
    const bend = next.sign() * 30;
    const length = next.range(30, 150);
    const turn = next() * 7;
    context.strokeStyle = rgba(next() < 0.7 ? '#dcecff' : '#141a5e', next.range(0.03, 0.13));
    context.lineWidth = next.range(0.6, 1.6);
    context.beginPath();
    context.moveTo(x, y);
    context.quadraticCurveTo(
      x + Math.cos(turn) * length * 0.5 - Math.sin(turn) * bend,
      y + Math.sin(turn) * length * 0.5 + Math.cos(turn) * bend,
      x + Math.cos(turn) * length,
      y + Math.sin(turn) * length,
    );
    context.stroke();
  }
}

/** The holes through which the air comes. */
function holes(paper: Paper): void {
  const context = paper.at();
  const gap = 24;
  for (let y = TOP_END + 16; y < BOTTOM_END; y += gap)
    for (let x = LEFT + 16; x < RIGHT; x += gap) {
      context.fillStyle = rgba('#dcecff', 0.26);
      context.fill(circle(x + 0.5, y + 0.8, 2.1));
      context.fillStyle = rgba('#131a66', 0.62);
      context.fill(circle(x, y, 1.8));
    }
}

/** Reflections of the lamps above the table: soft, slanting bands. */
function gloss(paper: Paper): void {
  const context = paper.at();
  context.save();
  context.filter = `blur(${16 * paper.k}px)`;
  context.fillStyle = rgba('#ffffff', 0.1);
  for (const [y, h] of [
    [240, 120],
    [400, 36],
    [800, 150],
    [990, 40],
  ] as const) {
    context.beginPath();
    context.moveTo(-40, y + 260);
    context.lineTo(760, y - 60);
    context.lineTo(760, y - 60 + h);
    context.lineTo(-40, y + 260 + h);
    context.fill();
  }
  context.restore();
}

export default [
  picture('images/background.webp', 720, 1280, tablePart(X, Y, 720, 1280, rails), { quality: 84 }),
  picture('images/hockey.webp', 666, 1033, tablePart(X, Y, 666, 1033, ice), { quality: 84 }),
] satisfies Recipe[];
