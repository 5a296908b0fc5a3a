import { rgba } from '../base/colour.ts';
import { type LetterLook, letters } from './letter.ts';
import { type Paper, shaded } from './paper.ts';
import { type Box, circle, roundRect } from './path.ts';
import { arrow, ball, bat, cue, mallet, poolBall, puck, target } from './props.ts';
import { MATERIAL } from './relief.ts';
import { solid } from './solid.ts';
import { bulge, climb, glyphs, slant } from './text.ts';

// Titles of games, each 392 × 200 units from the upper left corner. All have the usual letters, in colours that suit
// the game. A thing from the game replaces one letter, dot or hyphen, and another thing is behind the letters.

const BUILD = { keyWidth: 3, inkWidth: 4.6, edge: 5, depth: [0, 9] } satisfies LetterLook;

const middle = ([left, top, right, bottom]: Box) => [(left + right) / 2, (top + bottom) / 2] as const;

export function tableTennis(paper: Paper): void {
  bat(paper, [322, 74, 1.24, 0.62]);
  letters(
    paper,
    glyphs('TABLE', { size: 60, track: 2, warp: () => (x, y) => [x + y * 0.04, y - x * 0.055] }).shapes,
    62,
    84,
    {
      ...BUILD,
      face: ['#FFFFFF', '#FFF3D6'],
      depth: [0, 7],
      body: ['#D8442F', '#8A1C38'],
      key: '#F4513F',
      keyWidth: 2.6,
      material: MATERIAL.ivory,
      dim: [0.8, 0.66, 0.66],
    },
  );
  const line = glyphs('TENNIS', {
    size: 98,
    track: 2,
    place: (_, letter) => (letter === 'I' ? { scaleY: 0.66 } : undefined),
    warp: bulge(0.1),
  });
  const start = (386 - line.width) / 2;
  letters(paper, line.shapes, start, 170, {
    ...BUILD,
    face: ['#D8FBFF', '#4CC7F4', '#1C86DC'],
    body: ['#1B4FA8', '#12265F'],
  });
  // A ball replaces the dot of the I.
  const [left, top, right] = line.shapes[4].getBounds();
  ball(paper, [start + (left + right) / 2, 170 + top - 18, 0.56], ['#FFE9A8', '#FFA62B', '#E8701A']);
}

export function airHockey(paper: Paper): void {
  const holes: LetterLook['paint'] = (context, [left, top, right, bottom]) => {
    context.fillStyle = 'rgba(20,60,140,.26)';
    for (let y = top, row = 0; y < bottom; y += 8.5, row++)
      for (let x = left + (row % 2) * 4.25; x < right; x += 8.5) context.fill(circle(x, y, 1.55));
  };
  const context = paper.at();
  for (const [y, length, height] of [
    [42, 70, 8],
    [58, 112, 11],
    [75, 84, 8],
  ]) {
    context.fillStyle = shaded(context, 0, 0, [rgba('#FF6DB4', 0), '#FF7DBD'], 330 - length, 318);
    context.fill(roundRect(318 - length, y - height / 2, length + 8, height, height / 2));
  }
  puck(paper, [334, 58, 0.72]);
  letters(paper, glyphs('AIR', { size: 70, track: 3, warp: slant(0.2) }).shapes, 56, 80, {
    ...BUILD,
    face: ['#FFE0F2', '#FF6DB4', '#DB2E8E'],
    body: ['#2A57C8', '#1B2570'],
    material: { ...MATERIAL.gloss, gloss: 0.6 },
  });
  const line = glyphs('HOCKEY', { size: 92, track: 2, warp: slant(0.2) });
  const start = (376 - line.width) / 2;
  const others = line.shapes.filter((_, i) => i !== 1);
  letters(paper, others, start, 170, {
    ...BUILD,
    face: ['#FFFFFF', '#BDF1FF', '#5CC4F7'],
    body: ['#C42E8C', '#5B1A77'],
    paint: paper.bold ? undefined : holes,
    material: { ...MATERIAL.gloss, gloss: 0.6 },
  });
  // A mallet replaces the O.
  const [x, y] = middle(line.shapes[1].getBounds());
  mallet(paper, [start + x, 171 + y, 0.74]);
}

export function archery(paper: Paper): void {
  target(paper, [188, 82, 1.5]);
  const line = glyphs('ARCHERY', {
    size: 82,
    track: 2,
    warp: (width) => (x, y) => {
      const u = (x / width - 0.5) * 2;
      return [x, y * (1 + 0.16 * u * u) + 13 * u * u - 6];
    },
  });
  arrow(paper, [247, 51, 0.84, Math.PI - 0.44], 136, false);
  letters(paper, line.shapes, (392 - line.width) / 2, 164, {
    ...BUILD,
    face: ['#FFF9D0', '#FFCE3A', '#F78F1E'],
    to: '#DE6A12',
    body: ['#23904F', '#0F4433'],
  });
}

export function eightBall(paper: Paper): void {
  cue(paper, [196, 172, 1.06, -0.085], 356);
  poolBall(paper, [68, 92, 1.3, -0.14]);
  // A piece of chalk replaces the hyphen.
  solid(paper, roundRect(-10.5, -8.5, 21, 17, 3.5), {
    at: [140, 106, 1, -0.07],
    fill: ['#A6DEFF', '#4FADF6', '#2A80E0'],
    wall: '#174C9C',
    depth: 6,
    inkWidth: 4.6,
    edge: 3,
  });
  const rise = climb(0.055)();
  letters(paper, glyphs('BALL', { size: 100, track: 2, warp: () => (x, y) => rise(x, y * 1.2) }).shapes, 159, 149, {
    ...BUILD,
    edge: 5.5,
    depth: [0, 10],
    face: ['#FFFFFF', '#FFF3D2', '#F6D39A'],
    to: '#C98B4A',
    key: '#F2B23A',
    body: ['#1B9A62', '#0B4A3C'],
    material: { ...MATERIAL.satin, shade: 0.6 },
  });
}
