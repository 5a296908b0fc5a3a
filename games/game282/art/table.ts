import type { Canvas } from '../../../art/base/canvas.ts';
import { atlas, type Draw, picture, type Recipe } from '../../../art/recipe.ts';
import { strip } from '../../../art/strip.ts';
import { drawn, moulded } from '../../../art/ui/atlas-frames.ts';
import {
  buttonPicture,
  ICONS,
  label,
  moved,
  numberSlot,
  onButton,
  type Paper,
  pausedPlate,
  TONES,
} from '../../../art/ui/index.ts';
import { key } from '../../../art/ui/keyboard-key.ts';
import { rollingFrames } from '../../../art/world/balls/from-above.ts';
import { ball, football } from '../../../art/world/index.ts';
import { rod } from '../../../art/world/props/table-football/table.ts';
import { BOX, box } from './parts/box.ts';
import { LARGE, SMALL } from './parts/buttons.ts';
import { SCORE_CUBE, SCORE_PANEL, SCORE_ROD, scoreCube, scorePanel, scoreRod } from './parts/hud.ts';
import { FINE, FRAME, facing, hanging, playerFrames, type Side } from './parts/players.ts';
import { ARENA, FIELD, field, table } from './parts/table.ts';

const BALL = 46 * FINE;
const TURN = 7;
const SHADOW = 80;
const KEY = { w: 96, h: 106 };
const KICK_OFF = { w: 200, h: 214 };
const MAN = 460;

const players = (side: Side) => strip({ w: FRAME.w * FINE, h: FRAME.h * FINE, frames: playerFrames(side) });

let rolled: Canvas[] | undefined;
const rolling = Array.from(
  { length: TURN },
  (_, i): Draw =>
    () => {
      rolled ??= rollingFrames(football(), BALL, TURN);
      return rolled[i]!;
    },
);

const drawnAs = (size: { w: number; h: number }, paint: (paper: Paper) => void) => drawn(size.w, size.h, paint);

/** A button that steers the rods up or down while a thumb holds it. */
const steering = (turn: number) =>
  moulded({ w: 150, h: 179 }, { tone: TONES.blue, corner: 0.3, icon: moved(ICONS.play(), 0, 0, 1, turn) });

const kickOff = onButton(KICK_OFF.w, KICK_OFF.h, buttonPicture(KICK_OFF.w, KICK_OFF.h, {}), (paper) => {
  const middle = KICK_OFF.w / 2;
  paper.at([middle, 70]).drawImage(ball(football(), 260, { pitch: 20 }), -44, -44, 88, 88);
  label(paper, 'KICK', middle, 130, { size: 38 });
  label(paper, 'OFF', middle, 160, { size: 32 });
});

export default [
  picture('sprites/field.webp', FIELD.w, FIELD.h, field, { quality: 84 }),
  picture('sprites/arena.webp', ARENA.w, ARENA.h, () => table().frame, { quality: 88 }),
  atlas({
    file: 'sprites/play.webp',
    trim: false,
    quality: 88,
    frames: {
      stick: { w: 42, h: 1224, draw: () => rod(42, 1224) },
      player_blue: players('blue'),
      player_red: players('red'),
      ball: strip({ w: BALL, h: BALL, frames: rolling }),
      // The game draws this shadow a little to the right of the ball and below it.
      player_shadow: drawn(SHADOW, SHADOW, (paper) => {
        const g = paper.at();
        g.filter = `blur(${4 * paper.k}px)`;
        g.fillStyle = '#060e2e';
        g.beginPath();
        g.ellipse(54, 21, 21, 19, 0, 0, 7);
        g.fill();
      }),
      score_panel: drawnAs(SCORE_PANEL, (paper) => scorePanel(paper, SCORE_PANEL.w / 2, SCORE_PANEL.h / 2)),
      score_rod_blue: drawnAs(SCORE_ROD, (paper) => scoreRod(paper, 0, 0)),
      score_rod_red: drawnAs(SCORE_ROD, (paper) => scoreRod(paper, 0, 0)),
      score_cube_blue: drawnAs(SCORE_CUBE, (paper) => scoreCube(paper, 0, 0, TONES.blue)),
      score_cube_red: drawnAs(SCORE_CUBE, (paper) => scoreCube(paper, 0, 0, TONES.red)),
      but_help: moulded(SMALL, { tone: TONES.blue, label: '?', labelSize: 0.7 }),
      but_pause: moulded(SMALL, { tone: TONES.amber, icon: ICONS.pause }),
      but_home: moulded(LARGE, { tone: TONES.blue, icon: ICONS.home }),
      but_restart: moulded(LARGE, { tone: TONES.amber, icon: ICONS.restart }),
      // The restart button for results that don't offer the next level.
      but_again: moulded(LARGE, { icon: ICONS.restart }),
      but_next: moulded(LARGE, { icon: ICONS.play }),
      but_kickoff: { ...KICK_OFF, draw: kickOff },
      arrow: steering(-Math.PI / 2),
      arrow_down: steering(Math.PI / 2),
      key_w: drawn(KEY.w, KEY.h, (paper) => key(paper, KEY.w, KEY.h, 'W')),
      key_s: drawn(KEY.w, KEY.h, (paper) => key(paper, KEY.w, KEY.h, 'S')),
      key_up: drawn(KEY.w, KEY.h, (paper) => key(paper, KEY.w, KEY.h, ICONS.up)),
      key_down: drawn(KEY.w, KEY.h, (paper) => key(paper, KEY.w, KEY.h, () => moved(ICONS.up(), 0, 0, 1, Math.PI))),
      // The game writes the goals into the slot.
      result_box: drawn(BOX.w, BOX.h, (paper) => {
        box(paper);
        numberSlot(paper, [230, 154, 440, 168]);
      }),
      paused: drawn(560, 170, (paper) => pausedPlate(paper, 280, 78, 520, 132)),
    },
  }),
  // The figure beside the result: a winner, or a loser who hangs from the rod.
  atlas({
    file: 'sprites/result.webp',
    quality: 88,
    frames: {
      winner_blue: { w: MAN, h: MAN, draw: () => facing('blue', MAN) },
      winner_red: { w: MAN, h: MAN, draw: () => facing('red', MAN) },
      loser_blue: { w: MAN, h: MAN, draw: () => hanging('blue', MAN) },
    },
  }),
] satisfies Recipe[];
