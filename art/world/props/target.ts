import type { Canvas } from '../../base/canvas.ts';
import { linear } from '../../base/colour.ts';
import { clamp, smooth } from '../../base/maths.ts';
import { noise } from '../../base/noise.ts';
import { timber } from '../materials.ts';
import { quad } from '../mesh/mesh.ts';
import { box, lathe, sphere, tube } from '../mesh/solids.ts';
import { dim, lay, line, set } from '../paint.ts';
import { chain, type Matrix, move, size, turnX, turnY, turnZ } from '../renderer/matrix.ts';
import { buildModel, type Part, placed } from '../renderer/model.ts';
import { shadowGround, type ViewOptions, view } from '../renderer/view.ts';
import type { Material, Surface } from '../surface.ts';

const WHITE = linear('#ffffff');
const INK = linear('#23242e');
const RINGS = ['#ffd426', '#e4252f', '#2a7de0', '#23242e', '#f6f7fa'].map(linear);
const STRAW = linear('#a87a38');
/** Radius of the face, in metres; each colour is a fifth of it wide. */
export const FACE = 0.62;

function paintFace(s: Surface, x: number, z: number, r: number): void {
  const ring = (r / FACE) * 5;
  const i = Math.min(4, Math.floor(ring));
  const within = ring - i;
  set(s.colour, RINGS[i]!);
  if (i < 4) lay(s.colour, RINGS[i + 1]!, smooth(1 - (Math.max(0.003, s.pixel) * 5) / FACE, 1, within));
  lay(s.colour, i === 3 ? WHITE : INK, line(((within - 0.5) * FACE) / 5, 0.004, s.pixel) * 0.45);
  if (r > FACE - 0.008) lay(s.colour, INK, 0.6);
  dim(s.colour, 0.93 + noise(x * 60, z * 60) * 0.14 * clamp(1.3 - s.pixel * 90));
  s.rough = 0.7;
  s.mirror = 0.02;
}

/** The straw disc with its face, lying on its back: the face looks up. */
const disc: Part = {
  mesh: lathe(
    [
      [0.001, -0.09],
      [FACE + 0.03, -0.09, 0.03],
      [FACE + 0.075, -0.04, 0.04],
      [FACE + 0.075, 0.04, 0.04],
      [FACE + 0.03, 0.09, 0.03],
      [0.001, 0.09],
    ],
    72,
  ),
  material: {
    colour: linear('#d9b26a'),
    rough: 0.8,
    mirror: 0,
    paint(s) {
      const [x, y, z] = s.local;
      const r = Math.hypot(x, z);
      if (y > 0.085 && r < FACE + 0.01) paintFace(s, x, z, r);
      else {
        const turn = Math.atan2(z, x);
        lay(s.colour, STRAW, (1 - Math.abs(Math.sin(y * 60 + turn * 3))) * 0.6 + noise(turn * 50, y * 20) * 0.4);
      }
    },
  },
};

/** An arrow whose tip is at 0 and whose feathers point to +z. */
export function arrow(feather = '#ff3a3a', shaft = '#f7ead0', nock = '#2a62d8'): Part[] {
  const vanes = [0, 1, 2].map((k) => ({
    mesh: quad([0, 0.01, 0.4], [0, 0.01, 0.6], [0, 0.1, 0.63], [0, 0.09, 0.46]),
    at: turnZ(k * 2.094),
    material: { colour: linear(k ? feather : '#ffffff'), twoSided: true, wrap: 0.9, noShadow: true },
  }));
  return [
    {
      mesh: tube(
        [
          [0, 0, -0.02],
          [0, 0, 0.62],
        ],
        0.016,
        8,
      ),
      material: { colour: linear(shaft), wrap: 0.5 },
    },
    { mesh: sphere(0.018, 10, 6), at: move(0, 0, 0.625), material: { colour: linear(nock) } },
    ...vanes,
  ];
}

function easel(): Part[] {
  const wood = timber({ light: '#c98748', dark: '#8f5426' });
  const upright: Material = {
    colour: WHITE,
    rough: 0.35,
    paint: (s) => wood(s, s.local[1] * 0.9, s.local[0], s.local[2]),
  };
  const leg = (x: number): Part => ({
    mesh: box(0.085, 1.95, 0.07, 0.015, 2),
    at: chain(move(x * 0.4, 0.88, -0.14), turnZ(x * 0.17), turnX(-0.14)),
    material: upright,
  });
  return [
    leg(-1),
    leg(1),
    { mesh: box(0.08, 1.95, 0.06, 0.015, 2), at: chain(move(0, 0.86, -0.52), turnX(0.3)), material: upright },
    {
      mesh: box(1.16, 0.085, 0.08, 0.015, 2),
      at: chain(move(0, 0.32, -0.05), turnX(-0.14)),
      material: { colour: WHITE, paint: (s) => wood(s, ...s.local) },
    },
  ];
}

/** An archery target on its easel, with arrows at places on its face (metres from the middle). */
export function targetParts(
  arrows: readonly (readonly [number, number])[] = [
    [0.07, 0.05],
    [-0.19, 0.14],
  ],
): Part[] {
  const face: Matrix = chain(move(0, 1.02, 0), turnX(-0.14));
  const stuck = arrows.flatMap(([x, y]) =>
    placed(arrow(), chain(face, move(x, y, 0.09), turnX(-0.3 + y * 0.3), turnY(-0.62 + x * 0.5), size(1.25))),
  );
  return [{ ...disc, at: chain(face, turnX(Math.PI / 2)) }, ...easel(), ...stuck];
}

export function target(
  w: number,
  h: number,
  options: ViewOptions & { arrows?: readonly (readonly [number, number])[] } = {},
): Canvas {
  const model = buildModel([...targetParts(options.arrows), shadowGround(1.9)]);
  return view(model, w, h, { above: 0.12, turn: -0.32, ...options });
}
