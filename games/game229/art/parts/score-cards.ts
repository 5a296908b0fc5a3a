import { rgba } from '../../../../art/base/colour.ts';
import type { Draw } from '../../../../art/recipe.ts';
import {
  circle,
  drawing,
  fitted,
  type LetterLook,
  moved,
  newPath,
  type Paper,
  type Place,
  roundRect,
  SHADOW,
  solid,
  spark,
  starShape,
  TONES,
  type Tone,
  union,
  word,
} from '../../../../art/ui/index.ts';

// The cards that show the points of a shot. Their colours and sizes show how good it was.

/** The band behind the card. The game stretches it to the width of the screen. */
export const band: Draw = drawing(700, 244, (paper) => {
  const context = paper.at();
  const fill = context.createLinearGradient(0, 0, 0, 244);
  for (const [at, strength] of [
    [0, 0],
    [0.14, 0.55],
    [0.5, 0.74],
    [0.86, 0.55],
    [1, 0],
  ] as const)
    fill.addColorStop(at, rgba(SHADOW, strength));
  context.fillStyle = fill;
  context.fillRect(0, 0, 700, 244);
  context.fillStyle = '#FFD23C';
  for (const y of [33, 207]) context.fillRect(0, y, 700, 4);
});

type Colours = Pick<LetterLook, 'face' | 'body'>;
/** Colours of the digits, by the ring that was hit: white, black, blue, red, gold. */
const RINGS: readonly Colours[] = [
  { face: ['#FFFFFF', '#F1F4FF', '#C7D2EE'], body: ['#5A6699', '#343C70'] },
  { face: ['#C6CCF4', '#7B83D6', '#474DA4'], body: ['#262A66', '#171A44'] },
  { face: ['#E4FAFF', '#5CC8FF', '#1F7BDC'], body: ['#1A57AE', '#123A7E'] },
  { face: ['#FFE0C8', '#FF7A5C', '#DB3340'], body: ['#A41F3C', '#6E1433'] },
  { face: ['#FFFBD6', '#FFCE3A', '#F78F1E'], body: ['#B4500F', '#7A2E10'] },
];

const digit = (paper: Paper, text: string, colours: Colours) =>
  void word(paper, text, 0, 40, { size: 130, track: 0, ...colours, depth: [0, 11], inkWidth: 6, keyWidth: 4, edge: 8 });

/** The points of an arrow. The picture for 0 is also used when an arrow misses all balloons. */
export const points = (score: number): Draw =>
  score === 0
    ? fitted(123, 124, (paper) =>
        digit(paper, '0', { face: ['#FFD9C2', '#F4604A', '#C22A48'], body: ['#6E1640', '#3A0F3A'] }),
      )
    : fitted(112, 128, (paper) => digit(paper, String(score), RINGS[Math.floor((score - 1) / 2)]!));

/** A medal with rays, for an arrow in the middle of the face. */
export const bullseye: Draw = drawing(224, 224, (paper) => {
  burst(paper, [112, 108, 1.05], TONES.amber);
  const context = paper.at([112, 108]);
  for (const [r, colour] of [
    [74, '#C2262F'],
    [66, '#F4513F'],
    [54, '#FFB422'],
  ] as const) {
    context.fillStyle = colour;
    context.fill(circle(0, 0, r));
  }
  word(paper, '10', 112, 146, { size: 104, track: -2, ...RINGS[4], depth: [0, 10], inkWidth: 6, keyWidth: 4, edge: 7 });
  spark(paper, [44, 44, 0.42]);
  spark(paper, [184, 168, 0.34]);
});

/** A star with many points. */
function burst(paper: Paper, at: Place, { light, face, low, wall }: Tone): void {
  const shape = newPath();
  const teeth = 16;
  for (let i = 0; i < 2 * teeth; i++) {
    const r = i % 2 ? 80 : 98;
    const a = (i * Math.PI) / teeth;
    shape.lineTo(r * Math.cos(a), r * Math.sin(a));
  }
  shape.closePath();
  solid(paper, shape, { at, fill: [light, face, low], wall, inkWidth: 5, depth: 6, edge: 8, shadow: 0.3 });
}

/** A burst balloon. Its scraps fly off around a golden star. */
export const popped: Draw = drawing(163, 165, (paper) => {
  const scrap = newPath('M-12 -9 C-4 -15 8 -13 13 -5 C8 -2 9 5 3 10 C-3 5 -9 6 -13 3 C-9 -1 -9 -5 -12 -9 Z');
  const colours = ['#FF4B5C', '#35A8FF', '#FF4B5C', '#FFD42E', '#FF4B5C', '#3FCA50', '#FF4B5C', '#FF8A1F'];
  for (const [i, colour] of colours.entries()) {
    const a = (i / colours.length) * 2 * Math.PI + 0.2;
    solid(paper, scrap, {
      at: [81.5 + 62 * Math.cos(a), 80 + 62 * Math.sin(a), i % 2 ? 0.8 : 1.05, a * 2.3],
      fill: colour,
      inkWidth: 3.4,
      depth: 2,
      edge: 4,
      shadow: 0.2,
    });
  }
  solid(paper, starShape(), {
    at: [81.5, 77, 1.12],
    fill: ['#FFF2A6', '#FFD23C', '#FFA820'],
    wall: '#D0600F',
    inkWidth: 5,
    depth: 5,
    edge: 12,
    high: 0.6,
    shadow: 0.3,
  });
  word(paper, '+1', 80, 96, { size: 44, track: 0, ...RINGS[0], depth: [0, 4], inkWidth: 3.4, edge: 3 });
});

/** A gloved thumb, which shows that the run continues. */
export const thumbsUp: Draw = fitted(128, 136, (paper) => {
  const glove = { fill: ['#FFFFFF', '#FFF6E4', '#EAD9C6'], wall: '#B79E93', inkWidth: 4.4, depth: 4, soft: 0.8 };
  const thumb = moved(roundRect(-12, -62, 25, 66, 12.5), -14, 6, 1, 0.16);
  solid(paper, union(thumb, roundRect(-34, -14, 62, 66, 16)), { ...glove, edge: 10, high: 0.6 });
  for (const [i, x] of [46, 50, 48, 41].entries())
    solid(paper, roundRect(0, 0, x, 19, 9.5), {
      ...glove,
      at: [-4, -15 + i * 17],
      edge: 8,
      high: 0.6,
      depth: 2,
      shadow: 0,
    });
  solid(paper, roundRect(-62, -12, 26, 66, 8), {
    fill: [TONES.blue.light, TONES.blue.face, TONES.blue.low],
    wall: TONES.blue.wall,
    inkWidth: 4.4,
    depth: 4,
    edge: 6,
  });
});
