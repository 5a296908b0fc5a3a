import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import { strip } from '../../../art/strip.ts';
import { drawn, moulded } from '../../../art/ui/atlas-frames.ts';
import {
  buttonPicture,
  circle,
  drawing,
  ICONS,
  label,
  moved,
  numberSlot,
  onButton,
  pausedPlate,
  solid,
  TONES,
  type Tone,
} from '../../../art/ui/index.ts';
import { key } from '../../../art/ui/keyboard-key.ts';
import { ball, football } from '../../../art/world/index.ts';
import { bumperPicture } from '../../../art/world/props/bumper.ts';
import { box } from './parts/box.ts';
import { LARGE, SMALL } from './parts/buttons.ts';
import { KEEPER_FRAME, KEEPERS } from './parts/keepers.ts';
import { TOKEN_HEIGHT, TOKENS, token } from './parts/tokens.ts';

const POINT = 40;
const KEY = { w: 80, h: 88 };
const KICK_OFF = { w: 190, h: 204 };

const kickOff = onButton(KICK_OFF.w, KICK_OFF.h, buttonPicture(KICK_OFF.w, KICK_OFF.h, {}), (paper) => {
  const middle = KICK_OFF.w / 2;
  paper.at([middle, 66]).drawImage(ball(football(), 260, { pitch: 20 }), -42, -42, 84, 84);
  label(paper, 'KICK', middle, 124, { size: 36 });
  label(paper, 'OFF', middle, 152, { size: 30 });
});

/** The marker of a scored goal, in the colour of its side. */
const goal = ({ light, face, low, wall }: Tone) =>
  drawn(POINT, POINT, (paper) =>
    solid(paper, circle(0, 0, 15), {
      at: [POINT / 2, POINT / 2 - 1],
      fill: [light, face, low],
      wall,
      depth: 3,
      inkWidth: 3,
      edge: 6,
    }),
  );

/** The power-ups. Their frames show a pulse and a light that runs over them. */
const tokens = Object.entries(TOKENS).map(([name, look]): [string, AtlasFrame] => {
  const columns = name === 'super_shot' || name === 'double_balls' ? 3 : 5;
  const count = columns === 3 ? 9 : 10;
  const frames = Array.from({ length: count }, (_, i) =>
    drawing(look.w, TOKEN_HEIGHT, (paper) => token(paper, [look.w / 2, TOKEN_HEIGHT / 2, 0.94], look, i / count)),
  );
  return [name, strip({ w: look.w, h: TOKEN_HEIGHT, columns, frames })];
});

export default [
  atlas({
    file: 'sprites/play.webp',
    trim: false,
    quality: 88,
    frames: {
      ...Object.fromEntries(
        Object.entries(KEEPERS).map(([name, frames]) => [name, strip({ ...KEEPER_FRAME, columns: 3, frames })]),
      ),
      ...Object.fromEntries(tokens),
      // Markers for a goal that isn't scored yet, and for scored goals.
      point_1: drawn(POINT, POINT, (paper) => {
        const g = paper.at([POINT / 2, POINT / 2]);
        g.fillStyle = 'rgba(8,20,44,.5)';
        g.fill(circle(0, 0, 16));
        g.strokeStyle = 'rgba(255,255,255,.62)';
        g.lineWidth = 2.5;
        g.stroke(circle(0, 0, 16));
      }),
      point_2: goal(TONES.blue),
      point_2_red: goal(TONES.red),
      but_kickoff: { ...KICK_OFF, draw: kickOff },
      but_settings: moulded(SMALL, { tone: TONES.blue, icon: ICONS.settings }),
      but_help: moulded(SMALL, { tone: TONES.blue, label: '?', labelSize: 0.7 }),
      but_next: moulded(LARGE, { icon: ICONS.check }),
      but_yes_big: moulded(LARGE, { icon: ICONS.check }),
      but_no_big: moulded(LARGE, { tone: TONES.red, icon: ICONS.close }),
      but_restart: moulded(LARGE, { icon: ICONS.restart }),
      but_home: moulded(LARGE, { tone: TONES.blue, icon: ICONS.home }),
      // In spite of their names, these keys are A, D, right and left, because the paddles move sideways.
      key_w: drawn(KEY.w, KEY.h, (paper) => key(paper, KEY.w, KEY.h, 'A')),
      key_s: drawn(KEY.w, KEY.h, (paper) => key(paper, KEY.w, KEY.h, 'D')),
      key_up: drawn(KEY.w, KEY.h, (paper) => key(paper, KEY.w, KEY.h, ICONS.forward)),
      key_down: drawn(KEY.w, KEY.h, (paper) => key(paper, KEY.w, KEY.h, ICONS.back)),
      // Shows how a thumb on each half of the screen moves the paddle.
      hint_touch: drawn(460, 130, (paper) => {
        paper.at([230, 62]).drawImage(bumperPicture(400, 140, 280, 20, { colour: '#0d47d8' }, false), -200, -70);
        for (const side of [-1, 1])
          solid(paper, moved(ICONS.play(), 0, 0, 1, side < 0 ? Math.PI : 0), {
            at: [230 + side * 186, 60, 0.86],
            fill: [TONES.green.light, TONES.green.face, TONES.green.low],
            wall: TONES.green.wall,
            depth: 5,
            inkWidth: 5,
            edge: 8,
          });
      }),
      skip_arrow: moulded({ w: 80, h: 126 }, { tone: TONES.blue, icon: ICONS.play }),
      skip_arrow_left: moulded({ w: 80, h: 126 }, { tone: TONES.blue, icon: moved(ICONS.play(), 0, 0, 1, Math.PI) }),
      paused: drawn(480, 150, (paper) => pausedPlate(paper, 240, 70, 440, 112)),
      result_box: drawn(700, 600, (paper) => {
        box(paper, 700, 600, 'dark');
        numberSlot(paper, [150, 172, 400, 160]);
      }),
    },
  }),
] satisfies Recipe[];
