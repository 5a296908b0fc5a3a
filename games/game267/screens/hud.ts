import { Anchor } from '../../../kits/event-sheet/behaviours/window.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { World } from '../world.ts';
import { Filling, STRENGTH, strengthBar } from './filling.ts';
import { write } from './lettering.ts';

const TOP = 37;
/** In the last seconds there is a beep every second. */
const HURRY = 10;
const RED = 0xff8a6a;
const HOT = 0xffd0a0;
/** Where the slot of the progress bar begins, and its width. */
const PROGRESS = { x: 52, width: 90 };

/** Shows points and time at the top, and the strength of a shot at the bottom. */
export function hud({ globals, sound }: World, screen: GameScreen, layer: Layer): void {
  const at = <T extends Thing>(thing: T, ...edges: ('left' | 'top' | 'bottom')[]): T => {
    thing.does(new Anchor(screen, thing, edges));
    return thing;
  };
  at(layer.picture('points', 98, TOP, 190, 60), 'left', 'top');
  const progress = at(layer.add(new Filling(PROGRESS.x + 3, TOP, 14)), 'left', 'top');
  at(
    write(layer, 'bigtext', 165, TOP, () => String(globals.points), { scale: 0.72, most: 34 }),
    'left',
    'top',
  );
  at(layer.picture('time', 262, TOP, 120, 60), 'left', 'top');
  const clock = at(
    write(layer, 'bigtext', 277, TOP, () => String(Math.ceil(globals.timeLeft)), { scale: 0.84, most: 40 }),
    'left',
    'top',
  );
  const { slot, filling: strength, ball } = strengthBar(layer, 756);
  for (const thing of [slot, strength, ball]) at(thing, 'bottom');

  function update_score(): void {
    progress.width = PROGRESS.width * Math.min(1, Math.max(0, globals.points / globals.pointsNeededToWin));
  }
  screen.rule(() => {
    update_score();
    strength.width = (STRENGTH * globals.shotStrength) / 100;
    const isFull = globals.shotStrength >= 100;
    if (screen.once.now('full', isFull)) sound.play('full', { volume: -8 });
    // The bar flickers at full strength.
    strength.tint = isFull && Math.floor(globals.timeLeft * 12) % 2 === 0 ? HOT : 0xffffff;
    const isLate = globals.timeLeft <= HURRY && globals.timeLeft > 0;
    clock.tint = isLate ? RED : 0xffffff;
    if (isLate && screen.once.now(`${Math.ceil(globals.timeLeft)} seconds`)) sound.play('beep');
  });
}
