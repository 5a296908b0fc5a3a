import { letters } from './letter.ts';
import { fitted, type Paper } from './paper.ts';
import { circle, newPath, stroke } from './path.ts';
import { solid } from './solid.ts';
import { glyphs } from './text.ts';
import { print } from './words.ts';

/** The logo of the studio that makes several of the games, with a tumbler toy. `small`: colour of the small print. */
const paint = (small: string) => (paper: Paper) => {
  solid(paper, circle(0, 14, 34), {
    at: [58, 50],
    fill: ['#5CC8FF', '#2E9DF2', '#1F7BDC'],
    inkWidth: 4,
    depth: 4,
    wall: '#1A57AE',
    edge: 12,
    paint: (context) => {
      context.fillStyle = '#FFD23C';
      context.fillRect(-40, 12, 80, 11);
    },
  });
  solid(paper, circle(0, 0, 19), { at: [58, 27], fill: ['#FFF8E6', '#FBE0B4'], inkWidth: 4, edge: 8, shadow: 0 });
  const context = paper.at([58, 27]);
  context.fillStyle = '#1A1D42';
  context.fill(circle(-6.5, -2, 2.8));
  context.fill(circle(6.5, -2, 2.8));
  context.fill(stroke(newPath('M-6 5 C-3 9 3 9 6 5'), 2.6));
  const name = glyphs('TUMBLEVINE', { size: 42, track: 1 });
  letters(paper, name.shapes, 108, 64, {
    face: ['#FFFFFF', '#FFF0CF'],
    body: ['#3C3DA6', '#1A1D42'],
    depth: [0, 4],
    inkWidth: 4,
    edge: 3,
    shadow: 0,
  });
  print(paper, 'W O R K S H O P', 112, 94, 22, small, { align: 'left' });
};

export const LOGO = { w: 480, h: 136 };
export const studio = fitted(LOGO.w, LOGO.h, paint('#5358CF'), [0, 0, 380, 120]);
export const studioOnDark = fitted(LOGO.w, LOGO.h, paint('#9AA0F4'), [0, 0, 380, 120]);
