import { Anchor } from '../../../kits/event-sheet/behaviours/window.ts';
import { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { HEIGHT, WIDTH } from '../views.ts';
import type { World } from '../world.ts';
import type { Buttons } from './buttons.ts';

const MUSIC = 'music';

/** The sound switch. It is visible in the menu and in play. */
export function soundSwitch(world: World, screen: GameScreen, buttons: Buttons): void {
  const { globals, sound } = world;
  const settle = () => {
    const on = globals.sound === 1;
    soundbtn.frame = on ? 1 : 0;
    sound.silent = !on;
    if (on && !sound.isPlaying(MUSIC)) sound.play('crowd', { loop: true, volume: -5, tag: MUSIC });
  };
  const soundbtn = buttons.add([screen.layer('sound'), 'soundbtn', 671.8, 51.3, 77, 78], () => {
    globals.sound = 1 - globals.sound;
  });
  soundbtn.does(new Anchor(screen, soundbtn, ['right', 'top']));
  settle();
  // Scripts of the page can also turn the sound on or off.
  screen.rule(settle);
}

/** Asks the player to turn a phone that is held sideways. */
export function rotateScreen(): GameScreen {
  const screen = new GameScreen('rotate', WIDTH, HEIGHT);
  screen.layer('rotate', { fill: 0x1a1d42 }).picture('rotate', WIDTH / 2, HEIGHT / 2, 720, 1280);
  return screen;
}
