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
/** Y of the banner, just below the score. */
const Y = 234;
/** Right end and Y of the banner in a wide window. There the banner is larger, and to the left of the score. */
const ASIDE = { right: 155, y: 135 };
/** Pixels at the left edge of a wide window: room in front of the banner, and the width of the home button. */
const MARGIN = 10;
const HOME = 120;
/** The banner fades in over this many pixels of its way. On a phone, this part of the way is outside the window. */
const APPEARS = 75;
/** Pixels a second. */
const SPEED = 600;

/** Shows what the player has unlocked. The banner slides in from the left, stays for a while and fades. */
export function banner(world: World, screen: GameScreen): void {
  const { globals, record, sound } = world;
  const layer = screen.layer('banner');
  const unlockmsg = layer.picture('unlockmsg', PARKED, Y, 450, 77);
  const text = layer.add(
    new FontText('sfachievement', PARKED, Y, { text: 'ACHIEVEMENT UNLOCKED', scale: 1.02, spacing: -3 }),
  );
  // The ball that the player has unlocked.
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
      // If the player leaves the shop while the banner slides in, the banner disappears.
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
