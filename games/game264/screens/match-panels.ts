import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import { Panel } from '../../../kits/event-sheet/controls/panel.ts';
import { say } from '../../../kits/event-sheet/cups/cup.ts';
import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { VEIL } from '../../../platform/veil.ts';
import { dancer } from './dancer.ts';

const panelOn = (screen: CupScreen, name: string) => {
  const panel = new Panel(screen, name, { colour: VEIL.colour, dark: 100 * VEIL.alpha });
  panel.layer.picture('panel', 400, 225, 454, 278);
  screen.enlarge(500, panel.layer);
  return panel;
};

/** The pause panel, with a way back to the menu. Its button is visible while a match is played. */
export function pausePanel(screen: CupScreen, isPlaying: () => boolean): Panel {
  const layerBelow = screen.layer('pause button', { parallax: 0 });
  const place = { picture: 'pause', edges: ['left', 'top'] } as const;
  const button = screen.button(210, [layerBelow, 39, 42], place, () => panel.open());
  button.follows(() => {
    button.visible = isPlaying();
  });
  screen.back = () => {
    if (panel.isOpen) panel.close();
    else if (isPlaying()) panel.open();
  };
  const panel = panelOn(screen, 'pause');
  const { layer } = panel;
  layer.picture('paused', 400, 100, 280, 86);
  screen.button(211, [layer, 470, 228], { picture: 'play', size: 132 }, () => panel.close());
  screen.button(1, [layer, 306, 228], { picture: 'home', size: 96 }, () => {
    screen.cup.sound.stop();
    screen.goTo('mainMenu');
  });
  return panel;
}

interface Outcome {
  hasWon: boolean;
  score: string;
  coins: number;
}

/**
 * The panel with the result of a match. The returned function opens it. The loser is smaller than the winner, who
 * dances.
 */
export function resultPanel(
  screen: CupScreen,
  [mine, theirs]: readonly [mine: number, theirs: number],
  next: () => void,
): (outcome: Outcome) => void {
  const panel = panelOn(screen, 'result');
  const { layer } = panel;
  const shown: Outcome = { hasWon: true, score: '', coins: 0 };
  const title = () => say(screen.cup, shown.hasWon ? 'VICTORY' : 'YOU LOST');
  screen.write(layer, 'titletext', 492, 138, title, { scale: 0.74, most: 220 });
  screen.write(layer, 'titletext', 496, 192, () => shown.score, { scale: 1.05 });
  layer.picture('coin', 458, 244, 36, 36);
  screen.write(layer, 'bigtext', 482, 244, () => `+${Math.round(shown.coins)}`, { align: 'left', scale: 1.05 });
  const button = screen.button(2, [layer, 492, 302], { look: 'next', caption: 'NEXT', isMain: true }, next);
  button.visible = false;
  return ({ coins, ...outcome }) => {
    Object.assign(shown, outcome);
    layer.time.to(shown, { coins }, 0.7, { delay: 0.4 });
    for (let i = 0; coins > 0 && i < 5; i++)
      layer.wait(0.4 + i * 0.13, () => screen.cup.sound.play('coin', { volume: -4 }));
    // Show the button late. Otherwise a player who still taps the buttons of the match would skip the result.
    layer.wait(0.9, () => {
      button.visible = true;
      spring(layer, button, 0.6, 0.25);
    });
    const [winner, loser] = shown.hasWon ? [mine, theirs] : [theirs, mine];
    dancer(layer, loser, 358, 314, { size: 0.66, face: -1 })(false);
    dancer(layer, winner, 262, 318, { size: 1.2 })(true);
    panel.open();
  };
}
