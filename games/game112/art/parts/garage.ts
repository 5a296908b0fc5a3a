import type { Canvas } from '../../../../art/base/canvas.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { hollow } from '../../../../art/ui/hollow.ts';
import { drawing, type Paper, shaded } from '../../../../art/ui/paper.ts';
import { ellipse, polygon, roundRect } from '../../../../art/ui/path.ts';
import { barFill, barSlot, panel } from '../../../../art/ui/window.ts';
import { label } from '../../../../art/ui/words.ts';
import { COAT } from '../../../../art/world/light.ts';
import { buildModel } from '../../../../art/world/renderer/model.ts';
import { shadowGround, view } from '../../../../art/world/renderer/view.ts';
import { type Racer, racerParts } from '../../../../art/world/vehicles/racers/racer.ts';

export const GARAGE = { w: 372, h: 424 };
/** Start of the first bar, measured from the middle of the panel; distance between rows; size of a bar. */
const BARS = { x: -78, y: -6, row: 37.8, w: 222, h: 25 };
/** Names of the upgrades, as the player reads them. */
export const VALUES = ['SPEED', 'GRIP', 'POWER', 'SLIDE'];

/** Bright background for the car: the corner of a workshop. */
function stage(paper: Paper, x: number, y: number, w: number, h: number): void {
  const shape = roundRect(x, y, w, h, 16);
  hollow(paper, shape, { fill: ['#8fd0fa', '#e4f6ff'], shade: '#1a57ae', strength: 0.5, deep: 4 });
  const context = paper.at();
  context.save();
  context.clip(shape);
  const middle = x + w / 2;
  const floor = y + h * 0.6;
  context.fillStyle = 'rgba(255,255,255,.34)';
  for (let i = -5; i <= 5; i += 2)
    context.fill(
      polygon([
        [middle, floor],
        [middle + i * 46 - 20, y - 40],
        [middle + i * 46 + 20, y - 40],
      ]),
    );
  context.fillStyle = shaded(context, floor, y + h, ['#8d98b2', '#aab4c8']);
  context.fillRect(x, floor, w, h);
  context.fillStyle = 'rgba(255,255,255,.5)';
  context.fillRect(x, floor, w, 3);
  context.fillStyle = 'rgba(255,255,255,.14)';
  context.fill(ellipse(middle, floor + h * 0.19, w * 0.42, h * 0.15));
  context.restore();
}

/** The panel of the car selection, with slots for four bars. */
export const garagePanel: Draw = drawing(GARAGE.w, GARAGE.h, (paper) => {
  const middle = GARAGE.w / 2;
  const centre = GARAGE.h / 2;
  panel(paper, [16, 12, GARAGE.w - 32, GARAGE.h - 42]);
  stage(paper, 34, 30, GARAGE.w - 68, 156);
  VALUES.forEach((text, i) => {
    const y = centre + BARS.y + i * BARS.row;
    barSlot(paper, [middle + BARS.x, y, BARS.w, BARS.h]);
    label(paper, text, middle + BARS.x - 7, y + BARS.h / 2, {
      size: 20,
      align: 'right',
      face: ['#4a4fb8', '#35389a'],
      body: ['#fbe8c4', '#fbe8c4'],
      ink: '#fff8e6',
      inkWidth: 1.2,
      depth: [0, 0],
    });
  });
});

/** A bar for the car's own value, or for the part that upgrades have `added`. The game stretches both. */
export const valueBar = (added: boolean): Draw =>
  drawing(BARS.w, BARS.h, (paper) =>
    barFill(paper, [0, 0, BARS.w, BARS.h], 1, added ? ['#b6f58a', '#5fcf44', '#2f9f3a'] : undefined),
  );

export const HERO = { w: 300, h: 172 };
export const heroCar = (racer: Racer, density = 1): Canvas =>
  view(
    buildModel([...racerParts(racer, racer.paints[0], 0.022), shadowGround(3.6)]),
    Math.round(HERO.w * density),
    Math.round(HERO.h * density),
    { turn: 0.62, above: 0.3, light: COAT, border: [0.02, 0.03, 0.08, 0.05] },
  );
