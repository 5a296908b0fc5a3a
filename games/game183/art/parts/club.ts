import { type Canvas, type Context, newCanvas } from '../../../../art/base/canvas.ts';
import { chance } from '../../../../art/base/chance.ts';
import { linear } from '../../../../art/base/colour.ts';
import { TAU } from '../../../../art/base/maths.ts';
import { billiard } from '../../../../art/world/balls/heavy.ts';
import { ballPart } from '../../../../art/world/balls/material.ts';
import { HALL } from '../../../../art/world/light.ts';
import { box } from '../../../../art/world/mesh/solids.ts';
import { bloom, vignette } from '../../../../art/world/places/pieces/lens.ts';
import { wash } from '../../../../art/world/places/pieces/sky.ts';
import { tableParts } from '../../../../art/world/props/billiards/table.ts';
import { buildCamera } from '../../../../art/world/renderer/camera.ts';
import { move } from '../../../../art/world/renderer/matrix.ts';
import { buildModel, type Part } from '../../../../art/world/renderer/model.ts';
import { render } from '../../../../art/world/renderer/render.ts';
import { BALL, PLAN, RIM, UNIT } from './plan.ts';
import { CLOTH } from './table.ts';

/** Place of the white ball, where no button covers it. */
const WHITE = { x: -4.7, z: 1.9 };

const dark = (): Part[] => [
  {
    // A dark box: the deep pockets, and the body of the table below its rails.
    mesh: box(14.4, 1.5, 8.2, 0.3, 3),
    at: move(0, -0.95, 0),
    material: { colour: linear('#1c0b0a'), rough: 0.5 },
  },
];

/** The wall of the club: panels, bottles and small lamps that are too far away to be sharp. */
function drawWall(g: Context, w: number, h: number): void {
  wash(g, w, h, ['#0d1a3a', '#173a5e', '#0a1838'], [0, 0.32, 0.62]);
  const r = chance('club wall');
  g.save();
  g.filter = `blur(${w * 0.006}px)`;
  const panel = w / 9;
  for (let i = 0; i < 9; i++) {
    g.fillStyle = 'rgba(6,14,38,.5)';
    g.fillRect((i + 0.08) * panel, h * 0.05, panel * 0.84, h * 0.36);
  }
  g.globalCompositeOperation = 'lighter';
  for (let i = 0; i < 70; i++) {
    const colour = r.pick(['255,186,92', '255,140,70', '90,190,255', '70,230,190']);
    g.fillStyle = `rgba(${colour},${r.range(0.1, 0.34)})`;
    g.beginPath();
    g.arc(r() * w, h * r.range(0.1, 0.42), w * r.range(0.004, 0.014), 0, TAU);
    g.fill();
  }
  g.restore();
}

/** The light of a lamp above the picture. It falls on the middle of the cloth, and the room around it stays dark. */
function drawLamp(g: Context, w: number, h: number): void {
  g.save();
  g.fillStyle = 'rgba(8,18,52,.24)';
  g.fillRect(0, 0, w, h);
  g.globalCompositeOperation = 'soft-light';
  g.translate(w / 2, h * 0.62);
  g.scale(w / h, 0.62);
  const light = g.createRadialGradient(0, 0, 0, 0, 0, h * 0.52);
  light.addColorStop(0, 'rgba(255,244,200,.85)');
  light.addColorStop(0.5, 'rgba(255,226,160,.35)');
  light.addColorStop(1, 'rgba(255,210,140,0)');
  g.fillStyle = light;
  g.fillRect(-w, -h, 2 * w, 2 * h);
  g.restore();
}

/** A table in the club. It is out of focus, so that the text in front of it is easy to read. */
export function club(w: number, h: number): Canvas {
  const r = BALL / 2 / UNIT;
  const look = { cloth: CLOTH, wood: ['#843f1c', '#35130b'], metal: '#76839f', ...RIM } as const;
  const parts = [...tableParts(PLAN, look), ...dark(), ballPart(billiard(0), r, [WHITE.x, r, WHITE.z])];
  const camera = buildCamera({ eye: [0, 6.4, 11.5], at: [0, 0, 0.6], fov: 40, middle: [0.5, 0.66], w, h });
  const scene = render(buildModel(parts), camera, HALL, {
    fine: 2,
    skyMaps: 48,
    skySize: 384,
    sunSize: 1024,
    sunMaps: 12,
  });
  const [canvas, g] = newCanvas(w, h);
  drawWall(g, w, h);
  g.filter = `blur(${w * 0.0016}px)`;
  g.drawImage(scene.canvas, 0, 0);
  g.filter = 'none';
  bloom(g, canvas, { from: 200, radius: w * 0.006, strength: 0.35 });
  drawLamp(g, w, h);
  vignette(g, w, h, 0.7, '6,10,36');
  return canvas;
}
