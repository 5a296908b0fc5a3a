import { Sine } from '../../../kits/event-sheet/behaviours/sine.ts';
import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import { asButton } from '../../../kits/event-sheet/controls/button.ts';
import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { besideMenu, type MenuPicture } from '../../../kits/event-sheet/cups/screens/main-menu.ts';
import { rectangle } from '../../../kits/event-sheet/geometry/outline.ts';
import type { World } from '../world.ts';

/** A glove also reacts to taps on the ground below it. */
const GLOVE = rectangle(-0.35, -0.5, 0.35, 0.75);
/** Numbers of the buttons that the left and the right glove press: how to play, and the credits. */
const OPENS = [4, 1] as const;

/** The title in two lines, and a waving glove on each side of the first button. */
export const menuPicture: MenuPicture = (screen) => {
  const beside = besideMenu(screen);
  for (const side of [-1, 1]) {
    const glove = beside.picture('glovemenu', 400 + side * 520, 234, 146, 146, { frame: side < 0 ? 0 : 1 });
    glove.angle = side * 12;
    screen.time.to(glove, { x: 400 + side * 196 }, 0.5, { delay: 0.1 });
    glove.does(new Sine(glove, 'angle', { period: 2.2, magnitude: 7 * side }));
    glove.outline = GLOVE;
    const id = OPENS[side < 0 ? 0 : 1];
    asButton(screen, glove, () => screen.buttons.find(({ buttonId }) => buttonId === id)?.tapped(), {
      click: () => screen.cup.sound.play('click'),
    });
  }
  const layer = screen.layer('Title');
  screen.enlarge(540, layer);
  const name = layer.picture('game_name', 400, 68, 520, 104);
  const name2 = layer.picture('game_name2', 400, 138, 270, 84);
  spring(screen, name, 0.7, 0.5);
  spring(screen, name2, 0.3, 0.5, 0.15);
  showHostGames(screen);
};

/** The host's picture for its other games, if there is one. */
function showHostGames(screen: CupScreen): void {
  const { qorvela, loadPicture } = screen.cup as World;
  const address = qorvela.GetMoreGamesButtonImage;
  if (address === '') return;
  loadPicture('hostgames', address);
  const place = [screen.layer('host'), 697, 293] as const;
  screen.button(102, [...place], { picture: 'hostgames', size: 92, edges: ['right'] }, () => qorvela.openMoreGames());
}
