import { atlas, type Recipe } from '../../../art/recipe.ts';
import { MESSAGE, type WordLook } from '../../../art/ui/index.ts';
import { ABOVE, LOGO, letteringOnly, lights, paddle } from './parts/logo.ts';
import { messageFrames } from './parts/message.ts';

/**
 * Large words over the pitch. Each frame has its own file, because a phone would pause for a moment if it had to load
 * all frames at once.
 */
function message(name: string, text: string, look: WordLook): Recipe {
  const frames = messageFrames(name, text, look);
  const [, ...others] = Object.keys(frames);
  const apart = others.map((frame) => new RegExp(`^${frame}$`));
  return atlas({ file: `sprites/${name}/${name}.webp`, quality: 70, apart, frames });
}

export default [
  atlas({
    file: 'sprites/logo_menu.webp',
    quality: 88,
    frames: {
      logo_above: { ...ABOVE, draw: paddle },
      logo_menu: { ...LOGO, draw: letteringOnly },
      ...Object.fromEntries(lights.map((draw, i) => [`logo_light_${i}`, { ...LOGO, draw }])),
    },
  }),
  message('goal_text', 'GOAL!', MESSAGE.win),
  message('enlarge_text', 'BIG PADDLE!', MESSAGE.win),
  message('become_short_text', 'SMALL PADDLE!', MESSAGE.loss),
  message('super_shot_text', 'SUPER SHOT!', MESSAGE.gold),
  message('double_ball_text', 'DOUBLE BALL!', MESSAGE.ice),
  message('crazy_ball_text', 'CRAZY BALL!', MESSAGE.ice),
] satisfies Recipe[];
