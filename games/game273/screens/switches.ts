import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { HEIGHT, WIDTH } from '../views.ts';
import type { World } from '../world.ts';
import type { Buttons } from './buttons.ts';

const MUSIC = 'music';

/** The sound switch, there in the menu and in play. */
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
    settle();
  });
  settle();
}

/** A phone that is held sideways shows how to hold it; everything waits. */
export function rotateScreen(world: World, screen: GameScreen): void {
  const layer = screen.layer('rotate', { parallax: 0, fill: 0x1a1d42, visible: false });
  layer.picture('rotate', WIDTH / 2, HEIGHT / 2, 720, 1280).does({
    // Also when the window turns while the game stands still.
    follow() {
      const sideways = world.heldSideways();
      if (layer.visible === sideways) return;
      layer.visible = sideways;
      screen.touches.active = !sideways;
      screen.timeScale = sideways ? 0 : 1;
      world.sound.silent = sideways || world.globals.sound === 0;
    },
  });
}
