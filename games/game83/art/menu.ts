import { atlas, type Draw, type Recipe } from '../../../art/recipe.ts';
import {
  type ButtonLook,
  button,
  capsule,
  circle,
  cut,
  drawn,
  hollow,
  ICONS,
  INK,
  label,
  type Paper,
  type Path,
  panel,
  pausedPlate,
  roundRect,
  solid,
  TONES,
  union,
  word,
} from '../../../art/ui/index.ts';
import { HERO, hero } from './parts/hero.ts';

type Frame = { w: number; h: number; draw: Draw };

/** A wide button in the middle of a picture that leaves room around it. */
const wide = (w: number, h: number, size: { w: number; h: number }, look: ButtonLook): Frame =>
  drawn(w, h, (paper) => button(paper, w / 2, h / 2 - 2, size, look));
const choice = (text: string, look: ButtonLook = {}) =>
  wide(603, 232, { w: 500, h: 138 }, { label: text, labelSize: 0.5, ...look });
/** A button of the pause panel. The game places it 8 pixels too far left, so it is drawn 8 pixels further right. */
const small = (text: string, look: ButtonLook): Frame =>
  drawn(419, 133, (paper) => button(paper, 217.5, 64.5, { w: 370, h: 112 }, { label: text, ...look }));
const round = (look: ButtonLook) => wide(207, 205, { w: 158, h: 158 }, look);

/** The icon of a person, for the buttons that choose the number of players. */
const person = (x: number, size: number): Path =>
  union(
    circle(x, -24 * size, 19 * size),
    cut(circle(x, 36 * size, 33 * size), roundRect(x - 40 * size, 30 * size, 80 * size, 50 * size, 0)),
  );

/** A heading in the middle of its picture. */
const heading = (text: string, w: number, h: number, size = 78, x = w / 2): Frame =>
  drawn(w, h, (paper) => {
    word(paper, text, x, h / 2 + size * 0.33, {
      size,
      edge: 5,
      face: ['#FFFFFF', '#BDF1FF', '#5CC4F7'],
      body: ['#C42E8C', '#5B1A77'],
    });
  });

const SETTINGS = ['SPARKS', 'SOUND', 'MUSIC'];

/** The name of a setting on a dark capsule. The game puts the switch to the left of it. */
const setting = (paper: Paper, text: string, x: number, y: number, w: number) => {
  capsule(paper, [x, y - 35, w, 70]);
  label(paper, text, x + 30, y, { size: 46, align: 'left' });
};

const toggle = (on: boolean): Frame =>
  drawn(103, 75, (paper) => {
    const { light, face, low, wall } = on ? TONES.green : TONES.grey;
    const context = paper.at();
    context.fillStyle = INK;
    context.fill(roundRect(2, 8, 99, 60, 30));
    hollow(paper, roundRect(6, 12, 91, 52, 26), { fill: [low, face], shade: wall, strength: 0.9, lip: light });
    solid(paper, circle(on ? 70 : 33, 37, 24), {
      fill: ['#FFFFFF', '#FFF3D6', '#EBCF9C'],
      wall: '#B98B52',
      depth: 4,
      inkWidth: 3,
      edge: 8,
      shadow: 0.5,
    });
  });

/** The panel under the switches of the settings page. */
const board = (paper: Paper) =>
  panel(paper, [10, 8, 580, 330], { corner: 44, frameWidth: 15, depth: 10, board: 'dark' });

/** The pause panel. The game puts three switches and two buttons on it. */
const pause = (paper: Paper) => {
  // The picture begins 9 pixels to the left of the screen and 212 pixels below its top.
  panel(paper, [49, 68, 640, 722], { corner: 44, frameWidth: 15, depth: 10, board: 'dark' });
  pausedPlate(paper, 369, 72, 380, 96);
  for (const [i, text] of SETTINGS.entries()) setting(paper, text, 226, [179.5, 279.5, 375.5][i]!, 410);
};

export default [
  atlas({
    file: 'images/menu.webp',
    quality: 88,
    frames: {
      btn1player: choice('1 PLAYER', { icon: person(0, 1) }),
      btn2player: choice('2 PLAYERS', { icon: union(person(-26, 0.72), person(26, 0.72)), tone: TONES.blue }),
      btneasy: choice('EASY'),
      btnmedium: choice('MEDIUM', { tone: TONES.amber }),
      btnhard: choice('HARD', { tone: TONES.red }),
      btnslow: choice('SLOW'),
      btnsmedium: choice('MEDIUM', { tone: TONES.amber }),
      btnfast: choice('FAST', { tone: TONES.red }),
      btnset: round({ icon: ICONS.settings, tone: TONES.blue }),
      btnexit: round({ icon: ICONS.close, tone: TONES.red }),
      btnback: round({ icon: ICONS.back, tone: TONES.blue }),
      'btnonoff/00': toggle(false),
      'btnonoff/01': toggle(true),
      tsettings: heading('SETTINGS', 575, 131, 104, 273),
      tdifficulty: heading('DIFFICULTY', 496, 176),
      tspeed: heading('SPEED', 681, 244),
      setboard: drawn(600, 356, board),
      oset: drawn(360, 269, (paper) => {
        for (const [i, text] of SETTINGS.entries()) setting(paper, text, 6, [40.5, 136.5, 232.5][i]! - 1, 344);
      }),
    },
  }),
  atlas({
    file: 'images/pause.webp',
    quality: 88,
    frames: {
      btnresume: small('RESUME', { icon: ICONS.play }),
      btnquit: small('QUIT', { icon: ICONS.home, tone: TONES.blue }),
      popup: drawn(738, 855, pause),
      'hero/00': { ...HERO, draw: hero(true) },
      'hero/01': { ...HERO, draw: hero(false) },
    },
  }),
] satisfies Recipe[];
