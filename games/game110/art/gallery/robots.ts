import { mix } from '../../../../art/base/colour.ts';
import {
  circle,
  cut,
  ellipse,
  hollow,
  MATERIAL,
  type Paper,
  type Path,
  polygon,
  roundRect,
  SLOT,
  soften,
  solid,
  starShape,
  union,
} from '../../../../art/ui/index.ts';
import { centred, type Frames } from './frame.ts';

/** The colours of a robot. */
interface Coat {
  shell: string;
  trim: string;
  glow: string;
}

/** Each robot exists in several colours. A number at the end of a picture's name tells them apart. */
const COATS: Record<'rollo' | 'spike', readonly Coat[]> = {
  rollo: [
    { shell: '#F7A41D', trim: '#3C4390', glow: '#7BF3FF' },
    { shell: '#3FB6F2', trim: '#47307F', glow: '#FFE066' },
    { shell: '#8BCB3F', trim: '#6A3A22', glow: '#FF9A5C' },
  ],
  spike: [
    { shell: '#EF4F4A', trim: '#3A3F5E', glow: '#FFE066' },
    { shell: '#9A5BE8', trim: '#2B3B66', glow: '#7BFFB0' },
    { shell: '#5A6690', trim: '#C23A3A', glow: '#FF6A5C' },
  ],
};

const METAL = ['#E8EDF8', '#B6BFD6', '#8089AC'];

const shades = (colour: string) => [mix(colour, '#FFFFFF', 0.32), colour, mix(colour, '#2A1440', 0.24)];

/** A moulded plate with a few rivets. */
function plate(paper: Paper, shape: Path, at: [number, number, number?, number?], colour: string, edge = 14): void {
  solid(paper, shape, {
    at,
    fill: shades(colour),
    wall: mix(colour, '#1A1033', 0.5),
    depth: 4,
    inkWidth: 4,
    edge,
    high: 0.75,
    material: MATERIAL.gloss,
    soft: 0.8,
    shadow: 0,
  });
}

function rivet(paper: Paper, x: number, y: number, r = 4.5): void {
  solid(paper, circle(0, 0, r), { at: [x, y], fill: METAL, inkWidth: 1.6, edge: r * 0.8, shadow: 0 });
}

function lamp(paper: Paper, shape: Path, at: [number, number], glow: string): void {
  const context = paper.at(at);
  context.save();
  context.filter = `blur(${7 * paper.k}px)`;
  context.globalAlpha = 0.8;
  context.fillStyle = glow;
  context.fill(shape);
  context.restore();
  solid(paper, shape, {
    at,
    fill: [mix(glow, '#FFFFFF', 0.8), glow, mix(glow, '#20306A', 0.25)],
    inkWidth: 3,
    edge: 7,
    shadow: 0,
    material: MATERIAL.gloss,
  });
}

/** An arm. It hangs from a ball joint at its left end. */
function arm(paper: Paper, at: (x: number, y: number) => [number, number], coat: Coat, fist: () => void): void {
  solid(paper, roundRect(-44, -14, 62, 28, 12), {
    at: at(0, 0),
    fill: METAL,
    inkWidth: 4,
    depth: 3,
    edge: 10,
    shadow: 0,
    after: (context) => {
      context.fillStyle = '#5A6288';
      for (let x = -34; x < 16; x += 12) context.fillRect(x, -16, 4, 32);
    },
  });
  fist();
  plate(paper, circle(0, 0, 27), at(-50, 0) as [number, number], coat.shell, 20);
  rivet(paper, ...at(-50, 0), 7);
}

const PARTS: Record<'rollo' | 'spike', (coat: Coat) => Frames> = {
  rollo: (coat) => ({
    torso: centred(190, 170, (paper, at) => {
      const [x, y] = at();
      plate(paper, roundRect(-80, -68, 160, 134, 52), [x, y], coat.shell, 24);
      plate(paper, roundRect(-74, 40, 148, 24, 12), [x, y], coat.trim, 9);
      hollow(paper, circle(x + 8, y - 14, 38), SLOT);
      lamp(paper, starShape(27, 14, 4), [x + 8, y - 14], coat.glow);
      for (const side of [-60, 66]) rivet(paper, x + side, y - 30);
    }),
    head: centred(160, 160, (paper, at) => {
      const [x, y] = at(0, 12);
      solid(paper, roundRect(-3.5, -84, 7, 34, 3), {
        at: [x - 10, y + 4],
        fill: METAL,
        inkWidth: 3,
        edge: 3,
        shadow: 0,
      });
      lamp(paper, circle(0, 0, 9), [x - 10, y - 62], coat.glow);
      plate(paper, union(ellipse(0, -8, 66, 48), roundRect(-66, -8, 132, 46, 18)), [x, y], coat.shell, 26);
      hollow(paper, roundRect(x - 34, y - 22, 94, 42, 20), SLOT);
      for (const eye of [-4, 36]) lamp(paper, ellipse(0, 0, 10, 12), [x + eye, y - 2], coat.glow);
      plate(paper, circle(0, 0, 13), [x - 60, y + 4], coat.trim, 9);
    }),
    arm: centred(190, 80, (paper, at) => {
      const to = (x: number, y: number): [number, number] => [at(x, y)[0], at(x, y)[1]];
      arm(paper, to, coat, () => {
        plate(
          paper,
          soften(union(roundRect(10, -30, 66, 60, 24), roundRect(30, -36, 30, 20, 9)), 4),
          to(0, 2),
          coat.trim,
          16,
        );
        rivet(paper, ...to(26, 0));
      });
    }),
    leg: centred(130, 150, (paper, at) => {
      const [x, y] = at(-4);
      solid(paper, roundRect(-16, -66, 32, 96, 14), {
        at: [x, y],
        fill: METAL,
        inkWidth: 4,
        depth: 3,
        edge: 11,
        shadow: 0,
      });
      plate(paper, roundRect(-22, -30, 44, 40, 14), [x, y], coat.shell, 14);
      plate(paper, soften(cut(ellipse(8, 46, 46, 34), roundRect(-60, 56, 130, 40, 0)), 5), [x, y], coat.trim, 16);
    }),
  }),
  spike: (coat) => ({
    torso: centred(190, 170, (paper, at) => {
      const [x, y] = at();
      const chest = soften(
        polygon([
          [-86, -64],
          [86, -64],
          [62, 44],
          [40, 66],
          [-40, 66],
          [-62, 44],
        ]),
        13,
      );
      plate(paper, chest, [x, y], coat.shell, 20);
      plate(
        paper,
        soften(
          polygon([
            [-34, -50],
            [54, -50],
            [40, 8],
            [10, 30],
            [-20, 8],
          ]),
          6,
        ),
        [x, y],
        coat.trim,
        10,
      );
      lamp(
        paper,
        soften(
          polygon([
            [-16, -34],
            [36, -34],
            [10, 12],
          ]),
          4,
        ),
        [x, y],
        coat.glow,
      );
      for (const side of [-66, 70]) rivet(paper, x + side, y - 44);
    }),
    head: centred(160, 160, (paper, at) => {
      const [x, y] = at(0, 12);
      for (const [i, tip] of [-44, -6, 32].entries())
        solid(
          paper,
          soften(
            polygon([
              [-15, 12],
              [0, -30 - 8 * (i === 1 ? 1 : 0)],
              [15, 12],
            ]),
            3,
          ),
          {
            at: [x + tip, y - 42],
            fill: METAL,
            inkWidth: 4,
            edge: 8,
            shadow: 0,
          },
        );
      plate(
        paper,
        soften(
          polygon([
            [-62, -42],
            [58, -42],
            [70, 4],
            [44, 42],
            [-46, 42],
            [-66, 6],
          ]),
          10,
        ),
        [x, y],
        coat.shell,
        18,
      );
      hollow(
        paper,
        soften(
          polygon([
            [x - 30, y - 22],
            [x + 58, y - 14],
            [x + 50, y + 10],
            [x - 22, y + 8],
          ]),
          5,
        ),
      );
      lamp(
        paper,
        soften(
          polygon([
            [-12, -8],
            [12, -2],
            [10, 7],
            [-10, 6],
          ]),
          2,
        ),
        [x - 2, y - 6],
        coat.glow,
      );
      lamp(
        paper,
        soften(
          polygon([
            [-10, -4],
            [12, -7],
            [10, 6],
            [-9, 7],
          ]),
          2,
        ),
        [x + 36, y - 3],
        coat.glow,
      );
      for (let tooth = -8; tooth < 44; tooth += 13) hollow(paper, roundRect(x + tooth, y + 20, 8, 13, 3), SLOT);
    }),
    arm: centred(190, 80, (paper, at) => {
      const to = (x: number, y: number): [number, number] => [at(x, y)[0], at(x, y)[1]];
      arm(paper, to, coat, () => {
        plate(
          paper,
          soften(
            polygon([
              [8, -28],
              [66, -34],
              [84, 0],
              [66, 34],
              [8, 28],
            ]),
            8,
          ),
          to(0, 0),
          coat.trim,
          14,
        );
        for (const y of [-16, 0, 16])
          solid(
            paper,
            soften(
              polygon([
                [0, -7],
                [15, 0],
                [0, 7],
              ]),
              1.5,
            ),
            { at: to(74 - Math.abs(y) / 3, y), fill: METAL, inkWidth: 3, edge: 4, shadow: 0 },
          );
      });
    }),
    leg: centred(130, 150, (paper, at) => {
      const [x, y] = at(-4);
      solid(paper, roundRect(-15, -66, 30, 96, 10), {
        at: [x, y],
        fill: METAL,
        inkWidth: 4,
        depth: 3,
        edge: 11,
        shadow: 0,
      });
      plate(
        paper,
        soften(
          polygon([
            [-26, -36],
            [24, -36],
            [18, 8],
            [-16, 8],
          ]),
          6,
        ),
        [x, y],
        coat.shell,
        12,
      );
      plate(
        paper,
        soften(
          polygon([
            [-40, 56],
            [-26, 22],
            [20, 20],
            [52, 42],
            [54, 56],
          ]),
          6,
        ),
        [x, y],
        coat.trim,
        12,
      );
    }),
  }),
};

/** Names of the pictures: "rollo_head" has the first set of colours, "rollo_head__1" the second. */
export const ROBOTS: Frames = Object.fromEntries(
  (['rollo', 'spike'] as const).flatMap((kind) =>
    COATS[kind].flatMap((coat, i) =>
      Object.entries(PARTS[kind](coat)).map(([part, frame]) => [`${kind}_${part}${i ? `__${i}` : ''}`, frame] as const),
    ),
  ),
);

/** Bright silhouettes of Rollo's parts. They show where the player must put the parts. */
export const GHOSTS: Frames = Object.fromEntries(
  Object.entries(PARTS.rollo(COATS.rollo[0]!)).map(([part, { draw, ...size }]) => [
    `ghost_${part}`,
    {
      ...size,
      draw: async () => {
        const canvas = await draw();
        const context = canvas.getContext('2d');
        context.setTransform(1, 0, 0, 1, 0, 0);
        context.globalCompositeOperation = 'source-in';
        context.fillStyle = '#BFF4FF';
        context.fillRect(0, 0, canvas.width, canvas.height);
        return canvas;
      },
    },
  ]),
);
