import type { Context } from '../../../art/base/canvas.ts';
import { hero } from '../../../art/figures/hero.ts';
import { BALL_UNDER_FOOT, MOODS, onTheBall, sway } from '../../../art/figures/index.ts';
import { atlas, picture, type Recipe } from '../../../art/recipe.ts';
import { bulge, drawn, fan, ICONS, moulded, type Paper, word } from '../../../art/ui/index.ts';
import { ball, football } from '../../../art/world/index.ts';
import { aroundSize, blendOut } from '../../../art/world/places/around.ts';
import { EVENING, eveningAround, eveningOnCanvas } from './parts/evening.ts';
import { goalkeeper, striker } from './parts/people.ts';

/** Pixels per canvas unit: more than one, because upright phones enlarge these pictures. */
const FINE = 1.5;
const TITLE = { w: 640 * FINE, h: 340 * FINE };
const PLAY = { w: 180, h: 192 };
/** Height of the striker in pixels. */
const TALL = 540 * FINE;

/** The title has the red and white of the striker's shirt. */
function title(paper: Paper): void {
  const build = { edge: 7, inkWidth: 6 };
  word(paper, 'PENALTY', 320, 142, {
    ...build,
    size: 140,
    warp: bulge(0.24, -4),
    keyWidth: 6,
    depth: [0, 13],
    face: ['#ff9a86', '#ee2f3d', '#b9122a'],
    body: ['#7d0f22', '#45081a'],
  });
  word(paper, 'KICK', 320, 274, {
    ...build,
    size: 128,
    warp: fan(470),
    keyWidth: 4,
    depth: [0, 14],
    face: ['#ffffff', '#f6f4fb', '#cfd6ee'],
    key: '#ee2f3d',
    body: ['#d8202f', '#7d0f22'],
  });
}

function ballUnderFoot(g: Context): void {
  const [left, forward] = BALL_UNDER_FOOT;
  const x = ((left * 0.97 + forward * 0.24) * TALL) / 178;
  const r = TALL / 12.2;
  g.fillStyle = 'rgba(5,20,20,.4)';
  g.beginPath();
  g.ellipse(x + r / 6, 0, r, r / 5, 0, 0, 7);
  g.fill();
  g.drawImage(ball(football(), Math.round(2 * r)), x - r, -1.85 * r);
}

export default [
  picture(
    'sprites/bg_menu.jpg',
    EVENING.w,
    EVENING.h,
    () => blendOut(eveningOnCanvas(), eveningAround(), { sides: 100, ends: 90 }),
    { quality: 76 },
  ),
  picture('sprites/menu_around.jpg', ...aroundSize(EVENING), eveningAround, { quality: 74 }),
  atlas({
    file: 'sprites/menu.webp',
    quality: 88,
    frames: {
      title: drawn(TITLE.w, TITLE.h, title, FINE),
      menu_striker: hero({
        w: 440 * FINE,
        h: 600 * FINE,
        px: TALL,
        pose: onTheBall,
        yaw: 14,
        who: striker,
        mood: MOODS.cocky,
        behind: ballUnderFoot,
      }),
      menu_keeper: hero({
        w: 350 * FINE,
        h: 400 * FINE,
        px: 400 * FINE,
        pose: sway.at(0),
        yaw: -16,
        who: goalkeeper,
        mood: MOODS.focus,
      }),
      but_play: moulded(PLAY, { icon: ICONS.play }),
    },
  }),
] satisfies Recipe[];
