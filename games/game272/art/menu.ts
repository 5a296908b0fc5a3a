import { newCanvas } from '../../../art/base/canvas.ts';
import { key, painted } from '../../../art/cups/interface.ts';
import { frontPage, headline, PAGE } from '../../../art/cups/newspaper.ts';
import { BALL_UNDER_FOOT, figure, MOODS, onTheBall, PEOPLE, shadow, type Who } from '../../../art/figures/index.ts';
import { pointingHand } from '../../../art/figures/own-eyes/pointing-hand.ts';
import { gameIcon, putThing } from '../../../art/icon.ts';
import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import {
  glyphs,
  ICONS,
  moved,
  newPath,
  type Paper,
  pictureOf,
  roundRect,
  TONES,
  union,
} from '../../../art/ui/index.ts';
import { ball, football } from '../../../art/world/index.ts';
import { captain } from './parts/captain.ts';
import { field } from './parts/field.ts';
import { title } from './parts/title.ts';

const TALL = 250;
const FINE = 1.8;
/** The captain with a foot on the ball, 230 × 290 units large. */
const person: AtlasFrame = {
  w: Math.round(230 * FINE),
  h: Math.round(290 * FINE),
  tolerance: 3,
  draw() {
    const [canvas, c] = newCanvas(person.w, person.h);
    const yaw = 16;
    const pose = { pose: onTheBall, yaw, who: captain, mood: MOODS.cocky };
    const shown = figure({ ...pose, px: TALL, density: FINE, w: 1, h: 1.2, middle: [0, 92] });
    const [x, y] = [person.w / 2, person.h - 26 * FINE];
    shadow(c, shown.joints, x, y, TALL * FINE);
    const unit = (TALL * FINE) / 178;
    const size = 29.2 * unit;
    const turn = (yaw * Math.PI) / 180;
    const across = (BALL_UNDER_FOOT[0] * Math.cos(turn) + BALL_UNDER_FOOT[1] * Math.sin(turn)) * unit;
    c.drawImage(ball(football(), Math.round(size)), x + across - size / 2, y - size + 3);
    c.drawImage(shown, x - shown.foot[0], y - shown.foot[1]);
    return canvas;
  },
};

/** Draws the front page of a newspaper, `wide` units wide and rotated by `turn`, with its middle at x, y. */
function putPage(paper: Paper, who: Who, text: string, [x, y, turn]: [number, number, number], wide: number): void {
  const k = (paper.k * wide) / PAGE.w;
  const [canvas] = newCanvas(PAGE.w * k, PAGE.h * k);
  const page = pictureOf(
    canvas.width,
    canvas.height,
    (own) => {
      frontPage(own, who, MOODS.sad);
      headline(own, text, 45, 49);
    },
    k,
  );
  paper.at([x, y, 1, turn]).drawImage(page, -wide / 2, (-wide * PAGE.h) / PAGE.w / 2, wide, (wide * PAGE.h) / PAGE.w);
}

/** Newspapers with funny headlines. */
const papers = (paper: Paper) => {
  putPage(paper, PEOPLE.gramps, 'GRASS COMPLAINS', [112, 62, -0.16], 200);
  putPage(paper, PEOPLE.bruno, 'GOALKEEPER CATCHES COLD, BUT NOT THE BALL', [118, 104, 0.1], 212);
};

/** The icon for a change of the league: a flag on its pole. */
const flag = () =>
  union(roundRect(-34, -40, 11, 80, 5), newPath('M-20 -36 C-4 -46 10 -24 36 -34 L36 8 C10 18 -4 -4 -20 6 Z'));
const question = () => {
  const { shapes, width } = glyphs('?', { size: 104 });
  return moved(shapes[0]!, -width / 2, 37);
};

const hand: AtlasFrame = { w: 96, h: 140, draw: () => pointingHand(96, 140, { gloves: ['#fff6e6', '#2e9df2'] }, 3) };

export default [
  atlas({
    file: 'images/menu.webp',
    quality: 86,
    frames: {
      game_name: painted(420, 176, title),
      captain: person,
      papers: painted(236, 184, papers),
      field: painted(290, 150, field),
      hand,
      // Buttons with a picture in place of words.
      signstart: key(150, 88, { tone: TONES.green, icon: ICONS.play }),
      signnext: key(122, 70, { tone: TONES.green, icon: ICONS.next }),
      signhome: key(122, 70, { tone: TONES.blue, icon: ICONS.home }),
      signleague: key(134, 70, { tone: TONES.blue, icon: flag }),
      signhelp: key(122, 66, { tone: TONES.amber, icon: question }),
      signmore: key(122, 66, { tone: TONES.amber, icon: ICONS.more }),
    },
  }),
  gameIcon(['#8FD0FF', '#1F5CC8'], (paper) => {
    putPage(paper, PEOPLE.bruno, 'GOAL!', [50, 38, -0.12], 88);
    putThing(paper, ball(football(), Math.round(52 * paper.k)), 58, 64, 50);
  }),
] satisfies Recipe[];
