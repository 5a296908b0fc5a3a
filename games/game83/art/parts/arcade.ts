import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { chance } from '../../../../art/base/chance.ts';
import { linear } from '../../../../art/base/colour.ts';
import { smooth, type Vec3 } from '../../../../art/base/maths.ts';
import { NEON } from '../../../../art/world/light.ts';
import { plane, quad } from '../../../../art/world/mesh/mesh.ts';
import { box } from '../../../../art/world/mesh/solids.ts';
import { cycle, glow, inside, lay, line, set } from '../../../../art/world/paint.ts';
import { renderGlossy } from '../../../../art/world/places/pieces/gloss.ts';
import { bloom } from '../../../../art/world/places/pieces/lens.ts';
import { chain, type Matrix, move, turnX, turnY } from '../../../../art/world/renderer/matrix.ts';
import { buildModel, type Part, placed } from '../../../../art/world/renderer/model.ts';

/** The carpet has one coloured shape in each square. This is the width of a square, in metres. */
const SIGN = 0.55;
const LIGHTS = ['#ff4fd8', '#37c8ff', '#ffb347', '#8d6bff', '#5dff9a'] as const;

const at = (x: number, y: number, z: number, tilt = 0): Matrix => chain(move(x, y, z), turnX(tilt));

/** An arcade machine that stands on the floor and faces the viewer. */
function machine(colour: string, seed: number): Part[] {
  const light = linear(colour);
  const body = { colour: linear('#2a2468'), rough: 0.35, mirror: 0.05, selfLight: 0.05 };
  const dark = linear('#0d0a2e');
  const shines = (strength: number, paint: (u: number, v: number) => number): Part['material'] => ({
    colour: dark,
    rough: 0.3,
    paint(s) {
      glow(s, light, strength * paint(s.u, s.v));
    },
  });
  const game = chance(`machine ${seed}`);
  const blocks = Array.from({ length: 14 }, () => [game(), game(), game.range(0.05, 0.13)] as const);
  const side = (x: number): Part => ({
    mesh: box(0.05, 2, 0.86, 0.03, 2),
    at: move(x, 1, -0.06),
    material: {
      ...body,
      paint(s) {
        const [, y, z] = s.local;
        glow(s, light, line(Math.abs(z) - 0.4, 0.03, s.pixel) * 0.9 + line(Math.abs(y) - 0.97, 0.03, s.pixel) * 0.9);
      },
    },
  });
  return [
    { mesh: box(0.82, 1.98, 0.6, 0.03, 2), at: move(0, 0.99, -0.18), material: body },
    side(-0.43),
    side(0.43),
    // From top to bottom: the lit sign, the screen, and the panel with the buttons.
    {
      mesh: quad([-0.4, 1.7, 0.3], [0.4, 1.7, 0.3], [0.4, 1.96, 0.24], [-0.4, 1.96, 0.24]),
      material: shines(1.5, (u, v) => 0.45 + 0.8 * inside(Math.hypot((u - 0.5) * 2.2, v - 0.5) - 0.34, 0.06)),
    },
    {
      mesh: quad([-0.36, 1.08, 0.2], [0.36, 1.08, 0.2], [0.36, 1.62, 0.13], [-0.36, 1.62, 0.13]),
      material: shines(1, (u, v) => {
        const lit = blocks.some(([x, y, r]) => Math.abs(u - x) < r && Math.abs(v - y) < r * 0.6);
        return (lit ? 1.5 : 0.42) * smooth(0, 0.06, Math.min(u, 1 - u, v, 1 - v));
      }),
    },
    {
      mesh: box(0.84, 0.06, 0.4, 0.02, 2),
      at: at(0, 0.98, 0.34, 0.2),
      material: {
        ...body,
        paint(s) {
          const [x, , z] = s.local;
          const button = Math.hypot(cycle(x + 0.07, 0.14) * 0.14, z - 0.02) - 0.035;
          if (x > -0.14 && x < 0.34) glow(s, light, inside(button, 0.01) * 1.6);
        },
      },
    },
    { mesh: box(0.3, 0.4, 0.02, 0.02, 2), at: move(0, 0.45, 0.13), material: { colour: dark, rough: 0.3 } },
  ];
}

/** A typical carpet of an arcade, with scattered shapes that glow a little. */
function carpet(): Part {
  const base = linear('#1c1050');
  const signs = LIGHTS.map((colour) => linear(colour));
  return {
    mesh: plane(30, 16, 6, 6),
    at: move(0, 0, 2),
    material: {
      colour: base,
      floor: true,
      noShadow: true,
      rough: 0.25,
      mirror: 0.04,
      opaque: 0.86,
      paint(s) {
        const [x, , z] = s.place;
        const [i, j] = [Math.floor(x / SIGN), Math.floor(z / SIGN)];
        const pick = Math.floor(1000 * Math.abs(Math.sin(i * 12.9 + j * 78.2)));
        // Each shape has another position in its square.
        const u = cycle(x, SIGN) * SIGN + ((pick % 7) - 3) * 0.04;
        const v = cycle(z, SIGN) * SIGN + ((pick % 11) - 5) * 0.024;
        const slant = pick % 3 ? 0.6 : -0.6;
        const shape =
          pick % 2
            ? Math.abs(Math.hypot(u, v) - 0.08) - 0.014
            : Math.abs(u * 0.8 + v * slant) + Math.abs(v) * 0.2 - 0.03;
        const cover = inside(shape, Math.max(0.01, s.pixel));
        const colour = signs[pick % signs.length]!;
        lay(s.colour, colour, cover * 0.4);
        glow(s, colour, cover * 0.05);
      },
    },
  };
}

/** The back wall: panels under two long light tubes. */
function wall(): Part {
  const base = linear('#2c1a72');
  const panel = linear('#1d114f');
  const [pink, blue]: Vec3[] = [linear('#ff4fd8'), linear('#37c8ff')];
  return {
    mesh: box(34, 5.4, 0.1, 0.01, 1),
    at: move(0, 2.7, -1.4),
    material: {
      colour: base,
      rough: 0.6,
      far: true,
      noShadow: true,
      paint(s) {
        const [x, y] = s.place;
        if (Math.abs(cycle(x, 1.9)) < 0.46 && y > 0.3 && y < 2.5) set(s.colour, panel);
        for (const [height, colour] of [
          [2.72, pink!],
          [2.95, blue!],
        ] as const)
          glow(s, colour, line(y - height, 0.045, s.pixel) * 0.9 + Math.exp(-Math.abs(y - height) * 3.4) * 0.2);
      },
    },
  };
}

/** Renders an arcade at night, slightly blurred. Its floor begins below the middle of the picture. */
export function arcade(w: number, h: number): Canvas {
  const parts = [carpet(), wall()];
  for (let i = 0; i < 6; i++)
    for (const side of [-1, 1]) {
      const x = side * (1.55 + i * 1.08);
      const colour = LIGHTS[(i * 2 + (side < 0 ? 0 : 1)) % LIGHTS.length]!;
      parts.push(
        ...placed(machine(colour, i * 2 + side), chain(move(x, 0, -0.7 + i * 0.06), turnY(-side * (0.1 + i * 0.05)))),
      );
    }
  const plan = { eye: [0, 1.75, 6.4] as Vec3, at: [0, 1.2, 0] as Vec3, fov: 46, middle: [0.5, 0.46] as const, w, h };
  const scene = renderGlossy(buildModel(parts), plan, NEON, {
    fine: 2,
    skyMaps: 48,
    skySize: 384,
    sunMaps: 8,
    blur: 3,
  });
  const [canvas, g] = newCanvas(w, h);
  g.filter = `blur(${w * 0.0022}px)`;
  // The blur makes the borders pale, so the scene is drawn a little larger than the picture.
  g.drawImage(scene.canvas, -6, -4, w + 12, h + 8);
  g.filter = 'none';
  bloom(g, canvas, { from: 190, radius: w * 0.007, strength: 0.35 });
  return canvas;
}
