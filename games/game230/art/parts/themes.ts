import { linear } from '../../../../art/base/colour.ts';
import type { Vec3 } from '../../../../art/base/maths.ts';
import { type Cover, felt, leather, marble, planks, timber } from '../../../../art/world/index.ts';

/** A thin line along an edge. `width` is in metres. */
export interface Edging {
  colour: Vec3;
  width: number;
  shines?: boolean;
  stitched?: boolean;
}

/** How a board looks. Each `Cover` paints a surface, by coordinates in metres. */
export interface BoardTheme {
  field: Cover;
  /** The two alternating colours of the points. */
  points: readonly [Cover, Cover];
  /** The outline of each point. */
  line: Edging;
  /** The frames of board and trays, with the grain along x. */
  frame: Cover;
  frameLine?: Edging;
  /** Whether the bar has hinges. */
  brass?: boolean;
}

/** A plain, slightly glossy colour. */
const lacquer = (colour: string, rough = 0.25): Cover => {
  const c = linear(colour);
  return (s) => {
    s.colour[0] = c[0];
    s.colour[1] = c[1];
    s.colour[2] = c[2];
    s.rough = rough;
    s.mirror = 0.04;
  };
};

const block = (light: string, dark: string, grain = 0.22): Cover => {
  const wood = timber({ light, dark, grain });
  return (s, x, z) => wood(s, x, 0, z);
};

/** The grain of inlays runs along the points. */
const inlay = (light: string, dark: string): Cover => {
  const wood = timber({ light, dark, grain: 0.35, gloss: 0.3 });
  return (s, x, z) => wood(s, z, 0, x);
};

const hide = (colour: string) => leather({ colour, grain: 0.4, crease: 0 });

const GOLD = linear('#f0c25a');

export const BOARDS: readonly BoardTheme[] = [
  {
    field: planks({ light: '#c58a52', dark: '#a66a36', width: 1.43, length: 90, grain: 0.2, gap: 0.1, gloss: 0.4 }),
    points: [inlay('#f2dcb0', '#dcbc84'), inlay('#6b3a1e', '#43210f')],
    line: { colour: linear('#4a2512'), width: 0.016 },
    frame: block('#84492a', '#4e2814'),
    brass: true,
  },
  {
    field: felt({ colour: '#1a7f58', grain: 0.12 }),
    points: [lacquer('#f0dcae', 0.5), lacquer('#b9302c', 0.5)],
    line: { colour: GOLD, width: 0.022 },
    frame: block('#8a3f22', '#541f10'),
    brass: true,
  },
  {
    field: hide('#842a26'),
    points: [hide('#e0ae74'), hide('#34201c')],
    line: { colour: linear('#f6dca6'), width: 0.022, stitched: true },
    frame: hide('#6b3b24'),
    frameLine: { colour: linear('#f2cf8a'), width: 0.022, stitched: true },
  },
  {
    field: marble({ colour: '#8c9db4', vein: '#b4c1d2', cloud: '#7d90ab', grain: 0.3 }),
    points: [
      marble({ colour: '#f2f1ee', vein: '#c3c8d4', grain: 0.4 }),
      marble({ colour: '#31466a', vein: '#5c7498', cloud: '#263a60', grain: 0.4 }),
    ],
    line: { colour: GOLD, width: 0.022 },
    frame: marble({ colour: '#efede9', vein: '#aab0c0', grain: 0.4 }),
    frameLine: { colour: GOLD, width: 0.022 },
  },
  {
    field: lacquer('#171c4c', 0.3),
    points: [lacquer('#2c4fa8', 0.3), lacquer('#5b2a92', 0.3)],
    line: { colour: linear('#58d7ff'), width: 0.024, shines: true },
    frame: lacquer('#20245e', 0.12),
    frameLine: { colour: linear('#58d7ff'), width: 0.022, shines: true },
  },
];
