import { newCanvas } from '../../../art/base/canvas.ts';
import { diveHigh, figure, MOODS } from '../../../art/figures/index.ts';
import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import { bulge, circle, drawn, glyphs, INK, letters, type Paper } from '../../../art/ui/index.ts';
import { ball, football } from '../../../art/world/index.ts';
import { menuButtons } from './buttons.ts';
import { KEEPER } from './parts/kits.ts';

/** Pixels per canvas unit: more than one, because upright phones enlarge these pictures. */
const FINE = 1.5;
const TITLE = { w: 800 * FINE, h: 190 * FINE };
const FLIGHT = { w: 630 * FINE, h: 400 * FINE };
/** Height of the standing keeper in pixels. */
const TALL = 390 * FINE;
/** Seconds from the start of the dive until body and arms form one line. */
const MOMENT = 0.56;

/** The title has the pink of the gloves, and a ball instead of its first O. */
function title(paper: Paper): void {
  const foot = 138;
  const line = glyphs('GLOVES ON', { size: 140, track: 3, warp: bulge(0.1) });
  const start = 400 - line.width / 2;
  const round = line.shapes[2]!;
  letters(
    paper,
    line.shapes.filter((shape) => shape !== round),
    start,
    foot,
    {
      keyWidth: 6,
      inkWidth: 6,
      edge: 7,
      depth: [0, 14],
      face: ['#ffc4da', '#ff4f8b', '#d81f66'],
      body: ['#8c1450', '#4a0c34'],
    },
  );
  const [left, top, right, bottom] = round.getBounds();
  const r = Math.max(right - left, bottom - top) / 2 - 3;
  const g = paper.at([start + (left + right) / 2, foot + (top + bottom) / 2 + 2]);
  g.fillStyle = INK;
  g.fill(circle(0, 12, r + 6));
  g.fill(circle(0, 0, r + 6));
  g.drawImage(ball(football(), 400), -r, -r, 2 * r, 2 * r);
}

/** The keeper flies towards the ball and touches it with the fingertips. */
const flight: AtlasFrame = {
  ...FLIGHT,
  draw() {
    const { w, h } = FLIGHT;
    const [canvas, g] = newCanvas(w, h);
    const pose = diveHigh.at(MOMENT);
    const [x, y] = pose.place!;
    const person = figure({
      pose,
      who: KEEPER,
      mood: MOODS.happy,
      px: 150,
      density: TALL / 150,
      w: w / TALL,
      h: h / TALL,
      middle: [x + 34, y + 14],
    });
    const unit = TALL / 178;
    const [left, right] = [person.joints.L.wrist.o, person.joints.R.wrist.o];
    const r = 19 * unit;
    const at = [
      person.foot[0] + ((left[0] + right[0]) / 2 + 37) * unit,
      person.foot[1] - ((left[1] + right[1]) / 2 + 13) * unit,
    ] as const;
    g.drawImage(ball(football(), Math.round(2 * r)), at[0] - r, at[1] - r);
    g.drawImage(person, 0, 0);
    return canvas;
  },
};

export default [
  atlas({
    file: 'sprites/menu.webp',
    quality: 86,
    frames: { title: drawn(TITLE.w, TITLE.h, title, FINE), flight, ...menuButtons },
  }),
] satisfies Recipe[];
