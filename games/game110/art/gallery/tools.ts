import { mix } from '../../../../art/base/colour.ts';
import { button } from '../../../../art/ui/button.ts';
import {
  circle,
  clock,
  cut,
  ellipse,
  type Paper,
  type Place,
  polygon,
  roundRect,
  soften,
  solid,
  sphere,
  star,
  TONES,
  union,
} from '../../../../art/ui/index.ts';
import { centred, type Frames } from './frame.ts';

// The tools in the workshop's tray. Each one is drawn around its middle, about 90 units large.

type Thing = (paper: Paper, at: Place) => void;
const METAL = ['#F2F5FC', '#BCC5DA', '#868FB2'];
const flat = { inkWidth: 4, shadow: 0.25, edge: 8 } as const;

/** The brush points to the lower left, where it paints. */
const brush: Thing = (paper, [x, y, k = 1]) => {
  const at: Place = [x, y, k, 0.7];
  solid(
    paper,
    soften(
      polygon([
        [-7, -46],
        [7, -46],
        [9, 8],
        [-9, 8],
      ]),
      4,
    ),
    { at, fill: ['#FF8A5C', '#E0492F'], ...flat },
  );
  solid(paper, roundRect(-12, 6, 24, 16, 4), { at, fill: METAL, ...flat, edge: 5 });
  solid(
    paper,
    soften(
      polygon([
        [-13, 21],
        [13, 21],
        [10, 38],
        [0, 50],
        [-10, 38],
      ]),
      4,
    ),
    { at, fill: ['#FFE9A8', '#F7A41D'], ...flat },
  );
};

const colours: Thing = (paper, [x, y, k = 1]) => {
  for (const [i, colour] of ['#F4513F', '#FFC22E', '#3FA8F2'].entries()) {
    const [dx, dy] = [
      [0, -20],
      [-22, 16],
      [22, 16],
    ][i]!;
    sphere(paper, [x + dx! * k, y + dy! * k, k], 20, {
      fill: [mix(colour, '#FFFFFF', 0.5), colour, mix(colour, '#2A1440', 0.3)],
    });
  }
};

const dryer: Thing = (paper, [x, y, k = 1]) => {
  const at: Place = [x, y, k];
  solid(
    paper,
    soften(
      polygon([
        [4, 4],
        [26, 4],
        [32, 44],
        [12, 46],
      ]),
      6,
    ),
    { at, fill: ['#5E66B8', '#3A4088'], ...flat },
  );
  solid(
    paper,
    soften(
      union(
        circle(12, -10, 25),
        polygon([
          [10, -32],
          [-44, -22],
          [-44, 0],
          [10, 12],
        ]),
      ),
      5,
    ),
    {
      at,
      fill: ['#FF9AD0', '#F0569C', '#C23A86'],
      depth: 3,
      ...flat,
      edge: 14,
    },
  );
  solid(paper, circle(14, -10, 9), { at, fill: METAL, ...flat, edge: 5, shadow: 0 });
  solid(paper, roundRect(-50, -24, 9, 26, 3), { at, fill: METAL, ...flat, edge: 3, shadow: 0 });
};

const sponge: Thing = (paper, [x, y, k = 1]) =>
  solid(paper, soften(roundRect(-42, -26, 84, 52, 14), 8), {
    at: [x, y, k, -0.2],
    fill: ['#FFF0A0', '#FFD23C', '#F0A81E'],
    depth: 7,
    wall: '#6FBF3E',
    ...flat,
    edge: 14,
    paint: (context) => {
      context.fillStyle = 'rgba(190,110,10,0.45)';
      for (const [dx, dy, r] of [
        [-24, -8, 5],
        [-4, 8, 4],
        [14, -10, 6],
        [28, 8, 4],
        [-14, 14, 3],
        [2, -16, 3],
      ])
        context.fill(ellipse(dx!, dy!, r!, r! * 0.8));
    },
  });

const shower: Thing = (paper, [x, y, k = 1]) => {
  const at: Place = [x, y, k, 0.5];
  solid(
    paper,
    soften(
      polygon([
        [-8, -46],
        [8, -46],
        [10, 2],
        [-10, 2],
      ]),
      5,
    ),
    { at, fill: METAL, ...flat },
  );
  solid(
    paper,
    soften(
      polygon([
        [-12, -4],
        [12, -4],
        [34, 24],
        [-34, 24],
      ]),
      6,
    ),
    { at, fill: ['#9BE3FF', '#3FA8F2', '#2472C8'], depth: 4, ...flat },
  );
  for (const [dx, length] of [
    [-22, 12],
    [-8, 18],
    [8, 18],
    [22, 12],
  ])
    solid(paper, ellipse(dx!, 34 + length! / 2, 4, length! / 2), {
      at,
      fill: ['#E6FBFF', '#7BD4FF'],
      inkWidth: 2,
      edge: 3,
      shadow: 0,
    });
};

const cloth: Thing = (paper, [x, y, k = 1]) =>
  solid(
    paper,
    soften(
      polygon([
        [-40, -24],
        [-8, -34],
        [36, -28],
        [42, 12],
        [18, 34],
        [-18, 26],
        [-44, 20],
      ]),
      11,
    ),
    {
      at: [x, y, k],
      fill: ['#FF9A8A', '#EF5350', '#B8344A'],
      depth: 4,
      ...flat,
      edge: 16,
      paint: (context) => {
        context.strokeStyle = 'rgba(255,255,255,0.65)';
        context.lineWidth = 5;
        for (const d of [-30, -10, 10, 30]) {
          context.beginPath();
          context.moveTo(-50, d - 8);
          context.quadraticCurveTo(0, d + 10, 50, d - 6);
          context.stroke();
        }
      },
    },
  );

const tweezers: Thing = (paper, [x, y, k = 1]) => {
  const at: Place = [x, y, k, 0.7];
  const arm = (side: number) =>
    soften(
      polygon([
        [side * 3, -46],
        [side * 15, -34],
        [side * 13, 10],
        [side * 2, 46],
        [side * 1, 38],
        [side * 5, 6],
      ]),
      3,
    );
  for (const side of [-1, 1]) solid(paper, arm(side), { at, fill: METAL, ...flat, edge: 5 });
  solid(paper, roundRect(-13, -48, 26, 18, 8), { at, fill: ['#FF8A5C', '#E0492F'], ...flat });
};

const lampThing: Thing = (paper, [x, y, k = 1]) => {
  const at: Place = [x, y, k];
  const context = paper.at(at);
  const light = context.createRadialGradient(0, 2, 4, 0, 2, 48);
  light.addColorStop(0, 'rgba(255,244,170,0.95)');
  light.addColorStop(1, 'rgba(255,230,120,0)');
  context.fillStyle = light;
  context.fillRect(-50, -50, 100, 100);
  solid(
    paper,
    soften(
      union(
        circle(0, -8, 27),
        polygon([
          [-14, 8],
          [14, 8],
          [11, 30],
          [-11, 30],
        ]),
      ),
      6,
    ),
    { at, fill: ['#FFFDE0', '#FFE066', '#F7B52E'], ...flat, edge: 18 },
  );
  solid(paper, roundRect(-13, 24, 26, 20, 6), { at, fill: METAL, ...flat, edge: 6 });
};

const glitter: Thing = (paper, [x, y, k = 1]) => star(paper, [x, y, k * 0.9]);

const arms: Thing = (paper, [x, y, k = 1]) => {
  const at: Place = [x, y, k];
  const wings = [0, 1, 2].map((i) =>
    ellipse(26 * Math.sin((i * 2 * Math.PI) / 3), -26 * Math.cos((i * 2 * Math.PI) / 3), 17, 17),
  );
  solid(paper, cut(soften(union(circle(0, 0, 19), ...wings), 4), circle(0, 0, 8)), {
    at,
    fill: ['#FF9A8A', '#EF5350', '#B8344A'],
    depth: 3,
    ...flat,
  });
};
const hub: Thing = (paper, [x, y, k = 1]) => {
  solid(paper, circle(0, 0, 32), { at: [x, y, k], fill: METAL, depth: 4, ...flat, edge: 14 });
  solid(paper, circle(0, 0, 17), { at: [x, y, k], fill: ['#9BE3FF', '#3FA8F2'], ...flat, edge: 10, shadow: 0 });
};
const weights: Thing = (paper, [x, y, k = 1]) => {
  for (const dx of [-21, 21])
    solid(paper, cut(circle(dx, 0, 22), circle(dx, 0, 9)), {
      at: [x, y, k],
      fill: ['#FFF2A6', '#FFC22E', '#E08A14'],
      depth: 3,
      ...flat,
    });
};

/** Icons for the actions of the robots in a fight. */
const jab: Thing = (paper, [x, y, k = 1]) => {
  solid(paper, roundRect(-46, -11, 50, 22, 8), { at: [x, y, k], fill: METAL, ...flat });
  solid(paper, soften(union(roundRect(-8, -30, 54, 58, 20), roundRect(2, -36, 24, 20, 8)), 4), {
    at: [x, y, k],
    fill: ['#FFC46A', '#F7941D', '#C4570F'],
    depth: 4,
    ...flat,
    edge: 16,
  });
};
const hook: Thing = (paper, [x, y, k = 1]) => {
  jab(paper, [x - 6 * k, y + 6 * k, k * 0.92, -0.9]);
  for (const side of [-1, 1])
    solid(paper, roundRect(-4, -16, 8, 26, 4), {
      at: [x + side * 32 * k, y - 16 * k, k, side * 0.3],
      fill: ['#FFFFFF', '#FFE27A'],
      ...flat,
      edge: 4,
      shadow: 0,
    });
};
const cannon: Thing = (paper, [x, y, k = 1]) => {
  for (const [i, length] of [30, 44, 30].entries())
    solid(paper, roundRect(-46, -20 + i * 16, length, 7, 3.5), {
      at: [x, y, k],
      fill: ['#FFFFFF', '#BFE6FF'],
      inkWidth: 2,
      edge: 3,
      shadow: 0,
    });
  sphere(paper, [x + 14 * k, y, k], 30, { fill: ['#8FB4FF', '#3A5BE0', '#1C2A8A'] });
};
const shield: Thing = (paper, [x, y, k = 1]) => {
  const shape = (by: number) =>
    soften(
      polygon([
        [-32 * by, -32 * by],
        [0, -40 * by],
        [32 * by, -32 * by],
        [28 * by, 10 * by],
        [0, 40 * by],
        [-28 * by, 10 * by],
      ]),
      5,
    );
  solid(paper, shape(1), { at: [x, y, k], fill: METAL, depth: 4, ...flat });
  solid(paper, shape(0.72), { at: [x, y, k], fill: ['#9BE3FF', '#3FA8F2', '#2472C8'], ...flat, shadow: 0 });
};

/** Decorations for the party. */
export const hat: Thing = (paper, [x, y, k = 1]) => {
  const at: Place = [x, y, k, 0.16];
  const cone = soften(
    polygon([
      [-27, 34],
      [0, -40],
      [27, 34],
    ]),
    5,
  );
  solid(paper, cone, {
    at,
    fill: ['#9BE3FF', '#2E9DF2', '#1B62B8'],
    ...flat,
    edge: 16,
    paint: (context) => {
      context.fillStyle = '#FFD23C';
      for (const [dx, dy] of [
        [-6, -8],
        [9, 6],
        [-12, 18],
        [12, 28],
      ])
        context.fill(circle(dx!, dy!, 5));
    },
  });
  solid(paper, circle(0, -40, 10), { at, fill: ['#FFF2A6', '#FFC22E'], ...flat });
};
const scarf: Thing = (paper, [x, y, k = 1]) => {
  const at: Place = [x, y, k];
  const fill = ['#FFB07A', '#FF7A1E', '#C4500F'];
  solid(
    paper,
    soften(
      polygon([
        [2, -6],
        [24, -10],
        [34, 40],
        [10, 44],
      ]),
      5,
    ),
    { at, fill, ...flat, depth: 3 },
  );
  solid(paper, roundRect(-40, -30, 80, 30, 15), { at, fill, ...flat, depth: 3, edge: 12 });
};
const needle: Thing = (paper, [x, y, k = 1]) => {
  const at: Place = [x, y, k, 0.7];
  solid(
    paper,
    polygon([
      [-3.5, -20],
      [3.5, -20],
      [0, 48],
    ]),
    { at, fill: METAL, ...flat, edge: 3 },
  );
  sphere(paper, [x + 21 * k, y - 25 * k, k], 18, { fill: ['#FF9AA8', '#F0304A', '#A0122E'] });
};

const THINGS = {
  hat,
  scarf,
  needle,
  jab,
  hook,
  cannon,
  shield,
  brush,
  colours,
  dryer,
  sponge,
  shower,
  cloth,
  tweezers,
  lampThing,
  glitter,
  arms,
  hub,
  weights,
  clock,
};

const BUTTON = 96;
const trayButton = (thing: Thing) =>
  centred(BUTTON, BUTTON, (paper, at) => {
    const [x, y] = at(0, -2);
    button(paper, x, y, { w: 82, h: 82 }, { tone: TONES.indigo, corner: 0.32 });
    thing(paper, [x, y - 3, 0.62]);
  });

export const TOOLS: Frames = {
  ...Object.fromEntries(Object.entries(THINGS).map(([name, thing]) => [`t_${name}`, trayButton(thing)])),
  // The same tools, but larger: the player holds them.
  ...Object.fromEntries(
    (['brush', 'dryer', 'sponge', 'shower', 'cloth', 'arms'] as const).map((name) => [
      `h_${name}`,
      centred(130, 130, (paper, at) => THINGS[name](paper, at(0, 0, 1.2))),
    ]),
  ),
};
