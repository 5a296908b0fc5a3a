import { type Canvas, type Context, newCanvas } from '../../../../art/base/canvas.ts';
import { chance } from '../../../../art/base/chance.ts';
import { rgb } from '../../../../art/base/colour.ts';
import { clamp, mix3, smooth, type Vec3 } from '../../../../art/base/maths.ts';
import { layeredNoise, noise } from '../../../../art/base/noise.ts';
import {
  autumnTree,
  broadleaf,
  buildModel,
  bush,
  type Part,
  palm,
  pine,
  placed,
  poplar,
  shadowGround,
  size,
  treeParts,
  view,
} from '../../../../art/world/index.ts';
import { cliff } from '../../../../art/world/props/cliff.ts';
import { cactus } from '../../../../art/world/props/trees/cactus.ts';
import { MAP } from '../../rules/tables.ts';
import { snowy } from './roadside.ts';
import { route } from './route.ts';

// The map of the thirty levels: one long island along the road, with five kinds of land.

interface Land {
  low: Vec3;
  high: Vec3;
  rock: Vec3;
  shore: Vec3;
}
const land = (low: string, high: string, rock: string, shore: string): Land => ({
  low: rgb(low),
  high: rgb(high),
  rock: rgb(rock),
  shore: rgb(shore),
});
const LANDS: readonly Land[] = [
  land('#d9935c', '#eab07a', '#a85c40', '#f6d3a0'),
  land('#7fb94e', '#a6d468', '#8a6a48', '#f3dfa4'),
  land('#4f8a48', '#6ba556', '#6a4c38', '#d8c08a'),
  land('#f2bd74', '#fbd898', '#c07a4c', '#fdeac0'),
  land('#dfeaf8', '#ffffff', '#7f95b8', '#f2f8ff'),
];
const DEEP = rgb('#1b74c8');
const SHALLOW = rgb('#58cfe6');
const FOAM = rgb('#f4fdff');

/** Half the width of the island, and the height of its cliffs above the water. */
const REACH = 104;
const CLIFF = 15;
const PATH = route();

interface Place {
  /** Rough distance from the coast. It is above 0 on land, and below 0 in the water. */
  coast: number;
  road: number;
  land: number;
}

/** Finds the distances to road and coast, and the kind of land, at a point of the map. */
function survey(x: number, y: number): Place {
  let nearest = 1e9;
  let level = 0;
  for (const p of PATH) {
    const d = (p.x - x) ** 2 + (p.y - y) ** 2;
    if (d < nearest) {
      nearest = d;
      level = p.level;
    }
  }
  const road = Math.sqrt(nearest);
  const bays = (layeredNoise(x / 74, y / 74, 3, 4) - 0.5) * 130;
  const border = (layeredNoise(x / 64, y / 64, 8, 3) - 0.5) * 0.9;
  return { road, coast: REACH - road + bays, land: clamp(Math.floor((level + 0.5 + border) / 6), 0, 4) };
}

function paintGround(k: number): { canvas: Canvas; places: Place[]; w: number } {
  const w = Math.round(MAP.width * k);
  const h = Math.round(MAP.height * k);
  const places: Place[] = Array.from({ length: w * h }, (_, i) => survey((i % w) / k, Math.floor(i / w) / k));
  const [canvas, g] = newCanvas(w, h);
  const image = g.createImageData(w, h);
  const rise = Math.round(CLIFF * k);
  const soft = Math.round(7 * k);
  /** Mixes the colours of neighbouring lands near their border. */
  const landsAround = (x: number, y: number): Land => {
    const own = LANDS[places[y * w + x]!.land]!;
    const near = [-1, -0.4, 0.4, 1].flatMap((d) => [
      places[y * w + clamp(x + Math.round(d * soft), 0, w - 1)]!,
      places[clamp(y + Math.round(d * soft), 0, h - 1) * w + x]!,
    ]);
    if (near.every((p) => LANDS[p.land] === own)) return own;
    const mean = (key: 'low' | 'high' | 'rock' | 'shore') =>
      [0, 1, 2].map((i) => near.reduce((sum, p) => sum + LANDS[p.land]![key][i]!, 0) / near.length) as Vec3;
    return { low: mean('low'), high: mean('high'), rock: own.rock, shore: mean('shore') };
  };
  for (let y = 0; y < h; y++)
    for (let x = 0; x < w; x++) {
      const at = places[y * w + x]!;
      const [mx, my] = [x / k, y / k];
      let c: Vec3;
      if (at.coast > 0) {
        const { low, high, shore } = landsAround(x, y);
        const hill = (dx: number, dy: number) => layeredNoise((mx + dx) / 46, (my + dy) / 34, 5, 4);
        const here = hill(0, 0);
        c = mix3(low, high, smooth(0.3, 0.72, here));
        // Hilly ground, lit from the upper left.
        const lit = clamp((here - hill(-5, -5)) * 2.4, -0.22, 0.22);
        c = mix3(c, lit > 0 ? [1, 0.98, 0.9] : [0.1, 0.12, 0.3], Math.abs(lit) * 0.8);
        c = mix3(c, shore, smooth(13, 5, at.coast) * 0.9);
        c = mix3(c, [1, 1, 1], smooth(3, 0.5, at.coast) * 0.35);
      } else {
        let up = 0;
        while (up < rise && y - up > 0 && places[(y - up) * w + x]!.coast <= 0) up++;
        const above = places[Math.max(0, y - up) * w + x]!;
        if (above.coast > 0) {
          const { rock } = LANDS[above.land]!;
          const groove = noise(mx / 5, my / 30, 2);
          c = mix3(rock, [0.08, 0.1, 0.26], 0.1 + 0.4 * (up / rise) + 0.25 * groove);
        } else {
          const out = -at.coast;
          const ripple = noise(mx / 26, my / 8, 4);
          c = mix3(SHALLOW, DEEP, smooth(6, 90, out));
          c = mix3(c, FOAM, 0.12 * smooth(0.62, 0.78, ripple));
          const foot = [2, 4].some((gap) => (places[(y - rise - Math.round(gap * k)) * w + x]?.coast ?? 0) > 0);
          c = mix3(c, FOAM, foot ? 0.75 : 0.5 * smooth(2.5, 0, Math.abs(out - 16 - ripple * 8)));
        }
      }
      const o = (y * w + x) * 4;
      for (let i = 0; i < 3; i++) image.data[o + i] = c[i]! * 255;
      image.data[o + 3] = 255;
    }
  g.putImageData(image, 0, 0);
  return { canvas, places, w };
}

function paintRoad(g: Context): void {
  const line = (width: number, colour: string, dash: number[] = [], dy = 0) => {
    g.beginPath();
    PATH.forEach((p, i) => void (i ? g.lineTo(p.x, p.y + dy) : g.moveTo(p.x, p.y + dy)));
    g.lineWidth = width;
    g.strokeStyle = colour;
    g.setLineDash(dash);
    g.stroke();
  };
  g.lineJoin = g.lineCap = 'round';
  line(34, 'rgba(20,24,66,.22)', [], 5);
  line(32, '#fff3d2');
  line(25, '#3f4560');
  line(22, '#666c86');
  g.lineCap = 'butt';
  line(3, '#ffe27a', [11, 10]);
}

/** Objects wider than this are rocks. */
const ROCK = 80;

interface Thing {
  parts: () => Part[];
  w: number;
  h: number;
}
const snowPeak = () => snowy(placed(cliff(1, ['#8fa3c4', '#6d80a6', '#dfe9f8']), size(0.7, 1.5, 0.8)));
/** Objects that stand on each kind of land. The first ones appear more often. */
const THINGS: readonly (readonly Thing[])[] = [
  [
    { parts: () => cliff(0), w: 150, h: 84 },
    { parts: () => treeParts(bush, 3), w: 34, h: 28 },
    { parts: () => cactus(2), w: 34, h: 54 },
    { parts: () => cliff(1), w: 130, h: 76 },
    { parts: () => treeParts(bush, 4), w: 28, h: 24 },
  ],
  [
    { parts: () => treeParts(broadleaf, 2), w: 52, h: 60 },
    { parts: () => treeParts(bush, 1), w: 32, h: 26 },
    { parts: () => treeParts(broadleaf, 5), w: 46, h: 54 },
    { parts: () => treeParts(poplar, 5), w: 34, h: 62 },
  ],
  [
    { parts: () => treeParts(pine, 1), w: 48, h: 64 },
    { parts: () => treeParts(pine, 2), w: 42, h: 56 },
    { parts: () => treeParts(autumnTree, 2), w: 48, h: 54 },
  ],
  [
    { parts: () => treeParts(palm, 2), w: 58, h: 62 },
    { parts: () => treeParts(palm, 5), w: 52, h: 56 },
    { parts: () => cactus(2), w: 32, h: 52 },
    { parts: () => cliff(0), w: 120, h: 70 },
  ],
  [
    { parts: () => snowy(treeParts(pine, 1)), w: 46, h: 62 },
    { parts: snowPeak, w: 110, h: 84 },
    { parts: () => snowy(treeParts(pine, 3)), w: 40, h: 54 },
  ],
];

function plant(g: Context, k: number, placeAt: (x: number, y: number) => Place): void {
  const r = chance('map');
  const stands: { x: number; y: number; w: number; h: number; picture: Canvas }[] = [];
  const drawn = THINGS.map((things) =>
    things.map(({ parts, w, h }) =>
      view(buildModel([...parts(), shadowGround(1.8, 0.55)]), Math.round(w * k), Math.round(h * k), { above: 0.6 }),
    ),
  );
  // Place the rocks first, because they need the most room.
  for (const [rocks, tries] of [
    [true, 2500],
    [false, 9000],
  ] as const)
    for (let i = 0; i < tries; i++) {
      const [x, y] = [r() * MAP.width, r() * MAP.height];
      const here = placeAt(x, y);
      const kinds = THINGS[here.land]!;
      const which = Math.floor(r() ** 1.5 * kinds.length);
      const { w, h } = kinds[which]!;
      if (w > ROCK !== rocks || here.coast < 10 + w * 0.2 || here.road < 20 + w * 0.36) continue;
      // A tall object just below the road would hide the road.
      if (placeAt(x, y - h * 0.7).road < 20) continue;
      const gap = rocks ? 1.1 : 0.36;
      if (stands.some((s) => Math.hypot(s.x - x, (s.y - y) * 1.5) < (s.w + w) * gap)) continue;
      stands.push({ x, y, w, h, picture: drawn[here.land]![which]! });
    }
  stands.sort((a, b) => a.y - b.y);
  for (const { x, y, w, h, picture } of stands) g.drawImage(picture, x - w * 0.42, y - h * 0.9, w, h);
}

export function mapPicture(k = 1): Canvas {
  const { canvas, places, w } = paintGround(k);
  const g = canvas.getContext('2d');
  g.scale(k, k);
  paintRoad(g);
  const placeAt = (x: number, y: number) =>
    places[Math.round(clamp(y, 0, MAP.height - 2) * k) * w + Math.round(clamp(x, 0, MAP.width - 2) * k)]!;
  plant(g, k, placeAt);
  g.setTransform(1, 0, 0, 1, 0, 0);
  return canvas;
}
