import { rectangle } from '../../geometry/outline.ts';
import { turnSound } from '../cup.ts';
import type { CupScreen } from './cup-screen.ts';
import { windowOn } from './how-to-play.ts';

/** In an upright window, this many units of the buttons' layers fill its width. */
const NARROW = 520;

/** The area that reacts to taps continues below the switch, because a thumb comes from below and covers it. */
const REACH = rectangle(-0.5, -0.5, 0.5, 0.9);

/** The switch for all sound, in the upper right corner. It also shows changes that a script of the page makes. */
export function soundButton(screen: CupScreen, [x, y]: readonly [number, number] = [761, 42]): void {
  const { cup } = screen;
  const layer = screen.layer('sound button', { parallax: 0 });
  screen.enlarge(NARROW, layer);
  const edges = ['right', 'top'] as const;
  const button = screen.button(200, [layer, x, y], { picture: 'soundbutton', edges }, () => turnSound(cup));
  button.outline = REACH;
  button.follows(() => {
    button.frame = Number(cup.state.soundStatus) === 0 ? 1 : 0;
  });
}

/** A switch on the panel of settings: its text, its state, and the function that changes it. */
export interface Setting {
  text: string | (() => string);
  isOn(): boolean;
  turn(): void;
}

/**
 * The button of the settings, and their panel: main menu, sound, back to the game, and the game's own switches. During
 * a match, the panel is the pause menu.
 */
export function settingsButton(screen: CupScreen, settings: readonly Setting[] = []): void {
  const { cup } = screen;
  const layer = screen.layer('settingsButton', { parallax: 0 });
  screen.enlarge(NARROW, layer);
  const panel = windowOn(screen, 'settingsPanel');
  screen.button(201, [layer, 755, 42], { picture: 'settings', edges: ['right', 'top'] }, () => panel.open());
  const inside = panel.layer;
  if (screen.name === cup.choices.match) inside.picture('paused', 400, 100, 280, 86);
  screen.button(1, [inside, 290, 184], { picture: 'home', size: 70 }, () => screen.goTo('mainMenu'));
  const sound = screen.button(200, [inside, 384, 184], { picture: 'soundbutton', size: 70 }, () => turnSound(cup));
  screen.button(210, [inside, 488, 184], { picture: 'play', size: 90 }, () => panel.close());
  sound.follows(() => {
    sound.frame = Number(cup.state.soundStatus) === 0 ? 1 : 0;
  });
  settings.forEach(({ text, isOn, turn }, i) => {
    const y = 258 + 58 * i;
    const one = screen.button(202 + i, [inside, 250, y], { picture: 'switch' }, turn);
    one.follows(() => {
      one.frame = isOn() ? 1 : 0;
    });
    screen.write(inside, 'bigtext', 290, y, text, { align: 'left', scale: 0.62, most: 290 });
  });
  screen.write(inside, 'bigtext', 400, 319, 'CLICK ANYWHERE OUTSIDE THIS PANEL TO CLOSE IT', {
    scale: 0.56,
    most: 400,
  });
}
