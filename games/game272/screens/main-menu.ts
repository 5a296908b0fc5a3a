import { Sine } from '../../../kits/event-sheet/behaviours/sine.ts';
import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { whenSet } from '../../../kits/event-sheet/cups/parts/outside.ts';
import { besideMenu, mainMenu as cupMenu, type MenuPicture } from '../../../kits/event-sheet/cups/screens/main-menu.ts';
import { PlainText } from '../../../kits/event-sheet/scene/plain-text.ts';
import { back } from '../../../platform/ease.ts';
import type { LeagueCup } from '../league-cup.ts';

const TROPHIES = 5;

/** The title, the captain, and newspapers with funny headlines. */
const picture: MenuPicture = (screen) => {
  const beside = besideMenu(screen);
  const captain = beside.picture('captain', 212 - 260, 236, 200, 252);
  screen.time.to(captain, { x: 212 }, 0.5, { delay: 0.1 });
  captain.does(new Sine(captain, 'y', { period: 2.6, magnitude: 2 }));
  const papers = beside.picture('papers', 628, 250, 236, 184, { angle: 160 });
  papers.zoom = 0.1;
  screen.time.to(papers, { angle: 360, zoom: 1 }, 0.5, { delay: 0.25 });
  const layer = screen.layer('Title');
  screen.enlarge(480, layer);
  const title = layer.picture('game_name', 400, 84, 370, 155);
  spring(screen, title, 0.7, 0.5);
  // The title moves in the wind, like the flags of the leagues.
  title.does(new Sine(title, 'angle', { period: 3.4, magnitude: 1.2 }));
};

const menu = cupMenu(picture);

/** A line in a font of the browser, because the game's own fonts have no lower-case letters. */
const policyLine = (address: string) =>
  new PlainText('policy', 400, 322, {
    text: `Privacy Policy: ${address}`,
    size: 14,
    bold: true,
    tint: 0xffffff,
    align: 'center',
  });

/** The main menu. The button for the trophies slides in, and the credits show the address of the privacy policy. */
export function mainMenu(cup: LeagueCup): CupScreen {
  const screen = menu(cup);
  const policy = () => cup.PRIVACY_POLICY;
  const credits = screen.layers.find(({ name }) => name === 'Credits');
  whenSet(screen, policy, () => credits?.add(policyLine(policy())));
  const trophies = screen.buttons.find(({ buttonId }) => buttonId === TROPHIES);
  if (trophies) {
    const { x } = trophies.at;
    trophies.at.x = -74;
    screen.time.to(trophies.at, { x }, 0.6, { delay: 0.2, ease: back.out });
  }
  return screen;
}
