import { Sine } from '../../behaviours/sine.ts';
import { spring } from '../../behaviours/spring.ts';
import type { Layer } from '../../scene/layer.ts';
import { type Cup, endCup, teamName } from '../cup.ts';
import { CupScreen } from '../parts/cup-screen.ts';
import { fireworks } from '../parts/fireworks.ts';
import { askToRate } from '../parts/rating.ts';
import { teamHero } from '../parts/team-hero.ts';
import { isUpright } from '../parts/upright.ts';
import { myPlace, playBracket, WINNER } from '../rules/bracket.ts';
import { numberAt } from '../rules/state.ts';
import type { TeamPickOptions } from './team-pick.ts';

/** The middle of each team's emblem, by place in the bracket. */
const PLACES: readonly (readonly [x: number, y: number])[] = [
  ...[53, 74, 100, 121, 148.6, 169.6, 195.6, 216.6, 243, 264, 290, 311, 338, 359, 385, 406].map(
    (y) => [48, y] as const,
  ),
  ...[79.4, 100.4, 174.2, 195.2, 269.9, 290.9, 363.8, 384.8].map((y) => [210, y] as const),
  ...[129.3, 150.3, 318.8, 339.8].map((y) => [366, y] as const),
  ...[226, 247].map((y) => [519, y] as const),
  [656, 231],
];
const OUT = 42;

/** The cup's tree for an upright window: its picture, around the middle of the screen, and the places on it. */
interface TallTree {
  picture: string;
  width: number;
  height: number;
  places: typeof PLACES;
}
/** Heights of the areas for the title above the tree, and for the buttons below it. */
const TITLE = 305;
const BUTTONS = 150;

interface KnockoutOptions extends Pick<TeamPickOptions, 'emblem'> {
  /** Updates the tree, and returns the name of the screen that NEXT opens. */
  advance?(cup: Cup): string;
  /** A team's name, short enough for its narrow place. */
  name?(cup: Cup, team: number): string;
  /** For games that also run in an upright window. */
  tall?: TallTree;
}

const playOn = (cup: Cup) => (playBracket(cup) ? cup.choices.intro : 'gameOver');

/** The way to the final: sixteen teams, and how far each of them has come. */
export const knockoutPhase =
  ({ advance = playOn, emblem, name = teamName, tall }: KnockoutOptions = {}) =>
  (cup: Cup): CupScreen => {
    const screen = new CupScreen(cup, 'knockoutPhase');
    const { state, choices, sound } = cup;
    const next = advance(cup);
    const places = state.bracketArray;
    const hasWon = myPlace(cup) === WINNER;
    screen.title('ROAD TO THE FINAL', 28);
    const put = emblem ?? ((on, ...shirt) => void on.shirt(...shirt));
    const show = (tree: TallTree): Layer[] => {
      const below = screen.layer(tree.picture);
      below.picture(tree.picture, 400, 225, tree.width, tree.height);
      const teams = screen.layer('teams, flags');
      tree.places.forEach(([x, y], place) => {
        const team = numberAt(places, place);
        if (places.at(place) === -1) return;
        const isMine = team === state.myTeamID;
        if (isMine && place < WINNER)
          below.picture('ownplace', x - 12, y - 9.8, 126, 20, { originX: 0, originY: 0, frame: place % 2 });
        const above = 16 + Math.floor(place / 2);
        const isOut = place < WINNER && places.at(above) !== -1 && places.at(above) !== team;
        const size = place === WINNER ? 30 : 18;
        const from = teams.things.length;
        put(screen, teams, () => team, x, y, size, { group: 'table', index: place });
        screen.write(teams, 'bigtext', x + (place === WINNER ? 20 : 13), y, () => name(cup, team), {
          align: 'left',
          scale: place === WINNER ? 0.8 : 0.56,
          most: place === WINNER ? 104 : 92,
        });
        if (isOut) for (const thing of teams.things.slice(from)) thing.opacity = OUT;
      });
      return [below, teams];
    };
    const wideTree = show({ picture: 'cup_tree', width: 800, height: 450, places: PLACES });
    const tallTree = tall ? show(tall) : [];

    const stage = screen.layer('cup');
    const cupPicture = stage.picture('trophy', 690, 128, 126, 140);
    const words = screen.write(stage, 'titletext', 690, 310, 'CHAMPIONS!', { scale: 0.62, most: 210 });
    words.visible = hasWon;
    const champions = screen.layer('champions');
    if (tall)
      screen.does({
        follow() {
          const isTall = isUpright(screen);
          for (const layer of wideTree) layer.visible = !isTall;
          for (const layer of tallTree) layer.visible = isTall;
          const { y, w, h } = screen.seen;
          const zoom = Math.min(w / (tall.width + 14), (h - TITLE - BUTTONS) / tall.height);
          for (const layer of [...tallTree, stage, champions]) {
            layer.zoom = isTall ? zoom : 1;
            layer.y = isTall ? y + h - BUTTONS - (zoom * tall.height) / 2 - screen.height / 2 : 0;
          }
          // In an upright window there is room for the trophy above the winner, and for the words below.
          Object.assign(cupPicture, isTall ? { x: 566, y: -36 } : { x: 690, y: 128 });
          Object.assign(words, isTall ? { x: 566, y: 271, zoom: 0.76 } : { x: 690, y: 310, zoom: 1 });
          champions.x = isTall ? zoom * 34 : 0;
          champions.y += isTall ? zoom * 112 : 0;
        },
      });
    const buttons = screen.layer('HUD');
    screen.enlarge(560, buttons);
    const on = { look: 'next', edges: ['right', 'bottom'], from: { y: 520 }, isMain: true } as const;
    if (hasWon) {
      fireworks(screen.layer('Fireworks'), cup.random, [120, 60, 560, 220]);
      spring(screen, cupPicture, 0.3, 0.8);
      cupPicture.does(new Sine(cupPicture, 'angle', { period: 2, magnitude: 5 }));
      // Games that show teams by their shirts also show a footballer in the winner's shirt.
      if (!emblem) teamHero(screen, champions, true, 536, 442, 0.86);
      sound.stop();
      sound.play('cup');
      endCup(cup, true);
      screen.afterPlay(() =>
        screen.button(2, [buttons, 700, 405], { ...on, caption: 'MAIN MENU' }, () => screen.goTo('mainMenu')),
      );
    } else {
      screen.button(2, [buttons, 700, 405], { ...on, caption: 'NEXT' }, () => screen.goTo(next));
      // Players who still tap as in the match must not open the store by accident.
      screen.wait(0.9, () => askToRate(screen, [buttons, 482, 408]));
    }
    choices.corner(screen);
    screen.back = () => screen.goTo('mainMenu');
    return screen;
  };
