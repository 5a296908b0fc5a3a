import { fade } from '../../../kits/event-sheet/behaviours/fade.ts';
import { Pin } from '../../../kits/event-sheet/behaviours/simple.ts';
import { FontText } from '../../../kits/event-sheet/scene/font-text.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { milestones } from '../rules/tries.ts';
import type { World } from '../world.ts';

const PARKED = -302;
const SHOWN = 250;
/** Just below the score. */
const Y = 234;
/** In a wide window it comes out of the air: it is there after so many pixels, on a phone still beyond the edge. */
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
  text.does(new Pin(text, unlockmsg));
  screen.rule((seconds) => {
    for (const reached of milestones(globals, record, screen.once)) {
      screen.time.stop(unlockmsg);
      screen.time.stop(text);
      unlockmsg.opacity = text.opacity = 100;
      text.text = reached;
      globals.animation = 1;
      sound.play('achievement-unlocked');
    }
    unlockmsg.visible = text.visible = unlockmsg.x > PARKED;
    if (globals.animation !== 1) return;
    if (unlockmsg.x < SHOWN) {
      unlockmsg.x += SPEED * seconds;
      unlockmsg.opacity = text.opacity = Math.min(100, ((unlockmsg.x - PARKED) / APPEARS) * 100);
    } else {
      globals.animation = 0;
      fade(screen, text, 1, { wait: 1, done: () => (text.opacity = 100) });
      fade(screen, unlockmsg, 1, {
        wait: 1,
        done: () => {
          unlockmsg.place(PARKED, unlockmsg.y);
          unlockmsg.opacity = 100;
        },
      });
    }
  });
}
