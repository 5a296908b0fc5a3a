import { Sine } from '../../behaviours/sine.ts';
import type { Cup } from '../cup.ts';
import { CupScreen } from '../parts/cup-screen.ts';

interface LeaguePlace {
  /** The value for `leagueNum`. */
  id: number;
  caption: string;
  x: number;
  y: number;
  /** Frame of the league's flag. */
  flag: number;
  /** Position (from the button's middle) and angle of a flag that moves in the wind. Other flags don't move. */
  flies?: { x: number; y: number; angle: number };
}

const LIES = { x: -74, y: -2, angle: 0 };

const CAPTIONS = [
  ['ENGLAND', 9],
  ['SPAIN', 2],
  ['GERMANY', 6],
  ['ITALY', 3],
  ['FRANCE', 5],
  ['BRASIL', 4],
  ['MEXICO', 7],
  ['N.AMERICA', 10],
  ['ARGENTINA', 8],
  ['NETHERLANDS', 1],
  ['RUSSIA', 11],
  ['WORLD CUP', 0],
] as const;
const COLUMNS = [150, 400, 650];
const ROWS = [112, 188, 264, 340];

/** All twelve leagues in three columns. `others` moves some of them, or leaves them out (undefined). */
export const leaguePlaces = (others: Record<number, [x: number, y: number] | undefined> = {}): LeaguePlace[] =>
  CAPTIONS.flatMap(([caption, flag], id) => {
    const place = id in others ? others[id] : ([COLUMNS[id % 3]!, ROWS[Math.floor(id / 3)]!] as const);
    return place ? [{ id, caption, flag, x: place[0], y: place[1] }] : [];
  });

/** The player chooses a league. Its teams are loaded next. */
export const pickLeague =
  (places: readonly LeaguePlace[]) =>
  (cup: Cup): CupScreen => {
    const screen = new CupScreen(cup, 'pickLeague');
    const { sound, state, adverts } = cup;
    sound.stop();
    // Only this screen has room for the host's banner, below the leagues.
    const hasBanner = state.appType === 'android';
    if (hasBanner) adverts.loadBanner();
    screen.title('PICK YOUR FANTASY LEAGUE:', 40);
    const layer = screen.layer('league buttons');
    screen.enlarge(470, layer);
    places.forEach(({ id, caption, x, y, flag, flies }, i) => {
      const button = screen.button(id, [layer, x, y], { look: 'league' }, () => {
        state.leagueNum = id;
        if (hasBanner) adverts.hideBanner();
        screen.goTo('first');
      });
      // Two columns in an upright window.
      button.upright = { x: 400 + (i % 2 ? 116 : -116), y: 240 + 74 * (Math.floor(i / 2) - 2.5) };
      const at = flies ?? LIES;
      const sign = layer.picture('flag', x, y, 45, 37.3, { frame: flag, angle: at.angle });
      if (flies) sign.does(new Sine(sign, 'angle', { period: 1.8, magnitude: 4, phase: (i * 0.37) % 1 }));
      // At this size, nearly all names fit without becoming smaller.
      button.caption = screen.write(layer, 'bigtext', x, y, caption, { scale: 0.68, most: 140 });
      const { caption: text } = button;
      // The name is centred in the space beside the flag.
      text.originX = 0;
      text.follows(() => {
        text.x = button.x + 24;
        sign.x = button.x + at.x;
        sign.y = button.y + at.y;
      });
    });
    screen.back = () => cup.exit();
    return screen;
  };
