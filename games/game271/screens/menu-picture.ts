import { Sine } from '../../../kits/event-sheet/behaviours/sine.ts';
import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import { besideMenu, type MenuPicture } from '../../../kits/event-sheet/cups/screens/main-menu.ts';

/** The title, with a goalkeeper and a shooter beside the buttons. */
export const menuPicture: MenuPicture = (screen) => {
  const beside = besideMenu(screen);
  for (const [name, x, from] of [
    ['goalie', 204, -260],
    ['striker', 636, 260],
  ] as const) {
    const person = beside.picture(name, x + from, 236, 200, 252);
    screen.time.to(person, { x }, 0.5, { delay: 0.1 });
    person.does(new Sine(person, 'y', { period: 2.6, magnitude: 2 }));
  }
  const layer = screen.layer('Title');
  screen.enlarge(480, layer);
  const title = layer.picture('game_name', 400, 92, 400, 160);
  spring(screen, title, 0.7, 0.5);
};
