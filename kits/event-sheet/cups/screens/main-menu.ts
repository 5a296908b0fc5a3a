import { Sine } from '../../behaviours/sine.ts';
import type { Layer } from '../../scene/layer.ts';
import { openPage } from '../../services/open-page.ts';
import type { Cup } from '../cup.ts';
import { CupScreen } from '../parts/cup-screen.ts';
import { howToPlay, windowOn } from '../parts/how-to-play.ts';
import { moveUpright } from '../parts/upright.ts';
import { counted } from '../rules/history.ts';

/** Draws the game's title and the pictures around it. */
export type MenuPicture = (screen: CupScreen) => void;

/** Number of lines in the trophy hall above the list of cups. */
const LABELS = 5;

export const mainMenu =
  (picture: MenuPicture) =>
  (cup: Cup): CupScreen => {
    const screen = new CupScreen(cup, 'mainMenu');
    const { state, choices } = cup;
    picture(screen);
    const layer = screen.layer('Buttons');
    screen.enlarge(480, layer);
    const start = screen.button(0, [layer, 400, 223], { look: 'start', caption: 'START', isMain: true }, () =>
      screen.goTo('teamPick'),
    );
    start.does(new Sine(start, 'size', { period: 1.6, magnitude: 5 }));
    screen.button(3, [layer, 400, 303], { look: 'choice', caption: 'CHANGE LEAGUE' }, () => screen.goTo('pickLeague'));
    screen.button(4, [layer, 400, 383], { look: 'choice', caption: 'HOW TO PLAY' }, () => help.open());
    const hallButton = screen.button(5, [layer, 103, 293], { picture: 'trophies', size: 92, edges: ['left'] }, () =>
      trophies.open(),
    );
    hallButton.upright = { x: 400, y: 484 };
    const won = () =>
      String(
        state.history
          .split(',')
          .slice(2)
          .reduce((sum, _, i) => sum + counted(state.history, i + 2), 0),
      );
    const cups = screen.write(layer, 'bigtext', 103, 352, won, { scale: 1 });
    cups.follows(() => {
      cups.x = hallButton.x;
      cups.y = hallButton.y + 59;
    });
    const low = { edges: ['bottom'] as const, from: { y: 520 } };
    const more = { look: 'more', caption: 'MORE GAMES', ...low, edges: ['right', 'bottom'] } as const;
    // This button appears later than the others, because it may lead out of the game. Players who have just tapped MAIN
    // MENU in the same place may tap again.
    screen.wait(0.5, () => screen.button(101, [layer, 690, 408], more, () => moreGames(cup)));
    screen.button(1, [layer, 110, 408], { caption: 'CREDITS', ...low, edges: ['left', 'bottom'] }, () =>
      credits.open(),
    );
    choices.corner(screen);

    const trophies = windowOn(screen, 'trophy-hall', 'tall');
    const hall = trophies.layer;
    screen.write(hall, 'titletext', 400, 46, 'TROPHY HALL:', { scale: 0.5 });
    const line = { scale: 0.56, lies: 'top', leading: -26 } as const;
    const labels = () => String(state.trophyRoomArray.at(0, state.languageID) || state.trophyRoomArray.at(0));
    screen.write(hall, 'bigtext', 262, 72, () => labels().replace(/#/g, '\n').replace(/-{3,}/, '-----------'), {
      ...line,
      align: 'left',
    });
    screen.write(hall, 'bigtext', 538, 72, () => besideLabels(state.history), { ...line, align: 'right' });

    const credits = windowOn(screen, 'Credits');
    screen.write(credits.layer, 'titletext', 400, 140, 'CREDITS', { scale: 0.6 });
    choices.credits.forEach((text, i) => {
      screen.write(credits.layer, 'bigtext', 400, 178 + 28 * i, text, { scale: 0.68, most: 380 });
    });
    const help = howToPlay(screen);
    screen.back = () => screen.goTo('pickLeague');
    return screen;
  };

/** The player's counters as lines beside their labels: matches and points, a gap, then the cups. */
const besideLabels = (history: string) => {
  const [matches, points, ...cups] = history.split(',').map((_, i) => String(counted(history, i)));
  return [matches, points, ...Array(LABELS - 2).fill(' '), ...cups].join('\n');
};

/** Opens a page of other games, from the SDK or the studio. Without such a page, the player leaves the game. */
export function moreGames({ qorvela, exit, choices, state }: Cup): void {
  if (choices.hasSdk) qorvela.openMoreGames();
  else if (state.MARROWFIELD) openPage(state.MARROWFIELD);
  else exit();
}

/** A layer for objects on both sides of the buttons. In an upright window these objects are below the buttons. */
export function besideMenu(screen: CupScreen): Layer {
  const layer = screen.layer('beside');
  screen.enlarge(700, layer);
  moveUpright(screen, layer, 0, () => Math.min(545, screen.seen.y + screen.seen.h - 500));
  return layer;
}
