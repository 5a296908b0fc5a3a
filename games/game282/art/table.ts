import type { Canvas } from '../../../art/base/canvas.ts';
import { type Draw, grid, picture, type Recipe } from '../../../art/recipe.ts';
import { drawing, TONES } from '../../../art/ui/index.ts';
import { rollingFrames } from '../../../art/world/balls/from-above.ts';
import { football } from '../../../art/world/index.ts';
import { rod } from '../../../art/world/props/table-football/table.ts';
import { SCORE_CUBE, SCORE_PANEL, SCORE_ROD, scoreCube, scorePanel, scoreRod } from './parts/hud.ts';
import { FINE, FRAME, playerFrames } from './parts/players.ts';
import { ARENA, FIELD, field, table } from './parts/table.ts';

const BALL = 46 * FINE;
const TURN = 7;
const SHADOW = 80;

let rolled: Canvas[] | undefined;
const rolling = Array.from(
  { length: TURN },
  (_, i): Draw =>
    () => {
      rolled ??= rollingFrames(football(), BALL, TURN);
      return rolled[i]!;
    },
);

const score = (name: string, { w, h }: { w: number; h: number }, paint: Parameters<typeof drawing>[2]) =>
  picture(`sprites/${name}.png`, w, h, drawing(w, h, paint));

export default [
  picture('sprites/field.jpg', FIELD.w, FIELD.h, field, { quality: 86 }),
  picture('sprites/arena.webp', ARENA.w, ARENA.h, () => table().frame, { quality: 88 }),
  picture('sprites/stick.png', 42, 1224, () => rod(42, 1224)),
  ...(['blue', 'red'] as const).map((side) =>
    grid({
      file: `sprites/player_${side}.png`,
      w: FRAME.w * FINE,
      h: FRAME.h * FINE,
      columns: 4,
      frames: playerFrames(side),
      colours: 'all',
      tolerance: 5,
    }),
  ),
  grid({ file: 'sprites/ball.png', w: BALL, h: BALL, columns: TURN, frames: rolling }),
  // The game lays its middle a little to the right of the ball and below it.
  picture(
    'sprites/player_shadow.png',
    SHADOW,
    SHADOW,
    drawing(SHADOW, SHADOW, (paper) => {
      const g = paper.at();
      g.filter = `blur(${4 * paper.k}px)`;
      g.fillStyle = '#060e2e';
      g.beginPath();
      g.ellipse(54, 21, 21, 19, 0, 0, 7);
      g.fill();
    }),
    { colours: 'all' },
  ),
  score('score_panel', SCORE_PANEL, (paper) => scorePanel(paper, SCORE_PANEL.w / 2, SCORE_PANEL.h / 2)),
  score('score_rod_blue', SCORE_ROD, (paper) => scoreRod(paper, 0, 0)),
  score('score_rod_red', SCORE_ROD, (paper) => scoreRod(paper, 0, 0)),
  score('score_cube_blue', SCORE_CUBE, (paper) => scoreCube(paper, 0, 0, TONES.blue)),
  score('score_cube_red', SCORE_CUBE, (paper) => scoreCube(paper, 0, 0, TONES.red)),
] satisfies Recipe[];
