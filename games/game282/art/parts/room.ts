import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { softShadow } from '../../../../art/base/shadow.ts';
import { planks } from '../../../../art/world/materials.ts';
import { plane } from '../../../../art/world/mesh/mesh.ts';
import { around, blendOut, type Frame } from '../../../../art/world/places/around.ts';
import { planView } from '../../../../art/world/renderer/plan.ts';
import { CANVAS, UNIT } from './plan.ts';
import { ARENA, table } from './table.ts';

/** The wooden floor under the table, in a circle of light. */
function floor({ beyondX, beyondY, k }: Frame): Canvas {
  const [w, h] = [(CANVAS.w + 2 * beyondX) * k, (CANVAS.h + 2 * beyondY) * k];
  const boards = planks({ light: '#2a5a68', dark: '#1c4452', width: 0.95, length: 7, gap: 0.45, grain: 0.12 });
  const canvas = planView(
    [
      {
        mesh: plane(40, 30),
        material: {
          colour: [1, 1, 1],
          paint(s) {
            boards(s, s.local[0], s.local[2]);
            s.mirror = 0;
          },
        },
      },
    ],
    w,
    h,
    { unit: UNIT * k, tilt: 0, fine: 2 },
  );
  const g = canvas.getContext('2d');
  const pool = g.createRadialGradient(w / 2, h / 2, 320 * k, w / 2, h / 2, 1100 * k);
  pool.addColorStop(0, 'rgba(120,210,220,.16)');
  pool.addColorStop(1, 'rgba(8,10,50,.6)');
  g.fillStyle = pool;
  g.fillRect(0, 0, w, h);
  return canvas;
}

export const ROOM = { ...CANVAS, beyondX: 700, beyondY: 500, draw: floor };
export const roomAround = (): Canvas => around(ROOM);

/** The part of the floor that the canvas shows, with the shadow of the table. */
export function room(): Canvas {
  const canvas = blendOut(floor({ beyondX: 0, beyondY: 0, k: 1 }), roomAround(), { sides: 50, ends: 50 });
  const [solid, g] = newCanvas(ARENA.w, ARENA.h);
  g.drawImage(table().frame, 0, 0);
  g.fillRect(60, 60, ARENA.w - 120, ARENA.h - 120);
  softShadow(canvas.getContext('2d'), solid, [ARENA.x, ARENA.y, ARENA.w, ARENA.h], {
    blur: 22,
    dx: 14,
    dy: 34,
    strength: 0.8,
  });
  return canvas;
}
