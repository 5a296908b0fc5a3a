import { type Canvas, drawFine, newCanvas } from '../../../base/canvas.ts';
import { chance } from '../../../base/chance.ts';
import { linear, mix } from '../../../base/colour.ts';
import { clamp, smooth, TAU, type Vec3 } from '../../../base/maths.ts';
import { lathe } from '../../mesh/solids.ts';
import { dim, glow, lay, set } from '../../paint.ts';
import { chain, turnX, turnZ } from '../../renderer/matrix.ts';
import { buildModel, type Part } from '../../renderer/model.ts';
import { view } from '../../renderer/view.ts';

const ORANGE = '#ff6a14';
/** Colour of the clay. It is darker than `ORANGE`, because the light would make a paler orange look pink. */
const DEEP_ORANGE = '#e8620e';
const DARK = '#232246';
const CLAY = linear(DEEP_ORANGE);
const EMBER: Vec3 = [0.02, 0.012, 0];
const RIM = linear(DARK);
const CRACK = linear('#7a2408');
const WHITE = linear('#fff3dc');

/** Distance from a point of the disc to the nearest crack. The cracks are crooked. */
function fromCrack(x: number, z: number): number {
  const turn = Math.atan2(z, x) + 0.16 * Math.sin(Math.hypot(x, z) * 14);
  const step = TAU / 7;
  return Math.abs(turn / step - Math.round(turn / step)) * step * Math.hypot(x, z);
}

function clay(cracked: boolean): Part {
  const profile = [
    [0.72, 0.02],
    [1, 0, 0.04],
    [1, 0.13, 0.06],
    [0.84, 0.17, 0.03],
    [0.8, 0.33, 0.05],
    [0.62, 0.35, 0.04],
    [0.58, 0.42, 0.05],
    [0, 0.44],
  ] as const;
  return {
    mesh: lathe(profile, 64, 5),
    at: chain(turnX(0.5), turnZ(-0.1)),
    material: {
      colour: CLAY,
      rough: 0.6,
      mirror: 0.002,
      selfLight: 0,
      twoSided: true,
      hole: cracked ? (x, _y, z) => Math.hypot(x - 0.86, z - 0.42) < 0.3 : undefined,
      paint(s) {
        const [x, y, z] = s.local;
        const r = Math.hypot(x, z);
        set(s.colour, CLAY);
        glow(s, EMBER, 1);
        if (r > 0.86) {
          set(s.colour, RIM);
          set(s.glow, [0, 0, 0]);
        }
        lay(s.colour, WHITE, smooth(0.025, 0.01, Math.abs(r - 0.42)) * (y > 0.4 ? 1 : 0));
        if (cracked && y > 0.02) {
          lay(s.colour, CRACK, smooth(0.05, 0.02, fromCrack(x, z)));
          dim(s.colour, 0.96);
        }
      },
    },
  };
}

/** A flying clay target, whole or cracked. */
export const clayTarget = (w: number, h: number, { cracked = false, fine = 4 } = {}): Canvas =>
  view(buildModel([clay(cracked)]), w, h, { above: 0.16, noShadow: true, fine, border: [0.02, 0.02, 0.02, 0.02] });

interface Shard {
  x: number;
  y: number;
  vx: number;
  vy: number;
  size: number;
  turn: number;
  spin: number;
  colour: string;
  corners: number[];
}

const shards = (): Shard[] => {
  const r = chance('clay shards');
  return Array.from({ length: 26 }, (_, i) => {
    const a = (i / 26) * TAU + r.sign() * 0.2;
    const speed = r.range(0.35, 1.25);
    return {
      x: Math.cos(a) * 0.1 * r(),
      y: Math.sin(a) * 0.09 * r(),
      vx: Math.cos(a) * speed,
      vy: Math.sin(a) * speed * 0.85 - 0.35,
      size: r.range(0.025, 0.075) * (i % 4 ? 0.8 : 1.35),
      turn: r() * TAU,
      spin: r.sign() * 9,
      colour: i % 5 === 0 ? DARK : i % 7 === 0 ? '#ffd9a8' : ORANGE,
      corners: Array.from({ length: 5 }, () => r.range(0.65, 1.1)),
    };
  });
};

/** A target that bursts into shards and dust. `t` goes from 0 (the hit) to 1 (everything has vanished). */
export const clayBurst = (size: number, t: number): Canvas => {
  if (t >= 1) return newCanvas(size, size)[0];
  return drawFine(size, size, (c) => {
    c.scale(size, size);
    c.translate(0.5, 0.5);
    const out = 1 - (1 - t) ** 2.6;
    const r = chance('clay dust');
    for (let i = 0; i < 17; i++) {
      const a = r() * TAU;
      const away = r() * 0.27 * out + 0.02;
      const radius = (0.07 + 0.12 * r()) * (0.45 + out);
      const alpha = clamp(1.15 - t * 1.7) * 0.62;
      const [x, y] = [Math.cos(a) * away * 1.25, Math.sin(a) * away * 0.85 + 0.05 * t];
      const puff = c.createRadialGradient(x - radius * 0.2, y - radius * 0.25, 0, x, y, radius);
      const light = i % 3 ? '255,190,120' : '255,240,214';
      puff.addColorStop(0, `rgba(${light},${alpha})`);
      puff.addColorStop(0.6, `rgba(${light},${alpha * 0.5})`);
      puff.addColorStop(1, `rgba(${light},0)`);
      c.fillStyle = puff;
      c.fillRect(x - radius, y - radius, radius * 2, radius * 2);
    }
    if (t < 0.16) {
      const flash = c.createRadialGradient(0, 0, 0, 0, 0, 0.3);
      flash.addColorStop(0, `rgba(255,255,235,${1 - t / 0.16})`);
      flash.addColorStop(1, 'rgba(255,230,140,0)');
      c.fillStyle = flash;
      c.fillRect(-0.5, -0.5, 1, 1);
    }
    c.globalAlpha = clamp((1 - t) * 3);
    for (const s of shards()) {
      const x = s.x + s.vx * out * 0.24;
      const y = s.y + s.vy * out * 0.25 + 0.24 * t * t;
      c.save();
      c.translate(x, y);
      c.rotate(s.turn + s.spin * t);
      const piece = (dy: number, colour: string) => {
        c.fillStyle = colour;
        c.beginPath();
        s.corners.forEach((k, i) => {
          const a = (i / 5) * TAU;
          c.lineTo(Math.cos(a) * s.size * k, Math.sin(a) * s.size * k * 0.62 + dy);
        });
        c.fill();
      };
      piece(s.size * 0.26, mix(s.colour, '#3a1030', 0.55));
      piece(0, s.colour);
      c.restore();
    }
  });
};
