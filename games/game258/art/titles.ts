import { atlas, picture, type Recipe } from '../../../art/recipe.ts';
import { MESSAGE, type WordLook } from '../../../art/ui/index.ts';
import { ABOVE, LOGO, logoFrames, paddle } from './parts/logo.ts';
import { messageFrames } from './parts/message.ts';

/**
 * Large words over the play. Each frame has a file of its own: a phone would stand still for a moment if it had to take them
 * all at once.
 */
function message(name: string, text: string, look: WordLook): Recipe {
  const frames = messageFrames(name, text, look);
  const [, ...others] = Object.keys(frames);
  const apart = others.map((frame) => new RegExp(`^${frame}$`));
  return atlas({ file: `sprites/${name}/${name}.webp`, form: 'table', quality: 70, apart, frames });
}

export default [
  picture('sprites/logo_above.png', ABOVE.w, ABOVE.h, paddle),
  atlas({
    file: 'sprites/logo_menu.webp',
    form: 'table',
    quality: 72,
    apart: [/_[23]\d$/],
    frames: Object.fromEntries(logoFrames.map((draw, i) => [`logo_menu_${i}`, { ...LOGO, draw }])),
  }),
  message('goal_text', 'GOAL!', MESSAGE.win),
  message('enlarge_text', 'BIG PADDLE!', MESSAGE.win),
  message('become_short_text', 'SMALL PADDLE!', MESSAGE.loss),
  message('super_shot_text', 'SUPER SHOT!', MESSAGE.gold),
  message('double_ball_text', 'DOUBLE BALL!', MESSAGE.ice),
  message('crazy_ball_text', 'CRAZY BALL!', MESSAGE.ice),
] satisfies Recipe[];
