import { linear } from '../../../../art/base/colour.ts';
import { smooth, TAU, type Vec3 } from '../../../../art/base/maths.ts';
import { gridChance, layeredNoise } from '../../../../art/base/noise.ts';
import type { BallSkin } from '../../../../art/world/balls/skin.ts';
import { football } from '../../../../art/world/index.ts';
import { cycle, glow, lay, set } from '../../../../art/world/paint.ts';

export function watermelon(): BallSkin {
  const [light, green, dark] = ['#a8e05a', '#4fb83c', '#12602c'].map(linear) as Vec3[];
  return {
    rough: 0.16,
    mirror: 0.045,
    paint(s, x, y, z) {
      const wave = (layeredNoise(x * 3, y * 5, z * 3) - 0.5) * 0.9;
      const stripe = Math.abs(cycle((Math.atan2(x, z) / TAU) * 9 + wave * 0.7));
      set(s.colour, light!);
      lay(s.colour, green!, smooth(0.42, 0.2, stripe));
      lay(s.colour, dark!, smooth(0.26, 0.17, stripe + (layeredNoise(x * 9, y * 9, z * 9) - 0.5) * 0.12));
      lay(s.colour, dark!, smooth(0.95, 0.98, Math.abs(y)));
    },
  };
}

/** A lollipop with stripes that spiral towards its poles. */
export function candy(): BallSkin {
  const colours = ['#ff2f74', '#ffffff', '#29c4ff', '#ffffff'].map(linear);
  return {
    rough: 0.04,
    mirror: 0.06,
    paint(s, x, y, z) {
      const turn = Math.atan2(y, x) / TAU + Math.acos(z) * 0.36;
      const at = (turn - Math.floor(turn)) * 8;
      set(s.colour, colours[Math.floor(at) % 4]!);
      const edge = at - Math.round(at);
      const beside = Math.round(at) + (edge < 0 ? 0 : -1);
      lay(s.colour, colours[(beside + 8) % 4]!, 0.5 * smooth(0.03, 0, Math.abs(edge)));
    },
  };
}

/** A mirror ball: small mirrors in rows. */
export function disco(): BallSkin {
  const rows = 13;
  const tile = { row: 0, column: 0, edge: 0 };
  const at = (x: number, y: number, z: number) => {
    const height = (Math.acos(Math.max(-1, Math.min(1, y))) / Math.PI) * rows;
    tile.row = Math.floor(height);
    const around = Math.max(4, Math.round(2 * rows * Math.sin(((tile.row + 0.5) / rows) * Math.PI)));
    const turn = (Math.atan2(x, z) / TAU + 1) * around;
    tile.column = Math.floor(turn) % around;
    tile.edge = 0.5 - Math.max(Math.abs(cycle(height)), Math.abs(cycle(turn)));
    return tile;
  };
  const tints = ['#ffffff', '#bfe4ff', '#ffc4f0', '#d6c9ff', '#8fa6d8', '#fff0b8'].map(linear);
  const gap = linear('#2b2d58');
  return {
    rough: 0.05,
    mirror: 0.3,
    height: (x, y, z) => 0.03 * smooth(0.02, 0.12, at(x, y, z).edge),
    paint(s, x, y, z) {
      const { row, column, edge } = at(x, y, z);
      const chance = gridChance(row, column, 5);
      set(s.colour, tints[Math.floor(chance * tints.length)]!);
      for (let k = 0; k < 3; k++) s.colour[k]! *= 0.45 + 0.6 * gridChance(row, column, 9);
      if (chance > 0.8) glow(s, s.colour, 0.55);
      lay(s.colour, gap, smooth(0.08, 0.04, edge));
    },
  };
}

const GROOVE = 0.055;
/** A black football with glowing seams. */
export function neon(): BallSkin {
  const base = football({ white: '#1b1c4a', black: '#0e0e2c', seam: '#19e8ff', rough: 0.1 });
  return {
    ...base,
    paint(s, x, y, z) {
      base.paint(s, x, y, z);
      const seam = -base.height!(x, y, z, true) / GROOVE;
      glow(s, [0.02, 0.75, 1], smooth(0.3, 1, seam) * 0.35 + smooth(0.8, 0.95, seam));
      glow(s, [0.7, 0.6, 0.4], smooth(0.93, 0.99, seam));
    },
  };
}

/** A football with all colours around it, and with golden pentagons. */
export function rainbow(): BallSkin {
  const gold = linear('#ffc93c');
  const base = football({ white: '#ffffff', black: '#ffc93c', seam: '#fff2b0', rough: 0.06 });
  return {
    ...base,
    mirror: 0.08,
    paint(s, x, y, z) {
      base.paint(s, x, y, z);
      const pentagon = s.colour[2] < 0.4 && s.colour[0] > 0.9;
      if (pentagon) {
        set(s.colour, gold);
        s.metal = 0.55;
        s.mirror = 0.4;
        return;
      }
      const hue = Math.atan2(y, x) + z * 1.2;
      const wave = (shift: number) => (0.5 + 0.5 * Math.cos(hue - shift)) ** 1.6;
      lay(
        s.colour,
        [0.04 + wave(0), 0.02 + 0.8 * wave(TAU / 3), 0.05 + wave((2 * TAU) / 3)],
        0.92 * smooth(0.9, 0.2, -base.height!(x, y, z, true) / GROOVE),
      );
    },
  };
}
