import type { Canvas } from '../../../art/base/canvas.ts';
import { cupFrames } from '../../../art/cups/interface.ts';
import { atlas, type Draw, picture, type Recipe } from '../../../art/recipe.ts';
import { hand } from '../../../art/ui/hand.ts';
import { drawing, drawn, ICONS, moulded, type Paper, TONES, worded } from '../../../art/ui/index.ts';
import { KEYS } from '../keyboard.ts';
import { arrow, chip } from './parts/aim.ts';
import { rollingBall } from './parts/ball.ts';
import { CLUBS } from './parts/clubs.ts';
import { ballLight, discFace, discLight, discShadow, drawDisc } from './parts/disc.ts';
import { goal } from './parts/goal.ts';
import { restartButton, scoreBar, timeBar } from './parts/hud.ts';
import { BAND, bunting, loginScene } from './parts/login.ts';
import { field, key, keyboardPanel, matchButton, title } from './parts/login-hud.ts';
import { ARROW, BALL, DISC, GOAL, PITCH, SCREEN } from './parts/plan.ts';
import { table, tableShade, yard } from './parts/table.ts';

/** Picture pixels per unit of the screen. Large phones show that many. */
const DENSE = 1.5;
const dense = (size: number) => Math.round(size * DENSE);
type Frame = { w: number; h: number; draw: Draw };

const ready = (w: number, h: number, draw: () => Canvas): Frame => ({ w: dense(w), h: dense(h), draw });
/** A picture that `paint` draws around the middle of a box. */
const painted = (w: number, h: number, paint: (paper: Paper, x: number, y: number) => void): Frame =>
  drawn(dense(w), dense(h), (paper) => paint(paper, w / 2, h / 2), DENSE);

/** The back button. It is as high as a thumb is wide on a phone. */
function backButton(width: number): Frame {
  const size = { w: dense(width), h: dense(96) };
  return moulded(size, { tone: TONES.blue, icon: ICONS.back });
}

/** Size of the area that wide and tall windows show on each side of the screen. */
const AROUND = { x: 300, y: 170 };
const court = { w: dense(SCREEN.w + 2 * AROUND.x), h: dense(SCREEN.h + 2 * AROUND.y) };
/** Picture pixels per unit for shadows. Shadows are soft, so fewer pixels are enough. */
const SOFT = 0.75;
const pitch = { w: PITCH.w * SOFT, h: PITCH.h * SOFT };
const onPitch = { x: PITCH.x, y: PITCH.y, k: SOFT };

const pieces: Record<string, Frame> = {
  light: ready(DISC, DISC, () => discLight(dense(DISC))),
  shadow: ready(DISC * 1.5, DISC * 1.5, () => discShadow(dense(DISC))),
  ballLight: ready(BALL, BALL, () => ballLight(dense(BALL))),
  arrow: ready(ARROW.w, ARROW.h, () => arrow(DENSE)),
  chip: ready(64, 64, () => chip(DENSE)),
  // A hand that teaches beginners. Its fingertip is at 38, 14.
  hand: drawn(dense(110), dense(128), (paper) => hand(paper, 38, 14), DENSE),
  goalLeft: ready(GOAL.w, GOAL.h, () => goal('left', DENSE)),
  goalRight: ready(GOAL.w, GOAL.h, () => goal('right', DENSE)),
  bar: painted(540, 54, scoreBar),
  back: backButton(96),
  backWide: backButton(140),
  restart: painted(128, 128, restartButton),
  'barratempo/00': painted(208, 37, (paper, _x, y) => timeBar(paper, 4, y, 200, TONES.blue)),
  'barratempo/01': painted(208, 37, (paper, _x, y) => timeBar(paper, 4, y, 200, TONES.red)),
};
CLUBS.forEach((club, i) => {
  pieces[`disc/0${i}`] = ready(DISC, DISC, () => discFace(club, dense(DISC)));
});
rollingBall(dense(BALL)).forEach((face, i) => {
  pieces[`ball/${String(i).padStart(2, '0')}`] = ready(BALL, BALL, () => face);
});

/** The title, in which pieces replace two letters. */
const name: Frame = {
  w: dense(1000),
  h: dense(122),
  draw: async () => {
    let holes: ReturnType<typeof title> = [];
    const canvas = await drawing(dense(1000), dense(122), (paper) => (holes = title(paper, 500, 61)), DENSE)();
    const g = canvas.getContext('2d');
    g.setTransform(DENSE, 0, 0, DENSE, 0, 0);
    holes.forEach(({ x, y, r }, i) => {
      const size = dense(2 * r);
      const disc = { face: discFace(CLUBS[i]!, size), light: discLight(size), shadow: discShadow(size) };
      drawDisc(g, disc, x, y, i ? 0.2 : -0.2, 2 * r);
    });
    return canvas;
  },
};
/** Pictures of the loading screen. */
const first: Record<string, Frame> = {
  title: name,
  wheel: ready(DISC, DISC, () => discFace(CLUBS[0]!, dense(DISC))),
  // These signs are drawn large, because an upright phone shows them small.
  rotate: cupFrames.rotate!,
  turn: worded('TURN YOUR PHONE', 640, 92),
  wheelLight: ready(DISC, DISC, () => discLight(dense(DISC))),
};
const login: Record<string, Frame> = {
  band: ready(BAND.w, BAND.h, () => bunting(DENSE)),
  // Each field has two frames: with the keyboard closed and open.
  'nameField/00': painted(307, 70, (paper, x, y) => field(paper, x, y, 'name')),
  'nameField/01': painted(307, 70, (paper, x, y) => field(paper, x, y, 'name', true)),
  'roomField/00': painted(307, 70, (paper, x, y) => field(paper, x, y, 'room')),
  'roomField/01': painted(307, 70, (paper, x, y) => field(paper, x, y, 'room', true)),
  online: painted(300, 93, (paper, x, y) => matchButton(paper, x, y, 'online')),
  local: painted(300, 93, (paper, x, y) => matchButton(paper, x, y, 'local')),
  keyboard: painted(992, 336, keyboardPanel),
};
const keys: Record<string, Frame> = {};
KEYS.forEach((each, i) => {
  const name = `key/${String(i).padStart(2, '0')}`;
  keys[name] = painted(each.w, each.h, (paper) => key(paper, { ...each, x: 0, y: 0 }));
});

export default [
  picture(
    'images/court.webp',
    court.w,
    court.h,
    () => table(court.w, court.h, { x: -AROUND.x, y: -AROUND.y, k: DENSE }),
    { quality: 82 },
  ),
  picture('images/yard.jpg', 400, 800, () => yard(400, 800, 0.267)),
  picture('images/shade.webp', pitch.w, pitch.h, () => tableShade(pitch.w, pitch.h, onPitch)),
  picture('images/login.webp', court.w, dense(SCREEN.h), () => loginScene(court.w, dense(SCREEN.h), DENSE), {
    quality: 76,
  }),
  atlas({ file: 'images/first.webp', quality: 84, frames: first }),
  atlas({ file: 'images/pieces.webp', quality: 86, frames: pieces }),
  atlas({ file: 'images/login-parts.webp', quality: 86, frames: login }),
  atlas({ file: 'images/keys.webp', quality: 86, frames: keys }),
] satisfies Recipe[];
