import { type Canvas, type Context, newCanvas } from '../../../base/canvas.ts';
import { chance } from '../../../base/chance.ts';
import { TAU } from '../../../base/maths.ts';
import { emptyMesh } from '../../mesh/mesh.ts';
import type { Part } from '../../renderer/model.ts';
import { outline, texture } from '../../texture.ts';
import type { Edge, Row } from './stands.ts';

// Spectators are 32 small figures. They are drawn once and placed on the seats as flat cut-out cards. They wear mostly
// cool colours, so that players and balls in warm colours stand out.
const SHIRTS = [
  '#f4f5f8',
  '#e3ebfb',
  '#a9c3f2',
  '#6d97e6',
  '#3f74e0',
  '#2a5ccc',
  '#c9d8f5',
  '#8fb0ee',
  '#f4f5f8',
  '#ff8a5a',
];
const SKIN = ['#f7cfa6', '#e8ab7a', '#b9774a', '#7d4a2c', '#f3bf95'];
const HAIR = ['#2c1d1a', '#5b3620', '#a86b2e', '#e2b04f', '#1b1b24'];
const ACROSS = 16;
const ROWS = 2;
const CARD_W = 72;
const CARD_H = 96;

const disc = (g: Context, colour: string, x: number, y: number, r: number, from = 0, to = TAU) => {
  g.fillStyle = colour;
  g.beginPath();
  g.arc(x, y, r, from, to);
  g.fill();
};
const bar = (g: Context, colour: string, x: number, y: number, w: number, h: number, r: number) => {
  g.fillStyle = colour;
  g.beginPath();
  g.roundRect(x, y, w, h, r);
  g.fill();
};

interface Spectator {
  shirt: string;
  skin: string;
  hair: string;
  cheering: boolean;
  /** Seen from the back. */
  behind?: boolean;
  cap?: string;
  scarf?: string;
}

function drawSpectator(g: Context, who: Spectator): void {
  const x = 24;
  g.lineCap = 'round';
  g.strokeStyle = who.skin;
  g.lineWidth = 7;
  if (who.cheering) {
    g.beginPath();
    g.moveTo(x - 13, 42);
    g.lineTo(x - 18, 14);
    g.moveTo(x + 13, 42);
    g.lineTo(x + 18, 12);
    g.stroke();
  }
  bar(g, who.shirt, x - 16, 34, 32, 40, 11);
  bar(g, 'rgba(10,10,50,.22)', x + 4, 34, 12, 40, 11);
  if (who.scarf) bar(g, who.scarf, x - 11, 33, 22, 7, 3);
  disc(g, who.hair, x, 20, 13);
  disc(g, who.skin, x, 23.5, 10.5);
  disc(g, 'rgba(90,10,40,.16)', x + 4.5, 25, 8);
  if (who.cap) {
    disc(g, who.cap, x, 19, 13, Math.PI, 0);
    bar(g, who.cap, x - 14, 17, 28, 4, 2);
  }
  if (who.behind) {
    disc(g, who.cap ?? who.hair, x, 21, 12.5);
    return;
  }
  for (const side of [-4, 4]) {
    g.fillStyle = '#2a1a22';
    g.beginPath();
    g.ellipse(x + side, 24, 1.5, 2, 0, 0, TAU);
    g.fill();
  }
  if (who.cheering) disc(g, '#7a1f2a', x, 28, 3.4, 0, Math.PI);
  else {
    g.strokeStyle = '#7a1f2a';
    g.lineWidth = 1.4;
    g.beginPath();
    g.arc(x, 26.5, 4, 0.5, Math.PI - 0.5);
    g.stroke();
  }
}

function drawCards(shirts: readonly string[], behind: boolean): Canvas {
  const [canvas, g] = newCanvas(ACROSS * CARD_W, ROWS * CARD_H);
  const r = chance('spectators');
  for (let i = 0; i < ACROSS * ROWS; i++) {
    const left = (i % ACROSS) * CARD_W;
    const top = Math.floor(i / ACROSS) * CARD_H;
    g.save();
    g.beginPath();
    g.rect(left, top, CARD_W, CARD_H);
    g.clip();
    g.translate(left, top);
    g.scale(1.5, 1.5);
    drawSpectator(g, {
      shirt: r.pick(shirts),
      skin: r.pick(SKIN),
      hair: r.pick(HAIR),
      cheering: r() < 0.35,
      behind,
      cap: r() < 0.22 ? r.pick(shirts) : undefined,
      scarf: r() < 0.3 ? r.pick(shirts) : undefined,
    });
    g.restore();
  }
  return canvas;
}

/** Width of a spectator's head for seats of a given width, in metres. */
export const headWidth = (seat: number) => seat * 0.6;

interface CrowdOptions {
  seed?: string;
  /** Share of taken seats. */
  full?: number;
  shirts?: readonly string[];
  /** Width of a seat. */
  seat?: number;
  /** The spectators are seen from the back. */
  behind?: boolean;
}

/** People on rows of seats, with a free aisle every 12.5 m. */
export function crowd(
  edge: Edge,
  rows: readonly Row[],
  reach: number,
  { seed = 'crowd', full = 0.96, shirts = SHIRTS, seat = 0.86, behind = false }: CrowdOptions = {},
): Part {
  const r = chance(seed);
  const mesh = emptyMesh();
  for (const [out, y] of rows)
    for (let along = -reach + r() * 0.4; along < reach; along += seat * r.range(0.78, 0.9)) {
      if (r() > full || Math.abs(along % 12.5) < 0.8) continue;
      const [x, z, ox, oz] = edge(along, out);
      const h = seat * 1.55 * r.range(0.94, 1.08);
      const low = y + r.sign() * 0.04;
      // Half the card's width along the row.
      const dx = -oz * seat * 0.56;
      const dz = ox * seat * 0.56;
      const card = Math.floor(r() * ACROSS * ROWS);
      const u = (card % ACROSS) / ACROSS;
      const v = Math.floor(card / ACROSS) / ROWS;
      const o = mesh.points.length / 3;
      mesh.points.push(x - dx, low, z - dz, x + dx, low, z + dz, x + dx, low + h, z + dz, x - dx, low + h, z - dz);
      for (let q = 0; q < 4; q++) mesh.normals.push(-ox * 0.55, 0.75, -oz * 0.55);
      mesh.uv.push(u, v + 1 / ROWS, u + 1 / ACROSS, v + 1 / ROWS, u + 1 / ACROSS, v, u, v);
      mesh.corners.push(o, o + 1, o + 2, o, o + 2, o + 3);
    }
  const drawn = drawCards(shirts, behind);
  const cards = texture(drawn);
  const covered = outline(drawn);
  return {
    mesh,
    material: {
      colour: [1, 1, 1],
      far: true,
      noShadow: true,
      twoSided: true,
      mirror: 0,
      rough: 1,
      hole: (_x, _y, _z, u, v) => !covered(u, v),
      paint(s) {
        const c = cards(s.u, s.v, s.pixel > 0.014 ? 1 : 0);
        const grey = (0.3 * c[0]! + 0.6 * c[1]! + 0.1 * c[2]!) * 0.3;
        const k = 0.74 / Math.max(0.2, c[3]!);
        for (let j = 0; j < 3; j++) s.colour[j] = (c[j]! * 0.7 + grey) * k;
      },
    },
  };
}
