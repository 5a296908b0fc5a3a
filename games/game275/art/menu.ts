import { hero } from '../../../art/figures/hero.ts';
import { batWait } from '../../../art/figures/movements/batting.ts';
import { atlas, type Recipe } from '../../../art/recipe.ts';
import { bulge, drawn, glyphs, type LetterLook, letters, type Paper, shaded } from '../../../art/ui/index.ts';
import { ball, baseball } from '../../../art/world/index.ts';
import { menuParts } from './interface.ts';
import { BATTER } from './parts/players.ts';

/** Pixels per canvas unit. */
const FINE = 1.5;
const LOGO = { w: 510 * FINE, h: 320 * FINE };
const PITCH = { w: 190 * FINE, h: 190 * FINE };

const BUILD = { keyWidth: 5, inkWidth: 8, edge: 9, depth: [0, 14] } satisfies LetterLook;

/** The game's title. The second word is below the first one and on the right, which leaves space for the batter. */
function title(paper: Paper): void {
  const line = glyphs('BATTER', { size: 132, track: 3, warp: bulge(0.12) });
  letters(paper, line.shapes, 255 - line.width / 2, 130, {
    ...BUILD,
    face: ['#ffffff', '#f3f6ff', '#c9d6f5'],
    body: ['#d8262f', '#7c1020'],
  });
  const below = glyphs('UP!', { size: 124, track: 4, warp: () => (x, y) => [x + y * 0.05, y - x * 0.1] });
  letters(paper, below.shapes, 384 - below.width / 2, 280, {
    ...BUILD,
    face: ['#FFF7C8', '#FFC02E', '#FF7A14'],
    body: ['#1F5FD0', '#142C78'],
  });
}

/** A ball that flies towards the bat. */
function pitch(paper: Paper): void {
  const g = paper.at();
  g.fillStyle = shaded(g, 10, 130, ['rgba(255,255,255,0)', 'rgba(255,255,255,.75)']);
  g.beginPath();
  g.moveTo(186, 4);
  g.lineTo(44, 86);
  g.lineTo(104, 168);
  g.fill();
  g.drawImage(ball(baseball(), 400), 12, 66, 112, 112);
}

export default [
  atlas({
    file: 'sprites/menu.webp',
    quality: 88,
    frames: {
      logo_menu: drawn(LOGO.w, LOGO.h, title, FINE),
      menu_ball: drawn(PITCH.w, PITCH.h, pitch, FINE),
      menu_batter: hero({
        w: 340 * FINE,
        h: 500 * FINE,
        px: 400 * FINE,
        pose: batWait.at(0),
        yaw: 20,
        who: BATTER,
        mood: { smile: 0.9, mouth: 0.5 },
      }),
      ...menuParts,
    },
  }),
] satisfies Recipe[];
