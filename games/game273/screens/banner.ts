import { fade } from '../../../kits/event-sheet/behaviours/fade.ts';
import { Pin } from '../../../kits/event-sheet/behaviours/simple.ts';
import { FontText } from '../../../kits/event-sheet/scene/font-text.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { clamp } from '../../../platform/numbers.ts';
import { requirementText } from '../rules/balls.ts';
import { milestones } from '../rules/tries.ts';
import { ENLARGED } from '../views.ts';
import type { World } from '../world.ts';

const PARKED = -302;
const SHOWN = 250;
/** Just below the score. */
const Y = 234;
/** In a wide window, where the score is larger, it stands to its left and grows, too: it ends here. */
const ASIDE = { right: 155, y: 135 };
/** From the edge of such a window, and as much as the home button takes of it. */
const MARGIN = 10;
const HOME = 120;
/** In a wide window it comes out of the air: it is there after this many pixels, on a phone still beyond the edge. */
const APPEARS = 75;
/** Pixels a second. */
const SPEED = 600;

/** What is reached slides in from the left, stays a while and fades. */
export function banner(world: World, screen: GameScreen): void {
  const { globals, record, sound } = world;
  const layer = screen.layer('banner');
  const unlockmsg = layer.picture('unlockmsg', PARKED, Y, 450, 77);
  const text = layer.add(
    new FontText('sfachievement', PARKED, Y, { text: 'ACHIEVEMENT UNLOCKED', scale: 1.02, spacing: -3 }),
  );
  // The ball that is won with it.
  const prize = layer.picture('ballstore', PARKED + 184, Y - 4, 70, 70);
  const parts = [unlockmsg, text, prize];
  for (const part of [text, prize]) part.does(new Pin(part, unlockmsg));
  const show = (opacity: number) => {
    for (const part of parts) part.opacity = opacity;
  };
  const park = () => {
    unlockmsg.place(PARKED, Y);
    show(0);
  };
  park();
  const stand = () => {
    const { x, w } = screen.seen;
    const { width } = unlockmsg;
    Object.assign(layer, { x: 0, y: 0, zoom: 1 });
    if (w <= ENLARGED.from) return;
    layer.zoom = clamp((ASIDE.right - x - HOME) / width, 1, ENLARGED.size);
    const half = (width / 2) * layer.zoom;
    const now = screen.inWindow({ x: SHOWN, y: Y }, layer);
    layer.x = Math.max(ASIDE.right - half, x + MARGIN + half) - now.x;
    layer.y = ASIDE.y - now.y;
  };
  screen.rule((seconds) => {
    stand();
    for (const won of milestones(globals, record, screen.once)) {
      for (const part of parts) screen.time.stop(part);
      show(100);
      text.text = requirementText(won);
      prize.frame = won;
      globals.animation = 1;
      sound.play('achievement-unlocked');
    }
    if (globals.animation !== 1) {
      // Whoever leaves the shop stops it on its way.
      if (unlockmsg.x < SHOWN) park();
      return;
    }
    if (unlockmsg.x < SHOWN) {
      unlockmsg.x += SPEED * seconds;
      show(Math.min(100, ((unlockmsg.x - PARKED) / APPEARS) * 100));
    } else {
      globals.animation = 0;
      for (const part of [text, prize]) fade(screen, part, 1, { wait: 1 });
      fade(screen, unlockmsg, 1, { wait: 1, done: park });
    }
  });
}
