import { mix } from '../../../../art/base/colour.ts';
import type { Draw } from '../../../../art/recipe.ts';
import {
  arc,
  circle,
  cut,
  drawing,
  ellipse,
  grow,
  MATERIAL,
  moved,
  newPath,
  type Paper,
  type Place,
  polygon,
  soften,
  solid,
  starShape,
  union,
} from '../../../../art/ui/index.ts';

// The bats that a match shows, 113 × 186 pixels. The middle of the blade is at 56.5, 57, and all parts are drawn around
// it.

const RADIUS = 53;
const WOOD = ['#F7D39B', '#E9B878', '#CF9350'];

/** The blade and the neck as one shape. */
const board = () =>
  soften(
    union(
      circle(0, 0, RADIUS),
      polygon([
        [-38, 32],
        [38, 32],
        [12, 68],
        [-12, 68],
      ]),
    ),
    4,
  );

/** The rubber on one side of the blade. It ends in a curve above the neck. */
const rubber = (r: number) => soften(cut(circle(0, 0, r), ellipse(0, 78, 62, 38)), 2.5);

const handle = () =>
  newPath('M-10 52 C-9 78 -11 104 -13 122 Q-13 128 -7 128 L7 128 Q13 128 13 122 C11 104 9 78 10 52 Z');

function drawHandle(paper: Paper, at: Place, accent: string): void {
  solid(paper, handle(), {
    at,
    fill: ['#B56A35', '#8E4A22', '#6A3216'],
    ink: '#3A1A12',
    inkWidth: 1,
    edge: 10,
    high: 0.75,
    soft: 0.8,
    shadow: 0,
    paint: (context) => {
      context.fillStyle = accent;
      context.fillRect(-3.2, 40, 6.4, 100);
      context.fillStyle = mix(accent, '#FFFFFF', 0.75);
      context.fillRect(-20, 112, 40, 5);
    },
  });
}

/** The wooden blade, with the rim of the rubber on its far side. */
function drawBoard(paper: Paper, at: Place, rim: string): void {
  solid(paper, board(), {
    at,
    fill: WOOD,
    ink: rim,
    inkWidth: 1.2,
    edge: 5,
    high: 0.5,
    soft: 0.6,
    shadow: 0,
    paint: (context) => {
      // The layers of the wood, which are visible where the near rubber leaves the edge free.
      context.lineWidth = 1.3;
      context.strokeStyle = 'rgba(122,66,24,.75)';
      for (const r of [RADIUS - 3, RADIUS - 6.2]) context.stroke(arc(0, 0, r, 155, 385));
    },
  });
}

function drawFace(paper: Paper, at: Place, colour: string): void {
  const light = mix(colour, '#FFFFFF', 0.22);
  const deep = mix(colour, '#1A0E38', 0.34);
  solid(paper, rubber(RADIUS - 2), {
    at,
    fill: [light, colour, mix(colour, deep, 0.5)],
    ink: deep,
    inkWidth: 0.9,
    to: deep,
    edge: 6,
    high: 0.5,
    soft: 0.7,
    shadow: 0,
    material: { ...MATERIAL.satin, gloss: 0.3 },
    after: (context) => {
      // One broad light across the rubber, and the maker's stars above the neck.
      context.fillStyle = 'rgba(255,255,255,.13)';
      context.fill(
        polygon([
          [-62, 6],
          [12, -62],
          [34, -62],
          [-62, 27],
        ]),
      );
      context.fillStyle = 'rgba(255,255,255,.62)';
      for (const x of [-11, 0, 11]) context.fill(moved(starShape(46, 22, 3), x, 31 - Math.abs(x) * 0.08, 0.1));
    },
  });
}

const MIDDLE: Place = [56.5, 56.5];

/** The bat of an opponent. It has a pale rim, because the game shows it small in front of a dark wall. */
export const enemyBat = (colour: string, accent: string): Draw =>
  drawing(113, 186, (paper) => {
    const at: Place = [56.5, 56.5, 0.84];
    solid(paper, grow(union(board(), handle()), 8), { at, fill: '#FFF8E6', ink: '#10143A', inkWidth: 3, shadow: 0 });
    drawHandle(paper, at, accent);
    drawBoard(paper, at, '#2A1B22');
    drawFace(paper, at, colour);
  });

/** The player's bat without the near rubber. The game draws the rubber a little lower, so that the upper edge shows. */
export const userBatCentre: Draw = drawing(113, 186, (paper) => {
  drawHandle(paper, MIDDLE, '#FFC93A');
  drawBoard(paper, MIDDLE, '#20242F');
});
export const userBatEdge: Draw = drawing(109, 110, (paper) => drawFace(paper, [54.5, 54.5], '#E8242E'));
