import { type Canvas, drawFine, newCanvas } from '../../../../art/base/canvas.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { cuePicture } from '../../../../art/world/props/billiards/cue.ts';
import { billiardTable, type TableLayers } from '../../../../art/world/props/billiards/table.ts';
import { CLOTH } from '../parts/balls.ts';
import { type Drawn, file } from '../parts/files.ts';
import { PLAN, TABLE, UNIT } from '../parts/plan.ts';

let made: TableLayers | undefined;
const layer =
  (name: keyof TableLayers): Draw =>
  (): Canvas => {
    made ??= billiardTable(PLAN, { ...TABLE, unit: UNIT }, { cloth: CLOTH });
    return made[name];
  };

/** A ball's shadow on the cloth, twice as wide as the ball. */
function ballShadow(size: number): Canvas {
  const [canvas, g] = newCanvas(size, size);
  const soft = g.createRadialGradient(size / 2, size / 2, size * 0.14, size / 2, size / 2, size * 0.38);
  soft.addColorStop(0, 'rgba(4,14,34,.95)');
  soft.addColorStop(0.45, 'rgba(4,14,34,.62)');
  soft.addColorStop(1, 'rgba(4,14,34,0)');
  g.fillStyle = soft;
  g.fillRect(0, 0, size, size);
  return canvas;
}

/** The cue's shadow. It is farther from the cue at the butt, because the butt is held higher than the tip. */
const cueShadow: Draw = () =>
  drawFine(760, 53, (g) => {
    const [tip, butt] = [11, 43];
    for (let i = 0; i < 38; i++) {
      const [from, to] = [i / 38, (i + 1) / 38];
      const at = (part: number) => [756 - 752 * part, tip + (butt - tip) * part] as const;
      const blur = 1.2 + 5 * from;
      g.strokeStyle = `rgba(4,12,36,${0.5 - 0.2 * from})`;
      g.lineWidth = 7 + 7 * from;
      g.filter = `blur(${blur * 3}px)`;
      g.beginPath();
      g.moveTo(...at(from));
      g.lineTo(...at(to));
      g.stroke();
    }
  });

export default [
  file('pockets', layer('pockets')),
  file('cloth', layer('cloth')),
  file('tableTop', layer('top')),
  file('shadow', () => ballShadow(92)),
  file('cue', () => cuePicture(760, 20)),
  file('cueShadow', cueShadow),
] satisfies Drawn[];
