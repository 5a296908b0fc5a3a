import type { Canvas } from '../../../base/canvas.ts';
import { chance } from '../../../base/chance.ts';
import { mix } from '../../../base/colour.ts';
import { type TreeKind, treeParts } from '../../props/trees/tree.ts';
import { buildModel } from '../../renderer/model.ts';
import { shadowGround, view } from '../../renderer/view.ts';
import type { Land } from './land.ts';

/** Where the trunk meets the ground: the lowest solid row of pixels, and its left and right end. */
function footOf(canvas: Canvas): { left: number; right: number; y: number } {
  const { width: w, height: h } = canvas;
  const { data } = canvas.getContext('2d').getImageData(0, 0, w, h);
  for (let y = h - 1; y > 0; y--) {
    const solid = Array.from({ length: w }, (_, x) => x).filter((x) => data[(y * w + x) * 4 + 3]! > 235);
    if (solid.length > w * 0.04) return { left: solid[0]!, right: solid.at(-1)!, y };
  }
  return { left: w / 2, right: w / 2, y: h };
}

/** Tall grass around the trunk, so that the tree seems to grow out of the lawn. */
function tufts(canvas: Canvas, { lawn, woods }: Land): void {
  const light = mix(lawn[0], woods, 0.35);
  const dark = mix(lawn[1], woods, 0.8);
  const g = canvas.getContext('2d');
  const { left, right, y } = footOf(canvas);
  const r = chance('tufts');
  const middle = (left + right) / 2;
  const half = (right - left) / 2 + 16;
  g.save();
  g.globalCompositeOperation = 'destination-over';
  g.translate(middle + 8, y - 2);
  g.scale(1, 0.2);
  const shade = g.createRadialGradient(0, 0, half * 0.5, 0, 0, half * 1.9);
  shade.addColorStop(0, 'rgba(8,30,50,.6)');
  shade.addColorStop(1, 'rgba(8,30,50,0)');
  g.fillStyle = shade;
  g.fillRect(-half * 2, -half * 2, half * 4, half * 4);
  g.restore();
  for (let i = 0; i < 70; i++) {
    const along = r.sign();
    const x = middle + along * half;
    const foot = y + 2 - Math.abs(along) * 5 + r() * 2;
    const high = r.range(7, 17) * (1.1 - Math.abs(along) * 0.5);
    const lean = r.sign() * 5;
    g.fillStyle = mix(dark, light, r());
    g.beginPath();
    g.moveTo(x - 1.8, foot);
    g.quadraticCurveTo(x - 0.6 + lean * 0.3, foot - high * 0.6, x + lean, foot - high);
    g.quadraticCurveTo(x + 1.4 + lean * 0.3, foot - high * 0.5, x + 1.8, foot);
    g.fill();
  }
}

/** A tree that fills the height of its picture. Its shadow is close to the trunk, because the next tree is near. */
export function laneTree(w: number, h: number, kind: TreeKind, seed: number, land: Land): Canvas {
  const canvas = view(buildModel([...treeParts(kind, seed), shadowGround(0.95, 0.6)]), w, h, {
    above: 0.15,
    border: [0, 0.01, 0.04, 0.03],
    fine: 3,
  });
  tufts(canvas, land);
  return canvas;
}
